/*
 * Tests the windows that hand out rewards and the flights of coins, hints, titles and tickets that
 * follow a claim. A reward is granted when its window opens, and the counter on the screen catches
 * up as the pieces land, so tests compare the player's real balance with ShownCoins. Most tests
 * arrive at the home screen, open a window through Open, claim, and let time run in measured
 * steps. The times matter: they pick moments before, during and after a flight.
 */
using static Tovel.Tests.Boards;
using static Tovel.Tests.Wins;

namespace Tovel.Tests;

public class RewardWindowTests
{
    /// <summary>
    /// The pet's id, both as it is written in a reward and as the saved list of pets shows it.
    /// </summary>
    const string Cat = "1000002";

    /// <summary>
    /// Looked up anew at each use, since a test may open several of these windows in turn. It is
    /// null when none is open.
    /// </summary>
    static CommonRewardDialog Dialog => UIManager.GetWindow<CommonRewardDialog>(CommonRewardDialog.Template)!;

    [Fact]
    public void Coins_are_granted_at_opening_fly_in_an_arc_and_count_up_as_they_land() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        int before = Player.Coin.Value, claims = 0;
        // Entries are parted by semicolons and begin with the kind: here 500 coins (10) and three
        // of the first hint (11).
        Open(game, new CommonRewardData { rewardId = "10,0,500;11,0,3", callback = () => claims++ });
        Assert.Equal((before + 500, 3, before), (Player.Coin.Value, Player.Hint1.Value, ShownCoins));
        // Escape must not close a reward that is still to be claimed; the wait for the button
        // below depends on that.
        game.Key("Escape");

