/*
 * Flies candles from filled squares to a bar that slides in, and from that bar on to another node.
 * AddCollectionItem books a candle in GameManager.EventItems and starts one Collect for it;
 * several may overlap, sharing m_isIn, arrival and the slide-out timer in m_backCoroutine.
 * PlayFlyToIconAnim runs the other way with the same label. Both launch through Fly, which borrows
 * a node from the pool and returns it on landing.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Gathers the candles that lie on the squares of a board. On a win window it sends what was won on to the sprint.</summary>
public sealed class AnniversaryCandleBar : GameEntity, ICandleBar
{
    public const string In = "in", Out = "out", Scale = "scale";

    private const int FirstCandles = 3;
    private const string SlideIn = "Tournment_Star_Mov", SlideOut = "Tournment_Star_Mov_Out";
    private const float SlideSeconds = 0.7f, CatchSeconds = 0.33f, SendSeconds = 0.3f, NextAfter = 0.1f, StaySeconds = 1.2f, CountSeconds = 0.2f;

    public Animator m_animator = null!;
    public Animator m_collectRewardAnimator = null!;
    public Label m_countText = null!;
    public Node m_flyTargetPosition = null!;
    public Template flyItem = null!;

    private readonly Queue<Node> flyItemPool = new();
    private Routine? m_backCoroutine;
    private bool m_isIn;
    private float arrival;

    /// <summary>The candles of this level that have been collected, also before a pause.</summary>
    public int candlesCount => GameManager.EventItems?.Values.Count(collected => collected) ?? 0;

    /// <summary>Booked at once, as the board is saved with the letter; the rest is show, and doesn't hold up the typing.</summary>
    public void AddCollectionItem(BaseCell cell)
    {
        if (GameManager.EventItems is not { Count: > 0 } items)
        {
            Log.Error("error!!! 当前游戏模式不支持活动格子收集");
            return;
        }
        items[cell.PlaceKey] = true;
        // Counted after the booking, so the number includes this candle.
        StartRoutine(Collect(cell.Node.WorldPosition, candlesCount));
    }

    /// <summary>
    /// With a flyCount of 3 the candles leave at about 1.0, 1.1 and 1.2 seconds and the last lands
    /// at 1.5, before the bar goes at 1.8.
    /// </summary>
    public IEnumerator PlayFlyToIconAnim(Node target, int flyCount)
    {
        m_countText.Text = $"+{flyCount}";
        m_animator.Play(In);
        yield return Wait.Seconds(1);
        for (int i = 0; i < flyCount; i++)
        {
            PlaySound("collect_candy.wav");
            Fly(m_flyTargetPosition.WorldPosition, target, SendSeconds);
            yield return Wait.Seconds(NextAfter);
        }
        PlayTextAnim(flyCount, CountSeconds);
        yield return Wait.Seconds(0.5f);
        m_animator.Play(Out);
    }

    private void PlayTextAnim(int flyCount, float duration) =>
        Tween.Count(m_countText.Node, flyCount, 0, duration, count => m_countText.Text = $"+{count}");

    protected override void WhenCreated()
    {
        for (int i = 0; i < FirstCandles; i++)
            RecycleFlyItem(flyItem.Make(Node));
    }

    private IEnumerator Collect(Vector2 from, int count)
    {
        m_backCoroutine?.Stop();
        if (!m_isIn)
        {
            m_isIn = true;
            // This candle has yet to fly, so the label starts one lower.
            m_countText.Text = $"+{count - 1}";
            m_animator.Play(SlideIn);
            arrival = Clock.Time + SlideSeconds;
        }
        // Fly reads the target's position once, at launch, so the bar must have stopped by then.
        // Candles caught during the slide wait for the same moment.
        yield return Wait.Until(() => Clock.Time >= arrival);
        Fly(from, m_flyTargetPosition, CatchSeconds);
        yield return Wait.Seconds(NextAfter);
        m_collectRewardAnimator.Play(Scale);
        m_countText.Text = $"+{count}";
        // Stopped again, as an overlapping Collect may have set its timer during the waits above,
        // which would take the bar away too early.
        m_backCoroutine?.Stop();
        m_backCoroutine = After(StaySeconds, () =>
        {
            m_animator.Play(SlideOut);
            m_isIn = false;
        });
    }

    private void Fly(Vector2 from, Node to, float seconds)
    {
        var candle = UseFlyItem();
        candle.WorldPosition = from;
        candle.TweenWorld(to.WorldPosition, seconds).Then(() =>
        {
            PlaySound("collect_candy.wav");
            RecycleFlyItem(candle);
        });
    }

    /// <summary>
    /// An empty pool is no limit: another candle is made, and joins the pool when it lands.
    /// </summary>
    private Node UseFlyItem()
    {
        if (!flyItemPool.TryDequeue(out var candle))
            candle = flyItem.Make(Node);
        candle.Active = true;
        return candle;
    }

    private void RecycleFlyItem(Node candle)
    {
        candle.Active = false;
        flyItemPool.Enqueue(candle);
    }
}
