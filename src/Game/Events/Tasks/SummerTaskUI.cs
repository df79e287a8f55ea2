/*
 * Shows the tasks of one tab at a time and keeps them current while the window exists. OnOpen
 * wires the buttons, subscribes to the task manager and opens the daily tab; SwitchToTab sets
 * currentTab, from which BuildList fills the rows. Progress and completion touch just the row
 * concerned, while claims and resets rebuild the tab. Both ways end in ShowMarks, which renews the
 * coins and the waiting counts of all tabs.
 */
using Framework;
using static Tovel.Game.SummerTaskType;

namespace Tovel.Game;

/// <summary>The event's tasks, five on each of three tabs.</summary>
public sealed class SummerTaskUI : EventWindow
{
    public Label heading = null!, coins = null!;
    public Button closeButton = null!, dailyTabButton = null!, weeklyTabButton = null!, challengeTabButton = null!, summerCoinButton = null!;
    public CountDownTimer countDownTimer = null!;
    public Node dailyTabActive = null!, weeklyTabActive = null!, challengeTabActive = null!;

    /// <summary>How many rewards wait on each tab.</summary>
    public Label[] marks = [];

    public List<SummerTaskItem> taskItems = [];

    private SummerTaskType currentTab;

    private static SummerTaskManager Tasks => SummerTaskManager.Instance;

    public override void OnOpen()
    {
        base.OnOpen();
        heading.Text = EventLooks.Current.Short + " tasks";
        closeButton.Click.Add(() => Tap(SummerTaskUI_Window.Hide));
        dailyTabButton.Click.Add(() => Tap(() => SwitchToTab(Daily)));
        weeklyTabButton.Click.Add(() => Tap(() => SwitchToTab(Weekly)));
        challengeTabButton.Click.Add(() => Tap(() => SwitchToTab(Seasonal)));
        summerCoinButton.Click.Add(() => Tap(GoToShop));
        countDownTimer.SetTimer(Tasks.GetEndTimeStamp(), "Ends in: {0}", SummerTaskUI_Window.Hide);

        Tasks.OnTaskProgressUpdated += RefreshStates;
        Tasks.OnTaskCompleted += RefreshStates;
        Tasks.OnTaskRewarded += BuildFor;
        Tasks.OnTaskPersonalReset += BuildFor;
        Tasks.OnDailyTasksRefreshed += BuildList;
        Tasks.OnWeeklyTasksRefreshed += BuildList;
        SwitchToTab(Daily);
    }

    public void SwitchToTab(SummerTaskType tabType)
    {
        currentTab = tabType;
        dailyTabActive.Active = tabType == Daily;
        weeklyTabActive.Active = tabType == Weekly;
        challengeTabActive.Active = tabType == Seasonal;
        BuildList();
    }

    protected override void WhenDestroyed()
    {
        // The manager isn't owned by the window; a handler left behind would go on writing to rows
        // that are gone.
        Tasks.OnTaskProgressUpdated -= RefreshStates;
        Tasks.OnTaskCompleted -= RefreshStates;
        Tasks.OnTaskRewarded -= BuildFor;
        Tasks.OnTaskPersonalReset -= BuildFor;
        Tasks.OnDailyTasksRefreshed -= BuildList;
        Tasks.OnWeeklyTasksRefreshed -= BuildList;
    }

    private void Tap(Action action)
    {
        // While ResponseClick is false a click does nothing and makes no sound.
        if (!ResponseClick)
            return;
        SoundMgr.PlaySFX("clickdown.wav");
        action();
    }

    private static void GoToShop()
    {
        SummerTaskUI_Window.Hide();
        TaskSystem.SummerShopUI_Window.Show();
    }

    private void BuildFor(SummerTask task) => BuildList();

    private void BuildList()
    {
        var tasks = Tasks.GetTasksByType(currentTab);
        // The tabs share these rows; one without a task gets null and hides.
        foreach (var (i, item) in taskItems.Index())
            item.SetupTask(tasks.ElementAtOrDefault(i));
        ShowMarks();
    }

    private void RefreshStates(SummerTask changed)
    {
        // A task of another tab has no row here, so only its mark can change. The row is found by
        // reference, as it holds the same SummerTask object as the manager.
        if (changed.summerType == currentTab)
            taskItems.Find(item => item.currentTask == changed)?.SetupTaskState(changed);
        ShowMarks();
    }

    private void ShowMarks()
    {
        coins.Text = $"{SummerTaskManager.GetSummerCoin():N0}";
        foreach (var (type, mark) in marks.Index())
        {
            // The position in marks is the enum's value: 0 daily, 1 weekly, 2 seasonal. The labels
            // have to stand in that order.
            int waiting = Tasks.GetTasksByType((SummerTaskType)type).Count(SummerTaskManager.IsWaiting);
            mark.Text = $"{waiting}";
            mark.Node.Parent!.Active = waiting > 0;
        }
    }
}
