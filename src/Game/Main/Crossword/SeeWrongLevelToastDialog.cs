/*
 * Shows the theme when opened and closes by button or timer, whichever comes first; OnClose then
 * passes the shown text to the title bar, if the game still exists, and runs the caller's
 * follow-up.
 */
namespace Tovel.Game;

/// <summary>Announces the theme of a crossword for two seconds. Its arguments are the game's manager, and what follows.</summary>
public sealed class SeeWrongLevelToastDialog : UIWindowBase
{
    private const float Seconds = 2;

    public Label desText = null!;
    public Button closeBtn = null!;

    private ClassicCrossGameManager gameManager = null!;
    private Action? onClose;
    private Routine? closing;

    public override void OnOpen()
    {
        base.OnOpen();
        gameManager = Arg<ClassicCrossGameManager>(0)!;
        onClose = Arg<Action>(1);
        desText.Text = gameManager?.GetLevel()?.Theme ?? "";
        closeBtn.Click.Clear();
        closeBtn.Click.Add(() => Close());
        closing = After(Seconds, () => Close());
        PlaySound("CrossThemeOpen.wav");
    }

    public override void Close()
    {
        // Closing by the button leaves the timer pending, so it is stopped here before it can call
        // Close again.
        closing?.Stop();
        base.Close();
    }

    public override void OnClose()
    {
        if (gameManager.Exists())
            gameManager.GetEntity<ClassicCrossTittleBar>()?.ShowLevelTheme(desText.Text);
        onClose?.Invoke();
        base.OnClose();
    }
}
