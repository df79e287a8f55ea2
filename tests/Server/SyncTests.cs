/*
 * Checks the exchange between the player's record and its copy on the server. Changed fields carry
 * a mark until an upload that contained them is accepted; a newer server copy replaces the local
 * record and ends the level being played. The tests change fields, let `DoSync` or a console
 * command start an exchange under a chosen server conduct, and then compare `Player`, `Store` and
 * `Cloud`. `DoSync` reports two flags to its callback: whether it succeeded and whether the local
 * record was covered.
 */
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class SyncTests
{
    [Fact]
    public void The_first_upload_is_whole_and_after_playing_offline_only_the_changes_go_up() => Play.Game(game =>
    {
        var wire = Settled(game);
        Assert.Equal(typeof(PlayerSyncData).GetFields().Length, Cloud.syncData.Count);

        game.Do("service network offline");
        game.Do("call give Coin 70");
        game.Do("call give Skin 1 4");
        // Assigning the same value is no change, so `bee` must be missing from the upload below.
        Player.Bee.Value = Player.Bee.Value;
        // Changes the object in place, without assigning the field; it must be marked all the
        // same.
        Player.NewDailyData.Value.MonthStarsAdd("2026-12", 2);
        game.Run(5);
        Assert.Empty(wire.Uploads());

        game.Do("service network normal");
        game.Run(5);
        var upload = Assert.Single(wire.Uploads());
        // `classicLevel` goes up although nothing here changed it: it accompanies the three real
        // changes.
        Assert.Equal(["classicLevel", "coin", "newDailyData", "ownedSkinIDs"], upload.Select(member => member.Key).Order());
        Assert.Equal(Player.Coin.Value, (int)Cloud.syncData["coin"]!);
        Assert.Equal("1,3,4", (string?)Cloud.syncData["ownedSkinIDs"]);
        Assert.False(Player.IsChanged);
    });

    [Fact]
    public void A_newer_copy_takes_the_player_home_with_it() => Play.Game(game =>
    {
        Settled(game);
        Assert.True(MainSceneDirector.Instance!.IsInGame());
        Store.SetText("DailyLevelProgress", "half a board");

        game.Do("""service record {"coin":900,"classicLevel":41}""");
        // Asks for the sync that discovers the newer copy. These five coins are lost to it, as the
        // expected 900 shows.
        game.Do("call give Coin 5");
        var coinsOnCounters = 0;
        // Reads the coins at the moment the display is told to refresh. 900 shows that the new
        // value is in place before the trigger is raised.
        EventDispatcher.AddEventListener<InventoryTrigger>("Coin", _ => coinsOnCounters = Player.Coin.Value);
        game.Run(5);

        Assert.False(MainSceneDirector.Instance.IsInGame());
        Assert.Null(UIManager.GetUI(GameLoadingWindow.Template));
        Assert.Equal((900, 41), (coinsOnCounters, Player.ClassicLevel.Value));
        Assert.Equal((900, 41), (Store.GetInt("sync_data_coin"), Store.GetInt("ClassicGameLevelIndex")));
        // The half-played board belonged to the replaced record.
        Assert.False(Store.Has("DailyLevelProgress"));
        Assert.Contains("41", game.Do("see"));

        // The adopted counter is the server's, so the next upload stands.
        game.Do("call give Coin 5");
        game.Run(1);
        Assert.Equal(905, (int)Cloud.syncData["coin"]!);
    });

    [Fact]
    public void The_board_that_a_newer_copy_ends_is_not_taken_up_again() => Play.Game(game =>
    {
        game.Do("call level 7");
        Settled(game);
        game.Tap("Btn_Play");
        game.Run(4);
        game.Do("call solve 1");
        game.Run(3);
        // Without a finished word here, the closing assertion would hold even if the old board
        // came back.
        Assert.Contains(Stage.Find<BaseCellManager>()!.Words, word => word.IsComplete);

        game.Do("""service record {"coin":900}""");
        game.Do("call sync");
        game.Run(4);
        game.Tap("Btn_Play");
        game.Run(4);
        Assert.DoesNotContain(Stage.Find<BaseCellManager>()!.Words, word => word.IsComplete);
    });

    [Fact]
    public void A_copy_that_lacks_members_gives_them_their_defaults_and_its_objects_are_watched() => Play.Game(game =>
    {
        Settled(game);
        // Only four members are present, and two have names unlike their fields: `fansNumber`
        // fills `Cup` and `elidate` fills `Elitedata`. The 0 for `logicOpenMainLevel` is a real
        // value and must not be treated as missing, while the absent `LuckyHintLevel` becomes -1.
        Player.UpdateByWeb(Json.Read<SyncData>("""{"dataVersion":9,"syncData":{"classicLevel":3,"logicOpenMainLevel":0,"fansNumber":35,"elidate":{}}}""")!);

        Assert.Equal((-1, 1, 1, 0), (Player.LuckyHintLevel.Value, Player.LogicCurLevel.Value, Player.TileSkinId.Value, Player.LogicOpenMainLevel.Value));
        Assert.Equal(("normal", "1", 3, 35), (Player.ExTag.Value, Player.CurSkinID.Value, Player.ClassicLevel.Value, Player.Cup.Value));
        // Changing the object that came with the copy must both mark the field and write it to the
        // store.
        Player.Elitedata.Value.SetLevelPass(4, 0);
        Assert.True(Player.Elitedata.IsSyncDataChanged);
        Assert.Contains("210000000000", Store.GetText("elidate"));

        // A newly assigned object needs the same watching, or `AddPrice` would be lost at the next
        // start.
        Player.CommonUserSyncData.Value = new CommonUserSyncData();
        Player.CommonUserSyncData.Value.AddPrice("4.99");
        Assert.Contains("4.99", Store.GetText("sync_data_commonUserSyncData"));
    });

    [Fact]
    public void A_copy_without_a_level_is_refused_and_a_replaced_record_stays_in_a_file() => Play.Game(game =>
    {
        Settled(game);
        Player.Coin.Value = 777;
        Player.DoSync();
        // Coins are accepted by the server first, so that afterwards only `Bee` carries a change.
        game.Run(1);

        // Answers with a higher version but no level. Adopting it would wipe the progress, so the
        // sync has to fail and leave the values and the mark on `Bee` alone.
        Web.Serve(Const.AsyncServerUrl, _ =>
            Task.FromResult(WebAnswer.Of("""{"mId":116,"code":200,"data":{"dataVersion":99,"syncData":{}}}""")));
        Player.Bee.Value = 5;
        (bool, bool)? result = null;
        Player.DoSync((success, covered) => result = (success, covered));
        game.Run(1);
        Assert.Equal((false, false), result);
        Assert.Equal((777, 5, 1, true), (Player.Coin.Value, Player.Bee.Value, Player.ClassicLevel.Value, Player.Bee.IsSyncDataChanged));

        // Seven copies replace one another, and each replaced record goes into a file; at most
        // five are kept. The last name in order is the newest: at level 2 it holds level 1 with
        // 777 coins, at level 8 it holds level 7 with no coins, since the copies bring none.
        for (int level = 2; level < 9; level++)
        {
            Player.UpdateByWeb(new SyncData { dataVersion = 100, syncData = new PlayerSyncData { classicLevel = level } });
            game.Run(0.1);
            var kept = Directory.GetFiles(Path.Combine(Store.Folder, "replaced")).Order().ToList();
            Assert.Equal(Math.Min(level - 1, 5), kept.Count);
            var last = Json.Read<SyncData>(File.ReadAllText(kept[^1]))!.syncData!;
            Assert.Equal((level - 1, level == 2 ? 777 : 0), (last.classicLevel, last.coin));
        }
    });

    [Fact]
    public void Of_two_quick_grants_both_go_up() => Play.Game(game =>
    {
        Settled(game);
        Outside.Set("server", "slow 2");
        game.Do("call give Coin 5");
        game.Run(1);
        // Granted while the first request is still open, so that request cannot contain the bees.
        // They need a further sync after the answer.
        game.Do("call give Bee 3");
        game.Run(4);
        Assert.Equal((Player.Coin.Value, Player.Bee.Value), ((int)Cloud.syncData["coin"]!, (int)Cloud.syncData["bee"]!));
        Assert.False(Player.IsChanged);
    });

    [Fact]
    public void Objects_that_the_device_cannot_read_come_back_from_the_server() => Play.Game(
        game =>
        {
            Settled(game);
            Player.Pets.Value.AddPet("1000002");
            Player.BattlePassData.Value.AddOwend("7");
            Player.DoSync();
            game.Run(1);
            Assert.False(Player.IsChanged);
            // One object is cut off in the middle and the other is no JSON at all. With the server
            // offline as well, the next life starts without either source.
            Store.SetText(Player.Pets.Key, "{\"petItems\":{\"10000");
            Store.SetText(Player.BattlePassData.Key, "?");
            Outside.Set("server", "offline");
        },
        game =>
        {
            // A change made before the server is back is no reason to overwrite its copy, nor is a restart.
            Player.Pets.Value.AddPet("1000003");
            // Even a whole upload that is due may not send the substitute objects, because the
            // server holds the only good copy of pet 1000002.
            Player.WholeUploadDue = true;
            game.Run(1);
        },
        game =>
        {
            Outside.Set("server", null);
            // The first exchange with a reachable server has to bring the unreadable objects back
            // before anything of theirs goes up, though a whole upload is asked for.
            Player.DoSync(uploadAll: true, forceExecute: true);
            game.Run(3);
            Assert.True(Player.Pets.Value.petItems.ContainsKey("1000002"));
            Assert.Contains("7", Player.BattlePassData.Value.ownedList);
            Assert.Contains("1000002", Cloud.syncData["pets"]!.ToJsonString());

            // Whatever object the field holds, it is watched.
            Player.Reset(false);
            Player.Pets.Value.AddPet("1000004");
            Player.BattlePassData.Value = new BattlePassData();
            Player.BattlePassData.Value.AddOwend("8");
            Assert.Contains("1000004", Store.GetText(Player.Pets.Key));
            Assert.Contains("\"8\"", Store.GetText(Player.BattlePassData.Key));
        });

    [Fact]
    public void A_lost_store_gets_its_progress_back_from_the_server() => Play.Game(
        game =>
        {
            game.Do("call level 37");
            Player.Coin.Value = 4321;
            Settled(game);
        },
        game =>
        {
            // Closed before the files are deleted, so that the open store does not hold or rewrite
            // them. The next life must find its account without these files.
            Store.Close();
            foreach (string file in Directory.GetFiles(Store.Folder, "store*")) File.Delete(file);
            game.Kill();
        },
        game =>
        {
            game.Run(3);
            Assert.Equal((37, 4321), (Player.ClassicLevel.Value, Player.Coin.Value));
        });

    [Fact]
    public void No_bad_answer_clears_a_mark_or_blocks_the_next_sync() => Play.Game(game =>
    {
        Settled(game);
        foreach (var conduct in new[] { "refuse 500", "status 502", "portal", "offline", "never" })
        {
            Outside.Set("server", conduct);
            // Each round makes a fresh change, so its mark can be checked after the failed sync. A
            // sync left hanging by one conduct would make the next round fail.
            Player.Coin.Value++;
            (bool, bool)? result = null;
            Player.DoSync((success, covered) => result = (success, covered));
            // A server that does not answer ends the sync only through its time limit, which must
            // lie within 31 seconds.
            game.Run(conduct == "never" ? 31 : 1);
            Assert.Equal((false, false), result);
            Assert.True(Player.Coin.IsSyncDataChanged, conduct);
        }

        Outside.Set("server", "twice");
        bool? coverLocal = null;
        Player.DoSync((_, covered) => coverLocal = covered);
        game.Run(1);
        // With this conduct the device must not take the server's copy for a newer one, and its
        // own coins have to arrive.
        Assert.False(coverLocal);
        Assert.Equal(Player.Coin.Value, (int)Cloud.syncData["coin"]!);
    });

    [Fact]
    public void An_answer_clears_only_the_marks_that_its_own_request_carried() => Play.Game(game =>
    {
        Settled(game);
        Outside.Set("server", "slow 2");
        Player.Coin.Value++;
        Player.Hint1.Value++;
        Player.DoSync();
        game.Run(1);

        bool? refused = null;
        Player.DoSync((success, _) => refused = !success);
        // No time passes between the call and this check, so the refusal comes at once while the
        // first sync is running.
        Assert.True(refused);

        Outside.Set("server", "slow 3 refuse 500");
        Player.Bee.Value++;
        // `Hint1` is in both requests, but with a newer value in the second.
        Player.Hint1.Value++;
        Player.DoSync(forceExecute: true);
        game.Run(5);
        // The first request succeeds and clears `Coin`. `Hint1` changed after that request left,
        // and the second one is refused, so `Hint1` and `Bee` keep their marks.
        Assert.Equal(["hint1", "bee"], Player.Fields.Where(one => one.IsSyncDataChanged).Select(one => one.FieldName));
    });

    [Fact]
    public void A_callback_that_throws_does_not_block_later_syncs() => Play.Game(game =>
    {
        Settled(game);
        // The sync must be closed even if its listener fails; otherwise `IsDuringSync` would stay
        // true and hold back each later call.
        Player.DoSync((_, _) => throw new InvalidOperationException("careless listener"));
        game.Run(1);
        Assert.Contains("careless listener", game.Do("log"));
        Assert.False(Player.IsDuringSync);
    });

    [Fact]
    public void Old_stored_items_and_versions_are_carried_over() => Play.Game(game =>
    {
        Settled(game);
        Store.SetText("Bag.Coin", """{"Count":77}""");
        Store.SetText("Bag.Hint2", """{"Count":4,"IsUnlocked":true}""");
        // An unreadable item must not stop the others from being carried over, and its key is
        // removed as well.
        Store.SetText("Bag.Hint3", "{broken");
        Store.SetText("Bag.KnowledgeCardItem", """{"LocalKnowledgeCards":{"a":{"cardID":"a"},"b":{"cardID":"b","Praise_points":9}}}""");
        // Reads the old `Bag.` entries into the present fields and then removes them, so a later
        // start does not apply them again.
        Player.Init();
        Assert.Equal((77, 4, true), (Player.Coin.Value, Player.Hint2.Value, Player.Hint2Unlock.Value));
        Assert.DoesNotContain(Store.Keys, key => key.StartsWith("Bag."));
        var card = Json.Read<KnowledgeCardData>(Store.GetText("sync_data_cards"))!.allCards[^1];
        // The second of the two old cards comes last and gets level 2; its `Praise_points` become
        // `praise`.
        Assert.Equal((2, "b", 9), (card.level, card.cardID, card.praise));

        // Only 4.2.8 receives group A. Compared as text, 4.10.0 would come before 4.2.8, so the
        // parts must be read as numbers. The present version is appended to the queue, as in
        // `4.2.8|4.11.1`.
        foreach (var (old, group) in new[] { ("4.2.9", ""), ("4.10.0", ""), ("4.2", ""), ("4.2.8", "A") })
        {
            Player.ClassicUpgradeWordAB.Value = "";
            Player.AppVersion.Value = Player.AppVersionQueue.Value = old;
            Player.CheckUpgrade();
            Assert.Equal((old + "|4.11.1", group), (Player.AppVersionQueue.Value, Player.ClassicUpgradeWordAB.Value));
        }
    });
}
