/*
 * Shows the card quiz, with a panel for each stretch of a round. The roll panel loads the level
 * and its questions into the manager's round data, the question panel takes them one at a time,
 * the task panel counts right answers, and the multiplier and finish panels settle the prize. The
 * states call Show, and the panels answer with an event on Game.FSM instead of showing the next
 * panel themselves.
 */
using GameBase;
using static Tovel.Game.CardTriviaFsmManager;

namespace Tovel.Game;

/// <summary>Fetches the level, and lets the player draw the card that names the topic.</summary>
public sealed class CardTriviaRollCardPanel : GameEntity<CardTriviaGameManager>
{
    // The window that asks must have left before it can come again.
    private const float RetrySeconds = 0.5f;

    public TriviaCardRow cards = null!;
    public Label level = null!;

    private static List<TriviaCategory_Data> Categories => AppEngine.GetSystem<Scripts_Game.Managers.TriviaSystem>().allCategory;

    public void Show()
    {
        Node.Active = true;
        Prepare().Forget();
    }

    private async Task Prepare()
    {
        // A replay keeps levelData and skips the request, while the next level starts from null
        // and is fetched. A failed request leaves null, so another Show asks again. A stored level
        // of 0 asks for level 1.
        GameManager.levelData ??= await CardTriviaSystem.RequestLevel(Math.Max(1, Player.TriviaLevel.Value));
        if (Gone)
            return;
        if (GameManager.levelData is { } data)
            StartRoll(data);
        else
            TellOfFailure();
    }

    private void StartRoll(CardTriviaLevel data)
    {
        GameManager.TriviaRoundData.targetCount = data.GetQuestionCount();
        level.Text = $"Level {data.levelIndex}";
        var draw = new CusRandom();
        foreach (var card in data.cardQuesWeightList)
            draw.AddWeight(card.weight, data: Categories.Find(row => row.ID == card.cardId));
        // Draws one topic per card, because Deal reads a face for each card in the row.
        var topics = draw.StartWeightRandom<TriviaCategory_Data>(cards.cards.Length);
        // Each card rolls for its heart separately. With weights 3 and 1, rolls 0 to 2 only name
        // the topic and a 3 adds the heart.
        TriviaCardFace[] faces = [.. topics.Select(topic => new TriviaCardFace(topic!.Category, topic.Picture,
            Heart: CusRandom.RandomInt(data.weightCardQues + data.weightCardBuff) >= data.weightCardQues))];
        cards.Deal(faces, index => OnChooseCard(topics[index]!, faces[index].Heart).Forget());
    }

    private async Task OnChooseCard(TriviaCategory_Data topic, bool heart)
    {
        var round = GameManager.TriviaRoundData;
        // A wrong answer uses up its question, so each possible revival needs a spare. With 5 to
        // answer and 2 revivals, 7 are fetched: the longest win is 5 right and 2 wrong, the
        // longest loss 4 right and 3 wrong.
        int count = round.targetCount + GameManager.config.resurgenceMax;
        var questions = await CardTriviaSystem.RequestQuestion(count, topic.ID, -1, GameManager.levelData!.levelIndex, 0);
        if (Gone)
            return;
        // A short list counts as a failure too, since the question panel dequeues without checking
        // for an empty queue.
        if (questions == null || questions.Count < count)
        {
            TellOfFailure();
            return;
        }
        // The round is filled only after the request has succeeded, so a failed one leaves nothing
        // half set when the cards are dealt again.
        round.category = topic;
        round.questions = new(questions);
        round.heartCount = heart ? 1 : 0;
        Node.Active = false;
        Game.FSM.TriggerEvent(Event_Prepare);
    }

    private void TellOfFailure()
    {
        ConstDelegate.NetErrorCallBack answered = dismissed =>
        {
            if (dismissed)
                TriviaStage.Leave();
            else
                After(RetrySeconds, Show);
        };
        UIManager.OpenUIAsync("NetConnectFailDialog.prefab", null, answered);
    }
}

/// <summary>The topic, the hearts, and the way through the round.</summary>
public sealed class CardTriviaTaskPanel : GameEntity<CardTriviaGameManager>
{
    public Label topic = null!, prizeText = null!;
    public Node heart = null!;
    public Trivia_Progress progress = null!;

    /// <summary>
    /// Read through the manager each time, because Reset replaces the round object and a stored one
    /// would go stale.
    /// </summary>
    private CardTriviaGameRoundData Round => GameManager.TriviaRoundData;

    public void Show()
    {
        Node.Active = true;
        topic.Text = Round.category.Category;
        prizeText.Text = GameManager.levelData!.baseReward;
        progress.Init(Round.targetCount);
        ShowHearts();
    }

    /// <summary>
    /// Also called after a revival, which may have spent the heart.
    /// </summary>
    public void ShowHearts() => heart.Active = Round.heartCount > 0;

    /// <summary>One more right answer; after the last comes the prize.</summary>
    public void RefreshProgress()
    {
        // Counts first, then compares. With 3 questions the first right answer makes 1 and moves
        // the display to question 2, and the third makes 3 and leads to the multiplier.
        if (++Round.completedCount < Round.targetCount)
        {
            progress.UpdateProgress(Round.completedCount + 1);
            return;
        }
        progress.Complete();
        PlaySound("trivia_complete.mp3");
        // This runs inside the prepare state's Enter, which then checks whether it is still
        // current before it moves on to playing.
        Game.FSM.TriggerEvent(Event_ShowMultiplier);
    }
}

/// <summary>Asks a question with four answers.</summary>
public sealed class CardTriviaQuestionPanel : GameEntity<CardTriviaGameManager>
{
    private const float ReadingSeconds = 0.6f, ResultSeconds = 1.6f;

