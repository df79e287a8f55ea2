namespace Tovel.Game;

/// <summary>The course of the day's topic puzzle: that of every board, with a look at all its rows first.</summary>
public sealed class DailyFsmManager : BaseFSMManager
{
    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_enterAni = CreateState<DailyEnterAnimationState>();
        state_preVideo = CreateState<DailyPreVideoState>();
        state_preSkill = CreateState<DailyPreSkillState>();
        state_popup = CreateState<GiftPopupState>();
        state_win = CreateState<DailyWinState>();
    }
}
