namespace Tovel.Game;

/// <summary>Flying letters of the crosswords, by the size of the grid.</summary>
public sealed class CrossFlyHint : BaseSheet<CrossFlyHint_Data>;

/// <summary>The first Top words always send letters (a "min,max" each, parted by ";"), later ones by chance.</summary>
public sealed class CrossFlyHint_Data : BaseExcelData
{
    public int Size;
    public int Top;
    public string TopFlyCount = "";
    public int NextPercent;
    public int NextProbability;
    public string NextFlyCount = "";
}
