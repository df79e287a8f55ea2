using Game.Activity;

namespace Tovel.Game;

/// <summary>Hands the won level over to the win window.</summary>
public sealed class ClassicUpgradeWinState : BaseWinState
{
    const int Flowers = 3;

    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        Log.Guard(AddChristmasUniversalCollection);
        Log.Guard(AddCandles);
        UIManager.OpenUIAsync("ClassicWinOptDialog.prefab", OpenType.Stack, null, GameManager.CellManager.ValidCellCount, WinType.MainLevel);
    }

    public void AddChristmasUniversalCollection()
    {
        var jigsaw = AppEngine.GetSystem<SpringActivityManager>();
        if (jigsaw.IsThemedPuzzleFlowerAvailable(true))
            jigsaw.AddFlower(Flowers, "");
    }

    static void AddCandles()
    {
        if (CelebrationSprintSystem.Running is { } sprint && sprint.IsOpen(isInResultPanel: true))
            sprint.OnWinGame(GameMode.Classic);
    }
}
