using Framework;
using Zumbrile;

namespace Tovel.Game;

/// <summary>An event's line of logic pages: who may play it, which pages are won, and which of those have been counted on its track.</summary>
public sealed class ActivityLogicSystem : IEventLine
{
    public const int GetOpenLevel = 6;

    private const int LevelIdPrefixMode0 = 10000240, LevelIdPrefixMode1 = 10000280;
    private const int OpeningMainLevel = 30;

    /// <summary>What flies from a won page to the track, by mode.</summary>
    public static readonly IReadOnlyList<string> Prefabs = ["ActivityLogicCollectedItem.prefab", "LogicCollectedMode1_Spring2025.prefab"];

    private readonly ObjectPrefData<Dictionary<int, ActivityLogicLevelInfo>> levelInfoDict = new("LocalData.ActivityLogic.LevelInfoDictionary", []);

    public BoolPrefData IsUnlockOtherMode { get; } = new("LocalData.ActivityLogic.IsUnlockOtherMode");

    public DatePrefData LastPopupTime { get; } = new("LocalData.ActivityLogic.LastPopupTime");

    public BoolPrefData HasShowAllLevels { get; } = new("LocalData.ActivityLogic.HasShowAllLevels");

    public WordLevelMode CurLevelModeType { get; set; }

    public bool IsOpen => true;

    public bool ReachOpenLevel =>
        Player.LogicCurLevel.Value >= GetOpenLevel && SystemManager.ThemedPuzzleSystem.GetCompleteLevelsCount() >= OpeningMainLevel;

    /// <summary>Whether the line is due to show itself again: two calendar days after the last time.</summary>
    public bool CanPopup => MarketingActivityControl.IsSystemOpenAndLevelReady(MarketingRelativeSystem.Logic)
        && (DateMgr.Now.Date - LastPopupTime.Value.Date).TotalDays > 1;

    public WordLevelMode GetCurrentLevelMode => IsUnlockOtherMode.Value ? WordLevelMode.Mode1 : WordLevelMode.Mode0;

    public static int LevelIdPrefix(WordLevelMode mode) => mode switch
    {
        WordLevelMode.Mode0 => LevelIdPrefixMode0,
        WordLevelMode.Mode1 => LevelIdPrefixMode1,
        _ => 0,
    };

    /// <summary>The page that stands behind a level of the first part: each event begins at another place of the same forty.</summary>
    public static int PageOf(int levelId)
    {
        int place = levelId - LevelIdPrefixMode0 - 1;
        return place is < 0 or >= EventTrack.Levels
            ? levelId
            : LevelIdPrefixMode0 + 1 + (place + MarketingActivityControl.Instance.FirstLogicPage) % EventTrack.Levels;
    }

    /// <summary>The key under which a half-solved page is kept.</summary>
    public static string ProgressKey(int levelId) => $"LocalData.Logic.LevelProgress.Level_{levelId}";

    /// <summary>Whether a level was ever entered.</summary>
    public static BoolPrefData IsBegun(int levelId) => new($"fiveyear_logiclevel_{levelId}");

    public List<MarketingActivitiesLogicLevelRewardConfig> GetLevelRewardConfigs(WordLevelMode mode) =>
        ConfigMgr.GetAll<MarketingActivitiesLogicLevelRewardConfig>()
            ?.FindAll(row => row.ConfigID == ConfigMgr.CurUserGroupConfig?.WordLevelConfigID && row.ModeType == (int)mode) ?? [];

    public IReadOnlyList<EventLevelRewardRow> StepsOf(WordLevelMode mode) => GetLevelRewardConfigs(mode);

    public ActivityLogicLevelStatus GetLevelStatus(int levelId) =>
        levelInfoDict.Value.GetValueOrDefault(levelId)?.LevelStatus ?? ActivityLogicLevelStatus.InProgress;

    public void SetLevelStatusDic(int levelId, WordLevelMode mode, ActivityLogicLevelStatus status)
    {
        if (levelInfoDict.Value.TryGetValue(levelId, out var known))
            known.LevelStatus = status;
        else
            levelInfoDict.Value[levelId] = new() { LevelId = levelId, LevelMode = mode, LevelStatus = status };
        levelInfoDict.Save();
    }

    public void OnFinishGame(int levelId)
    {
        levelInfoDict.Value[levelId] =
            new() { LevelId = levelId, LevelMode = CurLevelModeType, LevelStatus = ActivityLogicLevelStatus.CompletedNotClaimed };
        levelInfoDict.Save();
    }

    /// <summary>The levels that were won since the track was last shown.</summary>
    public List<ActivityLogicLevelInfo> GetCompletedNotClaimedLevels(WordLevelMode mode) =>
        [.. WithStatus(ActivityLogicLevelStatus.CompletedNotClaimed, mode).OrderBy(level => level.LevelId)];

    public int GetCurCollectedCount(WordLevelMode mode) => WithStatus(ActivityLogicLevelStatus.CompletedAndClaimed, mode).Count();

    public bool CheckCanAdd(WordLevelMode mode) => GetCurCollectedCount(mode) < this.GetMaxCollectedCount(mode);

    /// <summary>-1 when all are won.</summary>
    public int GetFirstUnCompletedLevelId(WordLevelMode mode)
    {
        int prefix = LevelIdPrefix(mode);
        if (prefix == 0)
            throw new ArgumentOutOfRangeException(nameof(mode), $"Invalid mode {mode}");
        int number = Enumerable.Range(1, EventTrack.Levels).FirstOrDefault(number => GetLevelStatus(prefix + number) == ActivityLogicLevelStatus.InProgress);
        return number > 0 ? prefix + number : -1;
    }

    /// <summary>Another event has other pages, so nothing of the last one's may stay in them.</summary>
    public void OnNewActivityStart()
    {
        IsUnlockOtherMode.Value = false;
        LastPopupTime.Value = DateTime.MinValue;
        HasShowAllLevels.Value = false;
        levelInfoDict.Value = [];
        for (int level = LevelIdPrefixMode0 + 1; level <= LevelIdPrefixMode0 + EventTrack.Levels; level++)
        {
            PrefUtil.DeleteKey(ProgressKey(level));
            IsBegun(level).Value = false;
        }
    }

    private IEnumerable<ActivityLogicLevelInfo> WithStatus(ActivityLogicLevelStatus status, WordLevelMode mode) =>
        levelInfoDict.Value.Values.Where(level => level.LevelStatus == status && level.LevelMode == mode);
}

/// <summary>How far a logic level of the event has come.</summary>
public enum ActivityLogicLevelStatus
{
    InProgress = 0,

    /// <summary>Won, but not yet counted on the track.</summary>
    CompletedNotClaimed = 1,

    CompletedAndClaimed = 2,
}

/// <summary>The stored state of a logic level of the event.</summary>
public sealed class ActivityLogicLevelInfo
{
    public int LevelId;
    public WordLevelMode LevelMode;
    public ActivityLogicLevelStatus LevelStatus;
}
