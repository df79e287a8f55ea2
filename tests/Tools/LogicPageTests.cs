/*
 * Tests the logic pages, in which each solved square's clue leads to another square. The real
 * pages must pass the checker, and the game must load them with the same names, squares and
 * answers. The checker itself is tested on one small sound page, which is written to a scratch
 * folder with a single piece of it spoilt in each case.
 */
extern alias content;

using content::Tovel.Content;

namespace Tovel.Tests;

/// <summary>The written logic pages, and the checker that proves them.</summary>
public sealed class LogicPageTests : IDisposable
{
    readonly string scratch = Directory.CreateTempSubdirectory("tovel-logic-").FullName;
    readonly LogicRules rules = new(Assets.Folder);

    public void Dispose() => Directory.Delete(scratch, recursive: true);

    [Fact]
    public void Every_page_can_be_solved() => Assert.Empty(rules.Faults(LogicPage.ReadAll(Assets.Folder)));

    [Fact]
    public void The_game_finds_every_page() => Play.Game(game =>
    {
        var pages = LogicPage.ReadAll(Assets.Folder);
        // Pages 1 to 30 are the ordinary ones, and 10000241 to 10000280 belong to activities. The
        // number decides below which loader is asked.
        Assert.Equal([.. Enumerable.Range(1, 30), .. Enumerable.Range(10000241, 40)], pages.Select(page => page.Id));
        foreach (var page in pages)
        {
            var level = game.Await(page.Id > 30 ? Zumbrile.LevelMgr.LoadActivityLevel(page.Id) : Zumbrile.LevelMgr.LoadLevel(page.Id))!;
            Assert.Equal((page.Id, page.Name, 3), (level.id, level.name, level.columns));
            // Given squares are left out on both sides. The game's entries are sorted by position
            // to bring them into the order of the page's cells.
            Assert.Equal(page.Cells.Where(cell => !cell.Given).Select(cell => cell.Answer),
                level.entries.Where(entry => !entry.solved).OrderBy(entry => entry.position).Select(entry => entry.solution));
        }
    });

    /// <summary>
    /// Each case names a piece of the sound page, what takes its place, and a part of the fault
    /// that must follow.
    /// </summary>
    [Theory]
    [InlineData("B1 WARM | So is my {C1}", "B1 WARM | So is my {C1} # mix", "B1 is untrue: DOG")]
    [InlineData("So is my {C1}", "So is my [C1]", "nothing that is solved before asks for C1")]
    [InlineData("So is my {C1}", "Read me backwards: {C1}", "no mark says how")]
    [InlineData("So is my {C1}", "So is my {C4}", "points to itself or to nothing")]
    [InlineData("So is my {C1}", "So is my C1", "a label without brackets")]
    [InlineData("So is my {C1}", "So is my dog, a {C1}", "the clue says DOG")]
    [InlineData("So is my {C1}", "So is my grandmother's unbelievably comfortable armchair, and her {C1}", "lines: So is my grandmother's")]
    [InlineData("B1 WARM", "B1 SUNS", "SUN and SUNS are of one root")]
    [InlineData("B1 WARM", "B1 WARM2", "can't be typed")]
    [InlineData("A1* SUN", "A1 SUN", "one to three squares must be given")]
    [InlineData("B1 WARM", "A2 WARM", "not A1, B1, C1")]
    [InlineData("Morning", "Dog days", "the title says DOG")]
    [InlineData("B1 WARM |", "B1 WARM", @"a.levels(3): error: ""B1 WARM So is my {C1}"" is neither")]
    public void The_checker_names_what_is_wrong_with_a_page(string right, string wrong, string fault)
    {
        // SUN is given and its clue asks for B1, whose clue asks for C1, so the page can be solved
        // in that order. Curly brackets ask for a square and square ones only mention it: with
        // [C1] in the place of {C1}, nothing leads to DOG any more.
        const string Page = "= 7 | Morning\nA1* SUN | I am {B1}\nB1 WARM | So is my {C1}\nC1 DOG | He barks at the [A1]\n";
        // The page must be clean before it is spoilt, or a fault found afterwards would prove
        // nothing.
        Assert.Empty(Faults(Page));
        Assert.Contains(Faults(Page.Replace(right, wrong)), found => found.Contains(fault));

        IEnumerable<string> Faults(string text)
        {
            string folder = Directory.CreateDirectory(Path.Combine(scratch, "words", "logic")).FullName;
            File.WriteAllText(Path.Combine(folder, "a.levels"), text);
            try
            {
                // A page that can't be read throws instead of giving faults. Its message is
                // returned as the only fault, so both kinds can be tested alike, as with the
                // missing bar in the last case. Each call overwrites the file of the one before.
                return rules.Faults(LogicPage.ReadAll(scratch));
            }
            catch (InvalidDataException error)
            {
                return [error.Message];
            }
        }
    }
}
