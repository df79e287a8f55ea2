namespace Tovel.Game;

/// <summary>What the device knows of the weekly cup, besides the synced period and score.</summary>
public sealed class CupWeeklyData : IData
{
    private const string SeenPeriodKey = "Cup_SeenPeriod", SeenPlaceKey = "Cup_SeenPlace";

    /// <summary>The last period whose reward the player has had.</summary>
    public int HandledID
    {
        get => Record.GetInt(PrefKeys.Cup_HandledID);
        set => Record.SetInt(PrefKeys.Cup_HandledID, value);
    }

    /// <summary>The place at which the player last saw himself in the running period; 0 for none.</summary>
    public int SeenPlace
    {
        get => Record.GetInt(SeenPeriodKey) == Player.cupMonID.Value ? Record.GetInt(SeenPlaceKey) : 0;
        set
        {
            Record.SetInt(SeenPeriodKey, Player.cupMonID.Value);
            Record.SetInt(SeenPlaceKey, value);
        }
    }

    /// <summary>The running period, as the server last named it in this run.</summary>
    public CupWeeklyRepConfigPacketData RepFastRaceConfigPacketData { get; set; } = new();

    /// <summary>The server has named a period, and has not refused since.</summary>
    public bool ConfigInit { get; set; }
}
