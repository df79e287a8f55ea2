/*
 * Carries a solved word from its completion to the next open one. OnCompleteOneWord takes a single
 * word, while CheckMultiWord gathers all that the last fills solved; both call OnWordCompleted at
 * once and then start a routine. That routine moves the focus on, plays the shine, and ends in
 * SpecialProcess, which flies letters through HintByAnswer, checks the focus again and saves.
 * Saving stops for good once GameFinished is set.
 */
namespace Tovel.Game;

/// <summary>What follows a solved word, the end of the level, and the saved progress.</summary>
public partial class BaseCellManager
{
    public const float WaveStep = 0.1f;

    /// <summary>
    /// A count rather than a flag, because a second word can be solved while the first still
    /// shines. Each routine adds one at its start and takes it off after its last step.
    /// </summary>
    private int celebrations;

    public bool GameFinished { get; protected set; }

    /// <summary>Solved words shine, and their letters fly.</summary>
    public bool IsCelebrating => celebrations > 0;

    public virtual bool CheckIsFull() => wordList.TrueForAll(word => word.IsComplete);

    /// <summary>
    /// Only empty squares fail this test. A wrong typed letter passes, so true doesn't mean solved;
    /// CheckIsFull tells that.
    /// </summary>
    public virtual bool CheckAllCellsFilledOrComplete() => !allCells.Exists(cell => cell.State == CellState.normal);

    public virtual List<BaseWord> GetNotCompleteWord() => wordList.FindAll(word => !word.IsComplete);

    /// <summary>Further words that a storm may fill and complete.</summary>
    public virtual List<BaseWord>? GetSpecialWords() => null;

    public virtual void OnWordWrong(BaseWord word, string wrongword)
    {
        ReportData.WrongTimes++;
        GameManager.GameTempData.WrongTimesForTip++;
        GameManager.GameTempData.WrongCount++;
    }

    public void HintUse(int hint1, int hint2, int hint3, int hint4)
    {
        ReportData.Hint1 += hint1;
        ReportData.Hint2 += hint2;
        ReportData.Hint3 += hint3;
        ReportData.Hint4 += hint4;
        var report = GameManager.GameTempData;
        report.hint1num += hint1;
        report.hint2num += hint2;
        report.hint3num += hint3;
        report.hint4num += hint4;
        // Any hint restarts the counts and times for tips, while the wrong answers in ReportData
        // run on until a word is solved.
        report.WrongTimesForTip = report.WrongCount = 0;
        report.WordStayTimeForTip = report.StayTime = 0;
    }

    public virtual void OnCompleteOneWord(BaseWord word, bool playAni, Action? overCallback)
    {
        OnWordCompleted([word]);
        StartRoutine(WordCompleteProcess(word, playAni, overCallback));
    }

    protected virtual void OnWordCompleted(List<BaseWord> words)
    {
        PlaySound("WordRight.wav");
        // Zeroes the hint and wrong counts together, so whatever reports them has to read them
        // before this.
        ReportData = default;
        GameManager.GameTempData.WrongTimesForTip = 0;
        var pet = GameManager.GetEntity<BasePet>();
        pet?.CloseAnswerTip();
        pet?.CloseCellTip();
    }

    /// <summary>Completes all words that the last fills have made right.</summary>
    public virtual void CheckMultiWord(BaseWord? excludeWord = null, bool playAni = true, BaseWord? skipAniWord = null)
    {
        // Union keeps a word found in both lists from being checked twice, and ToList runs each
        // CheckComplete once, here. The excluded word is still checked, only with false as its
        // argument.
        var solved = GetNotCompleteWord().Union(GetSpecialWords() ?? []).Where(word => word.CheckComplete(word != excludeWord)).ToList();
        SaveProgress();
        if (solved.Count == 0)
        {
            curWord?.FocusDefaultCell();
            return;
        }
        OnWordCompleted(solved);
        StartRoutine(MultiWordCompleteProcess(solved, playAni, skipAniWord));
    }

