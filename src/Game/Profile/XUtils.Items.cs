/*
 * Turns an item type into the address of its picture through one switch, where the first matching
 * arm wins. Numbered hints get their file number from their distance to Hint1, so Hint3 gives 2 +
 * 1 and "Gift_Hint_3.png"; this needs the enum values to stay consecutive. Titles and tile skins
 * need a numeric sub id and fall through to null without one, and a lookup that finds no entry
 * gives null too, so callers must handle null.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

// The pictures of items.
public static partial class XUtils
{
    /// <summary>The address of an item's icon; null for an item that has none.</summary>
    public static string? GetImgResourceByItem(InventoryType eItemType, string? subId = null) => eItemType switch
    {
        InventoryType.Coin => "Gift_Coin.png",
        >= InventoryType.Hint1 and <= InventoryType.Hint4 => $"Gift_Hint_{eItemType - InventoryType.Hint1 + 1}.png",
        InventoryType.Bee => "Gift_Bee.png",
        InventoryType.Title when int.TryParse(subId, out var id) => TitleData.GetReceiveData(id)?.resources,
        InventoryType.HeadPortrait => AppEngine.GetSystem<HeadSystem>().GetHead(subId)?.Resource,
        InventoryType.HeadFrame => AppEngine.GetSystem<HeadSystem>().GetHeadFrame(subId)?.Resource,
        InventoryType.Tile_Heart => "wtile_01_heart.png",
        InventoryType.Tile_Undo => "wtile_01_Prop01.png",
        InventoryType.Tile_Magnet => "wtile_01_Prop02.png",
        InventoryType.Tile_Shuffle => "wtile_01_Prop03.png",
        InventoryType.SummerCoin or InventoryType.Anniv5thCoin => "summer_coin.png",
        InventoryType.SockChristmas2025 => "christmas2025_sock.png",
        InventoryType.CoinSpring2026 => "spring2026_coin.png",
        InventoryType.CoinSummer2026 => "summer2026_coin.png",
        InventoryType.SpringFlower => "Gift_Flower.png",
        InventoryType.SummerFlower => "Gift_Starfish.png",
        InventoryType.TileSkin when int.TryParse(subId, out var id) => TileMgr.GetSkinIconPath(id),
        InventoryType.TileSkinFragment when int.TryParse(subId, out var id) => TileMgr.GetSkinFragmentIconPath(id),
        _ => null,
    };

    /// <summary>
    /// The item's count plays no part in the choice.
    /// </summary>
    public static string? GetImgResourceByItem(InventoryInfo item) => GetImgResourceByItem(item.type, item.subId);
}
