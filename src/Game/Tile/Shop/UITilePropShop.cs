/*
 * Makes one item for each TileShop product on opening, and locks the scrolling when there are
 * three packs or fewer, taken to fit without it.
 */
namespace Tovel.Game;

/// <summary>The shop for lives and props.</summary>
public sealed class UITilePropShop : TileShopWindow
{
    private const int FittingPacks = 3;

    public ScrollView scroll = null!;
    public Template packItemObj = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        var packs = Products(IapType.TileShop);
        scroll.Locked = packs.Count <= FittingPacks;
        foreach (var pack in packs)
            packItemObj.Make<UITileShopItem>(scroll.Content).Show(pack);
    }
}
