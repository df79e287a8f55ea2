using Framework;

namespace Tovel.Game;

// The event's word levels.
public sealed partial class ChristmasSystem
{
    public const int LevelIdPrefixMode0 = 330240;
    public const int LevelIdPrefixMode1 = 330260;

    private const int LevelsOfAMode = 40;

    /// <summary>What flies from a won level to the track, by mode.</summary>
    public static readonly IReadOnlyList<string> Prefabs = ["ActivityCollectedItem.prefab", "SummerMode1Collected2025.prefab"];

    private int m_maxCollectedMode0Count;
    private int m_maxCollectedMode1Count;
    private bool m_maxCollectedInit;

    public ObjectPrefData<AddStickInfo?> addMode0CollectedInfo { get; } = new("CommonActivity.AddMode0CollectedInfo", null);

    public ObjectPrefData<AddStickInfo?> addMode1CollectedInfo { get; } = new("CommonActivity.AddMode1CollectedInfo", null);

    public BoolPrefData IsUnlockOtherMode { get; } = new("CommonActivity.IsUnlockOtherMode");

    public BoolPrefData HasShowAllLevels { get; } = new("CommonActivity.HasShowAllLevels");

    /// <summary>The ids of the levels with a saved board, between commas.</summary>
    public StringPrefData recordKeys { get; } = new("spring_recent_records");

    public IReadOnlyList<WordLevelMode> m_modeList { get; } = [WordLevelMode.Mode0];

    public Dictionary<string, ClassicCrossLevel> m_springLevelCache { get; } = [];

    public WordLevelMode CurLevelModeType { get; set; }

    public Dictionary<string, bool> LevelStatusDic => GeneralData.Value.LevelStatusDic;

    public List<MarketingActivitiesWordLevelRewardConfig> LevelWordConfigs =>
        ConfigMgr.GetAll<MarketingActivitiesWordLevelRewardConfig>()?.FindAll(row => row.ConfigID == ConfigMgr.CurUserGroupConfig?.WordLevelConfigID)
        ?? [];

    public int GetMaxCollectedCount(WordLevelMode mode) => mode switch
    {
        WordLevelMode.Mode0 => m_maxCollectedMode0Count,
        WordLevelMode.Mode1 => m_maxCollectedMode1Count,
        _ => 0,
    };

    public void ResetActivityLevelData()
    {
        foreach (var note in (ObjectPrefData<AddStickInfo?>[])[addMode0CollectedInfo, addMode1CollectedInfo])
        {
            note.Value?.Clear();
            note.Save();
        }
        IsUnlockOtherMode.Value = false;
        HasShowAllLevels.Value = false;
        for (int level = 1; level <= LevelsOfAMode; level++)
            new BoolPrefData($"fiveyear_level_{LevelIdPrefixMode0 + level}").Value = false;
    }

    // Only for an event that is switched on: asking for the rows settles the player's group.
    private void CountCollectablesOnce()
    {
        if (!IsOpen || m_maxCollectedInit)
            return;
        var rows = LevelWordConfigs;
        m_maxCollectedMode0Count = rows.Where(row => row.ModeType == (int)WordLevelMode.Mode0).Sum(row => row.PumpkinToCollect);
        m_maxCollectedMode1Count = rows.Where(row => row.ModeType == (int)WordLevelMode.Mode1).Sum(row => row.PumpkinToCollect);
        m_maxCollectedInit = true;
    }
}
