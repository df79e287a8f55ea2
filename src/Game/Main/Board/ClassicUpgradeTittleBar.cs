namespace Tovel.Game;

/// <summary>Names the world and the level.</summary>
public sealed class ClassicUpgradeTittleBar : BaseTittleBar
{
    public Label LevelTittle = null!;
    public Label LevelText = null!;

    /// <summary>Stands in place of <see cref="LevelText"/> on a hard level.</summary>
    public Label HardLevelText = null!;

    public Node[] hardLevelFlags = [];

    public void Init()
    {
        int level = Player.ClassicLevel.Value;
        bool hard = Levels.IsHardLevel(level);
        LevelTittle.Text = Levels.GetClassicWorld(level)?.Name ?? "";
        LevelText.Text = HardLevelText.Text = $"LEVEL {level}";
        LevelText.Node.Active = !hard;
        foreach (var flag in hardLevelFlags)
            flag.Active = hard;
    }
}
