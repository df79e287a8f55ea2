/*
 * Checks what a caller hears from a rewarded video: a reward only when it is earned, and a close
 * in each case. Request opens a video and records both callbacks in order, and the tests then vary
 * how the ad ends: left early, failed, hidden, or without word from its network. Later tests
 * follow the same outcomes into the chest window and the older loading window, whose single
 * callback says yes or no.
 */
using static Tovel.Game.AdManager;
using static Tovel.Tests.Advertising;
using static Tovel.Tests.Boards;
using Video = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Tovel.Tests;

public class VideoTests
{
    /// <summary>
    /// The list fills as callbacks arrive, so a test can see their order, a double call, or that
    /// nothing has come yet.
    /// </summary>
    static List<string> Request(Video place = Video.SubWorld)
    {
        var heard = new List<string>();
        ShowRewardVideo(place, () => heard.Add("reward"), () => heard.Add("close"));
        return heard;
    }

    [Theory, InlineData("fill"), InlineData("twice")]
    public void A_video_pays_once_at_its_close_and_only_when_seen_to_its_end(string conduct) => Play.Game(conduct, (game, conduct) =>
    {
        game.AtHome(14, conduct);
        var heard = Request();
        // Three seconds are too few to earn anything, so leaving brings the close alone.
        game.Run(3);
        game.Key("Enter");
        game.Tap($"{FullScreen}/Btn_Close");
        game.Run(3);
        Assert.Equal(["close"], heard);

        heard = Request();
        // The video has run out, but the reward waits until the ad is closed, and comes before the
        // close.
        game.Run(30);
        Assert.Empty(heard);
        game.Key("Escape");
        game.Run(1);
        Assert.Equal(["reward", "close"], heard);
        // Two videos were opened; only the one seen to its end is counted.
        Assert.Equal(1, DataManager.UserGenAdData.VideoTotalShowTimes.Value);
        var sent = game.Reports();
        Assert.Equal("SubWorld_getreward", sent.Names("analytics", "_getreward"));
        Assert.Equal("F_24h_rewardadtimes1 F_24h_rewardadtimes2", sent.Names("analytics", "24h_reward"));
        Assert.True(UIManager.isEmpty());
    });

    [Fact]
    public void A_video_that_fails_pays_nothing_but_an_interstitial_in_its_place_does() => Play.Game(game =>
    {
        game.AtHome(14, "fail");
        var heard = Request();
        game.Run(0.5);
        game.Expect("Play failed. Please try again.");
        Assert.Equal(["close"], heard);
        Assert.Equal(1, DataManager.UserGenAdData.VideoTotalShowFailTimes.Value);

        // No video is on hand, so an interstitial stands in. It fails as well, yet the player is
        // paid, unlike after the failed video above.
        game.Serve("reward nofill inter fail");
        heard = Request(Video.Shop);
        game.Run(0.5);
        Assert.Equal(["reward", "close"], heard);
        Assert.Equal(1, Player.VideoShowTimes.Value);
    });

    [Fact]
    public void An_earned_reward_survives_the_back_key_a_lost_mask_and_an_end_that_is_never_told() => Play.Game(game =>
    {
        game.AtHome(14);
        var heard = Request();
        game.Run(7);
        // The back key must not remove the mask behind the ad. Even when CloseAll takes it away,
        // the ad's own end still pays.
        KeyEventManager.onBackPressed();
        game.Run(0.5);
        Assert.NotNull(UIManager.GetUI(AdWaitMaskDialog.TemplateName));
        UIManager.CloseAll();
        game.WatchToEnd();
        Assert.Equal(["reward", "close"], heard);

        heard = Request(Video.Shop);
        game.Run(30);
        var ad = Stage.Find<PlaceholderAd>()!;
        // Hides the ad without telling its end. The reward is already earned, so closing the mask
        // by hand pays it, and the late Close must add nothing to the two entries.
        ad.Node.Active = false;
        game.Tap("AdWaitMaskDialog/Btn_Close");
        Assert.Equal(["reward", "close"], heard);
        ad.Close();
        game.Run(1);
        Assert.Equal(2, heard.Count);
        Assert.Equal(1, Player.VideoShowTimes.Value);
    });

    [Fact]
    public void A_long_video_is_paid_without_the_word_of_its_network() => Play.Develop.Game(game =>
    {
        game.AtHome(14);
        ForceBreak.Value = true;
        // ForceBreak keeps back the network's word on the reward, so time watched decides: 24
        // seconds bring nothing, 26 do.
        foreach (var (seconds, pays) in new[] { (24, false), (26, true) })
        {
            var heard = Request();
            game.Run(seconds);
            game.WatchToEnd();
            Assert.Equal(pays, heard.Contains("reward"));
        }
    });

    [Theory, InlineData("left early"), InlineData("fail"), InlineData("nofill")]
    public void A_chest_can_be_claimed_at_once_when_its_video_comes_to_nothing(string how) => Play.Game(how, (game, how) =>
    {
        game.AtHome(14);
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, null, UINewRewards.Book(5));
        game.Wait("adbuttonButton");
        int coins = Player.Coin.Value;
        // Changed only after the window has offered its video, so the offer stands and fails when
        // it is taken up.
        if (how != "left early")
            game.Serve(how);
        game.Tap("adbuttonButton");
        game.Run(1);
        if (how == "left early")
            game.Key("Escape");
        game.Wait("ClamButton", 2);
        // The chest can be claimed but has not been yet, so the coins are unchanged.
        Assert.Equal(coins, Player.Coin.Value);
    });

    [Fact]
    public void A_reward_that_throws_still_lets_its_window_close() => Play.Game(game =>
    {
        game.AtHome(14);
        bool closed = false;
        ShowRewardVideo(Video.SubWorld, () => throw new InvalidOperationException("broken"), () => closed = true);
        game.WatchToEnd();
        Assert.True(closed);
        // The error is logged once with its place, and the close callback runs all the same.
        Assert.Contains("Exception in rewardCallback for location=SubWorld. broken", Assert.Single(game.Errors()));
    });

    [Theory, InlineData("fill", true), InlineData("fail", false), InlineData("never", false)]
    public void The_loading_window_gives_way_to_the_video_or_says_that_there_is_none(string conduct, bool plays) =>
        Play.Game((conduct, plays), (game, test) =>
        {
            game.AtHome(14, test.conduct);
            var answers = new List<bool>();
            AppEngine.SAdManager.ShowRewardVideoOld(Video.Sign, answers.Add, "reward_video");
            if (test.plays)
            {
                game.WatchToEnd();
                // The pause after a video belongs to its place: Sign has to wait while
                // EliteGiftPanel is free.
                Assert.False(AppEngine.SAdManager.CanShowRewardVideoOld(Video.Sign, true, ""));
                Assert.True(AppEngine.SAdManager.CanShowRewardVideoOld(Video.EliteGiftPanel, true, ""));
            }
            else
            {
                // A little over 5 seconds is the longest the player may wait for this message.
                game.Wait("No video just now", 5.1);
                game.Tap("LoadingVideoDialog/Btn_Close");
                game.Run(1);
            }
            // One answer, however the window ended.
            Assert.Equal([test.plays], answers);
            Assert.True(UIManager.isEmpty());
        });
}
