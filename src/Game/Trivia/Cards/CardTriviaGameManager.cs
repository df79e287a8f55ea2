namespace Tovel.Game;

/// <summary>How a round of the card quiz stands.</summary>
public enum CardTriviaGameState { init, prepare, playing, fail, resurgence, win, lose }

/// <summary>Runs the card quiz: a card names the topic, its questions follow one another, and a last card multiplies the prize.</summary>
public sealed class CardTriviaGameManager : GameBase.BaseGameManager
{
    public CardTriviaConfigChannelData config => field ??= AppEngine.GetSystem<CardTriviaSystem>().CurConfig ?? new();

    /// <summary>The level that is being played; it stays for another try.</summary>
    public CardTriviaLevel? levelData { get; set; }

    public CardTriviaGameRoundData TriviaRoundData { get; private set; } = new();

    public CardTriviaGameState GameState
    {
        get => TriviaRoundData.GameState;
        set => TriviaRoundData.GameState = value;
    }

    protected override PlayTime RoundData => TriviaRoundData;

    /// <summary>Begins a new round, on the same level or on the next.</summary>
    public void Reset(bool replay)
    {
        if (!replay)
            levelData = null;
        TriviaRoundData = new();
        FSM.TriggerEvent(CardTriviaFsmManager.Event_ContinuePlay);
    }

    protected override void GamePause(bool pause) => GetEntity<CardTriviaQuestionPanel>().clock.PauseTimer(pause);
}

/// <summary>The record of a round.</summary>
public sealed class CardTriviaGameRoundData : PlayTime
{
    public CardTriviaGameState GameState;

    /// <summary>The topic of the card that was drawn.</summary>
    public TriviaCategory_Data category = new();

    /// <summary>Those that have not been asked yet.</summary>
    public Queue<CardTriviaQuestion> questions = [];

    public int targetCount, completedCount;
    public int FailTimes, VideoResurgenceTimes;
    public int multiplier = 1;

    /// <summary>Each brings the player back once, for nothing.</summary>
    public int heartCount;

    public CardTriviaGameRoundData() => startTime = Clock.Now;
}