    protected virtual IEnumerator SpecialProcess(List<BaseWord> words, List<BaseCell> balls, Action? overCallback)
    {
        yield return HintByAnswer(words);
        yield return OnAnswerAniOver(words);
        // GoOnAfter chose the focus before the flight, and the landed letters may have completed
        // that word since.
        CheckGame();
        SaveProgress();
        // Balances the GameAnimationStart of either completion routine; an override that leaves
        // out this body has to make the call itself.
        GameManager.GameAnimationEnd();
        overCallback?.Invoke();
        if (balls.Count > 0)
            CheckMultiWord();
    }

    /// <summary>A mode's step after the wave.</summary>
    protected virtual IEnumerator OnAnswerCorrectAniOver(List<BaseWord> words)
    {
        yield break;
    }

    /// <summary>A mode's step after the letter flight.</summary>
    protected virtual IEnumerator OnAnswerAniOver(List<BaseWord> words)
    {
        yield break;
    }

    public virtual void CheckGame()
    {
        if (!CheckIsFull())
            FocusOneNotFilledWord();
    }

    public virtual void OnGameCompleted()
    {
        if (GameFinished)
            return;
        // Set before the record is cleared, so that a routine still running can't store the board
        // again through SaveProgress.
        GameFinished = true;
        ClearLevelProgress();
        focusWordFlag.Node.Active = false;
    }

    /// <summary>Copies the board into the mode's record and stores that, so that nothing is lost whenever the game ends.</summary>
    public void SaveProgress()
    {
        if (GameFinished)
            return;
        CacheLevelProgress();
        GameManager.SaveLocal();
        Store.WriteSoon();
    }

    public virtual void CacheLevelProgress()
    {
    }

    public virtual void ClearLevelProgress() => GameManager.ClearLevelProgress();

    protected virtual void RecoveryLastProgress()
    {
    }

    /// <summary>
    /// The callback runs inside SpecialProcess, before the count drops, so IsCelebrating is still
    /// true in it.
    /// </summary>
    protected IEnumerator WordCompleteProcess(BaseWord word, bool playAni, Action? overCallback)
    {
        GameManager.GameAnimationStart();
        celebrations++;
        GoOnAfter([word]);
        if (playAni)
            yield return word.PlayCompleteAni(null);
        var balls = word.GetBallCells();
        yield return OnAnswerCorrectAniOver([word]);
        yield return TriggerBall(balls);
        yield return SpecialProcess([word], balls, overCallback);
        celebrations--;
    }

    /// <summary>The next clue and its cursor come at once, while the solved words still shine.</summary>
    protected virtual void GoOnAfter(List<BaseWord> words) => CheckGame();

    protected IEnumerator MultiWordCompleteProcess(List<BaseWord> words, bool playAni, BaseWord? skipAniWord)
    {
        GameManager.GameAnimationStart();
        celebrations++;
        GoOnAfter(words);
        // All words shine together, column by column. With answers of 3 and 5 letters, columns 0
        // to 2 light two squares and columns 3 and 4 one, five waits or 0.5 seconds. If the longer
        // word is skipped, its last columns are empty and don't wait, which leaves 0.3 seconds.
        for (int column = 0; playAni && column < words.Max(word => word.Answer.Length); column++)
        {
            var cells = words.Where(word => word != skipAniWord).SelectMany(word => word.Cells.Skip(column).Take(1))
                .Where(cell => cell.State != CellState.none).ToList();
            foreach (var cell in cells)
                cell.PlayCompletedAni(null);
            if (cells.Count > 0)
                yield return Wait.Seconds(WaveStep);
        }
        yield return OnAnswerCorrectAniOver(words);
        yield return SpecialProcess(words, [.. words.SelectMany(word => word.GetBallCells())], null);
        celebrations--;
    }
}
