namespace Tovel.Game;

/// <summary>A row of stars, all lit or all dark.</summary>
public sealed class MasterStars : Component
{
    public Art? lightSprite, darkSprite;
    public List<Picture> stars = [];

    public void SetStars(int count, bool light)
    {
        foreach (var (index, star) in stars.Index())
            star.Node.Active = index < count;
        UpdateState(light);
    }

    public void UpdateState(bool light) => stars.ForEach(star => star.Art = light ? lightSprite : darkSprite);
}

/// <summary>A reward's picture with its number.</summary>
public sealed class RewardUIWithNumber : Component
{
    public Node gift = null!;
    public Label numberText = null!;

    public void Init(Node giftObj, int count, Colour textColor)
    {
        giftObj.MoveTo(gift);
        SetNumber(count, textColor);
    }

    public void SetNumber(int count, Colour textColor) => (numberText.Text, numberText.Colour) = ($"{count}", textColor);
}

/// <summary>Says how far a finger moves before it drags.</summary>
public sealed class UIDragThresholdSetter : Component
{
    public int pixelDragThreshold = 25;

    public void Apply()
    {
        if (pixelDragThreshold > 0)
            Input.DragThreshold = pixelDragThreshold;
    }

    protected override void WhenEnabled() => Apply();
}
