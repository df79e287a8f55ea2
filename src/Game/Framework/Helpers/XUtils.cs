/*
 * Collects stateless rules that features share: time stamps and their wording, prices and
 * rounding, how close an answer is, and random picks. Relative times are measured against
 * ServerTime and worded by Roughly and Counted. The picks that remove an item change the caller's
 * list, and they draw either from this class's own SeededDraws or from CusRandom.Shared.
 */
using System.Globalization;

namespace Tovel.Game;

/// <summary>Shared rules for times, prices, near-right answers and random picks.</summary>
public static partial class XUtils
{
    /// <summary>
    /// Stamps below this are read as seconds, others as milliseconds: 1700000000 and 1700000000000
    /// give the same moment.
    /// </summary>
    private const long FirstStampInMilliseconds = 10_000_000_000;

    // By the length of the word.
    private static readonly int[] rightLettersNeeded = [0, 1, 2, 3, 4, 4, 4, 5, 6, 7, 7, 8, 9, 10, 11, 12, 13, 14];
    private static readonly SeededDraws draws = new();

    public static bool QuitTimerEnd { get; set; }

    public static DateTime TimeStampToUTCDateTime(long timeStamp) =>
        DateTime.UnixEpoch.AddSeconds(timeStamp < FirstStampInMilliseconds ? timeStamp : timeStamp / 1000);

