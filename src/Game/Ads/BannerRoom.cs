namespace Tovel.Game;

/// <summary>Keeps its node clear of the banner: it rises, or gives up its bottom. A world's picture raises its near ground.</summary>
public sealed class BannerRoom : Component
{
    private const float SlideSeconds = 0.25f;

    private static readonly List<BannerRoom> shown = [];
    private static float wanted, current;
    private static Tween? sliding;

    /// <summary>Its top stays where it is.</summary>
    public bool shrinks;

    /// <summary>The ground of a bar: it reaches down behind the banner, while the node above it rises.</summary>
    public bool grows;

    /// <summary>How much room this node has made.</summary>
    public float Given { get; private set; }

    /// <summary>Slides all that is shown to its place, then tells those who have to fit themselves anew.</summary>
    public static void Keep(float height)
    {
        if (height == wanted)
            return;
        wanted = height;
        sliding?.Kill();
        sliding = Tween.Value(UIManager.UIManagerGo, current, height, SlideSeconds, Slide)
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
        current = height;
        shown.ForEach(room => room.Fit());
    }

    private void Fit()
    {
        // A world is drawn anew for each lift, so it takes the whole step at once.
        if (Node.Get<Backdrop>() is { } world)
        {
            world.Lift += wanted - Given;
            Given = wanted;
            return;
        }

        float rise = current - Given;
        Given = current;
        if (grows)
        {
            Node.Height += rise;
            return;
        }
        if (shrinks)
        {
            Node.Height -= rise;
            rise *= 1 - Node.Pivot.Y;
        }
        Node.Offset += new Vector2(0, rise);
    }
}
