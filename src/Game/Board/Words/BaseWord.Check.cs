/*
 * Judges a word once none of its squares is empty, and shows the verdict on them. CheckAnswer is
 * the way in for typed letters: a match solves the word, anything else goes to NearRight,
 * SplitWordRight or the wrong-word branch, and the EraseWrongWord setting then picks AfterErasing
 * or AfterKeeping. Each display of a verdict holds the board with GameAnimationStart until a
 * delayed EndAnimation saves and lets go. Counters kept in the word decide when the pet helps and
 * when kept letters amount to a wrong answer.
 */
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>Judges a fully typed word: right, nearly right, right in a part, or wrong.</summary>
public partial class BaseWord
{
    /// <summary>From this many allowed errors on, a level's tips name a letter instead of the answer.</summary>
    private const int SparingErrorTimes = 99;

    private int noEraseWrongTimes;
    private int MaxNearRightTime = 3;
    private int nearRightTime;
    /// <summary>
    /// Set back to zero when the word is deselected.
    /// </summary>
    private int wrongTimesForType1;

    /// <summary>Checks that ended with letters being erased.</summary>
    public int wrongCount { get; private set; }

    private string Typed => string.Concat(Cells.Select(cell => cell.Letter));

    private bool HasEmptyCell => Cells.Exists(cell => cell.State == CellState.normal);

    public virtual CheckAnswerResult CheckAnswer(bool lastInputedCell)
    {
        if (HasEmptyCell)
            return CheckAnswerResult.miss;
        IngameCellAdHintSys.ResetCheckTime();
        string typed = Typed;
        // Taken before Solve, which fills all squares and would hide how much the player typed
        // without help.
        int filledCount = GetCellFilled();
        bool ownWork = filledCount < XUtils.GetWordRightNumber(Answer.Length);
        if (typed.Equals(Answer, StringComparison.OrdinalIgnoreCase))
        {
            IsComplete = true;
            OnInputCompleteWord();
            Solve();
            if (CellManager.GetNotCompleteWord().Count == 0 || (ownWork && Chance.Next(100) >= 50))
                Pet?.ShowPetTip(PetTip.Type4);
            return CheckAnswerResult.right;
        }

        bool erase = Settings.EraseWrongWord.Value;
        // Both questions are settled before a branch below marks the squares, because the marking
        // can change which letters count as new.
        bool nearlyRight = WordNearRight(typed, filledCount);
        bool gainsLetter = HasNewCellFillRight();
        var tips = PreLoadManager.GetPreLoadConfig<AnswerTips>("AnswerTips_AnswerTip.asset");
        // Without a tips config the level counts as sparing too, so the pet names no whole answer.
        bool sparing = tips == null || tips.GetTargetLevelConfig(Player.ClassicLevel.Value)[0] >= SparingErrorTimes;
        if (nearlyRight && !gainsLetter && CellManager.IsCurWord(this))
            OnStuck(typed, sparing);
        if (!erase)
            noEraseWrongTimes++;

        if (nearlyRight && gainsLetter)
        {
            NearRight(typed);
            if (ownWork)
                Pet?.ShowPetTip(PetTip.Type2);
        }
        else if (gainsLetter && GetSplitWordRight(typed))
        {
            SplitWordRight(typed);
        }
        else
        {
            if (sparing)
                CountForComfort(erase || lastInputedCell);
            if (erase)
            {
                Log.Guard(() => AOEReport.LogWrongWords(BaseQuestion?.ID ?? 0, Answer, typed, CellManager.CompletedWordsCount));
                OnWordWrong(typed);
                ReportLevelWrong();
            }
        }
        // With erasing on, even a nearly right word returns wrong and raises wrongCount. With
        // letters kept the result is miss, the same as for an unfinished word.
        return erase ? AfterErasing() : AfterKeeping(typed);
    }

    /// <summary>Completes a word whose letters have been put there by other means than typing.</summary>
    public virtual bool CheckComplete(bool updateCell)
    {
        if (HasEmptyCell)
            return false;
        if (Typed.Equals(Answer, StringComparison.OrdinalIgnoreCase))
        {
            // Solves without telling the board: no completion sequence starts from here.
            Solve();
            return true;
        }
        if (updateCell && Settings.EraseWrongWord.Value)
            Cells.ForEach(cell => cell.ResetToNormalState());
        return false;
    }

    public virtual void OnInputCompleteWord()
    {
    }

    public virtual bool WordNearRight(string inputWord, int filledCount) =>
        XUtils.GetStringCompare(Answer, inputWord) >= XUtils.GetWordRightNumber(Answer.Length);

    public virtual bool HasNewCellFillRight() => Cells.Exists(cell => cell.CellInputRight());

