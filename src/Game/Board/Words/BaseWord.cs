using System.Numerics;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>One answer of a level with the squares that spell it: its saved state, its focus and its animations.</summary>
public partial class BaseWord(BaseCellManager cellManager, string answer, IEnumerable<string>? similarwords, int[]? wordspit)
{
    protected readonly List<BaseCell> AutoHintFillCacheCells = [];

    public BaseCellManager CellManager { get; } = cellManager;
    public BaseQuestionEntity? BaseQuestion { get; protected init; }

    public string Answer { get; } = Normalise(answer);

    public List<string> SimilarWords { get; } = [.. similarwords ?? []];

    /// <summary>The positions at which a new part of the answer begins.</summary>
    public int[] wordspit { get; } = wordspit ?? [];

    /// <summary>Those that really lie between two letters.</summary>
    public IEnumerable<int> Splits => wordspit.Where(position => position > 0 && position < Answer.Length);

    /// <summary>The answer's squares first; a row then has the blanks on both sides of it, where a tap still picks the row.</summary>
    public List<BaseCell> Cells { get; } = [];

    /// <summary>Runs across; else it runs down.</summary>
    public virtual bool IsHorizontal => true;

    /// <summary>The square of its last letter.</summary>
    public BaseCell? LastCell => Cells.ElementAtOrDefault(Answer.Length - 1);

    public List<BaseCell> ValidCells => Cells[..Math.Min(Answer.Length, Cells.Count)];

    public int Index { get; set; }
    public bool IsComplete { get; set; }
    public bool IsKeyboardHintUsed { get; set; }

    /// <summary>Letters that have flown in.</summary>
    public int HintCount { get; set; }

    public int ShowVideoTime { get; set; }

    public virtual int ValidHintCount => 99;
    public virtual int MaxBeFlyToCount => 99;
    public virtual int MinBeFlyToCount => 2;

    /// <summary>In capitals, without spaces.</summary>
    public static string Normalise(string answer) => answer.ToUpperInvariant().Trim().Replace(" ", "");

    /// <summary>A character a letter: "1" fixed, "0" empty, else what was typed.</summary>
    public string StateInfo
    {
        get => string.Concat(Cells.Select(cell => cell.State switch
        {
            CellState.none or CellState.locked => "",
            _ when cell.IsPromised => "1",
            CellState.filled => "1",
            CellState.normal => "0",
            _ => cell.Letter,
        }));
        set
        {
            foreach (var (cell, saved) in LetterCellsWith(value))
            {
                if (saved == '1')
                    cell.SetFilled(true);
                else if (char.IsAsciiLetter(saved))
                    cell.SetInput(saved.ToString());
                else
                    cell.ResetToNormalState();
            }
            if (CheckComplete(true))
                Cells.ForEach(cell => cell.SetWordCompleted(this));
        }
    }

    /// <summary>A character a square: "1" where a bee has left a coin.</summary>
    public virtual string CellsState
    {
        get => string.Concat(Cells.Select(cell => cell.BeeCoin ? '1' : '0'));
        set
        {
            foreach (var (cell, saved) in LetterCellsWith(value))
                if (saved == '1' && cell.State != CellState.filled)
                    cell.SetBeeCoin(true);
        }
    }

    public virtual void AddCell(BaseCell cell)
    {
        Cells.Add(cell);
        cell.SetParentWord(this);
    }

    public virtual string GetWordQuestion() => "";

    public virtual string GetDisplayQuestion() => "";

    public virtual int GetHintOrder() => 0;

    public virtual void DisAppear()
    {
    }

    public void Refresh() => Cells.ForEach(cell => cell.Refresh());

    public override string ToString() => $"{GetType().Name} {Index}";

    public List<BaseCell> GetUsedCells() => Cells.FindAll(cell => cell.State != CellState.none);

    public List<BaseCell> GetNotFillCells() => Cells.FindAll(cell => cell.IsOpen);

    public List<BaseCell> GetAutoHintCanFillCells() => Cells.FindAll(cell => cell.IsOpen && !AutoHintFillCacheCells.Contains(cell));

    public List<BaseCell> GetBallCells() => Cells.FindAll(cell => cell.BallFlag);

    public BaseCell? GetLastInputedCell() => Cells.FindLast(cell => cell.State == CellState.inputted);

    public virtual BaseCell? FindFirstCanInputCell() => Cells.Find(cell => cell.IsOpen);

    public int GetCellFilled() => Cells.Count(cell => cell.State == CellState.filled);

    public int GetCellCount() => Answer.Length;

    public bool IsAllInputed() => Cells.TrueForAll(cell => cell.Letter != "");

    public List<string>? GetSplitWords() => wordspit.Length == 0 ? null : [.. Segments().Select(part => Answer[part.Start..part.End])];

    public Vector2 GetFirstCellPos() => Cells[0].Node.WorldPosition;

    public Vector2 GetLastCellPos() => ValidCells[^1].Node.WorldPosition;

    public Vector2 GetLast2CellPos() => ValidCells[^Math.Min(2, Answer.Length)].Node.WorldPosition;

    public void CacheAutoHintFillCell(BaseCell cell) => AutoHintFillCacheCells.Add(cell);

    public void ResetAutoHintFillCacheCells() => AutoHintFillCacheCells.Clear();

    public virtual void Select()
    {
        StopTyping();
        CellManager.SetCurWord(this);
        FocusDefaultCell();
        foreach (var cell in Cells)
            cell.SetWordSelected(true, this);
        if (IsComplete)
            CellManager.SetCurCell(null);
    }

