namespace Tovel.Game;

/// <summary>Long-running work that a <see cref="TaskPool{T}"/> steps every frame.</summary>
public interface ITask
{
    void Start();

    void Stop();

    void Update(float elapseSeconds);
}

/// <summary>Runs a few tasks at once and lets the others wait their turn.</summary>
public sealed class TaskPool<T> where T : ITask
{
    private readonly LinkedList<T> m_WorkingTasks = [];
    private readonly LinkedList<T> m_WaitTasks = [];

    public int MaxTasks { get; set; } = 5;

    public void AddTask(T task)
    {
        if (m_WorkingTasks.Count < MaxTasks)
            Start(task);
        else
            m_WaitTasks.AddLast(task);
    }

    public void Update(float elapseSeconds)
    {
        if (m_WaitTasks.First is { } waiting && m_WorkingTasks.Count < MaxTasks)
        {
            m_WaitTasks.RemoveFirst();
            Start(waiting.Value);
        }
        // A task that leaves during its update ends the walk; the rest have their turn in the next frame.
        for (var task = m_WorkingTasks.First; task != null; task = task.Next)
            task.Value.Update(elapseSeconds);
    }

    public void RemoveTask(T task)
    {
        if (m_WorkingTasks.Remove(task))
            task.Stop();
        else
            m_WaitTasks.Remove(task);
    }

    public void ClearAllTask()
    {
        foreach (var task in m_WorkingTasks)
            task.Stop();
        m_WorkingTasks.Clear();
        m_WaitTasks.Clear();
    }

    private void Start(T task)
    {
        m_WorkingTasks.AddLast(task);
        task.Start();
    }
}
