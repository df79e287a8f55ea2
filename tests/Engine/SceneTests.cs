/*
 * Follows nodes and components from creation to destruction, and checks copies, coordinates,
 * routines, tweens, sequences and animation clips. Witness serves as the recorder: its Heard list
 * collects life-cycle notes and calls from markup, so the order of events can be compared as a
 * list. Game time moves only when a test steps or runs the game, which lets a test look at the
 * state between a request and its effect in the next frame.
 */
using System.Collections;

namespace Tovel.Tests;

public class SceneTests
{
    [Fact]
    public void A_component_lives_its_moments_in_order_and_a_faulty_one_stops_no_other() => Play.Engine(game =>
    {
        var root = Sketch.Make("""<Node><Witness fails="true"/><Witness name="Late" active="false"/></Node>""");
        var late = root.At("Late").Get<Witness>()!;
        // An inactive node has its component already, but that component is not told of its
        // creation until the node becomes active.
        Assert.Empty(late.Heard);

        late.Node.Active = true;
        game.Step();
        Assert.Contains("a faulty component", Assert.Single(game.Errors()));

        root.Destroy();
        // Destroying takes effect at once for Exists and Find, while the notes disabled and
        // destroyed follow only in the next step.
        Assert.False(late.Exists());
        Assert.Null(Stage.Find("Late"));
        Assert.Equal(["created", "enabled", "started"], late.Heard);
        game.Step();
        Assert.Equal(["created", "enabled", "started", "disabled", "destroyed"], late.Heard);
    });

    [Fact]
    public void A_copy_points_to_its_own_parts_and_calls_its_own_methods() => Play.Engine(game =>
    {
        var original = Sketch.Make("""
            <Witness others="Go, -"><Label name="Caption">A</Label><PillButton name="Go" click="Note(go)"/></Witness>
            """);
        // Only listeners that come from the markup belong in a copy. If this one were carried
        // over, pressing the copy's button would run into the exception.
        original.At("Go").Get<Button>()!.Click.Add(() => throw new InvalidOperationException("a listener of the original"));
        var copy = original.Copy(null);
        var witness = copy.Get<Witness>()!;

        Assert.Same(copy.At("Caption"), witness.Caption!.Node);
        // The "-" in the markup stands for an empty place, which the copy must keep as null.
        Assert.Equal([copy.At("Go"), null!], witness.Others);
        Assert.True(copy.At("Go").Get<Button>()!.Press());
        Assert.Contains("go", witness.Heard);
        Assert.DoesNotContain("go", original.Get<Witness>()!.Heard);
    });

    [Theory, InlineData(540, 960), InlineData(1280, 720), InlineData(400, 1000)]
    public void Points_convert_both_ways_in_a_window_of_any_shape(int wide, int high) => Play.Engine((wide, high), (game, size) =>
    {
        Screen.Resize(size.wide, size.high);
        var root = Sketch.Make("""
            <Node at="fill"><Node name="Turned" box="100 200 400 300" turn="30" scale="2"/><Node name="Guest" at="bottom-left" x="12" y="34"/></Node>
            """);
        var guest = root.At("Guest");
        // The layout's corner is at (-540, -960) whatever the window, so 12 and 34 inwards give
        // (-528, -926).
        Assert.Equal(new Vector2(-528, -926), guest.LayoutPosition);

        guest.MoveTo(root.At("Turned"), keepPlace: true);
        // The new parent is turned by 30 and scaled by 2, yet the guest must keep its place and
        // size. One world unit is 192 layout units.
        Assert.True(Vector2.Distance(new(-528, -926), guest.WorldPosition * 192) < 0.01f);
        Assert.Equal(Vector2.One, guest.TotalScale);
        Assert.True(Vector2.Distance(new(7, -9), Screen.ToLayout(Screen.ToPixel(new(7, -9)))) < 0.01f);
        Assert.True(Screen.Visible.Grow(0.01f).Contains(Screen.Layout));
    });

