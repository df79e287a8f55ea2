/*
 * Reports how far the player gets in word, tile, logic and trivia levels, and what the voice
 * keyboard heard. The public methods each describe one row and leave building and sending it to
 * Post, which keeps errors from the level itself. The private helpers supply the level type names
 * and the columns that depend on configuration. A started word level has a second path: after its
 * row, ReportMilestoneLevel may send an analytics event, which doesn't go to the warehouse.
 */
using Zumbrile;

namespace Tovel.Game;

// The steps of a level, in each of the modes.
public static partial class BQReport
{
    /// <summary>
    /// Statuses of the word levels. The numbers are not shared by all modes: in a logic puzzle 1 is
    /// entered and 4 is solved, so don't use these there.
    /// </summary>
    private const int Won = 1, Started = 2;
    private const string EventWordLevel = "EVENT_FiveYear_WordLevel";

    /// <summary>
    /// Read when the row is built, so it follows the mode that is set at that moment.
    /// </summary>
    private static string TileLevelType => TileGameManager.TileMode == TileGameMode.Activity ? "EVENT_FiveYearsTileLevel_2025" : "TileLevel";

    /// <summary>
    /// Null for a line that has no name here; LogicPuzzleLevelpass then writes "None".
    /// </summary>
    private static string? LogicLevelType(LogicGameMode line) => line switch
    {
        LogicGameMode.Normal => "LogicLevel",
        LogicGameMode.Activity => "FiveYears2025Logic",
        _ => null,
    };

    /// <summary>
    /// Shared by the logic and trivia tables. It lists two device columns by hand instead of using
    /// Handset, which would bring in os_version as well.
    /// </summary>
    private static WarehouseRow QuizColumns => new()
    {
        "login_id", "user_id", PackageVersion, "device_type", "device_mode", TestFlag,
        "classiclevel_maxposition", "classiclevel_recentposition",
    };

    /// <summary>A step of a word level. Its status is 3 asked for, 2 started, 1 won or 0 left.</summary>
    public static void LoglevelPass(int p_timeCost, int p_levelStatus, string? newdaily_date, string? p_isTournament, int p_usedBee,
        int wisdom, string? daily_theme, string? p_levelType, int levelVersion, float? kValue)
    {
        Post(AnalyzeEventNames.levelPass, () =>
        {
            // With 58 stored, a classic win is reported as level 57, while a start, or a win in
            // another mode, is reported as 58.
            var level = Player.ClassicLevel.Value;
            // Written before the row is built, so the crash log names the level even if a column
            // then fails.
            if (p_levelStatus == Started)
                CrashReporter.Log($"EnterGameSucc GameMode=={CurrentMode} ClassicLevel=={level} DailyLevel=={DataManager.ProcessData.newDailyData}");
            return new()
            {
                // The main line has moved on by the time that its win is reported.
                { "classiclevel_position", p_levelStatus == Won && CurrentMode == GameMode.Classic ? level - 1 : level },
                "user_id",
                { "time_cost", p_timeCost },
                { "left_coin", $"{Player.Coin.Value}" },
                { "left_hint1", $"{Player.Hint1.Value}" },
                { "left_hint2", $"{Player.Hint2.Value}" },
                { "left_hint3", $"{Player.Hint3.Value}" },
                { "left_hint4", $"{Player.Hint4.Value}" },
                { "left_hint5", $"{Player.Bee.Value}" },
                { "level_status", p_levelStatus },
                { "level_type", string.IsNullOrEmpty(p_levelType) ? WordLevelType() : p_levelType },
                { "newdaily_date", newdaily_date },
                { "daily_theme", daily_theme },
                { "is_tournament", p_isTournament },
                { "used_bee", p_usedBee },
                "is_test", "app_version", Handset, "package_id", "classictest_ab", "classictest_version", "bp_step",
                { "get_wisdom", wisdom },
                "fb_id", Ids, PaceColumns(p_levelStatus, kValue),
                { "experiment_name", FireBaseSDK.LevelVersionDic.GetValueOrDefault("ExperimentName") },
                "level_id",
                { "level_version", levelVersion },
            };
        });
        // Has a guard of its own, because Post covers only the row. A bad remote value therefore
        // can't disturb the start of the level.
        if (p_levelStatus == Started)
            Log.Guard(ReportMilestoneLevel);
    }

    /// <summary>Its status is 3 asked for, 4 entered, 2 started, 1 won, 5 lost, 6 restarted or 0 left.</summary>
    public static void TileLevelPass(int p_levelStatus, float time) => Post("TileLevelPass", () => new()
    {
        Ids, "fb_id", "user_id", PackageVersion, Handset, "package_id", TestFlag, "classiclevel_position",
        { "level_position", TileGameManager.CurLevel },
        { "time_cost", (int)time },
        { "left_coin", Player.Coin.Value },
        { "left_retreat", TilePropManager.Instance.GetPropCount(TilePropManager.Undo) },
        { "left_magnet", TilePropManager.Instance.GetPropCount(TilePropManager.Magnet) },
        { "left_shuffle", TilePropManager.Instance.GetPropCount(TilePropManager.Shuffle) },
        { "left_life", TilePropManager.Instance.GetPropCount(TilePropManager.Life) },
        { "level_status", p_levelStatus },
        { "level_progress", TileGameController.OpenLevelProgress },
        { "event_id", TileGameManager.EventId },
        { "level_type", TileLevelType },
    });

