/*
 * Drives the shop, limited offer, skin and gift chain windows by their buttons, from opening to
 * the goods in the player's data. Most purchases go through the simulated store's sheet, and Pay
 * bundles that path for the ones that end in the common reward window. Cards reads the live cards
 * on the stage, so it reflects what is shown and not what the tables contain. Assertions usually
 * compare coins together with the loading count or the open windows, because a purchase that pays
 * but leaves the screen blocked is also a failure.
 */
using Scripts_Game.Managers;
using Tovel.Drive;

namespace Tovel.Tests;

/// <summary>The windows that sell, from the tap on a price to the goods.</summary>
public class ShopWindowTests
{
    const string Reward = "CommonRewardDialog";

    static BusinessSystem Business => AppEngine.GetSystem<BusinessSystem>();

    /// <summary>
    /// Cards that are not live are left out, and the order is that of the stage, so the expected
    /// texts fix the sequence as well as the selection.
    /// </summary>
    static string Cards() => string.Join(' ', Stage.FindAll<ShopBaseItem>().Where(card => card.Live).Select(card => card.IapItem!.ID));

    /// <summary>
    /// Writes the offer's configuration where the game reads it at its start, so it is called
    /// through Play.Before. The countdown of 7200 seconds gives an offer of two hours.
    /// </summary>
    static void Offer(params int[] gifts) => BackendFiles.Write("config", "BusinessGift",
        new BusData { id = 5, level = 1, countdown = 7200, flashing = 60, giftList = [.. gifts.Select(gift => new BusShopItem { giftId = gift })] });

    /// <summary>Pays for a product on the store's own sheet, and answers with the title of the window that shows it.</summary>
    static string Pay(Driver game, string button)
    {
        game.Tap(button);
        game.Tap("StoreSheet/Btn_Buy");
        game.Wait(Reward);
        return game.Find(Reward).Get<CommonRewardDialog>()!.TittleText.Text;
    }

    /// <summary>
    /// Against the full list, crosswords drop 221 to 224, removed ads drop 110, and a bought
    /// starter pack drops 201.
    /// </summary>
    [Theory]
    [InlineData("", "201 101 102 103 104 105 106 110 221 222 223 224 231 232 321 322")]
    [InlineData("crosswords", "201 101 102 103 104 105 106 110 231 232 321 322")]
    [InlineData("no ads", "201 101 102 103 104 105 106 221 222 223 224 231 232 321 322")]
    [InlineData("starter", "101 102 103 104 105 106 110 221 222 223 224 231 232 321 322")]
    public void The_list_holds_what_suits_the_player(string state, string ids) => Play.Game((state, ids), (game, the) =>
    {
        game.EmptyScreen();
        if (the.state == "crosswords")
            Player.GameMode.Value = 2;
        if (the.state == "no ads")
            Player.IsRemoveAd.Value = true;
        if (the.state == "starter")
            DataManager.ShopData.PurchaserSucceed("tovel.starter");
        game.Open("ShopDialog");
        game.Run(1);
        Assert.Equal(the.ids, Cards());
    });

