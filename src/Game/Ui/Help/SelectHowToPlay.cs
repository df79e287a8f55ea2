namespace Tovel.Game;

/// <summary>A chooser of help pages, of which only the rules exist.</summary>
public sealed class SelectHowToPlay : UIWindowBase
{
    public void OpenHowToPlayDialog() => UIManager.OpenUIAsync("HowToPlayDialog.prefab");

    public void OpenSpecialLevelDialog() { }

    public void OpenBonusWorldDialog() { }
}
