/*
 * Drives the quiz show mostly through its own calls (StartRound, AnswerRight, Fail,
 * ClaimFinalReward) and compares status, round id and coins after each move of the clock. Round
 * ids are dates written as numbers, so Tuesday's round is 20260310 and Thursday's 20260312. Where
 * a test passes two lambdas to Game, the second picks up from the state the first has left behind;
 * numbers needed there travel through Keep and Kept, because the lambdas share no locals. The
 * player's level has to be set before GoOnAt, since the show stays shut below its entry level.
 */
using Framework;
using Trivia;
using static Tovel.Tests.Quiz;

namespace Tovel.Tests;

/// <summary>The days of the quiz: when it is on, what survives, and what is paid.</summary>
public class QuizShowTests
{
    [Fact]
    public void A_show_lasts_from_Tuesday_to_Thursday_with_one_round_a_day() => Play.Before(() => Clock.SetDate(Tuesday.AddDays(-1))).Game(game =>
    {
        // The events are collected in one list so that their order and number can be checked, not
        // just that they came.
        List<string> heard = [];
        Show.OnNewIssueStart += () => heard.Add("show");
        Show.OnIssueEnd += () => heard.Add("over");
        Show.OnNewRoundStart += () => heard.Add("round");
        Show.OnRoundEnd += () => heard.Add("round over");
        Player.ClassicLevel.Value = Level;
        Show.CheckStatus();
        Assert.Equal(TriviaStatus.NotOpen, Show.CurrentStatus);

        // On Monday the day kept the show shut; now it is the level. Tuesday is entered twice, and
        // 91 is still too low while 92 opens the show.
        Player.ClassicLevel.Value = 91;
        GoOnAt(game, Tuesday);
        Assert.Equal(TriviaStatus.NotOpen, Show.CurrentStatus);
        Player.ClassicLevel.Value = 92;
        GoOnAt(game, Tuesday);
        Assert.Equal((TriviaStatus.ReadyToStart, 20260310), (Show.CurrentStatus, Show.CurrentRoundId));
        Assert.Equal(["show"], heard);

        // Won on the first day.
        heard.Clear();
        // Read before the round, so that the step rewards paid on the way (5, 15 and 20) count as
        // well as the share.
        int coins = Player.Coin.Value;
        Show.StartRound();
        Answer(7);
        Assert.Equal(TriviaStatus.Success, Show.CurrentStatus);
        Assert.InRange(Show.RemainingPlayers, 15, 25);
        // 10000 coins are split among the players left and rounded up: 25 players give 400 each,
        // 15 give 667.
        int share = (int)Math.Ceiling(10000.0 / Show.RemainingPlayers);
        Show.ClaimFinalReward();
        // The second claim must pay nothing; the sum below holds the share once.
        Show.ClaimFinalReward();
        Assert.Equal((TriviaStatus.CoolDown, coins + 5 + 15 + 20 + share), (Show.CurrentStatus, Player.Coin.Value));

        // Given up on the second, with a question and its reward behind.
        GoOnAt(game, Wednesday);
        Assert.Equal((TriviaStatus.ReadyToStart, 0), (Show.CurrentStatus, Show.CurrentProgress));
        Show.StartRound();
        Answer(1);
        Show.AnswerWrongOrTimeOut();
        Assert.NotNull(Show.Fail());
        // Only the first call ends the round and returns something; a repeated one finds nothing
        // left to fail.
        Assert.Null(Show.Fail());
        Assert.Equal(TriviaStatus.CoolDown, Show.CurrentStatus);

        // Begun on the last, and not ended: the show goes without it.
        GoOnAt(game, Thursday);
        Show.StartRound();
        GoOnAt(game, Thursday.AddDays(1));
        Assert.Equal(TriviaStatus.NotOpen, Show.CurrentStatus);
        // The list was cleared after "show". Each of the two finished rounds is heard ending
        // twice, and the following day brings "round". Thursday's unfinished round adds no "round
        // over", only the "over" of the whole show.
        Assert.Equal(["round over", "round over", "round", "round over", "round over", "round", "over"], heard);

        // A week later the next one begins, while the game runs.
        Clock.SetDate(Tuesday.AddDays(7));
        game.Until(() => Show.CurrentStatus == TriviaStatus.ReadyToStart);
    });

