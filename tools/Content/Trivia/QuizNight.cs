using System.Text.Json;

namespace Tovel.Content;

/// <summary>The questions of the quiz night and the card quiz, a file for each category. The night shows three answers, the cards all four.</summary>
public static class QuizNight
{
    const int Answers = 3;

    public static IEnumerable<(string Name, byte[] Bytes)> Files(List<QuizLine> quiz) => quiz.GroupBy(line => line.Category)
        .Select(lines => ($"Trivia_category_{lines.Key}.txt", JsonSerializer.SerializeToUtf8Bytes(lines.Select(Question), Level.Format)));

    /// <summary>The right answer stands at each place by turns.</summary>
    static object Question(QuizLine line, int index)
    {
        int right = index % Answers;
        string[] answers = [line.Answers[1], line.Answers[2]];
        answers = [.. answers[..right], line.Answers[0], .. answers[right..]];
        return new
        {
            id = 1000 * line.Category + index + 1, category = line.Category, difficulty = line.Difficulty - 1, question = line.Question,
            answer1 = answers[0], answer2 = answers[1], answer3 = answers[2], answer4 = line.Answers[3], correct = right + 1,
        };
    }
}
