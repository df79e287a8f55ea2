namespace Tovel.Game;

/// <summary>What a tab shows while its feature is not open: how far the way is.</summary>
public sealed class ClosedTabPage : TabPage
{
    public int opensAtLevel;

    /// <summary>The start of the heading, such as "Events open".</summary>
    public string opens = "";

    /// <summary>The start of the heading for a player who has the level already, such as "Events are".</summary>
    public string comes = "";

    public Label Heading = null!;
    public Label Distance = null!;
    public Slider Way = null!;

    public override void OnEnter()
    {
        int level = Player.ClassicLevel.Value;
        int toGo = opensAtLevel - level;
        Heading.Text = toGo > 0 ? $"{opens}\nat level {opensAtLevel}" : $"{comes}\ncoming soon";
        Distance.Text = toGo switch
        {
            > 1 => $"{toGo} levels to go",
            1 => "1 level to go",
            _ => "In a later update",
        };
        Way.Value = Math.Min(1, (float)level / opensAtLevel);
        base.OnEnter();
    }
}
