/*
 * Runs a round question by question. Show starts the Ask routine, which lets the player read, then
 * starts the clock and opens the answers. A chosen answer, or CheckTime when time has run out,
 * leads to DealAnswer, and after a pause GoOn picks the next question, a spare one, the fail state
 * or the end of the round. The questions and counters belong to Trivia_PVEGameManager, whose
 * SetQuestions must run before Show. DealAnswer bans clicks, and Ask allows them again.
 */
using GameBase;

namespace Tovel.Game;

/// <summary>Asks the questions of a round against the clock, and judges the answers.</summary>
public sealed class Trivia_ChoiceQuestionPanel : GameEntity<Trivia_PVEGameManager>
{
    private const float ReadingSeconds = 4, ChangeSeconds = 0.25f, NextSeconds = 5, ResultSeconds = 1.6f, WinSeconds = 2;
    private const float ThrowSeconds = 0.4f, BombSeconds = 1;

    public Animator panelAni = null!, startAni = null!;
    public Label rewardCoinText = null!, hintCoinText = null!, areaText = null!, startTopic = null!, startPrize = null!;
    public Node UseHintObj = null!, usedHintObj = null!, hintFlyObj = null!, hintObj = null!;
    public TriviaAnswers AnswerItems = null!;
    public TriviaClock clock = null!;
    public Trivia_Progress progress = null!;
    public Figure host = null!;

    private TriviaQuestion curQuestion = new();

    /// <summary>A question is on screen, and the round is under way.</summary>
    private bool playing;

    private Trivia_PVEGameCollectData Data => GameManager.GameTempData;

    private static TriviaConfigDetailData Config => Trivia_PVEGameManager.Night.CurConfig!;

    /// <summary>Announces the round over its first question.</summary>
    public void Show()
    {
        Node.Active = true;
        progress.Init(Data.questionCount);
        rewardCoinText.Text = $"{GameManager.Reward.count}";
        hintCoinText.Text = $"{Config.hintPrice}";
        hintObj.Active = !Data.FirstGuideLevel;
        startTopic.Text = Data.category.Category;
        startPrize.Text = $"{Data.questionCount} questions for {GameManager.Reward.count} coins";
        startAni.Node.Active = true;
        startAni.Play("start");
        StartRoutine(Ask(GameManager.CurrentQuestion, ReadingSeconds));
    }

    /// <summary>After a revival: a spare question in place of the lost one.</summary>
    public void Resurgence()
    {
        Data.resurgenceTimes++;
        Replace();
    }

    public void PauseTimer(bool pause)
    {
        if (playing)
            clock.PauseTimer(pause);
    }

    /// <summary>The round has been left, or its end has been told.</summary>
    public void Quit()
    {
        clock.Stop();
        AnswerItems.Clear();
        Node.Active = playing = false;
    }

    /// <summary>Blows up a wrong answer.</summary>
    public void HintClick()
    {
        // The clock starts only when the answers open, so no coins go for a hint while the
        // question is being read or an answer judged.
        if (!clock.IsTimer)
            return;
        int price = Config.hintPrice;
        if (Player.Coin.Value < price)
        {
            UIManager.OpenUIAsync("ShopDialog.prefab");
            return;
        }
        Data.bombTimes++;
        BQItemConsum.data.Init(BQConsumeLocation.trivia);
        BQReport.ItemConsume(() => DataManager.Inventory.ConsumeInventory(InventoryType.Coin, price));
        // The button stays swapped until the next Ask, which limits hints to one a question.
        ShowHint(false);
        StartRoutine(ThrowBomb());
    }

    public void GreyHintClick() => UIManager.ShowMessage("Already used for this question");

    protected override void WhenCreated()
    {
        AnswerItems.Chosen += right => DealAnswer(right, timeOut: false);
        Game.OnTimeUpdate += CheckTime;
    }

    private IEnumerator Ask(TriviaQuestion question, float readingSeconds)
    {
        float start = Clock.Time;
        Game.BanClick(true);
        curQuestion = question;
        areaText.Text = question.question;
        clock.Fill(Config.questionSeconds);
        ShowHint(true);
        yield return Wait.Seconds(readingSeconds / 2);
        yield return AnswerItems.Show(question);
        // Counts from start, not from here, so the time the answers take to appear is part of the
        // reading time: of 4 seconds, the question stands alone for 2 and the rest goes to the
        // answers.
        yield return BoardShortcuts.SecondsAfter(start, readingSeconds);
        Game.BanClick(false);
        clock.StartTimer();
        AnswerItems.Open = playing = true;
    }

