/*
 * Loads the weight pools at start and draws a count from one of them by its id.
 */
namespace Tovel.Game;

/// <summary>Draws how many letters fly, 0 to 8, from named pools of weights.</summary>
public sealed class ProbabilitySystem : ISystem
{
    private readonly Dictionary<string, ProbabilityPool_Data> probabilityDict = [];
    private readonly Random random = new(Device.Seed);

    public override void InitSystem()
    {
        foreach (var pool in PreLoadManager.GetPreLoadConfig<ProbabilityPool>("ProbabilityPool_ProbabilityPool.asset")?.dataList ?? [])
            if (!probabilityDict.TryAdd(pool.ID, pool)) Log.Warning($"The pool {pool.ID} is listed twice; the first one counts.");
        OnCompleted();
    }

    public int GetProbability(string proID)
    {
        // An unknown pool gives 0. A total of 0 must stop here too, or the loop would run past the
        // last weight.
        if (!probabilityDict.TryGetValue(proID, out var pool) || pool.GetMax() <= 0) return 0;
        ReadOnlySpan<int> weights = [pool.P0, pool.P1, pool.P2, pool.P3, pool.P4, pool.P5, pool.P6, pool.P7, pool.P8];
        // With weights 2, 3, 5 a draw of 4 passes the 2, leaves 2, and stops at count 1.
        int left = random.Next(pool.GetMax());
        int count = 0;
        while (left >= weights[count]) left -= weights[count++];
        return count;
    }
}
