namespace Tovel.Game;

/// <summary>The entrance to the tile game on the win window.</summary>
public sealed class TileGameEnter_Windialog : Component
{
    public void Refresh() =>
        Node.Active = TileEntry.IsOpen && !UIManager.IsLater(TileEntry.Window)
            && FireBaseSDK.GetConfig("TileLevel_IsOpen_Windialog").BooleanValue;

    public void OnClick() => TileEntry.Open(TileGameMode.Normal, OpenType.Over);
}
