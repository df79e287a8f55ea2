/*
 * Checks the systems behind the daily games without playing a board: the daily theme with its
 * topics, stars and rewards, the library of clues, and the calendar's store of boards and levels.
 * The tests move the clock and make the server slow, failing or unreachable, then ask the systems
 * what they hold. Answers arrive through callbacks, so Fetch, Take and Load run the game until one
 * has come. PassMidnight moves the clock and has the game take over the new time.
 */
using static Tovel.Tests.Contests;
using Record = VideZozadazor.Record;

namespace Tovel.Tests;

public class DailySystemTests
{
    static DailySystem Theme => AppEngine.GetSystem<DailySystem>();

    /// <summary>
    /// The clock starts at 23:00 on December 30. Two hours lead to the 31st, where the stars stay,
    /// and 24 more to January 1, where month and year change together.
    /// </summary>
    [Fact]
    public void A_new_day_takes_the_puzzle_and_a_new_month_the_stars() => Play
        .Before(() => Clock.SetDate(new(2026, 12, 30, 23, 0, 0, DateTimeKind.Utc)))
        .Game(
            game =>
            {
                Wire.Settled(game);
                Theme.CheckDailyInfo();
                Assert.True(Fetch(game));
                Assert.Equal(2, Theme.GetTodayLevelCategory().Count);
                game.Keep("clue", Theme.GetDailyLevel()[0].Question);
                // Stands for a puzzle begun today; the change of day must remove it along with the
                // topics.
                Record.SetString(PrefKeys.DailyLevelProgress, "half done");
            },
            game =>
            {
                // A failed fetch must leave the topics stored by the previous run in place.
                Outside.Set("server", "refuse 500");
                Assert.False(Fetch(game));
                Assert.Equal(game.Kept<string>("clue"), Theme.GetDailyLevel()[0].Question);
                Outside.Set("server", "normal");
                (Player.Stars.Value, Player.DailyRewardState.Value) = (7, "1,0");

                PassMidnight(game, hours: 2);
                Assert.Equal(("2026-12-31", 7), (Player.TodayKey.Value, Player.Stars.Value));
                Assert.False(Record.HasKey(PrefKeys.DailyLevelProgress) || Theme.GetDailyLevel().Count > 0);
                Assert.True(Fetch(game));
                Assert.NotEqual(game.Kept<string>("clue"), Theme.GetDailyLevel()[0].Question);
                // Adds one star to the 7, marks the day as finished and empties the list of
                // topics.
                Theme.TodayWin();
                Assert.Equal((8, true, 0), (Player.Stars.Value, Player.ToadyFinished.Value, Theme.GetTodayLevelCategory().Count));

                PassMidnight(game, hours: 24);
                Assert.Equal(("27-01", "2027-01-01", 2027, 1), (Player.MonKey.Value, Player.TodayKey.Value, Theme.Year.Value, Theme.Mon.Value));
                Assert.Equal((0, "0,0,0,0", false), (Player.Stars.Value, Player.DailyRewardState.Value, Player.ToadyFinished.Value));
                Assert.Equal((40 + 60, ""), (Theme.coinNum, Theme.petId));
                // The new month must also have reached the data that is synchronised with the
                // cloud.
                Assert.Contains("\"27-01\"", Wire.Cloud.syncData.ToJsonString());
            });

    [Fact]
    public void Topics_that_arrive_after_midnight_are_those_of_the_new_day() => Play.Game(game =>
    {
        Wire.Settled(game);
        var now = AppEngine.STimeHeart.ServerTime;
        // Moves the clock to one second before midnight: at 10:00:00 the shift is 13:59:59. With
        // the slow server the request then begins on one day and is answered on the next.
        Clock.Shift(now.Date.AddDays(1).AddSeconds(-1) - now);
        Theme.CheckDailyInfo();
        Outside.Set("server", "slow 3");
        Assert.True(Fetch(game));
        // This check drops topics that belong to another day, so they survive it only if they
        // count as the new day's.
        Theme.CheckDailyInfo();
        Assert.NotEmpty(Theme.GetDailyLevel());
    });

    [Fact]
    public void A_clock_that_is_turned_there_and_back_takes_no_star_and_gives_none_twice() => Play.Game(game =>
    {
        Wire.Settled(game);
        Theme.CheckDailyInfo();
        Assert.True(Fetch(game));
        Theme.TodayWin();
        (Player.Stars.Value, Player.DailyRewardState.Value) = (7, "1,1,0,0");
        // Thirty days lead into another month, which starts with no stars, no claimed steps and an
        // unfinished day.
        PassMidnight(game, hours: 24 * 30);
        Assert.Equal((0, "0,0,0,0", false), (Player.Stars.Value, Player.DailyRewardState.Value, Player.ToadyFinished.Value));
        // Back in the old month, its stars, its claimed steps and the finished day must all
        // return, so nothing can be earned a second time.
        PassMidnight(game, hours: -24 * 30);
        Assert.Equal((7, "1,1,0,0", true), (Player.Stars.Value, Player.DailyRewardState.Value, Player.ToadyFinished.Value));
    });

