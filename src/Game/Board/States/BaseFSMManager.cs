/*
 * Holds the states of a level and the links between them. Init creates the states, and OnInit
 * links them into a line from building to winning, with play as the hub that guides, popups and
 * animations return to. Outside code steers the machine by event names through TriggerEvent, while
 * the states move it on by completing. Modes change the course by overriding InstantiateState or
 * by calling Insert.
 */
namespace Tovel.Game;

/// <summary>The course of a level: build, intro, offers, play with its interruptions, exit and win.</summary>
public class BaseFSMManager : StateMachine
{
    /// <summary>
    /// PlayAni and Popup each need their closing event, which lets the machine return to play.
    /// </summary>
    public const string Event_PlayAni = "PlayAni";
    public const string Event_PlayAniEnd = "PlayAniEnd";
    public const string Event_Popup = "Popup";
    public const string Event_PopupClose = "PopupClose";
    public const string Event_GuideClose = "GuideClose";
    public const string Event_GuideClose_Hint = "HintGuideClose";
    public const string Event_GuideClose_First = "FirstWordGuideClose";
    public const string Event_GuideClose_RateReward = "RateRewradGuideClose";

    protected BaseFSMState state_createScene = null!;
    protected BaseFSMState state_enterAni = null!;
    protected BaseFSMState state_preVideo = null!;
    protected BaseFSMState state_preSkill = null!;
    protected BaseFSMState state_guide = null!;
    protected BaseFSMState state_playing = null!;
    protected BaseFSMState state_exitAni = null!;
    protected BaseFSMState state_win = null!;
    protected BaseCountState state_popup = null!;
    protected BaseCountState state_aniPlay = null!;

    public BaseGameManager GameManager { get; private set; } = null!;

    /// <summary>
    /// False during a popup or an animation too, so CanLeave blocks the back key then.
    /// </summary>
    public bool IsInPlayingState => currentState == state_playing;
    public bool IsInGuideState => currentState == state_guide;

    /// <summary>The back key leads out of the level now.</summary>
    public virtual bool CanLeave => IsInPlayingState;

    public virtual void Init(BaseGameManager gameManager)
    {
        // Comes first because the states reach the board through this property.
        GameManager = gameManager;
        // The states must exist before OnInit links them.
        InstantiateState();
        InitStateMachine();
    }

    /// <summary>Creates the ten states. A mode replaces those that differ.</summary>
    protected virtual void InstantiateState()
    {
        state_createScene = CreateState<BaseCreatSceneState>();
        state_enterAni = CreateState<BaseEnterAnimationState>();
        state_preVideo = CreateState<BasePreVideoState>();
        state_preSkill = CreateState<BasePreSkillState>();
        state_guide = CreateState<BasePlayerGuideState>();
        state_playing = CreateState<BasePlayingState>();
        state_exitAni = CreateState<BaseExitAnimState>();
        state_win = CreateState<BaseWinState>();
        state_popup = CreateState<BasePopupState>();
        state_aniPlay = CreateState<BaseAnimationState>();
    }

    public override void OnInit()
    {
        AddHeadState(state_createScene);
        LinkState(state_createScene, state_enterAni);
        LinkState(state_enterAni, state_preVideo);
        LinkState(state_preVideo, state_preSkill);
        LinkState(state_preSkill, state_playing);
        // Play has several ways out. It completes as soon as it is entered, and CheckCondition
        // decides about the guide, false in the base state, and the exit, true on a full board.
        // Popup and animation come by event instead.
        LinkState(state_playing, state_guide);
        LinkState(state_playing, state_popup);
        LinkState(state_playing, state_aniPlay);
        // The guide needs this link because it ends by raising PlayAni; half a second later
        // PlayAniEnd leads on to play.
        LinkState(state_guide, state_aniPlay);
        LinkState(state_popup, state_playing);
        LinkState(state_aniPlay, state_playing);
        LinkState(state_playing, state_exitAni);
        LinkState(state_exitAni, state_win);
    }

    public virtual void StartGame() => StartRun();

    public virtual void EndGame(bool forceTo)
    {
        // A late call must not pull a won level back into its exit.
        if (currentState != state_win)
            SetState(state_exitAni, forceTo);
    }

    /// <summary>Forgets the current state without leaving it: its completion no longer moves the machine.</summary>
    public void Stop() => currentState = null;

    public override void TriggerEvent(string eventName)
    {
        base.TriggerEvent(eventName);
        switch (eventName)
        {
            case Event_PlayAni:
                Interrupt(state_aniPlay);
                break;
            case Event_Popup:
                Interrupt(state_popup);
                break;
            case Event_PlayAniEnd:
                GoOn(state_aniPlay);
                break;
            case Event_PopupClose:
                GoOn(state_popup);
                break;
            // Ignored outside the guide state, where Next would push some other state onward. The
            // other GuideClose names have no case here and reach only the base class.
            case Event_GuideClose when IsInGuideState:
                Next();
                break;
        }
    }

    /// <summary>Puts a state between two that follow each other.</summary>
    protected void Insert(BaseState before, BaseState state, BaseState after)
    {
        // The direct link has to go, or the new state could be passed by. Insert(state_preSkill,
        // sale, state_playing) turns preSkill → playing into preSkill → sale → playing.
        BreakLinkState(before, after);
        LinkState(before, state);
        LinkState(state, after);
    }
}
