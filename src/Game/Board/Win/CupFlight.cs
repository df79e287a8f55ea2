namespace Tovel.Game;

/// <summary>Trophies that fly into the bar of the pass.</summary>
public static class CupFlight
{
    private const float Spacing = 0.1f, Seconds = 0.7f, Lift = 160;

    /// <summary>Ends when the last one has started; <paramref name="landed"/> runs when it has arrived.</summary>
    public static IEnumerator Launch(Node parent, Node from, Node to, int count, float lifeSeconds, Action? landed = null)
    {
        PlaySound("flash_cupfly.wav");
        var template = PreLoadManager.GetPreLoad<Template>(PreLoadConst.preload_Prefab, "CupFly.prefab")!;
        for (int i = 1; i <= count; i++)
        {
            var cup = template.Make(parent);
            cup.LayoutPosition = from.LayoutBox.Middle;
            cup.Add<DlayDestroy>().dlayTime = lifeSeconds;
            PlaySound("getcoin.wav");
            cup.Get<Animator>()?.Play("fly");
            var flight = cup.TweenArc(to.LayoutBox.Middle, Lift, Seconds).Ease(Curve.InOutQuad);
            if (i == count && landed != null)
                flight.Finally(landed);
            yield return Wait.Seconds(Spacing);
        }
    }
}
