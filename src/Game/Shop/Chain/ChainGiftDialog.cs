using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The chain of offers that the game server runs apart from the seasonal events: each opens when the one before it is taken.</summary>
public sealed class ChainGiftDialog : UIWindowBase
{
    private const string NoTimeLeft = "00:00:00";

    public Node ContentTrans = null!;
    public Label countDownText = null!;

    private static ChainGiftSystem Chain => AppEngine.GetSystem<ChainGiftSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        countDownText.Text = "";
        Chain.timerLoop += ShowTime;
        BuildBuyItem();
        PlaySound("chainGiftShow.wav");
    }

    /// <summary>An entry of the offer is the pack's id, its product ("-1" for none) and, if the product doesn't say it, its reward.</summary>
    public void BuildBuyItem()
    {
        ChainBuyBaseItem? before = null;
        foreach (var (place, entry) in (Chain.data?.shopItemId ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries).Index())
        {
            var fields = entry.Split(',');
            var product = fields.Length > 1 ? DataManager.IapData.GetProductDataByID(fields[1]) : null;
            if ((fields.Length == 3 ? fields[2] : product?.RewardAbId) is not { } rewardId)
            {
                Log.Warning($"The gift chain's entry \"{entry}\" names no product of this version, and is passed over.");
                continue;
            }
            var card = Template.Find(CardFor(rewardId))!.Make<ChainBuyBaseItem>(ContentTrans);
            (card.IapItem, card.rewardAbId, card.chainProductId, card.chainProductIndex) = (product, rewardId, fields[0], place);
            card.beforeNode = before;
            before?.nextNode = card;
            card.Initialize();
            before = card;
        }
    }

    protected override void WhenDestroyed() => Chain.timerLoop -= ShowTime;

    private static string CardFor(string rewardId)
    {
        var items = InventoryData.GetRewards(rewardId);
        return items.Exists(item => item.type == InventoryType.Pet) ? "ChainGiftBuyItemTwo.prefab"
            : items.Exists(item => item.type == InventoryType.Skin) ? "ChainSkinBuyItem.prefab"
            : "ChainGiftBuyItemOne.prefab";
    }

    private void ShowTime(string left)
    {
        countDownText.Text = left;
        if (left == NoTimeLeft)
            UIManager.CloseUIWindow(this);
    }
}
