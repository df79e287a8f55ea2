/*
 * Tries out small components on nodes that Sketch builds from a few lines of XML. The tests set a
 * part going, run the game for a chosen time and read the state of its nodes; the gradient test
 * reads pixels of the drawn picture instead. Layout positions count from the middle of the screen
 * with y upwards, so a pointer at the default position lies on a node that has no offset.
 */
namespace Tovel.Tests;

public class SmallPartTests
{
    [Fact]
    public void A_flying_thing_calls_back_at_its_target_and_rests_there_for_a_second() => Play.Game(game =>
    {
        var thing = Sketch.Make("""<Node x="200" scale="2"><Picture name="Thing" y="100" art="gift"/></Node>""").At("Thing");
        Vector2? landed = null;
        FlyMgr.FlyTo(thing, new(1, -2), new(0.5f), 0.5f, () => landed = thing.WorldPosition);
        // The parent's x of 200 and scale of 2 put a y of 100 at (200, 200), and the call must not
        // make the thing jump from there.
        Assert.Equal((new Vector2(200, 200), new Vector2(2)), (thing.LayoutPosition, thing.TotalScale));
        // The flight takes 0.5 seconds and the rest one more, so the thing is still there at 1.4
        // and gone at 1.6.
        game.Run(1.4);
        Assert.Equal((new Vector2(1, -2), new Vector2(0.5f), false), (landed, thing.Scale, thing.Gone));
        game.Run(0.2);
        Assert.True(thing.Gone);
    });

    [Fact]
    public void Burst_coins_are_drawn_to_their_target_at_every_flight() => Play.Engine(game =>
    {
        var root = Sketch.Make("""<Node><Burst name="Coins" class="CoinsEffect" life="2" auto="false"/><Node name="Goal" x="400" y="800"/></Node>""");
        float Farthest()
        {
            float farthest = 0;
            // Steer hands over the places of the particles and takes back new ones; returning the
            // same place makes this a mere measurement. Without particles the result stays 0.
            root.Below<Particles>()!.Steer(place =>
            {
                farthest = Math.Max(farthest, Vector2.Distance(place, new(400, 800)));
                return place;
            });
            return farthest;
        }
        // The second round shows that a used burst starts afresh. A round runs 2.75 seconds,
        // longer than the life of 2, so the first has run out by then.
        for (int flight = 0; flight < 2; flight++)
        {
            root.Below<CoinsEffect>()!.Fly(root.At("Goal"));
            game.Run(0.45);
            // The burst stands about 894 from the goal, so a coin beyond 600 has not been drawn in
            // yet.
            Assert.True(Farthest() > 600, "they burst first");
            game.Run(1.3);
            // The lower bound is above 0 because 0 would mean that there were no coins to measure,
            // not that they had arrived.
            Assert.InRange(Farthest(), 0.001, 10);
            game.Run(1);
        }
    });

    [Fact]
    public void A_flying_word_runs_together_and_calls_back_once() => Play.Engine(game =>
    {
        var word = Sketch.Make("""
            <FlyText textcell="singlecoinFly"><Node name="CircleEffect"/><Panel name="BackgroundImage"/><Row name="Content"/></FlyText>
            """).Get<FlyText>()!;
        word.textcell = Sketch.Of("<Heading size='60'/>");
        List<string> heard = [];
        word.SetWord("TEA", 300);
        word.DoGoCenter(() => heard.Add("act"), () => heard.Add("arrived"));
        game.Run(0.9);
        var letters = word.content.Node.Children;
        // The three letters stand 84 apart around the middle until they run together; 0.6 seconds
        // later they share x 0 and have faded out.
        Assert.Equal([-84, 0, 84], letters.Select(letter => letter.LocalPosition.X));
        Assert.Empty(heard);
        game.Run(0.6);
        Assert.All(letters, letter => Assert.Equal((0, 0), (letter.LocalPosition.X, letter.Alpha)));
        // Sorted, because the test asks that both calls come once, not which of them comes first.
        Assert.Equal(["act", "arrived"], heard.Order());
    });

    [Fact]
    public void A_link_answers_on_each_of_its_lines_and_nowhere_else() => Play.Engine(game =>
    {
        var root = Sketch.Make("""
            <Witness><Body class="LinkImageText" size="330 300" minSize="42" onHrefClick="Note"><![CDATA[
              Pay <quad name=coin size=40 width=1 /> or <a href=rules>read all of the rules</a>]]></Body></Witness>
            """);
        game.Step();
        var label = root.Below<Label>()!;
        // The tags must be gone from PlainText, since its indices are used below to find the
        // character boxes.
        Assert.DoesNotContain("<", label.PlainText);
        Vector2 At(string word) => label.Node.ToLayout(label.CharacterBox(label.PlainText.IndexOf(word)).Middle);
        // The test needs a link that wraps: the narrow box puts its first and last words on
        // different lines.
        Assert.NotEqual(At("read").Y, At("rules").Y);
        foreach (string word in new[] { "Pay", "read", "rules" }) game.Tap($"{At(word).X},{At(word).Y}");
        // Three taps add just two entries after the first three, so Pay, which lies outside the
        // link, stays silent.
        Assert.Equal(["rules", "rules"], root.Get<Witness>()!.Heard[3..]);
    });

