namespace Tovel.Game;

/// <summary>The levels of the tile game.</summary>
public sealed class TileLevelConfig : BaseSheet<TileLevelConfig_Data>;

/// <summary>A level's rewards and its look on the map.</summary>
[ListFile("android_marketingactivitiestilelevelconfig_default.json")]
public sealed class TileLevelConfig_Data : BaseExcelData
{
    public int Id;
    public string LevelReward = "";
    public int Checkpoint;
    public string CheckpointReward = "";
    public int HardMark;
    public string Chessboard = "";
    public int Scale;
    public int ReplayCoin;

    /// <summary>The level's number in the event line, whose rows come from a JSON list.</summary>
    [NotAColumn] public int LevelID;
}
