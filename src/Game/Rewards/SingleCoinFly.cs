/*
 * Builds routines that fly coins or an icon to a target while playing the coin sound. FlyGolds
 * sends a fixed row of eight, and the other public methods send one flyer through FlyOne. Spawn
 * makes each flyer with a limited life, so no routine here waits for a landing or cleans up.
 */
using System.Collections;

namespace Tovel.Game;

/// <summary>Routines that fly coins to the coin counter, one by one. Start them on a component that lasts.</summary>
public static class SingleCoinFly
{
    private const string Coin = "singlecoinFly.prefab";
    private const string Icon = "singleAcIconFly.prefab";

    /// <summary>
    /// One entry for each coin. The pauses before the last coin add up to 0.45 seconds, so it
    /// starts that long after the first.
    /// </summary>
    private static readonly (float Swing, float Pause)[] Golds =
        [(0, 0.05f), (20, 0.06f), (-16, 0.07f), (24, 0.04f), (-18, 0.08f), (22, 0.07f), (-18, 0.08f), (22, 0.10f)];

    /// <summary>Without a counter on screen, the coins fly to where it usually stands.</summary>
    private static Vector2 Counter => CurrencyBallance.coinFlyPos is { Gone: false } icon ? icon.WorldPosition : new Vector2(0, 870) / Screen.UnitsPerWorld;

    public static IEnumerator FlyGolds(Vector2 InPos, bool InIsLocalPos = false)
    {
        // Read once, so the whole row keeps its aim even if the counter moves meanwhile.
        var target = Counter;
        foreach (var (swing, pause) in Golds)
        {
            Spawn(Coin, FlyMgr.TopBar, InPos, InIsLocalPos, 0.65f, swing).TweenWorld(target, 0.7f);
            Chink();
            yield return Wait.Seconds(pause);
        }
    }

    /// <summary>
    /// The target is read at the call, but the coin appears only when the routine first runs.
    /// </summary>
    public static IEnumerator FlySingleGolds(Vector2 InPos, float flydruction, bool InIsLocalPos = false, float delaysound = 0) =>
        FlyOne(Coin, FlyMgr.TopBar, InPos, InIsLocalPos, Counter, flydruction, delaysound);

    public static IEnumerator FlySingleCommonTypeGolds(Vector2 InPos, float flydruction, bool InIsLocalPos = false, float delaysound = 0) =>
        FlyOne(Coin, FlyMgr.TopBar.At("FlyRewards"), InPos, InIsLocalPos, Counter, flydruction, delaysound);

    public static IEnumerator FlySingleACIcons(Vector2 InPos, float flydruction, Node targetPos, bool InIsLocalPos = false) =>
        FlyOne(Icon, FlyMgr.TopBar, InPos, InIsLocalPos, targetPos.WorldPosition, flydruction, 0);

    /// <summary>
    /// Ends with the sound, not with the landing: without a delay, that is right at the start. The
    /// life is 0.01 seconds longer than the flight, so that the flyer can arrive first.
    /// </summary>
    private static IEnumerator FlyOne(string template, Node parent, Vector2 from, bool local, Vector2 target, float seconds, float soundDelay)
    {
        Spawn(template, parent, from, local, seconds + 0.01f, 0).TweenWorld(target, seconds).Ease(Curve.InOutCubic);
        if (soundDelay > 0)
            yield return Wait.Seconds(soundDelay);
        Chink();
    }

    /// <summary>
    /// A local point is measured from the given parent, so the same numbers land elsewhere under
    /// another parent.
    /// </summary>
    private static Node Spawn(string template, Node parent, Vector2 from, bool local, float life, float swing)
    {
        var flyer = Template.Find(template)!.Make<DestroyAfterTime>(parent);
        flyer.time = life;
        flyer.offsetx = swing;
        flyer.Node.Order = FlyMgr.Order;
        if (local)
            flyer.Node.LocalPosition = from;
        else
            flyer.Node.WorldPosition = from;
        return flyer.Node;
    }

    private static void Chink() => PlaySound("getcoin.wav");
}
