/*
 * Opens dialogs one by one on an empty screen, works them by taps, keys and drags, and checks what
 * they leave behind: answers to callers, opened links, stored ratings or an empty window stack.
 * WatchLinks has to be called before the dialog is used, since it collects the links opened from
 * then on. The short runs between taps let windows and pages finish moving before the next input.
 */
using static Tovel.Tests.Windows;

namespace Tovel.Tests;

public class DialogTests
{
    [Fact]
    public void The_network_failure_answers_once_and_only_to_its_own_caller() => Play.Game(game =>
    {
        game.EmptyScreen();
        var answers = new List<bool>();
        var window = (NetConnectFailed)game.Open("NetConnectFailDialog", new ConstDelegate.NetErrorCallBack(answers.Add));
        // Keeps the window for the next opening, so that a callback left over from the first
        // caller would show.
        window.ReUse = true;
        game.Tap("Retry");
        // A second click while the window closes; it must not answer again.
        window.ClickRetry();
        game.Run(0.5);

        // Opened without a callback: this Retry must reach nobody, least of all the first caller.
        // Of the two recorded answers, false comes from the first Retry and true from the last
        // Escape.
        Assert.Same(window, game.Open("NetConnectFailDialog"));
        game.Tap("Retry");
        game.Run(0.5);
        game.Open("NetConnectFailDialog", new ConstDelegate.NetErrorCallBack(answers.Add));
        game.Escape();
        Assert.Equal([false, true], answers);
    });

    [Fact]
    public void The_quit_question_quits_only_on_Leave() => Play.Game(game =>
    {
        game.EmptyScreen();
        game.Open("IsOverDialog");
        game.Tap("Stay");
        game.WaitGone("IsOverDialog");
        Assert.False(Stage.QuitRequested);
        game.Open("IsOverDialog");
        game.Tap("Btn_Quit");
        Assert.True(Stage.QuitRequested);
    });

    [Fact]
    public void Escape_finds_no_way_past_the_forced_update() => Play.Game(game =>
    {
        game.EmptyScreen();
        var unused = CountUnusedBackKeys();
        var links = WatchLinks();
        game.Open("ForceUpdateDialog");
        game.Escape();
        game.Tap("Btn_Update");
        // The dialog has to take the back key itself and do nothing with it; an unused key would
        // be passed on. The tap on the update button shows that it stayed open.
        Assert.Equal(0, unused());
        Assert.Contains(AppSettings.StorePage, Assert.Single(links));
    });

    [Theory]
    [InlineData(3, "", "mailto:support")]
    [InlineData(4, "", "review shown")]
    [InlineData(5, "refuse", null)]
    public void Few_stars_lead_to_a_mail_and_many_to_the_store(int stars, string conduct, string? outcome) =>
        Play.Game((stars, conduct, outcome), (game, rating) =>
        {
            game.EmptyScreen();
            var links = WatchLinks();
            Outside.Set(LocalStoreReview.Service, rating.conduct);
            var window = (RateDialog)game.Open("OldRateDialog");
            game.Tap("Star" + rating.stars);
            // A second tap on the same star must not take it away.
            game.Tap("Star" + rating.stars);
            Assert.Equal(rating.stars, window.toggles.Count(star => star.On));
            game.Tap("Btn_Rate");
            game.WaitGone("OldRateDialog");

            // Joins both possible outcomes, the review and the mail link, so that one check proves
            // that exactly one happened, or neither when the review is refused.
            var left = game.Reports("review shown").Select(report => report.ToString()).Concat(links);
            if (rating.outcome == null)
                Assert.Empty(left);
            else
                Assert.Contains(rating.outcome, Assert.Single(left));
            // The rating counts as given in all three cases, even when the store refused.
            Assert.Equal(int.MaxValue, DataManager.PlayerData.RatedLevel.Value);
            Assert.True(AdManager.isSpecialActivity);
        });

