using System.Globalization;

namespace Tovel.Game;

/// <summary>Serves the calendar of daily crosswords: the months' rewards, the days' levels, and the boards that are kept.</summary>
public sealed class NewDailySystem : ISystem
{
    private const string ProgressKey = "DailyProgress";
    private const int BoardsKept = 10;
    private const int FallbackYear = 2022, CoinsForTitle = 300;
    private const int Chosen = 3;
    private const string Calendar = "NewDailyChallengeDialog.prefab";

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

    /// <summary>
    /// The rewards of a month in the calendar. One that the sheets lack has those of the same month of 2022, with coins in place of a title
    /// that the player owns.
    /// </summary>
    public NewDailyTimeData? GetMonth(int year, int month)
    {
        if (GetRewardConfig(year, month) is { } own)
            return own;
        return GetRewardConfig(FallbackYear, month) is { } fallback
            ? new(fallback.id, year, $"{month}", fallback.list.ConvertAll(stage =>
                stage.phaseId == 4 && TitleData.titleDic.ContainsKey(stage.reward_subId)
                    ? stage with { reward_type = (int)InventoryType.Coin, reward_subId = -1, reward_count = CoinsForTitle }
                    : stage))
            : null;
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
            if (!answer.Ok || !Json.TryRead(answer.Text, out ClassicCrossLevel? level) || !level.IsSound)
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

    /// <summary>Goes to the board of an open day. When it can't be had, the calendar stays, and the player is told.</summary>
    public void Play(string day, bool paid) => UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Replace, (curtain, _) => LoadLevel(day, loaded =>
    {
        if (!loaded)
        {
            TimersManager.SetTimer(0.2f, () => UIManager.CloseUIWindow(curtain));
            TimersManager.SetTimer(0.5f, () => UIManager.OpenUIAsync("NetConnectFailDialog.prefab"));
            return;
        }
        UIManager.CloseUIByName(Calendar);
        isPay = paid;
        Player.NewDailyData.Value.SetDayState(day, DayItemState.Uncomplete);
        DataManager.ProcessData._GameMode = GameMode.DailyCross;
        DataManager.ProcessData.newDailyData = day;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Game, _ => TimersManager.SetTimer(0.2f, () => UIManager.CloseUIWindow(curtain)));
    }));

    /// <summary>Tells the warehouse which day was chosen.</summary>
    public void ReportChoice() => BQReport.LoglevelPass(0, Chosen, stampStr, "", 0, 0, "", "DailyCrossword", -1, null);
}
