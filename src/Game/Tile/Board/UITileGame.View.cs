/*
 * Draws the board and the bar from the controller's data and moves tiles between them. A pick goes
 * through SelectItem to the controller, whose event brings SetTweenMove; that seats the tile,
 * refreshes the board and, FlySeconds later, calls Landed, which clears three, shows a full bar or
 * lets the magnet go on. The rules run ahead of the picture, since a pick is settled while its
 * tile still flies; showItems, selectedItems and bursting bridge that gap. Replay has to build the
 * floors before a refresh can place tiles on them.
 */
using System.Numerics;

namespace Tovel.Game;

public sealed partial class UITileGame
{
    private const float FlySeconds = 0.25f, BurstSeconds = 0.18f;

    // From tile to tile, and from floor to floor.
    private const float ColumnStep = 124, RowStep = 154, FloorLift = 10;
    private const float MostScale = 1.14f;

    // In the bar.
    private const float SlotStep = 120, SlotScale = 0.867f, SlotHeight = 8;

    private static readonly Vector2 TileSize = new(120, 132);

    // The tiles on the board by their places, and those in the bar from the left; three that are about to burst still have their seats.
    private readonly Dictionary<int, UITileGameItem> showItems = [];
    /// <summary>
    /// A tile is entered as it sets out, so this order runs ahead of what is seen.
    /// </summary>
    private readonly List<UITileGameItem> selectedItems = [];
    /// <summary>
    /// Their three is complete by the rules, so searches by picture pass them over, and a fourth
    /// such tile starts a group of its own.
    /// </summary>
    private readonly HashSet<UITileGameItem> bursting = [];
    private readonly List<Node> floors = [];
    /// <summary>
    /// Only grows while a board is played, so that the view doesn't zoom in as tiles go; Replay
    /// resets it.
    /// </summary>
    private Box extent;

    public Node fullRim = null!, winShow = null!;
    public Node pet = null!;

    /// <summary>The pictures by their numbers; the first is empty.</summary>
    public List<Art?> ItemSprites => field ??= PicturesWorn();

    private static string PictureSet => TileGameManager.TileMode == TileGameMode.Activity ? "forest" : (TileGameSkin)Player.TileSkinId.Value switch
    {
        TileGameSkin.Spring => "garden",
        TileGameSkin.Summer => "sea",
        TileGameSkin.Christmas_2024 => "winter",
        TileGameSkin.Summer_2025 => "travel",
        TileGameSkin.Anniv5th => "sweets",
        _ => "toys",
    };

    private static List<Art?> PicturesWorn()
    {
        // A picture's number is its index, hence the null at 0; number 7 of the set toys is
        // tiles/toys/07.
        List<Art?> pictures = [null, .. Enumerable.Range(1, TileGameDataModule.Pictures).Select(n => Art.Named($"tiles/{PictureSet}/{n:00}"))];
        if (TileGameManager.TileMode == TileGameMode.Normal)
            TileMgr.ApplySkinFragmentsToList(Player.TileSkinId.Value, pictures);
        return pictures;
    }

    /// <summary>Picks a tile that the player has chosen, unless it is covered or the board busy.</summary>
    public bool OnClickShowItem(FloorData cell)
    {
        if (!TakesInput || tileGameController.WhetherFreeze(cell))
            return false;
        PlaySound("Tile_Brick_Click.mp3");
        SelectItem(cell);
        return true;
    }

    /// <summary>
    /// Checks neither TakesInput nor cover, which lets the magnet pull covered tiles while input is
    /// shut. The place comes back to SetTweenMove as flyIndex.
    /// </summary>
    public void SelectItem(FloorData cell) => tileGameController.SelectItem(cell, PlaceOf(cell));

