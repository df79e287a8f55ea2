using Framework;
using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

/// <summary>How often an event's tasks begin anew: each day, each week, or with the next event.</summary>
public enum SummerTaskType
{
    Daily = 0,
    Weekly = 1,
    Seasonal = 2,
}

/// <summary>A task of the seasonal event: so many of one thing for a reward.</summary>
public sealed class SummerTask
{
    public int id;
    public string title = "";
    public string description = "";
    public TaskType actionType;
    public SummerTaskType summerType;
    public int targetCount;
    public int currentCount;
    public List<ItemData> RewardItems = [];
    public bool isCompleted;
    public bool isRewarded;
    public bool showProgress = true;
    public DateTime createTime = DateMgr.Now;
    public DateTime lastResetTime = DateMgr.Now;

    /// <summary>A task with an interval comes back so many hours after its claim, for twice the reward.</summary>
    public int personalResetIntervalHours;
    public DateTime personalResetStartTime;
    public int resetCount;
    public bool isPersonalResetActive;
    public int maxResetCount = 1;

    public int Multiplier => 1 << resetCount;

    /// <summary>When it comes back; the last date there is when it doesn't.</summary>
    public DateTime PersonalResetTime => isPersonalResetActive && personalResetIntervalHours > 0
        ? personalResetStartTime.AddHours(personalResetIntervalHours)
        : DateTime.MaxValue;

    public bool IncreaseCount(int amount)
    {
        if (isCompleted || amount == 0)
            return false;
        currentCount += amount;
        isCompleted = currentCount >= targetCount;
        if (isCompleted)
            currentCount = targetCount;
        return true;
    }

    public void StartPersonalReset()
    {
        if (personalResetIntervalHours > 0 && resetCount < maxResetCount)
            (personalResetStartTime, isPersonalResetActive) = (DateMgr.Now, true);
    }

    public void ResetProgress()
    {
        (currentCount, isCompleted, isRewarded, isPersonalResetActive) = (0, false, false, false);
        lastResetTime = DateMgr.Now;
    }

    public float GetProgressPercentage() => targetCount < 1 ? 0 : Math.Clamp((float)currentCount / targetCount, 0, 1);

    public string GetProgressText() => (showProgress, actionType) switch
    {
        (false, _) => "",
        (_, TaskType.OnlineTime) => $"{(int)(100 * GetProgressPercentage())}%",
        _ => $"{currentCount}/{targetCount}",
    };

    public List<ItemData> GetCurrentRewards() => RewardItems.ConvertAll(item => new ItemData(item.itemType, item.num * Multiplier, subId: item.subId));
}
