/*
 * Turns numbers and dates into culture-independent text and back, and reads objects from JSON,
 * giving the caller's fallback instead of an exception when the text is missing or malformed.
 */
using System.Globalization;

namespace Tovel.Game;

/// <summary>The text forms of stored numbers, dates and objects, which read the same on every device.</summary>
public static class StoredText
{
    public static string Of(double number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Keeps whole seconds only: fractions and the date's kind are lost, so a date read back can
    /// differ slightly from the one written.
    /// </summary>
    public static string Of(DateTime date) => date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>
    /// Float style allows no thousands separators, so "1.5" gives 1.5 while "1,5" gives the
    /// fallback and not 15.
    /// </summary>
    public static double ToDouble(string? text, double fallback) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : fallback;

    public static DateTime ToDate(string? text, DateTime fallback) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : fallback;

    public static T ToObject<T>(string key, string? text, T fallback)
    {
        if (string.IsNullOrEmpty(text))
            return fallback;
        try
        {
            return Json.Read(text, typeof(T)) is T read ? read : fallback;
        }
        catch (Exception error)
        {
            Log.Warning($"The stored value \"{key}\" is no {typeof(T).Name} ({error.GetType().Name}); its default is used.");
            return fallback;
        }
    }
}
