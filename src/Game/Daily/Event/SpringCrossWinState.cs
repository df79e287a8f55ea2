/*
 * Blocks clicks on entering, reports the level, adds jigsaw flowers if they are available, and
 * opens the win window last, with the prize that EndGame has already granted.
 */
using Game.Activity;

namespace Tovel.Game;

/// <summary>Hands the won crossword over to the win window, which leads back to the event.</summary>
public sealed class SpringCrossWinState : BaseWinState
{
    private const int Won = 3, Flowers = 3;

    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        var board = (SpringCrossGameManager)GameManager;
        Log.Guard(() => AOEReport.SeasonWordLevelPass(int.Parse(board.levelId), Won));
        Log.Guard(CountForJigsaw);
        // Prize is null when the level was marked as done before this win.
        UIManager.OpenUIAsync("ClassicWinOptDialog.prefab", OpenType.Stack, null, board.CellManager.ValidCellCount, WinType.Summer, board.Prize);
    }

    private static void CountForJigsaw()
    {
        var jigsaw = AppEngine.GetSystem<SpringActivityManager>();
        if (jigsaw.IsThemedPuzzleFlowerAvailable(false))
            jigsaw.AddFlower(Flowers, "");
    }
}
