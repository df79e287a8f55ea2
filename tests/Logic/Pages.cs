using Zumbrile;
using Zumbrile.Model;

namespace Tovel.Tests;

/// <summary>Opens logic pages and plays them.</summary>
static class Pages
{
    public static Zumbrile.Board Board => LogicGameUI.inst!.board;

    public static List<Entry> Entries => GameMgr.currentLevelWrapper!.level!.entries;

    public static string Solved => string.Join(' ', Entries.Select(entry => entry.title).Where(Board.IsSolved));

    public static void OpenPage(this Driver game, int id)
    {
        HomeScreen.Arrive(game, 106);
        GameMgr.EnterGame(id);
        game.UntilPage();
    }

    /// <summary>Goes back to the page that was left.</summary>
    public static void ResumePage(this Driver game)
    {
        HomeScreen.Arrive(game, 106);
        GameMgr.EnterGame();
        game.UntilPage();
    }

    public static void UntilPage(this Driver game) => game.Until(() => LogicGameUI.inst != null && UIManager.GetUI(GameLoadingWindow.Template) == null);

    /// <summary>Types into a square on the real keyboard: its answer, or another word.</summary>
    public static void Answer(this Driver game, string label, string? word = null)
    {
        if (Board.curCell?.position != label)
            game.Tap(label);
        game.Type(word ?? Entries.Find(entry => entry.title == label)!.solution);
        game.Key("Enter");
    }
}
