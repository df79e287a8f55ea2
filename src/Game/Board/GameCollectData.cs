/*
 * Reports the course of one level to two analytics channels and tells the gift data how answers
 * went. Init binds the board's manager, starts the clock and sends the start rows; GameWin or
 * ReportOutLevel later stops the clock and sends the closing rows. Start, win and leaving each go
 * out as a pair, through SendLevelRow and SendWarehouseRow, with the same status number. Init has
 * to come first, because the times count from its startTime and the trophies of a win are read
 * through GameManager.
 */
namespace Tovel.Game;

/// <summary>The times, hints and counters of one level, and the rows that report its start, win and leaving.</summary>
public class GameCollectData : PlayTime
{
    /// <summary>
    /// These numbers go into both rows as they stand, so changing one changes what the receiving
    /// side reads.
    /// </summary>
    protected const int Left = 0;
    protected const int Won = 1;
    protected const int Started = 2;

    public int levelID;
    public int hint1num;
    public int hint2num;
    public int hint3num;
    public int hint4num;

    /// <summary>Bees used.</summary>
    public int hint5num;

    // For modes that want to count more; no report reads them.
    public int buyCoin, freeCoin, m_videocoin, bonusWordCount, openShopTimes, Conjunction, watchVideoCount;
    public int leftMove = -1, dailyGetStar = -1;
    public float ExcludeStaySecondsForTip;
    public bool firstInput = true;

    public bool isLevelFinish;

    /// <summary>Played while the fast race runs.</summary>
    public bool isFRClassic;

    public string dailyType = "";
    public DateTime lastRightTime = Clock.Now;

    /// <summary>Wrong answers and seconds since the last answer tip.</summary>
    public int WrongTimesForTip;
    public float WordStayTimeForTip;

    /// <summary>Wrong answers and seconds since the last change of word or offer of the pet.</summary>
    public int WrongCount;
    public float StayTime;

    /// <summary>
    /// Null until Init has run; Trophies reads the board through it.
    /// </summary>
    public BaseGameManager GameManager { get; protected set; } = null!;

    public virtual void Init(BaseGameManager gameManager)
    {
        GameManager = gameManager;
        startTime = Clock.Now;
        WrongTimesForTip = 0;
        // Appends instead of setting, so a value given before Init stays in front: "a" with the
        // category "b" is reported as "ab". A second Init on the same object would add the
        // category once more.
        dailyType += gameManager.DailyCategory;
        Log.Guard(() =>
        {
            // Goes last in Init because the row already carries dailyType.
            SendLevelRow(Started, 0);
            // The start row carries the level version; the win and leaving rows below send -1 in
            // its place.
            SendWarehouseRow(Started, 0, 0, gameManager.GetLevelVersion());
        });
    }

    /// <summary>
    /// Fixes the end time before TimeSpent is read, then hands the span to ReportWin. A mode can
    /// override ReportWin to send other rows and still keep this order, with the refresh event
    /// coming after the reports.
    /// </summary>
    public void GameWin()
    {
        isLevelFinish = true;
        endTime = Clock.Now;
        OperationPoint.PassLevel();
        ReportWin(TimeSpent);
        EventDispatcher.TriggerEvent("RefreshChristmasDaily");
    }

    public virtual void ReportWin(TimeSpan gameSpendTime)
    {
        // The cast cuts off the fraction: 59.9 seconds are reported as 59.
        int seconds = (int)gameSpendTime.TotalSeconds;
        GameAnalyze.LogClassicLevelStep(levelID.ToString(), "3");
        SendLevelRow(Won, seconds);
        AOEReport.LevelPass(levelID);
        SendWarehouseRow(Won, seconds, Trophies(levelID), -1);
    }

    /// <summary>
    /// For a level that is left unfinished: isLevelFinish is not touched, no trophies are counted,
    /// and SendLevelRow sends an empty text in place of dailyType for this status.
    /// </summary>
    public virtual void ReportOutLevel()
    {
        endTime = Clock.Now;
        int seconds = (int)TimeSpent.TotalSeconds;
        SendLevelRow(Left, seconds);
        SendWarehouseRow(Left, seconds, 0, -1);
    }

    public void ClassicAnswerRight(List<BaseWord> words, string playSeq, int hint1, int hint2, int hint3, int hint4, bool isFull)
    {
        // A full answer logs one more step before it takes the same path as the other right
        // answers.
        if (isFull)
            GameAnalyze.DTCLevelWrong(levelID, 3);
        AnswerRight();
    }

