using Framework;
using Zumbrile.Model;

namespace Zumbrile;

/// <summary>Finds a logic level: on the content server if a version is published, else among those shipped.</summary>
public static class LevelMgr
{
    /// <summary>The player waits for a level of an event.</summary>
    private const float LongestWait = 8;

    private static readonly Dictionary<int, Level> levels = [];

    public static string s3Url => AppSettings.ContentServer + "/activityfiles/TovelLevel/";

    public static string env => GameSetting.IsDebugMode ? "Debug" : "Release";

    public static string GetLevelUrl(int id, int levelVersion, LogicGameMode gameMode) => gameMode switch
    {
        LogicGameMode.Normal => $"{s3Url}{Const.Platform}/{env}/LogicNew/{id}/{levelVersion}/Level.txt",
        LogicGameMode.Activity => $"{s3Url}{Const.Platform}/{env}/LogicNew/Activity/{id}/{levelVersion}/Level.txt",
        _ => Unsupported(gameMode, ""),
    };

    public static Dictionary<string, int> GetLevelVersionDic(LogicGameMode gameMode) => gameMode switch
    {
        LogicGameMode.Normal => ConfigMgr.LogicLevelVersionDic,
        LogicGameMode.Activity => ConfigMgr.ActivityLogicLevelVersionDic,
        _ => Unsupported(gameMode, new Dictionary<string, int>()),
    };

    public static async Task DownLoadLevel(int id, LogicGameMode gameMode)
    {
        if (!GetLevelVersionDic(gameMode).TryGetValue($"{id}", out int version) || levels.GetValueOrDefault(id)?.version == version)
            return;
        var answer = await Web.Send(new WebRequest(GetLevelUrl(id, version, gameMode)) { TimeLimit = LongestWait });
        if (!answer.Ok)
        {
            CrashReporter.LogException(new IOException($"DownLoad Logic Level failed:id=={id} version=={version}"));
            return;
        }
        levels[id] = Parse(id, answer.Text);
        GameMgr.cachedLevelWrapper = null;
    }

    public static void DownLoad2Levels(int startLevelId)
    {
        DownLoadLevel(startLevelId, LogicGameMode.Normal).Forget();
        DownLoadLevel(startLevelId + 1, LogicGameMode.Normal).Forget();
    }

    /// <summary>Answers with what is at hand; a newer version is there for the next entry.</summary>
    public static Task<Level?> LoadLevel(int id)
    {
        DownLoad2Levels(id);
        return AtHand(id);
    }

    public static async Task<Level?> LoadActivityLevel(int levelId)
    {
        try
        {
            await DownLoadLevel(levelId, LogicGameMode.Activity);
        }
        catch (Exception error) when (levels.ContainsKey(levelId) || Catalog.Exists($"{levelId}.txt"))
        {
            // Without an older copy the caller has to tell the player.
            Log.Exception(error);
        }
        return await AtHand(levelId);
    }

    private static async Task<Level?> AtHand(int id)
    {
        if (!levels.ContainsKey(id) && Catalog.Exists($"{id}.txt") && await ResMgr.LoadAsync<string>($"{id}.txt") is { } text)
            levels.TryAdd(id, Parse(id, text));
        return levels.GetValueOrDefault(id);
    }

    // A level that lacks a cell could never be won, and one without any would be won at once.
    private static Level Parse(int id, string text) =>
        Json.Read<Level>(text.TrimStart('\uFEFF')) is { } level && level.IsWhole ? level : throw new FormatException($"The logic level {id} lacks cells.");

    private static T Unsupported<T>(LogicGameMode gameMode, T nothing)
    {
        Log.Error($"Unsupported gameNode = {gameMode}");
        return nothing;
    }
}