    /// <summary>
    /// Without splits, Segments would give the whole answer as one part, hence the length test. For
    /// ICECREAM split at 3, the typed ICEDREAM has ICE right, which counts only while one of its
    /// squares is not yet filled.
    /// </summary>
    public bool GetSplitWordRight(string inputword) =>
        wordspit.Length > 0 && Segments().Any(part => CheckCellSplitRight(inputword, part.Start, part.End));

    /// <summary>Whether that part is typed right, and not known already.</summary>
    public bool CheckCellSplitRight(string wordinput, int start, int end) =>
        end <= wordinput.Length
        && wordinput[start..end] == Answer[start..end]
        && Cells[start..end].Exists(cell => cell.State != CellState.filled);

    public void NearRight(string wrongword)
    {
        ShowPartlyRight(cell => cell.WordNearRight());
        CellManager.OnWordWrong(this, wrongword);
    }

    public void SplitWordRight(string wrongword)
    {
        // The list must be complete before the squares are judged: CheckCellSplitRight looks at
        // their state, which the judging may change.
        var right = Segments().Where(part => CheckCellSplitRight(wrongword, part.Start, part.End))
            .SelectMany(part => Cells[part.Start..part.End]).ToList();
        ShowPartlyRight(cell => cell.SplitWordRight(right.Contains(cell)));
    }

    public void OnWordWrong(string wrongword)
    {
        noEraseWrongTimes = 0;
        StopTyping();
        PlaySound("wordWrong.wav");
        CellManager.GameManager.GameAnimationStart();
        Cells.ForEach(cell => cell.SetWrongState(true));
        CellManager.OnWordWrong(this, wrongword);
        FocusFirstCanInputCell();
        // The red light of a wrong word lasts half a second, and EndAnimation must follow it to
        // match the GameAnimationStart above.
        CellManager.After(0.5f, () =>
        {
            Cells.ForEach(cell => cell.SetWrongState(false));
            EndAnimation();
        });
    }

    public void PetTipNearRightCell(string inputWord) => Pet?.ShowCellTip(XUtils.GetCellTip(Answer, inputWord, 0, 0));

    private void ShowPartlyRight(Action<BaseCell> judge)
    {
        noEraseWrongTimes = 0;
        StopTyping();
        PlaySound("PartRight.wav");
        CellManager.GameManager.GameAnimationStart();
        // Judged before the cursor is placed, so that the search for an open square sees the
        // states the judging leaves.
        Cells.ForEach(judge);
        CellManager.After(1, EndAnimation);
        FocusFirstCanInputCell();
    }

    private void EndAnimation()
    {
        // Saved while the board is still held, since letting go may end the level.
        CellManager.SaveProgress();
        CellManager.GameManager.GameAnimationEnd();
    }

    /// <summary>Nearly right again without a new letter: the third time the pet helps.</summary>
    private void OnStuck(string typed, bool sparing)
    {
        if (++nearRightTime < MaxNearRightTime)
            return;
        nearRightTime = 0;
        if (!sparing)
        {
            Pet?.ShowAnswerTip(Answer);
            return;
        }
        // Puts the next letter tip out of reach, so a sparing level gives one for this word, while
        // the answer tip above can return after three more stuck checks.
        MaxNearRightTime = 99999;
        PetTipNearRightCell(typed);
    }

    /// <summary>The pet comforts a player who keeps missing the last word, once.</summary>
    private void CountForComfort(bool counts)
    {
        if (counts)
            wrongTimesForType1++;
        // Misses are counted while other words are still open, so the comfort can come at the
        // first miss after this one has become the last.
        if (wrongTimesForType1 < 3 || CellManager.GetNotCompleteWord().Count > 1)
            return;
        // Far enough below 3 to keep the pet quiet until a deselection sets the counter to zero.
        wrongTimesForType1 = -9999;
        Pet?.ShowPetTip(PetTip.Type1);
    }

    private CheckAnswerResult AfterErasing()
    {
        wrongCount++;
        IngameCellAdHintSys.TryCreateAdHint(CellManager, checkTime: false, forceCreate: false);
        return CheckAnswerResult.wrong;
    }

    /// <summary>While letters stay, every key is a failed check: only a whole round of them counts as a wrong answer.</summary>
    private CheckAnswerResult AfterKeeping(string typed)
    {
        // With three open squares, the first two failed checks pass quietly and the third is told
        // to the board. A partly right verdict starts the round again.
        if (noEraseWrongTimes == GetNotFillCells().Count)
        {
            noEraseWrongTimes = 0;
            CellManager.OnWordWrong(this, typed);
        }
        if (IsAllInputed())
            ReportLevelWrong();
        return CheckAnswerResult.miss;
    }

    protected virtual void ReportLevelWrong() => GameAnalyze.DTCLevelWrong(CellManager.GameManager.GameTempData.levelID, 3);
}