    private IEnumerator Change(TriviaQuestion question)
    {
        Game.BanClick(true);
        AnswerItems.Clear();
        panelAni.Play("next");
        yield return Wait.Seconds(ChangeSeconds);
        // The wait above is part of the 5 seconds between questions, so Ask gets the other 4.75.
        yield return Ask(question, NextSeconds - ChangeSeconds);
    }

    private void Replace()
    {
        // currentQuestionIndex stays as it is, since a spare takes the place of the lost question.
        // With no spare left the round is lost.
        if (GameManager.ExtraQuestion() is { } spare)
        {
            StartRoutine(Change(spare));
            return;
        }
        playing = false;
        GameManager.GameComplete(false);
    }

    private void CheckTime()
    {
        // In the popup and animation states IsInPlayingState is false, so no timeout is judged
        // behind the shop or during a bomb throw.
        if (!clock.IsTimer || !GameManager.StateMachine.IsInPlayingState)
            return;
        int left = clock.Check();
        if (left <= 0)
            DealAnswer(right: false, timeOut: true);
        else if (left == TriviaClock.WarningSeconds && Data.FirstGuideLevel)
            AnswerItems.Hint();
    }

    private void DealAnswer(bool right, bool timeOut)
    {
        // Closing the answers and stopping the clock first keeps a second tap or the next time
        // check from judging the same question again.
        AnswerItems.Open = false;
        clock.Stop();
        Game.BanClick(true);
        if (timeOut)
            PlaySound("trivia_time_over.wav");
        PlaySound(right ? "trivia_right.wav" : "trivia_fail.wav");
        if (right)
            host.Play("cheer");
        else
            AnswerItems.ShowRight();
        // The result is logged as 1 for right, 2 for wrong and 3 for time run out, before GoOn
        // moves the index on.
        GameAnalyze.LogTriviaNightAnswer(Data.currentQuestionIndex, Data.category.Category, Data.row, Data.isDouble, GameManager.Reward.count,
            Data.questionCount, curQuestion.question, curQuestion.GetAnswer(), right ? 1 : timeOut ? 3 : 2, clock.Elapsed);
        After(ResultSeconds, () => GoOn(right));
    }

    private void GoOn(bool right)
    {
        if (right)
        {
            // Goes in step with the manager's NextQuestion. After the last right answer it stands
            // one past the count, such as 6 for 5 questions.
            Data.currentQuestionIndex++;
            if (GameManager.NextQuestion() is { } next)
            {
                progress.UpdateProgress(Data.currentQuestionIndex);
                StartRoutine(Change(next));
                return;
            }
            playing = false;
            progress.Complete();
            PlaySound("trivia_complete.mp3");
            After(WinSeconds, () => GameManager.GameComplete(true));
        }
        else if (Data.FirstGuideLevel)
        {
            Replace();
        }
        else
        {
            // The round isn't lost yet: the fail state links back to playing as well as to the
            // exit, and Ask sets playing again after a revival.
            playing = false;
            GameManager.StateMachine.TriggerEvent(Trivia_PVEFsmManager.Event_PlayFail);
        }
    }

    private IEnumerator ThrowBomb()
    {
        Game.BanClick(true);
        GameManager.StateMachine.TriggerEvent(BaseFSM.Event_PlayAni);
        var wrong = AnswerItems.PickWrong();
        hintFlyObj.Active = true;
        // The last throw left the bomb at an answer, so it goes back to its starting place before
        // it flies.
        hintFlyObj.Offset = default;
        hintFlyObj.TweenWorld(wrong.Node.WorldPosition, ThrowSeconds);
        yield return Wait.Seconds(BombSeconds);
        hintFlyObj.Active = false;
        PlaySound("trivia_bomb.wav");
        wrong.SetInvisible();
        GameManager.StateMachine.TriggerEvent(BaseFSM.Event_PlayAniEnd);
    }

    private void ShowHint(bool free) => (UseHintObj.Active, usedHintObj.Active) = (free, !free);
}
