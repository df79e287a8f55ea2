namespace Tovel.Game;

/// <summary>Removes its node after a while.</summary>
public sealed class AutoDestroy : Component
{
    public float duration = 1;

    protected override void WhenStarted() => After(duration, Node.Destroy);
}
