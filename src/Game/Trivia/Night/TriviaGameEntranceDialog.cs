using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Tells a player without a ticket how many main levels bring the next one, and leads there.</summary>
public sealed class TriviaGameEntranceDialog : UIWindowBase
{
    public Label desText = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        desText.Text = $"Play another {LevelsToNextTicket()} main levels\r\n to get a Trivia Night ticket!";
    }

    /// <summary>To the end of the package that completes the ticket; the main line's last package ends all counting.</summary>
    public static int LevelsToNextTicket()
    {
        var night = Trivia_PVEGameManager.Night;
        int level = Player.ClassicLevel.Value, end = level;
        int missing = Math.Max(1, night.GetRewardTicketInterval(level) - night.BlogTimes);
        for (int i = 0; i < missing && Levels.GetClassicPackage(i == 0 ? level : end + 1) is { } package; i++)
            end = package.EndLevelIndex;
        return end - level + 1;
    }

    public void PlayClassic()
    {
        if (!ResponseClick)
            return;
        Close();
        WinExit.ToNextLevel(() => { });
    }
}
