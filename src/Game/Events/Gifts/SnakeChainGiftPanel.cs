namespace Tovel.Game;

/// <summary>The window of an event's gift chains, of which there is only the wipe for a new event so far.</summary>
public static class SnakeChainGiftPanel
{
    public static void ClearLocalData()
    {
        var events = SystemManager.ChristmasSystem;
        events.NormalIndexPrefData.Value = events.TileIndexPrefData.Value = events.Brix3dIndexPrefData.Value = 0;
    }
}
