/*
 * Tests the questions of the quiz shows on their way from the bank to the player. The checker must
 * pass the published questions and name what is wrong with a spoilt one, and a new question must
 * leave earlier days as they were. The last test compares what the game receives, a file for each
 * show day from the server and one for each category from its own content, with the same
 * questions.
 */
extern alias content;

using System.Text.Json.Nodes;
using content::Tovel.Content;

namespace Tovel.Tests;

/// <summary>The questions of the quiz shows: their checker, their days, and the files that the game gets.</summary>
public class QuizTests
{
    /// <summary>
    /// Read once and shared by the tests here, so a test that needs other questions must change a
    /// copy.
    /// </summary>
    static readonly List<QuizLine> Quiz = Bank.ReadQuiz(Assets.Folder);

    [Fact]
    public void All_questions_keep_every_rule_and_last_two_more_years()
    {
        Assert.Empty(new QuizRules(Assets.Folder).Faults(Quiz));
        Assert.True(QuizDay.LastDay > DateOnly.FromDateTime(DateTime.UtcNow).AddYears(2), $"The days end on {QuizDay.LastDay:yyyy-MM-dd}.");
    }

    [Fact]
    public void A_new_question_at_the_end_of_its_category_moves_no_day_before_its_own()
    {
        // The new question goes right behind the last one of its category and difficulty. Put
        // further up, it could take the turn of questions that already have their day.
        var line = Quiz.Last(line => line is { Category: 1, Difficulty: 1 });
        var changed = Quiz.ToList();
        changed.Insert(Quiz.IndexOf(line) + 1, line with { Question = "New" });
        var days = QuizDay.All(Quiz).Zip(QuizDay.All(changed)).ToList();
        int first = days.FindIndex(pair => !pair.First.Questions.SequenceEqual(pair.Second.Questions));
        // The first day that differs must be the one that asks the new question, so all days
        // before it are unchanged. If no day differs, the index is -1 and the lookup throws, which
        // fails the test too.
        Assert.Contains(days[first].Second.Questions, question => question.Question == "New");
    }

    /// <summary>
    /// The question is added behind the published ones, with its right answer first. The fault must
    /// start with new.tsv, so that it is told of the new line and not of an old one. The last two
    /// cases clash with a question that is already published, as the new line is the only one
    /// added.
    /// </summary>
    [Theory]
    [InlineData("Which planet is red?", "Mars", "Venus", "Venus", "Saturn", "needs 4 different answers")]
    [InlineData("Which planet is red?", "The dusty fourth planet from the Sun", "Venus", "Earth", "Saturn", "much longer")]
    [InlineData("Which planet is red?", "A planet", "Venus", "Earth", "Saturn", "not of one form")]
    [InlineData("Is Mars red?", "Mars", "Venus", "Earth", "Saturn", "the question says Mars")]
    [InlineData("Which планета is red?", "Mars", "Venus", "Earth", "Saturn", "the font lacks")]
    [InlineData("Which of all the planets that circle the bright and burning Sun, year after year, far away from one another, is the red one?",
        "Mars", "Venus", "Earth", "Saturn", "is too long")]
    [InlineData("What does a conductor wave in front of the orchestra?", "A baton", "A flag", "A hat", "A glove", "also stands in")]
    [InlineData("What does the conductor wave before an orchestra?", "A baton", "A flag", "A hat", "A glove", "asks the same as")]
    public void The_checker_names_what_is_wrong_with_a_question(string question, string right, string a, string b, string c, string fault) =>
        Assert.Contains(new QuizRules(Assets.Folder).Faults([.. Quiz, new("new.tsv(1)", 4, 1, question, [right, a, b, c])]),
            found => found.StartsWith("new.tsv") && found.Contains(fault));

    [Fact]
    public void The_content_server_has_a_file_for_each_show_day_and_the_game_one_for_each_category() => Play.Game(game =>
    {
        var day = QuizDay.All(Quiz).Single(show => show.Date == new DateOnly(2026, 12, 29));
        var puzzles = JsonNode.Parse(Ask("20261229").Text)!["AllPuzzles"]!.AsArray();
        // Each show has seven questions, numbered from 1, and its file puts the right answer first
        // among the choices. The day before this show has none, so its file must be missing.
        Assert.Equal(Enumerable.Range(1, 7), puzzles.Select(puzzle => (int)puzzle!["Id"]!));
        Assert.Equal(day.Questions.Select(line => line.Answers[0]), puzzles.Select(puzzle => (string)puzzle!["Choices"]![0]!));
        Assert.False(Ask("20261228").Ok);

        string sheet = Catalog.Text("TriviaCategory_config.asset")!;
        foreach (var lines in Quiz.GroupBy(line => line.Category))
        {
            Assert.Contains($"\n{lines.Key},", sheet);
            var questions = JsonNode.Parse(Catalog.Text($"Trivia_category_{lines.Key}.txt")!)!.AsArray();
            // The right answer stands under the name that its number gives: with correct at 2, it
            // is answer2.
            Assert.Equal(lines.Select(line => line.Answers[0]), questions.Select(each => (string)each![$"answer{each["correct"]}"]!));
            // The right answers of a category must be spread over exactly three places.
            Assert.Equal(3, questions.DistinctBy(each => (int)each!["correct"]!).Count());
        }

        WebAnswer Ask(string day) => game.Await(Web.Get($"{PathLevelConst.TriviaLevelSeverUrl}{day}.txt"));
    });
}
