/*
 * Reports ad and purchase income, and turns growing sums of it into milestones. AD_INCOME converts
 * one impression to dollars and feeds it to every sum: the income cycle, three rolling windows,
 * the first-day sum for the play-time grid, and two first-week sums. PlayerBuy adds to only one of
 * these, through LTVReport. The sums, window starts and grid indexes are stored preferences, so
 * milestones continue across restarts. Each sum is compared before and after an addition, so the
 * old value must be read before the new income is added.
 */
using System.Globalization;

namespace Tovel.Game;

// What ads and purchases bring in, in US dollars.
public static partial class AOEReport
{
    private const string Currency = "USD";

    private static readonly LogAdIncome[] incomeThresholds =
        [new(0.05f, "AD_INCOME_005"), new(0.1f, "AD_INCOME_01"), new(0.2f, "AD_INCOME_02"), new(0.3f, "AD_INCOME_03")];

    /// <summary>
    /// Each step is reported at its multiples, not just at its first passing.
    /// </summary>
    private static readonly float[] revenueSteps = [0.5f, 0.8f, 1, 1.2f, 1.5f];
    /// <summary>
    /// Must stay in ascending order with its positions intact, because AD_INCOME cuts it by count:
    /// the one-day window takes the first five, up to 2.4, the three-day window the first seven, up
    /// to 4.2, and the seven-day window takes them all.
    /// </summary>
    private static readonly float[] adValues = [1, 1.2f, 1.5f, 1.7f, 2.4f, 3.4f, 4.2f, 6, 8];
    private static readonly float[] gridValues = [0, 0.6f, 0.7f, 0.8f, 0.9f, 1];
    private static readonly int[] gridHours = [0, 16, 18, 20, 22, 24];

    private static bool gridRunning;

    public static FloatPrefData TotalAdIncome => field ??= new("totalAdIncome");
    public static FloatPrefData AdLTV_24h => field ??= new("AdLTV_24h");
    public static FloatPrefData AdLTV_72h => field ??= new("AdLTV_72h");
    public static FloatPrefData AdLTV_168h => field ??= new("AdLTV_168h");
    public static FloatPrefData OnlineTimeAdLTV => field ??= new("onlineTimeAdLTV");
    public static DatePrefData AdLTVStartTime_24h => field ??= Start("AdLTVStartTime_24h", Clock.UtcNow);
    public static DatePrefData AdLTVStartTime_72h => field ??= Start("AdLTVStartTime_72h", Clock.UtcNow);
    public static DatePrefData AdLTVStartTime_168h => field ??= Start("AdLTVStartTime_168h", Clock.UtcNow);

    private static DatePrefData UpdateOnlineTime => field ??= Start("UpdateOnlineTime", ServerTime);
    private static FloatPrefData ltvReportValue => field ??= new("ltvReportValue");
    private static FloatPrefData AdLTV7DayValue => field ??= new("AdLTV7DayValue");
    private static IntPrefData adIncomeCleanIndex => field ??= new("adIncomeCleanIndex");
    private static IntPrefData adltvIndex => field ??= new("adltvIndex");
    private static IntPrefData onlinetimeIndex => field ??= new("onlinetimeIndex");

    public static void AdImpression(string adPlatform, AdData adData)
    {
        // Ecpm is the pay for a thousand impressions, so 5 becomes 0.005 dollars for this one.
        var revenue = adData.Ecpm / 1000.0;
        Analytics.Send("ad_impression", ("ad_platform", adPlatform), ("ad_format", adData.PlacementId), ("ad_source", adData.Platform),
            ("ad_unit_name", adData.VideoId), ("currency", Currency), ("value", revenue));
        AttributionSdk.Track(AppSettings.EventToken("AdRevenue"), revenue, Currency);
    }

    /// <summary>The mediation SDK's own notice of a paid impression. It touches no state, so it may come on any thread.</summary>
    public static void OnAdImpression(string adUnitId, AdImpressionData impressionData) =>
        Analytics.Send("ad_impression", ("ad_platform", AppSettings.MediationPlatform), ("ad_source", impressionData.NetworkName),
            ("ad_unit_name", adUnitId), ("ad_format", impressionData.Placement), ("value", impressionData.Revenue), ("currency", Currency));

    /// <summary>Adds one impression, given as what a thousand of them pay, to every sum.</summary>
    public static void AD_INCOME(float epcm)
    {
        var income = epcm * 0.001f;
        AddToIncomeCycle(income);
        CalculateAdLTV(income, adValues[..5], AdLTVStartTime_24h, AdLTV_24h, 1);
        CalculateAdLTV(income, adValues[..7], AdLTVStartTime_72h, AdLTV_72h, 3);
        CalculateAdLTV(income, adValues, AdLTVStartTime_168h, AdLTV_168h, 7);
        UpdateAdLTVAndOnlineTime(income);
        AdLTV7Day(income);
        LTVReport(income);
    }

    public static void PlayerBuy(float buycent, string? dollermoney, string? currency, string? itemname, string? itemid)
    {
        LTVReport(buycent / 100);
        // Accepts only digits and a decimal point: "4.99" parses in any locale, while "$4.99",
        // "1,299.00" and null fall back to the cents.
        if (!double.TryParse(dollermoney, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var dollars))
        {
            Log.Warning($"The price \"{dollermoney}\" is no number; its cents are reported.");
            dollars = buycent / 100.0;
        }
        AttributionSdk.Track(AppSettings.EventToken("Purchase"), dollars, Currency);
    }

