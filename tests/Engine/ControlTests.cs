/*
 * Drives buttons, lists, toggles, text fields and labels as a player would, by taps, drags, keys
 * and typing. Each test builds a small scene from markup with Sketch.Make, acts through game or
 * Input, and then reads the control's state or the notes a Witness has heard. Positions depend on
 * layout, so frames have to run before a place on the screen is used. Texts and lists are checked
 * for what is shown as well as for what is stored.
 */
namespace Tovel.Tests;

public class ControlTests
{
    [Fact]
    public void A_veil_keeps_fingers_and_keys_from_all_but_its_hole_and_what_is_lifted() => Play.Engine(game =>
    {
        var root = Sketch.Make("""
            <Witness at="fill">
              <PillButton name="Under" y="400" click="Note(under)"/>
              <PillButton name="InHole" y="0" click="Note(hole)"/>
              <PillButton name="Lifted" y="-400" click="Note(lifted)" order="UI 1"/>
              <Veil hole="InHole"/>
            </Witness>
            """);
        var heard = root.Get<Witness>()!.Heard;
        game.Step();
        // Drops the notes of the component's own start, so that only clicks are compared.
        heard.Clear();
        foreach (string point in new[] { "0,400", "0,0", "0,-400" }) game.Tap(point);
        Assert.False(root.At("Under").Get<Button>()!.Press());
        foreach (string key in new[] { "Tab", "Enter", "Tab", "Enter", "Tab", "Enter" }) game.Key(key);
        // The taps give the first hole and lifted, as Under is covered. The three rounds of Tab
        // and Enter give hole, lifted and hole again, so focus passes over Under and wraps round.
        Assert.Equal(["hole", "lifted", "hole", "lifted", "hole"], heard);
    });

    [Fact]
    public void A_drag_over_a_button_scrolls_instead_of_clicking_and_only_rows_in_sight_exist() => Play.Engine(game =>
    {
        var root = Sketch.Make("""<Scroll class="RecyclingList" size="600 800" rowHeight="150"><Node name="Content" at="top"/></Scroll>""");
        var (view, list) = (root.Get<ScrollView>()!, root.Get<RecyclingList>()!);
        list.Row = Sketch.Of("""<PillButton class="Witness" click="Note(click)"/>""");
        list.Show(5000, (row, i) => row.Below<Label>()!.Text = $"Row {i}");

        game.Do("drag \"Row 4\" by:0,500 0.2");
        float letGo = view.Position;
        game.Idle();
        Assert.True(view.Position > letGo + 100, "it glides on");
        // The drag began on Row 4, so a click noted by any row would mean that the button took the
        // gesture.
        Assert.DoesNotContain(root.AllBelow<Witness>(), row => row.Heard.Contains("click"));

        // The huge target has to be held to the end of the list, or Row 4999 could not be tapped
        // next.
        view.ScrollTo(float.MaxValue, 0.3f);
        game.Idle();
        game.Tap("Row 4999");
        // A view 800 high shows 800 / 150 = 5.3 rows, so at least 6 are needed; the upper bound
        // proves that 5000 rows are not built.
        Assert.InRange(view.Content.Children.Count, 6, 12);

        // Pulls the list beyond its end, from where it must come back to rest exactly at Range.
        game.Do("drag \"Row 4999\" by:0,400 0.2");
        game.Idle();
        Assert.Equal(view.Range, view.Position, 0.1);
    });

    [Fact]
    public void Toggles_of_a_group_and_a_text_field_tell_what_changed() => Play.Engine(game =>
    {
        var root = Sketch.Make("""
            <Witness at="fill">
              <Switch name="One" y="300" group="g" on="true" changed="Flag"/>
              <Switch name="Two" y="150" group="g"/>
              <Field name="Name" maxLength="5" finished="Note"/>
            </Witness>
            """);
        game.Tap("Two");
        game.Tap("Two");
        game.Tap("Name");
        Input.Type("<b>Elsie");
        // Five characters fit, so the field holds "<b>El". Left puts the caret before the l,
        // Backspace removes the E, and Enter reports "<b>l".
        foreach (string key in new[] { "Left", "Backspace", "Enter" }) game.Key(key);

        Assert.True(root.At("Two").Get<Toggle>()!.On);
        // The first three notes belong to the component's start. One reports False once, when Two
        // takes over; the second tap on Two changes nothing, because a toggle that is on in its
        // group stays on.
        Assert.Equal(["flag False", "<b>l"], root.Get<Witness>()!.Heard[3..]);
        game.Expect("<b>l");
    });

