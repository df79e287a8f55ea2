/*
 * Plays out the three props on the screen. The controller is asked first: it uses up the prop and
 * returns what it did or what is to be picked, or null, which ends the matter. The rest is
 * animation, during which startMove keeps the player's input out. The magnet works as a chain, in
 * which a landing tile calls RefreshHintProp to pull the next.
 */
using System.Numerics;

namespace Tovel.Game;

public sealed partial class UITileGame
{
    private const float GatherSeconds = 0.25f;

    /// <summary>The tiles that the magnet still has to pull.</summary>
    private readonly Queue<FloorData> hintPropDataList = [];

    public Node magnetShow = null!;

    public void UseRevocationProp()
    {
        if (!TakesInput)
            return;
        Press(backBtn);
        if (tileGameController.RevocationItemProp() is not { } step)
            return;
        PlaySound("Tile_Prop_Backout.mp3");
        RefreshPropBtn();
        var cell = tileGameController.showList[step.floor - 1].floorDatas[step.dataIndex];
        var tile = selectedItems.FindLast(seated => seated.IconIndex == step.iconIndex && !bursting.Contains(seated));
        if (tile == null)
        {
            RefreshShowViewData();
            return;
        }

        startMove = true;
        selectedItems.Remove(tile);
        ArrangeBar(FlySeconds);
        var floor = floors[cell.floor - 1];
        tile.Node.KillTweens();
        tile.Node.ToFront();
        // The tile still hangs under selectedRoot, so this ratio gives it the size that it will
        // have on the floor, where its own scale becomes 1.
        tile.Node.TweenScale(floor.TotalScale / selectedRoot.TotalScale, FlySeconds);
        tile.Node.TweenArc(floor.ToLayout(OffsetOf(cell) + floor.LocalBox.Middle), 60, FlySeconds).Then(() =>
        {
            tile.Node.MoveTo(floor);
            tile.Node.Scale = Vector2.One;
            tile.Node.Offset = OffsetOf(cell);
            // ArrangeBar skips a tile whose Slot is already the wanted one, so an old value could
            // keep it from flying when it is picked again.
            tile.Slot = null;
            // Entered before the refresh, which would otherwise make a second tile for this cell.
            showItems[PlaceOf(cell)] = tile;
            RefreshShowViewData();
            startMove = false;
        });
    }

    public void UseHintProp()
    {
        if (!TakesInput)
            return;
        Press(hintBtn);
        if (tileGameController.HintSelectedProp() is not { } cells)
            return;
        PlaySound("Tile_Prop_magnet.ogg");
        startMove = magnetShow.Active = true;
        cells.ForEach(hintPropDataList.Enqueue);
        RefreshHintProp();
        RefreshPropBtn();
    }

    public void UseShuffleProp()
    {
        if (!TakesInput)
            return;
        Press(shuffleBtn);
        if (tileGameController.ShuffleItem() == null)
            return;
        PlaySound("Tile_Prop_Shuffle.mp3");
        keyFrame.Active = false;
        startMove = true;
        RefreshPropBtn();
        Fit(tileGameController.showList, GatherSeconds);
        var middle = extent.Middle;
        // A tile 500 to the right of the middle is drawn in to 60, and later sets out from 12
        // percent of its new distance.
        foreach (var tile in showItems.Values)
            tile.Node.TweenOffset(middle + (tile.Node.Offset - middle) * 0.12f, GatherSeconds).Ease(Curve.InBack);
        After(GatherSeconds, () =>
        {
            RefreshShowViewData();
            foreach (var tile in showItems.Values)
            {
                var place = OffsetOf(tile.floorData!);
                tile.Node.KillTweens();
                tile.Node.Offset = middle + (place - middle) * 0.12f;
                tile.Node.TweenOffset(place, GatherSeconds).Ease(Curve.OutCubic);
            }
            After(GatherSeconds, () => startMove = false);
        });
    }

    /// <summary>Pulls the magnet's next tile, once the one before has landed; after the last one the board is the player's again.</summary>
    private void RefreshHintProp()
    {
        // SelectItem is called directly because OnClickShowItem would refuse: startMove is set,
        // and the tile may be covered. Landed comes here after ordinary picks too, so startMove is
        // dropped only while the magnet shows; otherwise it may belong to another prop.
        if (hintPropDataList.TryDequeue(out var cell))
            SelectItem(cell);
        else if (magnetShow.Active)
            startMove = magnetShow.Active = false;
    }

    private void Press(TileGamePropItem button)
    {
        button.Play("Tan");
        After(0.2f, FlashProps);
    }
}
