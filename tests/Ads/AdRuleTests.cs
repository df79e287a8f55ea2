/*
 * Checks when the game may show an interstitial or a rewarded video, and what happens around one
 * that is shown. Most tests bring a player home at a chosen level with AtHome, which also sets how
 * the ad service behaves, then publish remote settings, ask AdManager or play an ad, and move the
 * clock. The order matters: settings go in before the question they decide, and an ad has to be
 * watched to its end before the next can begin. The last test needs no game and works on
 * LevelBands alone.
 */
using static Tovel.Game.AdManager;
using static Tovel.Tests.Advertising;
using static Tovel.Tests.Boards;
using Inter = Tovel.Game.AdManager.InterstitialCallPlace;
using Video = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Tovel.Tests;

public class AdRuleTests
{
    const string Location = "interstitial";

    /// <summary>
    /// Looked up at each use, so it belongs to the game now running; a test may change its fields
    /// in place.
    /// </summary>
    static Ads_Data Sheet => AppEngine.SAdManager.ADsConfig!;

    /// <summary>
    /// Three runs share one store. The first shows two interstitials, the second one more, and the
    /// third finds the cap of 3 reached.
    /// </summary>
    [Fact]
    public void Caps_outlast_a_restart_and_end_with_the_day_while_cool_downs_do_not() => Play.Game(
        game =>
        {
            // Level 2 is refused and level 3 admitted with nothing else changed, so the level
            // alone decides here.
            game.AtHome(2);
            game.Publish(("InterAD_LevelComplete", """{"DayMaxCount":3,"CD":300}"""));
            Assert.False(CanShowInter(Inter.ClassicLevelComplete));
            Player.ClassicLevel.Value = 3;
            Assert.Equal(true, game.Call("inter", "ClassicLevelComplete"));
            long shownAt = AppEngine.STimeHeart.CurTimeStamp;
            game.WatchToEnd();

            // Watching took time, so only the rest of the 300 seconds is added. At exactly 300 the
            // place is still refused; one second later it is open.
            game.Do($"clock +{shownAt + 300 - AppEngine.STimeHeart.CurTimeStamp}");
            Assert.False(CanShowInter(Inter.ClassicLevelComplete));
            game.Do("clock +1");
            Assert.Equal(true, game.Call("inter", "ClassicLevelComplete"));
            game.WatchToEnd();
            Assert.Equal(true, game.Call("video", "TrivialDaily"));
            game.WatchToEnd();
        },
        game =>
        {
            // A new run has to load its ads first. The interstitial then comes at once, because
            // the cool-down of the run before is forgotten.
            game.Serve();
            Assert.Equal(true, game.Call("inter", "ClassicLevelComplete"));
            game.WatchToEnd();
        },
        game =>
        {
            game.Serve();
            // This run has shown nothing, so no cool-down can be the reason: the stored count of 3
            // meets DayMaxCount.
            Assert.False(CanShowInter(Inter.ClassicLevelComplete));
            Assert.Equal(3, DataManager.UserGenAdData.InterstitialShowTimesOfDay.Value);
            Assert.Equal(1, Store.GetInt("TrivialDailyDayCount"));

            // The app stays open over night; a place that this run has never asked about is cleared too.
            game.Do("clock +86400");
            Assert.True(CanShowInter(Inter.ClassicLevelComplete));
            Assert.Equal(0, Store.GetInt("TrivialDailyDayCount"));
            Assert.Equal(0, DataManager.UserGenAdData.InterstitialShowTimesOfDay.Value);
            // The total outlives the day, unlike the two daily counts.
            Assert.Equal(3, DataManager.UserGenAdData.InterstitialTotalShowTimes.Value);
        });

    /// <summary>
    /// Level 22 lies above the BeginLevel of 20 in AfterWins. Whether an interstitial comes depends
    /// on the service and on the purchase, but each case must end in level 23.
    /// </summary>
    [Theory, InlineData("fill", true), InlineData("fail", false), InlineData("never", false), InlineData("bought away", false)]
    public void Next_leads_to_the_next_level_through_an_interstitial_or_without(string conduct, bool shown) =>
        Play.Game((conduct, shown), (game, test) =>
        {
            game.AtHome(22, test.conduct);
            game.Publish(("RewardAD_ClassicPre", "{}"), AfterWins);
            if (test.conduct == "bought away")
                game.Call("remove-ads");
            Prepare("CAT DOG", 22);
            game.StartLevel();
            game.Call("solve");
            game.Wait("ClassicWinOptDialog", 30);
            game.Run(10);
            game.Key("Enter");
            game.Run(1);
            Assert.Equal(test.shown, game.Shows(FullScreen));
            if (test.shown)
            {
                // The back key must not bring up the close button early; the ad has to run on
                // until it can be continued.
                game.Key("Escape");
                Assert.False(game.Shows($"{FullScreen}/Btn_Close"));
                game.WatchToEnd();
                Assert.Single(game.Reports("show_inter_ClassicLevelComplete"));
            }
            game.UntilPlaying();
            game.Expect("LEVEL 23");
        });