    [Fact]
    public void A_text_field_sets_its_caret_and_selects_by_mouse_and_by_keys() => Play.Engine(game =>
    {
        var root = Sketch.Make("""<Node at="fill"><Field name="Name" multiline="true" size="720 300"/></Node>""");
        var field = root.Below<TextField>()!;
        field.Text = "red fox\nblue owl";
        game.Step();
        var label = field.Node.Search("Text")!.Get<Label>()!;
        // Gives a point just inside the left edge of a character, so that a tap there sets the
        // caret before it. The invariant culture keeps a decimal comma from being taken for the
        // comma between x and y.
        string Before(int character)
        {
            var box = label.CharacterBox(character);
            var point = label.Node.ToLayout(new(box.Left + 1, box.Middle.Y));
            return string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{point.X},{point.Y}");
        }

        (string Do, string Type, string Text)[] steps =
        [
            ("tap @4", "big ", "red big fox\nblue owl"),
            ("drag @4 @8", "", "red big fox\nblue owl"),
            ("key Control+X", "", "red fox\nblue owl"),
            ("key Up", "", "red fox\nblue owl"),
            ("key End", "!", "red fox\nblue owl!"),
            ("key Control+V", "", "red fox\nblue owl!big "),
            ("key Shift+Left", "", "red fox\nblue owl!big "),
            ("key Shift+Left", "t", "red fox\nblue owl!bit"),
            ("key Home", "", "red fox\nblue owl!bit"),
            ("key Down", "the ", "red fox\nthe blue owl!bit"),
            ("key Control+A", "", "red fox\nthe blue owl!bit"),
            ("key Left", "a ", "a red fox\nthe blue owl!bit"),
        ];
        // The steps build on each other: text, caret, selection and clipboard carry over.
        // Control+V, for instance, inserts the "big " cut earlier, and two Shift+Left then select
        // "g ", which the typed t replaces to leave "bit".
        foreach (var step in steps)
        {
            // The @ places are worked out only when their step runs, since earlier steps have
            // moved the letters.
            game.Do(System.Text.RegularExpressions.Regex.Replace(step.Do, "@(.)", place => Before(int.Parse(place.Groups[1].Value))));
            Input.Type(step.Type);
            Assert.Equal((step.Do, step.Text), (step.Do, field.Text));
        }

        game.Run(1);
        // Character 7 of "a red fox" is the o, so the double tap lands inside the word and must
        // select all of fox.
        string fox = Before(7);
        game.Do($"tap {fox}");
        game.Do($"tap {fox}");
        Assert.Single(field.Node.AllBelow<Panel>(hiddenToo: false), panel => panel.Node.Name == "Selection");
        game.Key("Delete");
        Assert.Equal("a red \nthe blue owl!bit", field.Text);
    });

    [Fact]
    public void A_text_stays_in_its_box_and_knows_its_words() => Play.Engine(game =>
    {
        var label = Sketch.Make("""<Body size="400 110"/>""").Get<Label>()!;
        foreach (string text in new[] { "Short", "A much longer clue that needs several lines and a smaller size to fit", new('W', 60), "one\ntwo\nthree" })
        {
            label.Text = text;
            var letters = Enumerable.Range(0, text.Length).Where(i => !char.IsWhiteSpace(text[i]));
            // White space is left out above, and one unit of overhang is allowed for each visible
            // letter.
            Assert.All(letters, i => Assert.True(label.Node.LocalBox.Grow(1).Contains(label.CharacterBox(i)), $"{text} at {i}"));
        }

        label.Text = "<u><color=\"#FF0000\">[Amend]</color></u> 1 < 2, <a href=x>see</a>";
        Assert.Equal("[Amend] 1 < 2, see", label.PlainText);
        // Characters are counted in PlainText, without the tags: 3 is the e of Amend and 16 the
        // first e of see. The brackets are not part of the word.
        Assert.Equal("Amend", label.WordAt(label.CharacterBox(3).Middle));
        Assert.Equal("x", label.LinkAt(label.CharacterBox(16).Middle));
        Assert.Null(label.WordAt(new(0, 500)));
    });
}
