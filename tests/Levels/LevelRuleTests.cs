/*
 * Proves that the checkers of the made content report each fault they are meant to find.
 * LevelRules looks at a single level, SequenceRules at the whole run of levels, JourneyRules at
 * worlds, chests and titles, and BankRules at the bank of answers and clues. The tests take real
 * levels from the pack, spoil a copy through Edit, Answers, Clues or Chain, and look for a piece
 * of the expected message. Other faults may be reported beside it. Bank, pack and levels are
 * shared by the tests, so they must not be changed in place.
 */
extern alias content;

using System.Text;
using content::Tovel.Content;
using Level = content::Tovel.Content.Level;
using LevelPack = content::Tovel.Engine.Pack;
using Question = content::Tovel.Content.Question;

namespace Tovel.Tests;

/// <summary>Breaks each rule of the level checker once, in a level that kept it before.</summary>
public class LevelRuleTests
{
    /// <summary>
    /// Static fields are set up in the order they are written: the pack must stand before the
    /// levels, and the bank before the rules.
    /// </summary>
    static readonly Bank bank = new(Assets.Folder);
    static readonly LevelPack pack = new(Path.Combine(Assets.MadeFolder, "levels.pack"));
    static readonly List<Level> levels = Level.ReadAll(pack);
    static readonly LevelRules rules = new(bank);

    /// <summary>
    /// Searches anew on each use but finds the same level each time, so a case may combine Plain
    /// with parts of Plain.
    /// </summary>
    static Level Plain => Some(Kind.Plain);

    /// <summary>
    /// Some faults are disagreements and need only one side changed, such as a title on a plain
    /// level. In the vertical level the last row holds the hidden word, so ZZZZZ there can't match
    /// the letters down the column.
    /// </summary>
    [Fact]
    public void A_level_of_the_wrong_form_is_found() => Finds(
        ("kind or expected time is missing", Plain with { Mode = (Kind)6 }),
        ("kind or expected time is missing", Plain with { DDA_Config = new(0) }),
        ("2 rows", Plain with { Questions = Plain.Questions[..2] }),
        ("ids don't count from 1", Edit(Plain, 1, row => row with { Id = 9 })),
        ("an answer stands twice", Answers(Plain, "OWL", "OWL")),
        ("title and kind disagree", Plain with { Theme = "Things" }),
        ("hidden word and kind disagree", Plain with { Mode = Kind.Vertical }),
        ("links and kind disagree", Plain with { Mode = Kind.Linked }),
        ("OX is not 3 to 10 letters", Answers(Plain, "OX")),
        ("has no maxHt", Edit(Plain, 0, row => row with { MostFlyingLetters = null })),
        ("keyword and kind disagree", Clues(Plain, "One", "[Amend] Two")),
        ("is not linked to the rows above", Clues(Plain, "One", "Like answer 1")),
        ("does not run down column 1", Edit(Some(Kind.Vertical), ^1, row => row with { Answer = "ZZZZZ", VPos = [1, 1] })));

    /// <summary>
    /// Each chain breaks one rule: COLD to BOLT changes two letters, TEA to TEN swaps a letter
    /// instead of reordering, and SNOWBALL to DOORBELL shares no half. COLD, BOLD, GOLD are steps
    /// of one letter, but both fall on the first place.
    /// </summary>
    [Fact]
    public void A_false_step_of_a_chain_is_found() => Finds(
        ("COLD to BOLT is no step", Chain("Amend", "COLD", "BOLT", "BOAT")),
        ("TEA to TEN is no step", Chain("Anagram", "EAT", "TEA", "TEN")),
        ("SNOWBALL to DOORBELL is no step", Chain("Morph", "SNOWMAN", "SNOWBALL", "DOORBELL")),
        ("COW to MOO is no step", Chain("Relational", "COW", "MOO", "BAA")),
        ("BOLD to GOLD changes the same place", Chain("Amend", "COLD", "BOLD", "GOLD")),
        ("CAT to CATS only changes an ending", Chain("Amend", "COT", "CAT", "CATS")));

