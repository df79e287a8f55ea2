/*
 * Opens guides by name on a plain two-word board and checks that each points at its target,
 * reports its end once and leaves the board usable. The targets, callbacks and extra arguments go
 * in through the parameter objects that the opener would pass. A counter raised in the close
 * callback shows how often a guide has ended, and the order of the targets and the reach of the
 * keys show whether the board is free again.
 */
using System.Numerics;
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>The guides that no level of the main line opens.</summary>
public class GuideTests
{
    static void AssertPointsAt(Node arrow, Node target)
    {
        // The arrow's tip lies along its own negative Y axis. Turning that point into layout space
        // takes in each rotation and scale above it.
        var tip = Vector2.Normalize(arrow.ToLayout(new Vector2(0, -1)) - arrow.LayoutPosition);
        var way = target.LayoutBox.Middle - arrow.LayoutPosition;
        // The product of two unit vectors is the cosine of the angle between them, so 0.99 allows
        // about 8 degrees. The upper bound leaves room for rounding.
        Assert.InRange(Vector2.Dot(tip, Vector2.Normalize(way)), 0.99, 1.01);
        Assert.InRange(way.Length(), 60, 200);
    }

    [Theory, InlineData("QuesChangeGui"), InlineData("TwoArrowGuide")]
    public void Two_arrows_point_at_two_things_and_leave_them_as_they_were(string name) => Play.Game(name, (game, name) =>
    {
        game.OpenBoard("SWAN HONEY");
        var (left, right) = (game.Find("Btn_Prev/Face"), game.Find("Btn_Next/Face"));
        var param = new TwoArrowGuideParam(new UILayerTarget(left), new UILayerTarget(right), null, null, null);
        var guide = game.Open(name, param, left.WorldPosition, right.WorldPosition);
        AssertPointsAt(guide.Node.At("Arrow"), left);
        AssertPointsAt(guide.Node.At("Arrow2"), right);
        game.Key("Enter");
        game.Run(0.5);
        // Raising a target gives it an Order, so null shows that both buttons are back in their
        // usual place.
        Assert.True(UIManager.isEmpty() && left.Order == null && right.Order == null);
    });

    [Theory, InlineData(true), InlineData(false)]
    public void The_elite_guide_ignores_its_first_second_and_then_ends_at_any_touch(bool byKey) => Play.Game(byKey, (game, byKey) =>
    {
        game.OpenBoard("SWAN HONEY");
        int closed = 0;
        game.Open("EliteGui4", new GuideParam(null, null, () => closed++, null));
        // The first touch, right after opening, must be ignored, and the second, 0.6 seconds
        // later, must close the guide once.
        foreach (int expected in new[] { 0, 1 })
        {
            if (byKey)
                game.Key("Enter");
            else
                game.Tap("0,500");
            game.Run(0.6);
            Assert.Equal(expected, closed);
        }
    });

    [Fact]
    public void The_ticket_present_pays_once() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        int before = Player.EliteTicket.Value;
        game.Open("CrossTovelGuiDialog");
        // The second Enter and the Escape arrive while the dialog is on its way out and must not
        // add another ten tickets.
        game.Keystrokes("Enter Enter Escape");
        game.Run(1);
        Assert.Equal(before + 10, Player.EliteTicket.Value);
        Assert.True(UIManager.isEmpty());
    });

    [Fact]
    public void The_other_guides_end_by_their_own_rules() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        var process = DataManager.ProcessData;
        var microphone = new Node("Microphone", Pet.Node).Add<LongPressButton>();
        // Switched on beforehand, so that the last assertion can tell that TitleGui4 cleared it.
        process.showTitleGuide = true;
        // Pairs each guide with the one act that ends it. VoiceWordGui2 waits for a press of the
        // microphone button it is given, VoiceWordGui3 for the flag in the process data.
        foreach (var (name, end) in new (string, Action)[]
        {
            ("TriviaGuiDialog", () => game.Tap("GotBtn")),
            ("GuideNewLevelBox", () => game.Tap("GotBtn")),
            ("TitleGui4", () => game.Tap("GotBtn")),
            ("VoiceWordGui1", () => game.Tap("GotBtn")),
            ("VoiceWordGui2", () => ((IPressed)microphone).Pressed(default)),
            ("VoiceWordGui3", () => process.voiceMicPressDown = true),
        })
        {
            int closed = 0;
            var param = new GuideParam(new UILayerTarget(Cell(0, 1).Node), null, () => closed++, null);
            game.Open(name, name == "VoiceWordGui2" ? [param, microphone] : [param]);
            // Escape is no way out of these guides, so the counter has to stay at 0 until the
            // guide's own act.
            game.Escape();
            Assert.Equal(0, closed);
            end();
            game.Run(0.6);
            Assert.True(closed == 1 && Keys.IsInReach, $"{name} told its opener {closed} times: {game.See()}");
        }
        Assert.False(process.showTitleGuide);
    });
}
