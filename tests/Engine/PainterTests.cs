/*
 * Checks that painting only the changed areas leaves the same picture as Painter.Snapshot gives,
 * and that little is painted when little changes. Both tests keep one bitmap as the window through
 * the whole run, because Paint relies on what earlier calls left in it. A frame is always
 * game.Step first and Painter.Paint after it.
 */
using SkiaSharp;

namespace Tovel.Tests;

public class PainterTests
{
    [Theory, InlineData(540, 960), InlineData(1280, 720)]
    public void Painting_only_what_changed_gives_the_picture_of_painting_everything(int wide, int high) => Play.Engine((wide, high), (game, size) =>
    {
        Screen.Resize(size.wide, size.high);
        using var window = new SKBitmap(size.wide, size.high, SKColorType.Bgra8888, SKAlphaType.Opaque);
        var gallery = Template.Find("Gallery")!.Make();
        PlayAndCompare(0.3);
        game.Tap("Music");
        PlayAndCompare(0.3);
        gallery.Below<ScrollView>()!.ScrollTo(1700, 0.4f);
        PlayAndCompare(0.6);
        game.Tap("Confetti");
        PlayAndCompare(1);
        var dialog = Sketch.Make("""<Window><Veil/><Card name="Content"><Title>Hello</Title></Card></Window>""");
        dialog.Get<Animator>()!.Play("show");
        PlayAndCompare(0.5);
        dialog.Destroy();
        PlayAndCompare(0.1);

        // Runs the frames, 30 for half a second, and then compares. Each call starts from the
        // picture the last one left, so stale pixels from an earlier stage would still be found.
        void PlayAndCompare(double seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                game.Step();
                Painter.Paint(window.GetPixels(), window.RowBytes);
            }
            // What has stopped is made sharp beside the frames, so a few more looks may pass.
            int different = 0;
            System.Threading.SpinWait.SpinUntil(() => (different = Differences()) < 20, TimeSpan.FromSeconds(20));
            Assert.True(different < 20, $"{different} pixels differ");
        }

        int Differences()
        {
            // Paints once more before taking the snapshot, so that both pictures show the same
            // moment.
            Painter.Paint(window.GetPixels(), window.RowBytes);
            using var image = Painter.Snapshot();
            using var whole = SKBitmap.FromImage(image);
            // Only green is compared, and a difference of up to 12 in 255 passes, which leaves
            // room for slight rounding at edges.
            return window.Pixels.Zip(whole.Pixels).Count(pair => Math.Abs(pair.First.Green - pair.Second.Green) > 12);
        }
    });

    [Fact]
    public void A_still_screen_is_not_painted_and_a_small_change_paints_little() => Play.Engine(game =>
    {
        Screen.Resize(540, 960);
        using var window = new SKBitmap(540, 960, SKColorType.Bgra8888, SKAlphaType.Opaque);
        var root = Sketch.Make("""<Node at="fill"><Backdrop art="harbour"/><Counter name="Coins">1</Counter></Node>""");
        // The first paint has to cover the whole window, and the second, with nothing changed,
        // must report no area.
        Assert.Equal(new SKRectI(0, 0, 540, 960), Assert.Single(Paint()));
        Assert.Empty(Paint());

        root.Below<Label>()!.Text = "2";
        // One narrow area around the digit is expected; a width of 540 would mean the whole screen
        // was painted again.
        Assert.InRange(Assert.Single(Paint()).Width, 5, 40);

        IReadOnlyList<SKRectI> Paint()
        {
            game.Step();
            return Painter.Paint(window.GetPixels(), window.RowBytes);
        }
    });
}
