/*
 * Numbers the kinds of progress that an event task can count. The values are written out, so
 * inserting or moving a name does not shift the others; an unset TaskType reads as Login.
 */
namespace TaskSystem;

public partial class Task
{
    /// <summary>What an event task counts; raised with "TaskProgressUpdated".</summary>
    public enum TaskType
    {
        Login = 0,
        Main = 1,
        Logic = 2,
        RewardAD = 3,
        WatchAD = 4,
        ConsumeCoin = 5,
        GetCoin = 6,
        ConsumeItem = 7,
        CompleteDailyTask = 8,
        CompleteWeeklyTask = 9,
        CompleteSeasonalTask = 10,
        MainCity = 11,
        AnyLevel = 12,
        DailyLogin = 13,
        Tile = 14,
        Brix3d = 15,
        Trivia = 16,
        SummerCollectAvatar = 17,
        SummerCollectCard = 18,
        OnlineTime = 19,
        Title = 20,
    }
}
