using static Tovel.Game.MarketingActivityControl;

namespace Tovel.Game;

/// <summary>Lets a developer look into the seasonal event.</summary>
public static class EventCommands
{
    /// <summary>With "restart", the running event first begins anew; "Normal" and "Tile" open that gift chain.</summary>
    [DevCommand("event")]
    public static object Describe(string action = "")
    {
        if (action == "restart")
        {
            SavedEventName.Value = "";
            LoadConfig();
        }
        else if (Enum.TryParse(action, out SnakeChainGiftType chain))
        {
            SnakeChainGiftPopup.ShowPopup(chain);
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