    /// <summary>
    /// The spoilt text has to meet its rule exactly: a topic, root or opening word that repeats
    /// counts even in another form, as with "owls" for OWL or "zebras" for "zebra".
    /// </summary>
    [Fact]
    public void A_level_that_reads_badly_is_found() => Finds(
        ("is not a clue of the bank", Clues(Plain, "Something else")),
        ("the top row doesn't ask for the key", Clues(Some(Kind.GuessTheKey), "Something else")),
        ("not of one topic", Some(Kind.Themed) with { Theme = "Something else" }),
        ("the title gives away OWL", Answers(Some(Kind.Themed) with { Theme = "Night owls" }, "OWL")),
        ("\"Owls hoot\" gives away OWL", Clues(Answers(Plain, "OWL"), "Bird", "Owls hoot")),
        ("CAR and CARPET are of one root", Answers(Plain, "CAR", "CARPET")),
        ("BAKER and BAKING are of one root", Answers(Plain, "BAKER", "BAKING")),
        ("SNOWMAN and MAN are of one root", Answers(Plain, "SNOWMAN", "MAN")),
        ("2 clues say \"zebra\"", Clues(Plain, "A zebra", "Two zebras")),
        ("two clues begin with \"Like\"", Clues(Plain, "Like this", "Like that")),
        ("three clues begin with \"It\"", Clues(Plain, "It is", "It was", "It's here")),
        ("three clues have a blank", Clues(Plain, "A ___", "The ___", "My ___")),
        ("too many answers of one category", Answers(Plain, Words(line => line.Category == 3, 5))));

    [Fact]
    public void A_level_that_is_too_hard_for_its_place_is_found()
    {
        var pictures = bank.PictureWords();
        var hard = levels.First(level => level is { Number: > 1000, Mode: Kind.Plain, Hard: true });
        var latest = levels.Last(level => level.Hard);
        // Finds a row with a hard answer in the last hard level. Giving that row an easy answer
        // further down leaves 2 hard ones, which is reported there. Without such a row the index
        // would be -1 and the edit would throw.
        int rare = latest.Rows.FindIndex(row => bank.Answers.Exists(line => line.Answer == row.Answer && line.Difficulty == 3));
        // A row with exactly one link is sought, and the clue of the row it points to is changed.
        // Ids count from 1 and places from 0, hence the minus one there. The level comes from
        // after number 40, because early places have stricter rules.
        var linked = Some(Kind.Linked, after: 40);
        Finds(
            ("4 rows don't suit", Plain with { Questions = Plain.Questions[..4] }),
            ("rows don't suit", levels.First(level => level.Rows.Count > 8) with { Number = 500 }),
            ("a long answer comes too early", Answers(Some(Kind.Plain, after: 40), "WATERMELON")),
            ("too few picture words", Answers(Plain, Words(line => !pictures.Contains(line.Answer), 5))),
            ("is first, last or hidden, but no picture word", Answers(Plain, Words(line => !pictures.Contains(line.Answer), 1))),
            ("lacks its plain clue", Edit(linked, linked.Rows.First(row => row.LinkIDs is [_]).LinkIDs[0] - 1, row => WithClue(row, 1))),
            ("hard levels come every third", Plain with { Hard = true }),
            ("hard answers", Answers(Plain, Words(line => line.Difficulty == 3, 2))),
            ("2 hard answers", Edit(latest, rare, row => row with { Answer = Words(line => line.Difficulty == 1, 1)[0] })),
            ("too many letters may fly", Edit(latest, 0, row => row with { MostFlyingLetters = -1 })),
            ("0 hard answers", Answers(hard, Words(line => line.Difficulty == 1, hard.Rows.Count))),
            ("the top row is not easy", Edit(Plain, 0, row => WithClue(row, 1))),
            ("the last row is no wink", Edit(Plain, ^1, row => WithClue(row, 0))));
    }

