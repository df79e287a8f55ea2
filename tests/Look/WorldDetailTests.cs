/*
 * Checks the small details painted onto the world pictures in two ways. The first test works on
 * layout alone and compares the box of each detail with the home page and the controls in front of
 * it. The second draws a picture with and without its details and looks at which pixels differ.
 */
using System.Numerics;
using SkiaSharp;

namespace Tovel.Tests;

public class WorldDetailTests
{
    [Fact]
    public void Every_world_has_details_where_home_leaves_room() => Play.Engine(_ =>
    {
        var home = Template.Find("HomePage")!.MakeOffStage();
        string[] inFront = ["Header", "Btn_World", "Entrances/Left", "Entrances/Right", "Btn_Pet", "LevelBox", "Play"];
        foreach (var world in Json.Read<ClassicWorldContainer>(Catalog.Text("WorldAndroidA.txt"))!.dataList)
        {
            Assert.True(Detail.Of(world.HomeImage).Count() >= 2, $"{world.Name} needs two details");
            foreach (var detail in Detail.Of(world.HomeImage))
            {
                // Details are measured from the top of the picture and layout from the bottom,
                // hence the height minus Y.
                var box = Box.Around(home.LayoutBox.Corner + new Vector2(detail.Middle.X, Screen.Height - detail.Middle.Y), detail.Size);
                Assert.True(home.LayoutBox.Contains(box), $"line {detail.Line} leaves the picture");
                Assert.All(inFront, name => Assert.False(home.At(name).LayoutBox.Overlaps(box), $"line {detail.Line} lies under {name}"));
            }
        }
    });

    [Theory]
    [InlineData("worlds/orchard@day", "")]
    [InlineData("worlds/harbour@morning", "")]
    [InlineData("worlds/harbour@morning", "skin-2")]
    public void Details_are_drawn_at_their_places_in_any_light(string picture, string light) => Play.Engine(new[] { picture, light }, (game, given) =>
    {
        Screen.Resize(540, 960);
        var backdrop = Sketch.Make("""<Backdrop/>""").Get<Backdrop>()!;
        string[] halves = given[0].Split('@');
        // An empty light stands for the picture's own, the part after the @.
        backdrop.Light = given[1] is "" ? halves[1] : given[1];
        // The name without its @ part brings the bare picture, so that any difference comes from
        // the details.
        using var plain = Shot(halves[0]);
        using var own = Shot(given[0]);

        // Differences of up to 4 in green are ignored. Points are doubled because the screen is
        // drawn at half size: at a width of 540, pixel 5403 is column 3 of row 10 and becomes (6,
        // 20).
        var changed = own.Pixels.Zip(plain.Pixels).Index().Where(pixel => Math.Abs(pixel.Item.First.Green - pixel.Item.Second.Green) > 4)
            .Select(pixel => 2 * new Vector2(pixel.Index % own.Width, pixel.Index / own.Width)).ToList();
        var places = Detail.Of(given[0]).Select(detail => Box.Around(detail.Middle, detail.Size).Grow(2)).ToList();
        Assert.All(places, place => Assert.True(changed.Count(point => place.Contains(point)) > 100));
        Assert.DoesNotContain(changed, point => !places.Exists(place => place.Contains(point)));

        SKBitmap Shot(string name)
        {
            backdrop.Art = Art.Named(name);
            // The new picture has to be drawn once before the snapshot can show it.
            game.Step();
            using var image = Painter.Snapshot();
            return SKBitmap.FromImage(image);
        }
    });
}
