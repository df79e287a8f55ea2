using System.Globalization;

namespace Tovel.Game;

/// <summary>Names the day, and leads back to the calendar.</summary>
public sealed class DailyCrossTittleBar : BaseTittleBar
{
    public Label DayText = null!;

    protected override AdManager.InterstitialCallPlace BackPlace => AdManager.InterstitialCallPlace.DailyBack;

    /// <summary>A theme stands beside the day.</summary>
    public void Show(string day, string? theme)
    {
        var date = DateTime.ParseExact(day, "yyyyMMdd", CultureInfo.InvariantCulture);
        DayText.Text = theme == null ? $"{date:MMMM d, yyyy}" : $"{date:MMMM d} · {theme}";
    }

    protected override void OnLeaving() => DataManager.ProcessData.DailyBackHome = true;
}
