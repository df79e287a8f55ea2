/*
 * Keeps stored totals of requests, loads and failures, the mean loading time, and the loads per
 * priority.
 */
namespace Tovel.Game;

/// <summary>Counts how the units of one type load, for whoever reads the device's store.</summary>
public sealed class WaterfallStats(string prefix)
{
    private readonly IntPrefData requests = new($"{prefix}_WF_TotalRequests"), loads = new($"{prefix}_WF_TotalSuccess"),
        failures = new($"{prefix}_WF_TotalFailed");
    private readonly FloatPrefData meanSeconds = new($"{prefix}_WF_AvgLoadTime");
    private readonly ObjectPrefData<Dictionary<int, int>> loadsByPriority = new($"{prefix}_WF_PriorityHitCount", []);

    public void CountRequest() => requests.Value++;

    public void CountFailure() => failures.Value++;

    public void CountLoad(int priority, float seconds)
    {
        int count = ++loads.Value;
        // The count already includes this load, so it is at least 1. A mean of 2 s over three
        // loads and a new one of 4 s give (2 * 3 + 4) / 4 = 2.5 s.
        meanSeconds.Value = (meanSeconds.Value * (count - 1) + seconds) / count;
        loadsByPriority.Value[priority] = loadsByPriority.Value.GetValueOrDefault(priority) + 1;
        loadsByPriority.Save();
    }
}
