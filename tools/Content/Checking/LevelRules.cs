/*
 * Checks one level at a time against rules of form, source, reading and ease, and returns the
 * faults as text. The lookups are built once from the bank and then only read, so one instance can
 * serve many levels. Faults runs the form rules first and stops if they fail, because the later
 * rules index questions by id. Chains then have their steps checked, and levels numbered beyond
 * the hand-made ones go through the remaining rules as well.
 */
namespace Tovel.Content;

/// <summary>What must hold within one level. The levels written by hand must be sound; how they read is their author's business.</summary>
public sealed class LevelRules(Bank bank)
{
    /// <summary>
    /// A repeated answer keeps its first line; without DistinctBy, ToDictionary would throw on it.
    /// </summary>
    readonly Dictionary<string, AnswerLine> answers = bank.Answers.DistinctBy(line => line.Answer).ToDictionary(line => line.Answer);
    readonly ILookup<string, CompoundLine> compounds = bank.Compounds.ToLookup(line => line.Answer);
    readonly HashSet<string> pictures = bank.PictureWords();
    readonly HashSet<(string, string)> clues = [.. BankRules.AllClues(bank).Select(entry => (entry.Answer, entry.Clue))];
    readonly HashSet<(string, string, string)> pairs = [.. bank.Pairs.Select(line => (line.From, line.To, line.Clue))];
    readonly ILookup<string, TopicLine> topicsByKey = bank.Topics.ToLookup(line => line.Key);
    readonly HashSet<(string, string)> keyQuestions = [.. bank.Keys.Select(line => (line.Key, line.Question))];

    /// <summary>
    /// Each pair is stored in one order only. That is enough because ReadingFaults looks at every
    /// two questions in both orders.
    /// </summary>
    readonly HashSet<(string, string)> ofOneCompound =
        [.. bank.Compounds.SelectMany(line => new[] { (line.Answer, line.First), (line.Answer, line.Second), (line.First, line.Second) })];

    public IEnumerable<string> Faults(Level level)
    {
        // ToList runs the whole iterator now, so that the count below is final.
        var faults = FormFaults(level).ToList();
        if (faults.Count > 0) return faults;
        if (level.Mode == Kind.Chain) faults.AddRange(StepFaults(level));
        if (level.Number > bank.FirstLevels.Count) faults.AddRange([.. SourceFaults(level), .. ReadingFaults(level), .. EaseFaults(level)]);
        return faults;
    }

    static IEnumerable<string> FormFaults(Level level)
    {
        var all = level.Questions;
        var rows = level.Rows;
        if (!Enum.IsDefined(level.Mode) || level.DDA_Config is not { ExpectTimeSec_V3: > 0 }) yield return "kind or expected time is missing";
        if (rows.Count is < 3 or > 12) yield return $"{rows.Count} rows";
        // Later code relies on this: the question with id n stands at index n - 1.
        if (!all.Select(question => question.Id).SequenceEqual(Enumerable.Range(1, all.Count))) yield return "the ids don't count from 1";
        if (all.DistinctBy(question => question.Answer).Count() < all.Count) yield return "an answer stands twice";
        // The second != works as an exclusive or: a title is a fault without the themed kind, and
        // so is the themed kind without a title.
        if (level.Theme != "" != (level.Mode == Kind.Themed)) yield return "title and kind disagree";
        // A hidden word is a question without a row of its own, so only the vertical kind may have
        // more questions than rows.
        if (all.Count > rows.Count != (level.Mode == Kind.Vertical)) yield return "hidden word and kind disagree";
        // Chains are exempt, since their relational steps carry links while other steps need none.
        if (level.Mode != Kind.Chain && all.Exists(question => question.LinkIDs.Length > 0) != (level.Mode == Kind.Linked))
            yield return "links and kind disagree";

        foreach (var question in all)
        {
            string answer = question.Answer;
            if (!English.IsAnswer(answer)) yield return $"{answer} is not 3 to 10 letters";
            if (question.MostFlyingLetters == null) yield return $"{answer} has no maxHt";
            // The keyword names the step from the row above, so the first question of a chain has
            // none.
            if (question.Keyword != null != (level.Mode == Kind.Chain && question.Id > 1)) yield return $"{answer}: keyword and kind disagree";
            // Sorting both sides makes the order of naming irrelevant. A link must point to a
            // smaller id, which rules out links to itself, forward links and circles.
            if (!question.RowsNamed.Order().SequenceEqual(question.LinkIDs.Order()) || question.LinkIDs.Any(id => id < 1 || id >= question.Id))
                yield return $"{answer} is not linked to the rows above that its clue names";
            if (question is { IsHidden: true, VPos: [var first, var column] })
            {
                // Both positions count from 1: [2, 3] with a word of four letters reads the third
                // letter of rows 2 to 5. A row too short for the column gives a null character,
                // which fails the comparison instead of throwing.
                var down = rows.Skip(first - 1).Take(answer.Length).Select(row => row.Answer.ElementAtOrDefault(column - 1));
                if (!down.SequenceEqual(answer)) yield return $"{answer} does not run down column {column}";
            }
        }
    }

