/*
 * Shows the tile game's maps, its shop and rule windows, and then its board with the windows that
 * end a game. The state is held in static members of TileGameManager, so Play switches the guides
 * off, and Stand sets the level before a map or picture that shows it. Map opens a start window,
 * runs extra commands on it, takes the picture and closes everything again.
 */
namespace Tovel.Sheet;

/// <summary>The tile game: its maps, and the windows around its board.</summary>
static class TileTour
{
    public static void Play(Visit visit)
    {
        visit.GoHome(66);
        // Its own line of levels would lie over the first map.
        visit.Do("""call publish MarketingActivityConfig {"IsOpen":false}""", "run 2");
        TileGameManager.Init();
        // Done after Init and before the first map, so that no guide lies over the pictures.
        TileGameManager.CanGuideQuickEnterLevel = TileGameManager.CanGuideLevelPass = TileGameManager.CanGuideProps = false;
        Player.OwnedTileSkin.Value.SkinList.AddRange([3, 4, 6, 7, 8]);
        TileMgr.AddSkinFragment((int)TileGameSkin.Summer_2026, 13);

        HeartManager.Instance.Consume();
        Stand(22);
        Map(visit, "UITileGameStart", OpenReason.Normal, 1.5);
        Map(visit, "UITileGameStart", OpenReason.Normal, 1.5, "tap 25/Chest");
        Map(visit, "UITileGameStart", OpenReason.Normal, 1.5, "tap Btn_Skins");
        visit.Window("UITileStamina");
        visit.Window("UITilePropShop");
        for (int prop = 0; prop < 3; prop++)
            visit.Window("UITilePropPack", 1.2, prop);
        visit.Window("UITileWatchAds", 1.2, InventoryType.Tile_Shuffle);
        visit.Window("UITileRules");
        visit.Window("UITileGameAllLevelFinish", 1.2, new UITileGameAllLevelFinishParams("Journey Finished!",
            "All Activity Tiles have been completed. Go to the Tile Game section for more."));
        // Switched for one map and set back right after it, as the board below is opened in normal
        // mode.
        TileGameManager.TileMode = TileGameMode.Activity;
        Stand(10);
        Map(visit, "UITileGameStart_Activity", OpenReason.Normal, 1.5);
        TileGameManager.TileMode = TileGameMode.Normal;

        visit.Do("call tile 2", "wait 19002 20", "run 4");
        // The board was opened as level 2, which leaves the level numbers changed, so they are put
        // back to 22 for the pictures.
        Stand(22);
        visit.Picture("TileGameMain");
        visit.Window("UITileExit");
        visit.Window("UITileSlotfull", 1.5, new UITileSlotFullParam(0, 60, 22));
        visit.Window("UITileGameFail");
        visit.Window("UITileGameSuccess", 3, new UITileGameSuccessParam([new(InventoryType.Coin, 20, null)]));
        visit.Window("UITileGameSuccess", 3, new UITileGameSuccessParam([]));
        visit.Window("UITileGameSuccess", 3, new UITileGameSuccessParam([new(InventoryType.Coin, 60, null), new(InventoryType.Tile_Magnet, 1, null)]));
    }

    /// <summary>
    /// The checkpoint is the level rounded down to a multiple of 5, but at least 1: level 22 gives
    /// 22, 24 and 20, level 10 gives 10, 12 and 10, and level 3 would give a checkpoint of 1.
    /// </summary>
    static void Stand(int level) => (TileGameManager.CurLevel, TileGameManager.MaxReachLevel, TileGameManager.CurCheckLevel) = (level, level + 2, Math.Max(1, level / 5 * 5));

    static void Map(Visit visit, string window, OpenReason reason, double afterSeconds, params string[] lines)
    {
        UIManager.OpenUIAsync(window + ".prefab", OpenType.Over, callback: null, new TileGameStartParams(reason));
        visit.Do([$"run {afterSeconds}", .. lines]);
        // Names the picture after the window and the target of each line: UITileGameStart with
        // "tap 25/Chest" becomes "UITileGameStart 25 Chest". A line therefore needs a space, or
        // the index 1 is out of range. The run is not part of the name.
        visit.Picture(string.Join(' ', [window, .. lines.Select(line => line.Split(' ')[1].Replace('/', ' '))]));
        UIManager.CloseAll();
    }
}
