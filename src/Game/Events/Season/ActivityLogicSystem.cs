using Zumbrile;

namespace Tovel.Game;

/// <summary>Who may play an event's line of logic levels, and which are won; it has no steps, rewards or windows.</summary>
public sealed class ActivityLogicSystem
{
    public const int GetOpenLevel = 6;

    private const int OpeningMainLevel = 30;

    private readonly ObjectPrefData<Dictionary<int, ActivityLogicLevelInfo>> levelInfoDict = new("LocalData.ActivityLogic.LevelInfoDictionary", []);

    public BoolPrefData IsUnlockOtherMode { get; } = new("LocalData.ActivityLogic.IsUnlockOtherMode");

    public DatePrefData LastPopupTime { get; } = new("LocalData.ActivityLogic.LastPopupTime");

    public BoolPrefData HasShowAllLevels { get; } = new("LocalData.ActivityLogic.HasShowAllLevels");

    public WordLevelMode CurLevelModeType { get; set; }

    public bool IsOpen => true;

    public bool ReachOpenLevel =>
        Player.LogicCurLevel.Value >= GetOpenLevel && SystemManager.ThemedPuzzleSystem.GetCompleteLevelsCount() >= OpeningMainLevel;

    public ActivityLogicLevelStatus GetLevelStatus(int levelId) =>
        levelInfoDict.Value.GetValueOrDefault(levelId)?.LevelStatus ?? ActivityLogicLevelStatus.InProgress;

    public void OnFinishGame(int levelId)
    {
        levelInfoDict.Value[levelId] =
            new() { LevelId = levelId, LevelMode = CurLevelModeType, LevelStatus = ActivityLogicLevelStatus.CompletedNotClaimed };
        levelInfoDict.Save();
    }

    public void OnNewActivityStart()
    {
        IsUnlockOtherMode.Value = false;
        LastPopupTime.Value = DateTime.MinValue;
        HasShowAllLevels.Value = false;
        levelInfoDict.Value = [];
    }
}

/// <summary>How far a logic level of the event has come.</summary>
public enum ActivityLogicLevelStatus
{
    InProgress = 0,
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
