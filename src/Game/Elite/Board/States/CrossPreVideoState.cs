/*
 * Gives the base state the elite settings and counts the videos watched and cancelled; without a
 * config there is no reward and the switch is off.
 */
namespace Tovel.Game;

/// <summary>The offer before a crossword of the shelf.</summary>
public sealed class CrossPreVideoState : BasePreVideoState
{
    protected override GameMode GameMode => GameMode.Elite;
    protected override int RewardCount => config?.EliteBeeReward ?? 0;
    protected override string ChanceType => "EliteBeforeGameVideo";
    protected override bool HintSwitch => config?.EliteSwitch == 1;

    protected override void OnVideoComplete(bool coin)
    {
        base.OnVideoComplete(coin);
        var run = DataManager.ProcessData;
        run.EliteDayWatchVideoCount++;
        // Cancelled offers are counted in a row, so a completed one starts again from 0.
        run.EliteDayCloseVideoCount = 0;
        if (!coin)
            run.EliteWatchVideoTimes++;
        LogChance(coin ? "3" : "2", ChanceType);
    }

    protected override void OnVideoCancel() => DataManager.ProcessData.EliteDayCloseVideoCount++;
}
