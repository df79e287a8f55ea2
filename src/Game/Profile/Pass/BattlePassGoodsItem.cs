namespace Tovel.Game;

/// <summary>One item of a step; of pictures and frames there is but one, so it tells their kind.</summary>
public sealed class BattlePassGoodsItem : BattlePassBaseReward
{
    public Picture itemImage = null!;
    public Label numText = null!;

    protected override void Show(List<InventoryInfo> items)
    {
        var item = items[0];
        itemImage.ShowItem(item);
        numText.Text = item.type is InventoryType.HeadPortrait or InventoryType.HeadFrame
            ? CommonRewardItem.GetTittle((int)item.type)
            : $"+{item.count}";
    }
}
