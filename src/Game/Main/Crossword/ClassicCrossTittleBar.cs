namespace Tovel.Game;

/// <summary>Names the level, and its theme once that has been announced.</summary>
public sealed class ClassicCrossTittleBar : BaseTittleBar
{
    public Label LevelTittle = null!, ThemeText = null!;

    public void Init()
    {
        LevelTittle.Text = $"Level {Player.ClassicLevel.Value}";
        ThemeText.Node.Active = false;
    }

    public void ShowLevelTheme(string theme)
    {
        ThemeText.Text = theme;
        ThemeText.Node.Active = true;
    }
}
