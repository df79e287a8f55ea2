/*
 * Plays the sound of a loss and names CurLevel. The button and the back key share one way out:
 * close, open the map, then ask for an interstitial.
 */
namespace Tovel.Game;

/// <summary>The level is given up. Leads back to the map.</summary>
public sealed class UITileGameFail : UIWindowBase
{
    public Label words = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        PlaySound("Tile_Level_Failed.ogg");
        // The label's own text is the format, and the result replaces it.
        words.Text = string.Format(words.Text, TileGameManager.CurLevel);
    }

    public override void CloseByBackPress() => OnClickClaimButton();

    public void OnClickClaimButton()
    {
        if (!ResponseClick)
            return;
        Close();
        TileEntry.OpenMap(OpenReason.LevelFail);
        TileGameManager.ShowAD();
    }
}
