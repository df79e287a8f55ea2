namespace Tovel.Game;

/// <summary>How often today's offers have shown themselves.</summary>
public sealed class BusinessGiftData : IData
{
    public readonly IntPrefData HomeAutoShowGiftTimes = new("business_gift_home_times", 0);
    public readonly IntPrefData ChainGiftPopTimes = new("chaingiftpoptimes", 0);
}
