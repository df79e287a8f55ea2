namespace Tovel.Game;

/// <summary>A question with three answers.</summary>
public class TriviaQuestion
{
    public int id;
    public int category;

    /// <summary>0 is easy.</summary>
    public int difficulty;

    public string question = "";
    public string answer1 = "", answer2 = "", answer3 = "";

    /// <summary>The number of the right answer, from 1.</summary>
    public int correct;

    private List<TriviaQuestionChoice>? list;

    protected virtual string[] Answers => [answer1, answer2, answer3];

    /// <summary>The same choices each time, in an order of chance.</summary>
    public List<TriviaQuestionChoice> GetChoices() =>
        CusRandom.RandomList(list ??= [.. Answers.Select((answer, i) => new TriviaQuestionChoice(i + 1, answer, i + 1 == correct))]);

    public string GetAnswer() => Answers.ElementAtOrDefault(correct - 1) ?? "";
}

/// <summary>An answer to choose.</summary>
public sealed record TriviaQuestionChoice(int ID, string Description, bool IsRight);

/// <summary>A question with four answers.</summary>
public sealed class CardTriviaQuestion : TriviaQuestion
{
    public string answer4 = "";

    protected override string[] Answers => [.. base.Answers, answer4];
}
