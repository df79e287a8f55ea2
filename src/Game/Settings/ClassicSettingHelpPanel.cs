namespace Tovel.Game;

/// <summary>Explains the switches of the board.</summary>
public sealed class ClassicSettingHelpPanel : UIWindowBase
{
    public void CloseHelp() => Close();
}
