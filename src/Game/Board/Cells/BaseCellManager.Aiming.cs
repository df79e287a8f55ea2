/*
 * Keeps one open word and one open square highlighted while a hint is aimed at the board. Both
 * select methods look up the square through CellAt, return early while the target is unchanged,
 * and otherwise clear the old highlight first. The two fields remember what to switch off later.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Finds and highlights the word or square that a hint is aimed at.</summary>
public partial class BaseCellManager
{
    private BaseWord? curHintSelWord;
    private BaseCell? curHintSelCell;

    /// <summary>The open word at a world position. With <paramref name="skipHint2"/> one that had the keyboard hint is not highlighted.</summary>
    public virtual BaseWord? HintSelectWord(Vector2 pos, bool skipHint2)
    {
        var word = CellAt(pos)?.ParentWord is { IsComplete: false } open ? open : null;
        if (word == curHintSelWord)
            return word;
        ClearHintSelectWord();
        // A skipped word is still returned but not remembered, so curHintSelWord stays null.
        if (word != null && !(skipHint2 && word.IsKeyboardHintUsed))
        {
            curHintSelWord = word;
            word.HintSel(true);
        }
        return word;
    }

    public virtual BaseCell? HintSelectCell(Vector2 pos)
    {
        var cell = CellAt(pos) is { IsOpen: true } open ? open : null;
        if (cell == curHintSelCell)
            return cell;
        ClearHintSelectCell();
        curHintSelCell = cell;
        cell?.HintSel(true);
        return cell;
    }

    public void ClearHintSelectWord()
    {
        curHintSelWord?.HintSel(false);
        curHintSelWord = null;
    }

    public void ClearHintSelectCell()
    {
        curHintSelCell?.HintSel(false);
        curHintSelCell = null;
    }

    public bool IsFullyVisibleFrom(Node node, Box screenBounds) => CountCornersVisibleFrom(node, screenBounds) == 4;

    public int CountCornersVisibleFrom(Node node, Box screenBounds)
    {
        var box = node.LayoutBox;
        // Each axis counts its edges in view, the upper bound excluded, and the product gives the
        // corners: both sides but only one of top and bottom makes 2 × 1 = 2.
        int Within(float from, float to, float a, float b) => (a >= from && a < to ? 1 : 0) + (b >= from && b < to ? 1 : 0);
        return Within(screenBounds.Left, screenBounds.Right, box.Left, box.Right)
            * Within(screenBounds.Bottom, screenBounds.Top, box.Bottom, box.Top);
    }

    /// <summary>
    /// World units are scaled to those of TouchBox; blanks never match.
    /// </summary>
    private BaseCell? CellAt(Vector2 pos) => allCells.Find(cell => cell.State != CellState.none && cell.TouchBox.Contains(pos * Screen.UnitsPerWorld));
}
