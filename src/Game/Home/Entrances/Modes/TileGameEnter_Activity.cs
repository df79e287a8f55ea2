namespace Tovel.Game;

/// <summary>The entrance to the tile levels of a seasonal event.</summary>
public sealed class TileGameEnter_Activity : BaseEntranceBtn
{
    public Node LevelLimitObj = null!;
    public CountDownTimer countdown = null!;

    public override void OnEnter()
    {
        base.OnEnter();
        TileEntry.Prepare();
        Refresh();
    }

    public override void Refresh()
    {
        var policy = MarketingActivityControl.CurrentManager;
        ShowFor(TileEntry.EventWindow, policy?.IsSystemOpen(MarketingRelativeSystem.Tile) == true);
        LevelLimitObj.Active = policy?.IsSystemLevelReady(MarketingRelativeSystem.Tile) != true;
        if (Node.Active)
            countdown.SetTimer(MarketingActivityControl.CurrentConfig.EndTimeStamp, "{0}", () => Node.Active = false);
    }

    public void OnClick()
    {
        if (LevelLimitObj.Active)
            UIManager.OpenUIAsync("TriviaNotice.prefab", null, ConfigMgr.CurUserGroupConfig.TileLevelOpenLevel);
        else
            TileEntry.Open(TileGameMode.Activity);
    }

    protected override void WhenCreated()
    {
        OnEnter();
        SpringActivityManager.OnConfigChangeEvent += ConfigChanged;
    }

    protected override void WhenDestroyed() => SpringActivityManager.OnConfigChangeEvent -= ConfigChanged;

    private void ConfigChanged(object? config) => Refresh();
}
