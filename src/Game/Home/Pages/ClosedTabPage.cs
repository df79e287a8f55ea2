namespace Tovel.Game;

/// <summary>What a tab shows while its feature is not open: how far the way is, and the button that leads on.</summary>
public sealed class ClosedTabPage : BaseHomeUI
{
    public int opensAtLevel;

    /// <summary>The start of the heading, such as "Events open".</summary>
    public string opens = "";

    /// <summary>The start of the heading for a player who has the level already, such as "Events are".</summary>
    public string comes = "";

    public Label Heading = null!;
    public Label Distance = null!;
    public Slider Way = null!;
    public Label PlayText = null!;

    private bool leftForLevel;

    public void Play()
    {
        leftForLevel = true;
        root.GetHomeUi<LevelPlayButton>()?.ClickLevelButton();
    }

    // What a level earned is shown on the home tab, so that is where the player comes back.
    public override void OnShow()
    {
        base.OnShow();
        if (leftForLevel)
            root.SelectTab(HomeRootTab.home);
    }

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
        PlayText.Text = $"LEVEL {level}";
        Node.Active = true;
        base.OnEnter();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        leftForLevel = false;
        Node.Active = false;
    }
}