    [Fact]
    public void A_tap_on_a_price_brings_its_goods_once_however_many_cards_sell_it_and_again_the_next_time() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 20);
        int before = Player.Coin.Value;
        // The shop page at home and the dialog opened later can both hold a card for the same
        // product, and all of them may hear of one purchase. Coins show whether more than one
        // acted on it.
        game.Tap("Tab_Shop");
        game.Tap("$2.99");
        game.Tap("Btn_Cancel");
        // A cancelled purchase has to release the loading cover, or the next tap would not get
        // through.
        game.Until(() => UIManager.LoadingCount == 0);

        for (int times = 1; times <= 2; times++)
        {
            game.Open("ShopDialog");
            Assert.Equal("Handful of Coins", Pay(game, "$2.99"));
            // The pack holds 800 coins, so the gain is 800 after the first round and 1600 after
            // the second. A handler left over from round one would show up in round two.
            Assert.Equal((before + (800 * times), 0), (Player.Coin.Value, UIManager.LoadingCount));
            game.Tap("ClamButton");
            game.Tap("LoginSyncDialog/Btn_Close");
            // Waits for a belated second reward window before checking that there is none.
            game.Run(3);
            Assert.False(game.Shows(Reward));
            game.Expect($"{Player.Coin.Value}");
        }
        Assert.Empty(DataManager.ShopData.PendingProductList);
    });

    [Fact]
    public void Ads_go_with_their_card_and_one_window_says_so() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 20);
        game.Tap("Tab_Shop");
        game.Tap("NoAds/Btn_Buy");
        game.Tap("StoreSheet/Btn_Buy");
        game.Wait("ShopRemoveAdsDialog");
        game.Tap("Btn_Done");
        game.WaitGone("ShopRemoveAdsDialog");
        game.Run(1);
        // The card for 110 has to leave the page that is still open, without a reload of the shop.
        Assert.Equal((false, false, 0), (game.Shows("ShopRemoveAdsDialog"), Cards().Contains("110"), UIManager.LoadingCount));
    });

    [Fact]
    public void A_store_that_answers_after_days_leaves_the_game_playable() => Play.Game(game =>
    {
        game.EmptyScreen();
        game.Do("service billing later");
        game.Open("ShopDialog");
        game.Tap("$0.99");
        game.Tap("StoreSheet/Btn_Buy");
        // The store withholds its answer, so the game must give up waiting within 31 seconds. The
        // second tap then has to bring a new sheet.
        game.Run(31);
        game.Tap("$0.99");
        game.Wait("StoreSheet");
    });

    [Fact]
    public void The_back_key_does_not_take_the_shop_away_from_a_purchase_under_way() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 20);
        game.Do("service billing slow 5");
        game.Open("ShopDialog");
        game.Tap("$0.99");
        game.Tap("StoreSheet/Btn_Buy");
        // Escape is pressed one second into an answer that takes five. If it closed the shop, the
        // reward window awaited below might not come.
        game.Run(1);
        game.Key("Escape");
        game.Wait(Reward, 8);
    });

    [Fact]
    public void Who_leaves_the_shop_is_offered_a_video_while_there_is_one() => Play.Game(game =>
    {
        game.AtHome(25);
        // Counts how often the shop announces that it is over. That has to happen once per visit,
        // after the video offer is settled and not when the shop closes.
        int before = Player.Coin.Value, over = 0;
        EventDispatcher.AddEventListener(GlobalEvents.ShopOver, () => over++);

        game.Open("ShopDialog");
        game.Key("Escape");
        game.Tap("RewardVideoDialog/Btn_Close");
        game.WaitGone("RewardVideoDialog");
        Assert.Equal(1, over);

        game.Open("ShopDialog");
        game.Tap("ShopDialog/CloseButton");
        game.Tap("Btn_Watch");
        // The video plays out before the button appears, hence the long wait of up to 60.
        game.Wait("Btn_Continue", 60);
        game.Tap("Btn_Continue");
        game.Wait("VideoGiftDialog");
        // Escape on the gift asks whether to leave it. Staying keeps the gift, so the claim below
        // still pays.
        game.Key("Escape");
        game.Tap("Btn_Stay");
        game.Tap("Btn_Claim");
        game.Until(() => over == 2);
        Assert.Equal(before + AppEngine.SAdManager.ADsConfig!.rvRewardCoin, Player.Coin.Value);

        // With no video to be had and ads removed, leaving the shop ends the visit directly, and
        // the count still rises to 3.
        game.Do("service ads nofill");
        Player.IsRemoveAd.Value = true;
        game.Open("ShopDialog");
        game.Key("Escape");
        game.WaitGone("ShopDialog");
        Assert.Equal((3, false), (over, game.Shows("RewardVideoDialog")));
    });

    /// <summary>
    /// A second gift of 0 stands for an offer with a single gift. The look depends on which gifts
    /// are offered and not just on their number: 101 and 231 alone differ, and so do the two pairs.
    /// </summary>
    [Theory]
    [InlineData(101, 0, "Two")]
    [InlineData(231, 0, "One")]
    [InlineData(211, 212, "Three")]
    [InlineData(101, 102, "Four")]
    public void The_limited_offer_looks_like_its_gifts(int first, int second, string look) => Play
        .Before<(int, int, string)>(gifts => Offer(gifts.Item2 == 0 ? [gifts.Item1] : [gifts.Item1, gifts.Item2]))
        .Game((first, second, look), (game, the) =>
        {
            HomeScreen.Arrive(game, 20);
            game.EmptyScreen();
            game.Open("ShopDialog");
            game.Wait($"Shop_Super_Limit_{the.look}_Item");
            // Two hours less the time spent getting here, so the clock has just dropped below
            // 02:00:00.
            game.Expect("01:59:");
        });

    [Fact]
    public void A_gift_of_the_offer_is_shown_once_and_the_rest_goes_when_its_time_is_up() => Play.Before(() => Offer(211, 212)).Game(game =>
    {
        HomeScreen.Arrive(game, 20);
        game.Tap("Tab_Shop");
        game.Open("ShopLimitBagTwoDialog");
        int before = Player.Coin.Value;
        Assert.Equal("Tea Break Offer", Pay(game, "ShopLimitBagTwoDialog/First/Btn_Buy"));
        game.Tap("ClamButton");
        game.Run(4);
        // The gift is worth 900 coins. After the claim neither the reward nor the offer may be
        // open again.
        Assert.Equal((before + 900, false, false), (Player.Coin.Value, game.Shows(Reward), game.Shows("ShopLimitBagTwoDialog")));

        game.Open("ShopLimitBagTwoDialog");
        game.Expect("Bought");
        // Moves the clock to one second past the end of the offer, wherever the countdown stands
        // now. The open window, the cards in the shop and the system itself must all notice.
        Clock.Shift(DataManager.businessGiftData.cutdownTime.AddSeconds(1) - ServerTime);
        game.WaitGone("ShopLimitBagTwoDialog");
        Assert.DoesNotContain(Stage.FindAll<InShopLimitItem>(), offer => offer.Live);
        Assert.False(Business.GiftLimitEnable());
    });

    [Fact]
    public void A_look_costs_its_price_and_can_be_worn_at_once() => Play.Game(
        game =>
        {
            HomeScreen.Arrive(game, 20);
            game.Open("SkinShopDialog");
            // One coin short of the price of 2000, so the tap leads to a window that can be put
            // off, and nothing is bought.
            Player.Coin.Value = 1999;
            game.Tap("Skins/BuyPlace#2");
            game.Tap("Btn_Later");
            Player.Coin.Value = 2000;
            game.Tap("Skins/BuyPlace#2");
            game.Tap("Btn_Wear");
            game.WaitGone("SkinBuySuccessDialog");
            // The whole 2000 is spent, and the second place sells the skin with ID 4.
            Assert.Equal((0, "4"), (Player.Coin.Value, Player.CurSkinID.Value));

            // For money, and the player doesn't wait for the answer.
            game.Do("service billing later");
            AppEngine.SPurchaserManager.BuyProductId(DataManager.IapData.GetProductDataByID("361"), RewardLocation.shop);
            game.Tap("StoreSheet/Btn_Buy");
            game.Run(1);
            // Skin 8 must not be handed over before the payment arrives, which happens at the next
            // start.
            Assert.False(AppEngine.GetSystem<GameSkinSystem>().IsSkinOwned("8"));
        },
        game =>
        {
            game.Until(() => HomeScreen.Machine.IsIdle());
            Assert.True(AppEngine.GetSystem<GameSkinSystem>().IsSkinOwned("8"));
            Assert.Empty(DataManager.ShopData.PendingProductList);
        });

    [Fact]
    public void The_packs_of_a_gift_chain_are_taken_in_order_and_once() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 20);
        game.EmptyScreen();
        int before = Player.Coin.Value;
        ChainBuyBaseItem? last = null;
        // Links three cards as a chain, each knowing the one before it when it is initialized.
        // ToList matters: without it, every later use of the sequence would build new cards.
        var chain = Enumerable.Range(0, 3).Select(i =>
        {
            var card = Template.Find("ChainGiftBuyItemOne.prefab")!.Make<ChainBuyBaseItem>(UIManager.UIManagerGo);
            (card.chainProductId, card.chainProductIndex, card.rewardAbId, card.beforeNode) = ($"pack{i}", i, "8001", last);
            last?.nextNode = card;
            card.Initialize();
            return last = card;
        }).ToList();

        // The second pack is tried while the first is still unbought, then the first is taken
        // twice. Only one of the three calls may pay, so coins rise by 10.
        chain[1].BuyProduct();
        chain[0].BuyProduct();
        chain[0].BuyProduct();
        game.Wait(Reward);
        Assert.Equal(before + 10, Player.Coin.Value);
        // Buying a pack unlocks the next one and no further.
        Assert.Equal([ChainBuyItemStatus.buyed, ChainBuyItemStatus.readyForBuy, ChainBuyItemStatus.locked], chain.Select(card => card.buyItemStatus));
    });
}
