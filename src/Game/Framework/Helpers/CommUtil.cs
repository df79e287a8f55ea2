/*
 * Gathers stateless shortcuts for nodes, colours, texts and dates, with random picks and a small
 * text cache on disk beside them. The picks go through one SeededDraws that the whole class
 * shares, so each draw moves the next one on. The cache methods work as a set over
 * FileUtils.TextPathName and turn file errors into null or a warning, so a caller must be able to
 * do without the cached text.
 */
using System.Globalization;

namespace Tovel.Game;

/// <summary>Small operations on nodes, texts and lists that features call all over.</summary>
public static class CommUtil
{
    private static readonly SeededDraws draws = new();

    public static void SetActive(this Component go, bool b) => go.Node.Active = b;

    public static void SetParentActive(this Component go, bool b) => go.Node.Parent!.Active = b;

    public static void SetParent2Active(this Component go, bool b) => go.Node.Parent!.Parent!.Active = b;

    /// <summary>
    /// Alpha alone would leave an unseen node open to input, so all three values change together.
    /// </summary>
    public static void SetVisible(this Node canvasGroup, bool visible)
    {
        canvasGroup.Alpha = visible ? 1 : 0;
        canvasGroup.Interactive = visible;
        canvasGroup.TakesTouches = visible;
    }

    public static void AddListener(this Button btn, Action action) => btn.Click.Add(action);

    public static void DestroyAll(this Node transform) => transform.DestroyChildren();

    public static void DestroyAllIm(this Node? transform)
    {
        // ToList takes a copy first, so the loop does not depend on the child list while children
        // are destroyed, the last one first. A null node gives an empty loop.
        foreach (var child in transform?.Children.Reverse().ToList() ?? [])
            child.DestroyNow();
    }

    /// <summary>
    /// Height over width: 2048 by 1536 gives 1.33 and counts as a pad, 1920 by 1080 gives 1.78 and
    /// does not.
    /// </summary>
    public static bool IsPad() => Screen.Visible.Size.Y / Screen.Visible.Size.X < 1.4f;

    /// <summary>The opaque colour of six hexadecimal digits.</summary>
    public static Colour ConvertColor(string? colorString)
    {
        // Null or empty text falls back to this default colour. Characters after the sixth are
        // ignored, while a leading # makes the check below throw.
        var digits = string.IsNullOrEmpty(colorString) ? "8BA0EF" : colorString;
        if (digits.Length < 6 || !digits[..6].All(char.IsAsciiHexDigit))
            throw new FormatException($"\"{digits}\" is not a colour of the form RRGGBB.");
        return Colour.Parse("#" + digits[..6]);
    }

    /// <summary>Where an answer of several words splits: the lengths "3,4,5" give 3 and 7.</summary>
    public static int[] GetWordSplit(string? word)
    {
        var pieces = (word ?? "").Split(',');
        var sums = new int[pieces.Length];
        for (int i = 0, sum = 0; i < pieces.Length; i++)
        {
            // One piece that is no number voids the whole result; null or empty text ends here
            // too.
            if (!int.TryParse(pieces[i], out var length))
                return [];
            sums[i] = sum += length;
        }
        // The last sum is the full length, not a split, so "3,4,5" turns 3, 7, 12 into 3, 7. A
        // single length of at least 1 is kept: "5" gives 5.
        return sums is [>= 1] ? sums : sums[..^1];
    }

    public static int GetLevelStar(char star) => star is '2' or '3' ? star - '0' : 1;

    /// <summary>1500 gives 1.5K; digits are cut off, not rounded.</summary>
    public static string ShortNum(long num, int digits = 1)
    {
        // Negative numbers also leave here, written in full.
        if (num < 1000)
            return num.ToString();
        var (unit, suffix) = num < 1_000_000 ? (1000, 'K') : num < 1_000_000_000 ? (1_000_000, 'M') : (1_000_000_000, 'B');
        // For 1500 and one digit the step is 1000 / 10 = 100, and the remainder 500 / 100 gives
        // the 5 of 1.5K. Too many digits make the step 0, which must not be divided by.
        var step = unit / (long)Math.Pow(10, digits);
        return $"{num / unit}.{(step == 0 ? 0 : num % unit / step)}{suffix}";
    }

    public static bool ContainsString(string? str, string? other) =>
        str != null && other != null && str.Replace(" ", "").Contains(other.Replace(" ", ""), StringComparison.OrdinalIgnoreCase);

    public static string DateToStr(DateTime date) => date.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    public static string CountDownTime(TimeSpan ts) => ts.Days > 0 ? $"{ts.Days}d:{ts.Hours}h" : $"{ts.Hours:D2}:{ts.Minutes:D2}:{ts.Seconds:D2}";

    public static string GetMonthName(int month) => month is >= 1 and <= 12 ? DateTimeFormatInfo.InvariantInfo.GetMonthName(month) : "";

    /// <summary>
    /// September keeps four letters, SEPT; the other months keep three, such as JAN.
    /// </summary>
    public static string GetAbbreviatedMonthName(int month) =>
        month is >= 1 and <= 12 ? GetMonthName(month)[..(month == 9 ? 4 : 3)].ToUpperInvariant() : "";

    public static DateTime TimeStampToUTCDateTime(long timeStamp) => XUtils.TimeStampToUTCDateTime(timeStamp);

    /// <summary>Also removes the item.</summary>
    public static T RandomOneFromList<T>(List<T> list) => draws.TakeFrom(list);

    /// <summary>
    /// When count reaches the list's length the same list comes back, not a copy, so changing the
    /// result changes the source.
    /// </summary>
    public static List<T> RandomFromList<T>(List<T> list, int count) => draws.Several(list, count);

    public static bool HasCacheText(string fileName) => FileUtils.CheckFileExists(FileUtils.TextPathName, fileName);

    public static string? LoadCacheCard(string fileName)
    {
        try
        {
            return HasCacheText(fileName) ? FileUtils.LoadCacheText(fileName) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Deleting the unreadable file lets a later call find nothing and return null, rather
            // than fail on it again.
            Log.Guard(() => FileUtils.DeleteFile(FileUtils.TextPathName, fileName));
            return null;
        }
    }

    public static void SaveCacheText(string fileName, byte[] text)
    {
        try
        {
            FileUtils.CreateFile(FileUtils.TextPathName, fileName, text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"{fileName} cannot be cached: {error.Message}");
        }
    }
}
