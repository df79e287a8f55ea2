using Framework;

namespace Tovel.Game;

/// <summary>A part of an event's line: its list of levels, and its track, which fills as the items of won levels fly in.</summary>
public abstract class EventLevelPage : Component
{
    private const float FlightAfter = 0.2f, FlightSeconds = 0.5f, ShrinkSeconds = 0.3f, ShowAllAfter = 0.7f, FocusSeconds = 0.3f;

    public CountDownTimer m_countDownTimer = null!;

    /// <summary>The items in the current step, and how many it takes.</summary>
    public Label m_pumpkinCountText = null!;

    /// <summary>What the next reward still asks for.</summary>
    public Label m_nextRewardText = null!;

    public Node m_levelItemParent = null!, m_stepItemParent = null!;
    public Template levelItemPrefab = null!, stepItemPrefab = null!;
    public Slider m_progressSlider = null!;

    /// <summary>The seconds in which the whole bar would fill.</summary>
    public float m_progressAddSpeed = 2;

    /// <summary>The items fly there.</summary>
    public Node rewardUItrans = null!;

    public ScrollView scrollRect = null!;

    protected readonly List<EventRewardStepItem> rewardStepItems = [];

    private readonly List<EventLevelItem> levelItems = [];

    protected WordLevelMode m_curPanelMode { get; private set; }

    protected abstract IEventLine Line { get; }

    /// <summary>The ids of the part's levels begin after this one.</summary>
    protected abstract int LevelIdPrefix { get; }

    protected abstract string CollectedItem { get; }

    /// <summary>How long the list takes to pass by when it is first seen.</summary>
    protected abstract float ShowAllSeconds { get; }

    /// <summary>The level whose item is the first to play; null when the track is up to date.</summary>
    protected abstract int? FreshLevel { get; }

    public bool HasFresh => FreshLevel != null;

    /// <summary>The items that the track has played.</summary>
    protected abstract int PlayedCount { get; }

    public void Init(WordLevelMode mode)
    {
        m_curPanelMode = mode;
        CreateLevelItems();
        CreateStepItems();
        Layout.Now(scrollRect.Content);
        SetProgress(PlayedCount);
        if (FreshLevel is { } level)
            FocusOnLevel(level);
        else
            ShowLevels();
    }

    /// <summary>Lets the items fly that the track has not played yet. What a window in front interrupts begins again when that has gone.</summary>
    public void PlayFresh()
    {
        if (!HasFresh)
            return;
        SetProgress(PlayedCount);
        StartRoutine(Play());
    }

    protected abstract IEnumerator Play();

    public void SetProgress(int count)
    {
        m_progressSlider.Value = Line.GetPosition(count, m_curPanelMode);
        foreach (var (row, step) in Line.StepsOf(m_curPanelMode).Zip(rewardStepItems))
            step.SetUI(row, Line.IsStepCompleted(row.Step, count, m_curPanelMode));
        SetProgressText(count);
    }

    public void SetProgressText(int count)
    {
        int step = Line.GetStep(count, m_curPanelMode), needed = Line.GetStepToCollectPumpkinCount(step, m_curPanelMode);
        WriteCount(Line.GetStepPumpkinCount(step, count, m_curPanelMode), needed);
    }

    /// <summary>At the first visit the list passes by from its end to its beginning; later it stands at the level that comes next.</summary>
    public void ShowLevels()
    {
        if (Line.HasShowAllLevels.Value)
            FocusOnFirstUnCompletedLevel();
        else
            ScrollBottomToTop();
        Line.HasShowAllLevels.Value = true;
    }

    public void FocusOnFirstUnCompletedLevel()
    {
        if (levelItems.Find(level => !level.IsCompleted) is { } first)
            scrollRect.Reveal(first.Node, FocusSeconds);
    }

    public void FocusOnLevel(int levelId)
    {
        if (LevelItem(levelId) is { } level)
            scrollRect.Reveal(level.Node, 0);
    }

    public void ScrollBottomToTop()
    {
        scrollRect.Share = 1;
        After(ShowAllAfter, () => scrollRect.ScrollTo(0, ShowAllSeconds));
    }

    protected EventLevelItem? LevelItem(int levelId) => levelItems.Find(level => level.LevelID == levelId);

