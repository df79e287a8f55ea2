/*
 * Fills one row from a SummerTask and offers what the player may do with it. SetupTask puts in
 * what stays the same for a task, then SetupTaskState sets all that moves with its progress: bar,
 * borders, countdown and the one click handler the state allows. A click on a finished task leads
 * to Claim, which pays through SummerTaskManager and then reports the claim as progress in its own
 * right. SetupTaskState relies on the reward fields that SetupTask stored, so a row has to be
 * given its task first.
 */
using Framework;
using static Tovel.Game.SummerTaskType;
using static TaskSystem.Task.TaskType;
using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

/// <summary>A row of the task window: what there is to do, how far it is, and what it gives.</summary>
public sealed class SummerTaskItem : Component
{
    public Picture taskIcon = null!, rewardIcon = null!, buttonIcon = null!;
    public Label taskTitle = null!, taskDescription = null!, progressText = null!, rewardAmount = null!;
    public Slider progressFillImage = null!;
    public Node progressGroup = null!, rewardAmountGroup = null!, completedIcon = null!, claimFace = null!;
    public Button rewardButton = null!;
    public Animator goods = null!;
    public CountDownTimer countDownTimer = null!;
    public Node completeBorder = null!, normalBorder = null!, rewardedBorder = null!;
    public DailyRewardBoxPopup BoxPopup = null!;

    private List<ItemData> rewardDatas = [];
    private bool isMultipleRewards;

    public SummerTask? currentTask { get; private set; }

    private static SummerTaskManager Tasks => SummerTaskManager.Instance;

    public void SetupTask(SummerTask? task)
    {
        currentTask = task;
        // Null hides the row, which is how a tab with fewer tasks than rows clears the rest.
        Node.Active = task != null;
        if (task == null)
            return;
        rewardDatas = task.RewardItems;
        isMultipleRewards = rewardDatas.Count > 1;
        taskTitle.Text = task.title;
        taskDescription.Text = task.description;
        if (ResMgr.LoadSprite(IconOf(task.actionType)) is { } icon)
            taskIcon.Art = icon;
        SetupTaskState(task);
    }

    public void SetupTaskState(SummerTask task)
    {
        progressGroup.Active = task.showProgress;
        progressFillImage.Value = task.GetProgressPercentage();
        progressText.Text = task.GetProgressText();
        completeBorder.Active = SummerTaskManager.IsWaiting(task);
        rewardedBorder.Active = task.isRewarded;
        // One border shows at a time: normal until completed, then complete until claimed, then
        // rewarded.
        normalBorder.Active = !task.isCompleted;

        // The same row is set up many times over; without this, each pass would add another
        // handler and one click would run them all.
        rewardButton.Click.Clear();
        ShowReward(task);
        rewardButton.Node.Active = !task.isRewarded;
        claimFace.Active = SummerTaskManager.IsWaiting(task);
        goods.Play(claimFace.Active ? "ready" : "wait");
        // Ticks only a claimed task that won't come back; a claimed daily or weekly one counts
        // down to its return instead.
        completedIcon.Active = task.isRewarded && ReturnOf(task) == DateTime.MaxValue;
        countDownTimer.Node.Active = false;
        if (task.isRewarded)
            CountDownTo(ReturnOf(task));
        else if (task.isCompleted)
            rewardButton.Click.Add(Claim);
        else if (isMultipleRewards)
            rewardButton.Click.Add(Preview);
    }

    public void RefreshDisplay() => SetupTask(currentTask);

    private static string IconOf(TaskType kind) => kind switch
    {
        Login => "Icons/login_icon",
        TaskType.Main => "Icons/main_level_icon",
        Logic => "Icons/logic_level_icon",
        OnlineTime => "items/hourglass",
        ConsumeItem => "items/bulb",
        RewardAD or WatchAD => "items/film",
        ConsumeCoin or GetCoin => "items/coin",
        CompleteDailyTask => "items/target",
        Tile => "items/puzzle-piece",
        TaskType.Trivia => "items/microphone",
        SummerCollectAvatar => "items/palette",
        TaskType.Title => "items/ribbon-badge",
        _ => "Icons/default_task_icon",
    };

    /// <summary>
    /// The personal reset is asked first, so a sign-in claimed at 10:00 shows 12:00 and not the
    /// refresh at 05:00 the next day. Without a running reset, the daily or weekly refresh decides.
    /// A seasonal task gives MaxValue, which the callers read as never.
    /// </summary>
    private static DateTime ReturnOf(SummerTask task) => task switch
    {
        { isPersonalResetActive: true } => task.PersonalResetTime,
        { summerType: Daily } => Tasks.GetNextDailyResetTimePublic(),
        { summerType: Weekly } => Tasks.GetNextWeeklyResetTimePublic(),
        _ => DateTime.MaxValue,
    };

    // The window builds its rows anew when the task is back.
    private void CountDownTo(DateTime time)
    {
        if (time == DateTime.MaxValue)
            return;
        countDownTimer.Node.Active = true;
        countDownTimer.SetTimer(DateMgr.ToUnixSeconds(time), "{0}");
    }

    private void ShowReward(SummerTask task)
    {
        if (rewardDatas.Count == 0)
            return;
        // Agrees with what GetCurrentRewards pays: a reward of 50 reads +50 at first and +100
        // after one personal reset.
        rewardAmount.Text = $"+{rewardDatas[0].num * task.Multiplier}";
        rewardIcon.Node.Active = rewardAmountGroup.Active = !isMultipleRewards;
        buttonIcon.Node.Active = isMultipleRewards;
        if (isMultipleRewards)
        {
            buttonIcon.Art = ResMgr.LoadSprite(task.summerType switch
            {
                Weekly => "common_box8-1.png",
                Seasonal => "common_box10-1.png",
                _ => "common_box9.png",
            });
        }
        else if (ResMgr.GetImgResourceByItem(rewardDatas[0]) is { } picture)
        {
            rewardIcon.Art = ResMgr.LoadSprite(picture);
        }
    }

    private void Claim()
    {
        // The state is checked again at the click. The task is kept in a local because the claim
        // raises OnTaskRewarded, on which the window sets up its rows again.
        if (currentTask is not { } task || !SummerTaskManager.IsWaiting(task))
            return;
        Tasks.ClaimTaskReward(task.id);
        // Weekly task 1003 counts these reports, so it moves when a daily task is claimed, not
        // when it is completed.
        EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, task.summerType switch
        {
            Daily => CompleteDailyTask,
            Weekly => CompleteWeeklyTask,
            _ => CompleteSeasonalTask,
        }, 1);
    }

    private void Preview()
    {
        BoxPopup.Init(rewardDatas);
        BoxPopup.PlayShowAnimation();
        SoundMgr.PlaySFX("clickdown.wav");
    }
}
