/*
 * Checks how UIManager stacks, queues, closes and reuses windows, and what its callers hear about
 * it. The tests empty the screen, open windows, act by key, tap or direct call, run the clock and
 * compare what is left. ShownSamples gives the visible sample windows as a string of numbers from
 * the bottom up, and CountUnusedBackKeys tells whether an Escape found a window to close; its
 * listener has to be added before the keys that it is to count.
 */
using System.Reflection;
using static Tovel.Tests.Windows;

namespace Tovel.Tests;

public class WindowStackTests
{
    /// <summary>
    /// The second value is what can be seen after the second window was asked for, the third what
    /// is left after one close. Stack hides the first until the second goes, Over keeps it visible,
    /// Replace ends it for good, and Queue holds the second back until the first is closed.
    /// </summary>
    [Theory]
    [InlineData("Stack", "2", "1")]
    [InlineData("Over", "1 2", "1")]
    [InlineData("Replace", "2", "")]
    [InlineData("Queue", "1", "2")]
    public void A_second_window_covers_and_uncovers_the_first_by_its_open_type(string type, string both, string left) =>
        Play.Game((type, both, left), (game, expected) =>
        {
            game.EmptyScreen();
            var unused = CountUnusedBackKeys();
            foreach (bool byKey in new[] { true, false })
            {
                game.Open("SampleDialog");
                game.Tap("Btn_" + expected.type);
                game.Run(0.6);
                Assert.Equal(expected.both, ShownSamples());

                // After Replace one close leaves nothing, so a single round is enough; the other
                // types need a second close, after which the string is empty.
                foreach (string shown in expected.left == "" ? [""] : new[] { expected.left, "" })
                {
                    if (byKey)
                        game.Key("Escape");
                    else
                        game.Tap(UIManager.GetTopUI()!.Node.Search("CloseButton")!);
                    game.Run(0.6);
                    Assert.Equal(shown, ShownSamples());
                }
                Assert.True(UIManager.isEmpty());
                Assert.Null(UIManager.GetUI(Sample));
                // Still 0, because the windows used up the Escapes that closed them; only the
                // extra one after both rounds gets through.
                Assert.Equal(0, unused());
            }
            game.Escape();
            Assert.Equal(1, unused());
        });

    [Theory, InlineData(0), InlineData(0.05), InlineData(0.2)]
    public void Escape_closes_a_window_that_is_still_on_its_way_and_not_the_one_below(double seconds) => Play.Game(seconds, (game, seconds) =>
    {
        game.EmptyScreen();
        game.Open("ClassicSettingHelpDialog");
        UIManager.OpenUIAsync("HowToPlayDialog.prefab");
        // Catches the second window at three points of its way in, 0 being before any time has
        // passed. The key must call that one off and leave the help dialog below open.
        game.Run(seconds);
        game.Key("Escape");
        game.Run(1);
        Assert.False(game.Shows("HowToPlayDialog"));
        Assert.True(game.Shows("ClassicSettingHelpPanel"));
        game.Escape();
        Assert.True(UIManager.isEmpty());
    });

    [Fact]
    public void Each_layer_has_its_own_stack_and_Escape_takes_the_newest_window() => Play.Game(game =>
    {
        game.EmptyScreen();
        var page = game.Open("Widgets");
        game.Tap("Btn_Dialog");
        game.Wait("SampleDialog");
        UIManager.ShowMessage("Hello");
        game.Run(0.6);
        // The dialog lies in another layer, so it does not hide the page as a stacked window
        // would, but it does keep touches from it.
        Assert.True(page.Node.Shown);
        Assert.Equal("1", ShownSamples());
        Assert.False(Input.CanReach(page.Node.Search("Btn_Dialog")!));

        game.Escape();
        // The toast is newer than the dialog, yet Escape passes it over: the dialog goes and the
        // page is on top.
        Assert.Same(page, UIManager.GetTopUI());
        game.Escape();
        Assert.True(page.Gone);
    });

    [Fact]
    public void Callbacks_and_events_come_in_their_order_and_a_kept_window_is_used_again() => Play.Game(game =>
    {
        game.EmptyScreen();
        var steps = new List<string>();
        EventDispatcher.AddEventListener<string>("OpenUI", name => steps.Add("OpenUI " + name));
        EventDispatcher.AddEventListener<string>("CloseUI", name => steps.Add("CloseUI " + name));
        UIManager.OpenUIAsync(Sample, OpenType.Stack, _ => steps.Add("closed"), window => window.ReUse = true, (_, _) => steps.Add("displayed"));
        game.Step();
        var first = UIManager.GetUI(Sample)!;
        // One step is enough for the window to answer clicks; its arrival need not be over.
        Assert.True(first.ResponseClick);
        game.Run(0.6);
        UIManager.CloseUIWindow(first, true, (_, _) => steps.Add("left"));
        // A second close of a window that is already leaving is dropped together with its
        // callback, so this entry is missing from the list below.
        UIManager.CloseUIWindow(first, true, (_, _) => steps.Add("left twice"));
        game.Run(0.6);

        Assert.Equal(["OpenUI " + Sample, "displayed", "left", "CloseUI " + Sample, "closed"], steps);
        // ReUse kept the closed window, so the same object comes back, now with 7 as its argument.
        Assert.Same(first, game.Open("SampleDialog", 7));
        game.Expect("Window 7");
        // The kept window is in use now, so a further one is opened beside it and gets UIID 1.
        Assert.Equal(1, game.Open("SampleDialog").UIID);
    });

