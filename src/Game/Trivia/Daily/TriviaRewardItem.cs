/*
 * Shows one reward as a picture and an amount; an item without an image resource gets no picture.
 */
using Framework;

namespace Trivia;

/// <summary>What waits on a platform.</summary>
public sealed class TriviaRewardItem : Component
{
    public Picture icon = null!;
    public Label count = null!;

    public void Init(ItemData itemData)
    {
        icon.Art = ResMgr.GetImgResourceByItem(itemData) is { } name ? ResMgr.LoadSprite(name) : null;
        count.Text = $"{itemData.num}";
    }
}
