/*
 * Checks that the banner takes room of its own and covers no control, at home and during play.
 * Both tests compare layout boxes before and after the banner comes or goes, and share
 * AssertClearOf for the overlap. A second of running after each change lets the layout settle
 * before it is measured.
 */
using static Tovel.Tests.Advertising;
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class BannerTests
{
    /// <summary>
    /// Gathers the visible buttons and keys below the screen and fails with the paths of those
    /// under the banner. The banner's box is shrunk by 1, so that touching edges do not count.
    /// </summary>
    static void AssertClearOf(Driver game, Node screen)
    {
        var banner = game.Find(Banner).LayoutBox;
        var controls = screen.AllBelow<Button>(hiddenToo: false).Select(button => button.Node)
            .Concat(screen.AllBelow<KeyboardOneKey>(hiddenToo: false).Select(key => key.Node));
        Assert.Empty(controls.Where(node => node.LayoutBox.Overlaps(banner.Grow(-1))).Select(node => node.Path));
    }

    [Fact]
    public void From_its_level_on_the_banner_has_its_own_room_until_ads_are_bought_away() => Play.Game(game =>
    {
        game.AtHome(6);
        Assert.False(game.Shows(Banner));
        // Measured at level 6, before any banner, as the place to which the tabs must return once
        // ads are bought away.
        var tabs = game.Find("TabBar").LayoutBox;

        HomeScreen.Arrive(game, 7);
        game.Run(1);
        AssertClearOf(game, HomeScreen.Root.Node);
        Assert.False(game.Find("Btn_Play").LayoutBox.Overlaps(game.Find("TabBar").LayoutBox));

        // Sent away for a while, it keeps its room.
        var raised = game.Find("TabBar").LayoutBox;
        Framework.ADMgr.HideBanner();
        game.Run(1);
        Assert.False(game.Shows(Banner));
        Assert.Equal(raised, game.Find("TabBar").LayoutBox);

        game.Call("remove-ads");
        HomeScreen.Return(game);
        game.Run(1);
        Assert.False(game.Shows(Banner));
        Assert.Equal(tabs.Bottom, game.Find("TabBar").LayoutBox.Bottom, 1);
        // The purchase ends interstitials too, but leaves videos, which the player asks for.
        Assert.False(AdManager.CanShowInter(AdManager.InterstitialCallPlace.ClassicLevelComplete));
        Assert.True(AdManager.CanShowRewardVideo(AdManager.RewardVideoCallPlace.SubWorld));
    });

    [Fact]
    public void A_banner_that_arrives_during_play_moves_the_keys_and_refits_the_board() => Play.Game(game =>
    {
        game.AtHome(14, "nofill");
        Prepare("CAT DOG OWL FOX BEE ANT");
        game.StartLevel();
        game.UntilPlaying();
        Assert.False(game.Shows(Banner));

        game.Serve("nofill banner fill");
        game.Run(1);
        AssertClearOf(game, Manager.Node);
        // Six words make row 5 the last. It must reach down to the hint button, so the refitted
        // board leaves no gap.
        Assert.True(Cell(5, 0).TouchBox.Bottom >= game.Find("Hint1").LayoutBox.Top);
        game.Tap("Key_C");
        Assert.StartsWith("c..", Rows);
    });
}
