/*
 * Plays from the first level to level 27 with random but seeded moves, and checks that trophies
 * and chests add up at the end. Each pass of the loop notes the level and trophies, lets Act make
 * one move, runs the game for a short random time and compares the counters with the notes. The
 * squares seen on each board give the expected total, so the test needs no knowledge of when a win
 * happens.
 */
using static Tovel.Tests.Boards;
using static Tovel.Tests.Wins;

namespace Tovel.Tests;

/// <summary>A new player who presses every button in reach, up to the first hard level.</summary>
public class RestlessJourneyTests
{
    /// <summary>
    /// Escape stands twice in the list, so it is drawn two times in five.
    /// </summary>
    static readonly string[] Keystrokes = ["Escape", "Escape", "Enter", "Tab", "Space"];

    /// <summary>
    /// The seed picks the moves and the ads as well: seed 1 plays with "nofill", seed 2 with
    /// "fill".
    /// </summary>
    [Theory, InlineData(1), InlineData(2)]
    public void Whatever_is_pressed_between_the_levels_each_win_and_each_chest_counts_once(int seed) => Play
        .Before<int>(seed => Outside.Set("ads", seed % 2 == 0 ? "fill" : "nofill"))
        .Game(seed, (game, seed) =>
        {
            var chance = new Random(seed);
            // Keyed by level, so a board seen in many passes, or left and entered again, still
            // counts once in the sum.
            Dictionary<int, int> trophies = [];
            List<int> chests = [];
            int won = 0;
            for (int move = 0, lastWin = 0; Player.ClassicLevel.Value < 27; move++)
            {
                int level = Player.ClassicLevel.Value, cups = Player.Cup.Value;
                // The way leads to other boards, too, which have trophies of their own.
                bool mainLine = DataManager.ProcessData._GameMode == GameMode.Classic;
                if (mainLine && Stage.Find<BaseGameManager>()?.fsmManager != null && !Board.GameFinished)
                    trophies[level] = Board.ValidCellCount;
                Act(game, chance);
                // The product of two fractions favours short waits: 0.5 and 0.5 give 0.125 s, and
                // the result stays below 0.5 s.
                game.Run(chance.NextDouble() * chance.NextDouble() * 0.5);

                // The mode was read before the move, so trophies are credited to the board on
                // which the move began, even if the move has left it.
                if (mainLine)
                    won += Player.Cup.Value - cups;
                // An empty list answers 0 here, so the first chest, at level 5, is taken as well.
                if (Player.RewardLevel.Value > chests.LastOrDefault())
                    chests.Add(Player.RewardLevel.Value);
                if (Player.ClassicLevel.Value > level)
                    lastWin = move;
                Assert.False(Window is { windowStatus: UIWindowBase.WindowStatus.Opened } && MainSceneDirector.Instance!.IsInHome());
                // The allowance is counted from the last move that raised the level, so a long
                // journey passes and only a standstill fails.
                if (move - lastWin > 3000)
                    Assert.Fail($"Stuck at level {level}: {game.See()}");
            }
            Assert.Equal([5, 10, 15, 20, 25], chests);
            Assert.Equal(trophies.Values.Sum(), won);
        });

    /// <summary>
    /// Makes one move from a roll of 0 to 99. On an unfinished board, 0-2 press a key, 3-29 tap
    /// buttons, 30-97 type and 98-99 pause and resume. Elsewhere 0-19 press a key and 20-97 tap
    /// buttons. The pause is tested before the buttons, or it could not happen off the board.
    /// </summary>
    static void Act(Driver game, Random chance)
    {
        int roll = chance.Next(100);
        bool typing = Stage.Find<BaseGameManager>()?.fsmManager != null && !Board.GameFinished;
        if (roll < (typing ? 3 : 20))
        {
            game.Key(Keystrokes[chance.Next(Keystrokes.Length)]);
        }
        else if (roll > 97)
        {
            game.Pause();
            game.Resume();
        }
        else if (roll < 30 || !typing)
        {
            var buttons = Stage.FindAll<Button>().Where(button => button.Node.Shown && Input.CanReach(button.Node) && IsHarmless(button)).ToList();
            // One or two taps. The list is not renewed between them, so the second may land where
            // a button has just gone.
            for (int presses = chance.Next(1, 3); presses > 0 && buttons.Count > 0; presses--)
                game.Tap(Point(buttons[chance.Next(buttons.Count)].Node.LayoutBox.Middle));
        }
        else if (Board.CurCell is { } cell)
        {
            game.Key(cell.Answer);
        }
        else
        {
            game.Key("Tab");
        }
    }

    static bool IsHarmless(Button button) => !button.Node.Path.Contains("IsOverDialog") && !button.Node.Path.Contains("Setting");
}
