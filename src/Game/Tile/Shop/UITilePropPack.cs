namespace Tovel.Game;

/// <summary>
/// Sells the prop that has run out; its argument is the prop's place: undo, magnet, shuffle. Who buys nothing is offered one for a video.
/// </summary>
public sealed class UITilePropPack : TileShopWindow
{
    public UITileShopItem uiItem = null!;

    private int propIndex = -1;

    public override void OnOpen()
    {
        base.OnOpen();
        propIndex = Arg<int>(0);
        var pack = Products(IapType.TileProp).ElementAtOrDefault(propIndex);
        uiItem.Node.Active = pack != null;
        if (pack != null)
            uiItem.Show(pack);
    }

    public override void OnClose()
    {
        base.OnClose();
        if (propIndex >= 0 && UITileWatchAds.IsOffered)
            UIManager.OpenUIAsync("UITileWatchAds.prefab", null, InventoryType.Tile_Undo + propIndex);
    }

    protected override void Bought(IapProductConfig_Data product)
    {
        base.Bought(product);
        propIndex = -1;
    }
}
