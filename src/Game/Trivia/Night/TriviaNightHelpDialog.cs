/*
 * Fills three labels each time the dialog opens with the coin prizes of the second and third rows
 * and the levels that open those rows and the entry by coins.
 */
namespace Tovel.Game;

/// <summary>The levels that open the rows of the board, and the entry by coins.</summary>
public sealed class TriviaNightHelpDialog : UIWindowBase
{
    public Label des1Text = null!, des2Text = null!, des3Text = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        // The config must be loaded by now, since a null CurConfig throws at the first label.
        var config = Trivia_PVEGameManager.Night.CurConfig!;
        des1Text.Text = $"Unlock {config.row2reward} Coin questions at\r\n{LevelTag(config.row2unlockLevel)}";
        des2Text.Text = $"Unlock {config.row3reward} Coin questions at\r\n{LevelTag(config.row3unlockLevel)}";
        des3Text.Text = $"Unlock the ability to play\r\nTRIVIA NIGHT anytime at\r\n{LevelTag(config.coinEnterStartLevel)}";
    }

    private static string LevelTag(int level) => $"<size=68><color=#81191C>Level</color></size> <size=68><color=#81191C>{level}</color></size>";
}