    [Fact]
    public void What_comes_back_too_soon_and_a_wrong_mix_of_kinds_are_found()
    {
        // Again puts a copy of a level a given number of places later. A copy 599 places on is
        // reported where an answer returns too soon, 1999 for a clue and 2999 for a themed one,
        // while a hidden word is refused even after 9000. Rules about shares need long stretches
        // to be spoilt, since one level hardly moves a share.
        var (vertical, themed, chain) = (Some(Kind.Vertical), Some(Kind.Themed), Some(Kind.Chain));
        (string Fault, IEnumerable<Level> Spoilt)[] cases =
        [
            ("Two levels share an id", [Plain with { ID = levels[0].ID }]),
            ($"{Plain.Rows[0].Answer} is back after 599 levels", [Again(Plain, 599)]),
            ($"{Plain.Rows[0].Answer} is back with the same clue", [Again(Plain, 1)]),
            ($"\"{Plain.Rows[0].Text}\" is back after 1999 levels", [Again(Plain, 1999)]),
            ($"\"{themed.Rows[0].Text}\" is back after 2999 levels", [Again(themed, 2999)]),
            ($"{vertical.Questions[^1].Answer} was hidden before", [Again(vertical, 9000)]),
            ("are chained", [Again(chain, 3000), Again(chain, 6000), Again(chain, 9000)]),
            ("Bare definitions make", levels[600..6000].Select(level => Clues(level, "Very big", "Not small"))),
            ("every third plain level needs", levels[600..900].Select(level => Answers(level, "WATERMELON"))),
            ("Chain levels make", levels[600..2600].Where(level => level.Mode == Kind.Chain).Select(level => level with { Mode = Kind.Plain })),
            ($"Level {vertical.Number + 1}: Vertical again", [Again(vertical, 1)]),
        ];
        Assert.All(cases, each =>
        {
            // Each case gets its own copy of the list, so the faults of one don't add to the next.
            // Level numbers count from 1, so level n stands at n - 1.
            List<Level> all = [.. levels];
            foreach (var level in each.Spoilt) all[level.Number - 1] = level;
            Assert.Contains(SequenceRules.Faults(bank, all), fault => fault.Contains(each.Fault));
        });

        // The id moves along with the number, or the copy would be reported for sharing an id
        // instead.
        static Level Again(Level level, int later) => level with { Number = level.Number + later, ID = level.ID + later };
    }

    /// <summary>
    /// Each case swaps one piece of text in one file. Taking 100001 out of the first chapter leaves
    /// 4 levels, and a chest at 11 misses the chapter's end at 10. If the piece to replace isn't
    /// found, nothing is spoilt and the case fails for want of its fault.
    /// </summary>
    [Theory]
    [InlineData(Journey.WorldsFile, "[100001,", "[", "Chapter 1 has 4 levels")]
    [InlineData(Journey.WorldsFile, "100001,100002", "100002,100001", "The worlds and the level files disagree")]
    [InlineData(Journey.WorldsFile, "\"ID\":1,\"Name\"", "\"ID\":0,\"Name\"", "The worlds don't count from 1")]
    [InlineData(Journey.WorldsFile, "\"WorldState\":-1", "\"WorldState\":0", "The last world is not open-ended")]
    [InlineData(Journey.ChestsFile, "\n2,10,", "\n2,11,", "The chests don't stand at the ends of the chapters")]
    [InlineData(Journey.TitlesFile, "84,84\n", "", "Not every world has its title")]
    public void Worlds_chests_and_titles_that_disagree_are_found(string file, string good, string bad, string fault)
    {
        // The spoilt files go into a small pack of their own on disk. The faults are put in a list
        // before that file is deleted, so nothing has to be read from it later.
        string scratch = Path.GetTempFileName();
        string[] names = [Journey.WorldsFile, Journey.ChestsFile, Journey.TitlesFile];
        LevelPack.Write(scratch, [.. names.Select(name => (name, Encoding.UTF8.GetBytes(Text(name))))]);
        var faults = JourneyRules.Faults(bank, new LevelPack(scratch), levels).ToList();
        File.Delete(scratch);
        Assert.Contains(fault, faults);

        string Text(string name) => name == file ? Journey.Text(pack, name).Replace(good, bad) : Journey.Text(pack, name);
    }

