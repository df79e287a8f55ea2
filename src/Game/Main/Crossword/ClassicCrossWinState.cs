namespace Tovel.Game;

/// <summary>Hands the won crossword over to the win window.</summary>
public sealed class ClassicCrossWinState : BaseWinState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        LevelWin.ShowWindow(GameManager.CellManager.ValidCellCount, ((ClassicCrossGameManager)GameManager).Prize);
    }
}
