namespace Tovel.Game;

/// <summary>Gives the player some minutes in which every word earns two stars.</summary>
public sealed class FastRaceDoubleStarDialog : UIWindowBase
{
    public Label doubleStarTimes = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        doubleStarTimes.Text = TournamentBar.TimeText(DataManager.FastRaceData.GetMaxTime());
    }

    public void OK()
    {
        if (!ResponseClick)
            return;
        DataManager.FastRaceData.StartTodayDoubleStar();
        Close();
    }

    // It is a gift, not a question: whoever sends it away would only be offered it again.
    public override void CloseByBackPress() => OK();
}