    /// <summary>
    /// Cuts off part of a second, whereas the two methods below round to the nearest one.
    /// </summary>
    public static long UTCDateTimeToTimeStamp(DateTime dt) => (dt - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    public static long GetTimeStamp() => Convert.ToInt64((Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);

    /// <summary>
    /// Counts from ServerTime, while GetTimeStamp counts from Clock.UtcNow, so the two can differ.
    /// </summary>
    public static long GetRealTimeStamp() => Convert.ToInt64((ServerTime - DateTime.UnixEpoch).TotalSeconds);

    /// <summary>
    /// Hours run on past a day: 26 hours give 26:00:00.
    /// </summary>
    public static string GetFormatTime(TimeSpan span) => $"{(long)span.TotalHours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";

    public static string GetFormatTime(long timeSpan) => GetFormatTime(TimeSpan.FromSeconds(timeSpan));

    public static string GetTimeDes(string time)
    {
        var span = ServerTime - DateTime.Parse(time, CultureInfo.InvariantCulture);
        // Below an hour it counts minutes, at least one, so 20 seconds read as "1 minute ago".
        return (span.TotalHours >= 1 ? Roughly(span) : Counted(Math.Max(1, span.Minutes), "minute")) + " ago";
    }

    public static string GetEmailTimeDesAgo(long time) => Roughly(ServerTime - TimeStampToUTCDateTime(time)) + " ago";

    public static string GetEmailTimeDesExpers(long time)
    {
        var span = TimeStampToUTCDateTime(time) - ServerTime;
        return span.Days > 365 ? "Expires in 1 years" : "Expires in " + Roughly(span);
    }

    public static DateTime ConvertTime(string? timestring, DateTime defaultTime) => StoredText.ToDate(timestring, defaultTime);

    /// <summary>
    /// Dropping the time of date1 makes it count midnights: from 23:00 to 01:00 the next day is 25
    /// hours after the first midnight, so 1.
    /// </summary>
    public static int DaysApart(DateTime date1, DateTime date2) => (date2 - date1.Date).Days;

    public static bool SameDay(DateTime date1, DateTime date2) => date1.Date == date2.Date;

    /// <summary>
    /// Reads the version without its dots as one number, so 1.2.3 gives 123; text that is no number
    /// gives 1.
    /// </summary>
    public static int GetEmailVersion() => int.TryParse(Const.Version.Replace(".", ""), out var version) ? version : 1;

    public static int ParseCent(string? text, int defaultValue = 0)
    {
        if (string.IsNullOrEmpty(text))
            return defaultValue;
        var price = decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var read) ? read : defaultValue;
        // Adding a half before Floor rounds halves up: "4.995" gives 499.5, then 500. Decimal
        // keeps such prices exact where a double would not.
        return (int)Math.Floor(price * 100 + 0.5m);
    }

    public static int GetDollerCent(string? text, int defaultValue = 0) => ParseCent(text);

    /// <summary>
    /// Halves go up, so 2.5 gives 3 at no digits, where Math.Round would give 2 by default.
    /// </summary>
    public static double Round(double value, int digit) => Math.Floor(value * Math.Pow(10, digit) + 0.5) / Math.Pow(10, digit);

    /// <summary>
    /// The first decimal decides: 7 / 2 is 3 with a 5 behind it, so 4; 7 / 3 is 2 with a 3, so 2.
    /// The long 10 keeps the product from overflowing.
    /// </summary>
    public static int DivideRound(int a, int b) => b == 0 ? 0 : a / b + (10L * (a % b) / b >= 5 ? 1 : 0);

    /// <summary>
    /// From 10000 on it keeps one decimal and drops a zero: 12345 gives 12.3K, 20000 gives 20K.
    /// </summary>
    public static string GetFormatFans(long number) =>
        number < 10000 ? number.ToString() : Math.Round(number / 1000m, 1).ToString("0.#", CultureInfo.InvariantCulture) + "K";

    /// <summary>How many right letters make a word of this length near-right.</summary>
    public static int GetWordRightNumber(int current) => current >= 0 && current < rightLettersNeeded.Length ? rightLettersNeeded[current] : current;

    /// <summary>
    /// Allows one wrong letter for lengths 6 to 9 and two for 10 to 17; other lengths need every
    /// letter.
    /// </summary>
    public static int GetVoiceWordRightNumber(int current) => current switch
    {
        >= 6 and <= 9 => current - 1,
        >= 10 and <= 17 => current - 2,
        _ => current,
    };

    /// <summary>The number of equal letters; 0 for words of different lengths.</summary>
    public static int GetStringCompare(string wordanswer, string wordinput)
    {
        var (answer, input) = (wordanswer.Trim(), wordinput.Trim());
        // Letters count only in the same place, and case matters: HOUSE and HORSE give 4.
        return answer.Length != input.Length ? 0 : answer.Where((letter, i) => letter == input[i]).Count();
    }

    /// <summary>One of the answer's letters that the input has wrong, or the empty text.</summary>
    public static string GetCellTip(string wordanswer, string wordinput, int order, int index)
    {
        // Zip stops at the shorter word, so letters that the input lacks at its end are not
        // offered.
        var wrong = wordanswer.Trim().Zip(wordinput.Trim()).Where(pair => pair.First != pair.Second).ToList();
        // The index wraps round and must not be negative. HOUSE against MOUTH leaves H, S, E, and
        // index 4 gives 4 % 3 = 1, so S.
        return wrong.Count == 0 ? "" : wrong[index % wrong.Count].First.ToString();
    }

    /// <summary>Also removes the item; an empty list gives the default.</summary>
    public static T? RandomOneFromList<T>(List<T> list) => list.Count == 0 ? default : list.TakeAt(CusRandom.Shared.Next(list.Count));

    /// <summary>Also removes the item.</summary>
    public static T RandomOneFromList<T>(ref List<T> list) => draws.TakeFrom(list);

    public static List<T> RandomFromList<T>(List<T> list, int count) => draws.Several(list, count);

    /// <summary>Whether the screen has a notch to keep clear of.</summary>
    public static bool IsIphoneX() =>
        Device.Model is "iPhone10,3" or "iPhone10,6" or "iPhone11,8" or "iPhone11,2" or "iPhone11,6" or "iPhone11,4"
        || (Screen.Visible.Size * Screen.PixelsPerUnit) is { X: > 1124.5f and < 1125.5f, Y: > 2435.5f and < 2436.5f };

    public static T GetOrAddComponent<T>(this Node go) where T : Component, new() => go.Ensure<T>();

    /// <summary>
    /// The first case that fits wins: 400 days give "1 year", 65 give "2 months", 30 give "30
    /// days". Less than a day is told in hours, at least one.
    /// </summary>
    private static string Roughly(TimeSpan span) => span.Days switch
    {
        > 365 => "1 year",
        > 30 => Counted(span.Days / 30, "month"),
        > 0 => Counted(span.Days, "day"),
        _ => Counted(Math.Max(1, span.Hours), "hour"),
    };

    private static string Counted(int count, string unit) => $"{count} {unit}{(count < 2 ? "" : "s")}";
}
