/*
 * Shows the main line first as a crossword at level 20 and then on the plain board at level 9.
 * Both are switched on by a command and off again when done, so the setting does not carry over
 * into what is played next.
 */
namespace Tovel.Sheet;

/// <summary>The main line as crosswords, and on the plain board.</summary>
static class OtherBoardTour
{
    public static void Play(Visit visit)
    {
        visit.GoHome(20);
        visit.Do("field Coin 9876543", "call crosswords");
        visit.GoToBoard(20);
        // The theme shows as a toast while the level begins, so it is caught before UntilPlaying.
        visit.Game.Until(() => UIManager.GetUI("LevelToast.prefab") != null, 5, "the theme");
        visit.Picture("theme of a crossword", 0.6);
        visit.Game.UntilPlaying();
        visit.Game.Solve(6);
        visit.Picture("largest crossword of the main line", 3);

        visit.Do("call crosswords false", "call plain");
        visit.GoToBoard(9);
        visit.Game.UntilPlaying();
        var board = Stage.Find<ClassicCellManager>()!;
        visit.Game.Solve(1);
        visit.Game.Run(2.5);
        board.VerticalWords[0].SetSelect(true);
        visit.Picture("theme word of the plain board");
        visit.Do("call plain false");
    }
}
