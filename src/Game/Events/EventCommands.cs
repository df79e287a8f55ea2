using static Tovel.Game.MarketingActivityControl;

namespace Tovel.Game;

/// <summary>Lets a developer look into the seasonal event.</summary>
public static class EventCommands
{
    /// <summary>Opens a gift chain, whatever the event has.</summary>
    [DevCommand("event-chain")]
    public static void OpenChain(SnakeChainGiftType type) => SnakeChainGiftPopup.ShowPopup(type);

    /// <summary>With "restart", the running event first begins anew.</summary>
    [DevCommand("event")]
    public static object Describe(string action = "")
    {
        if (action == "restart")
        {
            SavedEventName.Value = "";
            LoadConfig();
        }
        return new
        {
            name = SavedEventName.Value,
            rules = $"{CurrentEventName}",
            open = IsOpen(),
            features = string.Join(' ', Enum.GetValues<MarketingRelativeSystem>().Where(IsSystemOpenAndLevelReady)),
        };
    }
}
