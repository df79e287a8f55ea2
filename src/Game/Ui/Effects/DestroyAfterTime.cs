namespace Tovel.Game;

/// <summary>A single flying coin or icon: it swells, swings aside and back, and is gone after its time.</summary>
public sealed class DestroyAfterTime : SpinningCoin
{
    // Sizes of the coin, as shares of the size at which it starts.
    private const float Swollen = 500f / 450;
    private const float Landing = 300f / 450;

    public float time = 1;
    public Node? coin;
    public float offsetx;
    public bool rotate = true;

    protected override void WhenStarted()
    {
        Tween.Call(Node, time, Node.Destroy);
        if (coin is not { } visual)
            return;
        if (rotate)
            StartSpin(visual, fromAnySide: false);
        visual.SetScale(1);
        visual.TweenScale(Swollen, 0.3f).Then(() =>
        {
            rotate = false;
            StopSpin();
            visual.TweenScale(Landing, 0.2f);
        });
        var rest = visual.LocalPosition;
        visual.TweenLocal(rest with { X = offsetx }, 0.4f);
        visual.TweenLocal(rest with { X = 0 }, 0.3f).Delay(0.4f);
    }
}
