/*
 * Checks the events that are sent when a running total or a level passes a threshold, and the time
 * windows that limit them. Asking for reports also empties the log, so each assertion sees only
 * what happened since the previous one, and Quiet is used to discard what the start itself sent.
 * The clock is shifted within and between runs to stand just inside or outside a window. The other
 * tests cover the reporters' less common conditions: slow or refusing services, missing counters
 * and changed remote settings.
 */
using Framework;
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class MilestoneTests
{
    [Fact]
    public void A_jump_sends_every_threshold_once_in_the_windows_that_are_open() => Play.Game(
        game =>
        {
            game.Quiet();
            // 50 and one piece of the second kind come to at least 100 but less than 200, so a
            // single threshold is passed.
            OperationPoint.PropertyConsume(50, 1, 0, 0, 0);
            Assert.Equal("F_72h_coinconsume100", game.Events());
            OperationPoint.PropertyConsume(0, 0, 0, 1, 1);
            var sent = game.Reports();
            // One jump has to name each threshold it skips, per window. Analytics gets the same
            // names with F_ in front and attribution gets none.
            const string Passed = "24h_coinconsume200 24h_coinconsume800 72h_coinconsume200 72h_coinconsume300 72h_coinconsume400 "
                + "72h_coinconsume500 72h_coinconsume700 72h_coinconsume800";
            Assert.Equal((Passed, "F_" + Passed.Replace(" ", " F_"), ""), (sent.Names("social"), sent.Names("analytics"), sent.Names("attribution")));
        },
        game =>
        {
            // The next calendar day, but not yet 24 hours after the install.
            Clock.Shift(TimeSpan.FromHours(23));
            game.Quiet();
            // The total carries on from the previous run, so 150 more is enough for 950 in one
            // window and 1000 in the other.
            OperationPoint.PropertyConsume(150, 0, 0, 0, 0);
            Assert.Equal("F_24h_coinconsume1000 F_72h_coinconsume950", game.Events());
            // Now 25 hours after the install: the 24 hour window is closed and only 72 hour names
            // may follow. Two more days make 73 hours and close that one too.
            Clock.Shift(TimeSpan.FromHours(2));
            OperationPoint.PropertyConsume(800, 0, 0, 0, 0);
            Assert.Equal("F_72h_coinconsume1100 F_72h_coinconsume1700 F_72h_coinconsume1800", game.Events());
            Clock.Shift(TimeSpan.FromDays(2));
            OperationPoint.PropertyConsume(5000, 0, 0, 0, 0);
            Assert.Equal("", game.Events());
        });

    [Fact]
    public void A_level_is_reported_once_a_run_and_its_multiples_only_in_the_first_week() => Play.Game(game =>
    {
        game.Quiet();
        (string, string, string) Pass(int reached)
        {
            Player.ClassicLevel.Value = reached;
            AOEReport.LevelPass(0);
            // Taken once and kept, because a second call would find the log already emptied.
            var sent = game.Reports();
            return (sent.Names("analytics"), sent.Names("social"), sent.Names("attribution"));
        }

        Assert.Equal(("", "passlevel3 AddedPaymentInfo", ""), Pass(3));
        // A name goes out only if the level is a multiple of its number: 40 gives 20 and 40 but
        // not 25, which comes with 50.
        Assert.Equal(("passLevel40 levelpass20 levelpass40", "passlevel40 levelpass20 levelpass40", "levelpass20 levelpass40"), Pass(40));
        Assert.Equal(("", "", ""), Pass(40));
        Assert.Equal(("", "", ""), Pass(41));
        // 7.9 days still belong to the first week as counted here; 0.2 more make 8.1, and level 60
        // then sends only its own event.
        Clock.Shift(TimeSpan.FromDays(7.9));
        Assert.Equal("levelpass25 levelpass50", Pass(50).Item3);
        Clock.Shift(TimeSpan.FromDays(0.2));
        Assert.Equal(("passLevel60", "", ""), Pass(60));
    });

    [Fact]
    public void Starts_are_counted_overall_and_by_the_day() => Play.Game(
        game => Assert.Equal("", game.Events("logintimes")),
        game => Assert.Equal("F_72h_logintimes2", game.Events("logintimes")),
        game =>
        {
            // A second counter must remove itself without counting another start, so the total
            // stays at 3 in this third run.
            new Node("Another").Add<OperationPoint>();
            game.Run(2);
            Assert.Null(Stage.Find("Another"));
            Assert.Equal("24h_logintimes3 72h_logintimes3", game.Reports().Names("social", "logintimes"));
            Assert.Equal(3, OperationPoint.LoginsToday);
            // Leaves 20 seconds before midnight, so the next run begins on the same day and
            // crosses into the new one while it is playing.
            Clock.SetDate(Driver.FirstDate.Date.AddDays(1).AddSeconds(-20));
        },
        game =>
        {
            Assert.Equal(4, OperationPoint.LoginsToday);
            // 21 seconds pass midnight, and the count falls to 1 for the run in progress, not to
            // 0.
            game.Run(21);
            Assert.Equal(1, OperationPoint.LoginsToday);
        },
        _ => Assert.Equal(2, OperationPoint.LoginsToday));

    [Fact]
    public void Play_time_adds_up_over_runs_and_passes_each_multiple() => Play
        .Before(() => Store.SetFloat("optotalTime", 80 * 60 - 8))
        .Game(
            game =>
            {
                game.Quiet();
                game.Pause();
                Assert.Equal("", game.Events("onlinetime"));
            },
            game =>
            {
                game.Quiet();
                game.Pause();
                Assert.Equal("onlinetime40 onlinetime80", game.Events("onlinetime"));
            });

    [Fact]
    public void Without_the_counters_the_install_age_comes_from_the_store() => Play.Game(game =>
    {
        // With the counters gone the age can only be read from the store: after 1.5 days a hint
        // event must carry the 72 hour name and no 24 hour one.
        OperationPoint.instance!.Node.Destroy();
        game.Quiet();
        Clock.Shift(TimeSpan.FromDays(1.5));
        OperationPoint.WatchReward();
        AOEReport.UseHint(4);
        AOEReport.UseHint(5);
        Assert.Equal("F_72h_hint4count1", game.Events());

        AOEReport.AD_INCOME(1);
        Clock.Shift(TimeSpan.FromDays(4));
        AOEReport.AD_INCOME(1);
        game.Run(3);
        // Only the 00 column is due, since this install has no long play time stored.
        Assert.Equal("F_24AL0072OT00", game.Events("24AL"));
    });

    [Fact]
    public void Social_events_wait_for_a_slow_sdk_and_keep_their_order() => Play
        .Before(() => Outside.Set("social", "slow 8"))
        .Game(game =>
        {
            OperationPoint.WatchReward();
            Assert.Equal("", game.Reports().Names("social"));
            game.Run(10);
            // The event from the start comes first although nothing could be delivered until the
            // service was ready, so waiting events are queued and not dropped.
            Assert.Equal("ActivatedApp 24h_rewardadtimes1 72h_rewardadtimes1", game.Reports().Names("social"));
        });

    [Fact]
    public void Early_stage_events_fire_once_an_install_and_only_inside_their_window() => Play.Game(
        game =>
        {
            game.Quiet();
            game.Do("call give Coin -199");
            Assert.Equal("", game.Events("EarlyStage"));
            // Completes 200 coins: 199 were one short. Each of the three services gets the event
            // once.
            game.Do("call give Coin -1");
            var sent = game.Reports("EarlyStageCoinConsume24h");
            Assert.Equal(["analytics", "social", "attribution"], sent.Select(report => report.Service));
            Assert.Equal("window_minutes# value~ currency", sent[0].Values().Shape());
        },
        game =>
        {
            game.Quiet();
            Player.ClassicLevel.Value = 3;
            AOEReport.LevelPass(2);
            var passed = Assert.Single(game.Reports("analytics EarlyStage"));
            Assert.Equal(("EarlyStagePassCoin24h", "3"), (passed.Name, passed.Values().Pick("current_mainlevel_id")));

            // One minute more than 24 hours, so the consumption that follows falls outside the
            // default window.
            Clock.Shift(TimeSpan.FromMinutes(1441));
            ReportMgr.TrackEarlyStageConsume(EItemType.Bee, 1);
            Assert.Equal("", game.Events("EarlyStage"));
            // The wider window makes the event possible again, but neither this nor the HeadFrame
            // consumption sends it; the explicit check does.
            game.Do("""call publish EarlyStageItemConsume24h {"WindowMinutes":3000}""");
            game.Quiet();
            ReportMgr.TrackEarlyStageConsume(EItemType.HeadFrame, 1);
            Assert.Equal("", game.Events("EarlyStage"));
            ReportMgr.CheckEarlyStageEvents();
            Assert.Equal("EarlyStageItemConsume24h", game.Events("EarlyStage"));
        });

    [Fact]
    public void The_viewer_is_tagged_once_by_the_first_priced_load_that_can_be_reported() => Play.Game(game =>
    {
        game.Quiet();
        ReportMgr.ApplyUserSegmentFromLoadAndRefresh(0.0005);
        // A refused report must not use up the only tag, so the 500 after it still counts. The
        // last 5 then comes too late to change it.
        game.Do("service analytics refuse");
        ReportMgr.ApplyUserSegmentFromLoadAndRefresh(5);
        game.Do("service analytics normal");
        ReportMgr.ApplyUserSegmentFromLoadAndRefresh(500);
        ReportMgr.ApplyUserSegmentFromLoadAndRefresh(5);
        Assert.Equal("""{"uv_inter_high":"high_ecpm_value"}""", Assert.Single(game.Reports("user_property")).Parameters);
    });

    [Fact]
    public void Wrong_words_are_reported_on_the_studied_main_levels_only() => Play.Game(game =>
    {
        // The setting means levels 1, 5 and 6. Of the four words below only "COT" counts: "cat" is
        // the answer in another case, 7 is not listed, and 6 is played in Elite.
        game.Do("call publish ClassicLevel_FirebaseReport_WordStatus 1,5-6");
        game.Quiet();
        foreach (var (level, mode, typed) in new[]
        {
            (5, GameMode.Classic, "COT"), (5, GameMode.Classic, "cat"), (7, GameMode.Classic, "CUT"), (6, GameMode.Elite, "CAR"),
        })
        {
            (Player.ClassicLevel.Value, DataManager.ProcessData._GameMode) = (level, mode);
            AOEReport.LogWrongWords(12, "CAT", typed, 2);
        }
        Assert.Equal("5 \"COT\" 2", Assert.Single(game.Reports("UserWordsStatus")).Values().Pick("level_Id wrong_word correct_answer_seq"));
    });
}
