/*
 * Fills one aimed square with its letter after a short animation. The square is held in hintCell
 * from PickTarget to ClearTarget; OnUseHint keeps its own copy for the delayed part.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Reveals the letter of one chosen square.</summary>
public class SpecificCellHint : BaseDragHint
{
    private BaseCell? hintCell;

    public override HintEnum Kind => HintEnum.Hint1;

    public override string GetHintTitle() => "Reveal";

    protected override string GetHintWord() => hintCell?.ParentWord?.Answer ?? "";

    protected override string GetHintCellIndex() => hintCell?.ParentWord?.Cells.IndexOf(hintCell).ToString() ?? "";

    protected override bool PickTarget(Vector2 worldPos) => (hintCell = CellManager.HintSelectCell(worldPos)) != null;

    protected override void ClearTarget()
    {
        CellManager.ClearHintSelectCell();
        hintCell = null;
    }

    protected override void OnUseHint()
    {
        if (hintCell is not { } cell)
        {
            OnHintWorkEnd();
            return;
        }
        // Promised before the delay, because UseHint saves progress while the letter is still on
        // its way.
        BaseCell.Promise([cell]);
        cell.ParentWord?.Select();
        ClearTarget();
        cell.PlayHint1Ani(null);
        After(0.4f, () =>
        {
            PlaySound("hint1.wav");
            cell.SetFilled(true);
            // The square checks its answer itself only when CheckTriggerBall returns false.
            if (!CellManager.CheckTriggerBall([cell], null))
                cell.CheckAnswer();
            cell.FocusToNextCell(true);
            OnHintWorkEnd();
        });
    }
}
