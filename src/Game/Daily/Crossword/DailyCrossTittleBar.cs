using System.Globalization;

namespace Tovel.Game;

/// <summary>Names the day, and leads back to the calendar.</summary>
public sealed class DailyCrossTittleBar : BaseTittleBar
{
    public Label DayText = null!;

    protected override AdManager.InterstitialCallPlace BackPlace => AdManager.InterstitialCallPlace.DailyBack;

    public override bool onBackPressed()
    {
        if (GameManager?.fsmManager is not DailyCrossFsmManager { IsInDisplayState: true } machine)
            return base.onBackPressed();
        machine.Stop();
        DoBack();
        return true;
    }

    protected override void WhenStarted() =>
        DayText.Text = DateTime.TryParseExact(DataManager.ProcessData.newDailyData, "yyyyMMdd", null, DateTimeStyles.None, out var day)
            ? day.ToString("MMMM d, yyyy")
            : "";

    protected override void OnLeaving() => DataManager.ProcessData.DailyBackHome = true;
}
