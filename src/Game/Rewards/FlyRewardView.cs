/*
 * Plays the flights of coins, tickets and other rewards from world points to a target. The public
 * methods choose a template and a target, then run a routine: InARow, Spread and FlyMultiSingle
 * launch copies through Hop, which destroys each on landing and reports the last, while
 * FlyManyTogether and FlyRainbowCoin leave the movement to CoinFly and keep time by fixed waits.
 * Flights that need the coin counter call back at once if there is none. Coins queued one by one
 * share a list and a flag until a timer sends them off as one row.
 */
namespace Tovel.Game;

/// <summary>Flies granted things to where they are kept, and tells their counters when they land. All points are world points.</summary>
public sealed partial class FlyRewardView : Component
{
    private const string Coin = "coinFly.prefab";
    private const float HopSeconds = 0.5f, Spacing = 0.1f, Lift = 140;
    private const int BurstCoins = 6, ShowerCoins = 12;

    /// <summary>
    /// Added to a flyer's local position. The index wraps, so the ninth flyer takes the first
    /// offset again.
    /// </summary>
    private static readonly Vector2[] SpreadOffsets =
        [new(-100, 100), new(0, 120), new(100, 100), new(-100, -100), new(0, -120), new(100, -100), new(-120, 0), new(120, 0)];

    private static FlyRewardView? _instance;

    /// <summary>
    /// Points of the batch now being gathered; emptied when its timer fires.
    /// </summary>
    private readonly List<Vector2> startPosLists = [];
    /// <summary>
    /// True while a batch's timer is pending, so that later points join it and start no second
    /// timer.
    /// </summary>
    private bool inloopWaitcoin;

    /// <summary>
    /// Searches the stage only when the remembered view no longer exists; null if the stage has
    /// none.
    /// </summary>
    public static FlyRewardView? instance => _instance.Exists() ? _instance : _instance = Stage.Find<FlyRewardView>();

    /// <summary>The tile game counts its gold in a place of its own, and sets this while it is shown.</summary>
    public static Node? TileGoldText { get; set; }

    private static Vector2? CoinTarget => CurrencyBallance.coinFlyPos?.WorldPosition;

    /// <summary>
    /// The callback runs when the last of the six coins lands, or at once without a counter.
    /// </summary>
    public void FlyCoin(Vector2 from, Action? coinFlyCallBack)
    {
        if (CoinTarget is { } to)
            StartRoutine(FlyAny(Find(Coin), from, to, coinFlyCallBack, BurstCoins));
        else
            coinFlyCallBack?.Invoke();
    }

    /// <summary>
    /// Only builds the routine; nothing flies until the caller starts it.
    /// </summary>
    public IEnumerator FlyAny(Template expObj, Vector2 from, Vector2 to, Action? expFlyCallBack, int flyNumber) =>
        InARow(expObj, from, to, flyNumber, HopSeconds, expFlyCallBack);

    public Task<int> FlyTicket(Vector2 from, Vector2 to, int flyNum, float duration) =>
        FlyAnyTarget(Find("TicketFly.prefab"), from, to, flyNum, duration);

    /// <summary>
    /// The task yields 1 when the last flyer lands, whatever their number, and 0 at once if there
    /// are none to fly.
    /// </summary>
    public Task<int> FlyAnyTarget(Template expObj, Vector2 from, Vector2 to, int flyNumber, float duration) =>
        Landing(flyNumber, landed => InARow(expObj, from, to, flyNumber, duration, landed));

    public Task<int> FlyTicketExpose(Vector2 from, Vector2 to, int flyNum, float duration) =>
        FlyAnyTargetExpose(Find("TicketFly_First.prefab"), from, to, flyNum, duration);

    public Task<int> FlyAnyTargetExpose(Template expObj, Vector2 from, Vector2 to, int flyNumber, float duration) =>
        Landing(flyNumber, landed => Spread(expObj, from, to, flyNumber, duration, landed));

