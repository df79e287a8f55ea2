/*
 * Supplies the daily tests with levels and brings a day's board onto the screen. Make reads a text
 * grid, works out its words and numbers, and publishes the result as JSON in the folder from which
 * the content server delivers. EnterDay does this too, then loads the level through the calendar
 * system and enters the board; OpenDay also waits for the player's turn.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Makes crosswords for days from text files: the grid, an empty line, and the clues ("12 across", a tab, the text).</summary>
static class Days
{
    /// <summary>
    /// Paths below the tests folder, as Read expects them.
    /// </summary>
    public const string Small = "Board/Crossword/Sample.txt", Large = "Daily/Days/Large.txt";

    static string Folder => Path.Combine(Store.Folder, "content/activityfiles/TovelLevel/Release/Level/Android/EN/Daily");

    public static NewDailyData Calendar => Player.NewDailyData.Value;

    /// <summary>
    /// Works only while a crossword board is open; with another kind of board the cast fails.
    /// </summary>
    public static ClassicCrossCellManager Crossword => (ClassicCrossCellManager)Board;

    /// <summary>Puts a level on the content server, as it is.</summary>
    public static void Publish(string day, string json)
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(Path.Combine(Folder, day + ".txt"), json);
    }

    /// <summary>
    /// The day doubles as the level's number, so it must consist of digits: "20260311" becomes
    /// 20260311.
    /// </summary>
    public static void Make(string day, string file = Small) => Publish(day, Json.Write(Read(file, int.Parse(day))));

    /// <summary>Goes straight to the board of a day; without a network no offer comes between.</summary>
    public static void EnterDay(this Driver game, string day, string file = Small)
    {
        Make(day, file);
        // The level has to be fetched, so the network must be on until the load is done; it is
        // turned off again before the board opens.
        game.Do("service network normal");
        Player.ClassicLevel.Value = LateLevel;
        Ways.SkipGuides();
        var calendar = AppEngine.GetSystem<NewDailySystem>();
        bool? loaded = null;
        calendar.LoadLevel(day, answer => loaded = answer);
        // Waits for success, not just for an answer, so a level that fails to load stops the test
        // here.
        game.Until(() => loaded == true);
        // Both places must name the day before the board is entered.
        DataManager.ProcessData.newDailyData = calendar.stampStr = day;
        game.Do("service network offline");
        game.EnterBoard(GameMode.DailyCross);
    }

    public static void OpenDay(this Driver game, string day, string file = Small)
    {
        game.EnterDay(day, file);
        game.Turn();
    }

    static ClassicCrossLevel Read(string file, int id)
    {
        string[] lines = File.ReadAllText(Path.Combine(Assets.Folder, "../tests", file)).Split('\n', StringSplitOptions.TrimEntries);
        // The first empty line ends the grid. Its rows should be equally long, since the width is
        // taken from the first.
        string[] grid = [.. lines.TakeWhile(line => line != "")];
        // Two clues with the same key make this throw, and a word without a clue fails when the
        // questions are built.
        var clues = lines.Where(line => line.Contains('\t')).Select(line => line.Split('\t')).ToDictionary(parts => parts[0], parts => parts[1]);
        var level = new ClassicCrossLevel { ID = id, SizeRow = grid.Length, SizeCol = grid[0].Length, Theme = "COMMON" };
        int number = 0;
        for (int row = 0; row < grid.Length; row++)
        for (int column = 0; column < grid[0].Length; column++)
        {
            // Across comes first and down second; the index decides the direction further on.
            string[] answers = [Answer(row, column, 0, 1), Answer(row, column, 1, 0)];
            if (answers.All(answer => answer == ""))
                continue;
            // Counts only squares where a word begins. A square that begins two words gives both
            // the same number.
            number++;
            foreach (var (index, answer) in answers.Index().Where(entry => entry.Item != ""))
                level.Questions.Add(new()
                {
                    ID = level.Questions.Count + 1, Answer = answer, Question = clues[$"{number} {(index == 0 ? "across" : "down")}"],
                    Number = number, Horizontal = index == 0, Row = row, Col = column, MaxAutoHint = -1,
                });
        }
        return level;

        // Gives the word that begins on this square in the given direction, or an empty text. A
        // letter before the square means that the word began earlier: in APE only the A gives an
        // answer. A single letter is no word, and reading stops after 20 squares.
        string Answer(int row, int column, int down, int right)
        {
            // Squares beyond the edge count as blocked, so words at the border need no special
            // case.
            char At(int step) => grid.ElementAtOrDefault(row + step * down)?.ElementAtOrDefault(column + step * right) is { } letter and not '\0' ? letter : '#';
            string letters = string.Concat(Enumerable.Range(0, 20).Select(At).TakeWhile(char.IsLetter));
            return letters.Length > 1 && !char.IsLetter(At(-1)) ? letters : "";
        }
    }
}
