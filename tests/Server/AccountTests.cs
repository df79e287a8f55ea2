/*
 * Runs the game against a test server to check how a device gets its account and what happens to
 * the player's record when that account changes. Tests that need a logged-in device start with
 * `Settled`; `Outside.Set("server", ...)` then decides how later requests are answered, and null
 * restores normal conduct. Time passes only as the driver runs the game, so each `Run` has to be
 * long enough for the exchange it waits for. A switch of account takes two calls in order:
 * `Login.UseAccount`, then `OnUserChanged`.
 */
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class AccountTests
{
    /// <summary>
    /// The server's conduct is set before the game starts, so that the first login request already
    /// meets it.
    /// </summary>
    [Fact]
    public void The_device_asks_every_ten_seconds_until_it_has_an_account() => Play.Before(() => Outside.Set("server", "portal")).Game(game =>
    {
        var wire = new Wire();
        game.Run(25);
        Assert.Equal(["", ""], Login.GetHeaders().Values);

        Outside.Set("server", "refuse 503");
        game.Run(30);
        // Thirty seconds at one request every ten make three.
        Assert.Equal(3, wire.Take("/api").Count(body => (int)body["mId"]! == 110));

        Outside.Set("server", null);
        game.Run(60);
        // Sixty seconds would hold about six requests; only one is expected because the first
        // success ends the asking.
        Assert.Equal(1, wire.Take("/api").Count(body => (int)body["mId"]! == 110));
        Assert.Equal(Login.SimID.Value, Account.Find(Login.LoginID.Value)!.deviceId);
        Assert.True(Login.SyncedByAF.Value);
    });

    [Fact]
    public void The_token_is_in_no_file_and_the_server_admits_nobody_without_it() => Play.Game(game =>
    {
        Settled(game);
        var token = Login.token.Value;
        // Writes still waiting in memory would be missing from the files, and the search below
        // would then prove nothing.
        Store.Flush();
        foreach (var file in Directory.GetFiles(Store.Folder, "*", SearchOption.AllDirectories).Where(file => new FileInfo(file).Length > 0))
            Assert.DoesNotContain(token, File.ReadAllText(file));
        // Reading the token back through a new `SecretPrefData` shows that it was stored, so its
        // absence from the files is not due to a missing save.
        Assert.Equal(token, new SecretPrefData("tokenID").Value);

        // One correct pair, one wrong token for a real id, and one id shaped like a relative path
        // with a real token. The verdict is the `code` in the answer's body.
        foreach (var (id, key, code) in new[] { (Login.LoginID.Value, token, 200), (Login.LoginID.Value, "guess", 401), ("../x", token, 401) })
        {
            var answer = Web.PostJson(Const.GetOnLineSyncDataUrl, """{"mId":300}""", PlayerLoginSystem.HeadersOf(id, key));
            game.Run(1);
            Assert.Equal(code, answer.Result.Read<SyncResponse>()!.code);
        }
    });

    [Fact]
    public void Signing_out_keeps_nothing_of_the_old_account() => Play.Game(game =>
    {
        Settled(game);
        // Taken before the sign-in and the gifts, as the amount a new account must begin with.
        var startCoins = Player.Coin.Value;
        SignIn(game, "friend-7");
        // The gifts land in different places: player fields, the pet list, the tile skins, and the
        // counts held by `TilePropManager` and `SummerTaskManager`. Signing out has to empty each
        // of them.
        foreach (var gift in new[] { "Coin 5000", "Pet 1 1000002", "Skin 1 3", "TileSkin 1 4", "TriviaToken 9", "Tile_Undo 2", "CoinSummer2026 8" })
            game.Do("call give " + gift);
        DataManager.PlayerData.playerGetSubWorldReward.Value = "v3.0v5";
        DataManager.PlayerData.KnowledgeCards.Value.allCards.Add(new KnowledgeCard());
        Player.BattlePassData.Value.IsPay = true;
        Player.BattlePassData.Value.AddOwend("7");
        // The old account's server record must hold the gifts before the sign-out, because the end
        // of the test looks for pet 1000002 there.
        game.Do("call sync");
        game.Run(1);
        var old = Account.Find(Login.LoginID.Value)!;

        Login.LoginOutFB(Assert.True);
        game.Run(5);

        Assert.NotEqual(old.passportId, Login.LoginID.Value);
        Assert.Equal((startCoins, 1, "1", 0), (Player.Coin.Value, Player.ClassicLevel.Value, Player.OwnSkinIDs.Value, Player.TriviaToken.Value));
        Assert.Equal([PetData.FirstPet], Player.Pets.Value.petItems.Keys);
        Assert.Equal([1], Player.OwnedTileSkin.Value.SkinList);
        Assert.Equal((0, 0), (TilePropManager.Instance.GetPropCount(TilePropManager.Undo), SummerTaskManager.GetSummerCoin()));
        Assert.Empty(DataManager.PlayerData.KnowledgeCards.Value.allCards);
        Assert.False(Player.BattlePassData.Value.IsPay);
        Assert.Empty(Player.BattlePassData.Value.ownedList);
        Assert.DoesNotContain("1000002", Json.Write(Cloud));
        Assert.Contains("1000002", Json.Write(CloudRecord.Of(old)));
        Assert.False(MainSceneDirector.Instance!.IsInGame());
    });

    [Fact]
    public void A_switch_without_network_uploads_the_whole_record_later_and_never_outruns_the_accounts_copy() => Play.Game(game =>
    {
        var wire = Settled(game);
        var login = OtherAccount("""{"coin":333,"classicLevel":12}""", version: 50).LogIn();
        game.Do("service network offline");
        Login.UseAccount(login.passportId!, login.token);
        AppEngine.SyncManager.OnUserChanged();
        // Sixty grants exceed the account's version 50. If each one raised a local version, the
        // device would look newer than the server and its own coins would replace the 333.
        for (int tries = 0; tries < 60; tries++)
        {
            game.Do("call give Coin 1");
            game.Run(0.3);
        }

        game.Do("service network normal");
        game.Run(3);
        // The single upload carries as many members as `PlayerSyncData` has fields, so it is the
        // whole record and not just the changed coins.
        Assert.Equal(typeof(PlayerSyncData).GetFields().Length, Assert.Single(wire.Uploads()).Count);
        Assert.Equal((333, 12), (Player.Coin.Value, Player.ClassicLevel.Value));
        Assert.False(Player.WholeUploadDue);
    });

    [Fact]
    public void A_late_answer_for_the_old_account_is_dropped() => Play.Game(game =>
    {
        Settled(game);
        // Version 99 with 7777 coins would win if its answer were applied, which makes a wrongly
        // accepted answer visible in the last assertion.
        new CloudRecord { dataVersion = 99, syncData = new() { ["coin"] = 7777 } }.Save(Account.Find(Login.LoginID.Value)!);
        // The answer takes three seconds and the game runs for one, so the request is still open
        // when the account changes. The five seconds at the end let it arrive.
        Outside.Set("server", "slow 3");
        game.Do("call sync");
        game.Run(1);

        Outside.Set("server", null);
        var login = OtherAccount("""{"coin":333,"classicLevel":12}""", version: 50).LogIn();
        Login.UseAccount(login.passportId!, login.token);
        AppEngine.SyncManager.OnUserChanged();
        game.Run(5);
        Assert.Equal(333, Player.Coin.Value);
    });

    [Fact]
    public void Keeping_the_local_record_for_another_account_waits_for_a_running_sync_and_retries() => Play.Game(game =>
    {
        var wire = Settled(game);
        var login = OtherAccount("""{"coin":333}""", version: 50).LogIn();
        PendingAccount.Remember(login.passportId!, login.token!);
        Outside.Set("server", "refuse 500");
        // Started first, so that the forced sync for the pending account finds another one
        // running.
        Player.DoSync();
        Player.ForceDoSyncAll();
        game.Run(15);
        // The running sync and one forced attempt after it make two uploads. Both are refused, so
        // the device must still be on its old account.
        Assert.Equal(2, wire.Take("/syncDataUp").Count);
        Assert.NotEqual(login.passportId, Login.LoginID.Value);

        Outside.Set("server", null);
        game.Run(10);
        Assert.Equal(login.passportId, Login.LoginID.Value);
        Assert.Equal(Player.Coin.Value, (int)Cloud.syncData["coin"]!);
        Assert.False(PendingAccount.Exists);
    });

    [Fact]
    public void The_days_counters_begin_again_also_after_exactly_a_year() => Play.Game(game =>
    {
        Settled(game);
        var counter = DataManager.PlayerData.classicGameADCount;
        counter.Value = 3;
        PlayerInfoSystem.Current.CheckPassDay();
        Assert.Equal(3, counter.Value);

        var now = AppEngine.STimeHeart.ServerTime;
        // Four years back gives the same day and month, and across a leap cycle the same day of
        // the year, so a comparison that ignores the year would see no new day.
        PlayerInfoSystem.Current.LastLoginTime.Value = StrDateSyncField.DateToStr(now.AddYears(-4));
        // 61 hours are two days and 13 hours, less than three full days, and already earn the gift
        // box.
        PlayerInfoSystem.Current.LastActiveTime.Value = now.AddHours(-61);
        PlayerInfoSystem.Current.CheckPassDay();
        Assert.Equal((0, 1), (counter.Value, DataManager.ProcessData.BackGiftBox));

        // Midnight passes while the player plays, and another while the game is in the background.
        counter.Value = 4;
        // 50400 seconds are 14 hours, so this crosses midnight only if the clock stands at 10:00
        // or later.
        game.Do("clock +50400");
        game.Run(1);
        Assert.Equal(0, counter.Value);
        counter.Value = 5;
        game.Pause();
        game.Do("clock +86400");
        game.Resume();
        // No frame runs after `Resume`, so resuming itself must do the reset.
        Assert.Equal(0, counter.Value);
    });

    [Fact]
    public void A_start_after_three_days_earns_the_welcome_back_and_a_long_session_does_not() => Play.Game(
        game => game.Run(1),
        game =>
        {
            // Four steps of 72000 seconds, 20 hours each, add up to 80 hours of presence, more
            // than three days.
            for (int hours = 0; hours < 80; hours += 20)
            {
                game.Do("clock +72000");
                AppEngine.STimeHeart.AyncTime();
                game.Run(1);
            }
            game.Pause();
            Assert.Equal(0, DataManager.ProcessData.BackGiftBox);
            PlayerInfoSystem.Current.LastActiveTime.Value = AppEngine.STimeHeart.ServerTime.AddDays(-3);
            // The changed time must be on disk before the kill, or the next start would not see
            // the absence.
            Store.Flush();
            game.Kill();
        },
        _ => Assert.Equal(1, DataManager.ProcessData.BackGiftBox));

    [Fact]
    public void A_pending_account_whose_token_is_lost_holds_up_no_sync() => Play.Game(game =>
    {
        PendingAccount.Remember("100002", "its token");
        // Replaces the stored token with text that this device cannot open, while the pending
        // account itself stays remembered.
        VideZozadazor.Record.SetString(PrefKeys.FBToken, "sealed:by another key");
        Player.ForceDoSyncAll();
        game.Run(1);
        Assert.False(Player.IsDuringSync);
    });

    /// <summary>
    /// Sets the fields that a social sign-in leaves behind, without going through its dialogs. The
    /// closing assertion makes a failed sign-in show up here and not later in the test.
    /// </summary>
    static void SignIn(Driver game, string socialId)
    {
        PlayerInfoSystem.Current.FBLogined.Value = true;
        PlayerInfoSystem.Current.PlayerFBID.Value = socialId;
        Login.CheckFBLogin();
        game.Run(1);
        Assert.True(Login.fbOnline.Value);
    }
}