    [Fact]
    public void The_gate_follows_the_pointer_and_rests_when_it_has_gone_or_the_button_is_off() => Play.Engine(game =>
    {
        // The clips hold different turns, so root.Turn tells which one is playing: 0 for Normal, 1
        // for Highlighted, 2 for Pressed.
        var root = Sketch.Make("""
            <Button class="UIButtonAnimatorGate" still="true">
              <Clip name="Normal"><Track turn="0:0"/></Clip>
              <Clip name="Highlighted"><Track turn="0:1"/></Clip>
              <Clip name="Pressed"><Track turn="0:2"/></Clip>
            </Button>
            """);
        (float, bool) After(Action step)
        {
            step();
            game.Run(0.1);
            return (root.Turn, root.Get<UIButtonAnimatorGate>()!.active);
        }
        Assert.Equal((1, true), After(() => Input.MovePointer(default)));
        Assert.Equal((2, true), After(() => Input.PressPointer(default)));
        // A press holds while the pointer is dragged off the button; the release out there brings
        // Normal back.
        Assert.Equal((2, true), After(() => Input.MovePointer(new(400))));
        Assert.Equal((0, false), After(() => Input.ReleasePointer(new(400))));
        Assert.Equal((1, true), After(() => Input.MovePointer(default)));
        // The pointer still lies on the button here, so switching the button off must win over the
        // highlight.
        Assert.Equal((0, false), After(() => root.Get<Button>()!.Interactive = false));
    });

    [Fact]
    public void Texts_and_clocks_fill_their_labels() => Play.Game(game =>
    {
        (string Component, double Seconds, string Text)[] cases =
        [
            ("class='LocalizeText' languageKey='Level {0}' value='5'", 0.1, "Level 5"),
            ("class='LocalizeText' languageKey='Level {0}'", 0.1, "Level {0}"),
            ("class='TimerText' timeValue='3725' showHour='true'", 2, "01:02:05"),
            ("class='TimerText' timeValue='3725' runOnStart='true'", 2.1, "02:07"),
            ("class='TimerText' timeValue='2' countUp='false' runOnStart='true'", 5, "00:00"),
        ];
        // 3725 seconds are 1 hour, 2 minutes and 5 seconds. Without showHour the hour is dropped
        // and not added to the minutes, so two seconds later the label reads 02:07. The clock
        // without runOnStart stands still, and the countdown from 2 stops at zero though the game
        // runs for 5 seconds.
        foreach (var (component, seconds, text) in cases)
        {
            var label = Sketch.Make($"<Body {component}/>").Get<Label>()!;
            game.Run(seconds);
            Assert.Equal(text, label.Text);
        }
    });

    [Fact]
    public void Gradients_run_both_ways_and_glass_covers_only_its_own_rectangle() => Play.Engine(game =>
    {
        Sketch.Make("""
            <Node at="fill">
              <Panel at="fill" fill="#00FF00"/>
              <Panel y="600" size="400" class="Gradient" topColor="#FF0000" bottomColor="#0000FF"/>
              <Panel y="0" size="400" class="NewGradient" topColor="#FF0000" bottomColor="#0000FF" _Horizontal="true"/>
              <GlassImage y="-600" size="400" hui="0.6"/>
            </Node>
            """);
        game.Step();
        using var picture = SkiaSharp.SKBitmap.FromImage(Painter.Snapshot());
        // Turns a place counted from the middle with y upwards into a pixel counted from the top
        // left: (0, 790) becomes (540, 170).
        SkiaSharp.SKColor At(int x, int y) => picture.GetPixel(540 + x, 960 - y);
        // The samples lie 10 inside the edges of the panels, which reach 200 from their middles.
        // The horizontal gradient has its topColor on the right.
        Assert.All(new[] { At(0, 790), At(190, 0) }, colour => Assert.True(colour.Red > 230));
        Assert.All(new[] { At(0, 410), At(-190, 0) }, colour => Assert.True(colour.Blue > 230));
        // The green behind has no blue in it, so blue can only come from the glass; an x of 300
        // lies outside its half width of 200.
        Assert.Equal((true, 0), (At(0, -600).Blue > 50, At(300, -600).Blue));
        Assert.Equal((true, false), (Input.HitTest(new(0, -600)) is not null, Input.HitTest(new(300, -600)) is not null));
    });
}