    public Label question = null!;
    public TriviaAnswers answers = null!;
    public TriviaClock clock = null!;
    public Animator card = null!;

    public void Show()
    {
        Node.Active = true;
        StartRoutine(Ask(GameManager.TriviaRoundData.questions.Dequeue()));
    }

    protected override void WhenEnabled()
    {
        answers.Chosen += OnAnswer;
        Game.OnTimeUpdate += OnTimeUpdate;
    }

    protected override void WhenDisabled()
    {
        answers.Chosen -= OnAnswer;
        Game.OnTimeUpdate -= OnTimeUpdate;
        clock.Stop();
    }

    private IEnumerator Ask(CardTriviaQuestion asked)
    {
        question.Text = asked.question;
        // Filled here but started only once the answers are shown, so reading time costs the
        // player nothing.
        clock.Fill(GameManager.config.questionSeconds);
        card.Play("next");
        yield return Wait.Seconds(ReadingSeconds);
        yield return answers.Show(asked);
        clock.StartTimer();
        answers.Open = true;
    }

    private void OnTimeUpdate()
    {
        // Only a running clock can run out. OnAnswer stops it, so a timeout is handled as one
        // wrong answer.
        if (!clock.IsTimer || clock.Check() > 0)
            return;
        PlaySound("trivia_time_over.wav");
        OnAnswer(false);
    }

    private void OnAnswer(bool right)
    {
        // Answers and clock are shut before the result is shown, so nothing else should settle the
        // question during the wait.
        answers.Open = false;
        clock.Stop();
        PlaySound(right ? "trivia_right.wav" : "trivia_fail.wav");
        if (!right)
            answers.ShowRight();
        // GameState is still playing when Event_Prepare arrives, and that is how the prepare state
        // knows to count a right answer.
        After(ResultSeconds, () => Game.FSM.TriggerEvent(right ? Event_Prepare : Event_PlayFail));
    }
}

/// <summary>One of three cards multiplies the prize.</summary>
public sealed class CardTriviaMultiplierPanel : GameEntity<CardTriviaGameManager>
{
    public TriviaCardRow cards = null!;

    public void Show()
    {
        Game.GetEntity<CardTriviaQuestionPanel>().Node.Active = false;
        Node.Active = true;
        // The set must hold whole numbers, at least as many as there are cards, such as "2,3,5".
        // The list is kept so that the chosen index finds the factor shown on that card.
        var factors = CusRandom.RandomList([.. GameManager.levelData!.multiplierSet.Split(',').Select(int.Parse)]);
        cards.Deal([.. factors.Select(factor => new TriviaCardFace($"x{factor}", "items/coins-pile"))], index =>
        {
            GameManager.TriviaRoundData.multiplier = factors[index];
            Node.Active = false;
            Game.FSM.TriggerEvent(Event_Finish);
        });
    }
}

/// <summary>The prize and the next level, or another try.</summary>
public sealed class CardTriviaFinishPanel : GameEntity<CardTriviaGameManager>
{
    private const float WonHeight = 640, LostHeight = 310;

    public Label heading = null!, words = null!, reward = null!;
    public Node card = null!, prize = null!, next = null!, replay = null!;

    public void Show()
    {
        var round = GameManager.TriviaRoundData;
        // The multiplier state has set win, or the fail state lose, before this panel is shown.
        bool win = GameManager.GameState == CardTriviaGameState.win;
        Game.GetEntity<CardTriviaQuestionPanel>().Node.Active = Game.GetEntity<CardTriviaTaskPanel>().Node.Active = false;
        Node.Active = true;
        heading.Text = win ? "You win!" : "So close!";
        words.Text = $"{round.completedCount} of {round.targetCount} questions right";
        prize.Active = next.Active = win;
        replay.Active = !win;
        card.Height = win ? WonHeight : LostHeight;
        PlaySound(win ? "trivia_win.wav" : "trivia_lose.wav");
        if (!win)
            return;
        // A baseReward of "50" and a factor of 3 pay 150 coins.
        int coins = int.Parse(GameManager.levelData!.baseReward) * round.multiplier;
        reward.Text = $"x{coins}";
        // Only a win gets this far. After level 7 the stored value is 8, which the roll panel
        // requests once Reset has cleared levelData.
        Player.TriviaLevel.Value = GameManager.levelData.levelIndex + 1;
        DataManager.Inventory.RewardInventory("", InventoryType.Coin, coins, RewardLocation.TriviaNight, InventoryTrigger.playAni);
        Store.Flush();
    }

    public void OnClickReplay() => Leave(replay: true);

    public void OnClickNext() => Leave(replay: false);

    private void Leave(bool replay)
    {
        Node.Active = false;
        GameManager.Reset(replay);
    }
}

/// <summary>The way out. The round waits for the answer, its clock does not.</summary>
public sealed class CardTriviaTopBar : GameEntity<CardTriviaGameManager>
{
    public void OnClickBack() => onBackPressed();

    protected override void WhenCreated() => KeyEventManager.AddBackPressListener(KeyEventManager.Priority.low, onBackPressed);

    protected override void WhenDestroyed() => KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.low, onBackPressed);

    /// <summary>
    /// Serves both the button and the back key; only the key listener uses the result.
    /// </summary>
    private bool onBackPressed()
    {
        Action stay = Game.FSM.StartRun, leave = TriviaStage.Leave;
        Game.FSM.Pause();
        UIManager.OpenUIAsync("TriviaLeaveDialog.prefab", null, stay, leave);
        return true;
    }
}
