using Framework;

namespace Tovel.Game;

/// <summary>An item of a chain's link, or the chest that comes with it: a tap on that tells what is in it.</summary>
public sealed class SnakeChainItemReward : GiftSlot
{
    // By the number of items on the card, from one to four.
    private static readonly (float Icon, float Text)[] Sizes = [(96, 36), (96, 36), (78, 32), (56, 28)];

    public Art[] spritePacks = [];
    public DailyRewardBoxPopup popup = null!;

    public void ShowPack(int number, List<InventoryInfo> items)
    {
        Node.Active = true;
        RewardIcon.Art = spritePacks[number % spritePacks.Length];
        RewardCount.Text = "";
        popup.Init(items.Select(item => new ItemData(item.type, item.count)));
    }

    /// <summary>Makes room for its neighbours.</summary>
    public void Fit(int items)
    {
        var (icon, text) = Sizes[items - 1];
        RewardIcon.Node.Size = new Vector2(icon);
        RewardCount.FontSize = text;
        Node.Width = Math.Max(icon, RewardCount.PreferredSize.X);
    }

    public void OnClick()
    {
        if (RewardCount.Text == "")
            popup.PlayShowAnimation();
    }

    /// <summary>A copy of what was given rises and fades.</summary>
    public Tween Rise(float height, float seconds)
    {
        var copy = Node.Copy(Node.Parent);
        copy.Add<Loose>();
        copy.LayoutPosition = Node.LayoutPosition;
        copy.TweenAlpha(0, seconds);
        return copy.TweenLocal(copy.LocalPosition + new Vector2(0, height), seconds).Then(copy.Destroy);
    }
}
