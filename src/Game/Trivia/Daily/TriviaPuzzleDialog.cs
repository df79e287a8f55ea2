/*
 * Puts the due question to the player and reports the answer to the quiz. OnOpen fetches it and
 * starts ShowPuzzle, which runs as one routine through lead-in, choices and clock; a tap in
 * OnChoiceClicked stops that routine, so either the tap or the timeout decides. A right answer
 * closes the window, and OnClose hands the resulting jump to the window of the round. After a
 * wrong one or a timeout the revival window opens, and may call ReAnswer. The state field decides
 * whether taps count.
 */
using Framework;

namespace Trivia;

/// <summary>A question on its stage. Its argument is the window of the round.</summary>
public sealed class TriviaPuzzleDialog : TriviaWindow
{
    private const int LeadInSeconds = 3, WarningSeconds = 5, ReadingSeconds = 4;
    private const string Warning = "trivia_timeout.wav";

    public Label questionText = null!, remainingPlayerCountText = null!, timeText = null!, rightAnswerText = null!;
    public Template choiceItemPrefab = null!;
    public Node choicesParent = null!;
    public Animator lightAnimator = null!, curtainAnimator = null!;
    public Picture timerSlider = null!;
    public Figure host = null!;

    private readonly List<TriviaChoiceItem> choiceItems = [];
    private TriviaDialog? triviaDialog;
    private TriviaPuzzle? currentPuzzle;
    private TriviaChoiceItem? lastSelectedWrongItem;
    /// <summary>
    /// What AnswerRight returned, kept for OnClose; null as long as the question has not been
    /// answered right.
    /// </summary>
    private TriviaJumpAniParam? won;
    private PuzzleState state;

    public enum PuzzleState
    {
        None = 0,
        ShowQuestion = 1,
        Answering = 2,
        Right = 3,
        WrongOrTimeout = 4,
    }

    /// <summary>For developers: chooses the right answer, or a wrong one, as soon as the player could.</summary>
    public static bool Choose(bool right)
    {
        // Answering is reached only with a question loaded, so currentPuzzle is not null below.
        if (Stage.Find<TriviaPuzzleDialog>() is not { state: PuzzleState.Answering } open)
            return false;
        return open.choiceItems.Find(item => item.button.Interactive && Quiz.CheckPuzzleChoice(open.currentPuzzle!, item.Choice) == right)!.button.Press();
    }

    public override void OnOpen()
    {
        base.OnOpen();
        triviaDialog = Arg<TriviaDialog>(0);
        lightAnimator.Play("play");
        remainingPlayerCountText.Text = $"{Quiz.RemainingPlayers}/{Quiz.CurrentRoundInitialPlayerCount}";
        rightAnswerText.Node.Active = false;
        currentPuzzle = Quiz.GetPuzzle(Quiz.CurrentPuzzleId);
        // GetPuzzle gives null for a missing question or one without choices; the state then stays
        // None, no clock runs and the window closes after 4 seconds.
        if (currentPuzzle == null)
        {
            questionText.Text = "This question got lost. Please come back later.";
            timeText.Text = "";
            After(ReadingSeconds, Close);
            return;
        }

        if (Quiz.CurrentProgress == 0)
            BQReport.TriviaDailyLevelPass(Quiz.CurrentRoundId, TriviaLevelPassStatus.EnterLevel, 1);
        state = PuzzleState.ShowQuestion;
        questionText.Text = $"{currentPuzzle.Id}. {currentPuzzle.Clue}";
        if (SROptions.TriviaShowRightChoice)
        {
            rightAnswerText.Node.Active = true;
            rightAnswerText.Text = currentPuzzle.Choices[0];
        }
        StartRoutine(ShowPuzzle(currentPuzzle));
    }

    // Whoever leaves right after the right answer still sees what it did.
    public override void OnClose()
    {
        StopWarning();
        base.OnClose();
        triviaDialog?.PlayJumpAnimation(won);
    }

    /// <summary>The player is back in the round: the same question again, without the answer that was wrong.</summary>
    public void ReAnswer()
    {
        Node.Active = true;
        StartRoutine(AnswerAgain());
    }

