namespace Tovel.Game;

/// <summary>Asks before the player leaves a board, which stays as it is.</summary>
public sealed class UITileGameExit : UIWindowBase
{
    public void OnClickContinueBtn()
    {
        if (!ResponseClick)
            return;
        PlaySound("Tile_Click.ogg");
        Close();
    }

    public void OnClickExitBtn()
    {
        if (!ResponseClick)
            return;
        UITileGame.Instance?.tileGameController.OnClosed();
        OnClickContinueBtn();
        TileEntry.GoHome(() => BQReport.TileLevelPass(0, 0));
    }
}
