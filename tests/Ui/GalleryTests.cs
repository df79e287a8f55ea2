/*
 * Holds the gallery to completeness from two sides. The first test compares shared names and
 * component types with the gallery's XML pages, and the second scrolls through the picture shelf
 * of the running game. A shared style, an exported component or a picture that gets no place in
 * the gallery fails here.
 */
using System.Xml.Linq;

namespace Tovel.Tests;

public class GalleryTests
{
    [Fact]
    public void The_gallery_shows_every_shared_style_motion_and_engine_component() => Play.Engine(game =>
    {
        string[] pages = Directory.GetFiles(Path.Combine(Assets.Folder, "windows", "gallery"), "*.xml");
        var written = pages.SelectMany(page => XElement.Load(page).DescendantsAndSelf()).ToList();
        var used = written.Select(element => element.Name.LocalName)
            .Concat(written.SelectMany(element => element.Attribute("motion")?.Value.Split(' ') ?? []))
            // Worn by every Window, Figure and Spinner.
            .Concat(["dialog", "figure", "spin"]);
        var shared = new[] { "text", "surfaces", "buttons", "effects", "motions" }
            .SelectMany(file => XElement.Load(Path.Combine(Assets.Folder, "styles", file + ".xml")).Elements())
            .Where(element => element.Name.LocalName is "Style" or "Motion").Select(element => element.Attribute("name")!.Value);
        // Except leaves the shared names that no page uses as an element name or in a motion
        // attribute.
        Assert.Empty(shared.Except(used));

        var parts = pages.SelectMany(page => Template.FromFile(page).MakeOffStage().AllBelow<Component>()).ToList();
        // A part also stands for its base classes, since IsInstanceOfType accepts derived types.
        Assert.DoesNotContain(typeof(Node).Assembly.GetExportedTypes(),
            type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !parts.Exists(type.IsInstanceOfType));
    });

    [Fact]
    public void Every_picture_lies_on_the_gallery_s_shelf() => Play.Game(game =>
    {
        game.EmptyScreen();
        var shelf = game.Open("Gallery").Node.Below<PictureShelf>()!.Node;
        var view = shelf.Get<ScrollView>()!;
        HashSet<string> seen = [];
        // Goes on by one view at a time and stops the last step at the end: a range of 250 and a
        // view of 100 give 0, 100, 200 and 250.
        for (float position = 0; position < view.Range + view.ViewLength; position += view.ViewLength)
        {
            view.Position = Math.Min(position, view.Range);
            game.Step();
            seen.UnionWith(shelf.AllBelow<Picture>(hiddenToo: false).Select(picture => picture.Art!.Name));
        }
        Assert.Equal(Art.AllNames.Order(), seen.Order());
        game.Escape();
        Assert.True(UIManager.isEmpty());
    });
}
