using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Plays a crossword that is made from the shared parts of the boards, as every new board will be.</summary>
public class CrosswordTests
{
    [Fact]
    public void A_crossword_from_a_text_file_is_played_to_its_win_and_outlives_a_kill() => Play.Game(game =>
    {
        OpenCrossword(game);
        Assert.Equal(("APE", 16, 36), (Board.CurWord!.Answer, Board.Words.Count, Board.ValidCellCount));
        foreach (string answer in new[] { "APE", "BUILD", "POSTURE" })
            TypeAnswer(game, answer);
        Assert.Equal("PIT", Board.Words.First(word => !word.IsHorizontal && word.IsComplete).Answer);
        game.Type("XNT");
        game.Kill();
    }, game =>
    {
        OpenCrossword(game);
        game.Shot("/tmp/board/a.png");
        while (Board.GetNotCompleteWord() is [var word, ..])
            TypeAnswer(game, word.Answer);
        game.Until(() => Board.GameFinished);
    });

    static void OpenCrossword(Driver game)
    {
        Catalog.LayOver(Path.Combine(Assets.Folder, "../tests/Board/Crossword"));
        var skin = AppEngine.GetSystem<Scripts_Game.Managers.GameSkinSystem>().CurSkin;
        (skin.DailyCrossGame, skin.DailyCrossCell) = ("SampleCrossword.prefab", "SampleSquare.prefab");
        Player.ClassicLevel.Value = LateLevel;
        Ways.SkipGuides();
        game.Do("service network offline");
        DataManager.ProcessData._GameMode = GameMode.DailyCross;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Game);
        game.Until(() => Stage.Find<BaseGameManager>()?.fsmManager != null);
        game.Turn();
    }

    static void TypeAnswer(Driver game, string answer)
    {
        var word = Board.Words.Find(word => word.Answer == answer)!;
        word.SetSelect(true);
        while (!word.IsComplete)
        {
            word.FocusFirstCanInputCell();
            game.Type(Board.CurCell!.Answer);
        }
        game.Turn();
    }
}
