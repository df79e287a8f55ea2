namespace Framework;

/// <summary>The rules of the pet's coins for a video that pays well. T1 is the high tier, T2 the middle one.</summary>
public sealed class EcpmIncentiveConfig
{
    public bool IsOpen;
    public int MinLevel = 10;
    public int T1CoinAmount = 150;
    public int T2CoinAmount = 60;

    /// <summary>Seconds for which a high offer stays.</summary>
    public int T1DurationSec = 300;

    public float HighEcpmThreshold = 30;
    public float MidEcpmThreshold = 15;

    /// <summary>What the high tier must exceed in any case.</summary>
    public float HardFloor = 5;

    public int T1DailyCap = 3;
    public int T2DailyCap = 3;
}
