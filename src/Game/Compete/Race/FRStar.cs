/*
 * Flies a star to its target after a pause, reports the landing, then bursts and destroys itself.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>A star that a solved word earns in the race.</summary>
public sealed class FRStar : Component
{
    private const float Pause = 0.5f, Flight = 0.5f, BurstSeconds = 0.8f;

    public Node? Star;

    public void FlyToTarget(Vector2 position, Action? callback)
    {
        Node.Active = true;
        Node.TweenScale(0.8f, Flight).Delay(Pause);
        Node.TweenWorld(position, Flight).Ease(Curve.InQuad).Delay(Pause).Then(() =>
        {
            callback?.Invoke();
            // Star is hidden on landing, 0.5 + 0.5 = 1 second after the call, but Node lives 0.8
            // seconds longer for the burst.
            Star?.Active = false;
            PlaySound("frstarDown.ogg");
            Template.Find("FRStar_Boom.prefab")?.Make(Node);
            After(BurstSeconds, Node.Destroy);
        });
    }
}
