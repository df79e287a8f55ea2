using System.Globalization;

namespace Tovel.Game;

/// <summary>The daily theme puzzle: today's clues, the month's stars, and their turning with the server's clock.</summary>
public sealed class DailySystem : ISystem
{
    private const string FixKey = "dailyFix", SparePetKey = "rewardPet4";
    private const int Steps = 4;

    /// <summary>The month whose rewards apply.</summary>
    public readonly IntPrefData Year = new(PrefKeys.DailyYear, 2020);
    public readonly IntPrefData Mon = new(PrefKeys.DailyMonth, 9);

    private readonly ObjectPrefData<List<int>> todayCategorys = new(PrefKeys.TodayCategory, []);
    private readonly ObjectPrefData<List<DailyQuestionEntity>> todayLevels = new(PrefKeys.TodayLevelEntitys, []);

    /// <summary>By its key, what each month has come to: a clock that is turned there and back takes nothing away and gives nothing twice.</summary>
    private readonly ObjectPrefData<Dictionary<string, DailyMonth>> months = new("DailyMonths", []);

    private DailyRewardAB? _rewardAb;
    private bool started;

    /// <summary>The day whose puzzle is on the board.</summary>
    private string? boardDay;

    /// <summary>The coins and the pet that were reached but not claimed in a month that ended during this run.</summary>
    public int coinNum { get; private set; }
    public string petId { get; private set; } = "";

    public bool isNewMon { get; private set; }

    public int TempDaily => (int)MathF.Round((float)AppEngine.STimeHeart.offsetDay.Value);

    /// <summary>The steps of the running month.</summary>
    public DailyRewardData? MonthRewards => _rewardAb?.GetDailyRewardMonthReward(Year, Mon);

    public override void InitSystem()
    {
        AppEngine.STimeHeart.OnTimeUpdate += CheckDailyInfo;
        string group = AppEngine.GetSystem<RewardABSystem>().GetUserRewardAB(false);
        _rewardAb = PreLoadManager.GetPreLoadConfig<DailyRewardAB>($"DailyRewardAB_Android_ItemReward_{group}.asset");
        DailyFix();
        base.InitSystem();
    }

    public override void AfterInit()
    {
        started = true;
        SendMonthEndNotice();
    }

    public DailyRewardAB? GetDailyRewardConfig() => _rewardAb;

    public List<int> GetTodayLevelCategory() => todayCategorys.Value;

    public List<DailyQuestionEntity> GetDailyLevel() => todayLevels.Value;

    public void CheckDailyInfo()
    {
        var now = ServerTime;
        string month = now.ToString("yy-MM", CultureInfo.InvariantCulture), day = now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (Player.MonKey.Value != month)
            NewMon(month, PlatformUtil.GetAppIsRelease() ? now : Clock.Now);
        if (Player.TodayKey.Value != day)
        {
            Player.TodayKey.Value = day;
            ResetToday();
        }
    }

    /// <summary>Fetches today's clues; a failure leaves the stored ones as they are.</summary>
    public void CreateTodayLevelCategory(Action<bool> callback)
    {
        string day = Player.TodayKey.Value;
        WebRequestPostUtility.Instance.PostJson(Const.ServerUrl, answer =>
        {
            var clues = answer.Accepted<DailyWordList>()?.data?.dailyInit;
            CheckDailyInfo();
            if (clues != null && day != Player.TodayKey.Value)
            {
                // Midnight has overtaken the answer.
                CreateTodayLevelCategory(callback);
                return;
            }
            if (clues != null)
                Keep(clues);
            callback(clues != null);
        }, Json.Write(new DailyRequestWord { daily = TempDaily }));
    }

