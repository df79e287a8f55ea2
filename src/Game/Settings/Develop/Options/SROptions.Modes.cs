/*
 * Offers the developer options for the side modes: daily crosswords, sign-in, word of the day,
 * trivia, logic pages, tiles and race. The properties read live values and, where they have a
 * setter, write to the player's record or to the system of that mode, so no state is kept here.
 * The methods are single actions. Changes of the clock's offsets pass through TurnClock, which
 * compares the date before and after. The monthly stars and the word of the day go by the same
 * clock, so turning it also changes which month or day they address.
 */
using Framework;
using Scripts_Game.Managers;
using Zumbrile;
using Zumbrile.Guide;

namespace Tovel.Game;

// What is played beside the main line.
public sealed partial class SROptions
{
    /// <summary>In days. A clock that is turned beyond all dates could not be turned back.</summary>
    private const double TenYears = 3650;

    private static TimeHeart Heart => AppEngine.STimeHeart;

    private static Trivia.TriviaSystem Show => SystemMgr.TriviaSystem;

    /// <summary>
    /// Key of the current month, four digits of year and two of month, by the server's clock. The
    /// invariant culture keeps a device with another calendar from making a different key.
    /// </summary>
    private static string ThisMonth => Heart.ServerTime.ToString("yyyyMM", System.Globalization.CultureInfo.InvariantCulture);

    [Option(Daily, "DailyTheme星星数", "Stars of the two topics a day", Sort = 1)]
    public int DailyThemeStar { get => Player.Stars.Value; set => Player.Stars.Value = value; }

    [Option(Daily, "DailyCross星星数", "Stars of this month's crosswords", Sort = 1)]
    public int DailyCrossStar
    {
        // A month without an entry reads as 0.
        get => Player.NewDailyData.Value.monthStarsCount.GetValueOrDefault(ThisMonth);
        set
        {
            Player.NewDailyData.Value.monthStarsCount[ThisMonth] = value;
            // The entry changed inside the stored object and Value was not assigned, so the change
            // has to be announced by hand.
            Player.NewDailyData.OnObjDataChanged();
        }
    }

    [Option(Daily, "服务器时间", "The server's clock, with these offsets", Sort = 2)]
    public string ServerTime => DateText(Heart.ServerTime);

    /// <summary>
    /// The assignment is handed over as a delegate, so that TurnClock can read the date on both
    /// sides of it.
    /// </summary>
    [Option(Daily, "服务器时间偏移(天)", "Days that the clock is ahead", Sort = 2, Min = -TenYears, Max = TenYears)]
    public double ServerTimeOffset { get => Heart.offsetDay.Value; set => TurnClock(() => Heart.offsetDay.Value = value); }

    /// <summary>
    /// Hours and minutes range only forward. To set the clock back by four hours, combine -1 day
    /// with 20 hours.
    /// </summary>
    [Option(Daily, "服务器时间偏移(小时)", "Hours that it is ahead", Sort = 2, Min = 0, Max = 24)]
    public int ServerHourOffset { get => Heart.offsetHour.Value; set => TurnClock(() => Heart.offsetHour.Value = value); }

    [Option(Daily, "服务器时间偏移(分钟)", "Minutes that it is ahead", Sort = 2, Min = 0, Max = 60)]
    public int ServerMinOffset { get => Heart.offsetMinute.Value; set => TurnClock(() => Heart.offsetMinute.Value = value); }

    [Option(SignIn, "签到天数", "Sign-ins so far", Min = 0, Max = 7, Step = 1)]
    public int SignDays
    {
        get => AppEngine.GetSystem<PlayerSignSystem>().TodaySignIndex;
        set => AppEngine.GetSystem<PlayerSignSystem>().SetSignTimesForTest(value);
    }

    [Option(Quiz, "状态", "Where the daily quiz stands")]
    public Trivia.TriviaStatus TriviaStatus => Show.CurrentStatus;

    [Option(Quiz, "开始时间", "When this show began")]
    public string TriviaCurIssueStartTime => DateText(Show.CurrentIssueStartDate);

    [Option(Quiz, "结束时间", "When it ends")]
    public string TriviaCurIssueEndTime => DateText(Show.CurrentIssueEndDate);

    [Option(Quiz, "当前Round Id", "The number of today's round")]
    public string TriviaCurRoundStartTime => $"{Show.CurrentRoundId}";

    /// <summary>
    /// The range ends one short of MaxStep, so a completed round lies outside it.
    /// </summary>
    [Option(Quiz, "进度", "Questions answered in this round", Min = 0, Max = Trivia.TriviaSystem.MaxStep - 1)]
    public int SetTriviaStep { get => Show.CurrentProgress; set => Trivia.TriviaSystem.SetStep(value); }

