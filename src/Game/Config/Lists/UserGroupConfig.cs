namespace Tovel.Game;

/// <summary>From which level the features of events open for paying (1), older (2) and new (3) players.</summary>
[ListFile(PackagedLists.UserGroups)]
public sealed class UserGroupConfig
{
    public int ID;
    public string GroupType = "";
    public string Des = "";
    public int DailySignOpenlevel;
    public int DailySignlevelConfigID;
    public int WordLevelOpenLevel;
    public int WordLevelConfigID;
    public int WordLevelFlyLetterConfigID;
    public int TileLevelOpenLevel;
    public int TileChainedGiftPackOpenLevel;
    public int ChainedGiftPackOpenLevel;
    public int ChainedGiftPackConfigID;
    public int JigsawPuzzleOpenLevel;
}
