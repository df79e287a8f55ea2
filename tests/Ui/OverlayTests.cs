/*
 * Checks what lies over the windows: toasts, the loading overlay, the curtain, the first cover,
 * the wait dialog and the notices. Except for the test of the first board, which needs the start
 * of the game, the tests empty the screen and then run the clock to moments just before and after
 * a change is due. The times passed to Run and Until are therefore tied to the durations in the
 * game.
 */
using static Tovel.Tests.Windows;

namespace Tovel.Tests;

public class OverlayTests
{
    [Fact]
    public void Toasts_follow_each_other_in_order_for_two_seconds_each() => Play.Game(game =>
    {
        game.EmptyScreen();
        string[] messages = ["One", "Two", "Three"];
        foreach (string message in messages)
            UIManager.ShowMessage(message, positionEnum: ToastPositionEnum.verylow);
        // Looks at 1, 3.05 and 5.1 seconds, so that each look falls within the two seconds of the
        // next toast; by 7.15 none is left.
        game.Run(1);
        foreach (string message in messages)
        {
            var toast = Assert.Single(Stage.FindAll<ToastWindow>());
            Assert.Equal((message, -864, 1), (toast.messageText.Text, toast.backgroundTransform.LayoutPosition.Y, toast.backgroundTransform.Alpha));
            game.Run(2.05);
        }
        Assert.Empty(Stage.FindAll<ToastWindow>());
        Assert.DoesNotContain(game.Hear(), sound => sound.Contains("panel"));
    });

    [Fact]
    public void The_overlay_counts_its_callers_and_offers_a_way_out_after_twenty_seconds() => Play.Game(game =>
    {
        game.EmptyScreen();
        var button = game.Open("SampleDialog").Node.Search("Btn_Over")!;
        // A close without an open must not count below zero. If it did, -1 + 2 - 1 would give 0
        // and the button could be reached while one caller is still waiting.
        UIManager.CloseLoading();
        UIManager.ShowLoading();
        UIManager.ShowLoading();
        UIManager.CloseLoading();
        game.Run(19.5);
        Assert.False(Input.CanReach(button));
        Assert.False(game.Shows("Stop waiting"));

        game.Tap("Stop waiting");
        // The way out drops the wait of the caller that has not closed it, and BlockUI can still
        // cover the button afterwards.
        Assert.True(Input.CanReach(button));
        UIManager.BlockUI(true);
        Assert.False(Input.CanReach(button));
    });

    [Fact]
    public void The_curtain_calls_back_when_it_is_up_and_swallows_Escape_only_while_it_is_there() => Play.Game(game =>
    {
        game.EmptyScreen();
        var unused = CountUnusedBackKeys();
        bool up = false;
        UIManager.OpenUIAsync(GameLoadingWindow.Template, (_, _) => up = true);
        Assert.InRange(game.Until(() => up), 0.79, 0.85);
        game.Escape();
        game.Expect("LOADING..");
        Assert.Equal(0, unused());

        UIManager.CloseUIByName(GameLoadingWindow.Template);
        game.Run(0.5);
        game.Escape();
        // With the curtain gone, the same key gets through to the listener, which counts it.
        Assert.Equal(1, unused());
        Assert.False(AppEngine.SSoundManager.IsPuase);
    });

    [Fact]
    public void The_first_board_is_not_seen_before_it_is_set_up() => Play.Game(game =>
    {
        var cover = game.Find("FirstCover");
        // Stops at the first sign of fading, since the level must already be there when the cover
        // starts to let it through.
        game.Until(() => cover.Alpha < 1, 1);
        game.Expect("LEVEL 1");
        game.WaitGone("FirstCover", 1);
    });

    [Fact]
    public void A_time_out_ends_only_its_own_wait_and_Escape_calls_it_off() => Play.Game(game =>
    {
        game.EmptyScreen();
        string done = "";
        WaitDialog.StartWait(1, () => done += "a");
        game.Run(0.5);
        WaitDialog.StartWait(1, () => done += "b");
        game.Run(0.7);
        // At 1.2 seconds a has fired, but b, started at 0.5, is due at 1.5 and keeps the dialog
        // waiting.
        Assert.Equal(("a", false), (done, WaitDialog.IsWaitEnd()));
        game.Run(0.5);
        Assert.Equal(("ab", true), (done, WaitDialog.IsWaitEnd()));

        WaitDialog.StartWait(1, () => done += "c");
        game.Escape();
        WaitDialog.StartWait("Please wait");
        WaitDialog.EndWait();
        // Runs well past the moment at which c would have fired if Escape had left its timer
        // going.
        game.Run(2);
        Assert.Equal("ab", done);
        Assert.True(UIManager.isEmpty());
    });

    [Theory]
    [InlineData("IconNotice", 2.0)]
    [InlineData("CommonNotice_Level", 3.0)]
    [InlineData("NormalNotice", 3.0)]
    public void A_notice_leaves_by_itself_or_when_it_is_sent_away_early(string name, double seconds) => Play.Game((name, seconds), (game, notice) =>
    {
        game.EmptyScreen();
        game.Open("SampleDialog");
        int closes = 0;
        UIManager.OpenUIAsync(notice.name + ".prefab", OpenType.Stack, _ => closes++, null, null, "Level 12");
        game.Run(1);
        game.Expect("Level 12");
        Assert.Equal("1", ShownSamples());
        // Until gives only the time from here on, so the second already run is added.
        Assert.InRange(1 + game.Until(() => closes == 1), notice.seconds - 0.05, notice.seconds + 0.15);

        UIManager.OpenUIAsync(notice.name + ".prefab", OpenType.Stack, _ => closes++, null, null, "Level 12");
        game.Run(0.2);
        game.Escape();
        Assert.Equal(2, closes);
        // Outlasts the notice's own time, so that a timer left over from the early exit would show
        // as a third close or take the sample dialog away.
        game.Run(3);
        Assert.Equal((2, "1"), (closes, ShownSamples()));
    });
}