    public void SetSelect(bool sel)
    {
        if (sel)
        {
            Select();
            return;
        }
        wrongTimesForType1 = 0;
        foreach (var cell in Cells)
            cell.SetWordSelected(false, this);
    }

    /// <summary>A word that was left half typed goes on at its first empty square.</summary>
    public void FocusDefaultCell()
    {
        if (CellManager.CurCell is not { IsOpen: true } current || !Cells.Contains(current))
            FocusOneCell(Cells.Find(cell => cell.State == CellState.normal) ?? FindFirstCanInputCell());
    }

    public void FocusOneCell(BaseCell? cell) => cell?.SetFocus(true);

    /// <summary>Only in the current word: one that a flying letter or a bee has filled up must not draw the cursor out of the frame.</summary>
    public void FocusFirstCanInputCell()
    {
        if (CellManager.IsCurWord(this))
            FocusOneCell(FindFirstCanInputCell());
    }

    public virtual void FocusNextCell(BaseCell cell, bool ignoreSwitch) => FocusOneCell(CellAfter(cell, ignoreSwitch));

    /// <summary>The square that takes the letter after this one's, going round.</summary>
    public BaseCell? CellAfter(BaseCell cell, bool ignoreSwitch)
    {
        bool skipFilled = ignoreSwitch || Settings.SkipFilledSquares.Value;
        Predicate<BaseCell> wanted = other => other.IsOpen || (!skipFilled && other.State == CellState.filled);
        return Cells[(Cells.IndexOf(cell) + 1)..].Find(wanted) ?? Cells.Find(wanted);
    }

    /// <summary>The delete key on a square with nothing to delete: steps back, and deletes there.</summary>
    public virtual void OnCellLetterDel(BaseCell cell)
    {
        bool skipFilled = Settings.SkipFilledSquares.Value;
        var earlier = Cells[..Math.Max(Cells.IndexOf(cell), 0)]
            .FindLast(other => other.State != CellState.none && !(skipFilled && other.State == CellState.filled));
        earlier?.ResetToNormalState();
        FocusOneCell(earlier);
    }

    public void HintSel(bool sel) => Cells.ForEach(cell => cell.HintSel(sel));

    /// <summary>Dims a word that has had the keyboard hint, while that hint is aimed.</summary>
    public virtual void ChangeStateOnKeyboardHintReady(bool isReady)
    {
        if (IsKeyboardHintUsed)
            Cells.ForEach(cell => cell.Node.Alpha = isReady ? 0.5f : 1);
    }

    /// <summary>The word hint: a light sweeps along the word and fixes its letters.</summary>
    public virtual void HintComplete(Action? aniOver)
    {
        const float step = 0.15f;
        CellManager.StopCellMove();
        var cells = ValidCells;
        BaseCell.Promise(cells);
        float seconds = (cells.Count + 1) * step;
        var sweep = cells[0].EffectPrefab_Hint4?.Make(CellManager.scrollContent);
        if (sweep != null)
        {
            Vector2 Place(BaseCell cell) => CellManager.scrollContent.FromLayout(cell.TouchBox.Middle);
            var spacing = cells.Count > 1 ? Place(cells[1]) - Place(cells[0]) : new Vector2(cells[0].CellSize, 0);
            sweep.SetScale(CellManager.effectScale);
            sweep.LocalPosition = Place(cells[0]) - spacing;
            sweep.TweenLocal(Place(cells[^1]) + spacing, seconds).Ease(Curve.Linear);
        }
        foreach (var (index, cell) in cells.Index())
            cell.After(0.05f + index * step, () =>
            {
                cell.SetFilled(true);
                cell.PlayHint4CorrectAni(null);
            });
        CellManager.After(seconds, () =>
        {
            sweep?.Destroy();
            cells.ForEach(cell => cell.PlayHint4EndAni(null));
            Solve();
            CellManager.SaveProgress();
            // The completion holds the board before the hint lets go of it, or a last word would end the level in between.
            CellManager.GameManager.GameAnimationStart();
            aniOver?.Invoke();
            CellManager.OnCompleteOneWord(this, false, null);
            CellManager.GameManager.GameAnimationEnd();
        });
    }

    public virtual void OnVoiceRight()
    {
        CellManager.StopCellMove();
        Solve();
        CellManager.SaveProgress();
        CellManager.OnCompleteOneWord(this, true, null);
        if (Chance.Next(100) >= 50)
            Pet?.ShowPetTip(PetTip.Type4);
    }

    /// <summary>The wave that runs along a solved word.</summary>
    public IEnumerator PlayCompleteAni(Action? callback)
    {
        IsComplete = true;
        float start = Clock.Time;
        foreach (var (index, cell) in GetUsedCells().Index())
        {
            cell.PlayCompletedAni(null);
            yield return SecondsAfter(start, (index + 1) * BaseCellManager.WaveStep);
        }
        callback?.Invoke();
    }

    private BasePet? Pet => CellManager.GameManager.GetEntity<BasePet>();

    private void Solve()
    {
        IsComplete = true;
        Cells.ForEach(cell => cell.SetFilled(true));
    }

    private IEnumerable<(BaseCell, char)> LetterCellsWith(string text) => Cells.TakeWhile(cell => cell.State != CellState.none).Zip(text);

    private IEnumerable<(int Start, int End)> Segments() => Splits.Prepend(0).Zip(Splits.Append(Answer.Length));
}
