/*
 * Builds the list of tasks, five for each SummerTaskType, that the rest of the manager counts,
 * refreshes and pays. CreateTasks empties allTasks and refills it with zero progress; LoadTasks
 * then lays the stored progress over it by id, so an id has to stay with its task. Two tasks
 * depend on whether ads are removed, so the list is built again when that changes.
 */
using Framework;
using static Tovel.Game.SummerTaskType;
using static TaskSystem.Task.TaskType;
using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

// The fifteen tasks.
public sealed partial class SummerTaskManager
{
    private const int Minute = 60, Hour = 60 * Minute, GreetingAgainAfterHours = 2;

    private void CreateTasks()
    {
        bool noAds = Player.IsRemoveAd.Value;
        string season = EventLooks.Current.Short;
        allTasks.Clear();
        Add(0, Daily, Login, 1, $"{season} sign-in", "Log in to the game daily", 0);
        // Relies on sign-in being the first task added after Clear.
        allTasks[0].personalResetIntervalHours = GreetingAgainAfterHours;
        Add(1, Daily, OnlineTime, 30 * Minute, "Half an hour", "Stay online for 30 minutes daily", 1);
        Add(2, Daily, ConsumeItem, 1, "Bright idea", "Use any hint item once", 2);
        // Both forms share id 3, so stored progress carries over as a share of the target: 1 of 1
        // becomes 200 of 200.
        if (noAds)
            Add(3, Daily, ConsumeCoin, 200, "Big spender", "Spend a total of 200 coins", 3);
        else
            Add(3, Daily, RewardAD, 1, "Movie time", "Watch one rewarded video ad", 3);
        Add(4, Daily, AnyLevel, 1, "One more", "Complete one level daily", 4);

        Add(1000, Weekly, OnlineTime, 3 * Hour, "Three hours", "Accumulate 3 hours of online time", 5);
        Add(1001, Weekly, ConsumeItem, 8, "Full of ideas", "Use hint items 8 times", 6);
        if (noAds)
            Add(1002, Weekly, GetCoin, 1000, "Gold digger", "Earn a total of 1,000 coins", 7);
        else
            Add(1002, Weekly, WatchAD, 20, "Film buff", "Watch 20 ads", 7);
        Add(1003, Weekly, CompleteDailyTask, 30, "Busy week", "Complete daily tasks 30 times", 8);
        Add(1004, Weekly, AnyLevel, 10, "Ten levels", "Complete 10 levels of any type", 9);

        Add(2000, Seasonal, Logic, 20, "Logician", "Complete 20 Logic levels", 10);
        Add(2001, Seasonal, Tile, 15, "Tile master", "Complete 15 Tile levels", 11);
        Add(2002, Seasonal, TaskType.Trivia, 15, "Quiz regular", "Participate in Trivia 15 times", 13);
        Add(2003, Seasonal, SummerCollectAvatar, 3, "New looks", $"Get 3 {season} avatars or frames", 12);
        Add(2004, Seasonal, TaskType.Title, 2, "A name to wear", $"Collect 2 {season} event titles", 14);
    }

    /// <summary>
    /// The row is a position in the reward table, not the place in the list: task 2002 takes row 13
    /// and 2003 row 12. A missing table or row gives a task without rewards instead of an error.
    /// </summary>
    private void Add(int id, SummerTaskType type, TaskType action, int target, string title, string description, int row) =>
        allTasks.Add(new SummerTask
        {
            id = id,
            summerType = type,
            actionType = action,
            targetCount = target,
            title = title,
            description = description,
            RewardItems = ConfigMgr.GetAll<SummerTaskRewardConfig>()?.ElementAtOrDefault(row)?.ToRewardList() ?? [],
        });
}
