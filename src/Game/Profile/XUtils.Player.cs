/*
 * Gathers helpers that read game state: the icon lookup for an item, an estimate of the player's
 * wealth, and a support mail filled with device and account details. The icon lookup is a switch
 * whose guarded arms fall through to null when the sub id is not a number. The methods don't
 * depend on one another and keep no state here, though SendEmail sets a flag on the ad manager.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

// What needs to know the player, the items or the device.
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
    /// Passes on type and sub id only, so two stacks of one item share a picture.
    /// </summary>
    public static string? GetImgResourceByItem(InventoryInfo item) => GetImgResourceByItem(item.type, item.subId);

    /// <summary>The player's wealth, in coins.</summary>
    public static int GetCurrentProperty()
    {
        var record = Player;
        // A Hint1 counts as 100 coins and a Hint2, Hint3 or Hint4 as 150 each. With 500 coins, 2
        // of Hint1 and 1 of each other, that is 500 + 200 + 450 = 1150. Bees and tile items are
        // not counted.
        return record.Coin.Value + 100 * record.Hint1.Value + 150 * (record.Hint2.Value + record.Hint3.Value + record.Hint4.Value);
    }

    /// <summary>Opens the mail app with what support needs to know about the player's device.</summary>
    public static void SendEmail(string subject, string email)
    {
        var login = AppEngine.GetSystem<PlayerLoginSystem>();
        // Only the part before the first slash goes into the mail: "Name 13 / build 5" becomes
        // "Name 13 ". A name without a slash, or with one at the very start, is kept whole.
        var system = Device.SystemName;
        var rule = new string('-', 47);
        // The two empty strings put blank lines above the block, where the player can write. The
        // subject is repeated inside the block, so it survives a player who edits the mail's own
        // subject.
        string[] lines =
        [
            "",
            "",
            "***Please don't delete the information below.***",
            rule,
            $"UserId：{DataManager.DeviceData.DeviceId}",
            $"BiId：{login.AFID.Value}",
            $"LoginID:{login.LoginID.Value}",
            $"Device：{Device.Model}",
            $"OS：{(system.IndexOf('/') is > 0 and var cut ? system[..cut] : system)}",
            $"Version：{PlatformUtil.GetVersionName()}",
            $"Language：{Device.Language} / {PlatformUtil.GetNativeCountry()}",
            $"Group：{AppEngine.GetSystem<TestABWordLibSystem>().WordAB}",
            $"GameMode：{DataManager.ProcessData._GameMode}",
            $"subject：{subject}",
            rule,
            "***Please don't delete the information above.***",
        ];
        // Coming back from the mail app is no occasion for an interstitial.
        AdManager.isSpecialActivity = true;
        // The flag above must be set before this call, since the player may leave the game as soon
        // as the mail app opens.
        PlatformUtil.SendEmail(subject, string.Join("\r\n", lines), email);
    }
}
