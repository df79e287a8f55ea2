namespace Tovel.Game;

/// <summary>Lets the particles of its node burst for a moment, then draws them to a target in an upward swing.</summary>
public sealed class CoinsEffect : Component
{
    private const float HighestDrift = 50;

    /// <summary>The share of the way that a particle is pulled in the first frame; it grows.</summary>
    public float speed = 0.006f;

    /// <summary>By how much the drift grows in a frame.</summary>
    public Vector2 offset = new(0, 1);

    private Node? target;
    private float pull;
    private Vector2 startOffset;
    private bool offsetAdd = true;

    public void Fly(Node targetTransform)
    {
        if (Node.Get<Particles>() is not { } particles)
            return;
        (target, pull, startOffset, offsetAdd) = (null, speed, Vector2.Zero, true);
        particles.Play();
        After(0.5f, () => target = targetTransform);
    }

    protected override void WhenStepped(float seconds)
    {
        if (target is not { Gone: false } || Node.Get<Particles>() is not { Playing: true } particles)
            return;
        var goal = target.LayoutPosition;
        particles.Steer(place => Vector2.Lerp(place + startOffset, goal, Math.Min(1, pull)));
        pull += 0.008f;
        offsetAdd &= startOffset.Y < HighestDrift;
        startOffset = offsetAdd ? startOffset + offset : Vector2.Zero;
    }
}
