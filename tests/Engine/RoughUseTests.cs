/*
 * Puts the engine through awkward use: focus moving through scrolled lists, input that arrives
 * during a scroll or behind a veil, time passing in the background, components removed while
 * waking, and broken film files. Most tests build a scene with Sketch.Make, disturb it, and let
 * frames run before checking, since scrolling, timers and films move on with the frames. Two small
 * components at the end, Mayfly and Hoarder, exist for the tests on waking and copying.
 */
namespace Tovel.Tests;

/// <summary>What hurried hands, covered windows and damaged files do to the engine.</summary>
public class RoughUseTests
{
    [Fact]
    public void Tab_goes_through_a_whole_list_before_what_stands_below_it() => Play.Engine(game =>
    {
        var root = Sketch.Make($"""
            <Node at="fill">
              <Scroll size="600 400"><Column name="Content" at="top" width="600" hug="true">
                {string.Concat(Enumerable.Range(0, 8).Select(i => $"<PillButton name='{i}'/>"))}
              </Column></Scroll>
              <PillButton name="Done" y="-300"/>
            </Node>
            """);
        game.Step();
        string Next()
        {
            game.Key("Tab");
            // Focus alone is not enough: the list must also have scrolled the focused button to
            // where it can be reached.
            Assert.True(Input.CanReach(Input.Focused!.Node));
            return Input.Focused.Node.Name;
        }
        // Ten presses for nine buttons, so the last one shows the focus wrapping round to the
        // first.
        Assert.Equal("0 1 2 3 4 5 6 7 Done 0", string.Join(' ', Enumerable.Range(0, 10).Select(_ => Next())));
    });

    [Fact]
    public void Tab_never_drags_pages_to_a_place_between_them() => Play.Engine(game =>
    {
        var view = Sketch.Make("""
            <Scroll class="PageView" size="800 400" direction="Horizontal"><Row name="Content" at="left-high" gap="0" hug="true">
              <Node size="800 400"><PillButton/></Node><Node size="800 400"><PillButton/></Node><Node size="800 400"/>
            </Row></Scroll>
            """).Get<ScrollView>()!;
        game.Step();
        game.Key("Tab");
        game.Key("Tab");
        game.Run(2);
        // Pages are 800 wide without a gap, so a view at rest belongs at 0, 800 or 1600. The
        // second Tab must not pull the view towards the button on the next page.
        Assert.Equal(0, view.Position, 0.1);
    });

    [Fact]
    public void The_wheel_takes_over_from_where_code_was_scrolling_to() => Play.Engine(game =>
    {
        var view = Sketch.Make("""<Scroll name="List" size="600 400"><Node name="Content" at="top" size="600 9000"/></Scroll>""").Get<ScrollView>()!;
        view.ScrollTo(5000, 0.3f);
        // Stops 0.05 seconds before the scroll would end, so that the wheel turns while the view
        // is still moving.
        game.Run(0.25);
        game.Wheel("0,0", -1);
        game.Idle();
        // The notch counts from the target of 5000. Counted from the place reached so far, the
        // view would come to rest short of it.
        Assert.InRange(view.Position, 5000, 5300);

        view.ScrollTo(100, 0);
        // A position set directly must win over the scroll asked for just before, or the view
        // would drift back to 100.
        view.Position = 700;
        game.Idle();
        Assert.Equal(700, view.Position, 0.1);
    });

    [Fact]
    public void A_text_field_cuts_no_letter_in_half_and_hears_nothing_once_it_is_covered() => Play.Engine(game =>
    {
        var root = Sketch.Make("""<Node at="fill"><Field name="Name" maxLength="4"/><Veil active="false"/></Node>""");
        var field = root.Below<TextField>()!;
        game.Tap("Name");
        // The emoji takes two UTF-16 units and only one is free under the limit of 4, so it is
        // refused whole rather than cut into half a pair.
        Input.Type("abc🙂");
        Assert.Equal("abc", field.Text);

        // The veil now covers a field that still had the focus, so the key and the letter that
        // follow must not reach it.
        root.At("Veil").Active = true;
        game.Key("Backspace");
        Input.Type("d");
        Assert.Equal("abc", field.Text);
        Assert.False(Input.WantsText);
    });

