/*
 * Checks the published crosswords and the tools that make, build and check them. Some tests read
 * the built pack, others build from the bank, and one publishes into a scratch copy of the source
 * folders. The edit test works on the bank in memory: it builds all files, alters an entry, builds
 * again and compares the bytes. The checker test takes sound levels out of the pack, spoils one
 * thing in each and looks for the matching fault.
 */
extern alias content;

using content::Tovel.Content;
using CrossPack = content::Tovel.Engine.Pack;

namespace Tovel.Tests;

/// <summary>The published crosswords, the bank that may change below them, and the checker that reads them.</summary>
public sealed class CrosswordListTests : IDisposable
{
    static readonly string BuiltPack = Path.Combine(Assets.MadeFolder, "crosswords.pack");

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so a test may edit this bank, or
    /// write to the scratch folder, without the others seeing it.
    /// </summary>
    readonly Bank bank = new(Assets.Folder);
    readonly string scratch = Directory.CreateTempSubdirectory("tovel-crosswords-").FullName;

    public void Dispose() => Directory.Delete(scratch, recursive: true);

    [Fact]
    public void The_published_crosswords_keep_every_rule_and_last_two_more_years()
    {
        var pack = new CrossPack(BuiltPack);
        Assert.Empty(new CrosswordRules(bank).Faults(pack));
        // This takes the last key in the order that Days yields, so the check holds only while the
        // days come sorted by date.
        var last = CrosswordRules.Days(pack).Keys.Last();
        Assert.True(last > DateOnly.FromDateTime(DateTime.UtcNow).AddYears(2), $"The days end on {last:yyyy-MM-dd}: see tools/Content/README.md.");
    }

    [Fact]
    public void New_crosswords_come_out_the_same_each_time_and_leave_the_published_ones_alone()
    {
        string list = Path.Combine(scratch, "words", "crosswords", "events.tsv");
        foreach (string folder in new[] { "words", "texts" }) CopyFolder(Path.Combine(Assets.Folder, folder), Path.Combine(scratch, folder));
        string[] published = File.ReadAllLines(list);
        // The spread runs both rounds here, one after the other. Each round first cuts the list
        // back to all but its last four lines, so the second starts from the same state as the
        // first and must again publish exactly four.
        string[][] made = [.. Enumerable.Range(0, 2).Select(_ =>
        {
            File.WriteAllLines(list, published[..^4]);
            Assert.Equal(4, CrossShelf.All.Single(shelf => shelf.Name == "events").Publish(new(scratch)));
            return File.ReadAllLines(list);
        })];
        Assert.Equal(made[0], made[1]);
        // The old lines must stay as they were to the letter. The four new ones are compared with
        // the published ones by their first column only, since their other columns may come out
        // differently from a bank that has changed since.
        Assert.Equal(published[..^4], made[0][..^4]);
        Assert.Equal(published[^4..].Select(NameOf), made[0][^4..].Select(NameOf));

        static string NameOf(string line) => line.Split('\t')[0];

        static void CopyFolder(string from, string to)
        {
            // Folders are made as their files turn up. Making one that exists does nothing, but
            // File.Copy throws on a file that exists, so the target must start out empty.
            foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            {
                string copy = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
        }
    }

    [Fact]
    public void An_edited_clue_changes_in_its_place_and_a_lost_one_is_told_with_its_line()
    {
        var before = new CrossBuilder(bank).Files();
        var line = bank.ReadCrosswords("daily")[1000];
        // Clue counts from one here, which is why the array below is indexed with Clue - 1: clue 2
        // is clues[1]. An answer with a From is passed over, as the edit below is to an answer's
        // own clue.
        var used = line.Answers.First(answer => answer is { Clue: > 0, From: null });
        int at = bank.Answers.FindIndex(entry => entry.Answer == used.Answer);
        string[] clues = [.. bank.Answers[at].Clues];
        clues[used.Clue - 1] = "A better clue";
        bank.Answers[at] = bank.Answers[at] with { Clues = clues };

        // Zip pairs the files by position, so both builds must give them in the same order. What
        // is left are the files whose bytes differ.
        var changed = new CrossBuilder(bank).Files().Zip(before).Where(pair => !pair.First.Bytes.SequenceEqual(pair.Second.Bytes)).ToList();
        Assert.Contains(changed, pair => pair.First.Name == $"Daily/{line.Name.Replace("-", "")}.txt");
        // A file that changed without holding the new clue exactly once would mean that the edit
        // had moved something else.
        Assert.All(changed, pair => Assert.Single(CrossLevel.Read(pair.First.Bytes).Questions, question => question.Text == "A better clue"));

        // The index still fits, because the edit above replaced the entry in its place and moved
        // nothing.
        bank.Answers.RemoveAt(at);
        string message = Assert.Throws<InvalidDataException>(new CrossBuilder(bank).Files).Message;
        Assert.Matches($@"daily-\d+\.tsv\(\d+\): error: The bank no longer has the clue {used.Answer}", message);
    }

    [Fact]
    public void The_checker_finds_spoilt_crosswords()
    {
        var days = CrosswordRules.Days(new(BuiltPack));
        var rules = new CrosswordRules(bank);
        var plain = days[new(2026, 12, 22)];
        var circled = days.Values.First(level => level.CircleCells != null);
        var linked = days.Values.First(level => level.Questions.Exists(question => question.RelatedQues != null));
        (string Fault, CrossLevel Spoilt)[] cases =
        [
            ("don't fit into each other", With(plain, 0, question => question with { Answer = new('Q', question.Answer.Length) })),
            ("don't fit into each other", With(plain, 0, question => question with { Col = plain.SizeCol - 1 })),
            ("don't have the words and numbers", With(plain, 0, question => question with { Number = 9 })),
            ("don't have the words and numbers", plain with { Questions = plain.Questions[1..] }),
            ("gives away", With(plain, 0, question => question with { Text = $"Not {plain.Questions[1].Answer}" })),
            ("circles and clues disagree", circled with { CircleCells = null }),
            ("which is not there", With(linked, linked.Questions.FindIndex(question => question.RelatedQues != null),
                question => question with { RelatedQues = "99a" })),
            ("there is no picture", With(plain, 0, question => question with { SpriteName = "nothing" })),
            ("is not symmetrical", Of("CAT", (0, "COW"))),
            ("are of one root", Of("CAT", (0, "CAT"))),
        ];
        // A spoilt level may have further faults, so the expected one only has to be among them.
        // The last two cases are built by hand: CAT and COW share the C in the corner and fill
        // just the top row and the left column, and CAT with CAT repeats a word.
        Assert.All(cases, each => Assert.Contains(rules.Faults(each.Spoilt), fault => fault.Contains(each.Fault)));

        // Gives a copy of the level with one question changed. The level itself stays sound, so
        // the same one can serve for the next case.
        static CrossLevel With(CrossLevel level, int at, Func<CrossQuestion, CrossQuestion> change) =>
            level with { Questions = [.. level.Questions.Select((question, index) => index == at ? change(question) : question)] };

        // One word across the top of a 3 x 3 grid, and others down from it.
        static CrossLevel Of(string across, params (int Col, string Text)[] down) => new(1, 3, 3,
        [
            new(1, "Clue", across, 1, 1, 1, 1, true, 0, 0),
            .. down.Select((word, index) => new CrossQuestion(index + 2, "Clue", word.Text, 1, 1, 1, index + 1, false, 0, word.Col)),
        ]);
    }
}
