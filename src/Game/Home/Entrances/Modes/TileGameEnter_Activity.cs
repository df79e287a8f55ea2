/*
 * Offers the tile levels of the seasonal event, with a lock and a countdown to the event's end.
 * Refresh decides visibility by whether the event's tile part is open, and the lock separately by
 * IsReached, so the entrance can be seen while still locked. It runs at creation, on each entry
 * and whenever the event's configuration changes.
 */
using Framework;
using Game.Activity;

namespace Tovel.Game;

/// <summary>The entrance to the tile levels of a seasonal event.</summary>
public sealed class TileGameEnter_Activity : BaseEntranceBtn
{
    public Node LevelLimitObj = null!;
    public CountDownTimer countdown = null!;

    /// <summary>The level at which the tile game opens, its event line with it.</summary>
    public int opensAt;

    /// <summary>
    /// Needs both the remote switch and the player's level; either one missing keeps the lock on.
    /// </summary>
    private static bool IsReached => FireBaseSDK.GetConfig("TileLevel_IsOpen").BooleanValue
        && MarketingActivityControl.Instance.IsSystemLevelReady(MarketingRelativeSystem.Tile);

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        ShowFor(TileEntry.EventWindow, MarketingActivityControl.IsSystemOpen(MarketingRelativeSystem.Tile));
        LevelLimitObj.Active = !IsReached;
        // The timer starts only for a visible entrance, and hides it when the time is up, without
        // waiting for another Refresh.
        if (Node.Active)
            countdown.SetTimer(MarketingActivityControl.EndTimeStamp, "{0}", () => Node.Active = false);
    }

    public void OnClick()
    {
        if (!IsReached)
            LockNotice.Show($"LEVEL  {opensAt}", Node.Get<EntrancePlace>()!.emblem);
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
