/*
 * Blocks clicks on entering, counts the win for the events, then opens the win window with the
 * board's cell count and the prize that EndGame has already granted.
 */
using Game.Activity;

namespace Tovel.Game;

/// <summary>Hands the won day over to the win window.</summary>
public sealed class DailyCrossWinState : BaseWinState
{
    private const int Flowers = 3;

    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        Log.Guard(CountForEvents);
        // Prize is null when the day was Complete before this win.
        UIManager.OpenUIAsync("ClassicWinOptDialog.prefab", OpenType.Stack, null,
            GameManager.CellManager.ValidCellCount, WinType.DailyTheme, ((DailyCrossGameManager)GameManager).Prize);
    }

    private static void CountForEvents()
    {
        var jigsaw = AppEngine.GetSystem<SpringActivityManager>();
        if (jigsaw.IsThemedPuzzleFlowerAvailable(false))
            jigsaw.AddFlower(Flowers, "");
        // The sprint is told of a Classic win, not a DailyCross one.
        if (CelebrationSprintSystem.Running is { } sprint && sprint.IsOpen(isInResultPanel: true))
            sprint.OnWinGame(GameMode.Classic);
    }
}
