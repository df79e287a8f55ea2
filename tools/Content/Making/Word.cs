namespace Tovel.Content;

/// <summary>An answer, with its own clues and what the levels made so far have done with it.</summary>
sealed class Word(string text, int stem)
{
    public const int Never = -100_000;
    const int Distance = 600;

    public readonly string Text = text;
    public readonly int Stem = stem;
    public readonly List<Clue> Clues = [];

    /// <summary>The words that stand with it in an entry of the compound list.</summary>
    public readonly HashSet<Word> Kin = [];

    /// <summary>0 for words that the answer files don't list.</summary>
    public int Category;

    public int Difficulty = 2;
    public bool IsPicture, IsCompound, WasHidden;

    /// <summary>How many topics and links want this word; it rests longer for each, or they would find it just used.</summary>
    public int Wanted;

    public int LastLevel = Never, DueLevel, Uses;
    public Clue? LastClue;

    /// <summary>Whether the answer files have it, and not only the compound list or a topic.</summary>
    public bool IsListed => Category != 0;

    public bool IsAbstract => Category == 4 && !IsPicture;

    public bool IsFree(int level) => level - LastLevel >= Distance;

    public bool SharesRootWith(Word other) =>
        Stem == other.Stem || Kin.Contains(other)
        || Text.StartsWith(other.Text, StringComparison.Ordinal) || other.Text.StartsWith(Text, StringComparison.Ordinal);
}

/// <summary>A clue text. Rank 1 is a word's plain clue, 2 its wink, 3 its hardest; clues of topics and links have none.</summary>
sealed class Clue(string text, int rank, int distance, bool isBare, int[] stems, int[] tellingStems)
{
    public readonly string Text = text;
    public readonly int Rank = rank;
    public readonly bool IsBare = isBare;
    public readonly int[] Stems = stems, TellingStems = tellingStems;
    public readonly bool BeginsWithLike = text.StartsWith("Like ", StringComparison.Ordinal);
    public readonly bool BeginsWithIt = text.StartsWith("It ", StringComparison.Ordinal) || text.StartsWith("It's ", StringComparison.Ordinal);
    public readonly bool HasBlank = text.Contains('_');

    public int LastLevel = Word.Never;

    public bool IsFree(int level) => level - LastLevel >= distance;

    public bool Names(Word word) => Stems.AsSpan().Contains(word.Stem);
}

/// <summary>A clue for one word that refers to another.</summary>
sealed record Link(Word From, Word To, Clue Clue)
{
    public const int FirstLevelWithPuns = 300;

    /// <summary>
    /// A link may play on another meaning of its first word, but not on new players.
    /// Where the plain clues of both words speak of the same thing, it doesn't.
    /// </summary>
    public bool IsFairAt(int level) => level >= FirstLevelWithPuns || (From.Clues is [var from, ..] && To.Clues is [var to, ..]
        && From.Category == To.Category && (to.Names(From) || to.TellingStems.AsSpan().ContainsAny(from.TellingStems)));
}

/// <summary>Words that together point to a key word. Where a key has several topics, they are numbered.</summary>
sealed record Topic(Clue Title, Word Key, int NumberOfKey, Clue? Question, List<(Word Word, Clue Clue)> Members)
{
    public int LastLevel = Word.Never;
    public Kind? LastKind;
}
