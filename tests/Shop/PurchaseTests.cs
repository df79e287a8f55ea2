/*
 * Buys products against a simulated store and checks that each payment is granted once, whatever
 * the store answers and wherever the game stops. Tests with several steps play them as successive
 * starts of the game on the same saved data, and values cross from one start to the next through
 * Keep and Kept. VisitHome gives a restarted game the chance to hand out what is still due. The
 * store's conduct is set with "service billing" commands and has to be set before the purchase it
 * should affect.
 */
using Game;

namespace Tovel.Tests;

public class PurchaseTests
{
    const string Coins = "102", PiggyBank = "311", NoAds = "110", TravelPass = "301";

    static int PackCoins => DataManager.IapData.GetProductDataByID(Coins)!.ProductCoins;

    /// <summary>
    /// The simulated store's own record of orders, which a test edits to make the store forget that
    /// an order was completed.
    /// </summary>
    static string Orders => Path.Combine(Store.Folder, "billing.json");

    static PurchaseData Shop => DataManager.ShopData;

    static PiggyBankSystem Bank => AppEngine.GetSystem<PiggyBankSystem>();

    /// <summary>
    /// Puts coins, removed ads and paid travel pass into one text, such as "1000 False True", so a
    /// single comparison also catches a product that grants something it should not.
    /// </summary>
    static string Owned => $"{Player.Coin.Value} {Player.IsRemoveAd.Value} {Player.BattlePassData.Value.IsPay}";

    static void ExpectToast(Driver game, string message) => game.Until(() => Stage.FindAll<Label>().Exists(label => label.Text == message));

    /// <summary>Stays at home until all that is due there has been claimed.</summary>
    static void VisitHome(Driver game)
    {
        game.UntilStarted();
        AppEngine.GetSystem<PlayerSignSystem>().CompleteSign();
        game.Run(1);
        // Pending goods are claimed on the home page. Windows may follow one another, so the loop
        // looks once a second for ten seconds and claims whatever is showing.
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        for (int i = 0; i < 10; i++)
        {
            game.Run(1);
            if (game.Shows("ClamButton"))
                game.Tap("ClamButton");
        }
        game.Until(() => HomeScreen.Machine.IsIdle());
    }

    /// <summary>
    /// Gives 19 cases: three that use the coin pack alone, and four later steps for each of four
    /// products.
    /// </summary>
    public static TheoryData<string, string> Kills()
    {
        TheoryData<string, string> kills = new() { { "start", Coins }, { "sheet", Coins }, { "granted", Coins } };
        foreach (string product in new[] { Coins, PiggyBank, NoAds, TravelPass })
        {
            foreach (string step in new[] { "paid", "confirmed", "shown", "unheard" })
                kills.Add(step, product);
        }
        return kills;
    }

    [Theory, MemberData(nameof(Kills))]
    public void A_kill_at_any_step_loses_nothing_paid_and_grants_nothing_twice(string step, string product) => Play.Develop.Game((step, product),
        (game, the) =>
        {
            HomeScreen.Arrive(game, 80);
            HomeScreen.Pretend("PiggyBankDialog");
            Bank.RewardInitialCoins();
            game.EmptyScreen();
            game.Keep("before", Owned);
            game.Keep("coins", Player.Coin.Value);
            game.Keep("bank", Bank.CollectedCoins);
            // Makes the purchase code stop by itself after a given step: 1 for "confirmed", 2 for
            // "granted". The other steps are hit by timing or by editing the orders.
            PurchaserManager.forceBreakStep.Value = the.step switch { "confirmed" => 1, "granted" => 2, _ => 0 };
            if (the.step == "paid")
                game.Do("service billing slow 5");

            game.Do($"call buy {the.product}");
            if (the.step != "start")
                game.Wait("Btn_Buy");
            if (the.step is not ("start" or "sheet"))
            {
                game.Tap("Btn_Buy");
                // With the answer delayed by 5, a kill after 0.6 lands between payment and answer.
                // The "shown" case runs for 3 so that the reward window is up.
                game.Run(the.step == "shown" ? 3 : 0.6);
            }
            // The store has not heard that its order is complete, and will deliver it again.
            if (the.step == "unheard")
                File.WriteAllText(Orders, File.ReadAllText(Orders).Replace("true", "false"));
            game.Kill();
        },
        (game, the) =>
        {
            // Both the forced stop and the slow store are lifted first, so that recovery and the
            // later purchase run to their end.
            PurchaserManager.forceBreakStep.Value = 0;
            game.Do("service billing normal");
            VisitHome(game);
            int coins = game.Kept<int>("coins");
            // Before payment nothing may have changed; after it exactly one grant must be there.
            // The piggy bank pays what it held when the purchase began, so that amount was kept
            // too.
            Assert.Equal(the.step is "start" or "sheet" ? game.Kept<string>("before") : the.product switch
            {
                Coins => $"{coins + PackCoins} False False",
                PiggyBank => $"{coins + game.Kept<int>("bank")} False False",
                NoAds => $"{coins} True False",
                _ => $"{coins} False True",
            }, Owned);
            // A second visit would reveal a grant repeated from the pending list or by the store.
            VisitHome(game);
            Assert.Empty(Shop.PendingProductList);

            // The button lives on.
            int now = Player.Coin.Value;
            game.Do($"call buy {Coins}");
            game.Tap("Btn_Buy");
            game.Run(2);
            Assert.Equal(now + PackCoins, Player.Coin.Value);
        });

