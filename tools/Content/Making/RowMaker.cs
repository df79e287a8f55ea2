/*
 * Fills levels row by row with the word that has waited longest, less what speaks against it.
 * Plain, Vertical and Linked each begin a Draft, let Plan lay out slots of role and difficulty,
 * and have Fill find a word for each; a slot without one ends the attempt. They return null when
 * their attempts run out, and LevelMaker then turns to another kind. Only Fill's reading of Stock
 * happens here: LevelMaker marks the words as used once a draft is accepted.
 */
namespace Tovel.Content;

/// <summary>Makes the levels whose rows are chosen one by one: plain ones, and those around a hidden word or a few links.</summary>
sealed class RowMaker(Stock stock)
{
    const int Tries = 40;
    const int AnswersForALetter = 25;

    /// <summary>Being overdue counts only this far, or words that nobody wants would grow old and flood the levels.</summary>
    const int MostOverdue = 1200;

    /// <summary>
    /// More than MostOverdue, so a word with a bare clue scores -300 at best and wins only where
    /// the others do worse.
    /// </summary>
    const int DislikeOfBareClue = 1500;

    readonly Random random = stock.Random;
    /// <summary>
    /// Slots compare by value, so equal demands share one array. This relies on clues, difficulty
    /// and picture marks staying as Stock's constructor left them.
    /// </summary>
    readonly Dictionary<Slot, Word[]> candidates = [];
    readonly Dictionary<(int Column, char Letter), int> answersWith = stock.Words
        .Where(word => word.Clues.Count > 0 && word.Text.Length <= 8)
        .SelectMany(word => word.Text.Select((letter, index) => (index + 1, letter)))
        .CountBy(place => place)
        .ToDictionary();

    int plainLevels;

    /// <summary>What a row asks of its word; with a column, also the letter that must stand there.</summary>
    readonly record struct Slot(Role Role, bool Picture, int Easiest, int Hardest, bool Long = false, int Column = 0, char Letter = ' ')
    {
        /// <summary>
        /// Long works both ways: 9 letters or more if set, 8 or fewer if not. The length is tested
        /// before the letter is read, so a short word can't overrun.
        /// </summary>
        public bool Fits(Word word) =>
            word.Clues.Count > 0 && (word.IsPicture || !Picture) && word.Difficulty >= Easiest && word.Difficulty <= Hardest
            && word.Text.Length > 8 == Long && !(Role == Role.Top && word.Difficulty > 1 && word.IsCompound)
            && (Column == 0 || (word.Text.Length >= Column && word.Text[Column - 1] == Letter));
    }

    public Draft? Plain(int number, int rows, bool hard)
    {
        // The count moves only once answers over 8 letters are allowed; from then on calls 1, 4, 7
        // and so on ask for long ones.
        bool withLongAnswer = Draft.LongestAnswer(number) > 8 && plainLevels++ % 3 == 0;
        for (int attempt = 0; attempt < Tries; attempt++)
        {
            var slots = Plan(number, rows, hard);
            for (int count = withLongAnswer ? random.Next(1, 3) : 0; count > 0; count--)
            {
                // Row 0 is spared, so the top stays short. Two rolls may hit the same row, which
                // leaves one long answer.
                int row = random.Next(1, rows);
                slots[row] = slots[row] with { Long = true };
            }
            var draft = new Draft(number, Kind.Plain, rows);
            if (slots.All(slot => Fill(draft, slot))) return draft;
        }
        return null;
    }

