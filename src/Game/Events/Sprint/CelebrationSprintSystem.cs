using Framework;

namespace Tovel.Game;

/// <summary>The sprint of the third anniversary: each win brings candles, and each stage that they fill a reward.</summary>
public sealed class CelebrationSprintSystem(ThreeYearActivityManager policy)
{
    private const int CandlesOfAWin = 3;
    private const int OpeningLevel = 30;
    private static readonly IntPrefData Candles = new("LocalData.CelebrationSprintHasShowAllRewards.CollectItem");
    private static readonly BoolPrefData Seen = new("LocalData.CelebrationSprintHasShowAllRewards");

    private const int ReportCandles = 3, ReportStage = 4, ReportFinished = 5;

    /// <summary>The sprint of the event that is open now, if it has one.</summary>
    public static CelebrationSprintSystem? Running =>
        MarketingActivityControl.IsOpen() ? (MarketingActivityControl.Instance as ThreeYearActivityManager)?.CelebrationSprintSystem : null;

    public ThreeYearActivityManager activityManager { get; } = policy;

    public IntPrefData CurrentCollectItem => Candles;

    /// <summary>The window has once gone through all stages.</summary>
    public BoolPrefData HasShowAllRewards => Seen;

    /// <summary>The count without the candles of the last win, until its window has shown them.</summary>
    public int CollectItemCountBeforeWinGame { get; private set; } = Candles.Value;

    // Not kept: at the start, the sprint is made before the lists are loaded.
    public List<CelebrationSprintConfig> CelebrationSprintConfigs => ConfigMgr.GetAll<CelebrationSprintConfig>() ?? [];

    /// <summary>The birthday comes every year.</summary>
    public static void OnNewActivityStart()
    {
        Candles.Value = 0;
        Seen.Value = false;
    }

    /// <summary>After a main level, the player's level is already the next one.</summary>
    public bool IsOpen(bool isInResultPanel) =>
        SystemManager.ThemedPuzzleSystem.GetCompleteLevelsCount() >= OpeningLevel + (isInResultPanel ? 1 : 0);

    public int GetMaxCollectItem() => CelebrationSprintConfigs.Sum(row => row.CollectItemCount);

    public int GetMaxStep() => CelebrationSprintConfigs.Max(row => (int?)row.Step) ?? 0;

    public bool IsStepAllDone(int candles) => candles >= GetMaxCollectItem();

    public bool GetCandlesOnWinGame() => CurrentCollectItem.Value > CollectItemCountBeforeWinGame;

    public void CandlesShown() => CollectItemCountBeforeWinGame = CurrentCollectItem.Value;

    public void OnWinGame(GameMode mode) => AddCollectItem(CandlesOfAWin, mode);

    public void AddCollectItem(int count, GameMode mode)
    {
        int before = CollectItemCountBeforeWinGame = CurrentCollectItem.Value;
        int after = Math.Min(before + count, GetMaxCollectItem());
        if (after <= before)
            return;
        CurrentCollectItem.Value = after;
        ReportMgr.CelebrationSprint(ReportCandles, 0);

        GetStepAndProgress(before, out int from, out _);
        GetStepAndProgress(after, out int to, out _);
        for (int step = from; step < to; step++)
            Grant(step);
        if (from == GetMaxStep() && IsStepAllDone(after))
        {
            Grant(to);
            ReportMgr.CelebrationSprint(ReportFinished, 0);
        }
        BQReport.AnniversaryActive(to, after, mode);
    }

    /// <summary>Beyond the last stage, that stage counts as full.</summary>
    public void GetStepAndProgress(int candles, out int step, out int progress) => step = GetStage(candles, out progress)?.Step ?? 0;

    public CelebrationSprintConfig? GetStage(int candles, out int progress)
    {
        CelebrationSprintConfig? stage = null;
        progress = 0;
        foreach (var row in CelebrationSprintConfigs)
        {
            (stage, progress) = (row, Math.Min(candles, row.CollectItemCount));
            if (candles < row.CollectItemCount)
                break;
            candles -= row.CollectItemCount;
        }
        return stage;
    }

    private void Grant(int step)
    {
        if (CelebrationSprintConfigs.Find(row => row.Step == step) is { } stage)
            ItemMgr.AddItems(stage.GetRewards(), RewardLocation.ActivityTaskReward);
        ReportMgr.CelebrationSprint(ReportStage, step);
    }
}
