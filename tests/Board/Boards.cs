using System.Numerics;

namespace Tovel.Tests;

/// <summary>Puts a test on the main line's board, with answers of its own choice.</summary>
static class Boards
{
    /// <summary>All hints are open here, and the pet's tips are the sparing kind.</summary>
    public const int LateLevel = 151;

    public static BaseGameManager Manager => Stage.Find<BaseGameManager>()!;
    public static BaseCellManager Board => Manager.CellManager;
    public static BaseKeyBoard Keys => Manager.GetEntity<BaseKeyBoard>()!;
    public static BaseSkillManager HintBar => Manager.GetEntity<BaseSkillManager>()!;
    public static BasePet Pet => Manager.GetEntity<BasePet>()!;

    /// <summary>The rows as they stand: capitals are fixed, small letters typed, dots empty.</summary>
    public static string Rows => string.Join(' ', Board.Words.Select(word => string.Concat(word.ValidCells.Select(cell => cell.State switch
    {
        CellState.filled => cell.Answer,
        CellState.inputted => cell.Letter.ToLowerInvariant(),
        _ => ".",
    }))));

    public static (int Row, int Column)? Cursor => Board.CurCell is { } cell ? (cell.RowIndex, cell.ColIndex) : null;

    public static BaseCell Cell(int row, int column) => Board.Words[row].Cells[column];

    /// <summary>The layout point of a square, as a target that can be touched through whatever covers it.</summary>
    public static string At(int row, int column) => Point(Cell(row, column).TouchBox.Middle);

    public static string Point(Vector2 point) => $"{point.X:0},{point.Y:0}";

    /// <summary>Makes the answers the player's level; a dash splits one into parts. No letters fly unless asked for.</summary>
    public static void Prepare(string answers, int level = LateLevel, int flying = 0)
    {
        var questions = answers.Split(' ').Select((answer, index) => new
        {
            id = index + 1,
            question = $"Clue {index + 1}",
            answer = answer.Replace("-", ""),
            maxHt = flying,
            wordSpit = answer.Contains('-') ? string.Join(',', answer.Split('-').Select(part => part.Length)) : "",
        });
        Store.SetText($"MainLevel_{level}.txt", Json.Write(new { ID = 900_000 + level, Mode = 1, Questions = questions.ToList() }));
        Player.ClassicLevel.Value = level;
        Ways.SkipGuides();
    }

    public static void OpenBoard(this Driver game, string answers, int level = LateLevel, int flying = 0)
    {
        Prepare(answers, level, flying);
        game.EnterBoard();
        game.Turn();
    }

    /// <summary>Opens the player's level straight away; without a network no offer comes between.</summary>
    public static void EnterBoard(this Driver game, bool online = false)
    {
        game.Do(online ? "service network normal" : "service network offline");
        game.LoadLevel();
        game.EnterBoard(GameMode.Classic);
    }

    /// <summary>Opens the board of a mode, whose level has been loaded.</summary>
    public static void EnterBoard(this Driver game, GameMode mode)
    {
        UIManager.CloseAll();
        DataManager.ProcessData._GameMode = mode;
        var director = MainSceneDirector.Instance!;
        if (director.IsInGame())
        {
            director.GetUIRoot(GameUI.Game)!.Hidden();
            director.GetUIRoot(GameUI.Game)!.Show(null);
        }
        else
        {
            director.SwitchUi(GameUI.Game);
        }
        game.Until(() => Stage.Find<BaseGameManager>()?.fsmManager != null);
    }

    /// <summary>Runs until it is the player's turn.</summary>
    public static double Turn(this Driver game) =>
        game.Until(() => Manager.StateMachine.IsInPlayingState && !HintBar.IsDuringUse && Keys.IsInReach, 15);

    public static void TypeAndWait(this Driver game, string letters)
    {
        game.Type(letters);
        game.Turn();
    }

    public static void Keystrokes(this Driver game, string keys)
    {
        foreach (string key in keys.Split(' '))
            game.Key(key);
    }
}
