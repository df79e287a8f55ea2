namespace Tovel.Game;

/// <summary>Reports how a crossword of the shelf went.</summary>
public sealed class CrossGameCollectData : GameCollectData
{
    /// <summary>The level was passed before.</summary>
    public bool IsReplay;

    public override void ReportWin(TimeSpan gameSpendTime) =>
        SendWarehouseRow(Won, (int)gameSpendTime.TotalSeconds, Trophies(levelID), -1);

    public override void ReportOutLevel()
    {
        endTime = Clock.Now;
        SendWarehouseRow(Left, (int)TimeSpent.TotalSeconds, 0, -1);
    }
}
