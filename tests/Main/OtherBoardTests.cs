/*
 * Plays the player's level on two other boards, chosen by a driver command: call crosswords or
 * call plain. Without the command the crossword line is closed and answers its callers at once
 * with nothing. Open then sets the level and enters the board, so a level reached by winning has
 * to be checked before Open is called. As in the other tests, each lambda after a kill sees only
 * what was saved, and Keep carries values across.
 */
using Scripts_Game.Managers;
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>The main line as crosswords, and on the plain board.</summary>
public class OtherBoardTests
{
    static ClassicCrossLevelSystem Crosswords => AppEngine.GetSystem<ClassicCrossLevelSystem>();

    [Fact]
    public void The_crosswords_are_won_one_after_the_other_and_explain_each_new_thing_once() => Play.Game(game =>
    {
        game.Do("call crosswords");
        // Lets the welcome guides run, which the expected list names first.
        Player.GuideWelcome.Value = false;
        var seen = new List<string>();
        for (int level = 1; level <= 20; level++)
        {
            Assert.Equal(level, Player.ClassicLevel.Value);
            game.EnterBoard();
            Assert.IsType<ClassicCrossGameManager>(Manager);
            var typing = BoardCommands.StartSolving(1000);
            game.Until(() =>
            {
                // The state can be current with no guide to show, so none is passed over. A guide
                // still open from the last poll is not noted twice.
                if (Manager.StateMachine.currentState is ClassicCrossPlayerGuideState { guide: var guide and not ClassicCrossGuide.none }
                    && seen.LastOrDefault() != $"{level} {guide}")
                    seen.Add($"{level} {guide}");
                return !typing.Running;
            }, 200);
            // A won level must leave no progress behind for the next one to pick up.
            Assert.False(Store.Has("ClassicCrossLevelProgress"));
        }
        Assert.Equal(["1 welcome", "1 welcome2", "6 circle", "8 feedback", "17 hardTip", "17 hardTip2"], seen);
    });

    [Fact]
    public void A_won_crossword_opens_the_next_one_and_brings_its_trophies_once_whenever_the_game_ends() => Play.Game(game =>
    {
        game.Do("call crosswords");
        Open(game, 7);
        game.Solve(2);
        game.Turn();
        game.Keep("rows", Rows);
        game.Kill();
    }, game =>
    {
        Open(game, 7);
        Assert.Equal(game.Kept<string>("rows"), Rows);
        game.Expect("Fields and animals");
        int squares = Board.ValidCellCount;
        game.Solve();
        game.Until(() => Board.GameFinished);
        game.Keep("squares", squares);
        game.Kill();
    }, game =>
    {
        // The game was killed as soon as the board was finished, yet level and trophies are there:
        // one trophy for each square, neither lost nor paid twice.
        Assert.Equal((8, game.Kept<int>("squares")), (Player.ClassicLevel.Value, Player.Cup.Value));
        Open(game, 8);
        Assert.Equal(0, Board.CompletedWordsCount);
    });

    [Fact]
    public void The_crossword_line_answers_at_once_while_it_is_closed_and_gives_the_cards_that_lie_behind_the_player() => Play.Game(game =>
    {
        bool? loaded = null;
        Crosswords.LoadLevel(1, done => loaded = done);
        // There is no waiting here on purpose: while the line is closed, the callback has to run
        // before LoadLevel returns.
        Assert.False(loaded);
        Assert.Equal("unknown", Crosswords.GetWorldConfigVersionName());

        game.Do("call crosswords");
        Player.ClassicLevel.Value = 11;
        // Level 21 comes round to the level with ID 1, and a negative level is refused.
        foreach (var (level, there) in new[] { (10, true), (21, true), (-1, false) })
        {
            loaded = null;
            Crosswords.LoadLevel(level, done => loaded = done);
            game.Until(() => loaded != null);
            Assert.Equal(there, loaded);
        }
        Assert.Equal(1, Crosswords.GetLevel(21)!.ID);
        Assert.Equal("heart.film", Assert.Single(Crosswords.GetLevel(10)!.Questions, clue => !string.IsNullOrEmpty(clue.VideoName)).VideoName);
        var cards = Levels.GetOwnCards();
        Assert.Equal(["1", "2"], cards.Select(card => card.cardID));
        // Asking a second time must give the same counts and points, so the call may not add to
        // what it gave before.
        Assert.Equal(cards.Select(card => (card.count, card.Praise_points)), Levels.GetOwnCards().Select(card => (card.count, card.Praise_points)));

        game.Do("call crosswords false");
        Assert.Empty(Levels.GetOwnCards());
    });

    [Fact]
    public void The_theme_word_of_the_plain_board_turns_its_column_and_gives_its_letters_but_no_win() => Play.Game(game =>
    {
        game.Do("call plain");
        Open(game, 1);
        Assert.Empty(Plain.VerticalWords);
        Open(game, 9);
        game.Tap(Cell(0, 1).Node);
        // The second tap on the square turns from its row to the theme word, which shows as blanks
        // because it has no question.
        game.Tap(Cell(0, 1).Node);
        game.Expect("___ ___");
        // It has no clue, so nobody counts its mistakes or gives it away.
        var report = Manager.GameTempData;
        // A value far above any real stay, so that a reset by the wrong letters would show. Six Zs
        // fill the theme word and still must not count as a mistake.
        report.WordStayTimeForTip = 1_000_000;
        game.Type("ZZZZZZ");
        game.Run(2);
        Assert.Equal((0, true), (report.WrongCount, report.WordStayTimeForTip >= 1_000_000));
        game.Type("BEACON");
        game.Run(1);
        // BEACON has replaced the Zs. Its letters stand second in the first three rows and fourth
        // in the last three.
        Assert.Equal(".B.... .E..... .A.. ...C. ...O ...N", Rows);
        Assert.Equal((0, 9), (Board.CompletedWordsCount, Player.ClassicLevel.Value));
        game.Kill();
    }, game =>
    {
        Open(game, 9);
        var theme = Assert.Single(Plain.VerticalWords);
        // The blanks now read as the solved word, in the same two halves.
        Assert.Equal((true, "BEA CON"), (theme.IsComplete, theme.GetDisplayQuestion()));
        game.Solve();
        game.Until(() => Board.GameFinished);
        Assert.Equal(10, Player.ClassicLevel.Value);
    });

    [Theory, InlineData("crosswords", "CrossLevel_2.txt"), InlineData("plain", "ClassicLevel_2.txt")]
    public void A_damaged_level_ends_in_a_message_and_a_home_that_works(string line, string file) => Play
        .Before<(string, string File)>(test => Catalog.AddKind(name => name == test.File ? "{ broken" : Catalog.Text(name)))
        .Game((line, file), (game, test) =>
        {
            game.Do($"call {test.line}");
            Ways.SkipGuides();
            HomeScreen.Arrive(game, 2);
            game.Tap("Btn_Play");
            game.Wait("NetConnectFailDialog");
            game.Key("Escape");
            game.WaitGone("NetConnectFailDialog");
            // The file of level 2 stays broken for the whole run, so the home screen is tried with
            // level 3.
            Player.ClassicLevel.Value = 3;
            game.Tap("Btn_Play");
            game.UntilPlaying();
        });

    static ClassicCellManager Plain => (ClassicCellManager)Board;

    static void Open(Driver game, int level)
    {
        Ways.SkipGuides();
        Player.ClassicLevel.Value = level;
        game.EnterBoard();
        game.Turn();
    }
}
