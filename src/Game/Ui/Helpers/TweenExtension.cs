namespace Tovel.Game;

/// <summary>Motions of the game's own. Awaiting a tween needs no help: the engine's tweens are awaitable.</summary>
public static class TweenExtension
{
    /// <summary>Moves to a world point, calls back, and destroys the node.</summary>
    public static Tween FlyMove(this Node trans, Vector2 toPos, float duration, float delayDestroy = 0, Action<Node>? completeCallback = null) =>
        trans.TweenWorld(toPos, duration).Then(() =>
        {
            completeCallback?.Invoke(trans);
            if (delayDestroy <= 0)
                trans.Destroy();
            else
                Tween.Call(trans, delayDestroy, trans.Destroy);
        });
}
