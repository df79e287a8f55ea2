/*
 * Builds the squares of the current level and decides what typing, moving and hints do to them.
 * WhenCreated makes the squares before it listens for keys and hints; WhenStarted then measures
 * the grid. Keys go to the chosen square, curCell, and Enter has it compare its input with its
 * answer. A solved square's clue names others, so Refresh redraws them all after a choice or a
 * solution. A hint runs from OnHintUse through Fly to Finish, while the static BlockHint keeps a
 * second one from starting.
 */
using System.Numerics;
using Zumbrile.Model;

namespace Zumbrile;

/// <summary>The grid of the logic page: which square is being typed into, and what a key, an answer or a hint does to it.</summary>
public sealed partial class Board : Component
{
    /// <summary>A hint is on its way.</summary>
    public static bool BlockHint { get; private set; }

    public Template cellPrefab = null!;

    /// <summary>
    /// In reading order, since SetupCells adds them row by row; SelectNext steps through that
    /// order.
    /// </summary>
    private readonly List<Cell> CellList = [];
    private bool firstInput = true;

    public Cell? curCell { get; private set; }

    private LevelWrapper? levelWrapper { get; set; }

    private List<Entry> Entries => levelWrapper?.level?.entries ?? [];

    public Cell? Find(string label) => CellList.Find(cell => cell.position == label);

    public bool IsSolved(string label) => Find(label) is { IsSolved: true };

    /// <summary>Whether a clue that can be read leads to that square.</summary>
    public bool IsAimedAt(string label) => CellList.Exists(cell => cell.IsSolved && cell.Targets.Contains(label));

    /// <summary>The clue that leads to a square, or nothing.</summary>
    public string ClueTo(Cell cell) => CellList.Find(other => other.IsSolved && other.Targets.Contains(cell.position))?.Saying ?? "";