    [Fact]
    public void The_last_round_closes_the_show_until_next_week() => Play.Before(() => Clock.SetDate(Thursday)).Game(
        game =>
        {
            Player.ClassicLevel.Value = Level;
            GoOnAt(game, Thursday);
            Show.StartRound();
            Show.AnswerWrongOrTimeOut();
            Show.Fail();
            // On Wednesday the same steps lead to CoolDown; after Thursday no round follows, so
            // the show is NotOpen at once, and still is in the second lambda.
            Assert.Equal(TriviaStatus.NotOpen, Show.CurrentStatus);
        },
        _ => Assert.Equal(TriviaStatus.NotOpen, Show.CurrentStatus));

    [Theory, InlineData(TriviaStatus.InProgress), InlineData(TriviaStatus.AnswerRight), InlineData(TriviaStatus.AnswerWrong), InlineData(TriviaStatus.Success)]
    public void A_kill_loses_nothing_and_pays_nothing_twice(TriviaStatus when) => Play.Game(when,
        (game, when) =>
        {
            Player.ClassicLevel.Value = Level;
            GoOnAt(game, Wednesday);
            Show.StartRound();
            // Brings the round to the wanted status: Success needs 6 + 1 = 7 right answers,
            // AnswerRight stops at the third with its reward still open, and the other two cases
            // start from two right answers.
            Answer(when == TriviaStatus.Success ? 6 : 2);
            if (when is TriviaStatus.AnswerRight or TriviaStatus.Success)
                Show.AnswerRight();
            else if (when == TriviaStatus.AnswerWrong)
                Show.AnswerWrongOrTimeOut();
            Assert.Equal(when, Show.CurrentStatus);
            game.Keep("coins", Player.Coin.Value);
            game.Keep("players", Show.RemainingPlayers);
            game.Run(1);
            game.Kill();
        },
        (game, when) =>
        {
            // The coins must equal those before the kill, so the restart itself pays no open
            // reward; for AnswerRight that comes only with the tap on nextButton below.
            Assert.Equal((when, game.Kept<int>("players"), game.Kept<int>("coins")), (Show.CurrentStatus, Show.RemainingPlayers, Player.Coin.Value));
            HomeScreen.Arrive(game, Level);
            game.Tap("Quiz");
            game.Wait("TriviaDialog");
            game.Run(0.5);
            game.Tap("nextButton");
            // The same button leads on to whatever was interrupted. After a right answer that is
            // the quiz window itself, where the reward of 15 for the third step is paid and the
            // round goes on.
            game.Wait(when switch
            {
                TriviaStatus.InProgress => "TriviaPuzzleDialog",
                TriviaStatus.AnswerWrong => "TriviaPuzzleWrongDialog",
                TriviaStatus.Success => "TriviaFinalRewardDialog",
                _ => "TriviaDialog",
            });
            if (when == TriviaStatus.AnswerRight)
                Assert.Equal((TriviaStatus.InProgress, game.Kept<int>("coins") + 15), (Show.CurrentStatus, Player.Coin.Value));
        });

    [Fact]
    public void An_unclaimed_prize_waits_over_midnight_and_the_end_of_its_show() => Play.Before(() => Clock.SetDate(Thursday)).Game(
        game =>
        {
            Player.ClassicLevel.Value = Level;
            GoOnAt(game, Thursday);
            Show.StartRound();
            Answer(7);
        },
        game =>
        {
            GoOnAt(game, Tuesday.AddDays(7));
            int coins = Player.Coin.Value;
            // Five days later the old round still holds the show: its id is Thursday's, and the
            // new show can't begin before the prize is claimed.
            Assert.Equal((TriviaStatus.Success, 20260312), (Show.CurrentStatus, Show.CurrentRoundId));
            Show.ClaimFinalReward();
            Assert.Equal(coins + Show.FinalShare, Player.Coin.Value, 700f);
            // Needed beside the line above, whose tolerance of 700 would also accept an unchanged
            // balance.
            Assert.True(Player.Coin.Value > coins);
            game.Until(() => Show.CurrentStatus == TriviaStatus.ReadyToStart);
        });

