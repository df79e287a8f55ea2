namespace GameBase;

/// <summary>The course of a game. Each game adds its states and the events that lead from one to another.</summary>
public abstract class BaseFSM : StateMachine
{
    public const string Event_Popup = "Popup";
    public const string Event_PopupClose = "PopupClose";
    public const string Event_PlayAni = "PlayAni";
    public const string Event_PlayAniEnd = "PlayAniEnd";

    protected CountState popup = null!, aniPlay = null!;

    public BaseGameManager Game { get; private set; } = null!;

    public void Init(BaseGameManager manager)
    {
        Game = manager;
        popup = CreateState<CountState>(Event_Popup);
        aniPlay = CreateState<AnimationState>(Event_PlayAni);
        InitStateMachine();
    }

    public override void TriggerEvent(string eventName)
    {
        base.TriggerEvent(eventName);
        switch (eventName)
        {
            case Event_Popup:
                Interrupt(popup);
                break;
            case Event_PopupClose:
                GoOn(popup);
                break;
            case Event_PlayAni:
                Interrupt(aniPlay);
                break;
            case Event_PlayAniEnd:
                GoOn(aniPlay);
                break;
        }
    }

    /// <summary>An animation that never ends holds the game for five seconds at most.</summary>
    private sealed class AnimationState : CountState
    {
        protected override float LongestSeconds => 5;
    }
}

/// <summary>A state that knows its game.</summary>
public abstract class BaseFsmState<T> : BaseState where T : BaseGameManager
{
    protected T Game => (T)((BaseFSM)stateMachine).Game;
}
