/*
 * Walks through the screens around a tile level and checks level, lives, coins and props after
 * each step. Most tests jump to a main level with HomeScreen.Arrive, then open either the map with
 * TileEntry.Open or a small drawn level with OpenTiles. From there they tap nodes by name or path
 * and wait for the next screen. Level and mode are static state of TileGameManager, shared by the
 * usual line and the event's, so the order of opening and closing maps matters.
 */
using static Tovel.Tests.TileLevels;

namespace Tovel.Tests;

/// <summary>What lies around the tile board: the map, results, lives, shop and skins.</summary>
public class TileJourneyTests
{
    [Fact]
    public void Keys_alone_lead_from_home_through_a_win_to_the_next_level_and_back() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 66);
        Press("Tab_Events");
        game.Idle();
        Press("Tiles");
        game.Wait("UITileGameStart");
        game.Idle();
        game.Key("Enter");
        // The rules come as four pages under one name. The run after each Enter gives the answered
        // page time to go, so that the next wait doesn't find it again.
        for (int tap = 0; tap < 4; tap++)
        {
            game.Wait("UITileGameGuideRules", 20);
            game.Idle();
            game.Key("Enter");
            game.Run(1);
        }
        // The limit of 100 picks ends the loop even if the board never finishes; the wait for the
        // next guide then fails.
        for (int pick = 0; pick < 100 && !TilesOver(); pick++)
        {
            // Takes the next tile that joins others, as a player would.
            game.Key("Right");
            game.Key("Enter");
            game.Run(0.4);
        }
        game.Wait("UITileGameGuideLevelPass", 20);
        game.Idle();
        game.Key("Enter");
        game.Run(1);
        game.Key("Enter");
        game.Wait("UITileGameGuideStartGame", 20);
        Assert.Equal(2, TileGameManager.CurLevel);
        game.Idle();
        game.Key("Escape");
        game.Wait("Btn_Play", 20);

        void Press(string button)
        {
            // Tabs until the button has the focus, 60 times at most. If it is never reached, Enter
            // goes to whatever has the focus, and the failure shows at a later wait.
            for (int i = 0; i < 60 && Input.Focused?.Node.Name != button; i++)
                game.Key("Tab");
            game.Key("Enter");
        }
    });

    [Fact]
    public void A_level_given_up_leads_back_and_one_restarted_costs_its_price_to_the_last_coin() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 70);
        TileGameManager.CurCheckLevel = 5;
        game.OpenTiles(8, "ABCDEFG", "", "AABBCCDD. EEFFGG");
        int price = TileGameManager.GetLevelReplayCoin(8);
        // One coin short, the restart opens the shop instead; after the shop is closed the loss
        // must still stand, at level 5 with 4 lives.
        Player.Coin.Value = price - 1;
        game.Pick("ABCDEFG");
        game.Wait("UITileSlotfull");
        game.Idle();
        game.Expect("level 5");
        game.Tap("restart");
        game.Wait("ShopDialog");
        game.Idle();
        game.Key("Escape");
        game.WaitGone("ShopDialog");
        game.Idle();
        Assert.Equal((5, 4), (TileGameManager.CurLevel, HeartManager.Instance.Count));

        // With exactly the price, the restart goes through and leaves 0 coins.
        Player.Coin.Value = price;
        game.Tap("restart");
        game.WaitGone("UITileSlotfull");
        game.Idle();
        Assert.Equal((8, 5, 0), (TileGameManager.CurLevel, HeartManager.Instance.Count, Player.Coin.Value));

        // The restarted board is lost in the same way, with seven different pictures in the bar.
        game.Pick("ABCDEFG");
        game.Wait("lostProgressBtn");
        game.Idle();
        game.Tap("lostProgressBtn");
        // The path names the dialog, so that no other claimButton is tapped.
        game.Tap("UITileGameFail/claimButton");
        game.Wait("UITileGameStart");
        game.Idle();
        // Giving up goes back to checkpoint 5 but keeps 8 as the highest level reached.
        Assert.Equal((5, 8, 4), (TileGameManager.CurLevel, TileGameManager.MaxReachLevel, HeartManager.Instance.Count));

        // Without an answer the lost board stays, and is left unasked.
        game.OpenTiles(5, "ABCDEFG", "", "AABBCCDD. EEFFGG");
        game.Pick("ABCDEFG");
        game.Wait("UITileSlotfull");
        game.Idle();
        game.Key("Escape");
        game.WaitGone("UITileSlotfull");
        game.Idle();
        // The first Escape closed only the dialog; this one leaves the lost board for home.
        game.Key("Escape");
        game.Wait("Btn_Play", 20);
    });

    [Fact]
    public void A_checkpoints_chest_tells_what_it_holds_and_opens_once() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 70);
        // OpenTiles switches off three other guides but not this one, so it is done here.
        TileGameManager.CanGuideQuickEnterLevel = false;
        game.OpenTiles(5, "AAA");
        game.Pick("AAA");
        game.Wait("claimButton");
        game.Idle();
        game.Tap("claimButton");

        // The first chest is shown by a guide.
        game.Wait("UITileGameGuideCheckPoint", 10);
        game.Idle();
        int coins = Player.Coin.Value;
        game.Tap("UITileGameGuideCheckPoint/mask");
        game.Wait("CommonRewardDialog");
        // The coins are already credited when the reward dialog appears. Killing the game before
        // the dialog is answered shows that they are neither lost nor paid again in the next life.
        game.Keep("coins", Player.Coin.Value);
        Assert.True(Player.Coin.Value > coins);
        game.Kill();
    }, game =>
    {
        HomeScreen.Arrive(game, 70);
        Assert.Equal((game.Kept<int>("coins"), 6), (Player.Coin.Value, TileGameManager.CurLevel));
        TileEntry.Open(TileGameMode.Normal);
        game.Wait("UITileGameStart");
        game.Idle();
        game.Tap("5/Chest");
        game.Expect("already cleared");
        game.Run(2);
        // The chest of a checkpoint still ahead only shows what it holds; the coins must stay as
        // they were.
        game.Tap("10/Chest");
        game.Wait("10/popup");
        Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);
        // Level 6 is the current one, so 7 is the nearest that must be refused.
        game.Tap("7");
        game.Expect("not reached");
    });

    [Fact]
    public void Without_a_life_no_level_begins_until_one_is_bought() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 70);
        HeartManager.Instance.Count = 1;
        // The last life is spent through Consume rather than set to 0, and the dialog must then
        // show a countdown that has just begun, at 29 minutes and some seconds.
        HeartManager.Instance.Consume();
        Player.Coin.Value = 200;
        TileGameManager.CanGuideRules = false;
        TileEntry.Open(TileGameMode.Normal);
        game.Wait("UITileGameStart/Start");
        game.Idle();
        game.Tap("Start");
        game.Wait("UITileStamina");
        game.Idle();
        game.Expect("29:");
        game.Tap("Btn_Buy");
        game.WaitGone("UITileStamina");
        // One life costs all 200 coins.
        Assert.Equal((1, 0), (HeartManager.Instance.Count, Player.Coin.Value));
        game.Idle();
        game.Tap("Start");
        game.Wait("goBackBtn", 20);
    });

    [Fact]
    public void A_prop_that_has_run_out_is_sold_and_who_buys_nothing_gets_one_for_a_video_twice_a_level() => Play
        .Before(() => Outside.Set("ads", "fill"))
        .Game(game =>
        {
            HomeScreen.Arrive(game, 70);
            game.OpenTiles(3, "AAABBBCCC", "DDD");
            for (int video = 0; video < 3; video++)
            {
                // Takes away all magnets, including the one that the last video brought, so each
                // pass starts at zero.
                TilePropManager.Instance.AddProp(TilePropManager.Magnet, -TilePropManager.MAGNETITE_COUNT);
                game.Tap("19003");
                game.Wait("UITilePropPack/Btn_Buy");
                game.Idle();
                game.Tap("UITilePropPack/closeBtn");
                game.WaitGone("UITilePropPack");
                game.Run(1);
                // The offer comes on the first two passes only. The run before it gives the offer
                // time to appear, without which its absence on the third pass would prove nothing.
                Assert.Equal(video < 2, UIManager.GetUI("UITileWatchAds.prefab") != null);
                if (video == 2)
                    break;
                game.Tap("watchBtn");
                game.Wait("PlaceholderAd/Btn_Continue", 60);
                game.Tap("PlaceholderAd/Btn_Continue");
                game.Until(() => TilePropManager.MAGNETITE_COUNT == 1, 60);
                game.Run(60);
            }

            game.Tap("19003");
            game.Wait("UITilePropPack/Btn_Buy");
            game.Idle();
            game.Tap("UITilePropPack/Btn_Buy");
            game.Tap("StoreSheet/Btn_Buy");
            game.Wait("CommonRewardDialog", 20);
            // The third pass left no magnet, so all six come from the pack.
            Assert.Equal(6, TilePropManager.MAGNETITE_COUNT);
        });

    [Fact]
    public void The_last_pieces_make_a_skin_whole_and_each_shows_on_the_board_before() => Play.Game(game =>
    {
        const int Space = (int)TileGameSkin.Summer_2026;
        HomeScreen.Arrive(game, 70);
        game.Do($"call give TileSkinFragment 18 {Space}");
        // Pieces alone don't put the skin on: 18 are owned, and skin 1 is still worn.
        Assert.Equal((1, 18), (Player.TileSkinId.Value, TileMgr.GetOwnedNewTileSkinFragmentIds(Space).Count));
        TileEntry.Open(TileGameMode.Normal);
        game.Wait("UITileGameStart");
        game.Idle();
        game.Tap("Btn_Skins");
        game.Idle();
        game.Expect("18 of 20 pieces");
        game.Tap("Space/Use");
        game.Idle();
        game.Key("Escape");
        game.Idle();
        game.OpenTiles(3, "AAA", "SSS");
        // An unfinished skin can be worn. Picture 1 is owned and comes from the new skin; picture
        // 19, the S in the drawing, is missing and falls back to the toys.
        Assert.Equal(("tileskin_13_1.png", "tiles/toys/19"), (UITileGame.Instance!.ItemSprites[1]!.Name, UITileGame.Instance.ItemSprites[19]!.Name));

        Player.TileSkinId.Value = 1;
        // Five pieces are given though only two are missing. The skin becomes whole and is put on
        // by itself, in place of the skin 1 set just before.
        game.Do($"call give TileSkinFragment 5 {Space}");
        Assert.Equal((Space, true), (Player.TileSkinId.Value, TileMgr.HasFullNewTileSkin(Space)));
        // A whole skin no longer has entries among the pieces, yet the count must still say 20.
        Assert.Empty(Player.OwnedTileSkinFragment.Value.SkinFragmentDict);
        Assert.Equal(20, TileMgr.GetOwnedNewTileSkinFragmentIds(Space).Count);
    });

    [Fact]
    public void The_events_line_waits_for_the_tile_game_and_keeps_its_own_progress() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 40);
        game.Do("""call publish MarketingActivityConfig {"IsOpen":true,"StartTime":"2026/3/01","EndTime":"2026/04/01","EventName":"Summer2026"}""");
        game.Run(2);
        HomeScreen.Return(game);
        game.Tap("Tab_Events");
        game.Idle();
        game.Tap("EventTiles/Lock");
        game.Run(0.6);
        game.Expect("LEVEL  65");

        // 65 is the level that the lock named.
        HomeScreen.Arrive(game, 65);
        game.Do("call publish TileLevel_IsOpen true");
        game.Run(2);
        HomeScreen.Return(game);
        // Sets the usual line to 12, so that it can be told from the event's line, which starts at
        // 1.
        TileGameManager.CurLevel = TileGameManager.MaxReachLevel = 12;
        game.Tap("Tab_Events");
        game.Idle();
        game.Tap("EventTiles");
        game.Wait("UITileGameStart_Activity");
        game.Idle();
        // CurLevel answers for the line of the current mode, so opening the event's map turns 12
        // into 1, and closing it brings 12 back.
        Assert.Equal((1, TileGameMode.Activity), (TileGameManager.CurLevel, TileGameManager.TileMode));
        game.Key("Escape");
        game.WaitGone("UITileGameStart_Activity");
        Assert.Equal((12, TileGameMode.Normal), (TileGameManager.CurLevel, TileGameManager.TileMode));

        // Once a day it comes over the usual map, which is found again behind it.
        TileEntry.Open(TileGameMode.Normal);
        game.Wait("UITileGameStart_Activity");
        game.Idle();
        game.Key("Escape");
        game.WaitGone("UITileGameStart_Activity");
        game.Idle();
        // The tap must reach the usual map: 13 lies just past its level 12.
        game.Tap("13");
        game.Expect("not reached");
        Assert.Equal((12, TileGameMode.Normal), (TileGameManager.CurLevel, TileGameManager.TileMode));
    });

    /// <summary>
    /// Needs a board on the stage, since Instance is used without a check for null.
    /// </summary>
    static bool TilesOver() => UITileGame.Instance!.tileGameController.IsOver;
}
