namespace Config;

/// <summary>The rules of a place that shows an interstitial.</summary>
public class BaseInterConfig
{
    public bool IsOpen { get; set; } = true;
    public int BeginLevel { get; set; } = 3;
    public int DayMaxCount { get; set; } = 999999;

    /// <summary>Seconds between two interstitials.</summary>
    public int CD { get; set; } = 300;
}

/// <summary>The interstitial after a logic puzzle.</summary>
public sealed class ZumbrileInterADConfig : BaseInterConfig
{
    public ZumbrileInterADConfig() => (BeginLevel, CD) = (0, 0);
}

/// <summary>The interstitial on coming back to the game.</summary>
public sealed class BackAppInterConfig : BaseInterConfig
{
    /// <summary>Seconds that the player must have been away.</summary>
    public int BackAppProtectCD = 600;

    public BackAppInterConfig() => BeginLevel = 5;
}

/// <summary>The short interstitial that stands in for the pet's video; the player's usual number of hints decides for which.</summary>
public sealed class IngameRewardVideo_FiveSeconds : BaseInterConfig
{
    public List<float>? ADCountAVGRange = [];
    public List<int>? ADShowTimes = [];
    public int Default = 2;
    public int LevelCount = 10;

    public IngameRewardVideo_FiveSeconds() => (IsOpen, DayMaxCount) = (false, 100);

    public List<float> GetADCountAVGRange() => ADCountAVGRange is { Count: > 0 } ? ADCountAVGRange : [0.5f, 1, 2, 9999];

    public List<int> GetADShowTimes() => ADShowTimes is { Count: > 0 } ? ADShowTimes : [1, 2, 3, 4];
}