    [Fact]
    public void A_video_place_has_its_level_pause_and_cap_and_holds_interstitials_back() => Play.Game(game =>
    {
        // Level 4 is one short of BeginLevel. At level 5 CupBox stays refused, as only SubWorld is
        // published here.
        game.AtHome(4);
        game.Publish(("RewardAD_SubWorldComplete", """{"IsOpen":true,"BeginLevel":5,"DayMaxCount":2,"CD":60}"""),
            ("InterAD_LevelComplete", "{}"), ("RewardToInterCD", "30"));
        Assert.False(CanShowRewardVideo(Video.SubWorld));
        Player.ClassicLevel.Value = 5;
        Assert.False(CanShowRewardVideo(Video.CupBox));

        Assert.Equal(true, game.Call("video", "SubWorld"));
        game.WatchToEnd();
        // WatchToEnd lets a second pass after the close, so this makes about 29 of the 30 seconds
        // in RewardToInterCD. Two more open the interstitial, while the video's own 60 seconds
        // still run.
        game.Do("clock +28");
        Assert.False(CanShowInter(Inter.ClassicLevelComplete));
        game.Do("clock +2");
        Assert.True(CanShowInter(Inter.ClassicLevelComplete));
        Assert.False(CanShowRewardVideo(Video.SubWorld));

        game.Do("clock +30");
        Assert.Equal(true, game.Call("video", "SubWorld"));
        game.WatchToEnd();
        // Ten minutes outlast the pause of 60 seconds, so this refusal comes from the cap of 2,
        // and the next day lifts it.
        game.Do("clock +600");
        Assert.False(CanShowRewardVideo(Video.SubWorld));
        game.Do("clock +86400");
        Assert.True(CanShowRewardVideo(Video.SubWorld));
    });

    [Fact]
    public void The_service_and_the_remote_switches_decide_which_ad_serves_a_video() => Play.Game(game =>
    {
        game.AtHome(14);
        // Gives the service a new conduct, waits for the loads and returns the type that would
        // serve the place, or null when neither has an ad.
        AdType? Served(string conduct, Video place = Video.SubWorld)
        {
            game.Serve(conduct);
            return GetRewardAdShowType(place);
        }

        Assert.Null(Served("nofill"));
        Assert.Equal(AdType.Inter, Served("reward nofill"));
        Assert.Equal(AdType.Reward, Served("nofill reward-start fill"));
        // A dearer interstitial does not replace the video until a switch allows it. With
        // InterReplaceReward on it does, yet at equal pay of 40 the video keeps its place.
        Assert.Equal(AdType.Reward, Served("inter pay 40"));
        game.Publish(("InterReplaceReward", "true"));
        Assert.Equal(AdType.Inter, Served("inter pay 40"));
        Assert.Equal(40, GetEcpm(AdType.Inter), 3);
        Assert.Equal(AdType.Reward, Served("pay 40"));
        // With this second switch on, SubWorld goes back to the video and IngameRewardVideo takes
        // the interstitial.
        game.Publish(("IsIngameInterReplaceReward", "true"));
        Assert.Equal(AdType.Reward, Served("inter pay 40"));
        Assert.Equal(AdType.Inter, Served("inter pay 40", Video.IngameRewardVideo));
    });

    [Fact]
    public void A_long_absence_ends_with_an_interstitial_unless_it_was_for_an_ad() => Play.Game(game =>
    {
        game.AtHome(14);
        // With RewardToInterCD at 0, the video watched below cannot hold back the interstitial
        // that is expected after it.
        game.Publish(("InterAD_BackGame", "{}"), ("RewardToInterCD", "0"));
        // Videos use the same full-screen place-holder, so the loading window must be there too
        // before it counts as the ad for coming back.
        bool AdAfter(int secondsAway)
        {
            game.Pause();
            game.Do($"clock +{secondsAway}");
            game.Resume();
            game.Run(2);
            return game.Shows(GameLoadingWindow.Template) && game.Shows(FullScreen);
        }

        Assert.False(AdAfter(599));
        // The video stays open through both absences of 700 seconds, and neither may end in a
        // second ad. Once it is closed, 601 seconds are enough where 599 were not.
        game.Call("video", "SubWorld");
        Assert.False(AdAfter(700));
        Assert.False(AdAfter(700));
        game.WatchToEnd();
        Assert.True(AdAfter(601));
        game.WatchToEnd();
        Assert.True(UIManager.isEmpty());
    });

