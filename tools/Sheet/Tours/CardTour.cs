/*
 * Opens the knowledge card by its button and then directly, shows the win window at two levels,
 * and ends with the speech panel on a board. The speech steps put words into the voice service
 * before tapping the button, so no real speech is needed.
 */
namespace Tovel.Sheet;

/// <summary>What only a developer opens: the speech panel, the knowledge cards, and the win window on which they are pieced together.</summary>
static class CardTour
{
    public static void Play(Visit visit)
    {
        visit.GoHome(14);
        visit.Do("call cards", "wait \"Read the story\"", "run 2", "tap \"Read the story\"");
        visit.Picture("KnowledgeCardDialog");
        visit.Do("tap KnowledgeCardDialog/Btn_Close", "run 1");
        visit.Window("KnowledgeCardDialog", 2);
        foreach (int level in new[] { 13, 16 })
        {
            visit.Do($"field ClassicLevel {level}");
            visit.Window("ClassicWinDialog", 4, 123);
        }

        // Picks the level by its longest answer, which is then the one selected and spoken below.
        visit.GoToBoard(Longest.Level(level => level.Questions.Max(clue => clue.Answer.Length)));
        visit.Game.UntilPlaying();
        visit.Do("call voice", "run 1");
        visit.Picture("speech panel");
        visit.Do("service voice say I think that it is an extraordinarily long word", "tap Btn_Voice", "run 2");
        visit.Picture("speech heard", 0.4);
        visit.Do("run 12");
        var board = Stage.Find<BaseGameManager>()!.CellManager;
        board.Words.MaxBy(word => word.Answer.Length)!.SetSelect(true);
        // The answer is read from CurWord before the first of these commands runs, so the word
        // must be selected beforehand.
        visit.Do("run 1", $"service voice say {board.CurWord!.Answer}", "tap Btn_Voice", "run 1.2");
        visit.Picture("speech right", 0.1);
        visit.Do("run 6", "service voice refuse", "tap Btn_Voice", "wait FBPermissionDialog");
        visit.Picture("FBPermissionDialog");
    }
}
