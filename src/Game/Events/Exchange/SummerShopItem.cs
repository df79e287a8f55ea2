using Framework;
using Scripts_Game.Managers;
using Tovel.Game;

namespace TaskSystem;

public enum SummerShopCategory
{
    Consumables = 0,
    Limited = 1,
    Special = 2,
    Treasures = 3,
}

/// <summary>A good of the exchange shop.</summary>
public sealed class SummerShopItem
{
    public int id;
    public string name = "";
    public string description = "";
    public SummerShopCategory category;
    public List<ItemData> itemDatas = [];

    /// <summary>In event coins.</summary>
    public int price;

    /// <summary>How often it can be bought, and after how many days that begins anew; below 1 there is no limit, or no new beginning.</summary>
    public int maxPurchaseCount;
    public int purchaseResetDays;
    public int currentPurchaseCount;

    public bool isNew = true;
    public DateTime addTime = DateMgr.Now;
    public bool isEnabled = true;

    /// <summary>1 to 3 choose the look of its card.</summary>
    public int exchangeType;
    public string title = "";
    public bool IsSpecialReward;

    public bool IsSoldOut => maxPurchaseCount > 0 && GetRemainingCount() == 0;

    /// <summary>A look that the player has, from wherever, can't be had again.</summary>
    public bool IsOwned => itemDatas is [var look] && look.itemType switch
    {
        InventoryType.HeadPortrait => AppEngine.GetSystem<HeadSystem>().IsHeadOwned($"{look.subId}"),
        InventoryType.HeadFrame => AppEngine.GetSystem<HeadSystem>().IsHeadFrameOwned($"{look.subId}"),
        InventoryType.Title => TitleData.titleDic.ContainsKey(look.subId),
        InventoryType.TileSkin or InventoryType.TileSkinFragment => Player.OwnedTileSkin.Value.SkinList.Contains(look.subId),
        _ => false,
    };

    public bool CanPurchase(int playerCoins, out string reason)
    {
        reason = !isEnabled ? "Item is disabled"
            : playerCoins < price ? "Not enough coins"
            : IsSoldOut ? "Item has reached the maximum purchase count"
            : "";
        return reason == "";
    }

    public int GetRemainingCount() => maxPurchaseCount < 1 ? -1 : IsOwned ? 0 : Math.Max(0, maxPurchaseCount - currentPurchaseCount);

    public bool Purchase()
    {
        if (IsSoldOut)
            return false;
        isNew = false;
        currentPurchaseCount++;
        return true;
    }
}
