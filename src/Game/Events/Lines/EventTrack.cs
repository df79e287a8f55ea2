namespace Tovel.Game;

/// <summary>An event's line of levels, each of which brings one item for its track of rewards.</summary>
public interface IEventLine
{
    WordLevelMode CurLevelModeType { get; set; }

    /// <summary>The second part opens once the first is done.</summary>
    BoolPrefData IsUnlockOtherMode { get; }

    /// <summary>The list has once been shown from its end to its beginning.</summary>
    BoolPrefData HasShowAllLevels { get; }

    /// <summary>The steps of a part's track, in their order.</summary>
    IReadOnlyList<EventLevelRewardRow> StepsOf(WordLevelMode mode);

    int GetCurCollectedCount(WordLevelMode mode);
}

/// <summary>Tells how far a number of items leads on a line's track.</summary>
public static class EventTrack
{
    /// <summary>The levels of each part of a line.</summary>
    public const int Levels = 40;

    /// <summary>Only the part's own steps count: with those of both, its last one would never be reached.</summary>
    public static int StepCount(this IEventLine line, WordLevelMode mode) => line.StepsOf(mode).Count;

    public static int GetMaxCollectedCount(this IEventLine line, WordLevelMode mode) => line.StepsOf(mode).Sum(row => row.PumpkinToCollect);

    /// <summary>The step that is being filled; the last one when all are full.</summary>
    public static int GetStep(this IEventLine line, int progress, WordLevelMode mode)
    {
        foreach (var row in line.StepsOf(mode))
        {
            if (progress < row.PumpkinToCollect)
                return row.Step;
            progress -= row.PumpkinToCollect;
        }
        return line.StepCount(mode);
    }

    public static EventLevelRewardRow? GetConfig(this IEventLine line, int step, WordLevelMode mode) =>
        line.StepsOf(mode).FirstOrDefault(row => row.Step == step);

    /// <summary>The items that all steps before this one take.</summary>
    public static int GetStepBeginPumpkinCount(this IEventLine line, int step, WordLevelMode mode) =>
        line.StepsOf(mode).Where(row => row.Step < step).Sum(row => row.PumpkinToCollect);

    public static int GetStepToCollectPumpkinCount(this IEventLine line, int step, WordLevelMode mode) =>
        line.GetConfig(step, mode)?.PumpkinToCollect ?? 0;

    /// <summary>How many of all items lie in this step.</summary>
    public static int GetStepPumpkinCount(this IEventLine line, int step, int total, WordLevelMode mode) =>
        Math.Clamp(total - line.GetStepBeginPumpkinCount(step, mode), 0, line.GetStepToCollectPumpkinCount(step, mode));

    public static float GetStepProgress(this IEventLine line, int step, int total, WordLevelMode mode) =>
        line.GetStepToCollectPumpkinCount(step, mode) is > 0 and var needed ? (float)line.GetStepPumpkinCount(step, total, mode) / needed : 0;

    public static bool IsStepCompleted(this IEventLine line, int step, int count, WordLevelMode mode) =>
        line.GetStepProgress(step, count, mode) >= 1;

    /// <summary>The share of the bar that a step takes. The marks stand in the middle of equal places, so the way to the first is shorter.</summary>
    public static float GetStepSliderLength(int step, int stepCount) => (step == 1 ? 0.5f : 1) / stepCount;

    /// <summary>How full the bar is; beyond its last mark only when there is nothing left to collect.</summary>
    public static float GetPosition(this IEventLine line, int count, WordLevelMode mode) => count >= line.GetMaxCollectedCount(mode)
        ? 1
        : line.StepsOf(mode).Sum(row => line.GetStepProgress(row.Step, count, mode) * GetStepSliderLength(row.Step, line.StepCount(mode)));
}
