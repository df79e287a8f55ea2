namespace Tovel.Game;

/// <summary>One step of a <see cref="StateMachine"/>: it is entered, works for as long as it needs, and completes.</summary>
public class BaseState
{
    private readonly List<(IEnumerator Steps, Routine Routine)> routines = [];

    public string Tag = "";
    public StateMachine stateMachine = null!;
    public bool IsBusying;
    public bool CanExit;
    public BaseState? lastState;

    /// <summary>On completion, return to <see cref="lastState"/> instead of moving to a successor.</summary>
    public bool back;

    public virtual BaseState Init(StateMachine stateMachine, string tag)
    {
        this.stateMachine = stateMachine;
        Tag = tag;
        IsBusying = false;
        return this;
    }

    public virtual void HandleEvent(string eventName) { }

    public virtual bool CheckCondition() => true;

    public virtual void Enter() => (IsBusying, CanExit) = (true, false);

    public virtual void Leave() => (IsBusying, CanExit) = (false, false);

    public virtual void Finish() => (IsBusying, CanExit) = (false, true);

    public virtual void Complete() => OnCompleted();

    public virtual void OnCompleted()
    {
        (IsBusying, CanExit) = (false, true);
        if (stateMachine is null || !stateMachine.IsCurrentState(this))
            return;
        if (back && lastState != null)
            stateMachine.ChangeState(lastState);
        else
            stateMachine.Next();
    }

    public void SetLastState(BaseState? lastState) => this.lastState = lastState;

    public void RunOnMainThread(Action task) => Loom.QueueOnMainThread(task);

    public void RunOnThread(Action task) => Loom.RunAsync(task);

    /// <summary>Runs a routine on the machine's node, or on the app's own runner when the machine has none.</summary>
    public Routine StartCoroutine(IEnumerator task)
    {
        if (stateMachine is null)
            CrashReporter.Log("stateMachine is null state==" + GetType().Name);
        Component runner = stateMachine?.Node is null ? AppThreadController.instance : stateMachine;
        var routine = runner.StartRoutine(task);
        routines.RemoveAll(started => !started.Routine.Running);
        routines.Add((task, routine));
        return routine;
    }

    public void StopCoroutine(IEnumerator? task) => routines.Find(started => started.Steps == task).Routine?.Stop();

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void RunOnCoroutine(Action task) => StartCoroutine(OneStep(task));

    private static IEnumerator OneStep(Action task)
    {
        task();
        yield break;
    }
}
