namespace Tovel.Game;

/// <summary>Shows on a button what its video would add.</summary>
public sealed class VideoBonus : Component
{
    public Picture adrewardImage = null!;
    public Label adrewardNumber = null!;

    public void Show(InventoryInfo item)
    {
        adrewardImage.ShowItem(item);
        adrewardNumber.Text = $"x{item.count}";
    }
}