    private IEnumerator ShowPuzzle(TriviaPuzzle puzzle)
    {
        timeText.Text = $"{LeadInSeconds}";
        yield return Wait.Seconds(0.7f);
        curtainAnimator.Play("open");
        yield return CountDown(LeadInSeconds, null);
        yield return ShowChoices(puzzle);
        yield return Answer();
    }

    private IEnumerator AnswerAgain()
    {
        state = PuzzleState.Answering;
        // After a timeout there may be no wrong choice to take away.
        if (lastSelectedWrongItem != null)
        {
            yield return Wait.Seconds(0.3f);
            lastSelectedWrongItem.SetInvisible();
            PlaySound("trivia_choose_block.wav");
        }
        yield return Answer();
    }

    private IEnumerator Answer()
    {
        state = PuzzleState.Answering;
        yield return CountDown(Quiz.TriviaConfig.AnswerTime, Warn);
        // Only a clock that ran out gets here, as a tap stops the routines.
        state = PuzzleState.WrongOrTimeout;
        Quiz.AnswerWrongOrTimeOut();
        PlaySound("trivia_time_over.wav");
        yield return WrongOrTimeout();
    }

    private IEnumerator CountDown(int totalSeconds, Action<int>? onTick)
    {
        // Shows both ends: 3 seconds give 3, 2, 1, 0 with a slider of 1, 0.67, 0.33, 0 and three
        // waits of a second. The first value never reaches onTick, and without onTick the bar
        // stays leaf to the end.
        for (int left = totalSeconds; ; left--)
        {
            timeText.Text = $"{left}";
            timerSlider.Amount = (float)left / totalSeconds;
            timerSlider.Tint = Colour.Parse(left > WarningSeconds || onTick == null ? "leaf" : "coral");
            if (left < totalSeconds)
                onTick?.Invoke(left);
            if (left < 1)
                yield break;
            yield return Wait.Seconds(1);
        }
    }

    private IEnumerator ShowChoices(TriviaPuzzle puzzle)
    {
        // The copy is shuffled because CheckPuzzleChoice takes the first entry of the question's
        // own list as the right answer.
        List<string> choices = [.. puzzle.Choices];
        choices.Shuffle();
        foreach (string choice in choices)
        {
            var item = choiceItemPrefab.Make<TriviaChoiceItem>(choicesParent);
            item.SetData(choice);
            // The state is still ShowQuestion here, so a tap on an early choice does nothing until
            // all are out.
            item.OnChoiceClicked += OnChoiceClicked;
            PlaySound("trivia_choose_appear.wav");
            yield return Wait.Seconds(0.3f);
            choiceItems.Add(item);
        }
    }

    private void OnChoiceClicked(TriviaChoiceItem item)
    {
        if (state != PuzzleState.Answering || !ResponseClick)
            return;
        if (currentPuzzle!.Id == 1)
            BQReport.TriviaDailyLevelPass(Quiz.CurrentRoundId, TriviaLevelPassStatus.Answer, 1);
        // Ends the clock, which would otherwise run on to the timeout and open the revival window
        // after this answer.
        StopRoutines();
        StopWarning();
        if (Quiz.CheckPuzzleChoice(currentPuzzle, item.Choice))
        {
            state = PuzzleState.Right;
            won = Quiz.AnswerRight();
            item.SetCorrect();
            host.Play("cheer");
            PlaySound("trivia_answer_right.mp3");
            After(1, Close);
            return;
        }
        state = PuzzleState.WrongOrTimeout;
        Quiz.AnswerWrongOrTimeOut();
        item.SetWrong();
        lastSelectedWrongItem = item;
        PlaySound("trivia_answer_wrong.wav");
        StartRoutine(WrongOrTimeout());
    }

    private IEnumerator WrongOrTimeout()
    {
        yield return Wait.Seconds(1);
        // The order of the arguments counts: the revival window reads the round's window as 0 and
        // this one as 1.
        UIManager.OpenUIAsync("TriviaPuzzleWrongDialog.prefab", null, triviaDialog, this);
    }

    private static void Warn(int secondsLeft)
    {
        if (secondsLeft == WarningSeconds)
            PlaySound(Warning);
    }

    private static void StopWarning() => AppEngine.SSoundManager.StopSFX(Warning);
}