    [Theory]
    [InlineData("normal", true, "")]
    [InlineData("twice", true, "")]
    [InlineData("slow 4", true, "")]
    [InlineData("refuse 0", false, "Error07: Purchase failed,\nplease check the Internet connection and try again.")]
    [InlineData("refuse 4", false, "Error05: Purchase failed,\nyou cancelled the purchase.")]
    [InlineData("refuse 6", false, "Error06: Purchase failed,\nthis is a repeated order.")]
    public void Whatever_the_store_answers_there_is_one_outcome(string conduct, bool bought, string message) =>
        Play.Game((conduct, bought, message), (game, the) =>
        {
            HomeScreen.Arrive(game);
            game.EmptyScreen();
            int before = Player.Coin.Value;
            List<bool> outcomes = [];
            game.Do($"service billing {the.conduct}");
            PurchaseMgr.BuyProduct(DataManager.IapData.GetProductDataByID(Coins)!, RewardLocation.shop, outcomes.Add);
            game.Wait("Btn_Buy");
            // The callback must stay silent while the sheet is still open.
            Assert.Empty(outcomes);
            game.Tap("Btn_Buy");
            game.Until(() => outcomes.Count > 0);
            if (the.message != "")
                ExpectToast(game, the.message);
            // Leaves time for a second answer, as in the "twice" case, to do damage before coins
            // and callbacks are counted.
            game.Run(1);
            Assert.Equal((before + (the.bought ? PackCoins : 0), the.bought), (Player.Coin.Value, Assert.Single(outcomes)));
            // A refused purchase must not be reported as a sale, and one answered twice is
            // reported once.
            Assert.Equal(the.bought ? 1 : 0, game.Reports("warehouse UserBuy").Count);
        });

    /// <summary>
    /// The first start ends unpaid, the second receives the coins, and the third must show the same
    /// total, which proves that the grant is not repeated.
    /// </summary>
    [Fact]
    public void A_payment_that_arrives_after_a_restart_is_granted_once() => Play.Game(
        game =>
        {
            HomeScreen.Arrive(game);
            game.Keep("coins", Player.Coin.Value);
            game.Do("service billing later");
            game.Do($"call buy {Coins}");
            game.Tap("Btn_Buy");
            game.Run(2);
            Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);
        },
        game =>
        {
            VisitHome(game);
            Assert.Equal(game.Kept<int>("coins") + PackCoins, Player.Coin.Value);
        },
        game =>
        {
            VisitHome(game);
            Assert.Equal(game.Kept<int>("coins") + PackCoins, Player.Coin.Value);
        });

    /// <summary>
    /// The store is closed before the game starts, so the first start never gets to a sheet. The
    /// refused attempt must leave nothing pending that a later start could grant.
    /// </summary>
    [Fact]
    public void A_closed_store_says_so_and_an_open_one_restores_what_is_bought_for_good() => Play.Before(() => Outside.Set("billing", "closed")).Game(
        game =>
        {
            HomeScreen.Arrive(game);
            game.Do($"call buy {NoAds}");
            ExpectToast(game, "The shop is not ready");
            Assert.Empty(Shop.PendingProductList);
            game.Do("service billing normal");
        },
        game =>
        {
            HomeScreen.Arrive(game);
            Assert.Equal("$2.99", DataManager.IapData.GetProductDataByID(PiggyBank)!.ProductLocalizedPrice);
            game.Do($"call buy {NoAds}");
            game.Tap("Btn_Buy");
            game.Until(() => Player.IsRemoveAd.Value);
            int paid = Player.PlayerPay.Value;
            // Takes the bought goods away as if the saved data had lost them. Restoring must bring
            // them back without adding to what the player has paid.
            Player.IsRemoveAd.Value = false;
            game.Do("call restore-purchases");
            game.Until(() => Player.IsRemoveAd.Value);
            Assert.Equal(paid, Player.PlayerPay.Value);
        });
}