        game.Wait("ClamButton");
        game.Tap("ClamButton");
        // A second click while the first is being handled. The claims count of 1 at the end shows
        // that it did nothing.
        Dialog.ClamButtonClick();
        var coins = Stage.FindAll<CoinFly>();
        Assert.Equal(12, coins.Count);
        game.Run(0.5);
        // The start is taken half a second into the flight and the target is the place of the coin
        // counter.
        var (start, counter) = (coins[0].content.LayoutPosition, CurrencyBallance.coinFlyPos!.LayoutPosition);
        game.Run(0.4);
        var (way, whole) = (coins[0].content.LayoutPosition - start, counter - start);
        // The cross product divided by the length of the whole way is the coin's distance from the
        // straight line. It would be near 0 on a straight flight and has to be over 10 here.
        Assert.True(Math.Abs(way.X * whole.Y - way.Y * whole.X) / whole.Length() > 10, "The coin flies straight.");
        Assert.Equal(before, ShownCoins);
        game.Run(0.4);
        // At 1.3 seconds some coins have landed and some have not, so the counter stands strictly
        // between the old and the new balance.
        Assert.InRange(ShownCoins, before + 1, before + 499);
        game.Run(1);
        Assert.Equal((before + 500, before + 500, 1), (Player.Coin.Value, ShownCoins, claims));
        Assert.Empty(FlyRewardView.instance!.Node.Children);
        Assert.True(UIManager.isEmpty());
    });

    /// <summary>
    /// The second step is a new run after the kill. Exactly 70 more coins means that the grant was
    /// saved at opening and was not repeated at the claim or at the restart.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_kill_before_or_after_the_claim_keeps_coins_and_pet_once(bool claim) => Play.Game(claim,
        (game, claim) =>
        {
            HomeScreen.Arrive(game);
            game.Keep("coins", Player.Coin.Value);
            Open(game, new CommonRewardData { rewardId = $"10,0,70;21,{Cat},1" });
            if (claim)
            {
                game.Tap("ClamButton");
                game.Wait("claimBtn");
                Assert.Equal("pets/cat", game.Find("petContent").Below<Figure>()!.Art!.Name);
            }
            game.Kill();
        },
        (game, _) =>
        {
            Assert.Equal(game.Kept<int>("coins") + 70, Player.Coin.Value);
            // Splitting at the id gives one piece more than the id occurs. With the first piece
            // skipped, a single one left means that the pet is owned exactly once.
            Assert.Single(game.Do("field pets").Split(Cat).Skip(1));
        });

    [Fact]
    public void A_title_alone_goes_straight_to_its_own_window() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        int claims = 0;
        Open(game, new CommonRewardData { rewardId = "23,5,1", callback = () => claims++ });
        game.Run(1);
        Assert.False(game.Shows("CommonRewardDialog"));
        game.Tap("claimBtn");
        Assert.True(game.Shows("Title_Fly"));
        game.Run(2);
        Assert.Equal((1, true, false), (claims, UIManager.isEmpty(), game.Shows("Title_Fly")));
    });

    [Fact]
    public void Cells_share_two_rows_and_stay_on_the_tray_and_granted_items_are_only_shown() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        int[] kinds = [11, 12, 13, 14, 22, 18, 19, 302, 303, 304];
        var owned = Owned;
        // Pairs of cell count and expected cells in the upper row. Up to three stay below; four
        // split into 1 and 3, six into 3 and 3; from seven on all are below again.
        foreach (var (count, upper) in new[] { (0, 0), (3, 0), (4, 1), (6, 3), (7, 0), (10, 0) })
        {
            Open(game, new CommonRewardData
            {
                rewardList = [.. kinds.Take(count).Select(kind => new InventoryInfo((InventoryType)kind, 2))],
                boxType = RewardBoxType.Shop1,
                rewarded = true,
            });
            game.Wait("ClamButton");
            Assert.Equal((upper, count - upper), (Dialog.Layout1.Node.Children.Count, Dialog.Layout2.Node.Children.Count));
            var tray = Dialog.Tray.LayoutBox;
            Assert.All(Dialog.Node.AllBelow<CommonRewardItem>().Select(cell => cell.item.LayoutBox),
                box => Assert.True(tray.Contains(box)));
            Assert.False(tray.Overlaps(Dialog.ClamButton.LayoutBox));
            game.Tap("ClamButton");
            // The old window must be gone before the next opens, or Dialog could find the wrong
            // one.
            game.WaitGone("CommonRewardDialog");
        }
        // The rewards were marked as granted already, so six windows in a row may not change what
        // the player owns.
        Assert.Equal(owned, Owned);
    });

    /// <summary>
    /// The reward pays 30, or 50 once the video is watched to its end, and its source then changes
    /// from sign to signAd. Closing the video early keeps the 30, and the button for it is gone
    /// either way.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_video_adds_its_bonus_only_when_it_is_watched_to_the_end(bool watched) =>
        Play.Before<bool>(_ => Outside.Set("ads", "fill")).Game(watched, (game, watched) =>
        {
            HomeScreen.Arrive(game, 30);
            game.Run(10);
            int before = Player.Coin.Value;
            var reward = new CommonRewardData { rewardId = "3001", boxType = RewardBoxType.SignBox2, RewardSource = RewardLocation.sign };
            Open(game, reward);
            game.Wait("adbuttonButton");
            game.Tap("adbuttonButton");
            game.Wait("PlaceholderAd");
            if (watched)
                game.WatchAd();
            else
                game.Tap("PlaceholderAd/Btn_Close");

            game.Wait("ClamButton");
            Assert.False(game.Shows("adbuttonButton"));
            game.Tap("ClamButton");
            game.Run(3);
            Assert.Equal(watched ? (before + 50, RewardLocation.signAd) : (before + 30, RewardLocation.sign), (ShownCoins, reward.RewardSource));
        });

    /// <summary>
    /// Entries are parted by bars. Of the first gift, x is no number, 7 has no amount and -40 is
    /// negative, so 100 coins and 2 hints remain. The second has no valid entry, and then no claim
    /// button shows.
    /// </summary>
    [Theory]
    [InlineData("10,100|x,3|7|10,-40|11,2", 100, 2)]
    [InlineData("10,many", 0, 0)]
    public void The_gift_for_coming_back_skips_bad_entries_and_pays_once(string gift, int coins, int hints) =>
        Play.Game((gift, coins, hints), (game, test) =>
        {
            HomeScreen.Arrive(game);
            int before = Player.Coin.Value;
            WebConfigMgr.Get<NotifyWebConfig>()
                .DeserializeResponse(local: false, $$"""{ "version": 1, "data": { "backGift1Reward": "{{test.gift}}" } }""");
            UIManager.OpenUIAsync("GiftWelcomeBackDialog.prefab", null, 1);
            game.Run(1);
            Assert.Equal(test.coins > 0, game.Shows("Btn_Claim"));
            var window = Stage.Find<BackGiftDialog>();
            // Claimed twice to show that it pays once. The window may be missing when the gift is
            // empty, hence the question marks.
            window?.OnClickClaim();
            window?.OnClickClaim();
            game.Run(4);
            Assert.Equal((before + test.coins, test.hints, true), (ShownCoins, Player.Hint1.Value, UIManager.isEmpty()));
        });

    [Fact]
    public void Flights_call_back_without_a_counter_and_with_more_tickets_than_places() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        var flights = FlyRewardView.instance!;
        Assert.Equal(1, game.Await(flights.FlyTicketExpose(default, new(1, 1), 11, 0.5f)));
        Assert.Equal(0, game.Await(flights.FlyTicket(default, new(1, 1), 0, 1)));
        Assert.Equal([1, 2], new[] { flights.AddSingleCoinToMultiFly(default, 0.1f, 0.5f), flights.AddSingleCoinToMultiFly(default, 0.1f, 0.5f) });
        game.Run(0.7);
        Assert.Equal(2, flights.Node.Children.Count);

        // With every counter destroyed, hidden ones too, the coins have nowhere to land. The
        // callbacks must come at once, as no time passes between the calls and the check.
        Stage.FindAll<CurrencyBallance>(hiddenToo: true).ForEach(counter => counter.Node.DestroyNow());
        int told = 0, called = 0;
        EventDispatcher.AddEventListener<InventoryTrigger>("Coin", _ => told++);
        flights.FlyManyCoinTogether(50, default, null, () => called++);
        flights.RateFlyCoin([default], () => called++);
        Assert.Equal((1, 2), (told, called));
    });

    [Fact]
    public void On_a_board_a_hint_counts_when_its_card_lands_and_the_pet_throws_a_letter() => Play.Game(game =>
    {
        game.OpenLevel(40);
        Open(game, new CommonRewardData { rewardId = "12,0,7" });
        game.Tap("ClamButton");
        var hint = Stage.Find<KeyboardHint>()!.Node;
        // At this moment the card is within 80 of the hint button, but the button does not show
        // the 7 yet; it does one second later, after the landing.
        game.Run(1.4);
        Assert.DoesNotContain("7", game.See(hint.Name));
        Assert.True(Vector2.Distance(hint.LayoutPosition, game.Find("ItemFly").LayoutPosition) < 80);
        game.Run(1);
        Assert.Contains("7", game.See(hint.Name));

        var square = Board.GetNotCompleteWord()[0].FindFirstCanInputCell()!;
        FlyRewardView.instance!.FlyVideoLetter(square);
        game.Run(2);
        Assert.Equal(CellState.filled, square.State);
        Assert.False(game.Shows("FlyingCell"));
    });

    /// <summary>
    /// The opening is not awaited; the one step after it is enough for the grant, which tests read
    /// straight away.
    /// </summary>
    static void Open(Driver game, CommonRewardData reward)
    {
        UIManager.OpenUIAsync(CommonRewardDialog.Template, null, reward);
        game.Step();
    }
}
