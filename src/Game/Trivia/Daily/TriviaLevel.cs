namespace Trivia;

/// <summary>The questions of a day.</summary>
public sealed class TriviaLevel
{
    public int Issue;

    /// <summary>A file replaces the one at hand only with a higher number.</summary>
    public long TimeStamp;

    public List<TriviaPuzzle> AllPuzzles = [];
}

/// <summary>A question. The right answer is the first.</summary>
public sealed class TriviaPuzzle
{
    public int Id;
    public string Clue = "";
    public List<string> Choices = [];
}
