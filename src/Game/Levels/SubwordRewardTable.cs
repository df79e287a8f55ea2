namespace Tovel.Game;

/// <summary>The chests of the main line by rising level; the build makes it from the list of worlds.</summary>
public sealed class SubwordRewardTable : BaseSheet<SubwordRewardTable_Data>;

/// <summary>The chest given for completing LevelIndex.</summary>
public sealed class SubwordRewardTable_Data : BaseExcelData
{
    public int LevelIndex;
    public string RewardId = "";
    public int TreasureType;
    public int NextLevelType;
}
