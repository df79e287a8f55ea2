/*
 * Plays the daily calendar as a player would: from home into the month's window, onto a day's
 * board and back again. Where a test hands several steps to Play.Game, each later step starts from
 * what the earlier ones saved, so coins, stars and unlocked days carry over. A test first
 * publishes the level of its day and arrives at home, and only then opens the calendar. LookOf and
 * DaysShown read the visible state of the day squares.
 */
using static Tovel.Tests.Boards;
using static Tovel.Tests.Days;

namespace Tovel.Tests;

public class CalendarTests
{
    const string Today = "20260311", Missed = "20260310";

    [Fact]
    public void From_home_through_a_day_to_its_star_and_the_month_s_first_gift() => Play.Game(
        game =>
        {
            Make(Today);
            Arrive(game);
            // The first gift needs three stars; two are given here and the win below brings the
            // third.
            Calendar.MonthStarsAdd("202603", 2);
            game.Tap("DailyCrossword");
            game.Wait("NewDailyDialog");
            Assert.Equal("current", LookOf(11));
            game.Tap("Btn_Close");
            game.WaitGone("NewDailyDialog");
            game.Tap("DailyCrossword");
            game.Idle();
            game.Tap("NewDailyDialog/Btn_Play");
            game.Until(() => Stage.Find<DailyCrossGameManager>()?.fsmManager != null, 20);
            game.Turn();
            // Leaving the unfinished board must lead back to the calendar, from where the same day
            // can be entered again.
            game.Tap("Btn_Back");
            game.Wait("NewDailyDialog", 10);
            game.Idle();
            game.Tap("11");
            game.Until(() => Stage.Find<DailyCrossGameManager>()?.fsmManager != null, 20);
            game.Solve();
            game.Wait("CONTINUE", 30);
            // Read only after the win, so that the 30 coins expected below are measured from
            // CONTINUE onwards and belong to the gift.
            int coins = Player.Coin.Value;
            game.Tap("CONTINUE");
            game.Wait("CommonRewardDialog", 20);
            Assert.Equal((coins + 30, 3), (Player.Coin.Value, Calendar.monthStarsCount["202603"]));
            game.Kill();
        },
        game =>
        {
            Arrive(game);
            int coins = Player.Coin.Value;
            game.Tap("DailyCrossword");
            game.Wait("NewDailyDialog");
            game.Idle();
            // The gift has been taken and the day is complete, so neither tap may pay anything or
            // leave the calendar.
            game.Tap("Stage1/Gift");
            game.Tap("11");
            game.Run(2);
            Assert.Equal(("complete", coins), (LookOf(11), Player.Coin.Value));
            Assert.True(game.Shows("NewDailyDialog"));
        });

    [Fact]
    public void A_missed_day_costs_coins_or_a_video_and_stays_open() => Play.Game(
        game =>
        {
            Make(Missed);
            Arrive(game);
            // One coin short of the price of 100: the day must stay locked and the coins
            // untouched.
            Player.Coin.Value = 99;
            Open(game);
            game.Tap("10");
            game.Tap("Btn_Coins");
            game.Run(2);
            Assert.Equal((99, DayItemState.NotUnlock), (Player.Coin.Value, Calendar.GetDayState(Missed)));

            UIManager.CloseAll();
            Player.Coin.Value = 100;
            Open(game);
            game.Tap("10");
            game.Tap("Btn_Coins");
            // A single step lies between the purchase and the check, and the kill follows at once.
            // The next run therefore only finds the day open if payment and unlocking were both
            // stored right away.
            game.Step();
            Assert.Equal((0, DayItemState.Uncomplete), (Player.Coin.Value, Calendar.GetDayState(Missed)));
            game.Kill();
        },
        game =>
        {
            Arrive(game);
            Open(game);
            game.Tap("10");
            // The paid day opens directly this time; a second charge could not be met from 0
            // coins.
            game.Until(() => Stage.Find<DailyCrossGameManager>()?.fsmManager != null, 20);
            Assert.Equal(0, Player.Coin.Value);
        },
        game =>
        {
            // Another missed day, because the 10th is open already. The purse is still at 0 from
            // the earlier steps, so only the video can open this one.
            Make("20260309");
            Arrive(game);
            game.Serve();
            Open(game);
            game.Tap("9");
            game.Tap("Btn_Video");
            game.WatchAd();
            game.Until(() => Stage.Find<DailyCrossGameManager>()?.fsmManager != null, 60);
            Assert.Equal((0, DayItemState.Uncomplete), (Player.Coin.Value, Calendar.GetDayState("20260309")));
        });

