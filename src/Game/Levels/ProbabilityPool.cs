namespace Tovel.Game;

/// <summary>Weighted draws of the most letters that may fly from a word.</summary>
public sealed class ProbabilityPool : BaseSheet<ProbabilityPool_Data>;

/// <summary>The weights of the outcomes 0 to 8.</summary>
public sealed class ProbabilityPool_Data : BaseExcelData
{
    public int P0;
    public int P1;
    public int P2;
    public int P3;
    public int P4;
    public int P5;
    public int P6;
    public int P7;
    public int P8;

    public int GetMax() => P0 + P1 + P2 + P3 + P4 + P5 + P6 + P7 + P8;
}
