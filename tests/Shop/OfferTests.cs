/*
 * Tests the shop offers: the tag that sorts a player into a layer, the countdown of an offer, the
 * weekend offers and what opens when coins run out. Offers reach the game through a backend file
 * written before the start or through GetBusinessConfig, and end up in
 * DataManager.businessGiftData, which the tests read. Time is moved with the clock instead of
 * being waited for, and purchases are reported straight to BusinessSystem.
 */
using static Tovel.Tests.Contests;

namespace Tovel.Tests;

public class OfferTests
{
    /// <summary>
    /// Looked up on each use, so it belongs to the game that is running now and not to one from an
    /// earlier test.
    /// </summary>
    static BusinessSystem Business => AppEngine.GetSystem<BusinessSystem>();

    [Fact]
    public void The_tag_follows_the_player_and_picks_the_closest_layer() => Play.Game(game =>
    {
        Wire.Settled(game);
        // The tag is 14 digits long, written here in its eight parts of 2, 1, 1 and then five
        // times 2 digits.
        Assert.Equal("10" + "2" + "0" + "01" + "00" + "01" + "01" + "01", UserLayerSystem.GetUserTag());
        (string[], string)[] choices =
        [
            (["12999999999999", "10299999999999", "99999999999999"], "10299999999999"),
            (["19299999999999", "10999999999999"], "19299999999999"),
            (["102", "102999999999999", "1.299999999999"], ""),
        ];
        // Candidates must have the tag's 14 digits. The last row has one of 3, one of 15 and one
        // with a point in it, so nothing fits and the answer is empty.
        Assert.All(choices, choice => Assert.Equal(choice.Item2, UserLayerSystem.GetMostSimilarId([.. choice.Item1])));

        DataManager.BusinessData.PlayerAFChannel = AFChannel.RETENTION;
        (Player.ClassicLevel.Value, Player.Coin.Value) = (101, 20000);
        PlayerInfoSystem.Current.PlayBuy("anything", 999);
        Business.PlayerBuyItem(new() { ItemID = 7, ProductDollarPrice = "9.99" });
        game.Run(1);
        Clock.Shift(TimeSpan.FromDays(8));
        // Channel, level, coins, purchases and eight days have changed every part but the second.
        Assert.Equal("13" + "2" + "2" + "00" + "04" + "04" + "03" + "05", UserLayerSystem.GetUserTag());
        Assert.NotEmpty(InventoryData.GetRewards("4001"));
    });

    [Fact]
    public void An_offer_counts_whole_days_and_reads_zero_only_at_its_end() => Play
        .Before(() => BackendFiles.Write("config", "BusinessGift",
            new BusData { id = 5, level = 1, countdown = 3 * 86400, giftList = [new() { giftId = 101 }] }))
        .Game(game =>
        {
            var wire = Wire.Settled(game);
            Business.PlayerBuyItem(new() { ItemID = 101, ProductDollarPrice = "0.99" });
            Business.PlayerBuyItem(new() { ItemID = 102, ProductDollarPrice = "free" });
            game.Run(1);
            // Item 101 is in the gift list of offer 5 and is reported under that id; 102 is in no
            // list and gets 0. A price that can't be read counts as 0.
            Assert.Equal([(5, 0.99f), (0, 0f)], wire.Sent(ServerCode.UserSpent).Select(body => ((int)body["id"]!, (float)body["cost"]!)));

            (string, int) heard = default;
            Business.timeLoop += (text, seconds) => heard = (text, seconds);
            // Hours run on past a day: 90061 seconds are 25:01:01. Half a second still shows as
            // 00:00:01, because the text rounds up while the number of seconds is cut to 0, and
            // the offer stays open until nothing is left.
            foreach (var (left, text) in new[] { (48 * 3600, "48:00:00"), (90061, "25:01:01"), (0.5, "00:00:01"), (0, "00:00:00") })
            {
                // Moves the clock to exactly the wanted number of seconds before the end of the
                // offer.
                Clock.Shift(DataManager.businessGiftData.cutdownTime.AddSeconds(-left) - AppEngine.STimeHeart.ServerTime);
                Business.LoopTime();
                Assert.Equal(((text, (int)left), left > 0), (heard, Business.GiftLimitEnable()));
            }
        });

    [Fact]
    public void The_second_and_fourth_weekend_bring_an_offer_and_another_to_who_has_paid() => Play.Game(game =>
    {
        Wire.Settled(game);
        (string Time, int Hours)[] weekends =
        [
            ("2026-03-14T09:59:59", 0), ("2026-03-14T10:00:00", 36), ("2026-03-15T21:00:00", 1), ("2026-03-15T22:00:00", 0),
            ("2026-03-21T12:00:00", 0), ("2026-03-28T12:00:00", 34),
        ];
        // An offer runs from Saturday 10:00 to Sunday 22:00, 36 hours, so Saturday noon leaves 34.
        // The 14th and 28th are the second and fourth Saturdays; the 21st is the third and brings
        // nothing.
        Assert.All(weekends, weekend => Assert.Equal((weekend.Hours, weekend.Hours > 0), Ask(weekend.Time)));
        Assert.Equal([211, 212], DataManager.businessGiftData.shopItem.Select(gift => gift.giftId));
        Business.PlayerBuyItem(new() { ItemID = 101, ProductDollarPrice = "0.99" });
        game.Run(1);
        // The gifts are chosen when the offer is asked for, so it is asked for again after the
        // purchase.
        Ask("2026-03-28T13:00:00");
        Assert.Equal([212, 213], DataManager.businessGiftData.shopItem.Select(gift => gift.giftId));

        (int, bool) Ask(string time)
        {
            game.Do($"clock {time}");
            Business.GetBusinessConfig();
            game.Run(0.3f);
            var offer = DataManager.businessGiftData;
            // Without an offer the end time is not used, and the hours count as 0.
            return (offer.inited ? (int)Math.Round((offer.cutdownTime - ServerTime).TotalHours) : 0, offer.inited);
        }
    });

    [Fact]
    public void Too_few_coins_lead_to_the_offer_once_and_then_to_the_shop() => Play
        .Before(() => BackendFiles.Write("config", "BusinessGift",
            new BusData { id = 5, level = 1, countdown = 86400, panelShop = 1, panelFre = "1,1", giftList = [new() { giftId = 101 }] }))
        .Game(game =>
        {
            game.AtHome(14);
            // The same call is made twice: the first shortage opens the offer, the second the
            // shop.
            foreach (string answer in new[] { "ShopLimitBagOneDialog", "ShopDialog" })
            {
                DataManager.businessGiftData.MoneyNotEnough();
                game.Wait(answer);
                UIManager.CloseAll();
                game.Run(1);
            }
        });

    /// <summary>
    /// The table is made to load as null; the system must still come up and hand out null instead
    /// of failing at the start.
    /// </summary>
    [Fact]
    public void The_game_starts_without_its_reward_table() => Play
        .Before(() => Catalog.AddKind<RewardAB>(_ => null))
        .Game(game =>
        {
            // A system that had to be given up would have left an error, which fails the test.
            Assert.Null(AppEngine.GetSystem<RewardABSystem>().GetRewardInfoTable());
        });
}
