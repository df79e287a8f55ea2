namespace Tovel.Game;

/// <summary>Names the event and the level, and leads back to the event's levels.</summary>
public sealed class SpringCrossTittleBar : BaseTittleBar
{
    public Label LevelText = null!;

    protected override AdManager.InterstitialCallPlace BackPlace => AdManager.InterstitialCallPlace.DailyBack;

    public void Show(int level) => LevelText.Text = $"Level {level}";

    protected override void OnLeaving() => DataManager.ProcessData.SpringCrossWin = true;
}