    public Draft? Vertical(int number, int rows, bool hard)
    {
        // The hidden word has one letter per row. Up to level 200, a word of difficulty 2 must be
        // due over 1500 levels earlier than one of difficulty 1 to be tried first.
        var hiddenWords = CandidatesFor(new(Role.Middle, Picture: true, 1, 2, Long: rows > 8))
            .Where(word => word.Text.Length == rows && !word.WasHidden && word.IsFree(number))
            .OrderBy(word => word.DueLevel + (number <= 200 ? 1500 : 200) * word.Difficulty);
        foreach (var hidden in hiddenWords.Take(Tries))
        {
            int[] columns = [.. Enumerable.Range(1, 5).Where(column =>
                hidden.Text.All(letter => answersWith.GetValueOrDefault((column, letter)) >= AnswersForALetter))];
            random.Shuffle(columns);
            foreach (int column in columns)
            {
                var draft = new Draft(number, Kind.Vertical, rows) { Detail = column };
                // The hidden word goes in first, so that Fill weighs the rows against it. If the
                // draft refuses it, its other columns are not tried.
                if (!draft.TryAdd(hidden, Role.Middle)) break;
                var slots = Plan(number, rows, hard).Select((slot, row) => slot with { Column = column, Letter = hidden.Text[row] });
                if (!slots.All(slot => Fill(draft, slot))) continue;
                // Moves the hidden word to the end; the draft then holds one row more than was
                // asked for.
                draft.Rows.Add(draft.Rows[0]);
                draft.Rows.RemoveAt(0);
                hidden.WasHidden = true;
                return draft;
            }
        }
        return null;
    }

    public Draft? Linked(int number, int rows, bool hard)
    {
        // A clue never used sorts between -3000 and -1501, ahead of those already used. ToList
        // keeps this order for the repeated searches below, without new rolls.
        var links = stock.Links
            .Where(link => link.Clue.IsFree(number) && link.From.IsFree(number) && link.To.IsFree(number))
            .Where(link => link.From.Difficulty < 3 && link.To.Difficulty < 3 && link.IsFairAt(number))
            .OrderBy(link => Math.Max(link.Clue.LastLevel, -3000) + random.Next(1500))
            .ToList();
        foreach (var first in links.Take(Tries))
        {
            var draft = new Draft(number, Kind.Linked, rows);
            if (!TryLink(draft, first)) continue;
            // Links that go on from the words already there make a little story, so they are asked first.
            int room = rows - 1 - (hard ? Growth.RareAnswers(number, rows).Least : 0);
            // Room spares the top row and a hard level's rare answers. Below 7 rows one more link
            // is tried, otherwise two. A link that goes on adds one row; an unrelated one adds
            // two, and is tried only in the first round.
            for (int wanted = rows >= 7 ? 3 : 2, made = 1; made < wanted; made++)
            {
                if (draft.Rows.Count < room && links.Any(link => Has(draft, link.From) && TryLink(draft, link))) continue;
                if (made == 1 && draft.Rows.Count + 2 <= room) _ = links.Any(link => TryLink(draft, link));
            }
            if (draft.Rows.Count > 2 && FillAroundLinks(draft, rows, hard)) return draft;
        }
        return null;
    }

    static bool Has(Draft draft, Word word) => draft.Rows.Exists(row => row.Word == word);

    /// <summary>
    /// Adds the linked word, then its first word if that is missing, and swaps the two so that the
    /// clue refers to the row just above. On failure the draft is cut back to its former length.
    /// </summary>
    static bool TryLink(Draft draft, Link link)
    {
        int before = draft.Rows.Count;
        if (draft.TryAdd(new Row(link.To, link.Clue, link.From)))
        {
            if (Has(draft, link.From)) return true;
            if (draft.TryAdd(link.From, Role.Anchor))
            {
                draft.Rows.Reverse(before, 2);
                return true;
            }
        }
        draft.Rows.RemoveRange(before, draft.Rows.Count - before);
        return false;
    }

    /// <summary>Puts an easy row on top and the others between the linked ones, which keep their order and have the last word.</summary>
    bool FillAroundLinks(Draft draft, int rows, bool hard)
    {
        int linked = draft.Rows.Count;
        if (!Plan(draft.Number, rows, hard, linked).All(slot => Fill(draft, slot))) return false;
        var others = draft.Rows[linked..];
        draft.Rows.RemoveRange(linked, others.Count);
        // Next leaves out the count itself, so nothing lands behind the last linked row: with
        // three rows, the new one goes before the first, second or third.
        foreach (var row in others.Skip(1)) draft.Rows.Insert(random.Next(draft.Rows.Count), row);
        draft.Rows.Insert(0, others[0]);
        return true;
    }

