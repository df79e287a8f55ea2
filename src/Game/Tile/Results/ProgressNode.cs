namespace Tovel.Game;

/// <summary>A level on the short track around a lost one.</summary>
public sealed class ProgressNode : Component
{
    public Panel face = null!;
    public Label levelText = null!;

    /// <summary>The flag of the checkpoint, to which a loss leads back.</summary>
    public Node flag = null!;

    /// <summary>The way from the level before.</summary>
    public Panel? way;

    /// <summary>Levels beyond the ends of the line aren't there. Those from the checkpoint to the lost one are in danger.</summary>
    public void Show(int level, int lost)
    {
        Node.Active = level >= TileGameManager.BeginLevelId && level <= TileGameManager.EndLevelId;
        levelText.Text = $"{level}";
        int checkpoint = TileGameManager.CurCheckLevel;
        flag.Active = level == checkpoint;
        face.Hue = level > lost ? "plain" : level > checkpoint ? "coral" : "sun";
        way?.Node.Active = level > TileGameManager.BeginLevelId;
    }
}
