/*
 * Tests the published list of levels against a bank that changes. Levels are built from the list
 * and the bank, so the tests edit the bank in memory between two builds and compare the results,
 * or take entries away and read the errors. The other tests make a whole new list and run the
 * checker on it, and hold the search for bare definitions against a person's verdicts.
 */
extern alias content;

using content::Tovel.Content;
using Level = content::Tovel.Content.Level;
using LevelPack = content::Tovel.Engine.Pack;

namespace Tovel.Tests;

/// <summary>The published list of levels, and the bank that may change below it.</summary>
public class LevelListTests
{
    readonly Bank bank = new(Assets.Folder);

    [Fact]
    public void An_edited_clue_changes_in_its_place_and_nothing_else_moves()
    {
        var lines = bank.ReadLevels();
        var before = new LevelBuilder(bank).Build(lines);
        // Clue counts from one, so clue 2 is the middle of the three below, at index 1. The entry
        // is replaced whole, with its other two clues as they were.
        var used = lines[5000].Answers.First(answer => answer.Clue == 2);
        int at = bank.Answers.FindIndex(line => line.Answer == used.Answer);
        bank.Answers[at] = bank.Answers[at] with { Clues = [bank.Answers[at].Clues[0], "A better clue", bank.Answers[at].Clues[2]] };
        // New words and topics may come between the old ones.
        bank.Answers.Insert(0, new("a(1)", "ZYZZYVA", 2, 1, ["One", "Two", "Three"]));
        bank.Topics.Insert(0, new("t(1)", "Beetles", "ZYZZYVA", []));

        var after = new LevelBuilder(bank).Build(lines);
        var changed = after.Zip(before).Where(pair => !pair.First.ToBytes().SequenceEqual(pair.Second.ToBytes())).Select(pair => pair.First).ToList();
        // Every level that uses the same answer with the same clue must change, and no other. Step
        // is blanked on both sides because it may differ between levels without the clue being
        // another one.
        var expected = lines.Where(line => line.Answers.Any(answer => answer with { Step = null } == used with { Step = null }));
        Assert.Equal(expected.Select(line => line.Number), changed.Select(level => level.Number));
        Assert.All(changed, level => Assert.Single(level.Questions, question => question.Clue == "A better clue"));
    }

    [Fact]
    public void What_no_longer_fits_the_bank_is_told_with_file_and_line()
    {
        var lines = bank.ReadLevels();
        var (plain, linked, themed) = (Some(Kind.Plain), Some(Kind.Linked), Some(Kind.Themed));
        var link = linked.Answers.First(answer => answer.From != null);
        bank.Answers.RemoveAll(line => line.Answer == plain.Answers[0].Answer);
        bank.Pairs.RemoveAll(line => (line.From, line.To) == (link.From, link.Answer));
        // A themed level names its topic in its last answer. Once the topic is gone, the error
        // names the level's first answer instead, as the expected list below shows.
        bank.Topics.RemoveAll(line => line.Key == themed.Answers[^1].Answer);
        string message = Assert.Throws<InvalidDataException>(() => new LevelBuilder(bank).Build([.. lines[..200]])).Message;
        Assert.All([(plain, plain.Answers[0]), (linked, link), (themed, themed.Answers[0])], each =>
            Assert.Contains($"levels.tsv({each.Item1.Number - 40}): error: The bank no longer has the clue {each.Item2}", message));
        Assert.Contains("the list ends with level 240", message);

        message = Assert.Throws<InvalidDataException>(() => new LevelBuilder(bank).Build([.. lines[..7], .. lines[8..]])).Message;
        Assert.Contains("levels.tsv(9): error: Level 48 is missing", message);

        LevelLine Some(Kind kind) => lines.First(line => line.Kind == kind);
    }

    [Fact]
    public void A_new_list_keeps_every_rule_as_well()
    {
        string scratch = Path.GetTempFileName();
        var levels = new LevelBuilder(bank).Build(new LevelMaker(bank).Make());
        LevelPack.Write(scratch, [.. Journey.Files(bank.Worlds, levels)]);
        var faults = Checker.Faults(bank, new LevelPack(scratch), levels);
        // The file goes before the assertion, so that faults in the list don't leave it behind.
        File.Delete(scratch);
        Assert.Empty(faults);
    }

    [Fact]
    public void Bare_definitions_are_found_nearly_as_a_person_finds_them()
    {
        var bare = new BareDefinitions(bank);
        // After a heading line, each line starts with a minus if the person found the clue bare,
        // and the clue itself follows the first colon and space.
        var read = File.ReadLines(Path.Combine(Assets.Folder, "../tests/Tools/clues-read-by-a-person.txt")).Skip(1)
            .Select(line => (IsBare: line[0] == '-', Found: bare.Contain(line[(line.IndexOf(": ") + 2)..]))).ToList();
        // Up to 18 bare clues may be missed, and up to 12 others wrongly reported. A change to the
        // search that goes past either limit fails here.
        Assert.InRange(read.Count(clue => clue is { IsBare: true, Found: false }), 0, 18);
        Assert.InRange(read.Count(clue => clue is { IsBare: false, Found: true }), 0, 12);
    }
}