    /// <summary>Builds floors and bar anew.</summary>
    public void Replay()
    {
        showRoot.DestroyChildren();
        selectedRoot.DestroyChildren();
        showItems.Clear();
        selectedItems.Clear();
        bursting.Clear();
        floors.Clear();
        for (int floor = 0; floor < tileGameController.maxFloor; floor++)
            floors.Add(new Node($"floor{floor + 1}", showRoot) { Size = new(10) });
        extent = default;
        // Measures the full level, not what is left of it, so that a resumed board gets the scale
        // of a fresh one. The refresh that follows then has nothing to animate, unless tiles lie
        // beyond that extent.
        Fit(TileGameDataModule.Instance.GetLevelData(TileGameController.CurLevel) ?? [], 0);
        RefreshShowViewData();
        foreach (var selected in tileGameController.selectedList)
        {
            var tile = showItem.Make<UITileGameItem>(selectedRoot);
            tile.Show(selected.iconIndex, false);
            tile.Leave();
            selectedItems.Add(tile);
        }
        ArrangeBar(0);
        RefreshPropBtn();
        fullRim.Alpha = 0;
    }

    /// <summary>Shows each tile of the board where it lies, and which are covered.</summary>
    private void RefreshShowViewData()
    {
        Fit(tileGameController.showList, FlySeconds);
        var cells = tileGameController.showList.SelectMany(floor => floor.floorDatas).ToList();
        // Tiles of emptied cells are collected before the filled cells are visited, so that a
        // picture shuffled to another place can take over a tile instead of making one.
        var spare = new Stack<UITileGameItem>();
        foreach (var cell in cells.Where(cell => !cell.HasTile))
        {
            if (showItems.Remove(PlaceOf(cell), out var left))
                spare.Push(left);
        }
        foreach (var cell in cells.Where(cell => cell.HasTile))
        {
            if (!showItems.TryGetValue(PlaceOf(cell), out var tile))
            {
                var floor = floors[cell.floor - 1];
                if (spare.TryPop(out tile))
                    tile.Node.MoveTo(floor);
                else
                    tile = showItem.Make<UITileGameItem>(floor);
                tile.Node.Offset = OffsetOf(cell);
                showItems[PlaceOf(cell)] = tile;
            }
            tile.SetData(cell, tileGameController.WhetherFreeze(cell));
        }
        foreach (var tile in spare)
            tile.Node.Destroy();
    }

    private void SetTweenMove(DoMoveData move)
    {
        // Taken out before the refresh below, which would otherwise count the tile of the emptied
        // cell as a spare and reuse or destroy it.
        if (!showItems.Remove(move.flyIndex, out var tile))
            return;
        int joined = selectedItems.FindLastIndex(seated => seated.IconIndex == move.iconIndex && !bursting.Contains(seated));
        // With A B in the bar, another A goes in at index 1 and makes A A B; a new picture goes to
        // the end. This keeps equal pictures side by side.
        selectedItems.Insert(joined < 0 ? selectedItems.Count : joined + 1, tile);
        tile.Node.MoveTo(selectedRoot, keepPlace: true);
        tile.Leave();
        List<UITileGameItem> three = move.isClear
            ? selectedItems.FindAll(seated => seated.IconIndex == move.iconIndex && !bursting.Contains(seated)) : [];
        bursting.UnionWith(three);
        ArrangeBar(FlySeconds);
        // The magnet stands over the slot to which it pulls.
        if (magnetShow.Active && tile.Slot is { } slot)
            magnetShow.TweenLayout(new(selectedRoot.ToLayout(slot + selectedRoot.LocalBox.Middle).X, magnetShow.LayoutPosition.Y), FlySeconds / 2);
        RefreshShowViewData();
        After(FlySeconds, () => Landed(three));
    }

    private void Landed(List<UITileGameItem> three)
    {
        if (three.Count > 0)
            ClearSelectedItems(three);
        else if (tileGameController.IsOver && tileGameController.IsBarFull)
            ShowFull();
        RefreshHintProp();
    }

