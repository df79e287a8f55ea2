namespace Tovel.Game;

/// <summary>Tells which items a reward holds, until the next touch or key.</summary>
public sealed class TipsItemView : Component
{
    private const int SlotsShown = 3, LastNothing = 5;

    public Node layout = null!, comingSoon = null!;
    public Template TipItem = null!;

    public void SetData(string rewardId)
    {
        var reward = AppEngine.GetSystem<RewardABSystem>().GetRewardInfoTable()?.dataList.Find(row => row.ID == rewardId);
        comingSoon.Active = reward == null;
        if (reward == null)
            return;
        (int Item, int Count)[] slots = [(reward.ITEMID1, reward.Quantity1), (reward.ITEMID2, reward.Quantity2), (reward.ITEMID3, reward.Quantity3)];
        foreach (var (item, count) in slots.Take(SlotsShown).Where(slot => slot.Item > LastNothing))
        {
            var line = TipItem.Make(layout);
            line.At("Text").Get<Label>()!.Text = $"x{count}";
            if (GetRewardImage(item) is { } picture)
                line.At("Img_Coin").Get<Picture>()!.Art = Art.Named(picture);
            line.At("Img_Coin").TweenAlpha(1, 0.2f);
        }
    }

    protected override void WhenStepped(float seconds)
    {
        if (Input.AnyPressed)
            Node.Destroy();
    }

    private static string? GetRewardImage(int item) => item switch
    {
        10 => "Gift_Coin.png",
        >= 11 and <= 14 => $"Gift_Hint_{item - 10}.png",
        22 => "Gift_Bee.png",
        _ => null,
    };
}

/// <summary>A word of explanation that goes at the next touch or key, or after two seconds.</summary>
public sealed class KnowledgeGuideView : Component
{
    protected override void WhenStarted() => After(2, Node.Destroy);

    protected override void WhenStepped(float seconds)
    {
        if (Input.AnyPressed)
            Node.Active = false;
    }
}

/// <summary>The head of the card screen: how many cards there are, and how many follow them.</summary>
public sealed class KnowCardUserNews : Component
{
    public Label userPostText = null!, fanText = null!;

    protected override void WhenStarted()
    {
        userPostText.Text = $"{DataManager.PlayerData.KnowledgeCards.Value.allCards.Count} posts";
        fanText.Text = $"{XUtils.GetFormatFans(Player.fansNumber.Value)} fans";
    }
}

/// <summary>A button that leads to the cards. No screen has one while there are no cards to be won.</summary>
public class KnowledgeCardEntranceBtn : Component
{
    public void KnowledgeCardEntranceButtonClick()
    {
        PlaySound("btn_normal.wav");
        UIManager.OpenUIAsync("KnowledgeCardDialog.prefab");
    }
}

/// <summary>The home screen's own such button. It hides at once: nobody has cards to look at before the crossword line opens.</summary>
public sealed class BlogEnter : KnowledgeCardEntranceBtn
{
    private const float HitSeconds = 0.5f;

    public void OnClick() => KnowledgeCardEntranceButtonClick();

    /// <summary>Nods at a card that has just come.</summary>
    public void PlayHitAni(Action? overCallback)
    {
        Node.Get<Animator>()?.Play("hit");
        TimersManager.SetTimer(HitSeconds, () => overCallback?.Invoke());
    }

    protected override void WhenStarted() => Node.Active = false;
}
