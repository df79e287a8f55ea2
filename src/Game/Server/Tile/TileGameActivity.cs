using System.Globalization;

namespace Tovel.Game;

/// <summary>A period in which the tile game is open, by the server's clock.</summary>
public sealed class TileGameActivity(TileOpenConfig_Data row)
{
    public TileOpenConfig_Data TileOpenConfig { get; } = row;

    public int Id => TileOpenConfig.Id;

    public DateTime StartTime { get; } = Moment(row.OpenTime);

    public DateTime EndTime { get; } = Moment(row.EndTime);

    public bool IsEnd => ServerTime > EndTime;

    public bool IsInStartupTime => StartTime <= ServerTime && ServerTime < EndTime;

    private static DateTime Moment(string text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out var moment) ? moment : default;
}
