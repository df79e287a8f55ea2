namespace Tovel.Game;

/// <summary>Keeps its node clear of the banner: a node that stretches gives up its bottom, any other rises.</summary>
public sealed class BannerRoom : Component
{
    private const float SlideSeconds = 0.25f;

    private static readonly List<BannerRoom> shown = [];
    private static float wanted;
    private static Tween? sliding;

    private float given;

    /// <summary>How much of the layout's bottom is kept free just now.</summary>
    public static float Height { get; private set; }

    /// <summary>Slides all that is shown to its place, then tells those who have to fit themselves anew.</summary>
    public static void Keep(float height)
    {
        if (height == wanted)
            return;
        wanted = height;
        sliding?.Kill();
        sliding = Tween.Value(UIManager.UIManagerGo, Height, height, SlideSeconds, Slide)
            .Then(() => EventDispatcher.TriggerEvent(height > 0 ? GlobalEvents.BannerAppeared : GlobalEvents.BannerDisaAppeared));
    }

    protected override void WhenEnabled()
    {
        shown.Add(this);
        Fit();
    }

    protected override void WhenDisabled() => shown.Remove(this);

    private static void Slide(float height)
    {
        Height = height;
        shown.ForEach(room => room.Fit());
    }

    private void Fit()
    {
        float rise = Height - given;
        given = Height;
        if (Node.AnchorMin.Y != Node.AnchorMax.Y)
        {
            Node.Height -= rise;
            rise *= 1 - Node.Pivot.Y;
        }
        Node.Offset += new Vector2(0, rise);
    }
}
