namespace Tovel.Game;

/// <summary>The course of any crossword: that of every board. One that was won before may only be shown.</summary>
public abstract class CrosswordFsmManager : BaseFSMManager
{
    /// <summary>Each mode tells when a board is only shown.</summary>
    protected CrosswordDisplayState state_display = null!;

    public bool IsInDisplayState => currentState == state_display;

    public override bool CanLeave => base.CanLeave || IsInDisplayState;

    public override void OnInit()
    {
        base.OnInit();
        BreakLinkState(state_enterAni, state_preVideo);
        LinkState(state_enterAni, state_display);
        LinkState(state_enterAni, state_preVideo);
    }

    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_popup = CreateState<GiftPopupState>();
    }
}