    [Fact]
    public void Playing_without_clues_leads_home_and_frees_the_screen() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        // No topics have been fetched, so the loading window opens but no game can follow.
        Theme.PlayDailyGame();
        game.Until(() => UIManager.GetUI(GameLoadingWindow.Template) != null);
        game.Until(() => UIManager.GetUI(GameLoadingWindow.Template) == null && HomeScreen.Machine.IsIdle());
        // A tap that works shows that nothing invisible is left over the home screen to catch it.
        game.Tap("TrophyBox");
        game.Wait("CupRewardDialog");
    });

    [Fact]
    public void The_library_serves_each_clue_once_before_it_begins_again() => Play.Game(game =>
    {
        var categories = AppEngine.GetSystem<WordCategorySystem>();
        Assert.All(categories.GetAllIDs(), id => Assert.NotNull(categories.GetCategoryIcon(id)));
        Assert.Equal(("Language", "unknown"), (categories.GetCategoryName(4), categories.GetCategoryName(9)));
        // Each category asked for gives four clues, in the order of the request.
        Assert.Equal([2, 2, 2, 2, 5, 5, 5, 5], Take(2, 5).Select(clue => clue.CategoryID));

        // A category of 22 clues.
        Catalog.AddKind(name => name.Split('_', '.') is [_, "7", ("1" or "2") and var sheet, _]
            ? new CategotyQuestionContainer
            {
                Questions = [.. (sheet == "1" ? Enumerable.Range(0, 20) : [20, 21]).Select(id => new DailyQuestionEntity { ID = id })],
            }
            : null);
        // Thirteen calls of four clues make 52 from a stock of 22. The sixth call gets 20, 21, 0
        // and 1, so it runs over the end of the stock within one answer.
        var served = Enumerable.Range(0, 13).SelectMany(_ => Take(7)).Select(clue => clue.ID).ToList();
        Assert.Equal(Enumerable.Range(0, 52).Select(number => number % 22), served);

        List<DailyQuestionEntity> Take(params int[] ids)
        {
            List<DailyQuestionEntity>? clues = null;
            AppEngine.GetSystem<WorLibrarySystem>().GetDailyLevel([.. ids], answer => clues = answer);
            game.Until(() => clues != null);
            return clues!;
        }
    });

    [Fact]
    public void The_calendar_keeps_ten_boards_and_each_level_that_it_has_fetched() => Play.Game(game =>
    {
        var calendar = AppEngine.GetSystem<NewDailySystem>();
        Assert.Equal([1, 2, 3, 4, 5], calendar.GetRewardConfig(2026, 3)!.list.Select(stage => stage.phaseId));
        Assert.Null(calendar.GetRewardConfig(1999, 3));

        // Asking for a key also enters the day in the list of kept boards. The 10th is asked for
        // twice and still is the one to go when the 20th arrives as the eleventh day: age counts
        // from the first use.
        foreach (int day in Enumerable.Range(10, 10).Append(10).Append(20))
            Record.SetString(calendar.GetDailyGameRecordKey($"202603{day}"), "board");
        Assert.Equal(Enumerable.Range(11, 10), Enumerable.Range(10, 11).Where(day => Record.HasKey($"DailyProgress202603{day}")));

        // Cuts the server's address and the slash after it from the level URL, which leaves the
        // path inside the content folder.
        string folder = Path.Combine(Store.Folder, "content", PathLevelConst.ServerLevelURL[(AppSettings.ContentServer.Length + 1)..], "Daily");
        PrivateFiles.Write(Path.Combine(folder, "20260310.txt"), "<html>");
        PrivateFiles.Write(Path.Combine(folder, "20260311.txt"), """{ "SizeRow": 7, "SizeCol": 7, "Questions": [{ "answer": "CAT", "Horizontal": true }] }""");
        // No file was written for the first day, the second holds a web page instead of a level,
        // and only the third can be read.
        Assert.Equal([false, false, true], new[] { "20210731", "20260310", "20260311" }.Select(Load));
        Outside.Set("network", "offline");
        // Without a network the level must come from the copy kept by the load before.
        Assert.True(Load("20260311"));
        Assert.Equal(7, calendar.GetLevel(calendar.TimeToString(Clock.UtcNow))!.SizeRow);

        bool Load(string day)
        {
            // Stays null until the answer comes, which keeps "not answered yet" apart from
            // "failed".
            bool? loaded = null;
            calendar.LoadLevel(day, done => loaded = done);
            game.Until(() => loaded != null);
            return loaded == true;
        }
    });

    static bool Fetch(Driver game)
    {
        bool? fetched = null;
        Theme.CreateTodayLevelCategory(done => fetched = done);
        game.Until(() => fetched != null);
        return fetched == true;
    }

    /// <summary>
    /// A negative number turns the clock back. Whether a midnight is passed depends on the hour at
    /// which the test stands.
    /// </summary>
    static void PassMidnight(Driver game, int hours)
    {
        Clock.Shift(TimeSpan.FromHours(hours));
        // Shifting the clock alone is not enough: the game takes the new time over here and then
        // needs some time to act on it.
        AppEngine.STimeHeart.AyncTime();
        game.Run(3);
    }
}
