namespace Tovel.Game;

/// <summary>The cell of one item in the reward window.</summary>
public sealed class CommonRewardItem : Component
{
    public Label tittle = null!, numberText = null!;
    public Picture rewardImage = null!;
    public Animator itemAnimator = null!;
    public Node item = null!;
    public Node adimage = null!;
    public bool isadreward;

    /// <summary>The frame and the ground within it take the hue of the item's kind.</summary>
    public Panel frame = null!, ground = null!;

    /// <summary>One for each kind from coins on, and then again.</summary>
    public string[] hues = ["sun"];

    public InventoryInfo Reward { get; private set; } = new(InventoryType.Coin, 0);

    public static string GetTittle(int id) => InventoryData.GetInventoryConfig((InventoryType)id)?.Name ?? "";

    public static string GetImage(int id) => id switch
    {
        10 => "Gift_Coin.png",
        >= 11 and <= 14 => $"Gift_Hint_{id - 10}.png",
        _ => "",
    };

    public void SetData(InventoryInfo reward, bool isAdreward)
    {
        Reward = reward;
        item.Alpha = 0;
        tittle.Text = GetTittle((int)reward.type);
        numberText.Text = $"+{reward.count}";
        rewardImage.ShowItem(reward);
        string hue = hues[Math.Abs(reward.type - InventoryType.Coin) % hues.Length];
        frame.Hue = hue;
        ground.FillBottom = Colour.Parse(hue + ".tint");
        adimage.Active = isadreward = isAdreward;
        Node.Active = !isAdreward;
    }

    /// <summary>Makes room for others. The name stays as large as it was.</summary>
    public void Shrink(float scale)
    {
        Node.SetScale(scale);
        tittle.FontSize /= scale;
        tittle.Node.Height /= scale;
    }

    /// <summary>Comes out of the box at the world point.</summary>
    public void DoFlyAnim(Vector2 position)
    {
        Appear("gift_itemappear.wav", "box");
        item.WorldPosition = position;
        item.TweenArc(Node.LayoutPosition, 180, 0.5f);
    }

    public void DoPiaAnim() => Appear("gift_item_pop.wav", "common");

    private void Appear(string sound, string clip)
    {
        item.Alpha = 1;
        Node.Active = true;
        PlaySound(sound);
        itemAnimator.Play(clip);
    }
}
