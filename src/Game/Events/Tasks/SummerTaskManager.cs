/*
 * Counts progress for the event's tasks, resets them, pays their rewards and stores their state in
 * the preferences. Progress arrives as TaskProgressUpdated events, to which Init subscribes;
 * UpdateTaskProgress matches them to the tasks in allTasks, raises the events that the window
 * listens to, and saves. Init also starts Watch, a loop that refreshes daily and weekly tasks,
 * brings back tasks with a personal reset and adds online time. Reported progress counts only
 * after Init has subscribed, and Release ends the subscriptions. While IsOpen is false, neither
 * progress nor the daily and weekly refreshes go ahead.
 */
using Framework;
using TaskSystem;
using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

/// <summary>The tasks of the seasonal event: what counts for them, when they begin anew and what they pay. Keeps the event's coins, too.</summary>
public sealed partial class SummerTaskManager : Singleton<SummerTaskManager>
{
    /// <summary>
    /// Also the number of seconds that each pass adds to online time. It is cast to int there, so
    /// it has to be whole: 2.5 would count as 2.
    /// </summary>
    private const float REFRESH_CHECK_INTERVAL = 5;
    private const int OpensAtLevel = 30, RefreshHour = 5;

    private const string CoinKey = "Summer2025.SummerCoin", ProgressKey = "SummerTaskProgress", FinalKey = "SummerFinalRewardClaimed",
        StartKey = "SummerTaskSystemStartTime", ClearedKey = "LocalData.Anniv5th_2025_Activity.Cleared";

    /// <summary>
    /// When the next refresh is due, not when the last one was.
    /// </summary>
    private readonly DatePrefData dailyRefresh = new("SummerTask_DailyRefreshTime"), weeklyRefresh = new("SummerTask_WeeklyRefreshTime");

    private readonly List<SummerTask> allTasks = [];
    private DateTime taskSystemStartTime;
    private bool finalRewardClaimed;
    private bool isInit;
    private Routine? monitor;

    public event Action<SummerTask>? OnTaskProgressUpdated, OnTaskCompleted, OnTaskRewarded, OnTaskPersonalReset;

    public event Action? OnFinalRewardClaimed, OnTaskSystemOpened, OnTaskSystemClosed, OnDailyTasksRefreshed, OnWeeklyTasksRefreshed;

    /// <summary>How many rewards wait to be claimed.</summary>
    public int Waiting => allTasks.Count(IsWaiting);

    public override void Init()
    {
        if (isInit)
            return;
        ClearEarlierEvent();
        // A missing or unreadable start is replaced by the present; the assignment inside the
        // string also sets ticks for the line below.
        if (!long.TryParse(PrefUtil.GetString(StartKey), out long ticks))
            PrefUtil.SetString(StartKey, $"{ticks = DateMgr.Now.Ticks}");
        taskSystemStartTime = new DateTime(ticks);
        LoadTasks();
        // Has to come before the first refresh check, since that check reports the login through
        // this very event and the report would otherwise go uncounted.
        EventDispatcher.AddEventListener<TaskType, int>(GlobalEvents.TaskProgressUpdated, UpdateTaskProgress);
        OnTaskSystemOpened?.Invoke();
        CheckAndRefreshTasks();
        monitor?.Stop();
        monitor = CoroutineManager.Instance.StartCoroutineSingle(Watch());
        Log.Info("[SummerTaskManager] Started real-time refresh monitoring");
        Report(TaskType.Login);
        // Tasks 3 and 1002 differ once ads are removed, so the list is built anew and the stored
        // progress laid over it.
        EventDispatcher.AddEventListener(GlobalEvents.RemoveAD, LoadTasks);
        isInit = true;
    }

    public static new void Release()
    {
        // Goes before the base Release, while Instance is still the object that subscribed.
        Instance.CleanUp();
        Singleton<SummerTaskManager>.Release();
    }

    public bool IsOpen() => Player.ClassicLevel.Value >= OpensAtLevel && MarketingActivityControl.IsOpen();

    public static int GetSummerCoin() => PrefUtil.GetInt(CoinKey, 0);

    public static void AddSummerCoin(int count)
    {
        PrefUtil.SetInt(CoinKey, GetSummerCoin() + count);
        PrefUtil.Save();
    }

    public static void ResetSummerCoin() => PrefUtil.SetInt(CoinKey, 0);

    public static bool IsWaiting(SummerTask task) => task is { isCompleted: true, isRewarded: false };

    public List<SummerTask> GetTasksByType(SummerTaskType type) => allTasks.FindAll(task => task.summerType == type);

