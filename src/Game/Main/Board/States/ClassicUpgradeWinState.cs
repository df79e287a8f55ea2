/*
 * Closes a won level: it bans clicks, adds flowers to the jigsaw event if that is available, and
 * opens the win window with the board's prize.
 */
using Game.Activity;

namespace Tovel.Game;

/// <summary>Hands the won level over to the win window.</summary>
public sealed class ClassicUpgradeWinState : BaseWinState
{
    private const int Flowers = 3;

    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        // Guarded, so that a failure in the event does not keep the win window from opening.
        Log.Guard(AddChristmasUniversalCollection);
        var board = GameManager.GetEntity<ClassicUpgradeCellManager>()!;
        LevelWin.ShowWindow(board.ValidCellCount, board.Prize);
    }

    public void AddChristmasUniversalCollection()
    {
        var jigsaw = AppEngine.GetSystem<SpringActivityManager>();
        if (jigsaw.IsThemedPuzzleFlowerAvailable(true))
            jigsaw.AddFlower(Flowers, "");
    }
}
