namespace Tovel.Game;

/// <summary>The words that a square belongs to, one across and perhaps one down: which of them a tap selects, and the check of both.</summary>
public partial class BaseCell
{
    public BaseNormalWord? horizontalWord { get; private set; }
    public BaseNormalWord? verticalWord { get; private set; }

    /// <summary>The selected word, while this square is part of it.</summary>
    public BaseWord? curSelectedWord { get; private set; }

    /// <summary>In a crossing the word across.</summary>
    public BaseNormalWord? normalWord => horizontalWord ?? verticalWord;

    /// <summary>The word that a tap or a hint means here: one in the current direction, if there is one.</summary>
    public virtual BaseWord? ParentWord =>
        CellManager.CurSelHorizontalWord ? horizontalWord ?? verticalWord : verticalWord ?? horizontalWord;

    /// <summary>A tap now turns from the selected word to the one that crosses it here.</summary>
    protected virtual bool IsTappedAgain => CellManager.LastClickCell == this;

    public virtual void SetParentWord(BaseWord word)
    {
        if (word is BaseNormalWord { IsHorizontal: true } across)
            horizontalWord = across;
        else if (word is BaseNormalWord down)
            verticalWord = down;
        UpdateContent();
    }

    public virtual void Refresh()
    {
        UpdateContent();
        bool selected = CellManager.IsCurWord(horizontalWord) || CellManager.IsCurWord(verticalWord);
        SetWordSelected(selected, selected ? CellManager.CurWord : normalWord);
    }

    public virtual void SetWordSelected(bool sel, BaseWord? word)
    {
        curSelectedWord = sel ? word : null;
        SetFlag(Flag_WordSel, sel);
    }

    public virtual bool IsInSameWord(BaseCell cell) =>
        (horizontalWord != null && cell.horizontalWord == horizontalWord) || (verticalWord != null && cell.verticalWord == verticalWord);

    public virtual void OnClick()
    {
        CrashReporter.Log($"cellManager = {CellManager}, normalWord = {normalWord}");
        PlaySound("clickwordcell.wav");
        if (State == CellState.none)
        {
            if (!IsWordSelected)
                normalWord?.SetSelect(true);
            return;
        }
        bool again = IsTappedAgain;
        bool firstSlot = Settings.SelectFirstSolt.Value;
        CellManager.LastClickCell = this;
        if (!IsWordSelected)
        {
            if (!firstSlot && State != CellState.filled)
                SetFocus(true);
            ParentWord?.SetSelect(true);
            return;
        }
        if (again)
            (curSelectedWord == horizontalWord ? verticalWord : horizontalWord)?.SetSelect(true);
        if (firstSlot)
            curSelectedWord?.FocusFirstCanInputCell();
        else if (State != CellState.filled && !IsFocused)
            SetFocus(true);
    }

    public virtual void CheckAnswer()
    {
        _checkAnswerResult = CheckAnswerResult.none;
        _checkAnswerResult = CheckWords(typed: true);
    }

    public virtual void AutoHintFillCheckAnswer() => CheckWords(typed: false);

    public virtual void FocusToNextCell(bool ignoreSwitch)
    {
        if (curSelectedWord is { IsComplete: false } && _checkAnswerResult == CheckAnswerResult.miss)
            curSelectedWord.FocusNextCell(this, ignoreSwitch);
    }

    /// <summary>Checks the crossing word first and the selected one last, whose result it answers.</summary>
    private CheckAnswerResult CheckWords(bool typed)
    {
        var selected = curSelectedWord;
        Check(horizontalWord == selected ? null : horizontalWord);
        Check(verticalWord == selected ? null : verticalWord);
        return Check(selected);

        CheckAnswerResult Check(BaseWord? word) =>
            word is { IsComplete: false } ? word.CheckAnswer(typed && word.GetLastInputedCell() == this) : CheckAnswerResult.none;
    }
}
