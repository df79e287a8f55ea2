/*
 * Plays the two offers of a rewarded video within a level: a bee before it begins, and letters
 * from the pet while it runs. BeginLevel sets up the board and the bee offer; tests of the pet
 * then call RefuseBees, because the bee offer comes first and holds up play. Gifts are read from
 * the board through Letters, and from the player's counters. Tests with two steps start the game
 * again on the same store, to see what was saved.
 */
using static Tovel.Tests.Advertising;
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class AdOfferTests
{
    const string PaidOffer = "ClassicPreVideoDialog_Paied.prefab", HintOffer = "FreeRandomHintDialog.prefab";
    const string Prize = "PromoteVideoRewardDialog.prefab";

    /// <summary>
    /// Looked up at each use and written to by the tests, so it must yield the same shared object
    /// that the game reads.
    /// </summary>
    static Beeprops_Data Bees => PreLoadManager.GetPreLoadConfig<Beeprops>("Beeprops_Config.asset")!.dataList[0];

    /// <summary>
    /// A typed letter stands in Rows in lower case and a given one in upper case, so this counts
    /// gifts alone.
    /// </summary>
    static int Letters => Rows.Count(char.IsUpper);

    /// <summary>Bees are offered before each level, and the pet has letters to offer, not coins.</summary>
    static void BeginLevel(Driver game, string conduct = "fill")
    {
        // Steps that come before StartLevel decide what the level offers: the config, the ads'
        // conduct, the words and the bee switch must all be in place by then.
        LocalRemoteConfig.Publish("EcpmIncentiveConfig", "{}");
        game.AtHome(14, conduct);
        Prepare("PLANET GARDEN WINDOW CASTLE");
        Bees.ClassicSwitch = 1;
        game.StartLevel();
    }

    static void UntilThePetOffers(Driver game) => game.Wait("ADHint", 120);

    static void RefuseBees(Driver game)
    {
        game.Wait(Offer);
        game.Tap("closeBtn");
        game.UntilPlaying();
    }

    [Fact]
    public void A_watched_video_brings_a_bee_and_a_resumed_level_no_second_offer() => Play.Game(
        game =>
        {
            BeginLevel(game);
            game.Wait(Offer);
            game.Wait("1 Free Bee");
            game.Tap("Btn_Watch");
            game.Type("PLANET");
            // Set before the video ends, so that the guide to the bees follows it; GotBtn closes
            // that guide.
            Player.GuideBeeUse.Value = false;
            game.WatchToEnd();
            game.Run(5);
            Assert.True(Manager.Node.Below<BeeCountBar>()!.isShowing, "The guide points at the bees' counter.");
            game.Tap("GotBtn");
            game.UntilPlaying();
            Assert.Equal(1, Letters);
            Assert.Equal(1, DataManager.ProcessData.ClassicWatchVideoTimes);
        },
        game =>
        {
            game.AtHome(LateLevel);
            // Shows that a video could be offered, so that the missing offer below is due to the
            // resumed level and not to a lack of ads.
            Assert.True(AdManager.CanShowRewardVideo(AdManager.RewardVideoCallPlace.ClassicPre));
            game.StartLevel();
            game.UntilPlaying();
            Assert.Equal(1, Letters);
        });

    [Fact]
    public void The_bee_is_kept_when_the_game_is_killed_as_the_video_closes() => Play.Game(
        game =>
        {
            BeginLevel(game);
            game.Wait(Offer);
            game.Tap("Btn_Watch");
            game.Run(7);
            // Closed directly and killed with no frame between, so the bee must be saved during
            // the closing itself. It is still unused, hence the check of the player's bees and not
            // of the letters.
            Stage.Find<PlaceholderAd>()!.Close();
            game.Kill();
        },
        game => Assert.Equal(1, Player.Bee.Value));

    /// <summary>
    /// An ad that is missing, silent, late or refused must come to the same: play begins and no
    /// window is left open.
    /// </summary>
    [Theory, InlineData("nofill"), InlineData("never"), InlineData("slow 25"), InlineData("refuse 500"), InlineData("offline")]
    public void Without_an_ad_the_level_begins_without_an_offer(string conduct) => Play.Game(conduct, (game, conduct) =>
    {
        BeginLevel(game, conduct);
        game.UntilPlaying();
        Assert.True(UIManager.isEmpty());
    });

    [Theory, InlineData("left early"), InlineData("fail"), InlineData("offline")]
    public void A_video_that_is_left_fails_or_is_gone_brings_no_bee_and_holds_nobody_up(string how) => Play.Game(how, (game, how) =>
    {
        BeginLevel(game);
        game.Wait(Offer);
        // The conduct changes only after the offer has appeared, so the video goes wrong once the
        // player has accepted it.
        if (how != "left early")
            game.Serve(how);
        game.Tap("Btn_Watch");
        game.Run(2);
        // A failed video must let the player go on without a key; the other two are left with
        // Escape.
        if (how != "fail")
            game.Key("Escape");
        game.UntilPlaying();
        Assert.Equal((0, 0, 1), (Letters, Player.Bee.Value, DataManager.ProcessData.ClassicDayCloseVideoCount));
        // The key proves that the board takes input again, with nothing left lying over it.
        game.Tap("Key_P");
        Assert.StartsWith("p", Rows);
    });

    [Fact]
    public void The_offer_waits_for_other_windows_and_keeps_to_hard_levels_when_told_to() => Play.Game(game =>
    {
        BeginLevel(game);
        game.Do("call open HintRewardDialog");
        game.Run(8);
        // Eight seconds without the offer show that it waits for the open window; RefuseBees then
        // finds it once that window is gone.
        Assert.Null(UIManager.GetUI(Offer));
        game.Tap("Btn_Ok");
        RefuseBees(game);

        // With 2 the offer comes at hard levels only, where 1 brought it before each level.
        Bees.ClassicSwitch = 2;
        var levels = AppEngine.GetSystem<ClassicGameSystem>();
        // The ordinary level goes first, since the offer that the hard one raises stays open. Each
        // is the first of its kind among the hundred levels after LateLevel.
        foreach (bool hard in new[] { false, true })
        {
            Player.ClassicLevel.Value = Enumerable.Range(LateLevel + 1, 100).First(level => levels.IsHardLevel(level) == hard);
            game.StartLevel();
            game.Run(8);
            Assert.Equal(hard, game.Shows(Offer));
        }
    });

    [Fact]
    public void A_paying_player_buys_the_bee_once_and_can_silence_the_offer_for_twelve_hours() => Play.Game(game =>
    {
        Player.PlayerPay.Value = 1;
        // One coin short of the price of 50: the purchase must take nothing, and the shop that
        // opens is closed by hand.
        Player.Coin.Value = 49;
        BeginLevel(game);
        game.Wait(PaidOffer);
        game.Tap("Btn_Buy");
        game.Run(3);
        Assert.Equal(49, Player.Coin.Value);
        UIManager.CloseUIByName("ShopDialog.prefab");

        Player.Coin.Value = 120;
        game.Tap("Silence");
        game.Tap("Btn_Buy");
        // A second tap must not buy again: 120 - 50 leaves 70 coins and one bee, where two
        // purchases would leave 20 and two.
        game.Tap("Btn_Buy");
        game.Key("Escape");
        game.WaitGone(PaidOffer);
        Assert.Equal((70, 1), (Player.Coin.Value, Player.Bee.Value));
        game.UntilPlaying();

        // The hours add up: 11 are still within the twelve, and 2 more make 13, so the offer
        // returns. Each round prepares the next level, so that a fresh one begins.
        foreach (var (hours, offered) in new[] { (11, false), (2, true) })
        {
            game.Do($"clock +{hours * 3600}");
            Prepare("PLANET GARDEN", Player.ClassicLevel.Value + 1);
            game.StartLevel();
            game.Run(8);
            Assert.Equal(offered, game.Shows(PaidOffer));
        }
    });

    [Fact]
    public void The_pet_gives_letters_for_a_whole_video_only() => Play.Game(game =>
    {
        BeginLevel(game);
        RefuseBees(game);
        UntilThePetOffers(game);
        game.Tap("ADHint");
        game.Wait(HintOffer);
        game.Wait("2 random hint");
        // The toggle shows only when its setting is published, as the last test does.
        Assert.False(game.Shows("SkipToggle"));
        game.Tap("Btn_Watch");
        game.Run(2);
        game.Key("Escape");
        game.Run(3);
        Assert.Equal(0, Letters);

        game.Do("clock +61");
        game.Tap("ADHint");
        game.Tap("Btn_Watch");
        game.WatchToEnd();
        game.Run(3);
        // The count of 1 covers both attempts, so the video that was left early didn't use up an
        // offer.
        Assert.Equal((2, 1), (Letters, BasePetWithVideo.GetOfferCount(LateLevel)));
        Assert.True(UIManager.isEmpty());
        Assert.False(game.Shows("ADHint"));
    });

    [Fact]
    public void The_letters_are_kept_when_the_game_is_killed_while_they_fly() => Play.Game(
        game =>
        {
            BeginLevel(game);
            RefuseBees(game);
            UntilThePetOffers(game);
            game.Tap("ADHint");
            game.Tap("Btn_Watch");
            game.Run(7);
            Stage.Find<PlaceholderAd>()!.Close();
            // The offer is counted while the letters are still on their way, so a kill at this
            // moment shows whether they were saved before they landed.
            game.Until(() => BasePetWithVideo.GetOfferCount(LateLevel) == 1);
            game.Kill();
        },
        game =>
        {
            game.AtHome(LateLevel);
            // The same words again, so that the saved letters meet the board they were given for.
            Prepare("PLANET GARDEN WINDOW CASTLE");
            game.StartLevel();
            game.UntilPlaying();
            Assert.Equal(2, Letters);
        });

    [Fact]
    public void The_hint_offer_can_be_skipped_and_followed_by_coins_for_one_more_ad() => Play.Game(game =>
    {
        // Published before the level begins; the count of 1 allows a single further ad, after
        // which Btn_More must be gone.
        game.Publish(("IngameRewardVideo_SkipPopUp_IsOpen", "true"), ("IngameRewardVideo_WatchMore_IsOpen", "true"),
            ("IngameRewardVideo_WatchMore_Count", "1"));
        BeginLevel(game);
        RefuseBees(game);
        int coins = Player.Coin.Value;
        UntilThePetOffers(game);
        game.Tap("ADHint");
        Assert.True(game.Wait("SkipToggle").Get<Toggle>()!.On);
        game.Tap("Btn_Watch");
        game.WatchToEnd();
        game.Tap("Btn_More");
        game.WatchToEnd();
        game.Expect("+20");
        Assert.False(game.Shows("Btn_More"));
        game.Tap("Btn_Confirm");
        game.Key("Escape");
        game.Run(3);
        Assert.Equal((2, coins + 20), (Letters, Player.Coin.Value));

        UntilThePetOffers(game);
        game.Tap("ADHint");
        // No tap on Btn_Watch here: the toggle was left on, so the pet leads straight to the
        // video. The extra ad is used up too, so no prize window follows, and two more letters
        // make four.
        game.WatchToEnd();
        Assert.False(game.Shows(Prize));
        game.Run(3);
        Assert.Equal(4, Letters);
    });
}
