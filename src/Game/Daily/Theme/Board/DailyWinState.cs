namespace Tovel.Game;

/// <summary>Hands the won puzzle over to its win window.</summary>
public sealed class DailyWinState : BaseWinState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        UIManager.OpenUIAsync("DailyWinDialog.prefab", null, GameManager.CellManager.ValidCellCount, ((DailyGameManager)GameManager).Prize);
    }
}
