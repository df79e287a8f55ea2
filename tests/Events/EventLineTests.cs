/*
 * Tests the two level lines of an event, crosswords and logic pages, from the arithmetic of their
 * track to rewards that must be paid once. ShortLine supplies a small track for the arithmetic
 * alone. The other tests begin an event, record wins without playing them, and let the line's
 * window count and pay them. Kills, closed windows and a following event come in between, to show
 * what is kept and what is cleared.
 */
using VideZozadazor.Prefs;
using Zumbrile;
using Record = VideZozadazor.Record;
using static Tovel.Game.WordLevelMode;
using static Tovel.Tests.Seasons;

namespace Tovel.Tests;

/// <summary>The crosswords and the logic pages of an event: their track, what a win brings, and what outlasts a kill or the next event.</summary>
public class EventLineTests
{
    const string WordWindow = "ActivityLevelDialog", PageWindow = "ActivityLogicLevelDialog";
    const int FirstWord = ChristmasSystem.LevelIdPrefixMode0 + 1, FirstPage = 10000241;

    static ActivityLogicSystem Logic => SystemManager.ActivityLogicSystem;

    /// <summary>
    /// The steps need 3, 5 and 8 items, so they end at 3, 8 and 16. Their marks lie at 1/6 and 3/6
    /// of the track, and a full track is 1. Seven items are four of the five in step two: 1/6 + 4/5
    /// × 1/3 = 1/6 + 4/15.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0f)]
    [InlineData(3, 2, 1 / 6f)]
    [InlineData(7, 2, 1 / 6f + 4 / 15f)]
    [InlineData(8, 3, 0.5f)]
    [InlineData(15, 3, 0.5f + 7 / 24f)]
    [InlineData(16, 3, 1f)]
    public void Items_fill_one_step_after_the_other(int items, int step, float position)
    {
        var line = new ShortLine();
        Assert.Equal(step, line.GetStep(items, Mode0));
        Assert.Equal(position, line.GetPosition(items, Mode0), 1e-4f);
        Assert.Equal(items, Enumerable.Range(1, 3).Sum(one => line.GetStepPumpkinCount(one, items, Mode0)));
        // The current step is the one after those completed, except at 16 items, where it stays at
        // 3 although all three are done.
        Assert.Equal(items == 16 ? 3 : step - 1, Enumerable.Range(1, 3).Count(one => line.IsStepCompleted(one, items, Mode0)));
        // A mode without steps counts as finished: step 0 at position 1, with no division by zero.
        Assert.Equal((0, 0, 1f), (line.StepCount(Mode1), line.GetStep(items, Mode1), line.GetPosition(items, Mode1)));
    }

