namespace Tovel.Content;

/// <summary>Where a word stands in a level, which decides among its clues.</summary>
enum Role
{
    /// <summary>The way in: only the plain clue.</summary>
    Top,

    /// <summary>A word that others refer to: the plain clue, if it can be had, and for new players no other.</summary>
    Anchor,

    Middle,

    /// <summary>The way out: only the wink.</summary>
    Last,
}

/// <summary>An answer of a draft, with the answer that its clue refers to and its keyword in a chain, if it has them.</summary>
sealed record Row(Word Word, Clue Clue, Word? From = null, string? Step = null);

/// <summary>A level in the making. It takes only answers and clues that go with those it has.</summary>
sealed class Draft(int number, Kind kind, int rowCount, Clue? title = null)
{
    public readonly int Number = number;
    public readonly Kind Kind = kind;
    public readonly Clue? Title = title;

    /// <summary>The rows from the top; a hidden word comes after them.</summary>
    public readonly List<Row> Rows = [];

    /// <summary>The column of the hidden word, counted from 1; or the number of the topic, if its key has several.</summary>
    public int Detail;

    /// <summary>Longer answers mean smaller squares, which new players are spared.</summary>
    public static int LongestAnswer(int level) => level < 600 ? 8 : 10;

    public static int PicturesNeeded(int level, int rows) => level <= 200 ? (rows * 3 + 3) / 4 : (rows + 1) / 2;

    public bool TryAdd(Word word, Role role, string? step = null) => BestClue(word, role) is { } clue && TryAdd(new(word, clue, Step: step));

    public bool TryAdd(Row row)
    {
        if (!Takes(row.Word) || !Takes(row.Word, row.Clue)) return false;
        Rows.Add(row);
        return true;
    }

    /// <summary>The word's own clue that suits the role best, or null when the word can't join this level.</summary>
    public Clue? BestClue(Word word, Role role)
    {
        if (!Takes(word)) return null;
        Clue? best = null;
        int bestScore = int.MinValue;
        foreach (var clue in word.Clues)
        {
            if ((role == Role.Top && clue.Rank != 1) || (role == Role.Last && clue.Rank != 2)) continue;
            if (role == Role.Anchor && clue.Rank != 1 && Number < Link.FirstLevelWithPuns) continue;
            int score = Math.Min(Number - clue.LastLevel, 7000) + Liking(word, clue, role);
            if (score > bestScore && Takes(word, clue)) (best, bestScore) = (clue, score);
        }
        return best;
    }

    /// <summary>Plain clues are kept for top rows, rare words and new players, bare definitions for when nothing else is left.</summary>
    int Liking(Word word, Clue clue, Role role) => (role, clue.Rank) switch
    {
        _ when clue.IsBare => -10_000,
        (Role.Anchor, 1) => 5000,
        (_, 3) when Number <= 200 && word.Difficulty > 1 => -500,
        (_, 1) when Number <= 200 && word.Difficulty > 1 && word.IsPicture => 1200,
        (_, 1) => word.Difficulty == 3 ? 1200 : word.IsPicture ? 0 : -1000,
        (_, 2) => word.IsPicture && word.Difficulty < 3 ? 900 : 1500,
        _ => 1000 + Growth.LikingForHarderClues(Number),
    };

    bool Takes(Word word)
    {
        if (!word.IsFree(Number) || word.Text.Length > LongestAnswer(Number) || Title?.Names(word) == true) return false;
        int ofCategory = 1;
        foreach (var row in Rows)
        {
            bool growsFromIt = Kind == Kind.Chain && ReferenceEquals(row, Rows[^1]);
            if (row.Word == word || row.Clue.Names(word) || (!growsFromIt && row.Word.SharesRootWith(word))) return false;
            if (word.Category != 0 && row.Word.Category == word.Category) ofCategory++;
        }
        return Kind is Kind.Themed or Kind.GuessTheKey || ofCategory <= (rowCount >= 8 ? 4 : 3);
    }

    bool Takes(Word word, Clue clue)
    {
        if (!clue.IsFree(Number) || clue == word.LastClue) return false;
        int likes = 0, its = 0, blanks = 0;
        foreach (var (other, otherClue, _, _) in Rows)
        {
            if (clue.Names(other) || clue.TellingStems.AsSpan().ContainsAny(otherClue.TellingStems)) return false;
            if (clue.BeginsWithLike && otherClue.BeginsWithLike) likes++;
            if (clue.BeginsWithIt && otherClue.BeginsWithIt) its++;
            if (clue.HasBlank && otherClue.HasBlank) blanks++;
        }
        return likes < 1 && its < 2 && blanks < 2;
    }
}