    /// <summary>
    /// Passes through to the member whose name differs only in its capital T.
    /// </summary>
    [Option(Quiz, "是否显示正确答案", "Each question shows its right answer")]
    public bool triviaShowRightChoice { get => TriviaShowRightChoice; set => TriviaShowRightChoice = value; }

    [Option(LogicPages, "Logic关卡", "The logic page that the player has reached", Min = 1)]
    public int LogicLevel
    {
        get => Player.LogicCurLevel.Value;
        set
        {
            Player.LogicCurLevel.Value = value;
            // Comes after the new number is stored, so what runs from here already finds the page
            // jumped to.
            GameMgr.SOR_ClearCurrentLevel();
        }
    }

    [Option(LogicPages, "Logic解锁关卡", "The last logic page that is open")]
    public int LogicUnlockLevel { get => Player.LogicCurOpenLevel.Value; set => Player.LogicCurOpenLevel.Value = value; }

    [Option(Tiles, "TileLevel", "The level of the tiles that the player has reached", Min = 1)]
    public int TileLevel
    {
        get => TileGameManager.CurLevel;
        // Assigns from right to left, CurLevel first. Going down lowers the furthest level as
        // well: after 40, writing 12 sends 12 to both.
        set => TileGameManager.MaxReachLevel = TileGameManager.CurLevel = value;
    }

    [Option(Daily, "重置新每日", "Empties the calendar of daily crosswords", Sort = 1)]
    public void ClearNewDaily()
    {
        Player.NewDailyData.Value.ClearAll();
        Player.NewDailyData.OnObjDataChanged();
    }

    /// <summary>
    /// One delegate sets the three offsets together, so the date is compared once, around the whole
    /// change and not at steps between.
    /// </summary>
    [Option(Daily, "清除服务器时间偏移", "Puts the clock right")]
    public void ClearTimeOffset() => TurnClock(() => (Heart.offsetDay.Value, Heart.offsetHour.Value, Heart.offsetMinute.Value) = (0, 0, 0));

    [Option(SignIn, "再次签到", "Opens today's sign-in again")]
    public void EnableTodaySign() => AppEngine.GetSystem<PlayerSignSystem>().ResetLastSignDateForTest();

    [Option(OneWord, "请求新每日一词", "Fetches the words of today")]
    public void LoadOneWordByTime() =>
        AppEngine.GetSystem<DailyOneWordSystem>().LoadByTime(XUtils.UTCDateTimeToTimeStamp(Heart.ServerTime.Date));

    [Option(Quiz, "重置Trivia活动", "Forgets all rounds of the quiz")]
    public void TriviaReset() => Trivia.TriviaSystem.Reset();

    [Option(Quiz, "Trivia 领奖界面", "Opens the window of the winners")]
    public void TriviaGetReward() => UIManager.OpenUIAsync("TriviaFinalRewardDialog.prefab");

    [Option(LogicPages, "清除Logic引导存档", "Enters the logic pages with their lesson")]
    public void LogicGuide() => GuideMgr.LogicGuide();

    [Option(Tiles, "重置tile引导", "Shows the lessons of the tiles again")]
    public void ResetTileGuide() =>
        TileGameManager.CanGuideActivityOpen = TileGameManager.CanGuideQuickEnterLevel = TileGameManager.CanGuideCheckPointGift =
            TileGameManager.CanGuideRules = TileGameManager.CanGuideProps = TileGameManager.CanGuideLevelPass = true;

    /// <summary>
    /// Only prepares the data of a waiting reward; the purse stays as it is.
    /// </summary>
    [Option(Race, "锦标赛", "1,000 coins wait as the reward of the race")]
    public void TournamentReward()
    {
        // The reward's kind is kept as a plain number, which TournamentRewardLog casts back to the
        // enum to show its name.
        var race = DataManager.FastRaceData;
        (race.CanGetReward, race.rewardID, race.rewardNum) = (true, (int)InventoryType.Coin, 1000);
    }

    [Option(Race, "锦标赛奖励数据日志", "Tells which reward of the race waits")]
    public string TournamentRewardLog() =>
        DataManager.FastRaceData is { CanGetReward: true } race ? $"{race.rewardNum} {(InventoryType)race.rewardID}" : "none";

    // A new day has its own make-up sign-ins.
    private static void TurnClock(Action turn)
    {
        // Has to be read before the delegate runs, as ServerTime already includes the offsets.
        var before = Heart.ServerTime.Date;
        turn();
        // Only a different date counts, in either direction. At 23:30 one more hour clears the
        // count of make-up sign-ins; at 10:00 it leaves it alone.
        if (Heart.ServerTime.Date != before)
            DataMgr.localData.SupplementarySignCount.Value = 0;
    }
}
