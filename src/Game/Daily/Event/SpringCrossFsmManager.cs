namespace Tovel.Game;

/// <summary>The course of an event's crossword.</summary>
public sealed class SpringCrossFsmManager : BaseFSMManager
{
    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_enterAni = CreateState<SpringCrossEnterAnimationState>();
        state_preVideo = CreateState<DailyCrossPreVideoState>();
        state_popup = CreateState<GiftPopupState>();
        state_win = CreateState<SpringCrossWinState>();
    }
}
