using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Plays levels of the main line for a test.</summary>
static class MainLevels
{
    public static ClassicUpgradeGameManager Main => (ClassicUpgradeGameManager)Manager;
    public static ClassicUpgradeQuestionDisplay Clue => Main.GetEntity<ClassicUpgradeQuestionDisplay>()!;
    public static string OpenWords => string.Join(' ', Board.GetNotCompleteWord().Select(word => word.Answer));

    /// <summary>Opens one of the game's own levels, for a player who has seen every guide.</summary>
    public static void OpenLevel(this Driver game, int level)
    {
        Ways.SkipGuides();
        Player.ClassicLevel.Value = level;
        game.EnterBoard();
        game.Turn();
    }

    /// <summary>Opens a made-up level. Each clue is an answer, perhaps followed by further members of its JSON; no letters fly.</summary>
    public static void OpenMadeUp(this Driver game, UpgradeLevelMode mode, int level, params string[] clues)
    {
        var questions = clues.Select((clue, index) => clue.Split(',', 2) is [var answer, .. var more]
            ? $$"""{ "id": {{index + 1}}, "question": "Clue {{index + 1}}", "answer": "{{answer}}"{{string.Concat(more.Select(text => "," + text))}} }"""
            : "");
        Store.SetText($"MainLevel_{level}.txt", $$"""{ "ID": {{900_000 + level}}, "Mode": {{(int)mode}}, "Questions": [{{string.Join(',', questions)}}] }""");
        game.OpenLevel(level);
    }

    /// <summary>Taps a square, and lets the board scroll to it.</summary>
    public static void TapSquare(this Driver game, int row, int column)
    {
        game.Tap(Cell(row, column).Node.Children[0]);
        game.Run(0.4);
    }
}
