namespace Tovel.Game;

/// <summary>The player's trophies in the header, and the way to the rank lists.</summary>
public sealed class BrainPower : BaseHomeUI
{
    public Label powerText = null!;

    public override void OnEnter()
    {
        powerText.Text = Player.Cup.Value.ToString();
        base.OnEnter();
    }

    public void OnClick()
    {
        if (Player.ClassicLevel.Value <= 0)
            LockNotice.ShowForRanks();
        else if (Player.ClassicLevel.Value < Const.UnlockLevel_wisdomkGui)
            root.SelectTab(HomeRootTab.rank);
        else
            root.OpenFeature(RankEnter.Window);
    }

    protected override void WhenCreated() => Node.Get<Button>()?.Click.Add(OnClick);
}
