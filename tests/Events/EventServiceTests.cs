/*
 * Checks small services that events lean on: the wording of remaining time, the scheduler, the
 * countdown label, reward granting and the reports of a video button. Tests that need a running
 * game get one from Play.Engine or Play.Game, and game.Run lets time pass in it. What a callback
 * collects is therefore asserted after the run in which it fires.
 */
using Framework;

namespace Tovel.Tests;

public class EventServiceTests
{
    [Theory]
    [InlineData(0, "0m:0s", "Finish")]
    [InlineData(59, "0m:59s", "59s")]
    [InlineData(3599, "59m:59s", "59m:59s")]
    [InlineData(3600, "1h:0m", "1h:0m")]
    [InlineData(86400, "1d:0h", "1d:0h")]
    public void Time_left_shows_its_two_largest_units(int seconds, string countdown, string entrance) =>
        Assert.Equal((countdown, entrance), (CTools.Get00_00BySeconds(seconds), CommonUtil.FormatTimeSpan(TimeSpan.FromSeconds(seconds))));

    [Fact]
    public void A_scheduler_keeps_its_beat_and_outlives_a_failing_callback() => Play.Engine(game =>
    {
        var start = Clock.RealTime;
        var times = new List<double>();
        // First call after 1.5 s, then two more 0.25 s apart: 1.5, 1.75, 2. Times are rounded to
        // quarters so that the frame length doesn't matter.
        TimeMgr.AddScheduler(() => times.Add(Math.Round((Clock.RealTime - start) * 4) / 4), 1.5f, 3, 0.25f);
        // With a count of -1 it goes on until removed. It throws at 0.5, 1.5 and 2.5 s, which
        // makes the three errors below.
        var endless = TimeMgr.AddScheduler(() => throw new InvalidOperationException("broken"), 0.5f, -1, 1);

        game.Run(3);
        TimeMgr.RemoveScheduler(endless);
        game.Run(2);

        Assert.Equal([1.5, 1.75, 2], times);
        Assert.Equal(3, game.Errors().Count);
        Assert.Empty(TimeMgr.schedulerHash);
    });

    [Fact]
    public void A_countdown_warns_rests_while_hidden_and_ends_once() => Play.Game(game =>
    {
        var node = new Node("Countdown");
        var label = node.Add<Label>();
        var timer = node.Add<CountDownTimer>();
        (timer.countdownText, timer.warningSeconds) = (label, 60);
        var ended = 0;

        // 62 s is just above the 60 s warning bound, so the label starts in its normal colour and
        // has changed after 3.5 s.
        timer.SetTimer(DateMgr.OffsetUtcNow.ToUnixTimeSeconds() + 62, "Ends in {0}", () => ended++);
        Assert.Equal(("Ends in 1m:2s", timer.normalColor), (label.Text, label.Colour));
        game.Run(3.5);
        Assert.Equal(timer.warningColor, label.Colour);

        node.Active = false;
        // The end passes while the node is hidden; the callback must wait until the node is active
        // again, and then run once.
        AppEngine.STimeHeart.offsetMinute.Value = 1;
        game.Run(2);
        Assert.Equal(0, ended);
        node.Active = true;
        game.Run(2);
        Assert.Equal(("ready", 1), (label.Text, ended));
    });

    [Fact]
    public void An_events_reward_list_grants_its_cosmetics() => Play.Game(_ =>
    {
        ItemMgr.AddItems([new(InventoryType.CoinSummer2026, 30), new(InventoryType.HeadPortrait, 1, false, 7)], RewardLocation.Activity);
        ItemMgr.ConsumeItem(InventoryType.CoinSummer2026, 12, ConsumeLocation.unknown);

        Assert.Equal(18, ItemMgr.GetItemCountByType(InventoryType.CoinSummer2026));
        Assert.Contains("7", Player.OwnHeadIDs.Value);
    });

    [Fact]
    public void A_video_button_reports_being_shown_and_clicked() => Play.Game(game =>
    {
        // Four calls leave two reports, so two of the first three states must be dropped.
        foreach (var state in new[] { "success", "Success", "fail", "click" })
            ADAnalyze.ADBtnShow("TestButton", state);
        game.Run(1);

        var states = game.Reports("TestButton").Select(report => (string?)Json.Parse(report.Parameters)!["entrance_status"]);
        Assert.Equal(["show", "click"], states);
    });
}
