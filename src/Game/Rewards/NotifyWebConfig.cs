namespace Tovel.Game;

/// <summary>The gifts for a player who comes back.</summary>
public sealed class NotifyWebConfig() : WebConfig<NotifyWebConfigData>(ServerCode.NotifyConfig);

/// <summary>The switch and the two gifts.</summary>
public sealed class NotifyWebConfigData
{
    public int backGiftSwitch;
    public string backGift1Reward = "";
    public string backGift2Reward = "";
}
