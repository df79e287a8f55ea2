/*
 * The first state added becomes the head, and every later one is linked as successor to the one
 * before it, so that Next walks the chain in that order.
 */
namespace Tovel.Game;

/// <summary>A machine whose states run in the order they were added.</summary>
public class CommQueueStateMachine : StateMachine
{
    private bool isInited;
    private BaseState? lastQueueState;

    public override void OnInit()
    {
        // InitStateMachine reads this flag right after OnInit, so the queue waits for an explicit
        // StartRun.
        autoStart = false;
        isInited = true;
        lastQueueState = null;
    }

    public void AddQueueState(BaseState state)
    {
        if (!isInited)
            InitStateMachine();
        if (lastQueueState != null)
            LinkState(lastQueueState, state);
        else
            AddHeadState(state);
        lastQueueState = state;
    }
}
