/*
 * Plays the gift chains on screen: taps go to the cards as a player's would, and the result is
 * read from the stored link index, the player's coins and the panel itself. Open brings a test to
 * a chosen link, and TapFront takes whichever link is in front. Several tests end the game halfway
 * through and look in a second run at what was kept. The last two cover other chains, one whose
 * step waits for the next day and one that is configured by a web response.
 */
using static Tovel.Game.SnakeChainGiftPanel;
using static Tovel.Game.SnakeChainGiftType;
using static Tovel.Tests.Seasons;

namespace Tovel.Tests;

/// <summary>The chains of gifts, in which each link opens the next.</summary>
public class GiftChainTests
{
    /// <summary>
    /// Looks the panel up at every use, because it disappears when the chain ends; the result is
    /// null then, in spite of the exclamation mark.
    /// </summary>
    static SnakeChainGiftPanel Chain => Stage.Find<SnakeChainGiftPanel>()!;

    /// <summary>
    /// The index of the next open link, which equals the number of links taken so far.
    /// </summary>
    static int Taken => GetRewardIndex(Normal);

    /// <summary>
    /// The index has to be stored before the popup is shown, since the panel builds its cards from
    /// it. Taps count once ResponseClick is true, so returning sooner would lose the first one.
    /// </summary>
    static void Open(Driver game, int taken = 0)
    {
        game.PublishEvent("Summer2026");
        Player.ClassicLevel.Value = 40;
        OpenGifts();
        game.EmptyScreen();
        NormalIndexPrefData.Value = taken;
        SnakeChainGiftPopup.ShowPopup(Normal);
        game.Until(() => Chain is { ResponseClick: true });
        game.Run(0.5);
    }

    static void TapFront(Driver game) => game.Tap(Chain.ItemQueue.Peek().Node.Name + "/ButtonBuy");

    [Fact]
    public void A_free_link_is_given_once_and_the_next_moves_up() => Play.Game(
        game =>
        {
            Open(game);
            int coins = Player.Coin.Value;
            // The second link is still locked, so the tap must neither pay nor move the index.
            game.Tap("Link2/ButtonBuy");
            Assert.Equal((0, coins), (Taken, Player.Coin.Value));
            TapFront(game);
            // A second tap while the first is being handled must not pay again: one link, 20
            // coins.
            TapFront(game);
            game.Run(4);
            Assert.Equal((1, coins + 20), (Taken, Player.Coin.Value));
            game.Keep("hints", Player.Hint1.Value);
            TapFront(game);
            // The game ends right after the tap, before the card has moved. The gift and the index
            // must be stored by then, or the next run would miss the hint or offer it again.
            game.Kill();
        },
        game => Assert.Equal((2, game.Kept<int>("hints") + 1), (Taken, Player.Hint1.Value)));

