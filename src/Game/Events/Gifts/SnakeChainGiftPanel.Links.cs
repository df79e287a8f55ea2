using Framework;
using static Tovel.Game.SnakeChainGiftType;

namespace Tovel.Game;

// What the chains hold, and how far the player has come in each.
public sealed partial class SnakeChainGiftPanel
{
    /// <summary>The window's two names.</summary>
    public const string ResPath = "ActivitySnakeChainGiftDialog.prefab", OtherPath = "SnakeChainGiftDialog.prefab";

    private const int Free = 1;

    public static event Action? OnClaimRewardEvent;

    public static IntPrefData NormalIndexPrefData => Events.NormalIndexPrefData;
    public static IntPrefData TileIndexPrefData => Events.TileIndexPrefData;
    public static IntPrefData Brix3dIndexPrefData => Events.Brix3dIndexPrefData;

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    public static List<ThreeYearChainGiftConfig> GetSnakeChainGiftConfigs(SnakeChainGiftType chainGiftType) => chainGiftType switch
    {
        Normal => [.. (ConfigMgr.GetAll<NormalThreeYearChainGiftConfig>() ?? []).Where(row => row.ConfigID == NormalConfig)],
        Tile => [.. ConfigMgr.GetAll<TileThreeYearChainGiftConfig>() ?? []],
        _ => throw new ArgumentOutOfRangeException(nameof(chainGiftType), chainGiftType, "This chain has no links."),
    };

    /// <summary>The first question on a device has the player's group and price tier settled anew.</summary>
    public static int GetConfigCount(SnakeChainGiftType chainGiftType)
    {
        if (!MarketingActivityControl.Reset5thSnakeChain.Value)
        {
            Player.ActivityUserGroup.Value = 0;
            Events.ForgetPurchasePower();
            MarketingActivityControl.Reset5thSnakeChain.Value = true;
        }
        return GetSnakeChainGiftConfigs(chainGiftType).Count;
    }

    public static bool HasLinksLeft(SnakeChainGiftType type) => GetRewardIndex(type) < GetConfigCount(type);

    public static int GetRewardIndex(SnakeChainGiftType type) => GetCurrentChainIndexPref(type).Value;

    /// <summary>How many links have been taken.</summary>
    public static IntPrefData GetCurrentChainIndexPref(SnakeChainGiftType snakeChainGiftType) => snakeChainGiftType switch
    {
        Normal => NormalIndexPrefData,
        Tile => TileIndexPrefData,
        Brix3d => Brix3dIndexPrefData,
        _ => throw new ArgumentOutOfRangeException(nameof(snakeChainGiftType), snakeChainGiftType, "There is no such chain."),
    };

    public static RewardLocation GetRewardLocation(SnakeChainGiftType chainGiftType) => chainGiftType switch
    {
        Normal => RewardLocation.ActivityChainedGift,
        Tile => RewardLocation.ActivityTileChainedGift,
        _ => throw new ArgumentOutOfRangeException(nameof(chainGiftType), chainGiftType, "This chain has no links."),
    };

    public static CommonChainedGiftPackRewardConfig? GetPackRewardConfig(SnakeChainGiftType chainGiftType, int id) => chainGiftType switch
    {
        Normal => ConfigMgr.GetAll<CommonChainedGiftPackRewardConfig>()?.Find(row => row.ID == id),
        Tile => ConfigMgr.GetAll<CommonTileChainedGiftPackRewardConfig>()?.Find(row => row.ID == id),
        _ => throw new ArgumentOutOfRangeException(nameof(chainGiftType), chainGiftType, "This chain has no links."),
    };

    public static bool IsFree(ThreeYearChainGiftConfig link) => link.RewardGetWay == Free;

    /// <summary>Null for a free link, and for one whose product this version doesn't sell.</summary>
    public static IapProductConfig_Data? ProductOf(ThreeYearChainGiftConfig link, int tier) =>
        IsFree(link) ? null : DataManager.IapData.GetProductDataByID($"{link.PriceSectionReward[tier]}");

    public static void Claim(SnakeChainGiftType type)
    {
        GetCurrentChainIndexPref(type).Value++;
        OnClaimRewardEvent?.Invoke();
    }

    /// <summary>
    /// A paid link is taken in the frame in which its goods are granted, whether or not its window is still there: the store may answer
    /// after the next start.
    /// </summary>
    public static void TakeBought(IapProductConfig_Data product)
    {
        // The list of the same chain sells the same products, and counts them itself.
        bool ofList = PurchaserManager.rewardLocation is RewardLocation.ActivityChainedGiftPack or RewardLocation.ActivityTileChainedGiftPack;
        if (ofList || Events.ChainGiftMaxBuyValue.Value < 0 || !MarketingActivityControl.IsOpen())
            return;
        int tier = PriceTier.Of(Events.ChainGiftMaxBuyValue.Value);
        foreach (var type in (SnakeChainGiftType[])[Normal, Tile])
        {
            var links = GetSnakeChainGiftConfigs(type);
            if (GetRewardIndex(type) is var next && next < links.Count && ProductOf(links[next], tier)?.ItemID == product.ItemID)
                Claim(type);
        }
    }

    public static void ClearLocalData() => NormalIndexPrefData.Value = TileIndexPrefData.Value = Brix3dIndexPrefData.Value = 0;

    public static void CloseOpen()
    {
        UIManager.CloseUIByName(ResPath);
        UIManager.CloseUIByName(OtherPath);
    }

    // Payers have links of their own, and so have newcomers.
    private static int NormalConfig => DataMgr.UserGroup switch { 1 => 3, 3 => 2, _ => 1 };
}