    /// <summary>Goes to the board, or home if the day has turned and taken the clues with it.</summary>
    public void PlayDailyGame()
    {
        UIManager.BlockUI(true);
        HomeTabs.Pause();
        UIManager.OpenUIAsync(GameLoadingWindow.Template, (curtain, _) => TimersManager.SetTimer(0.3f, () =>
        {
            bool playable = todayLevels.Value.Count > 0;
            boardDay = Player.TodayKey.Value;
            DataManager.ProcessData._GameMode = playable ? GameMode.DailyTheme : GameMode.Classic;
            if (playable)
                MainSceneDirector.Instance!.SwitchUi(GameUI.Game, _ => TimersManager.SetTimer(0.2f, Reveal));
            else
                MainSceneDirector.Instance!.SwitchUi(GameUI.Home, _ => Reveal());

            void Reveal()
            {
                UIManager.BlockUI(false);
                UIManager.CloseUIWindow(curtain);
            }
        }));
    }

    /// <summary>A puzzle that is won after midnight still brings its month a star, but leaves the new day's puzzle to be played.</summary>
    public void TodayWin()
    {
        string today = Player.TodayKey.Value, day = boardDay ?? today;
        string month = MonthOf(day);
        ChangeMonth(month, kept => kept.Won.Add(day));
        if (month == Player.MonKey.Value)
            Player.Stars.Value++;
        if (day != today)
            return;
        Keep([]);
        Player.ToadyFinished.Value = true;
    }

    public static bool IsClaimed(int step) => ClaimedFlags()[step] == "1";

    public static void Claim(int step)
    {
        var flags = ClaimedFlags();
        flags[step] = "1";
        Player.DailyRewardState.Value = string.Join(',', flags);
    }

    private static string MonthOf(string day) => day[2..7];

    // The text comes from the cloud too, so it may have fewer flags than steps.
    private static string[] ClaimedFlags() => [.. Player.DailyRewardState.Value.Split(',').Concat(Enumerable.Repeat("0", Steps)).Take(Steps)];

    private IEnumerable<int> ReachedSteps() => Enumerable.Range(0, Steps).Where(step => MonthRewards?.stars[step] <= Player.Stars.Value);

    // Once on each device, the steps that are already reached count as claimed.
    private void DailyFix()
    {
        if (Record.GetInt(FixKey) != 0)
            return;
        foreach (int step in ReachedSteps())
            Claim(step);
        Record.SetInt(FixKey, 1);
    }

    private void NewMon(string key, DateTime date)
    {
        NoReceive();
        Record.SetInt(SparePetKey, 0);
        ChangeMonth(Player.MonKey.Value, left => (left.Stars, left.Claimed) = (Player.Stars.Value, Player.DailyRewardState.Value));
        Player.MonKey.Value = key;
        (Year.Value, Mon.Value) = (date.Year, date.Month);
        var month = months.Value.GetValueOrDefault(key) ?? new();
        Player.Stars.Value = month.Stars;
        Player.Stars.ResetLastValue();
        Player.DailyRewardState.Value = month.Claimed;
        ResetToday();
        AppEngine.SyncManager.DoSync();
    }

    private void NoReceive()
    {
        (isNewMon, coinNum, petId) = (true, 0, "");
        foreach (int step in ReachedSteps().Where(step => !IsClaimed(step)))
        {
            var rewards = MonthRewards!;
            coinNum += rewards.coins[step];
            if (step == Steps - 1)
                petId = rewards.pets[step] != "0" ? rewards.pets[step] : $"{Record.GetInt(SparePetKey)}";
        }
        SendMonthEndNotice();
    }

    private void SendMonthEndNotice()
    {
        if (started && isNewMon)
            AppEngine.GetSystem<EmailSystem>().SendDailyEmail(coinNum, petId);
    }

    private void ResetToday()
    {
        Record.DeleteKey(PrefKeys.DailyLevelProgress);
        string day = Player.TodayKey.Value;
        Player.ToadyFinished.Value = day != "" && months.Value.GetValueOrDefault(MonthOf(day))?.Won.Contains(day) == true;
        Player.ToadyFinished.ResetLastValue();
        Keep([]);
    }

    private void ChangeMonth(string key, Action<DailyMonth> change) => months.UpdateValue(all =>
    {
        if (!all.TryGetValue(key, out var month))
            all[key] = month = new();
        change(month);
        return all;
    });

    private void Keep(List<DailyQuestionEntity> clues)
    {
        todayCategorys.Value = [.. clues.Select(clue => clue.CategoryID).Distinct()];
        todayLevels.Value = clues;
    }
}
