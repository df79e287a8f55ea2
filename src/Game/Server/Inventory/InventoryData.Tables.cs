/*
 * Turns reward ids and text entries into lists of items, and finds the display row and icon of an
 * item, by lookups in preloaded sheets. GetInventoryIcon settles shop and event goods itself and
 * leaves the rest to IconAddress, which the immediate form uses directly. Rows of BagItems are
 * found through DisplayRow by a text id built from the number of the kind. A sheet that is not
 * there gives null, not an exception.
 */
namespace Tovel.Game;

// What a reward id stands for, and how an item is shown. None of this changes a count.
public sealed partial class InventoryData
{
    /// <summary>
    /// ItemOf refuses kinds below this number; GetVideoRewards applies the same bound as "&gt; 5".
    /// </summary>
    private const int LowestItem = 6;

    /// <summary>
    /// Null while the system or its table is absent: GetRewards then falls back to coins,
    /// GetVideoRewards to an empty list.
    /// </summary>
    private static RewardAB? RewardTable => AppEngine.SSystemManager.GetSystem<RewardABSystem>()?.GetRewardInfoTable();

    /// <summary>The items of a reward; 25 coins while there is no table.</summary>
    public static List<InventoryInfo> GetRewards(string rewardId) => RewardTable is not { } table
        ? [new(InventoryType.Coin, 25)]
        : [.. table.dataList.Where(row => row.ID == rewardId).SelectMany(row => row.Slots())
            .Select(slot => new InventoryInfo((InventoryType)slot.Item, slot.Count, slot.SubId))];

    /// <summary>Reads entries of "item,sub-id,count", parted by ";"; any other entry is passed over.</summary>
    public static List<InventoryInfo> ReadRewards(string? text) =>
        [.. (text ?? "").Split(';').Select(ItemOf).OfType<InventoryInfo>()];

    /// <summary>What watching a video adds to a reward.</summary>
    public static List<InventoryInfo> GetVideoRewards(string rewardId) =>
    [
        .. (RewardTable?.dataList ?? []).Where(row => row.ID == rewardId && row.VIDEOITEM > 5)
            .Select(row => new InventoryInfo((InventoryType)row.VIDEOITEM, row.VIDEOQuantity)),
    ];

    /// <summary>
    /// The row id is the number of the kind as text, so SummerCoin looks up "1304".
    /// </summary>
    public static BagItems_Data? GetInventoryConfig(InventoryType type) => DisplayRow($"{(int)type}");

    /// <summary>Coins have three rows, by the size of the heap.</summary>
    public static BagItems_Data? GetInventoryConfig(InventoryType type, int count) =>
        type == InventoryType.Coin ? DisplayRow(count < 50 ? "101" : count <= 100 ? "102" : "103") : GetInventoryConfig(type);

    /// <summary>
    /// The level is appended to the number without a separator: kind 22 at level 3 looks up "223",
    /// and row "22" serves when there is no such row.
    /// </summary>
    public static BagItems_Data? GetInventoryConfigWithLevel(InventoryType type, int level) =>
        DisplayRow($"{(int)type}{level}") ?? GetInventoryConfig(type);

    /// <summary>Unlike the immediate form, this one also knows the goods of the shop and of events.</summary>
    public static async Task<Art?> GetInventoryIcon(InventoryType type, string? subId = null, int count = 0)
    {
        // A sub-id that is not a number becomes skin -1.
        var address = type switch
        {
            InventoryType.RemoveAd => "shop_removeads_icon.png",
            InventoryType.SummerCoin or InventoryType.Anniv5thCoin => "summer_coin.png",
            InventoryType.SockChristmas2025 => "christmas2025_sock.png",
            InventoryType.CoinSpring2026 => "spring2026_coin.png",
            InventoryType.CoinSummer2026 => "summer2026_coin.png",
            InventoryType.TileSkinFragment => TileMgr.GetSkinFragmentIconPath(int.TryParse(subId, out var skin) ? skin : -1),
            _ => IconAddress(type, subId, count),
        };
        // Kinds without an address end here, before anything is loaded.
        return string.IsNullOrEmpty(address) ? null : await ResourceManager.LoadAsync<Art>(address);
    }

    /// <summary>
    /// The length pattern turns away both null and an empty address.
    /// </summary>
    public static Art? GetInventoryIconSync(InventoryType type, string? subId = null, int count = 0) =>
        IconAddress(type, subId, count) is { Length: > 0 } address ? ResourceManager.LoadSprite(address) : null;

    /// <summary>
    /// The count matters only for coins, where the callers' default of 0 picks the smallest heap,
    /// row "101".
    /// </summary>
    private static string? IconAddress(InventoryType type, string? subId, int count) => type switch
    {
        InventoryType.HeadPortrait => Sheet<HeadConfig>("HeadConfig_config")?.dataList.Find(row => row.ID == subId)?.Resource,
        InventoryType.HeadFrame => Sheet<HeadFrameConfig>("HeadFrameConfig_config")?.dataList.Find(row => row.ID == subId)?.Resource,
        InventoryType.Skin => Sheet<GameSkinConfig>("GameSkinConfig_config")?.dataList.Find(row => row.ID == subId)?.IconImg,
        InventoryType.TileSkin => TileMgr.GetSkinIconPath(int.TryParse(subId, out var skin) ? skin : -1),
        InventoryType.Pet or InventoryType.Title => null,
        _ => GetInventoryConfig(type, count) is { } row ? row.Sprite + ".png" : null,
    };

    /// <summary>
    /// Needs at least three parts and ignores further ones. "10,,25" gives 25 coins with an empty
    /// sub-id, while "10,25" has too few parts and "5,,1" is below LowestItem, so both give null.
    /// </summary>
    private static InventoryInfo? ItemOf(string entry) =>
        entry.Split(',') is [var kind, var subId, var amount, ..] && int.TryParse(kind, out int type) && type >= LowestItem
        && int.TryParse(amount, out int count)
            ? new((InventoryType)type, count, subId)
            : null;

    private static BagItems_Data? DisplayRow(string id) => Sheet<BagItems>("BagItems_ItemReward")?.GetTarget(id);

    private static T? Sheet<T>(string name) where T : BaseSheet => PreLoadManager.GetPreLoadConfig<T>(name + ".asset");
}
