/*
 * Enter runs the body in the way the task type asks for, and each way ends in OnCompleted, which
 * moves the machine on only if this state is still the current one. An action on the main thread
 * completes inside Enter itself, so the machine may already be in another state when Enter
 * returns.
 */
namespace Tovel.Game;

/// <summary>A state that runs one action or routine and then completes.</summary>
public class CommTaskState : BaseState
{
    public enum TaskType { mainThread, thread, coroutine }

    private readonly TaskType taskType;
    private readonly Action? body;
    private readonly IEnumerator? enumerator_body;

    public CommTaskState(StateMachine machine, Action? body, TaskType taskType)
    {
        Init(machine, "");
        this.body = body;
        this.taskType = taskType;
    }

    public CommTaskState(StateMachine machine, IEnumerator body) : this(machine, null, TaskType.coroutine) => enumerator_body = body;

    public override void Enter()
    {
        base.Enter();
        switch (taskType)
        {
            case TaskType.mainThread:
                body?.Invoke();
                OnCompleted();
                break;
            case TaskType.thread:
                // Only the body runs off the main thread. Completion is queued back to it, because
                // OnCompleted changes the machine and enters the next state.
                RunOnThread(() =>
                {
                    body?.Invoke();
                    RunOnMainThread(OnCompleted);
                });
                break;
            default:
                StartCoroutine(RunBody());
                break;
        }
    }

    private IEnumerator RunBody()
    {
        // Yielding the inner routine holds this one until that has ended, so completion cannot
        // come early.
        yield return enumerator_body;
        OnCompleted();
    }
}