    public void SelectCell(Cell? cell)
    {
        if (cell == curCell)
            return;
        var previous = curCell;
        curCell = cell;
        // A solved square must keep its state here, or it would hide its answer again. An unsolved
        // one loses what was typed, since SetState clears the input.
        if (previous is { IsSolved: false })
            previous.SetState(Cell.CellState.Unselected);
        cell?.SetState(Cell.CellState.Selected);
        Refresh();
        FocusChanged();
        EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileCellChanged, previous, cell);
    }

    /// <summary>To the next square that a clue leads to, in reading order.</summary>
    public bool SelectNext(int step = 1)
    {
        var open = CellList.FindAll(cell => !cell.IsSolved && (cell == curCell || IsAimedAt(cell.position)));
        if (open.Count == 0)
            return false;
        // With nothing chosen, a step of 1 starts at -1 and lands on index 0. A step of -1 starts
        // at 0, and with three open squares 0 - 1 + 3 gives index 2, the last.
        int at = curCell == null ? Math.Min(-step, 0) : open.IndexOf(curCell);
        SelectCell(open[(at + step + open.Count) % open.Count]);
        return true;
    }

    /// <summary>To the nearest open square that way.</summary>
    public bool SelectTowards(int right, int down)
    {
        if (curCell == null)
            return SelectNext();
        var (from, across) = (curCell.Node.LayoutPosition, new Vector2(right, -down));
        // Only squares in the wanted direction count, and an offset to the side weighs tenfold.
        // Going right, one that is 100 ahead in line costs 100, while one 60 ahead and 60 off
        // costs 660.
        var found = CellList.Where(cell => !cell.IsSolved && Vector2.Dot(cell.Node.LayoutPosition - from, across) > 1)
            .MinBy(cell => Vector2.Abs(cell.Node.LayoutPosition - from) is var way && right != 0 ? way.X + 10 * way.Y : way.Y + 10 * way.X);
        if (found != null)
            SelectCell(found);
        return true;
    }

    public void Type(KeyBoard key)
    {
        if (curCell == null)
            return;
        if (firstInput)
        {
            firstInput = false;
            BQReport.LogicPuzzleLevelpass(3);
        }
        if (key != KeyBoard.Enter)
            curCell.HandleInput(key);
        else if (curCell.input != "")
            Check(curCell);
    }

    /// <summary>Solves the next square in the level's own order.</summary>
    public void OnHintUse()
    {
        var known = GameMgr.LogicProcessData.Value.cellState;
        // Entries without a positive position come last, and ties keep the order of the list.
        var next = Entries.Where(entry => !known.ContainsKey(entry.title)).MinBy(entry => entry.position > 0 ? entry.position : int.MaxValue);
        if (next == null || BlockHint || Find(next.title) is not { } cell)
            return;
        // What has been paid for is kept, whatever happens while it flies.
        GameMgr.KeepHint(cell);
        BlockHint = true;
        AdjustContent(cell);
        SelectCell(null);
        StartRoutine(Fly(cell));
    }

    /// <summary>A hint in flight arrives at once.</summary>
    public void FinishHint()
    {
        if (BlockHint && hintCell is { } cell)
            Finish(cell);
    }

    protected override void WhenCreated()
    {
        // The flag is static and outlives a board; left set, it would stop every hint here.
        BlockHint = false;
        levelWrapper = GameMgr.currentLevelWrapper;
        if (levelWrapper?.level == null)
            Log.Error("LevelWrapper is null.");
        SetupCells();
        EventDispatcher.AddEventListener<KeyBoard>(GlobalEvents.OnKeyboardOneKeyClick, Type);
        EventDispatcher.AddEventListener(GlobalEvents.OnZumbrileHintUsed, OnHintUse);
        EventDispatcher.AddEventListener(GlobalEvents.BannerAppeared, FitView);
        EventDispatcher.AddEventListener(GlobalEvents.BannerDisaAppeared, FitView);
        GameMgr.InitialCheck();
    }

    // A banner has taken its room by now.
    protected override void WhenStarted()
    {
        MeasureGrid();
        CenterLastCellOrHighlighted();
        if (Const.AutoPlay)
            StartRoutine(PlayItself());
    }

    protected override void WhenDestroyed()
    {
        BlockHint = false;
        EventDispatcher.RemoveEventListener(GlobalEvents.BannerAppeared, FitView);
        EventDispatcher.RemoveEventListener(GlobalEvents.BannerDisaAppeared, FitView);
        EventDispatcher.RemoveEventListener<KeyBoard>(GlobalEvents.OnKeyboardOneKeyClick, Type);
        EventDispatcher.RemoveEventListener(GlobalEvents.OnZumbrileHintUsed, OnHintUse);
    }

    private void SetupCells()
    {
        gridLayout.Columns = Math.Max(1, levelWrapper?.level?.columns ?? 1);
        var known = GameMgr.LogicProcessData.Value.cellState;
        for (int i = 0; i < Entries.Count; i++)
        {
            string label = Level.LabelOf(i / gridLayout.Columns, i % gridLayout.Columns);
            // Looked up by label, so the list may be in any order, but each label of the grid
            // needs its entry. With 4 columns, i = 5 asks for row 1, column 1, both counted from
            // 0.
            var entry = Entries.Find(entry => entry.title == label)!;
            var cell = cellPrefab.Make<Cell>(gridLayout.Node);
            cell.Node.Name = label;
            CellList.Add(cell);
            cell.Init(label, entry.solution, entry.hint, this);
            if (!entry.solved && !known.ContainsKey(label))
                continue;
            cell.SetState(Cell.CellState.Highlighted);
            EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileInit, cell);
        }
        // Squares made early were drawn before later ones were solved, and those may lead to them.
        Refresh();
    }

    private IEnumerator PlayItself()
    {
        while (Const.AutoPlay)
        {
            yield return Wait.Seconds(1);
            OnHintUse();
        }
    }

    private void Refresh() => CellList.ForEach(cell => cell.UpdateVisuals());

    private void Check(Cell cell)
    {
        AdjustContent(cell);
        bool right = cell.CheckAnswer();
        // The choice is dropped only after the listeners have run, and dropping it redraws the
        // squares that the new clue leads to. After a wrong answer the square stays chosen, with
        // empty input.
        EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileCheck, cell, right);
        if (right)
            SelectCell(null);
    }
}
