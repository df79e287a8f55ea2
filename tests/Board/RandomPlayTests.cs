/*
 * Plays random moves against a running game and checks after each one that the board has not hung
 * and that its cursor, letters and counts still agree. Act picks a move by a roll, CheckBoard
 * tests the rules, and BoardIsBusy drives the clock that tells a hang from a normal wait. One test
 * plays levels and watches the heap, the other plays crosswords of successive days. Both use fixed
 * seeds.
 */
using System.Numerics;
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>A restless player. RANDOM_PLAY_MINUTES=60 makes a long run of it, whose figures the detailed test log shows.</summary>
public class RandomPlayTests(Xunit.Abstractions.ITestOutputHelper output)
{
    /// <summary>
    /// The digits start the hints of the same number, and Escape can end a use that has begun.
    /// </summary>
    static readonly string[] Moves = ["Left", "Right", "Up", "Down", "Tab", "Enter", "Space", "Backspace", "1", "2", "3", "4", "Escape"];

    [Theory, InlineData(1, 1), InlineData(2, 33), InlineData(3, 700)]
    public void Random_play_ends_without_an_error_a_hang_or_growing_memory(int seed, int level)
    {
        int minutes = int.Parse(Environment.GetEnvironmentVariable("RANDOM_PLAY_MINUTES") ?? "4");
        // The figures leave the game's part of the test through this file, which is read after the
        // game has ended.
        string figures = Path.GetTempFileName();
        Play.Game((seed, level, minutes, figures), (game, run) =>
        {
            var chance = new Random(run.seed);
            Player.ClassicLevel.Value = run.level;
            game.EnterBoard(online: true);
            var heap = new List<long>();
            for (int quarter = 0; quarter < 4; quarter++)
            {
                // A quarter of the minutes in seconds: 4 minutes make four quarters of 60 s each.
                double end = Clock.RealTime + run.minutes * 15;
                for (double lastTurn = Clock.RealTime; Clock.RealTime < end;)
                {
                    // Moves on whenever the board can be played, so the difference checked next is
                    // the length of one unbroken wait. Thirty seconds of it count as a hang.
                    if (!BoardIsBusy())
                        lastTurn = Clock.RealTime;
                    Assert.True(Clock.RealTime - lastTurn < 30, $"The board hangs in {Stage.Find<BaseFSMManager>()?.CurState}: {game.See()}");
                    Act(game, chance);
                    CheckBoard();
                    game.Run(chance.NextDouble() * 0.5);
                }
                game.Measure(0.2);
                // A full collection comes first, so that garbage not yet collected is not taken
                // for growth. The shift by 20 turns bytes into whole megabytes.
                heap.Add(GC.GetTotalMemory(forceFullCollection: true) >> 20);
            }
            File.WriteAllText(run.figures, $"levels won: {Player.ClassicLevel.Value - run.level}; heap by quarter, MB: {string.Join(' ', heap)}");
            Assert.True(Player.ClassicLevel.Value > run.level, "No level was won.");
            // Compares the last quarter with the second and not the first, in which things are
            // still being loaded. Growth of up to 8 MB passes, and so does a fall of up to 100.
            Assert.InRange(heap[^1] - heap[1], -100, 8);
        });
        output.WriteLine(File.ReadAllText(figures));
        File.Delete(figures);
    }

    /// <summary>Letters that two words share, hints that reach across them, and a check that lasts: all must still add up after anything.</summary>
    [Fact]
    public void Random_play_leaves_a_crossword_whole_and_ends_in_stars() => Play.Game(game =>
    {
        var chance = new Random(1);
        int day = 0;
        double end = Clock.RealTime + 500;
        for (double lastTurn = Clock.RealTime; Clock.RealTime < end;)
        {
            // A finished or missing board is replaced by that of the next day, padded to two
            // digits, so day 3 ends in 03. OnBoard must be asked first because Board needs a board
            // on the stage.
            if (!OnBoard || Board.GameFinished)
                game.EnterDay($"202602{++day:00}", file: null);
            if (!BoardIsBusy())
                lastTurn = Clock.RealTime;
            Assert.True(Clock.RealTime - lastTurn < 30, $"The board hangs in {Stage.Find<BaseFSMManager>()?.CurState}: {game.See()}");
            Act(game, chance);
            // About one round in thirty taps the last hint in the bar, which Act leaves out when
            // it drags one of the first four. The dialog that may follow is accepted with Enter.
            if (OnBoard && chance.Next(30) == 0)
                game.Tap(Point(HintBar.Hints[^1].Node.LayoutPosition));
            if (UIManager.GetUI("SeeWrongDialog.prefab") != null)
                game.Key("Enter");
            CheckBoard();
            game.Run(chance.NextDouble() * 0.5);
        }
        Assert.True(Days.Calendar.monthStarsCount.GetValueOrDefault("202602") > 1, $"Few stars in {day} days: {Rows}");
    });