    [Fact]
    public void Routines_and_tweens_end_with_their_owner() => Play.Engine(game =>
    {
        var witness = new Node("Owner").Add<Witness>();
        witness.Heard.Clear();
        witness.StartRoutine(Steps(witness));
        game.Run(0.5);
        // StartRoutine runs up to the first wait at once, so "first" comes before "started". The
        // inner wait is one frame short of 0.5 seconds, so "inner" still falls within this run.
        Assert.Equal(["first", "started", "inner"], witness.Heard);

        // Hiding the node ends the routine for good: although the node is shown again and runs on
        // past the 0.2 seconds, "too late" is never noted.
        witness.Node.Active = false;
        Assert.False(witness.After(0, () => witness.Note("while hidden")).Running);
        witness.Node.Active = true;
        var tween = witness.Node.TweenAlpha(0, 1).Then(() => witness.Note("faded")).Finally(() => witness.Note("over"));
        game.Run(0.5);
        witness.Node.Destroy();
        // The task has to finish even though the tween was cut off halfway, or this would not
        // return. Then is skipped in that case, but Finally still runs, before the owner's own
        // last notes.
        game.Await(tween.AsTask());
        Assert.Equal(["first", "started", "inner", "disabled", "enabled", "over", "disabled", "destroyed"], witness.Heard);

        static IEnumerator Steps(Witness witness)
        {
            witness.Note("first");
            yield return Inner();
            witness.Note("inner");
            yield return Wait.Seconds(0.2f);
            witness.Note("too late");
        }

        static IEnumerator Inner()
        {
            yield return Wait.Seconds(0.5f - Driver.FrameSeconds);
        }
    });

    [Fact]
    public void A_sequence_that_is_completed_early_does_all_its_steps_once_and_in_order() => Play.Engine(game =>
    {
        var node = new Node("Flyer");
        var steps = new List<string>();
        // Call sits after the first tween, at one second, while CallAt counts from the start of
        // the sequence and so comes first although it was added later.
        var sequence = new Sequence(node)
            .Append(node.TweenOffset(new(100, 0), 1).Ease(Curve.Linear)).Call(() => steps.Add($"at {node.Offset.X}"))
            .Append(node.TweenOffset(new(100, 50), 1)).CallAt(0.25f, () => steps.Add("early"))
            .Then(() => steps.Add("end"));
        game.Run(0.5);
        Assert.Equal(50, node.Offset.X, 0.1);

        // Completing must carry the node to the end of each tween before the call behind it, so
        // that Call reads 100 and not 50. Running on for two seconds would reveal a step done
        // twice.
        sequence.Kill(complete: true);
        game.Run(2);
        Assert.Equal(["early", "at 100", "end"], steps);
        Assert.Equal(new Vector2(100, 50), node.Offset);
    });

    [Fact]
    public void A_clip_calls_its_events_and_goes_on_to_the_next() => Play.Engine(game =>
    {
        var root = Sketch.Make("""
            <Witness><Node name="Lid"/>
              <Clip name="open" next="rest"><Track node="Lid" y="0:0 0.2:40"/><Event at="0" call="Note(begun)"/><Event at="0.2" call="Note(open)"/></Clip>
              <Clip name="rest" loop="true" time="1"/>
            </Witness>
            """);
        var animator = root.Get<Animator>()!;
        // An unknown name must not throw or keep the next clip from playing.
        animator.Play("no such clip");
        animator.Play("open");
        game.Run(3);
        // The sort is stable and only moves the two clip events to the back, so it does not matter
        // how they fall between the life-cycle notes, while their own order is still checked.
        Assert.Equal(["created", "enabled", "started", "begun", "open"], root.Get<Witness>()!.Heard.OrderBy(heard => heard is "begun" or "open"));
        // The clip rest has no track for the lid, so the 40 reached by open stays.
        Assert.Equal(("rest", 40), (animator.Current, root.At("Lid").Nudge.Y));
        // A looping clip without tracks must not count as movement, or the stage would never come
        // to rest.
        Assert.False(Stage.Moving);
    });
}
