/*
 * Carries one card through its life: SetData fills it and leaves it invisible, DoFlyAnim lets it
 * rise out of the chest, and FlyOut sends it away. Rest puts it in place at once and is the common
 * start of these steps.
 */
namespace Tovel.Game;

/// <summary>The card of one item that comes out of a chapter's chest.</summary>
public sealed class NewRewardPropItem : Component
{
    private const float RiseSeconds = 0.5f, LeaveSeconds = 1;

    public Label? tittleTxt, numberTxt;
    public Node item = null!;
    public Picture rewardImage = null!;
    public Node? adImage;
    public bool isAdReward;
    public int itemCount;
    public InventoryType propItemType;

    public void SetData(InventoryInfo reward, bool isAdReward)
    {
        (propItemType, itemCount, this.isAdReward) = (reward.type, reward.count, isAdReward);
        tittleTxt?.Text = InventoryData.GetInventoryConfig(reward.type)?.Name ?? "";
        numberTxt?.Text = $"+{reward.count}";
        rewardImage.ShowItem(reward);
        adImage?.Active = isAdReward;
        // An advert's card stays off until its video has been won.
        Node.Active = !isAdReward;
        Rest();
        // Must follow Rest, which makes the card opaque. The card thus keeps its place but is
        // unseen until DoFlyAnim or Rest is called.
        Node.Alpha = 0;
    }

    /// <summary>Rises from the world point to its place.</summary>
    public void DoFlyAnim(Vector2 position)
    {
        Node.Active = true;
        PlaySound("gift_itemappear.wav");
        // Ends earlier tweens and makes the card visible before the start position is set.
        Rest();
        item.WorldPosition = position;
        item.SetScale(0.2f);
        item.TweenLocal(Vector2.Zero, RiseSeconds).Ease(Curve.OutBack);
        item.TweenScale(1, RiseSeconds).Ease(Curve.OutBack);
    }

    /// <summary>Coins shower to their counter; any other card slips into the target.</summary>
    public void FlyOut(Vector2 target)
    {
        if (!Node.Active)
            return;
        Rest();
        if (propItemType == InventoryType.Coin)
        {
            FlyRewardView.instance?.FlyManyCoinTogether(itemCount, rewardImage.Node.WorldPosition, null, null);
            return;
        }
        item.TweenScale(0.25f, LeaveSeconds).Ease(Curve.InQuad);
        // The card is switched off only on landing, so it can be seen all the way.
        item.TweenWorld(target, LeaveSeconds).Ease(Curve.InBack).Then(() =>
        {
            PlaySound("flyKey.wav");
            Node.Active = false;
        });
    }

    public void Rest()
    {
        item.KillTweens();
        item.LocalPosition = Vector2.Zero;
        item.SetScale(1);
        Node.Alpha = 1;
    }
}