    [Fact]
    public void Only_its_own_product_takes_a_paid_link() => Play.Game(game =>
    {
        Open(game, taken: 2);
        int coins = Player.Coin.Value;
        TapFront(game);
        game.Wait("Btn_Cancel");
        // A purchase of product 102 is announced while the store asks about this link's product.
        // It must not take the link, and neither must the cancelled purchase.
        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseSuccessful, DataManager.IapData.GetProductDataByID("102")!);
        Assert.Equal(2, Taken);
        game.Tap("Btn_Cancel");
        game.Run(5);
        Assert.Equal((2, coins), (Taken, Player.Coin.Value));

        TapFront(game);
        game.Tap("Btn_Buy");
        game.Wait("ClamButton", 10);
        Assert.Equal((3, coins + 300), (Taken, Player.Coin.Value));
        // A delivered product left in this list would still count as pending.
        Assert.Empty(DataManager.ShopData.PendingProductList);
    });

    [Fact]
    public void A_link_that_the_store_delivers_at_the_next_start_is_taken_then() => Play.Game(
        game =>
        {
            Open(game, taken: 2);
            game.Keep("coins", Player.Coin.Value);
            // The store accepts the purchase but doesn't deliver in this run, so the link stays
            // open after Btn_Buy and moves on after the restart, with its 300 coins.
            game.Do("service billing later");
            TapFront(game);
            game.Tap("Btn_Buy");
            game.Run(1);
            Assert.Equal(2, Taken);
            game.Kill();
        },
        game =>
        {
            game.Until(() => Taken == 3);
            Assert.Equal(game.Kept<int>("coins") + 300, Player.Coin.Value);
        });

    [Fact]
    public void The_last_link_closes_the_chain_and_nothing_invites_to_it_any_more() => Play.Game(game =>
    {
        int count = GetConfigCount(Normal);
        // Starting at count - 1 leaves a single link, so one card is active and taking it ends the
        // chain.
        Open(game, taken: count - 1);
        Assert.Single(Chain.ItemQueue, card => card.Node.Active);
        int overs = 0;
        EventDispatcher.AddEventListener(GlobalEvents.OnSnakeChainOver, () => overs++);
        TapFront(game);
        // The panel has to close by itself; by then the event has been sent once and the popup no
        // longer offers itself.
        game.Until(() => Chain == null);
        Assert.Equal((1, count, false), (overs, Taken, SnakeChainGiftPopup.CanShowPopup(Normal)));
    });

    [Fact]
    public void It_opens_by_itself_after_its_pause_and_each_group_has_its_own_links() => Play.Game(game =>
    {
        game.PublishEvent("Summer2026");
        Player.ClassicLevel.Value = 40;
        int pause = GetSnakeChainGiftConfigs(Normal)[0].CD;
        var shown = new List<bool>();
        // The shifts add up, so the questions come at 0, 1 and 1 + pause minutes. Nothing is
        // opened in between: the first yes is what starts the pause.
        foreach (int minutes in new[] { 0, 1, pause })
        {
            Clock.Shift(TimeSpan.FromMinutes(minutes));
            shown.Add(SnakeChainGiftPopup.CanShowPopup(Normal));
        }
        Assert.Equal([true, false, true], shown);

        // The group is read when the configs are requested, so a change takes effect without a
        // restart. Group numbers and config ids differ: 1 gets 3, 2 gets 1, 3 gets 2.
        foreach (var (group, config) in new[] { (1, 3), (2, 1), (3, 2) })
        {
            Player.ActivityUserGroup.Value = group;
            Assert.All(GetSnakeChainGiftConfigs(Normal), row => Assert.Equal(config, row.ConfigID));
        }
    });

    [Fact]
    public void The_list_opens_a_waiting_step_on_the_next_day_of_the_server() => Play.Game(game =>
    {
        game.PublishEvent("Anniv5thActivity");
        Player.ClassicLevel.Value = 40;
        // Turns the step at index 2 into a waiting one, then makes it the next to take, so the
        // list shows the count less the two steps already done.
        Events.CommonChainedGiftPackConfigs[2].RewardGetWay = 3;
        Events.CommonChainedGiftPackConfigs[2].PriceSectionReward = [1];
        Events.ChainGiftStep = 2;
        Reopen(game);
        Assert.Equal(Events.CommonChainedGiftPackConfigs.Count - 2, Stage.FindAll<CommonGiftItem>().Count);
        game.Expect("Claim Tomorrow");
        // A full day later the same step can be claimed. The dialog is opened anew so that its
        // cards are built for the new day.
        game.Do("clock +86400");
        Reopen(game);
        game.Tap("Btn_Buy#1");
        Assert.Equal(3, Events.ChainGiftStep);
        game.Wait("ClamButton", 10);

        static void Reopen(Driver game)
        {
            game.EmptyScreen();
            game.Open("CommonChainGiftDialog");
            game.Run(1);
        }
    });

    [Fact]
    public void The_older_offer_locks_each_pack_until_the_one_before_is_taken() => Play.Game(game =>
    {
        long now = AppEngine.STimeHeart.CurTimeStamp;
        // Three entries yield two cards: the last has no product and is left out. The first pays
        // its coins without a purchase in the store.
        WebConfigMgr.Get<ChainGiftConfig>().DeserializeResponse(local: false, $$"""
            { "data": { "time": { "startTime": {{now - 10}}, "endTime": {{now + 20}} }, "layerData": [
              { "layerID": "{{new string('9', UserLayerSystem.GetUserTag().Length)}}",
                "switchs": 1, "posterAutoPop": 1, "shopItemId": "a,-1,7001|b,102|c" } ] } }
            """);
        game.EmptyScreen();
        game.Open("ChainGiftDialog");
        Assert.Equal("readyForBuy locked", Cards());
        int coins = Player.Coin.Value;
        game.Tap("Btn_Buy#1");
        game.Wait("ClamButton", 10);
        Assert.Equal(coins + 40, Player.Coin.Value);
        game.Tap("ClamButton");
        game.Until(() => Cards() == "buyed readyForBuy");
        // The offer ends 20 s after it was loaded, and the open dialog must then go away without a
        // tap.
        game.Until(() => Stage.Find<ChainGiftDialog>() == null, 30);

        static string Cards() => string.Join(' ', Stage.FindAll<ChainBuyBaseItem>().Select(card => card.buyItemStatus));
    });
}