    [Fact]
    public void A_reached_step_is_paid_even_if_the_day_ends_first() => Play.Game(
        game =>
        {
            Player.ClassicLevel.Value = Level;
            GoOnAt(game, Wednesday);
            Show.StartRound();
            Show.AnswerRight();
            // Kept while the 5 coins for the first step are still unpaid; nobody moves on from the
            // answer before the day ends.
            game.Keep("coins", Player.Coin.Value);
            game.Run(1);
            // No time runs between the new date and the kill, so it is the restarted game that
            // meets Thursday, pays the open 5 coins and offers the new round.
            Clock.SetDate(Thursday);
            game.Kill();
        },
        game => Assert.Equal((TriviaStatus.ReadyToStart, game.Kept<int>("coins") + 5), (Show.CurrentStatus, Player.Coin.Value)));

    [Fact]
    public void Missing_questions_are_fetched_again_and_newer_ones_replace_only_those_of_rounds_to_come() => Play.Before(() => Outside.Set("content", "offline")).Game(game =>
    {
        HomeScreen.Arrive(game, Level);
        Assert.Equal(TriviaStatus.NoLevel, Show.CurrentStatus);
        Outside.Set("content", "");
        game.Tap("Quiz");
        game.Tap("continueButton");
        game.Until(() => Show.CurrentStatus == TriviaStatus.ReadyToStart);

        var kept = TriviaLevelDownloader.GetLocalCache(20260311).Value!;
        // The clue of the round in hand, compared at the end: a newer file may change the cache
        // but not the questions already in use.
        string own = Show.GetPuzzle(1)!.Clue;
        string file = Path.Combine(Store.Folder, "content/activityfiles/TovelLevel/Release/Level/Android/EN/TriviaDaily/20260311.txt");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // An equal time stamp must leave the cache as it is; only the one that is greater by 1
        // brings in "New?".
        foreach (long stamp in new[] { kept.TimeStamp, kept.TimeStamp + 1 })
        {
            File.WriteAllText(file, Json.Write(new TriviaLevel { TimeStamp = stamp, AllPuzzles = [new() { Id = 1, Clue = "New?", Choices = ["Yes", "No"] }] }));
            Show.DownLoadLevel(DateMgr.Now);
            game.Run(2);
            Assert.Equal(stamp > kept.TimeStamp, TriviaLevelDownloader.GetLocalCache(20260311).Value!.AllPuzzles[0].Clue == "New?");
        }
        Assert.Equal(own, Show.GetPuzzle(1)!.Clue);
    });

    [Fact]
    public void The_evening_reminds_of_each_round_that_is_still_to_play() => Play.Before(() => Clock.SetDate(Tuesday)).Game(
        game =>
        {
            Settings.Notification.Value = true;
            Player.ClassicLevel.Value = Level;
            GoOnAt(game, Tuesday);
            Assert.Equal([10, 11, 12], Days());
            Show.StartRound();
            Show.AnswerWrongOrTimeOut();
            Show.Fail();
            // Giving up Tuesday's round takes away that evening's reminder and leaves those of the
            // 11th and 12th.
            Assert.Equal([11, 12], Days());
        },
        game =>
        {
            Assert.Equal([11, 12], Days());
            // Switching notifications off clears the reminders, and switching them on plans the
            // same ones again. Closing the quiz by its published config clears them although the
            // setting stays on.
            Settings.Notification.Value = false;
            Assert.Empty(Days());
            Settings.Notification.Value = true;
            Assert.Equal([11, 12], Days());
            game.Publish("WordTriviaConfig", """{ "IsOpen": false }""");
            game.Until(() => !Show.IsOpen);
            Assert.Empty(Days());
        });

    /// <summary>
    /// Gives the days of the month of the quiz reminders set for exactly 18:30. They are not
    /// sorted, so the comparisons also check the order in which the reminders are listed.
    /// </summary>
    private static int[] Days() =>
        [.. Tovel.Services.LocalNotifications.List().Where(one => one.Title == "Daily Trivia Time!" && one.Time.TimeOfDay == new TimeSpan(18, 30, 0)).Select(one => one.Time.Day)];
}