    public void DailyAnswerRight(List<BaseWord> words, string playSeq, int hint1, int hint2, int hint3, int hint4) => AnswerRight();

    public void CrossAnswerRight(List<BaseWord> words, string playSeq, int hint1, int hint2, int hint3, int hint4) => AnswerRight();

    public void ClassicAnswerWrong(BaseWord word, string wrongword, int hint1, int hint2, int hint3, int hint4, bool isFull) => AnswerWrong();

    public void DailyAnswerWrong(BaseWord word, string wrongword, int hint1, int hint2, int hint3, int hint4) => AnswerWrong();

    public void CrossAnswerWrong(BaseWord word, string wrongword, int hint1, int hint2, int hint3, int hint4) => AnswerWrong();

    /// <summary>Logs a hint or bees spent on this board, with the stock that is left.</summary>
    public void LogItemConsume(string? levelSeq, string progress, string endurance, string spendType, string spendItem, int coins, int hints,
        string word, string cellIndex) =>
        GameAnalyze.LogitemConsume(levelSeq ?? "", DataManager.ProcessData.GameType, "NULL", $"{Player.Coin.Value}",
            $"{Player.Hint1.Value}", $"{Player.Hint2.Value}", $"{Player.Hint3.Value}", $"{Player.Hint4.Value}",
            progress, endurance, spendType, spendItem, $"{coins}", $"{hints}", $"{Player.Bee.Value}", $"{Player.EliteTicket.Value}",
            RewardGroups.GetUserRewardAB(false), RewardGroups.GetABReportStr(), word, cellIndex);

    /// <summary>What the win of that level number earns: a trophy a letter, more on a hard level and during a race.</summary>
    protected int Trophies(int level)
    {
        // The count comes from the board now loaded, while the level number decides just the hard
        // bonus, so the board must still be there when the win is reported. With 20 valid cells a
        // hard level gives 20 + HardLevelBonus + ExtraTrophies, a plain one 20 + ExtraTrophies.
        int trophies = GameManager.CellManager.ValidCellCount;
        if (Levels.IsHardLevel(level))
            trophies += WinPrize.HardLevelBonus;
        return trophies + AppEngine.GetSystem<FastRacePlaySystem>().ExtraTrophies;
    }

    /// <summary>The analytics event; status 2 is the start, 1 the win, 0 the leaving.</summary>
    protected void SendLevelRow(int status, int seconds, string? levelSeq = null, UpgradeLevelMode levelMode = UpgradeLevelMode.classical,
        string isPay = "") =>
        GameAnalyze.LoglevelPass(levelSeq ?? $"{levelID}", $"{seconds}", $"{Player.Coin.Value}",
            $"{Player.Hint1.Value}", $"{Player.Hint2.Value}", $"{Player.Hint3.Value}", $"{Player.Hint4.Value}",
            $"{status}", $"{DataManager.ProcessData._GameMode}", status == Left ? "" : dailyType,
            Levels.GetAbTestSpecialId(), "",
            RewardGroups.GetUserRewardAB(false), RewardGroups.GetABReportStr(),
            AppEngine.GetSystem<PlayerLoginSystem>().LoginID.Value, AppEngine.GetSystem<PlayerInfoSystem>().PlayerFBID.Value,
            $"{isFRClassic}", $"{hint5num}", $"{Player.Bee.Value}", $"{ClassicVoiceKeyboard.VoiceProportion}", isPay, levelMode);

    protected void SendWarehouseRow(int status, int seconds, int trophies, int levelVersion, string levelType = "", float? kValue = null)
    {
        // The date is filled in for DailyCross alone; other modes, and a daily game without a
        // date, send an empty text.
        bool daily = DataManager.ProcessData._GameMode == GameMode.DailyCross;
        string date = daily ? DataManager.ProcessData.newDailyData ?? "" : "";
        BQReport.LoglevelPass(seconds, status, date, $"{isFRClassic}", hint5num, trophies, "", levelType, levelVersion, kValue);
    }

    private static RewardABSystem RewardGroups => AppEngine.GetSystem<RewardABSystem>();

    /// <summary>
    /// Moves lastRightTime forward, which a wrong answer leaves alone, so the time since the last
    /// right answer keeps growing through mistakes.
    /// </summary>
    private void AnswerRight()
    {
        lastRightTime = Clock.Now;
        DataManager.businessGiftData.WordWrongOrRight(wrong: false);
    }

    private static void AnswerWrong() => DataManager.businessGiftData.WordWrongOrRight(wrong: true);
}
