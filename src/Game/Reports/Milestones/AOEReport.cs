/*
 * Compares a player's counters with fixed thresholds and reports each one passed as a named
 * milestone. Callers give either a new count or a value before and after; CountOne turns the
 * former into the latter for CommonLog, which checks the 24-hour and 72-hour windows, while
 * FirstWeekSteps handles repeated multiples. Both end in Milestone, which looks up a token by name
 * and lets AOELog send to all three services. The age of the install, measured from
 * OperationPoint.FirstLoginText, decides which windows are open.
 */
using Framework;
using WindowTable = (int[] FirstDay, int[] FirstThreeDays);

namespace Tovel.Game;

/// <summary>Turns what a player does in the first days into milestones for the analytics, social and attribution services.</summary>
public static partial class AOEReport
{
    // Marks the analytics copy of a milestone that belongs to a window of time.
    private const string WindowPrefix = "F_";
    private const int LastSocialLevel = 40;

    /// <summary>
    /// Keyed by the level the main line has reached, and sent besides the "passlevel" event of that
    /// level.
    /// </summary>
    private static readonly Dictionary<int, string> socialLevelEvents = new()
    {
        [3] = SocialEvents.AddedPaymentInfo,
        [7] = SocialEvents.InitiatedCheckout,
        [12] = SocialEvents.Rated,
        [30] = SocialEvents.AchievedLevel,
    };

    // In the first week, every multiple of these is reported.
    private static readonly int[] levelSteps = [20, 25, 30, 35, 40, 50, 60, 70];
    private static readonly int[] minuteSteps = [40, 50, 60, 70, 80, 90];
    private static readonly int[] videoSteps = [3, 5, 8, 10, 12];

    private static readonly WindowTable playMinutes = ([15, 32], [5, 8, 12, 17, 19, 28, 44, 73, 143]);
    private static readonly WindowTable videos = ([1, 2, 6, 13, 25], [1, 2, 3, 4, 6, 8, 10, 16, 29, 42]);
    private static readonly WindowTable mainLogins = ([4, 11, 30, 32], [4, 6, 9, 18, 23, 30, 43, 44, 45, 53]);

    private static readonly WindowTable consumption =
        ([200, 800, 1000, 1800, 2000, 2100, 2300], [100, 200, 300, 400, 500, 700, 800, 950, 1100, 1700, 1800, 1900, 2300, 3400, 3500]);

    /// <summary>
    /// Outer keys are hint kinds; UseHint neither counts nor reports a kind that is not listed.
    /// </summary>
    private static readonly Dictionary<int, WindowTable> hintUses = new()
    {
        [1] = ([2, 3, 4, 5, 6, 8], [1, 2, 3, 4, 5, 8, 10]),
        [2] = ([2, 3], [1, 2]),
        [3] = ([2], [1, 2, 3]),
        [4] = ([1], [1]),
    };

    /// <summary>
    /// Kept in memory only, so after a restart the level where the player stands can be reported
    /// once more.
    /// </summary>
    private static int lastLevel;
    private static bool loginCounted;

    /// <summary>Whole periods of 24 hours since the first login.</summary>
    public static int installDays => (ServerTime - StoredText.ToDate(OperationPoint.FirstLoginText, Clock.UtcNow)).Days;

    /// <summary>
    /// Day 7 still belongs to it, so the week ends when eight full days have passed.
    /// </summary>
    private static bool InFirstWeek => installDays <= 7;

    private static int Level => Player.ClassicLevel.Value;

    /// <summary>Sends one event to all three services; without a token, the attribution service is left out.</summary>
    public static void AOELog(string eventName, string prefix, string? token)
    {
        FBLog(eventName);
        FireBaseLog(prefix + eventName);
        // The token belongs to the name without prefix; only the analytics copy carries the
        // prefix.
        AttributionSdk.Track(token);
    }

    public static void FBLog(string? eventName)
    {
        if (!string.IsNullOrEmpty(eventName))
            SocialEvents.SendWhenReady(eventName);
    }

    public static void FireBaseLog(string name, IReadOnlyDictionary<string, string>? param = null) =>
        Analytics.Send(name, [.. param?.Select(pair => (pair.Key, (object?)pair.Value)) ?? []]);

