/*
 * Holds the saved state of the quiz night and reads its rules from CurConfig; while that is null,
 * rows count as locked and question counts as 0. InitSystem must run first, since it creates the
 * saved values. GetCategoriesWhenEnter then marks the entry as paid and draws a board, or gives
 * back the one still open. GetLevelQuestions closes that entry once it has dealt questions, so the
 * next visit draws anew.
 */
namespace Scripts_Game.Managers;

/// <summary>How a round of the quiz night was paid.</summary>
public enum TriviaEnterType { free, Coin, Ticket }

/// <summary>The quiz night between its rounds: what an entry costs, the board that it pays for, and the questions.</summary>
public sealed partial class TriviaSystem() : TriviaTicketSystem<TriviaConfigDetailData>("trivia_night_blogTimes")
{
    /// <summary>The columns of the board, and its rows.</summary>
    public const int ShowCategoryCount = 4, RowCount = 3;

    private const string Chosen = "trivia_sel_";
    private const int LeastWeight = 10;

    private static readonly string[] guideCategories = ["1", "3", "12", "13"];

    private BoolPrefData ticketPayed = null!, firstPlay = null!;
    private StringArrayPrefData curCategories = null!, doubleState = null!;
    private IntPrefData enterTimes = null!, playTimes = null!, enterWay = null!;

    public List<TriviaCategory_Data> allCategory { get; private set; } = [];

    /// <summary>The next round must still be paid.</summary>
    public bool NeedPayTicket => !ticketPayed.Value;

    public bool CanPayCoin => CurConfig is { } config && Level >= config.coinEnterStartLevel
        && DataManager.PlayerData.TriviaPayCoinTimesOfDay.Value < config.coinEnterDayMax;

    public TriviaEnterType EnterType
    {
        get => (TriviaEnterType)enterWay.Value;
        set => enterWay.Value = (int)value;
    }

    /// <summary>The first round of all is free, and a lesson.</summary>
    public bool GuideProcessEnable
    {
        // The setter writes only firstPlay, so after setting true this still reads false while
        // guideSwitch is 0 or there is no config.
        get => CurConfig is { guideSwitch: > 0 } && firstPlay.Value;
        set => firstPlay.Value = value;
    }

    public override void InitSystem()
    {
        ticketPayed = new("trivia_night_ticketPayed");
        firstPlay = new("trivia_night_firstPlay", true);
        curCategories = new("trivia_night_curCategories");
        doubleState = new("trivia_night_doubleState");
        enterTimes = new("trivia_night_enterTimes");
        playTimes = new("trivia_night_playTimes");
        enterWay = new("trivia_night_enterWay");
        allCategory = ResourceManager.LoadAsset<TriviaCategory>("TriviaCategory_config.asset")?.dataList ?? [];
        OnCompleted();
    }

    public void OnEnterByCoin() => DataManager.PlayerData.TriviaPayCoinTimesOfDay.Value++;

    /// <summary>The topics of the board, by column. One that was paid for and not played comes again; none when there are too few topics.</summary>
    public List<TriviaCategory_Data> GetCategoriesWhenEnter()
    {
        if (allCategory.Count < ShowCategoryCount)
            return [];
        enterTimes.Value++;
        // An entry that is paid but not played skips this block while its topics are saved, so
        // leaving and returning can't reroll topics or doubles.
        if (NeedPayTicket || curCategories.StrArray.Length == 0)
        {
            ticketPayed.Value = true;
            if (GuideProcessEnable)
            {
                curCategories.StrArray = guideCategories;
                doubleState.IntArray = new int[RowCount * ShowCategoryCount];
            }
            else
            {
                RandomCategories();
                RandomDoubleState();
            }
        }
        // Keeps the stored column order. An id that has no row in allCategory is dropped, so fewer
        // than four topics can come back.
        return [.. curCategories.StrArray.Select(id => allCategory.Find(row => row.ID == id)).OfType<TriviaCategory_Data>()];
    }

    /// <summary>What was chosen often comes seldom.</summary>
    public void RandomCategories()
    {
        // One above the highest count and at least 10, so each weight is 1 or more: counts of 0, 3
        // and 12 give a top of 13 and weights of 13, 10 and 1. Max throws on an empty list, which
        // GetCategoriesWhenEnter rules out by its count check.
        int top = Math.Max(LeastWeight, allCategory.Max(row => GetCategorySelTimes(row.ID)) + 1);
        var draw = new CusRandom();
        foreach (var row in allCategory)
            draw.AddWeight(top - GetCategorySelTimes(row.ID), data: row.ID);
        curCategories.StrArray = [.. CusRandom.RandomList([.. draw.StartWeightRandom<string>(ShowCategoryCount)])!];
    }

    public void RandomDoubleState()
    {
        var doubled = new int[RowCount * ShowCategoryCount];
        // Ends at the first row that is locked or has no rules, so a row open beyond a locked one
        // gets no doubles.
        for (int row = 0; IsRowUnlocked(row); row++)
        for (int column = 0; column < ShowCategoryCount; column++)
            doubled[row * ShowCategoryCount + column] = CusRandom.RandomInt(100) < CurConfig!.Row(row)!.DoubleProbability ? 1 : 0;
        doubleState.IntArray = doubled;
    }

    public int GetCategorySelTimes(string id) => Record.GetInt(Chosen + id, 0);

    /// <summary>
    /// GetLevelQuestions calls this before it asks for questions, so a choice counts even when none
    /// arrive.
    /// </summary>
    public void SelCategory(string id) => Record.SetInt(Chosen + id, GetCategorySelTimes(id) + 1);

    public bool IsRowUnlocked(int row) => CurConfig?.Row(row) is { } rules && Level >= rules.UnlockLevel;

    /// <summary>
    /// Cells lie row by row: row 1, column 2 is index 1 * 4 + 2 = 6. An index past the end of the
    /// array reads 0, so not doubled.
    /// </summary>
    public bool IsItemDouble(int row, int column) => doubleState.IntArray.ElementAtOrDefault(row * ShowCategoryCount + column) > 0;

    public int GetNeedCompleteQuestionCount(int row) => CurConfig?.Row(row)?.QuestionCount ?? 0;

    public int GetResurgenceMax(int row) => CurConfig?.Row(row)?.ResurgenceMax ?? 0;

    public int GetVideoResurgenceMax(int row) => CurConfig?.Row(row)?.AdResurgenceMax ?? 0;

    protected override TriviaConfigDetailData? FindConfig() => WebConfigMgr.Get<TriviaConfig>().data?.GetData(Channel);

    protected override (int Switch, int StartLevel, string TicketRule) RulesOf(TriviaConfigDetailData config) =>
        (config.triviaSwitch, config.startLevel, config.ticketRewardRule);
}