    /// <summary>The slots from the top. Linked rows are left out: they are picture words, and one of them comes last.</summary>
    List<Slot> Plan(int number, int rows, bool hard, int linked = 0)
    {
        int ends = linked > 0 ? 1 + linked : 2;
        int pictures = Draft.PicturesNeeded(number, rows) - ends;
        var (least, most) = Growth.RareAnswers(number, rows);
        int rare = hard ? random.Next(least, most + 1) : (number > 100 && random.Next(3) == 0 ? 1 : 0);
        var middle = new Slot[rows - ends];
        for (int i = 0; i < middle.Length; i++)
        {
            // Rare answers fill from the front and pictures from the back, so they overlap only
            // where space is short. Of 5 middle slots with 2 rare and 2 pictures, 0 and 1 are
            // rare, 3 and 4 pictures. A negative picture count marks none.
            bool picture = i >= middle.Length - pictures;
            middle[i] = i < rare ? new(Role.Middle, picture, 3, 3) : new(Role.Middle, picture, 1, 2);
        }
        random.Shuffle(middle);

        // Easy words are what runs out first, so later some top rows are a little harder.
        int top = number > 300 && hard ? 2 : 1;
        List<Slot> slots = [new(Role.Top, Picture: true, top, top), .. middle];
        if (linked == 0) slots.Add(new(Role.Last, Picture: true, 1, 2));
        return slots;
    }

    Word[] CandidatesFor(Slot slot) =>
        candidates.TryGetValue(slot, out var words) ? words : candidates[slot] = [.. stock.Words.Where(slot.Fits)];

    bool Fill(Draft draft, Slot slot)
    {
        Row? best = null;
        int bestScore = int.MinValue;
        var words = CandidatesFor(slot);
        // Equal scores go to the first one met, so the search begins anywhere.
        int start = random.Next(Math.Max(words.Length, 1));
        for (int i = 0; i < words.Length; i++)
        {
            var word = words[start + i < words.Length ? start + i : start + i - words.Length];
            // A word not yet due scores below zero but may still win, whereas IsFree bars it
            // outright. At level 2000, a DueLevel of 1400 gives 600, and one of 500 gives 1200
            // after the cap.
            int overdue = Math.Min(draft.Number - word.DueLevel, MostOverdue);
            if (overdue <= bestScore || !word.IsFree(draft.Number)) continue;
            int score = overdue - Dislike(draft, slot, word);
            if (score <= bestScore || draft.BestClue(word, slot.Role) is not { } clue) continue;
            if (clue.IsBare) score -= DislikeOfBareClue;
            if (clue.Rank < 3 && slot.Role == Role.Middle) score -= Growth.LikingForHarderClues(draft.Number) / 10;
            if (score > bestScore) (best, bestScore) = (new(word, clue), score);
        }
        if (best != null) draft.Rows.Add(best);
        return best != null;
    }

    /// <summary>What speaks against a word, weighed in levels of waiting.</summary>
    static int Dislike(Draft draft, Slot slot, Word word)
    {
        int length = word.Text.Length;
        int dislike = draft.Number switch
        {
            <= 200 => 80 * Math.Max(length - 6, 0) + 200 * (word.Difficulty - 1),
            <= 1000 => 30 * Math.Max(length - 6, 0),
            _ => 0,
        };
        // The top slot asks for easy picture words, so other rows pay 100 for taking one of
        // difficulty 1.
        if (slot.Role == Role.Top) dislike += 40 * Math.Max(length - 6, 0);
        else if (word.IsPicture && word.Difficulty == 1) dislike += 100;
        foreach (var (other, _, _, _) in draft.Rows)
        {
            if (other.Category == word.Category) dislike += 40;
            if (other.Text[0] == word.Text[0]) dislike += 40;
            if (other.Text.Length == length) dislike += 25;
            // 2000 exceeds MostOverdue, so an abstract word joins right after another only where
            // nothing better is left.
            if (other.IsAbstract && word.IsAbstract) dislike += other == draft.Rows[^1].Word ? 2000 : 500;
        }
        return dislike;
    }
}