    public void UpdateTaskProgress(TaskType type, int amount)
    {
        if (!IsOpen())
            return;
        // A Main, Logic, Tile or Brix3d level also counts for the any-level tasks: one Tile level
        // moves tasks 4, 1004 and 2001. The loop runs over a copy, so a listener that causes
        // allTasks to be rebuilt doesn't break it.
        foreach (var task in allTasks.Where(task => task.actionType == type
            || (task.actionType == TaskType.AnyLevel && type is TaskType.Main or TaskType.Logic or TaskType.Tile or TaskType.Brix3d)).ToList())
        {
            // False for a completed task, so listeners hear of no progress beyond the target.
            if (!task.IncreaseCount(amount))
                continue;
            OnTaskProgressUpdated?.Invoke(task);
            if (task.isCompleted)
                OnTaskCompleted?.Invoke(task);
        }
        SaveProgress();
    }

    /// <summary>Pays at once: the window only shows what is already owned.</summary>
    public void ClaimTaskReward(int taskId)
    {
        if (Find(taskId) is not { } task || !IsWaiting(task))
            return;
        var rewards = task.GetCurrentRewards();
        task.isRewarded = true;
        // Takes effect only for the sign-in task, the one with an interval. Claimed at 10:00, it
        // comes back at 12:00 with resetCount 1 and pays double. After the second claim the count
        // has reached maxResetCount, so it stays claimed until the daily refresh sets the count to
        // 0.
        task.StartPersonalReset();
        ItemMgr.AddItems(rewards, RewardLocation.Activity, triggerAni: InventoryTrigger.none);
        SaveProgress();
        CommonRewardDialogVask.Show(rewards, MarketingActivityControl.ActivityRewardTitle, RewardLocation.Activity, true);
        OnTaskRewarded?.Invoke(task);
    }

    public DateTime GetTaskPersonalResetTime(int taskId) => Find(taskId)?.PersonalResetTime ?? DateTime.MaxValue;

    public int GetTaskRewardMultiplier(int taskId) => Find(taskId)?.Multiplier ?? 1;

    public DateTime GetNextDailyResetTimePublic() => GetNextDailyResetTime(DateMgr.Now);

    public DateTime GetNextWeeklyResetTimePublic() => GetNextWeeklyResetTime(DateMgr.Now);

    public DateTime GetNextDailyResetTime(DateTime lastReset)
    {
        // 03:00 gives 05:00 of the same day; 05:00 exactly gives 05:00 of the next, so the result
        // lies after lastReset.
        var refresh = lastReset.Date.AddHours(RefreshHour);
        return lastReset < refresh ? refresh : refresh.AddDays(1);
    }

    public DateTime GetNextWeeklyResetTime(DateTime lastReset)
    {
        var refresh = lastReset.Date.AddHours(RefreshHour);
        // Walks day by day to the first Monday at 05:00 after lastReset: Monday 04:59 gives that
        // same morning, Monday 05:00 exactly goes on a full week.
        while (refresh.DayOfWeek != DayOfWeek.Monday || refresh <= lastReset)
            refresh = refresh.AddDays(1);
        return refresh;
    }

    public DateTime GetLastDailyResetTime() => LastResetOf(SummerTaskType.Daily);

    public DateTime GetLastWeeklyResetTime() => LastResetOf(SummerTaskType.Weekly);

    public long GetEndTimeStamp() => DateMgr.ToUnixSeconds(MarketingActivityControl.CurrentConfig.EndTime);

    public bool CanClaimFinalReward() => !finalRewardClaimed && GetTasksByType(SummerTaskType.Seasonal).TrueForAll(task => task.isRewarded);

    public void ClaimFinalReward()
    {
        if (!CanClaimFinalReward())
            return;
        // Pays nothing here; the claim is stored first and then announced to the listeners.
        finalRewardClaimed = true;
        PrefUtil.SetInt(FinalKey, 1);
        PrefUtil.Save();
        OnFinalRewardClaimed?.Invoke();
    }

    public void RefreshTasks() => CheckAndRefreshTasks();

    public void OnNewActivityStart()
    {
        Log.Info("[SummerTaskManager] New activity started, resetting task system");
        ResetSummerCoin();
        taskSystemStartTime = DateMgr.Now;
        PrefUtil.SetString(StartKey, $"{taskSystemStartTime.Ticks}");
        // Makes both refreshes due at the next check.
        dailyRefresh.Value = weeklyRefresh.Value = DateTime.MinValue;
        finalRewardClaimed = false;
        // LoadTasks would bring back the stored progress of the event before; here the list starts
        // at zero and SaveProgress overwrites what was stored.
        CreateTasks();
        SaveProgress();
        Report(TaskType.Login);
        Log.Info("[SummerTaskManager] New activity ended, task system reset complete");
    }

