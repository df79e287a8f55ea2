using System.Numerics;

namespace Tovel.Game;

/// <summary>A star that a solved word earns in the race.</summary>
public sealed class FRStar : Component
{
    public void FlyToTarget(Vector2 position, Action? callback)
    {
        Node.Active = true;
        Node.TweenWorld(position, 0.8f).Ease(Curve.InBack).Then(() =>
        {
            callback?.Invoke();
            Node.Destroy();
        });
    }
}