    [Fact]
    public void Wins_that_no_window_has_shown_are_played_together_and_pay_once_whatever_comes_between() => Play.Game(
        game =>
        {
            BeginEvent(game);
            for (int level = 0; level < 4; level++)
                Win(FirstWord + level);
            game.Keep("coins", Player.Coin.Value);
            game.Open(WordWindow);
            game.Run(1);
            // Killed after the window has opened but before it has paid; the next phase checks
            // that the coins are unchanged and opens the window again.
            game.Kill();
        },
        game =>
        {
            HomeScreen.Arrive(game, 40);
            Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);
            game.Open(WordWindow);
            game.Until(() => Player.Coin.Value > game.Kept<int>("coins"));
            // Killed as soon as the coins rise. The payment and the clearing of the collected info
            // must therefore be saved together, or the last phase would pay twice.
            game.Kill();
        },
        game =>
        {
            HomeScreen.Arrive(game, 40);
            Assert.Equal((game.Kept<int>("coins") + 20, null), (Player.Coin.Value, Events.GetCollectedInfo(Mode0)));
            game.Open(WordWindow);
            game.Idle();
            // Four wins fill the first step of three and leave one of four in the second.
            game.Expect("1/4");
            Assert.Equal(game.Kept<int>("coins") + 20, Player.Coin.Value);
        });

    [Fact]
    public void Won_pages_are_counted_step_by_step_and_a_closed_window_leaves_the_rest() => Play.Game(game =>
    {
        BeginEvent(game);
        Player.LogicCurLevel.Value = 6;
        for (int page = 0; page < 8; page++)
            Logic.OnFinishGame(FirstPage + page);
        int coins = Player.Coin.Value, hints = Player.Hint1.Value;
        game.Open(PageWindow);
        game.Until(() => Player.Coin.Value == coins + 20);
        // At the first payment three pages are counted and five still wait; the hint of the second
        // step is not paid yet.
        Assert.Equal((3, 5, hints), (Logic.GetCurCollectedCount(Mode0), Logic.GetCompletedNotClaimedLevels(Mode0).Count, Player.Hint1.Value));
        UIManager.CloseAll();
        game.Run(3);
        // Closing the window stops the counting, and the five waiting pages are left for the next
        // opening.
        Assert.Equal(3, Logic.GetCurCollectedCount(Mode0));

        game.Open(PageWindow);
        game.Until(() => Player.Hint1.Value == hints + 1);
        game.Tap("ClamButton");
        game.Until(() => Logic.GetCurCollectedCount(Mode0) == 8);
        game.Idle();
        // Eight pages are 3 + 4 + 1, so the third step shows one of five.
        game.Expect("1/5");
        Assert.Equal((coins + 20, FirstPage + 8), (Player.Coin.Value, Logic.GetFirstUnCompletedLevelId(Mode0)));
    });

    [Fact]
    public void Each_event_has_pages_of_its_own_and_finds_none_half_solved() => Play.Game(game =>
    {
        // The events share forty pages and start at different ones, going round at the end. With a
        // shift of 8, page 0 becomes 8 and page 39 becomes (39 + 8) % 40 = 7.
        foreach (var (name, first, last) in new[] { ("Spring2026", 0, 39), ("Summer2026", 8, 7), ("Anniv5thActivity", 16, 15), ("Christmas2025", 24, 23) })
        {
            BeginEvent(game, name);
            Assert.Equal((FirstPage + first, FirstPage + last), (ActivityLogicSystem.PageOf(FirstPage), ActivityLogicSystem.PageOf(FirstPage + 39)));
        }

        Player.LogicCurLevel.Value = 6;
        EnterFirstPage(game);
        string title = GameMgr.currentLevelWrapper!.level!.name;
        game.Answer(Pages.Entries.Find(entry => !entry.solved)!.title);
        game.Run(1);
        // One answer brings the saved cell states from one to two, so the Single check further
        // down shows that the next event starts afresh.
        Assert.Equal(2, GameMgr.LogicProcessData.Value.cellState.Count);
        BeginEvent(game, "Spring2026");
        EnterFirstPage(game);
        Assert.NotEqual(title, GameMgr.currentLevelWrapper!.level!.name);
        Assert.Single(GameMgr.LogicProcessData.Value.cellState);
        // The level id is the same in both events; what differs is the page behind it.
        Assert.Equal(FirstPage, GameMgr.LoadedLevelId);
    });

    [Fact]
    public void Twenty_boards_are_kept_and_the_next_event_begins_with_none() => Play.Game(game =>
    {
        BeginEvent(game);
        // ToList asks for all 21 keys before any text is stored, so the texts are not cleared
        // while the list is being made.
        var keys = Enumerable.Range(FirstWord, 21).Select(level => Events.GetSpringGameRecordKey($"{level}")).ToList();
        keys.ForEach(key => Record.SetString(key, "{}"));
        // Asking for the first board again makes it the newest of twenty, which pushes out the
        // second. Its text goes, and the third board's stays.
        Events.GetSpringGameRecordKey($"{FirstWord}");
        Assert.Equal("", Record.GetString(keys[1]));
        Assert.Equal("{}", Record.GetString(keys[2]));
        BeginEvent(game, "Spring2026");
        Assert.All(keys.Skip(2), key => Assert.Equal("", Record.GetString(key)));
    });

    [Fact]
    public void A_level_that_cannot_be_had_leaves_the_list_which_goes_with_the_event() => Play.Game(game =>
    {
        BeginEvent(game);
        game.Open(WordWindow);
        game.Idle();
        Events.EnterActivityLevel(330299);
        game.Wait("NetConnectFailDialog");
        game.Key("Escape");
        game.Idle();
        // A day after the event's end the list has to close by itself, and the tap on Btn_Play
        // shows that home can be used again.
        game.Do($"clock {MarketingActivityControl.CurrentConfig.EndTime.AddDays(1):s}");
        game.Until(() => UIManager.GetUI(ChristmasSystem.LevelWindow) == null);
        game.Idle();
        game.Tap("Btn_Play");
    });

    static void BeginEvent(Driver game, string name = "Summer2026")
    {
        game.PublishEvent(name);
        HomeScreen.Arrive(game, 40);
    }

    /// <summary>
    /// Records a win as the game would keep it, with the level done and one item collected, but
    /// opens no window, so the item waits to be shown.
    /// </summary>
    static void Win(int level)
    {
        Events.SetCommonLevelStatusDic(level, true);
        Events.AddChristmasCollectionItem(level, 1, Mode0);
    }

    static void EnterFirstPage(Driver game)
    {
        game.Await(GameMgr.EnterActivityGame(FirstPage));
        game.UntilPage();
    }

    /// <summary>Three steps of three, five and eight items.</summary>
    sealed class ShortLine : IEventLine
    {
        public WordLevelMode CurLevelModeType { get; set; }
        /// <summary>
        /// The track's arithmetic has no need of these two; reading either would fail the test.
        /// </summary>
        public BoolPrefData IsUnlockOtherMode => throw new NotSupportedException();
        public BoolPrefData HasShowAllLevels => throw new NotSupportedException();

        /// <summary>
        /// Index counts from 0 and steps from 1, hence the + 1. Modes other than Mode0 get an empty
        /// track, which the last check of the arithmetic test uses.
        /// </summary>
        public IReadOnlyList<EventLevelRewardRow> StepsOf(WordLevelMode mode) => mode != Mode0 ? [] :
            [.. new[] { 3, 5, 8 }.Index().Select(step => new MarketingActivitiesWordLevelRewardConfig { Step = step.Index + 1, PumpkinToCollect = step.Item })];

        public int GetCurCollectedCount(WordLevelMode mode) => 0;
    }
}