    public void RateFlyCoin(List<Vector2> startPosList, Action? coinFlyCallBack) => FlySingleCoin(startPosList, coinFlyCallBack, 0);

    public void FlySingleCoin(List<Vector2> startPosList, Action? coinFlyCallBack, float delay) =>
        FlyToCounter(Coin, startPosList, coinFlyCallBack, delay, Spacing, null);

    /// <summary>
    /// Answers how many points the batch holds, this one included. See Queue for whose spacing and
    /// delay count.
    /// </summary>
    public int AddSingleCoinToMultiFly(Vector2 point, float spacing, float delay) => Queue(Coin, point, spacing, delay, null);

    public int AddSingleUICoinToMultiFly(Vector2 point, float spacing, float delay, Node parent) =>
        Queue("UIcoinFly.prefab", point, spacing, delay, parent);

    /// <summary>
    /// Repeats one start point, so the coins leave the same spot one after another, bound for the
    /// given end and not for the counter.
    /// </summary>
    public void FlyCup(Vector2 startPos, Vector2 endPos, int count, Action? flyCallBack) =>
        StartRoutine(FlyMultiSingle(Find(Coin), [.. Enumerable.Repeat(startPos, count)], endPos, flyCallBack, 0, true, Spacing, null));

    public IEnumerator FlyMultiSingle(
        Template flyPrefab, List<Vector2> startPosList, Vector2 toPos, Action? flyCallBack, float delay, bool order, float spacing, Node? parent)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // Walks a snapshot, yet the last coin is found by the caller's own list count, so that
        // list must stay unchanged until the routine ends. An empty list launches nothing and
        // calls nobody.
        foreach (var (i, from) in startPosList.ToList().Index())
        {
            PlaySound("getcoin.wav");
            Hop(Place(flyPrefab, from, parent), toPos, HopSeconds, i == startPosList.Count - 1 ? flyCallBack : null);
            if (order)
                yield return Wait.Seconds(spacing);
        }
    }

    /// <summary>The shower of the reward windows. It looks the same for any amount, and always aims at the coin counter.</summary>
    public void FlyManyCoinTogether(int coinCount, Vector2 from, Node? to, Action? callback)
    {
        // In the tile game the coins aim 0.6 world units left of the gold text, as long as that
        // node exists.
        var target = AppEngine.currentGameScene == GameScene.TileGame && TileGoldText.Exists()
            ? TileGoldText.WorldPosition - new Vector2(0.6f, 0)
            : CoinTarget;
        if (target is { } counter)
        {
            StartRoutine(FlyManyTogether(Find(Coin), from, counter, ShowerCoins, CountCoinsUp, callback));
            return;
        }
        // With nowhere to fly, the counter is still told and the caller still goes on.
        CountCoinsUp();
        callback?.Invoke();
    }

    /// <summary>
    /// Paced by the clock and not by landings: the number updates after 1 second, six sounds follow
    /// 0.05 seconds apart, and the callback comes at about 1.3 seconds.
    /// </summary>
    public IEnumerator FlyManyTogether(Template flyPrefab, Vector2 from, Vector2 to, int flyCount, Action? updateText, Action? callback)
    {
        for (int i = 0; i < flyCount; i++)
            Place(flyPrefab, from).Get<CoinFly>()!.Fly(to);
        yield return Wait.Seconds(1);
        updateText?.Invoke();
        for (int i = 0; i < BurstCoins; i++)
        {
            PlaySound("getcoin.wav");
            yield return Wait.Seconds(0.05f);
        }
        callback?.Invoke();
    }

    public IEnumerator FlyRainbowCoin(Template rainbowCoin, Template beeCoin, bool hasBeeCoin, Vector2 from, Vector2 to)
    {
        Place(rainbowCoin, from).Get<CoinFly>()!.Fly(to);
        if (hasBeeCoin)
            Place(beeCoin, from).Get<CoinFly>()!.Fly(to);
        yield return Wait.Seconds(1);
        PlaySound("getcoin.wav");
    }

    protected override void WhenCreated() => _instance = this;

    private static Template Find(string name) => Template.Find(name) ?? throw new FileNotFoundException($"{name} has no template.");

    private static void CountCoinsUp() => EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), InventoryTrigger.playAni);

    /// <summary>
    /// TweenArc takes scaled units, hence the factor on the world point. The flyer is destroyed
    /// before the callback runs, and the tween is returned so that a caller can delay it.
    /// </summary>
    private static Tween Hop(Node flyer, Vector2 to, float seconds, Action? landed) =>
        flyer.TweenArc(to * Screen.UnitsPerWorld, Lift, seconds).Ease(Curve.InOutQuad).Then(() =>
        {
            flyer.Destroy();
            landed?.Invoke();
        });

    /// <summary>
    /// A missing or destroyed parent is replaced by this view's own node.
    /// </summary>
    private Node Place(Template template, Vector2 at, Node? parent = null)
    {
        var flyer = template.Make(parent.Exists() ? parent : Node);
        flyer.WorldPosition = at;
        return flyer;
    }

    private Task<int> Landing(int count, Func<Action, IEnumerator> flight)
    {
        // A flight of none would never report a landing, and the task would never end.
        if (count <= 0)
            return Task.FromResult(0);
        var landed = new TaskCompletionSource<int>();
        // SetResult throws if called twice, so a flight must report its landing just once.
        StartRoutine(flight(() => landed.SetResult(1)));
        return landed.Task;
    }

    /// <summary>
    /// All hops last equally long, so the last one launched lands last. Six coins at 0.1 seconds'
    /// spacing and 0.5 seconds' flight end after about 1.1 seconds.
    /// </summary>
    private IEnumerator InARow(Template template, Vector2 from, Vector2 to, int count, float seconds, Action? landed)
    {
        for (int i = 1; i <= count; i++)
        {
            yield return Wait.Seconds(Spacing);
            var flyer = Place(template, from);
            // Shrinking ends 0.5 seconds after launch, which is just when a hop of HopSeconds
            // lands.
            flyer.TweenScale(0.5f, 0.3f).Delay(0.2f);
            Hop(flyer, to, seconds, i == count ? landed : null);
        }
    }

    private IEnumerator Spread(Template template, Vector2 from, Vector2 to, int count, float seconds, Action landed)
    {
        for (int i = 0; i < count; i++)
        {
            var flyer = Place(template, from);
            // Fixed for each turn, because the landing runs later, when the shared loop variable
            // has moved on.
            bool last = i == count - 1;
            yield return Wait.Seconds(0.05f);
            flyer.TweenLocal(flyer.LocalPosition + SpreadOffsets[i % SpreadOffsets.Length], 0.3f);
            // Delayed by a second, which leaves the 0.3 seconds of spreading time to finish before
            // the hop moves the same node.
            Hop(flyer, to, seconds, () =>
            {
                PlaySound("flyblog_down.wav");
                if (last)
                    landed();
            }).Delay(1);
        }
    }

    private void FlyToCounter(string template, List<Vector2> points, Action? landed, float delay, float spacing, Node? parent)
    {
        if (CoinTarget is { } to)
            StartRoutine(FlyMultiSingle(Find(template), points, to, landed, delay, true, spacing, parent));
        else
            landed?.Invoke();
    }

    /// <summary>
    /// The first call of a batch sets its template, spacing, delay and parent; later calls only add
    /// their points. Three calls within the delay answer 1, 2 and 3 and fly as one row.
    /// </summary>
    private int Queue(string template, Vector2 point, float spacing, float delay, Node? parent)
    {
        startPosLists.Add(point);
        int queued = startPosLists.Count;
        if (!inloopWaitcoin)
        {
            inloopWaitcoin = true;
            After(delay, () =>
            {
                inloopWaitcoin = false;
                // The routine reads its list over many frames, so it gets a copy before this one
                // is cleared.
                FlyToCounter(template, [.. startPosLists], null, 0, spacing, parent);
                startPosLists.Clear();
            });
        }
        return queued;
    }
}
