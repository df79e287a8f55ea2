using Framework;

namespace Tovel.Game;

/// <summary>The two lines of tile levels, and where the player stands in them.</summary>
public static partial class TileGameManager
{
    private static readonly TileGameActivity Always =
        new(new() { Id = 0, OpenTime = "2024/04/08 00:00:00", EndTime = "2124/04/11 00:00:00" });

    private static readonly Dictionary<TileGameMode, List<TileLevelConfig_Data>> levels = [];

    private static TileGameActivity? activity, activitySpring;

    /// <summary>The line that is played; all that follows is about it.</summary>
    public static TileGameMode TileMode { get; set; }

    /// <summary>The level last started.</summary>
    public static int PlayingLevel { get; private set; }

    public static int CurLevel
    {
        get => Get("TileGameCurLevel", 1);
        set => Set("TileGameCurLevel", value);
    }

    /// <summary>The level of the event's line, whatever line is played.</summary>
    public static IntPrefData _curLevelActivity => new("TileGameCurLevel_Activity", 1);

    public static int MaxReachLevel
    {
        get => Get("TileGameMaxReachLevel", 1);
        set => Set("TileGameMaxReachLevel", value);
    }

    /// <summary>The last checkpoint won, to which a loss leads back.</summary>
    public static int CurCheckLevel
    {
        get => Get("TileGameCurCheckLevel", 1);
        set => Set("TileGameCurCheckLevel", value);
    }

    /// <summary>The checkpoints whose chests are opened; set it to keep a change.</summary>
    public static List<int> OpenedGifts
    {
        get => PrefUtil.GetObject("TileGameOpenedGifts" + OfLine, new List<int>());
        set => PrefUtil.SetObject("TileGameOpenedGifts" + OfLine, value);
    }

    public static int BeginLevelId => GetAllLevelConfigs().Min(row => row.Id);

    public static int EndLevelId => GetAllLevelConfigs().Max(row => row.Id);

    /// <summary>The last level is won. Its number is kept, so that levels added later open the line again.</summary>
    public static bool AllLevelFinished => Get("TileGameFinishedLevel", 0) == EndLevelId;

    public static bool isPlayingCheckLevel => GetLevelConfig(PlayingLevel).Checkpoint == 1;

    public static bool IsOpen => activity is { IsEnd: false };

    /// <summary>-1 before the tile game is first asked for.</summary>
    public static int EventId => activity?.Id ?? -1;

    // Each is true until its guide was shown.
    public static bool CanGuideActivityOpen { get => CanGuide("GuideActivityOpen"); set => SetGuide("GuideActivityOpen", value); }
    public static bool CanGuideQuickEnterLevel { get => CanGuide("CanGuideQuickEnterLevel"); set => SetGuide("CanGuideQuickEnterLevel", value); }
    public static bool CanGuideCheckPointGift { get => CanGuide("CanGuideCheckPointGift"); set => SetGuide("CanGuideCheckPointGift", value); }
    public static bool CanGuideRules { get => CanGuide("CanGuideRules"); set => SetGuide("CanGuideRules", value); }
    public static bool CanGuideProps { get => CanGuide("CanGuideProps"); set => SetGuide("CanGuideProps", value); }
    public static bool CanGuideLevelPass { get => CanGuide("CanGuideLevelPass"); set => SetGuide("CanGuideLevelPass", value); }

    private static string OfLine => TileMode == TileGameMode.Activity ? "_Activity" : "";

    /// <summary>Opens both lines; later calls do nothing.</summary>
    public static void Init() => activity ??= activitySpring = Always;

    public static DateTime EndDateTime() => activity?.EndTime ?? default;

    public static List<TileLevelConfig_Data> GetAllLevelConfigs()
    {
        if (!levels.TryGetValue(TileMode, out var rows))
            levels[TileMode] = rows = TileMode == TileGameMode.Normal
                ? ResourceManager.LoadAsset<TileLevelConfig>("TileLevelConfig_Tile.asset")!.dataList
                : ConfigMgr.LoadFromJson<TileLevelConfig_Data>("android_marketingactivitiestilelevelconfig_default.json")!;
        if (TileMode == TileGameMode.Activity)
            rows.ForEach(row => row.Id = row.LevelID);
        return rows;
    }

    /// <summary>A level without a row has that of the first.</summary>
    public static TileLevelConfig_Data GetLevelConfig(int levelId) =>
        GetAllLevelConfigs().Find(row => row.Id == levelId) ?? GetAllLevelConfigs()[0];

    public static int GetLevelReplayCoin(int level) => GetLevelConfig(level).ReplayCoin;

    /// <summary>Moves the line on after a win; a level played again moves only the checkpoint.</summary>
    public static void LevelFinish()
    {
        if (PlayingLevel == CurLevel)
        {
            if (CurLevel < EndLevelId)
                CurLevel++;
            else
                Set("TileGameFinishedLevel", EndLevelId);
            MaxReachLevel = Math.Max(MaxReachLevel, CurLevel);
        }
        if (isPlayingCheckLevel)
            checkLevelFinish();
    }

    public static void checkLevelFinish() => CurCheckLevel = PlayingLevel;

    /// <summary>Leads back to the checkpoint after a loss.</summary>
    public static void LevelFail()
    {
        if (PlayingLevel == CurLevel)
            CurLevel = CurCheckLevel;
    }

    /// <summary>Puts the event's line back to its first level, without a saved board.</summary>
    public static void ClearActivityGifts()
    {
        foreach (var level in (string[])["TileGameCurLevel_Activity", "TileGameMaxReachLevel_Activity", "TileGameCurCheckLevel_Activity"])
            PrefUtil.SetInt(level, 1);
        PrefUtil.SetInt("TileGameFinishedLevel_Activity", 0);
        PrefUtil.SetString("TileGameOpenedGifts_Activity", "[]");
        TileGameArchive.ClearActivityData();
    }

    private static int Get(string key, int fallback) => PrefUtil.GetInt(key + OfLine, fallback);

    private static void Set(string key, int value) => PrefUtil.SetInt(key + OfLine, value);

    private static bool CanGuide(string guide) => PrefUtil.GetBool("TileGame" + guide, true);

    private static void SetGuide(string guide, bool value) => PrefUtil.SetBool("TileGame" + guide, value);
}

/// <summary>The lines of levels of the tile game.</summary>
public enum TileGameMode { Normal, Activity }
