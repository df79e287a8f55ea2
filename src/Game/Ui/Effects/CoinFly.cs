namespace Tovel.Game;

/// <summary>One coin of a burst: it jumps out of its place, then homes in on a counter.</summary>
public sealed class CoinFly : SpinningCoin
{
    private const float ScaleInit = 0.3333f;
    private const float ArcLift = 140;

    /// <summary>How far from its place the coin starts, and how far it bursts.</summary>
    public int minOffset = 10, maxOffset = 250;

    public Node content = null!;

    /// <summary>The target is a world point.</summary>
    public void Fly(Vector2 targetpos)
    {
        content.SetScale(0);
        Timer.Schedule(this, Between(0, 0.1f), () => Launch(targetpos));
    }

    private void Launch(Vector2 target)
    {
        content.SetScale(ScaleInit);
        content.LocalPosition = Scatter(minOffset);
        StartSpin(content, fromAnySide: true);
        float burst = Between(0.25f, 0.35f);
        content.TweenScale(5 * ScaleInit, burst);
        content.TweenLocal(Scatter(maxOffset), burst).Ease(Curve.OutCubic).Then(() =>
        {
            content.TweenScale(3 * ScaleInit, 0.5f).Ease(Curve.InCirc);
            content.TweenArc(target * Screen.UnitsPerWorld, ArcLift, 0.8f).Ease(Curve.InQuad).Then(() => Tween.Call(Node, 0.02f, Node.Destroy));
        });
    }

    private static Vector2 Scatter(int reach) => new(Dice.Next(-reach, reach), Dice.Next(reach));
}
