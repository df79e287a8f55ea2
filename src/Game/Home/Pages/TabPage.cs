namespace Tovel.Game;

/// <summary>
/// A tab with a way on to the next level, and a scenery of its own. That fills the window, so it is shown only while the tab is in front.
/// </summary>
public class TabPage : BaseHomeUI
{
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
        PlayText.Text = $"LEVEL {Player.ClassicLevel.Value}";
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