    private static void Report(TaskType type, int amount = 1) => EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, type, amount);

    private static void ClearEarlierEvent()
    {
        // The key is set at the end, so later starts return here and keep their coins and shop
        // purchases.
        if (PrefUtil.HasKey(ClearedKey))
            return;
        ResetSummerCoin();
        PrefUtil.DeleteKey(SummerShopManager.SummerShopPurchaseData);
        PrefUtil.DeleteKey(SummerShopManager.SummerShopStartTime);
        PrefUtil.SetInt(ClearedKey, 1);
        PrefUtil.Save();
    }

    private SummerTask? Find(int taskId) => allTasks.Find(task => task.id == taskId);

    private DateTime LastResetOf(SummerTaskType type) =>
        GetTasksByType(type).Select(task => task.lastResetTime).DefaultIfEmpty(taskSystemStartTime).Max();

    private void LoadTasks()
    {
        CreateTasks();
        string stored = PrefUtil.GetString(ProgressKey);
        if (stored == "")
            return;
        try
        {
            // A null result ends up in the catch as a NullReferenceException, so stored text of
            // that kind is logged and doesn't stop Init. Progress for an id that is not in the
            // list is dropped.
            foreach (var progress in Json.Read<SummerTaskProgressList>(stored)!.progressDataList)
            {
                if (Find(progress.taskId) is { } task)
                    progress.ApplyTo(task);
            }
            finalRewardClaimed = PrefUtil.GetInt(FinalKey) == 1;
        }
        catch (Exception error) when (error is System.Text.Json.JsonException or NullReferenceException or FormatException)
        {
            Log.Warning("Failed to load summer task progress: " + error.Message);
        }
    }

    private void SaveProgress()
    {
        PrefUtil.SetString(ProgressKey, Json.Write(new SummerTaskProgressList { progressDataList = allTasks.ConvertAll(SummerTaskProgressData.Of) }));
        PrefUtil.SetInt(FinalKey, finalRewardClaimed ? 1 : 0);
        PrefUtil.Save();
    }

    private IEnumerator Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(REFRESH_CHECK_INTERVAL);
            // The refresh goes first: it clears running personal resets, so a task due for both
            // begins anew at the single reward. The online seconds come last and so count towards
            // the new day instead of being wiped.
            CheckAndRefreshTasks();
            CheckPersonalTaskResets();
            CountOwnedLooks();
            Report(TaskType.OnlineTime, (int)REFRESH_CHECK_INTERVAL);
        }
    }

    private void CheckAndRefreshTasks()
    {
        if (!IsOpen())
            return;
        if (DateMgr.Now > dailyRefresh.Value)
        {
            dailyRefresh.Value = GetNextDailyResetTimePublic();
            Refresh(SummerTaskType.Daily, OnDailyTasksRefreshed);
            // Reported after Refresh, which sets the counts to zero. Whoever is playing when the
            // refresh comes gets the sign-in without starting the game again.
            Report(TaskType.DailyLogin);
            Report(TaskType.Login);
        }
        if (DateMgr.Now > weeklyRefresh.Value)
        {
            weeklyRefresh.Value = GetNextWeeklyResetTimePublic();
            Refresh(SummerTaskType.Weekly, OnWeeklyTasksRefreshed);
        }
    }

    private void Refresh(SummerTaskType type, Action? announce)
    {
        Log.Info($"[SummerTaskManager] {type} tasks refreshed at {DateMgr.Now}");
        foreach (var task in GetTasksByType(type))
        {
            task.ResetProgress();
            (task.resetCount, task.personalResetStartTime) = (0, DateTime.MinValue);
        }
        announce?.Invoke();
        SaveProgress();
    }

    private void CheckPersonalTaskResets()
    {
        // A task without a running reset has MaxValue as its time and so isn't due.
        var due = allTasks.FindAll(task => DateMgr.Now >= task.PersonalResetTime);
        foreach (var task in due)
        {
            task.ResetProgress();
            // ResetProgress leaves this count alone; it is what raises Multiplier from 1 to 2.
            task.resetCount++;
            Log.Info($"[SummerTaskManager] Personal reset for task {task.id} ({task.title}). Reset count: {task.resetCount}");
            // The player is already in the game, so the sign-in, with its target of 1, is
            // completed again at once and waits for its claim.
            if (task.actionType == TaskType.Login)
                Report(TaskType.Login);
            OnTaskPersonalReset?.Invoke(task);
        }
        if (due.Count > 0)
            SaveProgress();
    }

    // Who has the event's looks already can't get them again, so they count.
    private void CountOwnedLooks()
    {
        foreach (var task in allTasks.Where(task => task.summerType == SummerTaskType.Seasonal && !task.isCompleted).ToList())
        {
            int owned = SummerShopManager.Instance.CountOwned(task.actionType);
            // Reports only the shortfall: 3 owned with a count of 1 adds 2, and the next pass adds
            // nothing.
            if (owned > task.currentCount)
                UpdateTaskProgress(task.actionType, owned - task.currentCount);
        }
    }

    private void CleanUp()
    {
        if (monitor != null)
            Log.Info("[SummerTaskManager] Stopped real-time refresh monitoring");
        monitor?.Stop();
        OnTaskSystemClosed?.Invoke();
        EventDispatcher.RemoveEventListener<TaskType, int>(GlobalEvents.TaskProgressUpdated, UpdateTaskProgress);
        EventDispatcher.RemoveEventListener(GlobalEvents.RemoveAD, LoadTasks);
        Log.Info("[SummerTaskManager] System cleaned up");
    }
}
