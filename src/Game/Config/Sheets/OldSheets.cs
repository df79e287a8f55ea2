/*
 * Declares typed tables whose rows are filled by column name. Each sheet class ties a row type to
 * BaseSheet, which holds the rows in dataList in file order; each row class adds its public fields
 * to the inherited ID. BaseExcelData.Init walks those fields and converts the cell of the same
 * name to the field's type, so a field without a matching column makes the row fail. Only
 * TagHardLevel adds a lookup of its own.
 */
namespace Tovel.Game;

// Sheets that the workbook still exports, and that no feature reads any more.

public sealed class CMRewardspool : BaseSheet<CMRewardspool_Data>;

/// <summary>
/// ColumnsOf takes ID and the public instance fields declared in the row class itself, here five
/// columns in all. A field moved to a shared base class between this one and BaseExcelData would no
/// longer be filled.
/// </summary>
public sealed class CMRewardspool_Data : BaseExcelData
{
    public int Weight, ShowStatus, Order;
    public string WordwheelID = "";
}

public sealed class ClawMachine : BaseSheet<ClawMachine_Data>;

public sealed class ClawMachine_Data : BaseExcelData
{
    public int ClawmachineID, CoinID, CoinNum;
    /// <summary>
    /// Dates stay text: Init only copies them, so a malformed one goes unnoticed at loading.
    /// </summary>
    public string UIResource = "", RewardspoolName = "", StartDate = "", EndDate = "";
}

public sealed class CommConfig : BaseSheet<CommConfig_Data>;

public sealed class CommConfig_Data : BaseExcelData
{
    public int BeeUseMax, ThemeWordGuideCardIndex;
}

public sealed class DailyChallengeConfig : BaseSheet<DailyChallengeConfig_Data>;

public sealed class DailyChallengeConfig_Data : BaseExcelData
{
    public string levelStar = "", rewardStar = "", rewardCoin = "";
}

public sealed class DollCoin : BaseSheet<DollCoin_Data>;

public sealed class DollCoin_Data : BaseExcelData
{
    public string Name = "", Res = "", TargetID = "", StartTime = "", EndTime = "";
}

public sealed class EventLocalData : BaseSheet<EventLocalData_Data>;

public sealed class EventLocalData_Data : BaseExcelData
{
    /// <summary>
    /// Init throws on a cell that doesn't convert to a whole number, empty text included; it
    /// doesn't fall back to 0.
    /// </summary>
    public int ConfigVersion, ActivityGroup, ActivityId, TimeType, Countdown, ActivityType, Priority, ShowHome, Settlement;
    public string PrefabName = "", PrefabSmallName = "", Config = "";
}

public sealed class HintConfig : BaseSheet<HintConfig_Data>;

public sealed class HintConfig_Data : BaseExcelData
{
    public int Hint1, Hint2, Hint3, DefaultCurrency;
}

public sealed class Inventory : BaseSheet<Inventory_Data>;

public sealed class Inventory_Data : BaseExcelData
{
    public int ItemType, ItemID, Order;
    public string Name = "", StartTime = "", EndTime = "", Prefab = "";
}

public sealed class LanguageConfig : BaseSheet<LanguageConfig_Data>;

public sealed class LanguageConfig_Data : BaseExcelData
{
    /// <summary>
    /// LanguageManager.Get searches its own dictionary, not these rows.
    /// </summary>
    public string LanguageKey = "", Content = "";
}

public sealed class MapConfig : BaseSheet<MapConfig_Data>;

/// <summary>
/// The inherited ID is text, whereas MapConfigData declares a whole number as its ID.
/// </summary>
public sealed class MapConfig_Data : BaseExcelData
{
    public int WorldIndex, SubWorldIndex, CellType, LevelCount;
    public string WorldName = "", PanColor = "", LevelColorIn = "", LevelColorOut = "", SubwordReward = "";
}

public sealed class PlayerLevel : BaseSheet<PlayerLevel_Data>;

