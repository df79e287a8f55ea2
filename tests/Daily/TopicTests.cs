/*
 * Plays the daily topic puzzle, from the wheel that shows the day's two topics to the win and its
 * star, and checks the clues that the server gives out over 400 days. Enter only taps the way in,
 * since wheel, board or network notice may follow; Spin goes on until the play button is there,
 * and Begin waits for the board. Tests that depend on the date set the clock in Before, ahead of
 * the game's start. Where a test kills the game, Keep and Kept carry the expected values into the
 * next run.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class TopicTests
{
    static DailySystem Daily => AppEngine.GetSystem<DailySystem>();

    static string Today => Player.TodayKey.Value;

    [Fact]
    public void The_wheel_leads_to_a_puzzle_that_outlives_a_kill_and_is_won_once_whenever_the_game_ends() => Play.Game(
        game =>
        {
            Spin(game);
            // Home must not put what is due in front of the board.
            TapjoyOfferwall.OfferwallReward.Value = 50;
            game.Tap("PlayButton");
            Begin(game);
            Assert.True(UIManager.isEmpty());
            TapjoyOfferwall.OfferwallReward.Value = 0;
            // The board must hold the day's words in the same order as the system lists them.
            Assert.Equal(Daily.GetDailyLevel().Select(clue => clue.Answer), Board.Words.Select(word => word.Answer));
            game.Solve(2);
            game.Turn();
            game.Type("Z");
            (Board.Words[^1].HintCount, Board.Words[^1].IsKeyboardHintUsed) = (2, true);
            game.Type("Q");
            // Taken right before the kill. The next run must give back these rows, solved and
            // merely typed letters alike, together with the two hint marks set by hand on the last
            // word.
            game.Keep("rows", Rows);
            game.Kill();
        },
        game =>
        {
            // No spin this time: a puzzle that was begun opens its board straight from home.
            Enter(game);
            Begin(game);
            Assert.Equal((game.Kept<string>("rows"), 2, true), (Rows, Board.Words[^1].HintCount, Board.Words[^1].IsKeyboardHintUsed));
            game.Keep("coins", Player.Coin.Value);
            game.Keep("squares", Board.ValidCellCount);
            game.Solve();
            // Killed before the win window can come, so star, coins and trophies must be there at
            // the next start without it.
            game.Until(() => Board.GameFinished);
            game.Kill();
        },
        game =>
        {
            // Once the day is won its list of clues is empty.
            Assert.Equal((1, true, 0), (Player.Stars.Value, Player.ToadyFinished.Value, Daily.GetDailyLevel().Count));
            Assert.Equal((game.Kept<int>("coins") + 20, game.Kept<int>("squares")), (Player.Coin.Value, Player.Cup.Value));
        });

    /// <summary>
    /// The clock starts at 23:50 and goes on 1200 seconds, to 00:10 of the next day. From 11 March
    /// that is still March and the star shows; from 31 March it is April, whose count stays at 0.
    /// </summary>
    [Theory, InlineData(11, 1), InlineData(31, 0)]
    public void A_board_that_is_open_over_midnight_brings_its_own_month_a_star_and_leaves_the_new_days_puzzle(int day, int stars) => Play
        .Before<(int day, int)>(test => Clock.SetDate(new(2026, 3, test.day, 23, 50, 0, DateTimeKind.Utc)))
        .Game((day, stars), (game, test) =>
        {
            Spin(game);
            game.Tap("PlayButton");
            Begin(game);
            string yesterday = Today;
            game.Do("clock +1200");
            AppEngine.STimeHeart.AyncTime();
            game.Run(1);
            Assert.NotEqual(yesterday, Today);
            game.Solve();
            game.Wait("continueBtn", 20);
            game.Tap("continueBtn");
            game.Until(() => MainSceneDirector.Instance!.IsInHome());
            // The win belongs to yesterday, so today's puzzle must not be marked as finished.
            Assert.Equal((test.stars, false), (Player.Stars.Value, Player.ToadyFinished.Value));
        });

    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void The_arrow_stops_at_both_topics_of_the_day_and_their_cards_are_laid_out(int days) => Play
        .Before<int>(days => Clock.SetDate(Driver.FirstDate.AddDays(days)))
        .Game(days, (game, _) =>
        {
            Enter(game);
            game.Wait("DailyChallengeWindow");
            var window = Stage.Find<DailyChallengeWindow>()!;
            foreach (var (index, id) in Daily.GetTodayLevelCategory().Index())
            {
                string topic = AppEngine.GetSystem<WordCategorySystem>().GetCategoryName(id);
                game.Until(() => window.content[index].Children.Count == 1);
                Assert.Equal($"Block_{topic}.prefab", window.content[index].Children[0].Name);

                // The picture that the arrow points at.
                var way = game.Find($"Wheel/{topic}/Icon").LayoutBox.Middle - window.runArrow.LayoutBox.Middle;
                // The angle from the arrow to the picture, 0 along positive Y and growing towards
                // negative X, less the arrow's own turn.
                float degrees = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)) - window.runArrow.Turn;
                // The remainder folds full turns away, so that 350 degrees counts as 10 and
                // passes.
                Assert.InRange(MathF.Abs(MathF.IEEERemainder(degrees, 360)), 0, 21);
            }
        });

    [Fact]
    public void Without_the_server_the_wheel_says_so_and_can_be_opened_again() => Play.Game(game =>
    {
        Outside.Set("server", "offline");
        Enter(game);
        game.Wait("NetConnectFailed");
        game.Key("Escape");
        // Home must be at rest again before the second try, or the tap on the way in could be
        // lost.
        game.Until(() => UIManager.isEmpty() && HomeScreen.Machine.IsIdle());
        Outside.Set("server", "normal");
        Spin(game);
    });

    [Fact]
    public void In_four_hundred_days_no_clue_comes_again_within_a_year() => Play.Game(game =>
    {
        Dictionary<string, int> lastDay = [];
        HashSet<int> lengths = [], topics = [];
        for (int day = 0; day < 400; day++)
        {
            var clues = Ask(day);
            Assert.Equal(2, clues.Select(clue => clue.CategoryID).Distinct().Count());
            Assert.Equal(clues.Count, clues.DistinctBy(clue => clue.Answer).Count());
            // A clue of day 0 may return on day 367 at the earliest. This runs before the day is
            // noted below, since otherwise each clue would meet itself.
            Assert.All(clues, clue => Assert.True(!lastDay.TryGetValue(clue.Question, out int last) || day - last > 366, clue.Question));
            clues.ForEach(clue => lastDay[clue.Question] = day);
            lengths.Add(clues.Count);
            topics.UnionWith(clues.Select(clue => clue.CategoryID));
        }
        // The exact ends are checked: the shortest day has 7 clues, the longest 12, and six topics
        // take part in all.
        Assert.Equal((7, 12, 6), (lengths.Min(), lengths.Max(), topics.Count));

        string morning = Json.Write(Ask(0));
        // 46800 seconds are 13 hours. The list for a given day number must not change with the
        // time at which it is asked for.
        game.Do("clock +46800");
        Assert.Equal(morning, Json.Write(Ask(0)));

        List<DailyQuestionEntity> Ask(int day) =>
            game.Await(Web.PostJson(Const.ServerUrl, Json.Write(new DailyRequestWord { daily = day }))).Accepted<DailyWordList>()!.data!.dailyInit;
    });

    static void Enter(Driver game)
    {
        HomeScreen.Arrive(game, 30);
        game.Tap("DailyTheme");
    }

    static void Begin(Driver game)
    {
        game.Until(() => Stage.Find<DailyGameManager>()?.fsmManager != null);
        game.Turn();
    }

    /// <summary>
    /// Stops short of pressing the play button, so that a test can first change what home has to
    /// show.
    /// </summary>
    static void Spin(Driver game)
    {
        Enter(game);
        game.Wait("PlayButton", 20);
        game.Run(0.5);
    }
}
