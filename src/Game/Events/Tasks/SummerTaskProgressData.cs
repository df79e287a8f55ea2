using System.Globalization;
using Framework;

namespace Tovel.Game;

/// <summary>What is stored of a task.</summary>
public sealed class SummerTaskProgressData
{
    public int taskId;
    public int currentCount;
    public int targetCount;
    public bool isCompleted;
    public bool isRewarded;
    public string lastResetTime = "";
    public string personalResetStartTime = "";
    public int resetCount;
    public bool isPersonalResetActive;

    public static SummerTaskProgressData Of(SummerTask task) => new()
    {
        taskId = task.id,
        currentCount = task.currentCount,
        targetCount = task.targetCount,
        isCompleted = task.isCompleted,
        isRewarded = task.isRewarded,
        lastResetTime = StoredText.Of(task.lastResetTime),
        personalResetStartTime = StoredText.Of(task.personalResetStartTime),
        resetCount = task.resetCount,
        isPersonalResetActive = task.isPersonalResetActive,
    };

    /// <summary>A task whose target has changed since keeps its share of the way.</summary>
    public void ApplyTo(SummerTask task)
    {
        task.currentCount = targetCount == task.targetCount ? currentCount
            : targetCount == 0 ? 0
            : (int)((long)currentCount * task.targetCount / targetCount);
        (task.isCompleted, task.isRewarded) = (isCompleted, isRewarded);
        (task.resetCount, task.isPersonalResetActive) = (resetCount, isPersonalResetActive);
        (task.lastResetTime, task.personalResetStartTime) = (Date(lastResetTime), Date(personalResetStartTime));
    }

    // Earlier versions wrote the dates as the device's region does.
    private static DateTime Date(string text) =>
        StoredText.ToDate(text, DateTime.TryParse(text, CultureInfo.CurrentCulture, out var regional) ? regional : DateTime.MinValue);
}

/// <summary>The root of what is stored of all tasks.</summary>
public sealed class SummerTaskProgressList
{
    public List<SummerTaskProgressData> progressDataList = [];
}