    /// <summary>
    /// Compares whole multiples before and after. With step 0.5, going from 0.4 to 1.1 turns 0 into
    /// 2 and reports "ltv05" once, although two multiples were passed.
    /// </summary>
    public static void LTVReport(float income) =>
        AddInFirstWeek(ltvReportValue, income, "ltv", (old, now, step) => (int)(old / step) < (int)(now / step));

    /// <summary>
    /// A gain larger than the step has surely passed a multiple; for a smaller one, a falling
    /// remainder shows it. With step 0.5, going from 0.4 to 0.6 drops the remainder from 0.4 to
    /// 0.1.
    /// </summary>
    public static void AdLTV7Day(float income) =>
        AddInFirstWeek(AdLTV7DayValue, income, "adltv", (old, now, step) => now - old > step || old % step > now % step);

    /// <summary>Adds to a window that begins anew whenever its days are over.</summary>
    public static void CalculateAdLTV(float income, float[] thresholds, DatePrefData start, FloatPrefData sum, int days)
    {
        var passed = Clock.UtcNow - start.Value;
        if (passed.TotalDays > days)
        {
            sum.Value = 0;
            // Moves by whole days, which keeps the window's time of day: a one-day window begun
            // Monday 10:00 and checked Wednesday 15:00 now begins Wednesday 10:00.
            start.Value = start.Value.AddDays(passed.Days);
        }
        var old = sum.Value;
        sum.Value += income;
        // The lower bound is open and the upper one closed, so a threshold fires once per window.
        // From 0.9 to 1.3 in the one-day window gives "AdLTV_24h_10" and "AdLTV_24h_12".
        foreach (var threshold in thresholds.Where(threshold => old < threshold && threshold <= sum.Value))
            Milestone($"AdLTV_{days * 24}h_{Code(threshold)}", WindowPrefix);
    }

    /// <summary>Sums the first day's ad income, and three days later reports it once against the play time.</summary>
    public static void UpdateAdLTVAndOnlineTime(float income)
    {
        var days = (ServerTime - UpdateOnlineTime.Value).TotalDays;
        // Between the first and third day nothing happens. gridRunning keeps a further impression
        // from starting a second loop during the delays, and a finished grid fails the index test.
        if (days < 1)
            OnlineTimeAdLTV.Value += income;
        else if (days > 3 && !gridRunning && adltvIndex.Value < gridValues.Length)
            ReportGrid().Forget();
    }

    // One event a second; the stored indexes let it go on after a restart.
    private static async Task ReportGrid()
    {
        gridRunning = true;
        try
        {
            var hours = OperationPoint.PlayedSeconds / 3600;
            // Every reached income row is paired with every reached hour column. With 0.65 dollars
            // and 17 hours, rows 0 and 0.6 meet columns 0 and 16, giving four events, the last
            // "24AL0672OT16".
            for (var row = adltvIndex.Value; row < gridValues.Length && OnlineTimeAdLTV.Value >= gridValues[row]; row++)
            {
                for (var column = onlinetimeIndex.Value; column < gridHours.Length && hours >= gridHours[column]; column++)
                {
                    Milestone($"24AL{Code(gridValues[row])}72OT{gridHours[column]:00}", WindowPrefix);
                    // Stored before the delay, so a restart during the wait goes on with the next
                    // column instead of repeating this one.
                    onlinetimeIndex.Value = column + 1;
                    await Clock.Delay(1);
                }
                onlinetimeIndex.Value = 0;
                adltvIndex.Value = row + 1;
            }
            // Closes the grid for good, also when the income or hours reached only part of it.
            adltvIndex.Value = onlinetimeIndex.Value = int.MaxValue;
        }
        finally
        {
            gridRunning = false;
        }
    }

    // The total starts again at a threshold that moves up with each cycle, until it is the last.
    private static void AddToIncomeCycle(float income)
    {
        var old = TotalAdIncome.Value;
        TotalAdIncome.Value += income;
        foreach (var (index, threshold) in incomeThresholds.Index())
        {
            // Also ends the pass after a reset, since later thresholds exceed a total of zero. A
            // first impression of 0.25 therefore reports only "AD_INCOME_005", and the surplus is
            // dropped.
            if (old >= threshold.Income || threshold.Income > TotalAdIncome.Value)
                continue;
            FireBaseLog(threshold.LogName);
            if (index != adIncomeCleanIndex.Value)
                continue;
            TotalAdIncome.Value = 0;
            // The reset point climbs from 0.05 to 0.3 and stays there. In the second cycle 0.05 is
            // logged without a reset, and 0.1 is logged and clears the total.
            adIncomeCleanIndex.Value = Math.Min(index + 1, incomeThresholds.Length - 1);
        }
    }

    private static void AddInFirstWeek(FloatPrefData sum, float income, string name, Func<float, float, float, bool> passes)
    {
        // Once the week is over the sum itself stops growing, not only its reports.
        if (!InFirstWeek)
            return;
        var old = sum.Value;
        sum.Value += income;
        FirstWeekSteps(name, revenueSteps.Where(step => passes(old, sum.Value, step)).Select(Code));
    }

    /// <summary>
    /// Tenths of a dollar in two digits: 0.5 gives "05" and 1.2 gives "12". Rounding keeps float
    /// error from cutting a tenth off.
    /// </summary>
    private static string Code(float dollars) => $"{(int)MathF.Round(dollars * 10):00}";

    // Stored at its first reading, or every restart would move the start while the sum stays.
    private static DatePrefData Start(string key, DateTime now)
    {
        var start = new DatePrefData(key, now);
        start.Save();
        return start;
    }

    private sealed record LogAdIncome(float Income, string LogName);
}