    [Fact]
    public void A_bad_line_of_the_bank_is_told_with_its_place()
    {
        // A bank of its own, because lines are added to it and the shared one must stay as it was.
        var spoilt = new Bank(Assets.Folder);
        // One line breaks four rules: a clue borrowed from another answer, a clue that names the
        // owl, one of 57 letters, and an answer the bank already has.
        spoilt.Answers.Add(new("a(1)", "OWL", 2, 1, [bank.Answers[0].Clues[0], "An owl, of course", new string('o', 57)]));
        spoilt.Compounds.Add(new("c(2)", "SNOWDOG", "SNOW", "CAT", ["A cold pet in snow", "A <b>cold</b> pet"]));
        spoilt.Pairs.Add(new("p(3)", "OWL", "HOOT", "A call without a caller"));
        // Repeats the pair of p(3) but refers to its partner with {0}, so it is reported only as a
        // double.
        spoilt.Pairs.Add(new("p(5)", "OWL", "HOOT", "Another call of {0}"));
        spoilt.Topics.Add(new("t(4)", "Nothing much", "ZILCH", []));
        // These are patterns, hence the escaped brackets. A dot doesn't match a line break, so the
        // place and its message must stand in the same line.
        string[] expected =
        [
            @"a\(1\): .* also stands in", @"a\(1\): .* names its own answer", @"a\(1\): .* too long", @"a\(1\): OWL is listed twice",
            @"c\(2\): .* holds brackets", @"c\(2\): the halves", @"c\(2\): .* names half of its answer",
            @"p\(5\): OWL and HOOT are listed twice", @"p\(3\): the clue doesn't refer", @"t\(4\): no question asks",
        ];
        string faults = string.Join('\n', BankRules.Faults(spoilt));
        Assert.All(expected, fault => Assert.Matches(fault, faults));
    }

    static void Finds(params (string Fault, Level Spoilt)[] cases) =>
        Assert.All(cases, each => Assert.Contains(rules.Faults(each.Spoilt), fault => fault.Contains(each.Fault)));

    /// <summary>
    /// The level must pass the checker before it is spoilt, so a fault found later comes from the
    /// edit. Levels taken directly from the list skip this check.
    /// </summary>
    static Level Some(Kind kind, int after = 1000)
    {
        var level = levels.First(level => level.Number > after && level.Mode == kind && !level.Hard && level.Rows.Count < 8);
        Assert.Empty(rules.Faults(level));
        return level;
    }

    static Level Edit(Level level, Index at, Func<Question, Question> change)
    {
        // The questions are copied first, because changing the list in place would spoil the level
        // for the other tests. An Index lets callers name the last row as ^1.
        List<Question> questions = [.. level.Questions];
        questions[at] = change(questions[at]);
        return level with { Questions = questions };
    }

    /// <summary>The level with other answers in its first rows.</summary>
    static Level Answers(Level level, params string[] answers) =>
        answers.Index().Aggregate(level, (edited, answer) => Edit(edited, answer.Index, row => row with { Answer = answer.Item }));

    /// <summary>
    /// Changes as many rows as there are clues, from the top, and leaves the rest as they were.
    /// </summary>
    static Level Clues(Level level, params string[] clues) =>
        clues.Index().Aggregate(level, (edited, clue) => Edit(edited, clue.Index, row => row with { Text = clue.Item }));

    /// <summary>
    /// The first row has no keyword, as nothing stands above it; the later ones name the step in
    /// brackets. Ids count from 1 and MostFlyingLetters is set, so that the new rows don't break
    /// those rules as well.
    /// </summary>
    static Level Chain(string step, params string[] answers) => Some(Kind.Chain) with
    {
        Questions = [.. answers.Select((answer, at) => new Question(at + 1, at == 0 ? "A" : $"[{step}] B", answer) { MostFlyingLetters = -1 })],
    };

    /// <summary>
    /// Rank 0 is the answer's first clue in the bank and rank 1 its second. An answer with fewer
    /// clues makes ElementAt throw.
    /// </summary>
    static Question WithClue(Question row, int rank) =>
        row with { Text = BankRules.AllClues(bank).Where(entry => entry.Answer == row.Answer).ElementAt(rank).Clue };

    /// <summary>
    /// Leaves out the answers of Plain, so that a word put into it doesn't stand there twice. If
    /// too few words fit, the result is shorter than asked.
    /// </summary>
    static string[] Words(Func<AnswerLine, bool> fits, int count) =>
        [.. bank.Answers.Where(fits).Select(line => line.Answer).Except(Plain.Rows.Select(row => row.Answer)).Take(count)];
}