    IEnumerable<string> StepFaults(Level level)
    {
        // What the previous step changed, so that a generated chain doesn't work on the same spot
        // twice running. A failed step resets it to null.
        string? lastPlace = null;
        foreach (var (above, row) in level.Questions.Zip(level.Questions.Skip(1)))
        {
            var (from, to) = (above.Answer, row.Answer);
            bool handMade = level.Number <= bank.FirstLevels.Count;
            // Gives a name to what the step touches, or null if the step doesn't do what its
            // keyword says. A generated Morph looks for a compound half that both words share and
            // that the last step did not use, so SUNLIGHT, SUNFLOWER, SUNBURN fails at the second
            // step if SUN is all they share. Anagrams and relational steps have one fixed name
            // each, so two of a kind in a row are refused.
            string? place = row.Keyword switch
            {
                "Amend" => ChangedLetter(from, to),
                "Anagram" when from.Order().SequenceEqual(to.Order()) => "order",
                "Morph" when handMade => from[..4] == to[..4] ? "front" : from[^4..] == to[^4..] ? "back" : null,
                "Morph" => Halves(from).Intersect(Halves(to)).FirstOrDefault(half => half != lastPlace),
                "Relational" when row.LinkIDs.SequenceEqual([above.Id]) => "link",
                _ => null,
            };
            if (place == null) yield return $"{from} to {to} is no step of the kind {row.Keyword}";
            else if (place == lastPlace && !handMade) yield return $"{from} to {to} changes the same place again";
            if (row.Keyword == "Amend" && (AddsEnding(from, to) || AddsEnding(to, from))) yield return $"{from} to {to} only changes an ending";
            lastPlace = place;
        }
    }

    IEnumerable<string> Halves(string answer) => compounds[answer].SelectMany(line => new[] { line.First, line.Second });

    /// <summary>
    /// The last two endings count only after an E, as in BAKE and BAKER. The caller tries both
    /// directions, as a step may also drop an ending.
    /// </summary>
    static bool AddsEnding(string word, string longer) =>
        longer == word + "S" || longer == word + "Y" || (word.EndsWith('E') && (longer == word + "D" || longer == word + "R"));

    /// <summary>
    /// Returns the place, counted from 0, where one letter is replaced, added or dropped, or null
    /// if the words differ otherwise. COLD and CORD give "letter 2"; CAT and COAT give "letter 1".
    /// </summary>
    static string? ChangedLetter(string a, string b)
    {
        // The length of the common beginning. With equal lengths it reaches a.Length only for
        // identical words, which the first case below refuses.
        int at = a.Zip(b).TakeWhile(letters => letters.First == letters.Second).Count();
        bool one = (a.Length - b.Length) switch
        {
            0 => at < a.Length && a[(at + 1)..] == b[(at + 1)..],
            1 => a.Remove(at, 1) == b,
            -1 => b.Remove(at, 1) == a,
            _ => false,
        };
        return one ? $"letter {at}" : null;
    }

    IEnumerable<string> SourceFaults(Level level)
    {
        var all = level.Questions;
        foreach (var question in all)
        {
            // A clue with exactly one link must belong to that very pair of words; any other must
            // be a clue of the answer itself.
            bool known = question.LinkIDs is [var from]
                ? pairs.Contains((all[from - 1].Answer, question.Answer, question.ClueInBank))
                : clues.Contains((question.Answer, question.Clue));
            if (!known) yield return $"\"{question.Text}\" is not a clue of the bank for {question.Answer}";
        }
        if (level.Mode is not (Kind.GuessTheKey or Kind.Themed)) yield break;

        bool guessed = level.Mode == Kind.GuessTheKey;
        // The key is the first question when it is to be guessed, and the last one in a themed
        // level.
        var key = guessed ? all[0] : all[^1];
        if (guessed && !keyQuestions.Contains((key.Answer, key.Text))) yield return "the top row doesn't ask for the key";
        // Several topics may share a key, but a single one must hold all the other rows with their
        // clues. The title has to match only in a themed level.
        if (!topicsByKey[key.Answer].Any(topic =>
            (guessed || topic.Title == level.Theme) && all.All(row => row == key || topic.Members.Contains((row.Answer, row.Text)))))
            yield return "the rows are not of one topic";
    }

