using Framework;
using Game.Activity;

namespace Tovel.Game;

/// <summary>The entrance to the tile levels of a seasonal event.</summary>
public sealed class TileGameEnter_Activity : BaseEntranceBtn
{
    public Node LevelLimitObj = null!;
    public CountDownTimer countdown = null!;

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        var policy = MarketingActivityControl.Instance;
        ShowFor(TileEntry.EventWindow, policy.IsSystemOpen(MarketingRelativeSystem.Tile));
        LevelLimitObj.Active = !policy.IsSystemLevelReady(MarketingRelativeSystem.Tile);
        if (Node.Active)
            countdown.SetTimer(XUtils.UTCDateTimeToTimeStamp(MarketingActivityControl.CurrentConfig.EndTime), "{0}", () => Node.Active = false);
    }

    public void OnClick()
    {
        if (LevelLimitObj.Active)
            UIManager.OpenUIAsync("TriviaNotice.prefab", null, ConfigMgr.CurUserGroupConfig?.TileLevelOpenLevel);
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
