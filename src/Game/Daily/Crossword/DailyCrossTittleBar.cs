using System.Globalization;

namespace Tovel.Game;

/// <summary>Names the day, and leads back to the calendar.</summary>
public sealed class DailyCrossTittleBar : DailyTittleBar
{
    /// <summary>A theme stands beside the day.</summary>
    public void Show(string day, string? theme)
    {
        var date = DateTime.ParseExact(day, "yyyyMMdd", CultureInfo.InvariantCulture);
        DayText.Text = theme == null ? $"{date:MMMM d, yyyy}" : $"{date:MMMM d} · {theme}";
    }
}
