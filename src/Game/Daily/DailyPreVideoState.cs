/*
 * Takes the offer's terms from config and keeps its counts in ProcessData, where a completed offer
 * ends the run of cancels.
 */
namespace Tovel.Game;

/// <summary>The offer before a daily theme puzzle.</summary>
public class DailyPreVideoState : BasePreVideoState
{
    protected override GameMode GameMode => GameMode.DailyTheme;
    /// <summary>
    /// Without a config the reward is 0 and HintSwitch is false.
    /// </summary>
    protected override int RewardCount => config?.DailyBeeReward ?? 0;
    protected override string ChanceType => "DailyBeforeGameVideo";
    protected override bool HintSwitch => config?.DailySwitch == 1;

    protected override void OnVideoComplete(bool coin)
    {
        base.OnVideoComplete(coin);
        var run = DataManager.ProcessData;
        run.DailyDayWatchVideoCount++;
        run.DailyDayCloseVideoCount = 0;
        if (!coin)
            run.DailyWatchVideoTimes++;
        LogChance(coin ? "3" : "2", ChanceType);
    }

    protected override void OnVideoCancel()
    {
        // With a limit of 3, the third cancel in a row is logged, and so is each one after it;
        // without a config the comparison is false.
        if (++DataManager.ProcessData.DailyDayCloseVideoCount >= config?.DailyDayDisturbLimit)
            LogChance("1", "CloseDailyBeforeGameVideo");
    }
}
