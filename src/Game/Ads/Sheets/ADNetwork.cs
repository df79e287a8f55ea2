namespace Tovel.Game;

/// <summary>Sorts the ad networks into the groups that the waterfalls name.</summary>
public sealed class ADNetwork : BaseSheet<ADNetwork_Data>
{
    /// <summary>The group of a network, whatever its letter case; null for an unknown one.</summary>
    public string? GroupOf(string? network) =>
        dataList.Find(row => row.Source.Equals(network, StringComparison.OrdinalIgnoreCase))?.Target;
}

/// <summary>A network as the mediation names it, and its group.</summary>
public sealed class ADNetwork_Data : BaseExcelData
{
    public string Source = "";
    public string Target = "";
}
