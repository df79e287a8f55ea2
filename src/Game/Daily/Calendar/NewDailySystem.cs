using System.Globalization;

namespace Tovel.Game;

/// <summary>Serves the calendar of daily crosswords: the months' rewards, the days' levels, and the boards that are kept.</summary>
public sealed class NewDailySystem : ISystem
{
    private const string ProgressKey = "DailyProgress";
    private const int BoardsKept = 10;

    private readonly Dictionary<string, NewDailyTimeData> configs = [];
    private readonly Dictionary<string, ClassicCrossLevel> dailyLevelCache = [];

    /// <summary>The days whose boards are kept, the oldest first.</summary>
    private readonly StringArrayPrefData recordKeys = new("daily_recent_records", "");

    /// <summary>The key of the day that is chosen in the calendar.</summary>
    public string stampStr { get; set; } = "";

    /// <summary>The day being started was unlocked with coins.</summary>
    public bool isPay { get; set; }

    public string TimeToString(DateTime date) => date.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>Null for a month that the sheets lack, or give no rewards.</summary>
    public NewDailyTimeData? GetRewardConfig(int year, int month)
    {
        var months = PreLoadManager.GetPreLoadConfig<NewDailyInitConfig>("NewDailyInitConfig_new_daily_init.asset");
        if (months?.dataList.Find(row => row.year == year && int.TryParse(row.month, out int number) && number == month) is not { } found)
            return null;
        if (configs.TryGetValue(found.ID, out var built))
            return built;

        var stages = PreLoadManager.GetPreLoadConfig<NewDailyRewardConfig>("NewDailyRewardConfig_new_daily_reward.asset")?.dataList
            .FindAll(row => row.parentId == found.ID)
            .ConvertAll(row => new NewDailyRewardData(row.phaseId, row.star, row.reward_type, row.reward_subId, row.reward_count));
        return stages is { Count: > 0 } ? configs[found.ID] = new(int.Parse(found.ID), found.year, found.month, stages) : null;
    }

    /// <summary>The key of a day's stored board. A new day pushes out the oldest of ten.</summary>
    public string GetDailyGameRecordKey(string dateStr)
    {
        List<string> days = [.. recordKeys.Value.Split(',', StringSplitOptions.RemoveEmptyEntries)];
        if (!days.Contains(dateStr))
        {
            if (days.Count >= BoardsKept)
            {
                Record.DeleteKey(ProgressKey + days[0]);
                days.RemoveAt(0);
            }
            recordKeys.Value = string.Join(',', days.Append(dateStr));
        }
        return ProgressKey + dateStr;
    }

    public ClassicCrossLevel? GetLevel(string filename) => dailyLevelCache.GetValueOrDefault(filename);

    /// <summary>Fetches a day's level with its pictures, unless this run already has it.</summary>
    public void LoadLevel(string filename, Action<bool> callback)
    {
        if (dailyLevelCache.ContainsKey(filename))
        {
            callback(true);
            return;
        }

        WebRequestGetUtility.Instance.Get($"{PathLevelConst.ServerLevelURL}/Daily/{filename}.txt", answer =>
        {
            if (!answer.Ok || !Json.TryRead(answer.Text, out ClassicCrossLevel? level))
            {
                if (answer.Ok)
                    CrashReporter.Log(answer.Text);
                callback(false);
                return;
            }
            level.LoadWebRes(complete =>
            {
                if (complete)
                    dailyLevelCache[filename] = level;
                callback(complete);
            });
        });
    }
}
