/*
 * Keeps the device's stored counters and is the source of the install age that the milestones use.
 * The first instance to start registers itself, counts the start and arms a midnight timer; any
 * later one destroys its node. Focus changes add play time, and the static methods add spending
 * and videos, each passing the change on to AOEReport. Without a registered instance those two
 * methods do nothing, and PlayedSeconds and LoginsToday give zero.
 */
namespace Tovel.Game;

/// <summary>Counts starts, play time, spending and videos on this device, and hands each change to the milestones.</summary>
public sealed class OperationPoint : Component
{
    private const string SyncedFirstLoginKey = "FirstLoginTime", FirstLoginKey = "OPFirstLoginTime";

    private static readonly (int[], int[]) loginDic = ([3, 5, 6], [2, 3, 4, 5, 7, 8, 9, 12, 22]);

    /// <summary>
    /// The clock's reading at the last focus change, from which the next stretch of play time is
    /// measured.
    /// </summary>
    private float t1;

    public static OperationPoint? instance { get; private set; }

    /// <summary>The base of the install age, also while the counters are not running.</summary>
    public static string FirstLoginText =>
        instance?.FirstLoginTime.Value ?? PrefUtil.GetString(SyncedFirstLoginKey, PrefUtil.GetString(FirstLoginKey));

    public static float PlayedSeconds => instance?.totalTime.Value ?? 0;

    public static int LoginsToday => instance?.loginCountToday.Value ?? 0;

    public StringPrefData FirstLoginTime => field ??= new(FirstLoginKey, StoredText.Of(Clock.Now));
    public IntPrefData propertyConsume => field ??= new("oppropertyConsume");
    public FloatPrefData totalTime => field ??= new("optotalTime");
    public IntPrefData totalReward => field ??= new("optotalReward");
    public IntPrefData loginCount => field ??= new("oplogincount");
    public IntPrefData loginCountToday => field ??= new("opLoginCountDoday");

    private StringPrefData lastLoginTicks => field ??= new("lastLoginTicks");

    /// <summary>
    /// Compares day numbers, not elapsed time: 23:59 and 00:01 are different days. Before any
    /// stored login the text does not parse and the answer is false.
    /// </summary>
    private bool IsNewDay =>
        long.TryParse(lastLoginTicks.Value, out var ticks) && ticks / TimeSpan.TicksPerDay != Clock.Now.Ticks / TimeSpan.TicksPerDay;

    public static void PassLevel() => AOEReport.CountLevel();

    /// <summary>Adds a spending, in which each hint weighs a hundred coins times its kind.</summary>
    public static void PropertyConsume(int coin, int hint1, int hint2, int hint3, int hint4)
    {
        if (instance?.propertyConsume is not { } sum)
            return;
        var before = sum.Value;
        // For example, 50 coins, one hint of the first kind and two of the third add 50 + 100 +
        // 600 = 750.
        sum.Value += coin + 100 * hint1 + 200 * hint2 + 300 * hint3 + 400 * hint4;
        AOEReport.Consume(before, sum.Value);
    }

    public static void WatchReward()
    {
        if (instance == null)
            return;
        AOEReport.RewardadTimes(++instance.totalReward.Value);
        AOEReport.UpdateConversation();
    }

    public double PassedHours() => (Clock.Now - StoredText.ToDate(FirstLoginTime.Value, DateTime.MinValue)).TotalHours;

    protected override void WhenStarted()
    {
        if (instance != null)
        {
            Node.Destroy();
            return;
        }
        instance = this;
        Node.Lasting = true;
        // A synced first login replaces the local one, so the install age follows the player's
        // earlier start.
        if (PrefUtil.GetString(SyncedFirstLoginKey) is { Length: > 0 } firstLogin)
            FirstLoginTime.Value = firstLogin;
        loginCount.Value++;
        AOEReport.CommonLog(loginDic, "h_logintimes", loginCount.Value - 1, loginCount.Value);
        // Must run before the midnight watch, which on a new day would count this start itself and
        // leave CountToday to count it again.
        CountToday();
        WatchForMidnight();
    }

    protected override void WhenAppFocused(bool focused)
    {
        if (instance != this)
            return;
        var before = totalTime.Value;
        // Runs on gaining and losing focus alike; moving the mark right afterwards keeps a stretch
        // from being added twice.
        totalTime.Value += Clock.Time - t1;
        t1 = Clock.Time;
        AOEReport.PlayTime(before, totalTime.Value);
        // Timers stand still while the app sleeps.
        WatchForMidnight();
    }

    protected override void WhenDestroyed()
    {
        // A duplicate that destroys itself must not unregister the running instance or clear its
        // timer.
        if (instance != this)
            return;
        instance = null;
        TimersManager.ClearTimer(WatchForMidnight);
    }

    private void CountToday()
    {
        // The day test reads the stored ticks, so it has to come before they are overwritten
        // below.
        loginCountToday.Value = IsNewDay ? 1 : loginCountToday.Value + 1;
        lastLoginTicks.Value = $"{Clock.Now.Ticks}";
    }

    // Goes by the date, so that a timer which rings early counts no start.
    private void WatchForMidnight()
    {
        if (IsNewDay)
            CountToday();
        // Arms itself again at each call: at 23:00 it waits 3600 seconds, and after an early ring
        // only the short remainder.
        TimersManager.SetTimers((float)(Clock.Now.Date.AddDays(1) - Clock.Now).TotalSeconds, 1, WatchForMidnight);
    }
}
