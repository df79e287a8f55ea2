namespace Tovel.Game;

/// <summary>The course of a crossword of the main line: that of every board, with a sale before the offers.</summary>
public sealed class ClassicCrossFsmManager : BaseFSMManager
{
    private BaseFSMState state_showSaleDialog = null!;

    public override void OnInit()
    {
        base.OnInit();
        Insert(state_enterAni, state_showSaleDialog, state_preVideo);
    }

    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_createScene = CreateState<ClassicCrossCreatSceneState>();
        state_enterAni = CreateState<ClassicCrossEnterAnimationState>();
        state_guide = CreateState<ClassicCrossPlayerGuideState>();
        state_popup = CreateState<GiftPopupState>();
        state_playing = CreateState<ClassicUpgradePlayingState>();
        state_win = CreateState<ClassicCrossWinState>();
        state_preVideo = CreateState<ClassicCrossPreVideoState>();
        state_showSaleDialog = CreateState<BaseShowSaleDialogState>();
    }
}
