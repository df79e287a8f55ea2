using Framework;

namespace Tovel.Game;

/// <summary>A set of pictures that the player can choose.</summary>
public sealed class TileSkinItem : Component
{
    private const string LockMsg = "Collect its pieces in the event!";

    public TileGameSkin tileGameSkin = TileGameSkin.Normal;

    /// <summary>The mark of the worn skin, and what is seen while it is another.</summary>
    public Node Select = null!, Use = null!;
    public Node Lock = null!;

    /// <summary>For a skin that is won in pieces: how many there are, and a place for each.</summary>
    public Label? Pieces;
    public Node? Places;

    private int skinId => (int)tileGameSkin;

    private List<int> Owned => TileMgr.GetOwnedNewTileSkinFragmentIds(skinId);

    private bool CanWear => TileMgr.HasFullNewTileSkin(skinId) || TileMgr.IsUsingNewSkinLogic(skinId) && Owned.Count > 0;

    public void Click()
    {
        if (!CanWear)
        {
            UIManager.ShowMessage(LockMsg);
            return;
        }
        PlaySound("panel_close.wav");
        TileMgr.ChangeSkin(skinId);
    }

    /// <summary>A skin that the player lacks is shown only if it can be won now.</summary>
    public void Refresh()
    {
        bool worn = Player.TileSkinId.Value == skinId;
        Node.Active = CanWear || MarketingActivityControl.IsOpen() && tileGameSkin == MarketingActivityControl.CurrentTileGameSkin;
        Select.Active = worn;
        Use.Active = CanWear && !worn;
        Lock.Active = !CanWear;
        ShowPieces();
    }

    private void ShowPieces()
    {
        var owned = Owned;
        Pieces?.Text = $"{owned.Count} of {TileMgr.TileSkinFragmentTotalCount} pieces";
        foreach (var (i, place) in Places?.Children.Index() ?? [])
        {
            bool has = owned.Contains(i + 1);
            place.At("Tile").Active = has;
            if (has)
                place.At("Tile/Art").Get<Picture>()!.Art = TileMgr.GetNewTileSkinSpriteByFragmentId(skinId, i + 1);
        }
    }
}
