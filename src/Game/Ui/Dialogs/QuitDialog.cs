namespace Tovel.Game;

/// <summary>Asks whether to leave the game.</summary>
public sealed class QuitDialog : UIWindowBase
{
    public void OnQuit() => Stage.RequestQuit();
}