    /// <summary>
    /// The levels are empty text, broken JSON, a word of six letters on a board three wide, and two
    /// words without a place whose first letters C and D would share one square.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("""{ "SizeRow": 3, "SizeCol": 3, "Questions": [{ "answer": "LONGER", "Horizontal": true }] }""")]
    [InlineData("""{ "SizeRow": 3, "SizeCol": 3, "Questions": [{ "answer": "CAT", "Horizontal": true }, { "answer": "DOG", "Number": 1 }] }""")]
    public void A_day_that_cannot_be_had_leaves_the_player_at_the_calendar(string level) => Play.Game(level, (game, level) =>
    {
        Publish(Today, level);
        Arrive(game);
        Open(game);
        game.Tap("11");
        game.Wait("NetConnectFailDialog", 10);
        Assert.True(UIManager.GetUI(NewDailyEnter.Window) != null && MainSceneDirector.Instance!.IsInHome());
        game.Key("Escape");
        // A good level replaces the bad one and the same tap is repeated, which shows that a
        // failed load is not remembered.
        Make(Today);
        game.Idle();
        game.Tap("11");
        game.Until(() => Stage.Find<DailyCrossGameManager>()?.fsmManager != null, 20);
    });

    [Fact]
    public void The_months_lead_back_to_the_first_and_no_further_than_today() => Play.Game(game =>
    {
        Arrive(game);
        Open(game);
        var window = (NewDailyDialog)UIManager.GetUI(NewDailyEnter.Window)!;
        Assert.False(window.rightButton.Node.Active);
        // From March 2026 back to August 2021 are 55 months, so the last 15 calls must change
        // nothing.
        for (int month = 0; month < 70; month++)
            window.Last();
        Assert.Equal(("AUG 2021", false), (window.yearTitle.Text, window.leftButton.Node.Active));
        // It began on a Sunday and had 31 days; each month shows its own, also those that need six weeks.
        Assert.Equal(31, DaysShown);
        // October 2022 began on a Saturday: six empty squares and 31 days make 37, more than five
        // rows of seven.
        window.SetMonthTo(2022, 10);
        Assert.Equal((31, "locked"), (DaysShown, LookOf(31)));
        game.Run(0.2);
        var sheet = window.Node.Search("Sheet")!.LayoutBox;
        // The sixth row must not reach below the sheet. Squares with no alpha are unused and may
        // lie anywhere.
        Assert.All(window.Node.AllBelow<DayItem>(), day => Assert.True(day.Node.Alpha == 0 || day.Node.LayoutBox.Bottom > sheet.Bottom));
        // Only 41 months lead from October 2022 to March 2026; the surplus calls must stop at the
        // current month.
        for (int month = 0; month < 70; month++)
            window.Next();
        Assert.Equal("MAR 2026", window.yearTitle.Text);
    });

    /// <summary>
    /// Unused squares stay in the tree with an alpha of 0, so counting the items alone would give
    /// too many.
    /// </summary>
    static int DaysShown => Stage.Find<DailyChallengeItem>()!.Node.AllBelow<DayItem>(false).Count(day => day.Node.Alpha > 0);

    /// <summary>
    /// Gives the name of the animation that the day's square is playing. The day must be visible in
    /// the shown month; otherwise Find returns null and the test fails here.
    /// </summary>
    static string? LookOf(int day) =>
        Stage.Find<DailyChallengeItem>()!.Node.AllBelow<DayItem>(false).Find(item => item.Node.Alpha > 0 && item.dayText.Text == $"{day}")!.ani.Current;

    static void Arrive(Driver game)
    {
        Ways.SkipGuides();
        HomeScreen.Arrive(game, 60);
    }

    /// <summary>
    /// Needs the home screen. It waits until the game is idle, so that a tap can follow directly.
    /// </summary>
    static void Open(Driver game)
    {
        game.Tap("DailyCrossword");
        game.Wait("NewDailyDialog");
        game.Idle();
    }
}
