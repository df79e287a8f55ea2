namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class BusinessSystem : ISystem
{
    public Action<string, int>? timeLoop { get; set; }

    public bool GiftIceBreakEnable() => false;

    public bool GiftLimitEnable() => false;
}
