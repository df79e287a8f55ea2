/*
 * Keeps the coming main line levels on the device so that they can be read without a connection.
 * Fetch5Levels starts a Prefetch run, which compares remote version numbers with what is stored
 * and lets Fetch download the differences. GetCachedLevel never downloads: it looks in memory,
 * then in the store. Both ways go through Parse, so a level with a fault is neither stored nor
 * handed out.
 */
namespace Tovel.Game;

/// <summary>Downloads the newer files of the next five levels, one after another, and keeps them in the device store.</summary>
public static class LevelFetcher
{
    private const int LevelsAhead = 5;

    /// <summary>
    /// Holds parsed levels by number. An entry wins over a newer text in the store until
    /// LevelOptConfig clears this dictionary on a config refresh.
    /// </summary>
    public static readonly Dictionary<int, ClassicUpgradeLevel> cachedLevels = [];

    /// <summary>For each level the version that has been fetched in this run; one on its way doesn't count yet.</summary>
    private static readonly Dictionary<int, int> fetchingLevels = [];

    /// <summary>
    /// The number of the latest run. An older run sees that its own number differs and stops.
    /// </summary>
    private static int prefetch;

    public static string s3Url => PathLevelConst.FolderUrl(GameSetting.IsDebugMode ? "Debug" : "Release");

    public static string mainLevelUrl => $"{s3Url}Level/{Const.Platform}/EN/Main/";

    private static bool SecondSet => LevelOptConfig.Config.OpenNewLevel;

    /// <summary>
    /// The prefix keeps the two sets apart in the store: "B_Level_12" and "Level_12" can exist side
    /// by side.
    /// </summary>
    public static string FormatLevelKey(int levelId) => $"{(SecondSet ? "B_" : "")}Level_{levelId}";

    /// <summary>Ends a running prefetch and starts again from the player's level.</summary>
    public static void Fetch5Levels()
    {
        if (Player is { } player)
            Prefetch(++prefetch, player.ClassicLevel.Value).Forget();
    }

    public static ClassicUpgradeLevel? GetCachedLevel(int levelId)
    {
        if (!cachedLevels.TryGetValue(levelId, out var level) && (level = Stored(FormatLevelKey(levelId))) != null)
            cachedLevels[levelId] = level;
        return level;
    }

    private static async Task Prefetch(int run, int first)
    {
        for (var level = first; level < first + LevelsAhead && run == prefetch; level++)
        {
            var version = FireBaseSDK.LevelVersionDic.GetValueOrDefault(level.ToString());
            // Version 0 means that no version is listed, so nothing is fetched. A failed fetch
            // isn't recorded, and a later run tries it again.
            if (version != 0 && version != fetchingLevels.GetValueOrDefault(level) && await Fetch(run, level, version))
                fetchingLevels[level] = version;
        }
    }

    private static async Task<bool> Fetch(int run, int level, int version)
    {
        var key = FormatLevelKey(level);
        // Compares with the version written inside the stored level, which spares a download after
        // a restart.
        if (Stored(key)?.Version == version)
            return true;

        var answer = await Web.Get($"{mainLevelUrl}{(SecondSet ? "B/" : "")}{level}/{version}.txt");
        // A newer run may have started during the download; this answer is then dropped unstored.
        if (run != prefetch)
            return false;

        // The byte order mark is cut off before both parsing and storing, so the stored text reads
        // the same later.
        var text = answer.Text.TrimStart('\uFEFF');
        if (answer.Ok && Parse(text) != null)
        {
            Store.SetText(key, text);
            return true;
        }

        var error = answer.Error ?? "the answer is no level";
        Log.Warning("Failed to download level data: " + error);
        CrashReporter.LogException(new IOException($"Failed to download level. levelId:{level} levelVersion:{version} error:{error}"));
        return false;
    }

    private static ClassicUpgradeLevel? Stored(string key)
    {
        if (!Store.Has(key))
            return null;

        var level = Parse(Store.GetText(key));
        if (level == null)
            Log.Warning($"The stored level {key} can't be read.");
        return level;
    }

    private static ClassicUpgradeLevel? Parse(string text) =>
        Json.TryRead(text, out ClassicUpgradeLevel? level, anyCase: true) && level.FindFault() == null ? level : null;
}
