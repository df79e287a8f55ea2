/*
 * Creates the states of a main level and puts two of its own into the order set by the base class.
 * InstantiateState fills the state fields, and OnInit links the extra ones between their
 * neighbours.
 */
namespace Tovel.Game;

/// <summary>The course of a main level: that of every board, with a sale before the offers and an event's items after them.</summary>
public sealed class ClassicUpgradeFsmManager : BaseFSMManager
{
    private BaseFSMState state_showSaleDialog = null!;
    private BaseFSMState state_springPreActiveity = null!;

    public override void OnInit()
    {
        base.OnInit();
        // Insert works on states that exist already, so it follows the base call. The order then
        // holds enter animation, sale, video offer, and later boosters, event items, play.
        Insert(state_enterAni, state_showSaleDialog, state_preVideo);
        Insert(state_preSkill, state_springPreActiveity, state_playing);
    }

    protected override void InstantiateState()
    {
        state_createScene = CreateState<ClassicUpgradeCreatSceneState>();
        state_enterAni = CreateState<ClassicUpgradeEnterAnimationState>();
        state_aniPlay = CreateState<ClassicUpgradeAnimator>();
        state_guide = CreateState<ClassicUpgradePlayerGuideState>();
        state_popup = CreateState<GiftPopupState>();
        state_playing = CreateState<ClassicUpgradePlayingState>();
        state_exitAni = CreateState<ClassicUpgradeExitAnimState>();
        state_win = CreateState<ClassicUpgradeWinState>();
        state_preSkill = CreateState<ClassicUpgradePreSkillState>();
        state_preVideo = CreateState<ClassicUpgradePreVideoState>();
        // This state and the next are unknown to the base order; creating them is not enough
        // without the Insert calls in OnInit.
        state_showSaleDialog = CreateState<BaseShowSaleDialogState>();
        state_springPreActiveity = CreateState<ClassicUpgradeCrossPreActivity>();
    }
}
