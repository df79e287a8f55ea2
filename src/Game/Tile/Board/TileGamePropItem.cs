namespace Tovel.Game;

/// <summary>A prop's button on the tile board, with how many the player has. Its node is named after the prop's number.</summary>
public sealed class TileGamePropItem : Component
{
    public Node countRoot = null!;
    public Label propCount = null!;

    /// <summary>Shown while there are none: the button leads to more.</summary>
    public Node addImage = null!;

    public void RefreshPropItem()
    {
        int count = TilePropManager.Instance.GetPropCount(int.Parse(Node.Name));
        countRoot.Active = count > 0;
        addImage.Active = count < 1;
        propCount.Text = $"{count}";
    }

    public void Play(string clip) => Node.Get<Animator>()?.Play(clip);
}