    [Fact]
    public void The_help_goes_three_levels_deep_and_remembers_a_verdict() => Play.Game(
        game =>
        {
            ReadFirstAnswer(game);
            game.Tap("Btn_Helped");
            game.Expect("Glad it helped!");
            // Each Escape goes up one level: from the answer to the questions, to the topics, and
            // out.
            game.Escape();
            game.Wait("FAQSubItem.prefab");
            game.Escape();
            game.Wait("FAQItem.prefab");
            game.Escape();
            Assert.True(UIManager.isEmpty());
        },
        game =>
        {
            ReadFirstAnswer(game);
            game.Expect("Glad it helped!");
            // The verdict is stored, so the question whether it helped is not asked again.
            Assert.False(game.Shows("Btn_Helped"));
        });

    [Fact]
    public void A_reported_clue_cannot_add_to_the_mail_link() => Play.Game(game =>
    {
        game.EmptyScreen();
        var links = WatchLinks();
        DataManager.ProcessData._GameMode = GameMode.Classic;
        game.Do("field ClassicLevel 37");
        // The clue carries characters that would begin a new field in a mail link. Escaped, "&"
        // becomes %26 and "=" becomes %3D, so "cc=" can't appear in the link.
        game.Open("FeedBackDialog", "Salt &cc=x@y.z \"pepper\"");
        game.Tap("Reason2");
        game.Tap("Btn_Send");
        game.WaitGone("FeedBackDialog");

        string link = Assert.Single(links);
        Assert.Contains(Uri.EscapeDataString("Report Word - Cl_37 - The answer is wrong - Salt &cc=x@y.z \"pepper\""), link);
        Assert.DoesNotContain("cc=", link);
    });

    [Fact]
    public void Voice_feedback_needs_a_tick_or_four_letters() => Play.Game(game =>
    {
        game.EmptyScreen();
        var window = (FeedbackSendDialog)game.Open("feedbackSendDialog");
        game.Tap("Choice2");
        game.Step();
        Assert.True(window.sendBtn.Interactive);
        // Takes the tick away again, so that from here only the text counts: three letters are too
        // few, and the fourth frees the button.
        game.Tap("Choice2");
        game.Tap("Message");
        game.Type("abc");
        game.Step();
        Assert.False(window.sendBtn.Interactive);
        game.Type("d");
        game.Step();
        game.Tap("SendBtn");
        game.Wait("feedbackSuccessDialog");
        game.Tap("OK");
        game.Run(0.5);
        Assert.True(UIManager.isEmpty());
    });

    [Fact]
    public void The_rules_turn_by_button_slow_drag_and_fling() => Play.Game(game =>
    {
        game.EmptyScreen();
        var rules = game.Open("HowToPlayDialog").Node.Below<HowToPlayNavigation>()!;
        Assert.False(rules.buttons[0].Interactive);
        game.Tap("Btn_Next");
        AssertPage(2);
        // A slow drag of 100 falls back to the same page and one of 400 turns it. The fling moves
        // just 150, but within 0.08 seconds, and its speed turns the page back.
        game.Drag("Pages", "by:-100,0", 1.5);
        AssertPage(2);
        game.Drag("Pages", "by:-400,0", 1.5);
        AssertPage(3);
        game.Drag("Pages", "by:150,0", 0.08);
        AssertPage(2);
        game.Wheel("Pages", -3);
        AssertPage(2);
        game.Tap("Btn_Next");
        game.Tap("Btn_Next");
        AssertPage(4);
        Assert.False(rules.buttons[1].Interactive);

        // Waits until the page has settled, then compares the label with the scroll position.
        // Pages are 888 wide, so page 3 stands at 1776.
        void AssertPage(int page)
        {
            game.Run(1.4);
            game.Expect($"{page}/4");
            Assert.Equal((page - 1) * 888, rules.pageView.rect.Position, 0.5);
        }
    });

    /// <summary>
    /// Goes from the topics to a question and its answer, and leaves the help open there, three
    /// levels deep, for the caller to go on.
    /// </summary>
    static void ReadFirstAnswer(Driver game)
    {
        game.EmptyScreen();
        game.Open("FAQSliderDialog");
        game.Tap("Playing");
        game.Run(0.4);
        game.Tap("Why do letters fly to other rows?");
        game.Run(0.4);
        game.Expect("Solved words like to share.");
    }
}
