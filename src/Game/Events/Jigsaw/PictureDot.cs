namespace Tovel.Game;

/// <summary>A page of the jigsaw, small: to come, in work or whole.</summary>
public sealed class PictureDot : Component
{
    public Panel ring = null!;
    public Picture glimpse = null!;
    public Node done = null!, locked = null!;

    public void Show(JigsawImageContent picture, bool isShown, bool isDone, bool isLater)
    {
        ring.Hue = isShown ? "sun" : isDone ? "leaf" : "grey";
        Node.SetScale(isShown ? 1.2f : 1);
        glimpse.Art = ResourceManager.LoadSprite(picture.url);
        glimpse.Node.Active = !isLater;
        done.Active = isDone;
        locked.Active = isLater;
    }
}