    [Fact]
    public void An_hour_s_timer_counts_the_time_in_the_background_and_a_time_limit_does_not() => Play.Engine(game =>
    {
        List<string> rung = [];
        VideZozadazor.TimersManager.SetTimer(3600, () => rung.Add("hour"));
        Clock.After(30, () => rung.Add("limit"));
        game.Pause();
        // Of the hour, 5 seconds remain after this: nothing may ring in the next 4 seconds, and
        // the hour rings within the 2 after that. The limit of 30 seconds must not count the 3595,
        // nor may the timer that is set after the return.
        Clock.Shift(TimeSpan.FromSeconds(3595));
        game.Resume();
        VideZozadazor.TimersManager.SetTimer(20, () => rung.Add("set afterwards"));
        game.Run(4);
        Assert.Empty(rung);
        game.Run(2);
        Assert.Equal(["hour"], rung);
    });

    /// <summary>
    /// Mayfly stands before Witness and removes itself while the node's components are being woken,
    /// which must not make the engine skip the next one.
    /// </summary>
    [Fact]
    public void A_component_that_removes_itself_on_waking_keeps_no_other_asleep() => Play.Engine(game =>
        Assert.Contains("created", Sketch.Make("""<Node class="Mayfly Witness"/>""").Get<Witness>()!.Heard));

    [Fact]
    public void A_copy_s_stacks_and_maps_keep_their_order_and_point_into_the_copy() => Play.Engine(game =>
    {
        var root = Sketch.Make("""<Hoarder><Node name="A"/><Node name="B"/></Hoarder>""");
        var hoarder = root.Get<Hoarder>()!;
        hoarder.Pile.Push(root.At("A"));
        hoarder.Pile.Push(root.At("B"));
        hoarder.Map[1] = root.At("A");

        var copy = root.Copy(null);
        // A stack lists its last item first, so B comes before A. Refilling a copy in that order
        // without care would turn the pile upside down.
        Assert.Equal([copy.At("B"), copy.At("A")], copy.Get<Hoarder>()!.Pile);
        Assert.Same(copy.At("A"), copy.Get<Hoarder>()!.Map[1]);
        Assert.Same(root.At("A"), hoarder.Map[1]);
    });

    [Fact]
    public void A_film_says_when_it_is_ready_loops_and_pauses_and_a_bad_one_keeps_nobody_waiting() => Play.Engine(game =>
    {
        var film = Sketch.Make("<Film/>").Get<Film>()!;
        int ready = 0;
        // Adds 100 if no picture is there yet, so a total of 1 proves both that Ready came once
        // and that Art was set by then.
        film.Ready += () => ready += film.Art is null ? 100 : 1;
        film.Source = "sample.film";
        film.Play();
        HashSet<Art?> seen = [];
        for (int frame = 0; frame < 180; frame++)
        {
            game.Step();
            seen.Add(film.Art);
        }
        Assert.Equal(1, ready);
        // The set counts a picture once however often the film comes round, so the number stays
        // bounded while it loops.
        Assert.InRange(seen.Count, 30, 40);

        film.Pause();
        game.Run(0.1);
        var still = film.Art;
        game.Run(1);
        Assert.Same(still, film.Art);

        byte[] whole = Catalog.Bytes("sample.film")!;
        // Keeps the first 12 bytes and fills the rest with 0xFF, so the file begins like a film
        // and then makes no sense.
        byte[] garbled = [.. whole[..12], .. Enumerable.Repeat((byte)0xFF, 64)];
        foreach (byte[] bytes in new[] { [], whole[..20], whole[..400], garbled })
        {
            // The lengths 0, 20, 400 and 76 differ, so each file gets a path of its own and each
            // Source is a new one.
            string path = Path.Combine(Store.Folder, $"{bytes.Length}.film");
            File.WriteAllBytes(path, bytes);
            ready = 0;
            film.Source = path;
            game.Run(0.1);
            // A film that cannot be played must still report Ready, or whoever waits for it would
            // wait forever.
            Assert.Equal(1, ready);
        }
    });
}

public sealed class Mayfly : Component
{
    protected override void WhenCreated() => Remove();
}

public sealed class Hoarder : Component
{
    public readonly Stack<Node> Pile = [];
    public readonly Dictionary<int, Node> Map = [];
}
