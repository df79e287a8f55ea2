namespace Tovel.Game;

/// <summary>Wipes an event's gift chains when a new event begins; they have no window.</summary>
public static class SnakeChainGiftPanel
{
    public static void ClearLocalData()
    {
        var events = SystemManager.ChristmasSystem;
        events.NormalIndexPrefData.Value = events.TileIndexPrefData.Value = events.Brix3dIndexPrefData.Value = 0;
    }
}