    [Fact]
    public void No_interstitial_begins_over_another_ad() => Play.Game(game =>
    {
        game.AtHome(150);
        game.Call("video", "SubWorld");
        Assert.False(CanShowInter(Inter.ClassicLevelComplete));
        game.WatchToEnd();
        game.Pause();
        game.Resume();

        // The ad of a win gets ahead of the one for coming back.
        game.Pause();
        game.Do("clock +4000");
        game.Resume();
        // After 0.3 seconds the loading window is up but its ad has not begun, which leaves room
        // for the win's interstitial to come between.
        game.Run(0.3);
        Assert.True(game.Shows(GameLoadingWindow.Template));
        bool over = false;
        ShowInter(Inter.ClassicLevelComplete, () => over = true);
        game.Run(2);
        // The callback waits for the close of the ad, not for its start.
        Assert.False(over);
        game.WatchToEnd();
        Assert.True(over);
        Assert.Empty(game.Reports("BackGame"));
    });

    [Fact]
    public void A_new_player_meets_no_interstitial() => Play.Game(game =>
    {
        game.AtHome(19);
        // An ad is loaded, so the refusals at level 19 come from the rules and not from an empty
        // service.
        Assert.True(HasInterAd());
        Assert.False(CanShowInter(Inter.ClassicLevelComplete));
        Assert.False(CanShowInter(Inter.BackGame));
    });

    [Fact]
    public void A_sheet_interstitial_always_answers_its_caller() => Play.Game(game =>
    {
        game.AtHome(25);
        Sheet.inClassicBackSwitch = 1;
        var answers = new List<bool>();
        // Gives two answers: the returned value tells whether an attempt was begun, the callback
        // whether it came to an ad.
        bool Ask(Inter place) => AppEngine.SAdManager.ShowInterstitialByCondition(place, answers.Add, Location);

        Assert.False(Ask(Inter.ClassicBack));
        // The same place is refused before inCD seconds have passed and accepted after.
        game.Do($"clock +{Sheet.inCD}");
        Assert.True(Ask(Inter.ClassicBack));
        game.Key("Escape");
        game.WatchToEnd();
        Assert.False(Ask(Inter.DailyBack));
        Assert.Equal([false, true, false], answers);

        // The attempt begins and returns true, but the ad fails and the callback hears false. With
        // ads switched off both are false. Either way the caller gets one answer, no window stays
        // open and the sound runs on.
        game.Serve("fail");
        Assert.True(Ask(Inter.TriviaFail));
        game.Run(2);
        game.Publish(("IsAdOpen", "false"));
        Assert.False(Ask(Inter.TriviaFail));
        Assert.Equal([false, true, false, false, false], answers);
        Assert.True(UIManager.isEmpty());
        Assert.False(AppEngine.SSoundManager.IsPuase);
    });

    [Fact]
    public void The_first_levels_of_a_day_and_the_days_between_puzzles_are_left_in_peace() => Play.Game(game =>
    {
        game.AtHome(38);
        game.Publish(AfterWins);
        bool Shown(Inter place)
        {
            if (!AppEngine.SAdManager.ShowInterstitialByCondition(place, null, Location))
                return false;
            game.WatchToEnd();
            return true;
        }

        // Two levels are skipped; from 20 on, every fifth has one.
        Assert.Equal([40, 45], Enumerable.Range(38, 10).Where(level =>
        {
            Player.ClassicLevel.Value = level;
            return Shown(Inter.ClassicLevelComplete);
        }).ToList());

        // One day apart, the place is served, skipped and served again.
        Assert.Equal([true, false, true], Enumerable.Range(0, 3).Select(_ =>
        {
            game.Do("clock +86400");
            return Shown(Inter.OneWordEnter);
        }).ToList());
        // Fifty is a multiple of five and would have its turn, but it is the first level played on
        // a new day.
        Player.ClassicLevel.Value = 50;
        Assert.False(Shown(Inter.ClassicLevelComplete));
    });

    [Fact]
    public void A_missed_interstitial_shifts_the_next_band_more_with_each_level()
    {
        var sheet = new Ads_Data { inEarlyBL = 5, inEarlyEL = 22, inEarlyCD = 3, inMidBL = 23, inMidEL = 99, inMidCD = 6 };
        // Level 20 is three past the last watched one, a full early step. After the miss, 21 and
        // 22 are still not due.
        var bands = new LevelBands { inLastWatchLevel = 17 };
        Assert.True(bands.IsDue(sheet, 20));
        bands.Missed(20);
        Assert.False(bands.IsDue(sheet, 21));
        Assert.False(bands.IsDue(sheet, 22));

        // 26 - 23 - (1 + 2 + 6) is a multiple of the step.
        Assert.True(bands.IsDue(sheet, 26));
    }
}