    [Fact]
    public void A_double_tap_opens_a_single_window_once() => Play.Game(game =>
    {
        game.EmptyScreen();
        // No time passes between the two calls, so the second comes while the first is still under
        // way.
        UIManager.OpenUIAsync("IsOverDialog.prefab");
        game.Open("IsOverDialog");
        Assert.Equal(1, UIManager.StackWindowCount());
    });

    [Fact]
    public void A_window_closed_while_it_arrives_stays_closing() => Play.Game(game =>
    {
        game.EmptyScreen();
        // Null until the callback runs. Assert.False fails on null, so the test also proves that
        // the callback came, and that it found the window not answering clicks.
        bool? answersAtDisplay = null;
        UIManager.OpenUIAsync(Sample, (window, _) => answersAtDisplay = window.ResponseClick);
        game.Run(0.22);
        UIManager.CloseUIByName(Sample);
        game.Run(0.6);
        Assert.False(answersAtDisplay);
        Assert.True(UIManager.isEmpty());
    });

    [Fact]
    public void A_failing_exit_callback_is_logged_and_the_window_below_still_returns() => Play.Game(game =>
    {
        game.EmptyScreen();
        game.Open("SampleDialog", 1);
        UIManager.CloseUIWindow(game.Open("SampleDialog", 2), true, (_, _) => throw new InvalidOperationException("careless caller"));
        game.Run(0.6);
        // The exception must reach the log once and not stop the close half way: the upper window
        // still leaves the stack and the lower one shows again.
        Assert.Contains("careless caller", Assert.Single(game.Errors()));
        Assert.Equal("1", ShownSamples());
        Assert.Equal(1, UIManager.StackWindowCount());
    });

    [Fact]
    public void Closing_all_frees_the_back_key_the_toasts_and_the_music() => Play.Game(game =>
    {
        game.EmptyScreen();
        var unused = CountUnusedBackKeys();
        game.Open("SampleDialog");
        UIManager.ShowMessage("First");
        UIManager.ShowMessage("Second");
        game.Open("GameLoadingWindow");
        Assert.True(AppEngine.SSoundManager.IsPuase);

        UIManager.CloseAll();
        game.Escape();
        Assert.Equal(1, unused());
        Assert.False(AppEngine.SSoundManager.IsPuase);
        // First has had only about 1.2 of its two seconds by now, so CloseAll must have ended it
        // and let the next message through.
        game.Expect("Second");
    });

    [Fact]
    public void A_broken_template_is_logged_and_its_callers_and_the_toasts_go_on() => Play.Game(game =>
    {
        game.EmptyScreen();
        // Reaches the private table of loaded templates by the name of its field, so renaming that
        // field breaks this test with a null reference.
        var loaded = (Dictionary<string, Template>)typeof(UIManager)
            .GetField("s_AnsyGameObjects", BindingFlags.Static | BindingFlags.NonPublic)!.GetValue(null)!;
        // The templates are found, but the unknown element Cardd makes building their windows
        // fail.
        loaded[Sample] = loaded["ToastWindow.prefab"] = Sketch.Of("<Window><Cardd/></Window>");
        List<string> heard = [];
        UIManager.OpenUIAsync(Sample, OpenType.Stack, _ => heard.Add("closed"), null, (_, _) => heard.Add("shown"));
        UIManager.ShowMessage("Lost");
        game.Run(4);
        // The caller gets both callbacks, shown before closed, though no window came up, so code
        // that waits for them does not hang.
        Assert.Equal(["shown", "closed"], heard);
        Assert.True(UIManager.isEmpty());
        Assert.Contains(game.Errors(), error => error.Contains("Cardd"));

        // With the broken entry gone the toast can be made again; the next message appears only if
        // the lost one did not block the queue.
        loaded.Remove("ToastWindow.prefab");
        UIManager.ShowMessage("Heard");
        game.Wait("Heard");
    });

    [Fact]
    public void A_window_that_comes_later_answers_as_if_it_had_closed_at_once() => Play.Game(game =>
    {
        game.EmptyScreen();
        // Guards the list itself: a name that has a template by now must be taken off, unless
        // HeldBack names it.
        Assert.All(LaterWindows.Names.Except(Life.HeldBack), name => Assert.True(Template.Find(name) == null, $"{name} exists: strike it from later.txt"));
        foreach (string name in LaterWindows.Names)
        {
            int closes = 0;
            UIManager.OpenUIAsync(name + ".prefab", OpenType.Stack, _ => closes++);
            // One step has to do for the answer, as there is no window whose arrival or exit would
            // take time.
            game.Step();
            Assert.Equal(1, closes);
        }
        Assert.True(UIManager.isEmpty());
    });
}
