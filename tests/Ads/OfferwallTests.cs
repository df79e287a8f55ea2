/*
 * Checks that rewards from the offerwall reach the player as coins just once, and that a missing
 * wall is explained without getting in the way. Offers done in the wall first add to
 * OfferwallReward, and arriving at home turns that into coins. The first test kills the game
 * between the two steps; the second lets the service fail in four ways.
 */
namespace Tovel.Tests;

public class OfferwallTests
{
    const string Wall = "PlaceholderOfferwall", NotReady = "Offerwall not yet ready.Please try again in some time.";

    /// <summary>
    /// What has been earned but not yet paid out as coins.
    /// </summary>
    static int Earned => TapjoyOfferwall.OfferwallReward.Value;

    [Fact]
    public void What_the_offers_have_paid_comes_as_coins_at_home_even_after_a_kill() => Play.Game(
        game =>
        {
            HomeScreen.Arrive(game, 14);
            game.Keep("coins", Player.Coin.Value);
            game.Open("ShopDialog");
            game.Tap("Btn_Offers");
            game.Wait(Wall);
            game.Tap("Sip/Btn_Do");
            game.Tap("Call/Btn_Do");
            game.Key("Escape");
            game.Run(2);
            Assert.Equal(20, Earned);

            game.Call("offerwall");
            game.Wait(Wall);
            Assert.False(game.Shows("Sip/Btn_Do"));
            game.Tap("Stretch/Btn_Do");
            // The answer comes late and twice, and the game is killed once the spending is
            // reported. The last offer must still be paid, and only once.
            game.Do("service offerwall slow 2 twice");
            game.Key("Escape");
            game.Until(() => game.Reports("offerwall spent").Count > 0);
            game.Kill();
        },
        game =>
        {
            // The first is paid as the game arrives at home, before the service has answered about the last.
            for (int time = 0; time < 2; time++)
            {
                game.Wait("Offerwall Reward", 10);
                game.Run(3);
                game.Key("Enter");
                game.Run(3);
                // Arriving at home again gives the second payment its occasion.
                MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
            }
            game.Run(5);
            // 20 from the first visit and 10 from the last, with nothing left to pay.
            Assert.Equal((game.Kept<int>("coins") + 30, 0), (Player.Coin.Value, Earned));
        });

    [Theory, InlineData("offline"), InlineData("refuse 500"), InlineData("nofill"), InlineData("never")]
    public void Without_offers_the_player_is_told_once_and_can_try_again(string conduct) => Play.Game(conduct, (game, conduct) =>
    {
        HomeScreen.Arrive(game, 14);
        game.Do($"service offerwall {conduct}");
        game.Call("offerwall");
        game.Wait(NotReady, 12);
        game.Run(5);
        Assert.False(game.Shows("LoadingDialog") || game.Shows(NotReady));

        game.Do("service offerwall normal");
        // A wall that could open now must not appear by itself, as the player has not asked again.
        game.Run(5);
        Assert.False(game.Shows(Wall));
        game.Call("offerwall");
        game.Wait(Wall);
        // The service fails only while the wall is open, so closing it must not bring the message.
        game.Do("service offerwall refuse 500");
        game.Key("Escape");
        game.Run(2);
        Assert.False(game.Shows(NotReady));
    });
}