    static bool OnBoard => Stage.Find<BaseGameManager>()?.fsmManager != null;

    /// <summary>
    /// An open window is not a hang, since the player can act on it. The board is busy only if no
    /// window is open and the Delete key still cannot be reached. OnBoard comes first so that Keys
    /// is not asked without a board.
    /// </summary>
    static bool BoardIsBusy() => OnBoard && UIManager.isEmpty() && !Input.CanReach(Keys.GetOneKey("Delete")!.Node);

    static void CheckBoard()
    {
        // These counts must hold on every screen, so they are checked before the return for a
        // missing board.
        Assert.True(Player.Coin.Value >= 0 && Player.Hint1.Value >= 0 && Player.Bee.Value >= 0);
        if (!OnBoard || Board.GameFinished)
            return;
        // SingleOrDefault throws if two squares have the focus, and gives null if none has, which
        // then must match a missing cursor.
        Assert.Equal(Board.CurCell, Board.Cells.SingleOrDefault(cell => cell.IsFocused));
        // The rules below hold only at rest. During a verdict or a hint, a full row may not be
        // judged yet and a square may show a letter it does not hold.
        if (!Manager.StateMachine.IsInPlayingState || HintBar.IsDuringUse)
            return;
        Assert.True(Board.CurCell == null || Board.CurWord!.Cells.Contains(Board.CurCell), $"The cursor has left its word: {Rows}");
        Assert.DoesNotContain(Board.Cells, cell => cell.State == CellState.normal && cell.letterText.text != " ");
        // A full row that is not complete should have been judged and cleared. If one is left at
        // rest, the player is stuck with it.
        Assert.DoesNotContain(Board.Words, word => !word.IsComplete && word.GetNotFillCells().Count == 0);
    }

    static void Act(Driver game, Random chance)
    {
        string Anywhere() => Point(new Vector2(chance.Next(-530, 530), chance.Next(-950, 950)));
        string OnASquare() => Point(Board.Cells[chance.Next(Board.Cells.Count)].TouchBox.Middle);

        int roll = chance.Next(100);
        // && binds before ||, so this branch is for play without a board, or with a window open
        // that no hint in use accounts for. Three quarters of the rolls press Enter, to get
        // through windows quickly.
        if (!OnBoard || !UIManager.isEmpty() && !HintBar.IsDuringUse)
        {
            if (roll < 3 && !Stage.FindAll<GameLoadingWindow>().Any())
                game.EnterBoard(online: roll > 0);
            else if (roll < 12)
                game.Key("Escape");
            else if (roll < 25)
                game.Tap(Anywhere());
            else
                game.Key("Enter");
            return;
        }
        // The cases are upper bounds, so each share is the distance to the one before: 45 in 100
        // type right letters, 15 a random letter, 16 a key from Moves, and so on.
        switch (roll)
        {
            case < 45:
                // Types one to seven right letters, so that rows get solved and levels are won.
                // The cursor is read anew for each, because the letter before may have moved it,
                // taken it away or ended the board.
                for (int letters = chance.Next(1, 8); letters > 0 && OnBoard && Board.CurCell is { } cell; letters--)
                    game.Key(cell.Answer);
                break;
            case < 60:
                game.Key($"{(char)('A' + chance.Next(26))}");
                break;
            case < 76:
                game.Key(Moves[chance.Next(Moves.Length)]);
                break;
            case < 84:
                game.Tap(OnASquare());
                break;
            case < 89:
                game.Drag(Point(HintBar.Hints[chance.Next(4)].Node.LayoutPosition), OnASquare(), 0.1);
                break;
            case < 93:
                game.Tap(Anywhere());
                break;
            case < 95:
                game.Drag(Anywhere(), Anywhere(), 0.1);
                break;
            case < 97:
                game.Pause();
                game.Resume();
                break;
            case < 98:
                var settings = Settings;
                var setting = new[] { settings.EraseWrongWord, settings.SkipFilledSquares, settings.SelectFirstSolt }[chance.Next(3)];
                // The setting stays flipped, so the moves that follow run under changing
                // combinations.
                setting.Value = !setting.Value;
                break;
            default:
                // Refills what the hints cost, so that they can still be paid for late in a long
                // run.
                Player.Coin.Value += 200;
                Player.Bee.Value += chance.Next(2);
                break;
        }
    }
}
