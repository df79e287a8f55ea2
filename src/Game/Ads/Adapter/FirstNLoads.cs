namespace Tovel.Game;

/// <summary>What the player's first ads of one type have paid, and which networks paid it.</summary>
public sealed class FirstNLoads(string keyName)
{
    public IntPrefData FirstNCount { get; } = new($"{keyName}_FirstNCount");

    /// <summary>Loads by price group.</summary>
    public ObjectPrefData<Dictionary<float, int>> FirstNGroupDic { get; } = new($"{keyName}FirstNGroupDic", []);

    /// <summary>The sum of eCPMs by group of networks.</summary>
    public ObjectPrefData<Dictionary<string, double>> FirstNLTVDic { get; } = new($"{keyName}FirstNLTVDic", []);

    public FloatPrefData max_ecpm { get; } = new($"{keyName}_max_ecpm");
    public IntPrefData max_ecpm_seq { get; } = new($"{keyName}_max_ecpm_seq");

    /// <summary>The group of networks that has paid most, the earlier among equals; empty while none has paid.</summary>
    public string BestNetworkGroup =>
        FirstNLTVDic.Value.Where(sum => sum.Value > 0).OrderByDescending(sum => sum.Value).FirstOrDefault().Key ?? "";

    /// <summary>The most frequent price group, the higher among equals.</summary>
    public float UsualPriceGroup => FirstNGroupDic.Value.OrderBy(count => (count.Value, count.Key)).LastOrDefault().Key;

    public void Count(double ecpm, float priceGroup, string? networkGroup)
    {
        FirstNCount.Value++;
        if (max_ecpm.Value < (float)ecpm)
        {
            max_ecpm.Value = (float)ecpm;
            max_ecpm_seq.Value = FirstNCount.Value;
        }
        if (networkGroup != null)
        {
            FirstNLTVDic.Value[networkGroup] = FirstNLTVDic.Value.GetValueOrDefault(networkGroup) + ecpm;
            FirstNLTVDic.Save();
        }
        FirstNGroupDic.Value[priceGroup] = FirstNGroupDic.Value.GetValueOrDefault(priceGroup) + 1;
        FirstNGroupDic.Save();
    }
}
