/*
 * Pictures boards at their extremes by choosing levels through a score, such as the length of a
 * clue or theme. Open brings each level to a steady state with some rows solved before the picture
 * is taken. The windows in the middle need the board beneath them, as they take its hint and
 * current word, so the level is won only after them.
 */
using Scripts_Game.Managers;

namespace Tovel.Sheet;

/// <summary>Each kind of board at its largest, half solved, what opens over a board, and the skins.</summary>
static class BoardTour
{
    /// <summary>
    /// Looked up at each use, so that it follows the board now on the stage; it throws if there is
    /// none.
    /// </summary>
    static BaseCellManager Board => Stage.Find<BaseGameManager>()!.CellManager;

    public static void Play(Visit visit)
    {
        visit.GoHome(14);
        Open(visit, 14, rows: 2);
        visit.Game.Type("Z");
        visit.Picture("typing", 0.3);
        // One Z for each valid cell of the current word that is still in the normal state.
        visit.Game.Type(new string('Z', Board.CurWord!.ValidCells.Count(cell => cell.State == CellState.normal)));
        visit.Picture("wrong answer", 0.1);

        visit.Do("field Coin 9876543", "call give Hint1 1234", "call give Hint2 12");
        foreach (var kind in new[] { 1, 2, 3, 4, 5, 7 }.Select(number => (UpgradeLevelMode)number))
        {
            // Levels of other modes score 0, so the total of answer letters counts only within
            // this kind: five answers of six letters score 30.
            Open(visit, Longest.Level(level => level.Mode != kind ? 0 : level.Questions.Sum(clue => clue.Answer.Length)), rows: 2);
            visit.Picture($"largest {kind} board");
        }
        Open(visit, Longest.Level(level => level.Questions[0].Question.Length), rows: 0);
        visit.Picture("longest first clue");
        Open(visit, Longest.Level(level => level.Theme.Length), rows: 1);
        visit.Picture("longest theme");
        Open(visit, Longest.Level(level => level.Questions.Max(clue => clue.Question.Length)), rows: 0);
        // Solves as many rows as the longest clue's index, so index 5 means five rows.
        visit.Game.Solve(Board.Words.MaxBy(word => word.BaseQuestion!.Question.Length)!.Index);
        visit.Picture("longest clue", 2);

        visit.Window("ThemeNotice", 0.8, "Rainbow");
        visit.Window("HintNotice", 0.8, Stage.Find<BaseHint>(), 34);
        visit.Window("ClassicSettingDialog");
        visit.Window("FeedBackDialog", 1.2, Board.CurWord!.BaseQuestion!.Question);
        visit.Game.Solve();
        visit.Game.Until(() => Stage.Find<WinWindow>() is not null, 30, "the win window");
        visit.Picture("late win", 4.8);

        // Index comes before Skip, so the first skin pictured has index 1 and opens level 31.
        foreach (var (index, skin) in AppEngine.GetSystem<GameSkinSystem>().AllSkins!.Index().Skip(1))
        {
            visit.Do($"call skin {skin.ID}");
            Open(visit, 30 + index, rows: 1);
            visit.Game.Type("Z");
            visit.Picture($"skin {skin.DisplayName}", 0.3);
        }
    }

    static void Open(Visit visit, int level, int rows)
    {
        visit.GoToBoard(level);
        visit.Game.UntilPlaying();
        visit.Game.Solve(rows);
        visit.Game.Run(2.5);
        // Waits again, because solving rows may have left the playing state.
        visit.Game.UntilPlaying();
    }
}
