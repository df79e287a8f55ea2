namespace Zumbrile;

/// <summary>The page of the event's logic pages. It counts the wins since the last look step by step, and gives each filled step's rewards at once.</summary>
public sealed class ActivityLogicLevelPage : EventLevelPage
{
    private const float PauseSeconds = 0.3f;

    protected override IEventLine Line => Pages;

    protected override int LevelIdPrefix => ActivityLogicSystem.LevelIdPrefix(m_curPanelMode);

    protected override string CollectedItem => ActivityLogicSystem.Prefabs[(int)m_curPanelMode];

    protected override float ShowAllSeconds => 2;

    private static ActivityLogicSystem Pages => SystemManager.ActivityLogicSystem;

    protected override int? FreshLevel => Fresh.FirstOrDefault()?.LevelId;

    protected override int PlayedCount => Pages.GetCurCollectedCount(m_curPanelMode);

    private List<ActivityLogicLevelInfo> Fresh => Pages.GetCompletedNotClaimedLevels(m_curPanelMode);

    protected override IEnumerator Play()
    {
        yield return PlayLevelCompleteAnimation(Fresh);
        yield return ClaimProgress(new(Fresh));
    }

    /// <summary>The items of all won pages fly together.</summary>
    private IEnumerator PlayLevelCompleteAnimation(List<ActivityLogicLevelInfo> levels)
    {
        Tween? flight = null;
        foreach (var level in levels.Select(level => LevelItem(level.LevelId)).OfType<EventLevelItem>())
        {
            level.SetCompletd();
            flight = Fly(level);
        }
        yield return flight;
        Land();
    }

    /// <summary>A page counts once its part of the bar has been played, so that a window that is closed midway leaves the rest for the next time.</summary>
    private IEnumerator ClaimProgress(Queue<ActivityLogicLevelInfo> left)
    {
        while (left.Count > 0)
        {
            int count = PlayedCount, step = Pages.GetStep(count, m_curPanelMode);
            int missing = Pages.GetStepToCollectPumpkinCount(step, m_curPanelMode) - Pages.GetStepPumpkinCount(step, count, m_curPanelMode);
            int added = missing > 0 ? Math.Min(missing, left.Count) : left.Count;
            if (missing > 0)
                yield return Fill(count, added);
            for (int i = 0; i < added; i++)
                Pages.SetLevelStatusDic(left.Dequeue().LevelId, m_curPanelMode, ActivityLogicLevelStatus.CompletedAndClaimed);
            if (added == missing)
                yield return GetReward(rewardStepItems[step - 1].Rewards);
            yield return Wait.Seconds(PauseSeconds);
        }
        SetProgressText(PlayedCount);
    }

    private static IEnumerator GetReward(List<InventoryInfo> items)
    {
        bool closed = false;
        Action close = () => closed = true;
        Grant(items, RewardLocation.ActivityLogicLevel);
        CommonRewardDialog.OnCloseCallback += close;
        ShowReward(items, RewardLocation.ActivityLogicLevel, OpenType.Over);
        yield return Wait.Until(() => closed);
        CommonRewardDialog.OnCloseCallback -= close;
    }
}
