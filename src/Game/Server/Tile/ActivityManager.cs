/*
 * Keeps at most one tile game period running and tells listeners when it opens or closes.
 * Initialize loads the periods and opens the first that covers the server's time; each OnTimer
 * call then closes an ended one and looks for the next. ShutDown also empties the list, so nothing
 * reopens until Initialize runs again.
 */
namespace Tovel.Game;

/// <summary>Says whether the tile game is open, by its sheet of periods.</summary>
public sealed class ActivityManager
{
    private const int BeforeFirstLevel = 24;

    private List<TileOpenConfig_Data> periods = [];

    public static ActivityManager Instance { get; } = new();

    public event Action<ActivityType, TileGameActivity>? OpenActivityEvent;
    public event Action<ActivityType, int>? CloseActivityEvent;

    /// <summary>The running activity.</summary>
    public TileGameActivity? TileGameActivity { get; private set; }

    public void Initialize()
    {
        periods = PreLoadManager.GetPreLoadConfig<TileOpenConfig>("TileOpenConfig_Tile.asset")?.dataList ?? [];
        TryOpenTileGameActivity();
    }

    /// <summary>
    /// Level and remote switch gate only this answer; a period opens and raises its event without
    /// them. Level 24 fails, 25 passes.
    /// </summary>
    public bool IsTileGameActivityActive() =>
        Player.ClassicLevel.Value > BeforeFirstLevel && FireBaseSDK.GetConfig("TileLevel_IsOpen").BooleanValue && TileGameActivity != null;

    public void TryOpenTileGameActivity()
    {
        if (TileGameActivity != null)
            return;
        // Where periods overlap, the earlier row wins.
        TileGameActivity = periods.Select(row => new TileGameActivity(row)).FirstOrDefault(activity => activity.IsInStartupTime);
        if (TileGameActivity != null)
            OpenActivityEvent?.Invoke(ActivityType.TileGame, TileGameActivity);
    }

    public void TryCloseTileGameActivity()
    {
        if (TileGameActivity is { IsEnd: true })
            CloseTileGameActivity();
    }

    public void CloseTileGameActivity()
    {
        if (TileGameActivity is not { } closing)
            return;
        // Cleared before the event, so listeners find no running activity and a nested close
        // returns at once.
        TileGameActivity = null;
        CloseActivityEvent?.Invoke(ActivityType.TileGame, closing.Id);
    }

    public void OnTimer()
    {
        // Closing first lets a period that follows directly open in the same call.
        TryCloseTileGameActivity();
        TryOpenTileGameActivity();
    }

    public void ShutDown()
    {
        CloseTileGameActivity();
        periods = [];
    }
}

/// <summary>What an activity manager can open.</summary>
public enum ActivityType { None, Butterfly, TileGame }
