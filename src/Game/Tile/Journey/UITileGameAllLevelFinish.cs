/*
 * Fills a notice with the title and description it is given, and on OK closes itself and both
 * maps, then goes home if the tile scene is the current one.
 */
namespace Tovel.Game;

/// <summary>Tells why no tile level can be entered, and leads home. Opened with <see cref="UITileGameAllLevelFinishParams"/>.</summary>
public sealed class UITileGameAllLevelFinish : UIWindowBase
{
    public Label title = null!, description = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        // Opened without its params, the window keeps the texts it already has.
        if (Arg<UITileGameAllLevelFinishParams>(0) is not { } words)
            return;
        title.Text = words.Title;
        description.Text = words.Description.Replace("\r\n", "\n");
    }

    public void ClickOk()
    {
        if (!ResponseClick)
            return;
        PlaySound("Tile_Click.ogg");
        Close();
        UIManager.CloseUIByName(TileEntry.EventWindow);
        UIManager.CloseUIByName(TileEntry.Window);
        if (AppEngine.currentGameScene == GameScene.TileGame)
            TileEntry.GoHome();
    }
}
