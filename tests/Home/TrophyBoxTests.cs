/*
 * Checks what the trophy box pays, using the cups won (Player.Cup) and the cups already rewarded
 * (Player.RewardCup). The first test spans two runs of the game, with Keep and Kept carrying a
 * number across the kill.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class TrophyBoxTests
{
    [Fact]
    public void A_full_box_pays_its_milestone_once_even_when_the_game_is_killed_before_the_claim() => Play.Game(
        game =>
        {
            // With 350 cups the milestone at 200 is due. Once it is paid, 350 - 200 = 150 count
            // towards the next 300, hence "150/300" in the second run.
            Player.Cup.Value = 350;
            Arrive(game);
            int before = XUtils.GetCurrentProperty();
            var box = Root.GetHomeUi<WebController>()!;
            Assert.True(box.Full);

            game.Tap("TrophyBox");
            // A second click right after the tap must not open a second popup.
            box.ButtonClick();
            game.Wait("CommonRewardDialog");
            Assert.Equal(1, Machine.popup.count);
            Assert.True(XUtils.GetCurrentProperty() > before);
            game.Keep("wealth", XUtils.GetCurrentProperty());
            game.Kill();
        },
        game =>
        {
            game.Until(() => Machine.IsIdle());
            game.Expect("150/300");
            Assert.Equal((200, game.Kept<int>("wealth")), (Player.RewardCup.Value, XUtils.GetCurrentProperty()));
        });

    [Fact]
    public void After_the_last_milestone_the_box_pays_nothing_and_forgets_nothing() => Play.Game(game =>
    {
        // Equal values mean that no cups are left to reward.
        Player.Cup.Value = Player.RewardCup.Value = 10_000_000;
        Arrive(game);
        game.Expect("MAX");

        game.Tap("TrophyBox");
        game.Wait("CupRewardDialog");
        game.Run(1);
        game.Key("Escape");
        game.Until(() => Machine.IsIdle());
        Assert.Equal(10_000_000, Player.RewardCup.Value);
    });
}
