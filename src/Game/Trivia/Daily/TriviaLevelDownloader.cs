/*
 * Keeps one file of questions per day in local storage and replaces it when the server has a newer
 * one. GetLevel reads the stored copy alone; StartFetchOnlineLevel downloads, compares time stamps
 * and then stores.
 */
using Framework;

namespace Trivia;

/// <summary>Fetches the questions of a day, and keeps them on the device.</summary>
public sealed class TriviaLevelDownloader
{
    private const float LongestSeconds = 5;

    /// <summary>
    /// One flag for every date: a fetch for one day also turns away a fetch for another.
    /// </summary>
    private bool isDownloading;

    public TriviaLevel? GetLevel(DateTime date) => GetLocalCache(TriviaSystem.GetLevelId(date)).Value;

    public static ObjectPrefData<TriviaLevel?> GetLocalCache(int puzzleId) => new($"TriviaLevel_{puzzleId}.txt", null);

    /// <summary>The callback runs only when newer questions have come. Nothing happens while another fetch is on its way.</summary>
    public async Task StartFetchOnlineLevel(DateTime date, int maxTryTimes, Action? onDownloadFinish)
    {
        if (isDownloading)
            return;
        isDownloading = true;
        try
        {
            int id = TriviaSystem.GetLevelId(date);
            TriviaLevel? level = null;
            // Stops at the first readable answer; 3 tries can take about 15 s.
            for (int tries = 0; tries < maxTryTimes && level == null; tries++)
                level = await DownloadOnlineLevel(id, LongestSeconds);
            var cache = GetLocalCache(id);
            // With nothing stored the comparison is false, so a first download is kept; an equal
            // stamp is not newer and ends here without the callback.
            if (level == null || cache.Value?.TimeStamp >= level.TimeStamp)
                return;
            cache.Value = level;
        }
        finally
        {
            isDownloading = false;
        }
        // Runs after the flag is cleared, so the callback may start another fetch.
        onDownloadFinish?.Invoke();
    }

    public static async Task<TriviaLevel?> DownloadOnlineLevel(int puzzleId, float timeout)
    {
        var answer = await Web.Send(new WebRequest($"{PathLevelConst.TriviaLevelSeverUrl}{puzzleId}.txt") { TimeLimit = timeout });
        if (!answer.Ok)
            return null;
        try
        {
            return Json.Read<TriviaLevel>(answer.Text);
        }
        catch (System.Text.Json.JsonException error)
        {
            CrashReporter.Log($"The quiz of {puzzleId} cannot be read: {error.Message}");
            return null;
        }
    }
}
