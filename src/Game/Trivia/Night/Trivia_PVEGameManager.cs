using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>How a round of the quiz night stands.</summary>
public enum TriviaGameSate { init, playing, fail, resurgence, win, lose }

/// <summary>A round of the quiz night: its questions, its prize, and how often the player may come back.</summary>
public sealed class Trivia_PVEGameManager : GameBase.BaseGameManager
{
    private const int Consolation = 150;

    private List<TriviaQuestion> questions = [], extraQuestions = [];
    private int curIndex, extraIndex;

    public TriviaGameSate GameState { get; set; }

    /// <summary>Offers to come back in this round.</summary>
    public int failTimes { get; set; }

    public int MaxResurgence { get; private set; }

    public int MaxVideoResurgence { get; private set; }

    public InventoryInfo Reward { get; } = new(InventoryType.Coin, 0);

    /// <summary>For who loses the very first round.</summary>
    public InventoryInfo GuideLoseReward { get; } = new(InventoryType.Coin, Consolation);

    public Trivia_PVEGameCollectData GameTempData { get; private set; } = new();

    public Trivia_PVEFsmManager StateMachine => (Trivia_PVEFsmManager)FSM;

    public TriviaQuestion CurrentQuestion => questions[curIndex];

    public static TriviaSystem Night => AppEngine.GetSystem<TriviaSystem>();

    protected override PlayTime RoundData => GameTempData;

    /// <summary>Goes on to the next question; nothing after the last.</summary>
    public TriviaQuestion? NextQuestion() => questions.ElementAtOrDefault(++curIndex);

    /// <summary>A question in place of one that was answered wrong, while there are any.</summary>
    public TriviaQuestion? ExtraQuestion() => extraQuestions.ElementAtOrDefault(extraIndex++);

    public void SetQuestions(List<TriviaQuestion> round, List<TriviaQuestion> extra, TriviaCategory_Data category, bool isDouble, int reward, int row)
    {
        (questions, extraQuestions, curIndex, extraIndex) = (round, extra, 0, 0);
        (MaxResurgence, MaxVideoResurgence, failTimes) = (Night.GetResurgenceMax(row), Night.GetVideoResurgenceMax(row), 0);
        Reward.count = reward;
        GameTempData = new()
        {
            startTime = Clock.Now,
            FirstGuideLevel = Night.GuideProcessEnable,
            questionCount = round.Count,
            row = row,
            isDouble = isDouble,
            category = category,
        };
        GetEntity<Trivia_PVETittleBar>().Node.Active = !GameTempData.FirstGuideLevel;
        Night.GuideProcessEnable = false;
    }

    public void GameComplete(bool win)
    {
        GameState = win ? TriviaGameSate.win : TriviaGameSate.lose;
        StateMachine.EndGame();
    }

    /// <summary>Reports the round: 2 when it starts, 3 when it is left, 4 when it is won, 5 when it is lost.</summary>
    public void Report(int status)
    {
        var round = GameTempData;
        round.endTime = Clock.Now;
        GameAnalyze.LogTriviaNightPass($"{Night.EnterType}", round.category.Category, round.row, round.isDouble, Reward.count, round.questionCount,
            status, round.resurgenceTimes, round.bombTimes, (int)round.TimeSpent.TotalSeconds, round.currentQuestionIndex);
    }

    protected override void GamePause(bool pause) => GetEntity<Trivia_ChoiceQuestionPanel>().PauseTimer(pause);
}

/// <summary>The record of a round.</summary>
public sealed class Trivia_PVEGameCollectData : PlayTime
{
    /// <summary>The first round of all: wrong answers cost nothing.</summary>
    public bool FirstGuideLevel;

    public int questionCount;

    /// <summary>The number of the question on screen, from 1.</summary>
    public int currentQuestionIndex = 1;

    public int row;
    public bool isDouble;
    public TriviaCategory_Data category = new();
    public int resurgenceTimes, VideoResurgenceTimes, bombTimes;
}