    IEnumerable<string> ReadingFaults(Level level)
    {
        var all = level.Questions;
        // Lies parallel to the questions, so the stems of a clue are found at its id - 1.
        var stems = all.ConvertAll(question => English.Stems(question.Clue).ToHashSet());
        foreach (var question in all)
        {
            string stem = English.Stem(question.Answer);
            if (English.Stems(level.Theme).Contains(stem)) yield return $"the title gives away {question.Answer}";
            foreach (var other in all.Where(other => other.Id != question.Id))
            {
                if (stems[other.Id - 1].Contains(stem)) yield return $"\"{other.Text}\" gives away {question.Answer}";
                // Neighbours in a chain may be related, since that can be the step itself. They
                // still must not name each other in their clues, which is tested before this.
                bool chained = level.Mode == Kind.Chain && Math.Abs(other.Id - question.Id) == 1;
                bool kin = other.Answer.StartsWith(question.Answer, StringComparison.Ordinal) || English.Stem(other.Answer) == stem
                    || ofOneCompound.Contains((question.Answer, other.Answer));
                if (kin && !chained) yield return $"{question.Answer} and {other.Answer} are of one root";
            }
        }
        foreach (var (stem, count) in all.SelectMany(question => English.TellingStems(question.Clue)).CountBy(stem => stem))
        {
            if (count > 1) yield return $"{count} clues say \"{stem}\"";
        }
        if (all.Count(question => question.Clue.StartsWith("Like ")) > 1) yield return "two clues begin with \"Like\"";
        if (all.Count(question => question.Clue.Split(' ')[0] is "It" or "It's") > 2) yield return "three clues begin with \"It\"";
        if (all.Count(question => question.Clue.Contains('_')) > 2) yield return "three clues have a blank";

        // A topic is of one category by its nature.
        int most = level.Mode is Kind.Themed or Kind.GuessTheKey ? all.Count : level.Rows.Count >= 8 ? 4 : 3;
        // Answers without a known category drop out in OfType and don't count towards the limit.
        if (all.Select(question => answers.GetValueOrDefault(question.Answer)?.Category).OfType<int>().CountBy(id => id).Any(id => id.Value > most))
            yield return "too many answers of one category";
    }

    IEnumerable<string> EaseFaults(Level level)
    {
        var rows = level.Rows;
        int number = level.Number;
        if (rows.Count < 5 || rows.Count > (number <= 200 ? 7 : number <= 1000 ? 8 : 12)) yield return $"{rows.Count} rows don't suit this level";
        if (number < 600 && level.Questions.Exists(question => question.Answer.Length > 8)) yield return "a long answer comes too early";
        // Up to level 200 a grid of 7 rows needs 6 picture words, as 5.25 is the bound; later it
        // needs 4.
        if (rows.Count(row => pictures.Contains(row.Answer)) < rows.Count * (number <= 200 ? 0.75 : 0.5)) yield return "too few picture words";
        // The last question is the hidden word if there is one. Otherwise it is the last row
        // again, which Distinct removes.
        foreach (var question in new[] { rows[0], rows[^1], level.Questions[^1] }.Distinct().Where(question => !pictures.Contains(question.Answer)))
            yield return $"{question.Answer} is first, last or hidden, but no picture word";

        // Another clue may give a word another meaning than the one that its link speaks of.
        var referredTo = rows.SelectMany(row => row.LinkIDs).Select(id => rows[id - 1]);
        // A row that is itself linked is exempt, because its clue comes from a pair.
        foreach (var row in referredTo.Where(row => number < 300 && row.LinkIDs is [] && !HasClue(row, 0)))
            yield return $"a link refers to {row.Answer}, which lacks its plain clue";

        int rare = level.Questions.Count(question => Difficulty(question) == 3);
        if (level.Hard != (number % 3 == 0)) yield return "hard levels come every third";
        // Together with the upper bound below, hard levels need 1 or 2 rare answers before level
        // 2000, exactly 2 before 5000 and exactly 3 from then on; other levels may have one at
        // most.
        int fewest = !level.Hard ? 0 : number < 2000 ? 1 : number < 5000 ? 2 : 3;
        if (rare < fewest || rare > Math.Max(fewest, level.Hard ? 2 : 1)) yield return $"{rare} hard answers";
        int mostFlying = number < 5000 ? 2 : 1;
        // A missing number would slip through these comparisons, but FormFaults has refused it
        // already.
        if (level.Hard && number >= 1000 && rows.Exists(row => row.MostFlyingLetters < 0 || row.MostFlyingLetters > mostFlying))
            yield return "too many letters may fly";

        if (level.Mode is not (Kind.Plain or Kind.Vertical or Kind.Linked)) yield break;
        // The top row must have difficulty 1; hard levels after 300 allow 2, unless it is a
        // compound.
        int top = number > 300 && level.Hard && !compounds.Contains(rows[0].Answer) ? 2 : 1;
        if (Difficulty(rows[0]) > top || !HasClue(rows[0], 0)) yield return "the top row is not easy";
        if (Difficulty(rows[^1]) > 2 || !(HasClue(rows[^1], 1) || rows[^1].LinkIDs.Length > 0)) yield return "the last row is no wink";
    }

    /// <summary>
    /// An answer without a line of its own counts as 2: never rare, but too difficult for a top row
    /// that must be 1.
    /// </summary>
    int Difficulty(Question question) => answers.GetValueOrDefault(question.Answer)?.Difficulty ?? 2;

    /// <summary>
    /// A word may stand both among the answers and among the compounds, and a match in either is
    /// enough.
    /// </summary>
    bool HasClue(Question question, int index) =>
        answers.GetValueOrDefault(question.Answer)?.Clues[index] == question.Clue
        || compounds[question.Answer].Any(line => line.Clues[index] == question.Clue);
}
