namespace Tovel.Game;

/// <summary>The player's places in the event's gift chains.</summary>
public static class SnakeChainGiftPanel
{
    public static void ClearLocalData()
    {
        var events = SystemManager.ChristmasSystem;
        events.NormalIndexPrefData.Value = events.TileIndexPrefData.Value = events.Brix3dIndexPrefData.Value = 0;
    }
}
