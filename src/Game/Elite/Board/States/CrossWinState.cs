namespace Tovel.Game;

/// <summary>Opens the win window, which books the win.</summary>
public sealed class CrossWinState : BaseWinState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        // Only then is the full board forgotten, or a game that ends in between would lose the win.
        UIManager.OpenUIAsync("CrossWinDialog.prefab", OpenType.Stack, null, _ => GameManager.ClearLevelProgress(), null, GameManager.CellManager.ValidCellCount);
    }
}
