namespace Tovel.Game;

/// <summary>The course of an event's crossword: that of every board, and the event's items before play.</summary>
public sealed class SpringCrossFsmManager : BaseFSMManager
{
    private BaseFSMState state_springPreActiveity = null!;

    public override void OnInit()
    {
        base.OnInit();
        Insert(state_preSkill, state_springPreActiveity, state_playing);
    }

    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_enterAni = CreateState<SpringCrossEnterAnimationState>();
        state_preVideo = CreateState<DailyCrossPreVideoState>();
        state_popup = CreateState<GiftPopupState>();
        state_springPreActiveity = CreateState<SpringCrossPreActivity>();
        state_win = CreateState<SpringCrossWinState>();
    }
}
