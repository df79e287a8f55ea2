namespace Tovel.Game;

/// <summary>Draws that each follow from a counter, which grows by 7 a draw.</summary>
internal sealed class SeededDraws
{
    private static int counters;

    private readonly int salt = counters++;
    private long randomSeed = -1;

    /// <summary>Below <paramref name="max"/>, or any 31-bit number when that is 0.</summary>
    public int Next(int max)
    {
        if (randomSeed < 0)
            randomSeed = Clock.Now.Millisecond + 1000L * (uint)Device.Seed + ((long)salt << 48);
        var drawn = (int)(Mix((ulong)randomSeed) >> 33);
        randomSeed += 7;
        return max == 0 ? drawn : drawn % max;
    }

    public T TakeFrom<T>(List<T> list) => list.TakeAt(Next(list.Count));

    /// <summary>So many different items, or the list itself when it has no more than that.</summary>
    public List<T> Several<T>(List<T> list, int count) => count >= list.Count ? list : Draw(list, count);

    public List<T> Draw<T>(List<T> list, int count)
    {
        List<T> rest = [.. list];
        List<T> drawn = [];
        while (drawn.Count < count)
            drawn.Add(TakeFrom(rest));
        return drawn;
    }

    // Seeds that lie close together would give patterned draws.
    private static ulong Mix(ulong seed)
    {
        for (var round = 0; round < 3; round++)
            seed = (seed ^ (seed >> 31)) * 0x9E3779B97F4A7C15;
        return seed;
    }
}
