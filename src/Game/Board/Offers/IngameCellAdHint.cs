/*
 * Ties a badge to its square and trades a video for that square's letter. Begin must come first,
 * since UpdateState and Watch do nothing without a square.
 */
using Framework;
using static Tovel.Game.AdManager;

namespace Tovel.Game;

/// <summary>The badge on a square that offers its letter for a video.</summary>
public sealed class IngameCellAdHint : Component
{
    private BaseCell? parentCell;

    public void Begin(BaseCell cell)
    {
        parentCell = cell;
        UpdateState();
    }

    /// <summary>Hidden while the square holds a typed letter.</summary>
    public void UpdateState()
    {
        if (parentCell is not { State: CellState.normal or CellState.inputted } cell)
            return;
        Node.Active = cell.State == CellState.normal;
        Node.KillTweens();
    }

    public void Watch()
    {
        if (parentCell is not { } cell || !HasVideoOrApologise(RewardVideoCallPlace.CellHintRewardVedio))
            return;
        ADMgr.ShowRewardVideo(RewardVideoCallPlace.CellHintRewardVedio, () =>
        {
            // Marks the level as served before the square is filled, so that TryCreateAdHint
            // refuses any new badge from here on.
            IngameCellAdHintSys.Hinted();
            cell.SetFilled(moveAdHint: false);
            cell.AutoHintFillCheckAnswer();
        });
    }

    public void Destroy()
    {
        // Without this the square would still count as having a badge, and its unsolved word would
        // block every new one.
        parentCell?.adHint = null;
        Node.Destroy();
    }
}
