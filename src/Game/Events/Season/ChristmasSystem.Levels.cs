/*
 * Runs the event's crossword levels: loading and entering them, counting what their wins bring,
 * and keeping a bounded set of saved boards. EnterActivityLevel covers the screen, has
 * LoadActivityLevel put the level into m_springLevelCache, and only then switches to the game,
 * where GetLevel can find it. A win raises the collected count in GeneralData and leaves a note of
 * what the track has still to show. The two modes have separate counts and notes, chosen by
 * WordLevelMode. ResetActivityLevelData clears the notes, flags and boards, but not GeneralData.
 */
using Framework;

namespace Tovel.Game;

// The event's crosswords.
public sealed partial class ChristmasSystem : IEventLine
{
    public const string LevelWindow = "ActivityLevelDialog.prefab";
    public const int LevelIdPrefixMode0 = 330240;
    public const int LevelIdPrefixMode1 = 330260;

    private const int BoardsKept = 20;
    private const string ProgressKey = "SpringProgress";
    private const float CurtainSeconds = 0.2f, FailureSeconds = 0.5f;

    /// <summary>What flies from a won level to the track, by mode.</summary>
    public static readonly IReadOnlyList<string> Prefabs = ["ActivityCollectedItem.prefab", "SummerMode1Collected2025.prefab"];

    public ObjectPrefData<AddStickInfo?> addMode0CollectedInfo { get; } = new("CommonActivity.AddMode0CollectedInfo", null);

    public ObjectPrefData<AddStickInfo?> addMode1CollectedInfo { get; } = new("CommonActivity.AddMode1CollectedInfo", null);

    public BoolPrefData IsUnlockOtherMode { get; } = new("CommonActivity.IsUnlockOtherMode");

    public BoolPrefData HasShowAllLevels { get; } = new("CommonActivity.HasShowAllLevels");

    /// <summary>The ids of the levels with a saved board, between commas, the oldest first.</summary>
    public StringPrefData recordKeys { get; } = new("spring_recent_records");

    public Dictionary<string, ClassicCrossLevel> m_springLevelCache { get; } = [];

    public WordLevelMode CurLevelModeType { get; set; }

    public Dictionary<string, bool> LevelStatusDic => GeneralData.Value.LevelStatusDic;

    private string[] KeptBoards => recordKeys.Value.Split(',', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// A level's id is the prefix plus its number from 1, so level 3 of Mode0 is 330243. Zero
    /// stands for a mode without levels.
    /// </summary>
    public static int LevelIdPrefix(WordLevelMode mode) => mode switch
    {
        WordLevelMode.Mode0 => LevelIdPrefixMode0,
        WordLevelMode.Mode1 => LevelIdPrefixMode1,
        _ => 0,
    };

    /// <summary>Whether a level was ever entered.</summary>
    public static BoolPrefData IsBegun(int levelId) => new($"fiveyear_level_{levelId}");

    /// <summary>
    /// Gives the rows of the player's own group and of this mode, or an empty list when no config
    /// is loaded, so callers need no null test.
    /// </summary>
    public List<MarketingActivitiesWordLevelRewardConfig> GetWordLevelRewardConfigs(WordLevelMode mode) =>
        ConfigMgr.GetAll<MarketingActivitiesWordLevelRewardConfig>()
            ?.FindAll(row => row.ConfigID == ConfigMgr.CurUserGroupConfig?.WordLevelConfigID && row.ModeType == (int)mode) ?? [];

    public IReadOnlyList<EventLevelRewardRow> StepsOf(WordLevelMode mode) => GetWordLevelRewardConfigs(mode);

    public int GetCurCollectedCount(WordLevelMode mode) => mode switch
    {
        WordLevelMode.Mode0 => GeneralData.Value.LevelMode0CollectedCount,
        WordLevelMode.Mode1 => GeneralData.Value.LevelMode1CollectedCount,
        _ => 0,
    };

    public void SetCurCollectedCount(int count, WordLevelMode mode)
    {
        if (mode == WordLevelMode.Mode0)
            GeneralData.Value.LevelMode0CollectedCount = count;
        else if (mode == WordLevelMode.Mode1)
            GeneralData.Value.LevelMode1CollectedCount = count;
        GeneralData.Save();
    }

    /// <summary>Counts the items of a won level, and notes them for the track to play. Wins that it has not played yet stay in the note.</summary>
    public void AddChristmasCollectionItem(int levelId, int addCount, WordLevelMode mode)
    {
        int before = GetCurCollectedCount(mode), most = this.GetMaxCollectedCount(mode);
        if (before >= most)
            return;
        // The count stops at the track's maximum: with 9 of 10 collected, a win of 2 gives 10, and
        // the note says 1.
        int after = Math.Min(before + addCount, most);
        SetCurCollectedCount(after, mode);
        // An unplayed note keeps its starting point, so wins add up. From 3, a win of 2 notes
        // start 3, add 2; another win of 2 before the track plays notes start 3, add 4.
        int played = GetCollectedInfo(mode)?.BeforeAddPumpkinCount ?? before;
        SetCollectedInfo(mode, new() { LevelId = levelId, BeforeAddPumpkinCount = played, AddCount = after - played });
    }

    /// <summary>What the track has still to play, if anything.</summary>
    public AddStickInfo? GetCollectedInfo(WordLevelMode mode) => NoteOf(mode)?.Value is { AddCount: > 0 } note ? note : null;

    /// <summary>
    /// Null clears the note. A mode that has no note is ignored.
    /// </summary>
    public void SetCollectedInfo(WordLevelMode mode, AddStickInfo? note) => NoteOf(mode)?.Value = note;

    public void SetCommonLevelStatusDic(int levelId, bool won)
    {
        LevelStatusDic[$"{levelId}"] = won;
        GeneralData.Save();
    }

    /// <summary>
    /// A level without an entry counts as not won, just like one stored as false.
    /// </summary>
    public bool GetCommonLevelStatus(int levelId) => LevelStatusDic.GetValueOrDefault($"{levelId}");

    /// <summary>Goes to the board of a level. When it can't be had, the list of levels stays, and the player is told.</summary>
    public void EnterActivityLevel(int levelId) => UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Replace, (curtain, _) =>
        LoadActivityLevel(levelId, loaded =>
        {
            if (!loaded)
            {
                // The list was not closed yet, so taking the curtain away brings the player back
                // to it; the message follows half a second later.
                UIManager.CloseUIWindow(curtain);
                TimersManager.SetTimer(FailureSeconds, () => UIManager.OpenUIAsync("NetConnectFailDialog.prefab"));
                return;
            }
            DataManager.ProcessData._GameMode = GameMode.Activity;
            // Home may wait for the list, and must not show its next window while the board is on its way.
            UIManager.GetUI(LevelWindow)?.m_CloseCallback = null;
            UIManager.CloseUIByName(LevelWindow);
            DataManager.ProcessData.levelId = $"{levelId}";
            // The curtain stays until the switch has reported back, and 0.2 seconds more.
            MainSceneDirector.Instance!.SwitchUi(GameUI.Game, _ => TimersManager.SetTimer(CurtainSeconds, () => UIManager.CloseUIWindow(curtain)));
        }));