public sealed class PlayerLevel_Data : BaseExcelData
{
    public int Exp;
}

public sealed class RewardIconConfig : BaseSheet<RewardIconConfig_Data>;

public sealed class RewardIconConfig_Data : BaseExcelData
{
    public int preview, product1num, product2num, product3num;
    /// <summary>
    /// The spelling and case of each name, Tittle included, are what Init looks up, so a rename
    /// must go together with the column's header.
    /// </summary>
    public string des = "", Tittle = "", prefabName = "", spriteName = "", boxtype = "", product1type = "", product1id = "",
        product2type = "", product2id = "", product3type = "", product3id = "";
}

/// <summary>
/// Both ends of a range count, and the first fitting row in file order wins where ranges overlap.
/// With a row for layer 2, levels 10 to 20 and PosMode 3, level 20 gives 3 and level 21 gives 1. A
/// fitting row's PosMode of 0 is returned as 0, since the fallback covers only a missing row.
/// </summary>
public sealed class TagHardLevel : BaseSheet<TagHardLevel_Data>
{
    /// <summary>1 where no row is about the level.</summary>
    public int GetLevelPosMode(int layer, int level) =>
        dataList.Find(row => row.Layer == layer && row.StartLevel <= level && level <= row.EndLevel)?.PosMode ?? 1;
}

public sealed class TagHardLevel_Data : BaseExcelData
{
    public int Layer, StartLevel, EndLevel, PosMode;
}

public sealed class Tickets : BaseSheet<Tickets_Data>;

public sealed class Tickets_Data : BaseExcelData
{
    public string Name = "", Res = "", TargetID = "", StartTime = "", EndTime = "";
}

public sealed class WordBG : BaseSheet<WordBG_Data>;

public sealed class WordBG_Data : BaseExcelData
{
    public int Rarity, Order, LocalRes;
    public string Name = "", Descrip = "", Thumb = "", BigImg = "", Prefab = "";
}

public sealed class WordHeadFrame : BaseSheet<WordHeadFrame_Data>;

public sealed class WordHeadFrame_Data : BaseExcelData
{
    public int Order, LocalRes;
    public string Name = "", Descrip = "", Thumb = "", UIRes = "";
}

public sealed class WordMasterTheme : BaseSheet<WordMasterTheme_Data>;

public sealed class WordMasterTheme_Data : BaseExcelData
{
    /// <summary>
    /// Fields are grouped by type; their order needn't follow the sheet's, because Init goes by
    /// name.
    /// </summary>
    public int Order, OpenStar, Reward1Count, Reward2Count, Reward3Count, SubCounts, Sub1RewardCount, Sub2Count, Sub3Count, Sub4Count,
        Sub5Count, LocalRes;
    public string Name = "", Descrip = "", SmallIcon = "", Logo = "", ThemeBG = "", SubThemeBG = "", Reward1 = "", Reward2 = "",
        Reward3 = "", StartTime = "", EndTime = "", Sub1Master = "", Sub1Reward = "", Sub2Master = "", Sub2Reward = "", Sub3Master = "",
        Sub3Reward = "", Sub4Master = "", Sub4Reward = "", Sub5Master = "", Sub5Reward = "";
}

public sealed class WordMaster : BaseSheet<WordMaster_Data>;

public sealed class WordMaster_Data : BaseExcelData
{
    /// <summary>
    /// Theme_Id is a number but every row's ID is text, so comparing the two needs a conversion.
    /// </summary>
    public int Theme_Id, Star, Order, LocalRes;
    public string Name = "", Descrip = "", Thumb = "", Resource = "", Ani1 = "", Ani2 = "";
}

public sealed class WordWordDisk : BaseSheet<WordWordDisk_Data>;

public sealed class WordWordDisk_Data : BaseExcelData
{
    public int Group, Level, Levelup_Id, Levelup_Count, LocalRes;
    public string Name = "", Descrip = "", UIRes = "", Anim = "", small = "";
}
