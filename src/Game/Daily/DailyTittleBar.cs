namespace Tovel.Game;

/// <summary>Names the day's topics, and leads back to the window of the month.</summary>
public class DailyTittleBar : BaseTittleBar
{
    public Label DayText = null!;

    protected override AdManager.InterstitialCallPlace BackPlace => AdManager.InterstitialCallPlace.DailyBack;

    public void Show(List<int> topics) => DayText.Text = string.Join(" · ", topics.Select(AppEngine.GetSystem<WordCategorySystem>().GetCategoryName));

    protected override void OnLeaving() => DataManager.ProcessData.DailyBackHome = true;
}