    /// <summary>
    /// Reports true only when the level is in m_springLevelCache, so a caller may use GetLevel
    /// straight away. The callback can run before this method returns, as it does for a cached
    /// level.
    /// </summary>
    public void LoadActivityLevel(int levelId, Action<bool> callback)
    {
        if (m_springLevelCache.ContainsKey($"{levelId}"))
        {
            callback(true);
            return;
        }
        // An unreadable or unsound level is not cached, so the next attempt reads it afresh.
        if (!Json.TryRead(ResourceManager.LoadAsset<string>($"SummerLevel_{levelId}.txt"), out ClassicCrossLevel? level) || !level.IsSound)
        {
            callback(false);
            return;
        }
        level.LoadWebRes(complete =>
        {
            if (complete)
                m_springLevelCache[$"{levelId}"] = level;
            callback(complete);
        });
    }

    /// <summary>
    /// Looks only in the cache and loads nothing: null means that LoadActivityLevel has not
    /// succeeded for this id.
    /// </summary>
    public ClassicCrossLevel? GetLevel(string levelId) => m_springLevelCache.GetValueOrDefault(levelId);

    /// <summary>The key of a level's saved board. A new level pushes out the oldest of twenty.</summary>
    public string GetSpringGameRecordKey(string levelId)
    {
        // Asking again for a known level does not move it to the end, so the order is that of
        // first saving, not of last use.
        List<string> levels = [.. KeptBoards];
        if (!levels.Contains(levelId))
        {
            if (levels.Count >= BoardsKept)
            {
                // The board goes together with its id, for the ids in recordKeys are how the reset
                // finds boards to delete.
                Record.DeleteKey(ProgressKey + levels[0]);
                levels.RemoveAt(0);
            }
            recordKeys.Value = string.Join(',', levels.Append(levelId));
        }
        return ProgressKey + levelId;
    }

    /// <summary>
    /// Collected counts and won levels lie in GeneralData, which stays untouched here;
    /// ResetChainGiftData clears that record.
    /// </summary>
    public void ResetActivityLevelData()
    {
        foreach (var note in (ObjectPrefData<AddStickInfo?>[])[addMode0CollectedInfo, addMode1CollectedInfo])
        {
            note.Value?.Clear();
            note.Save();
        }
        IsUnlockOtherMode.Value = false;
        HasShowAllLevels.Value = false;
        foreach (string level in KeptBoards)
            Record.DeleteKey(ProgressKey + level);
        // Emptied only after the loop, which needs these ids to find the saved boards.
        recordKeys.Value = "";
        for (int level = 1; level <= EventTrack.Levels; level++)
            IsBegun(LevelIdPrefixMode0 + level).Value = false;
    }

    /// <summary>
    /// Null for any other mode lets the reading and writing of notes pass over it without an error.
    /// </summary>
    private ObjectPrefData<AddStickInfo?>? NoteOf(WordLevelMode mode) => mode switch
    {
        WordLevelMode.Mode0 => addMode0CollectedInfo,
        WordLevelMode.Mode1 => addMode1CollectedInfo,
        _ => null,
    };
}
