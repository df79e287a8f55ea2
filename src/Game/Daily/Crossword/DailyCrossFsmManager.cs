namespace Tovel.Game;

/// <summary>The course of a day's crossword: that of every board. A day that was won before is only shown.</summary>
public sealed class DailyCrossFsmManager : BaseFSMManager
{
    private BaseFSMState state_display = null!;

    public bool IsInDisplayState => currentState == state_display;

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
        state_preVideo = CreateState<DailyCrossPreVideoState>();
        state_display = CreateState<DailyCrossDisplayOnlyState>();
        state_popup = CreateState<GiftPopupState>();
        state_win = CreateState<DailyCrossWinState>();
    }
}