    /// <summary>Its status is 1 entered, 2 started, 3 first letter, 4 solved, 5 given up or 6 retried.</summary>
    public static void LogicPuzzleLevelpass(int p_levelStatus, int retryType = 0, int timeCost = 0, LogicGameMode? line = null) =>
        Post("LogicPuzzleLevelpass", () => new()
        {
            QuizColumns,
            { "level_id", GameMgr.LoadedLevelId ?? Player.LogicCurLevel.Value },
            { "level_status", p_levelStatus },
            { "retry_coincount", retryType },
            { "time_cost", timeCost },
            { "logic_level_type2", LogicLevelType(line ?? GameMgr.currentGameMode) ?? nameof(LogicGameMode.None) },
            { "experiment_name", FireBaseSDK.LogicLevelVersionDic.GetValueOrDefault("ExperimentName") },
        });

    /// <summary>
    /// The status is cast so that the row holds the enum's number and not its name; reordering
    /// TriviaLevelPassStatus would change what is reported.
    /// </summary>
    public static void TriviaDailyLevelPass(int event_level, TriviaLevelPassStatus level_status, int question_id, int reviveType = 0) =>
        Post("TriviaDailyLevelPass", () => new()
        {
            QuizColumns,
            { "event_level", event_level },
            { "level_status", (int)level_status },
            { "question_id", question_id },
            { "retry_coincount", reviveType },
        });

    /// <summary>
    /// Sends the model's fields alone, with none of the common player or device columns. They are
    /// all strings, even consumeTime and right, so the model's maker decides their format.
    /// </summary>
    public static void PostVoiceInput(VoiceInputModel model) => Post("VoiceInput", () => new()
    {
        { "levelId", model.levelId },
        { "levelType", model.levelType },
        { "type", model.type },
        { "question", model.question },
        { "recognition", model.recognition },
        { "answer", model.answer },
        { "consumeTime", model.consumeTime },
        { "right", model.right },
        { "version", model.version },
    });

    /// <summary>
    /// Used when the caller gives no level type. Activity is tested first because SideModeName has
    /// no name for it. Elite gives "Elitelevelword", while Classic has no side name and goes out as
    /// "Classic".
    /// </summary>
    private static string WordLevelType() => CurrentMode == GameMode.Activity ? EventWordLevel : SideModeName(CurrentMode) ?? $"{CurrentMode}";

    /// <summary>
    /// Null says that the mode is not a side mode, and leaves the fallback to the caller. The texts
    /// differ from the enum's names, so renaming a member doesn't alter the reported value.
    /// </summary>
    private static string? SideModeName(GameMode mode) => mode switch
    {
        GameMode.DailyCross => "DailyCrossword",
        GameMode.OneWord => "Dailyword",
        GameMode.Elite => "Elitelevelword",
        GameMode.DailyTheme => "DailyThemeword",
        _ => null,
    };

    /// <summary>
    /// Extra columns for levels whose pace is tuned by configuration. The result is never null, so
    /// it can be placed straight into another row.
    /// </summary>
    private static WarehouseRow PaceColumns(int status, float? kValue)
    {
        var columns = new WarehouseRow();
        // Needs a configuration with both switches on; otherwise the row gets neither column.
        if (LevelOptConfig.Config is not { OpenNewLevel: true, EnableDynamicFlyTier: true } config)
            return columns;
        columns["KValue"] = kValue;
        // A win is reported without FlyIds. For the other statuses ids 3 and 5 become "3,5", and a
        // missing list becomes an empty text.
        if (status != Won)
            columns["FlyIds"] = string.Join(',', config.GetFlyIdsForCurrentTier() ?? []);
        return columns;
    }

    /// <summary>
    /// Sends an event when the current main-line level is on the remotely published list. With
    /// levels 10 and 20 published and no names given, starting level 20 sends "milestone_reached"
    /// with "level_number" set to 20.
    /// </summary>
    private static void ReportMilestoneLevel()
    {
        var level = Player.ClassicLevel.Value;
        var published = FireBaseSDK.RemoteConfig.GetValue("milestone_levels").Text;
        // Text that can't be read, a missing list and a level not on it all end here quietly. The
        // comparison with true is what makes a missing list count as no match.
        if (!Json.TryRead(published, out MilestoneLevelsConfig? config, anyCase: true) || config.levels?.Contains(level) != true)
            return;
        // An empty name is treated like a missing one, so the event has a name and a parameter
        // either way.
        Analytics.Send(config.eventName is null or "" ? "milestone_reached" : config.eventName,
            (config.paramName is null or "" ? "level_number" : config.paramName, level));
    }
}
