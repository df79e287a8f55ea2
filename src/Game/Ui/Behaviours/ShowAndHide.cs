using System.Numerics;

namespace Tovel.Game;

/// <summary>Shows some nodes a while after its own.</summary>
public sealed class AutoShowObj : Component
{
    public float delay;
    public List<Node> objects = [];

    protected override void WhenEnabled()
    {
        StopRoutines();
        After(delay, () => objects.ForEach(one => one.Active = true));
    }
}

/// <summary>Slides its node in from a place off the screen, and back.</summary>
public sealed class AnimationStatus : Component
{
    private const float SlideSeconds = 0.5f;

    public Vector2 OutScreenPos;
    public float GameStartDelay;

    public void DelayShow() => Node.TweenLocal(Vector2.Zero, SlideSeconds).Delay(GameStartDelay);

    public void DelayHide() => Node.TweenLocal(OutScreenPos, SlideSeconds);

    public void ShowAtOnce() => Node.LocalPosition = Vector2.Zero;

    public void HideAtOnce() => Node.LocalPosition = OutScreenPos;
}
