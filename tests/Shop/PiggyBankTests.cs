/*
 * Plays the piggy bank through a running game: starting coins, growth with wins, payout through
 * the store sheet, cooldown and reopening. Settings arrive by publishing a new PiggyBankConfig,
 * and the tests wait until the system shows its effect before they go on. Actions are called on
 * the shared system or tapped in its dialog, then the system's state is compared with the player's
 * coins.
 */
using Game;

namespace Tovel.Tests;

public class PiggyBankTests
{
    static PiggyBankSystem Bank => AppEngine.GetSystem<PiggyBankSystem>();

    [Fact]
    public void It_fills_up_is_paid_out_and_rests() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        HomeScreen.Pretend("PiggyBankDialog");
        game.EmptyScreen();
        game.Publish("PiggyBankConfig", """{"IsOpen":true,"CooldownPeriod":24}""");
        game.Until(() => Bank.Config.CooldownPeriod == 24);
        Assert.Equal(PiggyBankStatus.Intializing, Bank.CurrentStatus);

        Bank.RewardInitialCoins();
        game.Wait("Btn_Buy");
        game.Run(3);
        game.Expect("840");
        // Eleven wins lift the bank from 840 to 1800, where it counts as full.
        for (int wins = 0; wins < 11; wins++)
            Bank.AddCoinsPreLevel();
        Assert.Equal((1800, 1800, PiggyBankStatus.Full), (Bank.CollectedCoins, Bank.CoinsBeforeCompleteLevel, Bank.CurrentStatus));

        int before = Player.Coin.Value;
        game.Tap("Btn_Buy");
        game.Tap("StoreSheet/Btn_Cancel");
        game.Run(2);
        Assert.Equal((1800, before, 0), (Bank.CollectedCoins, Player.Coin.Value, UIManager.LoadingCount));
        game.Tap("PiggyBankDialog/Btn_Buy");
        game.Tap("StoreSheet/Btn_Buy");
        game.Wait("ClamButton");
        Assert.Equal((0, before + 1800, PiggyBankStatus.CoolingDown), (Bank.CollectedCoins, Player.Coin.Value, Bank.CurrentStatus));

        // 25 hours is one more than the CooldownPeriod of 24 published above.
        Clock.Shift(TimeSpan.FromHours(25));
        Bank.OnCompleteLevel();
        Assert.True(Bank.CanRewardInitialCoins());
    });

    [Fact]
    public void Who_has_spent_much_gets_no_new_one_but_keeps_the_old() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        HomeScreen.Pretend("PiggyBankDialog");
        game.Publish("PiggyBankConfig", """{"IsOpen":true}""");
        game.Until(() => Bank.CanRewardInitialCoins());
        Bank.RewardInitialCoins();
        // The spending passes the limit after the bank was handed out, so this bank stays open.
        Player.PlayerPay.Value = 10_001;
        Bank.AddCoinsPreLevel();
        Assert.True(Bank.IsOpen);

        game.Publish("PiggyBankConfig", """{"IsOpen":false}""");
        game.Until(() => !Bank.IsOpen);
        // Reopening trims the saved coins to the new maximum of 500, but this player gets no new
        // bank, hence NotOpen.
        game.Publish("PiggyBankConfig", """{"IsOpen":true,"MaxCoins":500}""");
        game.Until(() => Bank.CollectedCoins == 500);
        Assert.Equal(PiggyBankStatus.NotOpen, Bank.CurrentStatus);
    });
}
