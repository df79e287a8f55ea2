/*
 * Keeps a bounded list of ad prices under the given key: Record appends and saves, while Max and
 * Average read the newest entries.
 */
namespace Tovel.Game;

/// <summary>What the latest ads of one type have paid, the oldest first.</summary>
public sealed class EcpmHistory(string key)
{
    private const double Worthless = 0.01;

    private readonly ObjectPrefData<List<float>> ecpms = new(key, []);

    public int Count => ecpms.Value.Count;

    public void Record(double ecpm, int limit)
    {
        if (ecpm <= Worthless)
            return;
        ecpms.Value.Add((float)ecpm);
        // With a limit of 20, the 21st entry pushes out the oldest; a limit of 0 still keeps one.
        if (Count > Math.Max(limit, 1))
            ecpms.Value.RemoveAt(0);
        ecpms.Save();
    }

    public float Max(int last) => ecpms.Value.TakeLast(last).DefaultIfEmpty().Max();

    public float Average(int last) => ecpms.Value.TakeLast(last).Where(ecpm => ecpm > Worthless).DefaultIfEmpty().Average();
}