    private void ClearSelectedItems(List<UITileGameItem> three)
    {
        // Equal pictures sit side by side, so the second of the three is the one in the middle.
        var middle = three[1].Node.LocalPosition;
        foreach (var tile in three)
        {
            selectedItems.Remove(tile);
            bursting.Remove(tile);
            tile.Node.KillTweens();
            tile.Node.TweenLocal(middle, BurstSeconds).Ease(Curve.InQuad);
            tile.Node.TweenScale(0.2f, BurstSeconds).Ease(Curve.InBack).Then(tile.Node.Destroy);
        }
        After(BurstSeconds, () =>
        {
            var burst = clearEffect.Make(selectedRoot);
            burst.LocalPosition = middle;
            After(1, burst.Destroy);
            PlaySound("Tile_Brick_eliminate.ogg");
            ArrangeBar(BurstSeconds);
            bool won = tileGameController.IsEmpty;
            pet.Below<Figure>()?.Play(won ? "cheer" : "glad");
            if (won)
                winShow.Active = true;
        });
    }

    private void ShowFull()
    {
        selectedRoot.Shake(0.4f, 18, 5);
        fullRim.TweenAlpha(1, 0.2f);
    }

    /// <summary>Leads each tile of the bar to its slot; those on their way there already go on.</summary>
    private void ArrangeBar(float seconds)
    {
        for (int i = 0; i < selectedItems.Count; i++)
        {
            var tile = selectedItems[i];
            // Index SelectedItemMaxCount / 2, in whole numbers, lies at x 0. While three wait to
            // burst the list can be longer than the bar, and the surplus shares the last slot.
            var slot = new Vector2((Math.Min(i, TileGameDefine.SelectedItemMaxCount - 1) - TileGameDefine.SelectedItemMaxCount / 2) * SlotStep, SlotHeight);
            if (tile.Slot == slot)
                continue;
            tile.Slot = slot;
            tile.Node.KillTweens();
            tile.Node.TweenLocal(slot, seconds).Ease(Curve.OutCubic);
            tile.Node.TweenScale(SlotScale, seconds).Ease(Curve.OutQuad);
        }
    }

    /// <summary>
    /// Unique as long as dataIndex stays below ShowItemMaxCount: floor 1 begins at 0, floor 2 at
    /// ShowItemMaxCount.
    /// </summary>
    private static int PlaceOf(FloorData cell) => (cell.floor - 1) * TileGameDefine.ShowItemMaxCount + cell.dataIndex;

    // Every second floor stands half a tile further right and up.
    private static Vector2 OffsetOf(FloorData cell)
    {
        float shift = cell.floor % 2 == 0 ? 0.5f : 0;
        // Column 5, row 2 lies at (0, 0) on floor 1 and at (62, 87) on floor 2: half of 124, and
        // half of 154 plus the lift of 10.
        return new((cell.Column - 5 + shift) * ColumnStep, (2 - cell.Row + shift) * RowStep + (cell.floor - 1) * FloorLift);
    }

    /// <summary>Moves and scales the floors so that all places that ever had a tile fill the table.</summary>
    private void Fit(List<FloorInfo> floors, float seconds)
    {
        // The parameter floors hides the field of that name, which holds nodes.
        var places = floors.SelectMany(floor => floor.floorDatas).Where(cell => cell.HasTile).Select(OffsetOf).ToList();
        if (places.Count == 0)
            return;
        var least = new Vector2(places.Min(place => place.X), places.Min(place => place.Y)) - TileSize / 2;
        var most = new Vector2(places.Max(place => place.X), places.Max(place => place.Y)) + TileSize / 2;
        // The first box is taken as it is, since a union with the default one would draw in the
        // point (0, 0).
        var grown = extent.Size == Vector2.Zero ? new Box(least.X, least.Y, most.X, most.Y)
            : new Box(Math.Min(extent.Left, least.X), Math.Min(extent.Bottom, least.Y), Math.Max(extent.Right, most.X), Math.Max(extent.Top, most.Y));
        if (grown == extent)
            return;
        extent = grown;
        var table = showRoot.Parent!.Size;
        // An extent of 1240 by 900 on a table of 1000 by 1000 gives 0.806 across and 1.11 up, so
        // 0.806 is used; MostScale keeps small boards from growing further.
        float scale = Math.Min(MostScale, Math.Min(table.X / extent.Size.X, table.Y / extent.Size.Y));
        showRoot.TweenScale(scale, seconds);
        showRoot.TweenOffset(-extent.Middle * scale, seconds);
    }
}
