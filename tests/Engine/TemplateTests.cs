/*
 * Checks that mistakes in templates are found and well reported, and that the shipped templates
 * and the game's source agree. The first test feeds small faulty sketches to Check and Make. The
 * other two go over the real templates, and over the source text by regular expression, and gather
 * all they find before failing, so one run shows the whole list.
 */
using System.Text.RegularExpressions;

namespace Tovel.Tests;

public class TemplateTests
{
    [Fact]
    public void A_mistake_is_told_with_its_file_and_line() => Play.Engine(game =>
    {
        (string Line, string Told)[] cases =
        [
            ("<Cardd/>", "Cardd"),
            ("<Card radios='3'/>", "radios"),
            ("<Card radius='round'/>", "round"),
            ("<Card at='middle'/>", "middle"),
            ("<Card hue='mauve'/>", "mauve"),
            ("<Card motion='wobble'/>", "wobble"),
            ("<Picture art='no-such-thing'/>", "no-such-thing"),
            ("<PillButton click='Nowhere'/>", "Nowhere"),
            ("<Witness caption='Nobody'/>", "Nobody"),
            ("<NeedsATitle/>", "Heading"),
            ("<Use template='Unwritten'/>", "Unwritten"),
            ("<Clip name='a'><Track node='Lid' x='0:1'/></Clip>", "Lid"),
            ("<Card></Cart>", "Cart"),
        ];
        foreach (var (line, told) in cases)
        {
            // The faulty element stands on the third line of the sketch, hence ":3:". Single also
            // demands that one mistake is not reported twice or followed by others.
            Assert.Matches($@"Sketch\w+\.xml:3: .*{told}", Assert.Single(Sketch.Of($"<Node>\n<Node/>\n{line}\n</Node>").Check()));
        }

        // Make goes on where Check complains: a misspelt element still yields a Panel, and unknown
        // art still yields some picture.
        Assert.NotNull(Sketch.Make("<Cardd/>").Get<Panel>());
        Assert.NotNull(Sketch.Make("<Picture art='no-such-thing'/>").Get<Picture>()!.Art);
        // The two Make calls above account for both errors, which leaves none for the thirteen
        // Check calls.
        Assert.Equal(2, game.Errors().Count);
    });

    [Fact]
    public void Every_template_that_ships_is_sound() => Play.Engine(game =>
    {
        game.Start();
        // Distinct lists a mistake once when several templates report the same one.
        var mistakes = Template.AllNames.SelectMany(name => Template.Find(name)!.Check()).Distinct().ToList();
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    });

    [Fact]
    public void Every_template_picture_sound_and_node_that_the_code_names_exists() => Play.Engine(game =>
    {
        var later = Place.LinesOf(Catalog.PathOf("later.txt")!).Select(line => Path.GetFileNameWithoutExtension(line.Text)).ToHashSet();
        var nodes = Template.AllNames.SelectMany(name => Template.Find(name)!.MakeOffStage().Subtree()).Select(node => node.Name).ToHashSet();
        // Keeps later.txt honest: a name listed there that has a template by now is itself
        // reported.
        var missing = later.Where(name => Template.Find(name) is not null).Select(name => $"{name} exists, but stands in later.txt").ToList();
        foreach (string path in Directory.GetFiles(Path.Combine(Assets.Folder, "../src/Game"), "*.cs", SearchOption.AllDirectories))
        {
            foreach (var (line, place) in Place.LinesOf(Path.GetFullPath(path)).Where(line => !line.Text.StartsWith("//")))
            {
                // Takes whole literals such as "Box.prefab" and skips those right after $ or +,
                // since a part of a name cannot be looked up. The node paths below are split at
                // '/', so "Box1/Opened" asks that both names exist somewhere, not that one lies
                // below the other.
                var files = Regex.Matches(line, @"(?<![$+] ?)""(\w[\w/-]*\.(?:prefab|png|wav|ogg|mp3))""").Select(match => match.Groups[1].Value)
                    .Where(name => !Catalog.Exists(name) && !later.Contains(Path.GetFileNameWithoutExtension(name)));
                // A node that is only looked for to be taken away need not exist.
                var children = Regex.Matches(line, @"(?<!Stage)\.(?:At|Find|Search)\(""([^""{]+)""\)(?!\?\.Destroy)")
                    .SelectMany(match => match.Groups[1].Value.Split('/'))
                    .Where(name => !nodes.Contains(name));
                missing.AddRange(files.Concat(children).Select(name => $"{place}: {name}"));
            }
        }
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    });
}
