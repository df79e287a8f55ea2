/*
 * Fills the three kinds of pack card in the gift chain and grants the skin that one of them sells.
 * The chain's window picks the card by its rewards: a pet decides first, then a skin, and anything
 * else gets the plain pack. Each card draws its contents in ShowGoods and its taken state in
 * ShowTaken, both from the rewards and buyItemStatus it inherits. Only the skin card adds a step
 * after a purchase, because it hands over the skin itself.
 */
using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>A pack of coins, hints, bees and tickets.</summary>
public sealed class ChainBuyItemOne : ChainBuyBaseItem
{
    public BreakIceLayout Goods = null!;

    /// <summary>The marks of a pack that was taken, for the first place of the chain and for the others.</summary>
    public Node mask1 = null!, mask2 = null!;

    /// <summary>
    /// Only counts are passed on, so a number's position alone tells its type, and this order has
    /// to match the layout's. Rewards of one type are added up, so coins of 100 and 50 show as 150,
    /// and an absent type gives 0.
    /// </summary>
    protected override void ShowGoods() => Goods.Show(
    [
        .. new[]
        {
            InventoryType.Coin, InventoryType.Hint1, InventoryType.Hint2, InventoryType.Hint3, InventoryType.Hint4, InventoryType.Bee,
            InventoryType.EliteTicket,
        }.Select(type => rewards.Where(item => item.type == type).Sum(item => item.count)),
    ]);

    protected override void ShowTaken()
    {
        bool taken = buyItemStatus == ChainBuyItemStatus.buyed;
        mask1.Active = taken && chainProductIndex == 0;
        mask2.Active = taken && chainProductIndex != 0;
    }
}

/// <summary>A pack with a pet.</summary>
public sealed class ChainBuyItemTwo : ChainBuyBaseItem
{
    public Picture item = null!;
    public Node specialParent = null!, maskAni = null!;
    public Label numTxt = null!;

    protected override void ShowGoods()
    {
        foreach (var reward in rewards)
        {
            if (reward.type != InventoryType.Pet)
            {
                numTxt.Text = $"+{reward.count}";
                item.ShowItem(reward);
            }
            else if (PetOf(reward.subId) is { } pet)
            {
                ResourceManager.LoadAsset<Template>(pet.prefab + ".prefab")?.Make(specialParent);
            }
        }
        // A pack of nothing but pets never sets the picture and the number in the loop, so both
        // are hidden.
        item.Node.Active = numTxt.Node.Active = rewards.Exists(reward => reward.type != InventoryType.Pet);
    }

    protected override void ShowTaken() => maskAni.Active = buyItemStatus == ChainBuyItemStatus.buyed;
}

/// <summary>A pack with a skin, which can be looked at before.</summary>
public sealed class ChainSkinBuyItem : ChainBuyBaseItem
{
    public Picture themeImg = null!;
    public Node maskAni = null!;

    public InventoryInfo? skinInfo { get; private set; }

    private static GameSkinSystem Skins => AppEngine.GetSystem<GameSkinSystem>();

    private GameSkinConfig_Data Skin => Skins.GetSkin(skinInfo?.subId);

    public void Preview() => UIManager.OpenUIAsync("SkinShopPreviewDialog.prefab", null, Skin.PreviewImg, Skin.DisplayName);

    protected override void ShowGoods()
    {
        // The first reward stands for the whole pack: the picture, the preview and the grant all
        // use it.
        skinInfo = rewards.FirstOrDefault();
        themeImg.Art = PictureOf(Skin.IconImg);
    }

    protected override void ShowTaken() => maskAni.Active = buyItemStatus == ChainBuyItemStatus.buyed;

    protected override void DoChainGiftPurchaseSuccess()
    {
        // Without a sub-id there is nothing to grant, so no success window opens either.
        if (skinInfo?.subId is not { } id)
            return;
        Skins.GotSkin(id, RewardLocation.ChainGift);
        UIManager.OpenUIAsync("SkinBuySuccessDialog.prefab", OpenType.Over, _ => RefreshUI(), null, null,
            new SkinShopConfigDetailData { type = (int)InventoryType.Skin, subId = id });
    }
}
