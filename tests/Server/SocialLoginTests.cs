/*
 * Plays social sign-in through the game's own dialogs and checks which account and which record
 * remain. `Outside.Set("person", ...)` names who signs in, so it has to come before `SignIn`. If
 * that person already has an account, as `Meet` arranges, the player must choose between the
 * server's record and the device's; otherwise the sign-in is bound to the current account.
 */
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class SocialLoginTests
{
    [Fact]
    public void The_first_sign_in_binds_the_record_thanks_once_and_lasts() => Play.Game(
        game =>
        {
            Settled(game);
            int coins = Player.Coin.Value;
            string account = Login.LoginID.Value;
            Outside.Set("person", "tessa");
            SignIn(game);
            game.Tap("FBLoginGiftDialog/Btn_Claim");
            game.Run(3);
            // The account id stays the same and 200 coins are the thanks for signing in. The
            // second life finds the same coin count, so the gift is not paid again.
            Assert.Equal((account, coins + 200, "Tessa"), (Login.LoginID.Value, Player.Coin.Value, PlayerInfoSystem.Current.GetPlayerName()));
            Assert.NotNull(PlayerInfoSystem.Current.GetPlayerFBPic());
            Assert.Equal(PlayerInfoSystem.Current.PlayerFBID.Value, Account.Find(account)!.fbId);
            game.Keep("coins", Player.Coin.Value);
        },
        game =>
        {
            game.Run(3);
            Assert.True(FaceBookSDK.IsFacebookLoggedIn);
            Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);
            game.Tap("Btn_Settings");
            game.Wait("SettingPanel");
            Assert.False(game.Shows("SettingPanel/fbBG"));
            game.Expect("Tessa");
        });

    [Theory, InlineData(true), InlineData(false)]
    public void Of_two_records_exactly_the_chosen_one_remains(bool cloud) => Play.Game(cloud, (game, cloud) =>
    {
        var other = Meet(game, """{"coin":7777,"classicLevel":214,"cup":3120,"hint1":6}""");
        // Pet 1000002, skin 3 and the undo props exist only on the device, while 7777 coins and
        // level 214 exist only on the server. Each value found at the end therefore tells which
        // record it came from.
        foreach (var gift in new[] { "Coin 500", "Pet 1 1000002", "Skin 1 3", "Tile_Undo 2" })
            game.Do("call give " + gift);
        Store.SetText("ClassicUpgradeLevelProgress", "a half-played board");
        // Read after the gifts, because the dialog must show the coins as they are now.
        var (device, coins) = (Login.LoginID.Value, Player.Coin.Value);
        SignIn(game);
        foreach (var figure in new[] { "Level 214", "7,777", "3,120", $"{coins:N0}" })
            game.Expect(figure);

        game.Tap(cloud ? "useCloudBtn" : "useLocalBtn");
        game.Tap("Btn_Keep");
        // Keeping the device's record means uploading it to the other account first. With the
        // server refusing, the device must stay on its own account, or the record would belong to
        // neither.
        if (!cloud)
            Outside.Set("server", "refuse 500");
        game.Tap("confirmBtn");
        game.Run(8);
        if (!cloud)
        {
            Assert.Equal(device, Login.LoginID.Value);      // until the other account has taken the record
            Outside.Set("server", null);
            // Leaves time for a new attempt once the server accepts again.
            game.Run(12);
        }

        Assert.Equal(other.passportId, Login.LoginID.Value);
        // Brings the server's record up to date before it is compared with the choice.
        game.Do("call sync");
        game.Run(1);
        var stored = Json.Write(Cloud);
        if (cloud)
        {
            Assert.Equal((7777, 214, 6), (Player.Coin.Value, Player.ClassicLevel.Value, Player.Hint1.Value));
            Assert.Equal([PetData.FirstPet], Player.Pets.Value.petItems.Keys);
            Assert.Equal(("1", 0), (Player.OwnSkinIDs.Value, TilePropManager.Instance.GetPropCount(TilePropManager.Undo)));
            Assert.False(Store.Has("ClassicUpgradeLevelProgress"));
            Assert.DoesNotContain("1000002", stored);
        }
        else
        {
            // Level 3 is the one at which `SignIn` arrives on the home screen.
            Assert.Equal((3, "1,3"), (Player.ClassicLevel.Value, Player.OwnSkinIDs.Value));
            Assert.Equal(Player.Coin.Value, (int)Cloud.syncData["coin"]!);
            Assert.Contains("1000002", stored);
            Assert.DoesNotContain("7777", stored);
        }
        Assert.True(Login.fbOnline.Value);
    });

    [Fact]
    public void The_choice_waits_for_a_guide_and_no_other_comes_between() => Play.Game(game =>
    {
        Settled(game);
        HomeScreen.Arrive(game, 28);
        // Makes the guide appear again, so that the dialog has something to wait for.
        HomeScreen.ForgetGuides();
        HomeRootFsmManager.CheckRefresh();
        game.Wait("GotBtn");
        var other = OtherAccount("""{"coin":7777,"classicLevel":214}""", version: 50);
        // Sharing this device's `AFID` makes the other account the match for `LoginByAFID`;
        // clearing `SyncedByAF` lets the lookup happen again.
        other.afId = Login.AFID.Value;
        other.Save();
        Login.SyncedByAF.Value = false;
        Login.LoginByAFID();
        game.Run(2);
        // Two seconds after the lookup the choice is still held back, because the guide with
        // `GotBtn` is open.
        Assert.False(game.Shows("FBChooseBindDialog"));

        game.Tap("GotBtn");
        game.Tap("NewDailyChallengeDialog/Btn_Close");
        game.Tap("useCloudBtn");
        game.Tap("Btn_Keep");
        game.Wait("confirmBtn");
        game.Run(2);
        // The confirmation has been open for two seconds, and no guide may have come up over it.
        Assert.Null(UIManager.UIStackManager.GetLastUI(UIType.Guide));
        game.Tap("confirmBtn");
        game.Run(6);
        Assert.Equal((other.passportId, 214), (Login.LoginID.Value, Player.ClassicLevel.Value));
    });

    [Fact]
    public void Choosing_neither_changes_nothing_and_a_failed_sign_in_offers_another() => Play.Game(game =>
    {
        Meet(game, """{"coin":7777,"classicLevel":214}""");
        var before = (Login.LoginID.Value, Player.Coin.Value);
        // Makes the first sign-in fail. The failure message offers `Btn_Login` again, and the
        // second attempt reaches the choice, which is then closed without choosing.
        Outside.Set("social", "refuse 500");
        SignIn(game);
        game.Expect("That didn't work");
        Outside.Set("social", null);
        game.Tap("Btn_Login");
        game.Tap("closeBtn");
        game.Tap("confirmBtn");
        game.Run(2);
        Assert.Equal(before, (Login.LoginID.Value, Player.Coin.Value));
        Assert.False(FaceBookSDK.IsFacebookLoggedIn);
    });

    [Fact]
    public void A_platform_sign_in_is_heard_once_and_a_name_is_no_account() => Play.Game(game =>
    {
        var sdk = AppEngine.SSDKManager.facebookSdk;
        int heard = 0;
        EventDispatcher.AddEventListener(GlobalEvents.AppleLogin, () => heard++);
        sdk.OnAppleLoginClick();
        // Two clicks followed by one platform message must raise the event once, so a click may
        // not leave an extra listener behind.
        sdk.OnAppleLoginClick();
        Stage.Find<VideZozadazor.PlatformEvents>()!.Receive("ReceiveLoginMessage", """{"success":"1"}""");
        // The message reports success but carries no identity, so the player must not gain a
        // social id from it.
        Assert.Equal((1, ""), (heard, PlayerInfoSystem.Current.PlayerFBID.Value));
        Assert.True(FaceBookSDK.IsFacebookLoggedIn);
    });

    /// <summary>Tessa has played elsewhere.</summary>
    static Account Meet(Driver game, string members)
    {
        Settled(game);
        Outside.Set("person", "tessa");
        var other = OtherAccount(members, version: 50);
        // Must be the id under which "tessa" signs in, and must be set before `Save`, or the
        // sign-in would not find this account and no choice would appear.
        other.fbId = LocalSocialNetwork.IdOf("tessa");
        other.Save();
        return other;
    }

    /// <summary>
    /// Expects a logged-in game and leaves the dialog that follows the sign-in open for the caller
    /// to answer.
    /// </summary>
    static void SignIn(Driver game)
    {
        HomeScreen.Arrive(game, 3);
        game.Tap("Btn_Settings");
        game.Wait("SettingPanel");
        game.Run(1);
        game.Tap("fbBG");
        game.Tap("Btn_Login");
        game.Run(4);
    }
}