    /// <summary>A level of any mode was won. What counts is where the main line stands, once for each place.</summary>
    public static void LevelPass(int level)
    {
        var reached = Level;
        if (reached == lastLevel)
            return;
        lastLevel = reached;
        if (reached % 5 == 0)
        {
            Analytics.Send($"passLevel{reached}", ("userId", PlayerLoginSystem.Current.AFID.Value), ("levelid", $"{reached}"),
                ("passtime", $"{Clock.UtcNow}"), ("status", PlayerInfoSystem.Current.GetTotalPayTimes() == 0 ? "free" : "pay"));
        }
        if (reached <= LastSocialLevel)
            SocialEvents.SendIfReady($"passlevel{reached}");
        if (socialLevelEvents.TryGetValue(reached, out var standardEvent))
            SocialEvents.SendIfReady(standardEvent);
        // One level can match several steps: 40 reports both "levelpass20" and "levelpass40".
        FirstWeekSteps("levelpass", levelSteps.Where(step => reached % step == 0));
        Analytics.SetUserProperty("max_level_reached", $"{reached - 1}");
        ReportMgr.CheckEarlyStageEvents();
    }

    public static void UseHint(int hintID)
    {
        // The stored count rises even when both windows are closed. A third use of hint 1 on the
        // first day sends "24h_hint1count3" and "72h_hint1count3".
        if (hintUses.TryGetValue(hintID, out var table))
            CountOne(table, $"h_hint{hintID}count", Increase($"report_hint{hintID}"));
    }

    public static void RewardadTimes(int count)
    {
        CountOne(videos, "h_rewardadtimes", count);
        FirstWeekSteps("rewardtime", videoSteps.Where(step => count % step == 0));
    }

    /// <summary>The play time has grown from <paramref name="pre"/> to <paramref name="cur"/> seconds.</summary>
    public static void PlayTime(float pre, float cur)
    {
        // Cut to whole minutes first, so going from 59 to 61 seconds counts as 0 to 1.
        var (from, to) = ((int)(pre / 60), (int)(cur / 60));
        // Integer division finds a passed multiple: for step 40, going from 39 to 41 minutes turns
        // 0 into 1. A jump over several multiples reports the step once.
        FirstWeekSteps("onlinetime", minuteSteps.Where(step => from / step < to / step));
        CommonLog(playMinutes, "h_onlinetime", from, to);
    }

    public static void Consume(int pre, int cur) => CommonLog(consumption, "h_coinconsume", pre, cur);

    public static void CountLevel()
    {
        if (installDays == 0 && Level == 4)
            Milestone("24h_countlevel4", WindowPrefix);
    }

    public static void Logintimes()
    {
        // Later calls in the same run are ignored, so the stored number counts runs of the app,
        // not calls.
        if (loginCounted)
            return;
        loginCounted = true;
        var count = Increase("report_logintimes");
        // Days 0 to 2 make up the first 72 hours. Counts 2 to 9 are reported except 6; the first
        // login has no milestone.
        if (installDays <= 2 && count is >= 2 and <= 9 and not 6)
            Milestone($"72h_logintimes{count}", WindowPrefix);
    }

    public static void MainLogin() => CountOne(mainLogins, "h_mainlogin_times", Increase("report_mainlogintimes"));

    /// <summary>Reports each threshold that a counter has passed, in each window that is still open.</summary>
    public static void CommonLog(WindowTable dic, string log, int pre, int cur)
    {
        // The windows overlap: during the first day a threshold listed in both tables gives two
        // milestones, one for each window.
        Window(1, dic.FirstDay);
        Window(3, dic.FirstThreeDays);

        void Window(int days, int[] thresholds)
        {
            if (installDays >= days)
                return;
            // With pre equal to cur nothing matches, and a jump reports every threshold in
            // between. The log text starts with "h_" because the hours are written before it.
            foreach (var threshold in thresholds.Where(threshold => pre < threshold && threshold <= cur))
                Milestone($"{days * 24}{log}{threshold}", WindowPrefix);
        }
    }

    // No service asks for these four moments any more.

    public static void FirstOpen() { }

    public static void FirstHint() { }

    public static void FirstNoCoin(Dictionary<InventoryType, InventoryInfo> dic) { }

    public static void UpdateConversation() { }

    private static void Milestone(string name, string prefix = "") => AOELog(name, prefix, AppSettings.EventToken(name));

    private static void CountOne(WindowTable table, string name, int count) => CommonLog(table, name, count - 1, count);

    /// <summary>
    /// The sequence is lazy, so its filter does not run once the week is over. These milestones
    /// carry no window prefix.
    /// </summary>
    private static void FirstWeekSteps<T>(string name, IEnumerable<T> passed)
    {
        if (!InFirstWeek)
            return;
        foreach (var step in passed)
            Milestone($"{name}{step}");
    }

    private static int Increase(string key)
    {
        var count = PrefUtil.GetInt(key) + 1;
        PrefUtil.SetInt(key, count);
        return count;
    }
}
