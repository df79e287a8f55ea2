namespace Tovel.Game;

/// <summary>What the device knows of the weekly cup, besides the synced period and score.</summary>
public sealed class CupWeeklyData : IData
{
    /// <summary>The last period whose reward the player has had.</summary>
    public int HandledID
    {
        get => Record.GetInt(PrefKeys.Cup_HandledID);
        set => Record.SetInt(PrefKeys.Cup_HandledID, value);
    }

    /// <summary>The running period, as the server last named it in this run.</summary>
    public CupWeeklyRepConfigPacketData RepFastRaceConfigPacketData { get; set; } = new();

    /// <summary>The server has named a period, and has not refused since.</summary>
    public bool ConfigInit { get; set; }
}