    /// <summary>An item flies from a won level to the track.</summary>
    protected Sequence Fly(EventLevelItem from)
    {
        var item = ResourceManager.InstantiateWaitForCompletion(CollectedItem, Node)!;
        item.Alpha = 0;
        return (Sequence)new Sequence(item)
            .CallAt(FlightAfter, () =>
            {
                item.LayoutPosition = from.Node.LayoutBox.Middle;
                item.Alpha = 1;
            })
            .Insert(FlightAfter, item.TweenLayout(rewardUItrans.LayoutBox.Middle, FlightSeconds).Ease(Curve.InOutQuad))
            .Insert(2 * FlightAfter, item.TweenScale(0.5f, ShrinkSeconds))
            .Then(item.Destroy);
    }

    protected void Land()
    {
        PlaySound("collect_candy.wav");
        Tween.Value(rewardUItrans, 1.25f, 1, 0.3f, size => rewardUItrans.Swell = size).Ease(Curve.OutBack);
    }

    /// <summary>Plays items into the step that a count has reached: at most as many as it lacks.</summary>
    protected IEnumerator Fill(int count, int added)
    {
        int step = Line.GetStep(count, m_curPanelMode), steps = Line.StepCount(m_curPanelMode);
        int have = Line.GetStepPumpkinCount(step, count, m_curPanelMode), needed = Line.GetStepToCollectPumpkinCount(step, m_curPanelMode);
        float way = EventTrack.GetStepSliderLength(step, steps) * added / needed, seconds = m_progressAddSpeed * way;
        Tween.Count(Node, have, have + added, seconds, shown => WriteCount(shown, needed));
        yield return FillBar(m_progressSlider.Value + way, seconds);
        if (have + added < needed)
            yield break;
        yield return rewardStepItems[step - 1].Unlock();
        if (step == steps)
            yield return FillBar(1, m_progressAddSpeed / steps);
    }

    /// <summary>Shows rewards that have been granted; the window only lets them fly to their counters.</summary>
    protected static void ShowReward(List<InventoryInfo> items, RewardLocation source, OpenType type)
    {
        foreach (var _ in items.Where(item => item.type is InventoryType.HeadPortrait or InventoryType.HeadFrame))
            EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, TaskSystem.Task.TaskType.SummerCollectAvatar, 1);
        CommonRewardDialogVask.Show(items, MarketingActivityControl.ActivityRewardTitle, source, type, isRewarded: true);
    }

    /// <summary>Grants in the same frame as the track's progress is stored, so that no end of the game can fall between them.</summary>
    protected static void Grant(List<InventoryInfo> items, RewardLocation source)
    {
        DataManager.Inventory.RewardInventory("", items, source, InventoryTrigger.none);
        Store.Flush();
    }

    protected override void WhenEnabled() => m_countDownTimer.CountToEventEnd("Ends in: {0}");

    private Tween FillBar(float to, float seconds) =>
        Tween.Value(m_progressSlider, m_progressSlider.Value, to, seconds, value => m_progressSlider.Value = value).Ease(Curve.Linear);

    private void WriteCount(int have, int needed)
    {
        int missing = needed - have;
        m_pumpkinCountText.Text = $"{have}/{needed}";
        m_nextRewardText.Node.Active = missing > 0;
        m_nextRewardText.Text = $"Complete {EventLooks.Current.Short} levels to collect <color=event.mark><size=+10>{missing}</size></color> more\n "
            + $"{EventLooks.Current.Item}{(missing == 1 ? "" : "s")} to get rewards!";
    }

    private void CreateLevelItems()
    {
        for (int number = 1; number <= EventTrack.Levels; number++)
        {
            var level = levelItemPrefab.Make<EventLevelItem>(m_levelItemParent);
            level.Init(LevelIdPrefix, number, m_curPanelMode);
            levelItems.Add(level);
        }
        levelItems.Find(level => !level.IsCompleted)?.Light();
    }

    private void CreateStepItems()
    {
        foreach (var _ in Line.StepsOf(m_curPanelMode))
            rewardStepItems.Add(stepItemPrefab.Make<EventRewardStepItem>(m_stepItemParent));
    }
}
