/*
 * Checks single parts of the home screen: the badge tree, the layers that guides raise, the arrow
 * tip, entrances to windows that are lacking, and the spot where won hints land. Each test drives
 * one part through its own methods and reads the result back from nodes or callbacks. The layer
 * test builds its own nodes and so runs without the game; the others need it running.
 */
using System.Numerics;
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class HomeWidgetTests
{
    [Fact]
    public void A_badge_sums_its_leaves_and_tells_its_one_watcher() => Play.Game(_ =>
    {
        var badges = AppEngine.GetSystem<RedDotSystem>();
        List<string> heard = [];
        // The loop below registers for the same path again, so "replaced" turning up in the list
        // would mean that the first watcher was kept.
        badges.SetRedPointNodeCallBack(RedDotConst.Activity, _ => heard.Add("replaced"));
        foreach (string path in new[] { RedDotConst.Menu, RedDotConst.Activity, RedDotConst.ActivityDaily })
            badges.SetRedPointNodeCallBack(path, node => heard.Add($"{node.nodeName} {node.pointNum}"));

        badges.SetInvoke(RedDotConst.ActivityDaily, 2);
        badges.SetInvoke(RedDotConst.ActivityDaily, 2);
        badges.SetInvoke(RedDotConst.ActivityElite, 1);
        badges.SetInvoke(RedDotConst.Activity, 9);
        badges.SetInvoke("Menu.Activity.Nothing", 9);
        badges.SetInvoke(RedDotConst.Email, 4);
        // The repeated 2 is told to Daily again but not to Activity, whose sum has not changed;
        // Elite's 1 then makes it 3. Setting 9 on Activity itself or on an unknown name changes
        // nothing, and the watcher on Menu hears nothing at all.
        Assert.Equal(["Daily 2", "Activity 2", "Daily 2", "Activity 3"], heard);
    });

    [Fact]
    public void What_a_guide_raised_gets_its_old_place_back_even_when_raised_twice() => Play.Engine(_ =>
    {
        var layers = new UiLayerSystem();
        var plain = new Node("Plain") { Active = false };
        var ordered = new Node("Ordered") { Order = new DrawOrder(DrawLayer.Default, 5) };

        layers.HighLightUIs([plain, ordered], UILayer.UI, 601, false);
        // Raising makes Plain active. The false stops it from taking touches, while Ordered, which
        // already had an order, goes on taking them.
        Assert.Equal((true, false, true), (plain.Active, plain.TakesTouches, ordered.TakesTouches));
        layers.HighLightUIs([plain, ordered], UILayer.UI2, 300, true);
        Assert.Equal(new DrawOrder(DrawLayer.UI2, 300), plain.Order);

        layers.ResetUiLayers([plain, ordered]);
        // The second raising must not overwrite what the first remembered, or this would be the
        // order with 601.
        Assert.Null(plain.Order);
        Assert.True(plain.Active && plain.TakesTouches);
        Assert.Equal(new DrawOrder(DrawLayer.Default, 5), ordered.Order);
    });

    [Fact]
    public void A_tip_touches_its_target_from_every_side_and_a_new_tip_restarts_the_wait() => Play.Game(game =>
    {
        var tip = Template.Find("TipItem.prefab")!.Make<TipItem>();
        var target = new Vector2(0.5f, -1.25f);
        foreach (var anchor in Enum.GetValues<ArrowAnchor>())
        {
            tip.Show(anchor, target, anchor.ToString());
            game.Run(1);
            Assert.True(tip.m_content.Active);
            Assert.True(Vector2.Distance(target, tip.m_arrow.WorldPosition) < 0.001f);
            // Depends on the order of the enum: from DownLeft on the text lies above the target,
            // before that it does not.
            Assert.Equal(anchor >= ArrowAnchor.DownLeft, tip.m_messageText.Node.WorldPosition.Y > target.Y);
        }

        // The last tip has now been up for 1.8 seconds. Without a restart the second tip, checked
        // two seconds after the first was shown, would already have been hidden.
        game.Run(0.8);
        Assert.False(tip.m_content.Active);
    });

    [Fact]
    public void Nothing_is_offered_or_used_up_for_a_window_that_this_version_lacks() => Play.Game(game =>
    {
        Arrive(game, 60);
        (string Window, string Entrance, BoolSyncField Guide)[] features =
        [
            (EliteEnter.Window, "Left/Elite", Player.GuideEliteEnter),
            (NewDailyEnter.Window, "Left/DailyCrossword", Player.GuideNewDaily),
            (BattlePass.Window, "HomePage/PassBar", Player.GuideBattlePass),
        ];
        // Guides of windows that exist are marked as known so they can't hold up Return; those of
        // lacking windows are left due and must still be due afterwards.
        foreach (var feature in features)
            feature.Guide.Value = !UIManager.IsLater(feature.Window);
        Return(game);
        foreach (var feature in features.Where(feature => UIManager.IsLater(feature.Window)))
            Assert.False(game.Shows(feature.Entrance) || feature.Guide.Value, feature.Window);
    });

    [Fact]
    public void Won_hints_land_on_the_play_button_also_when_a_banner_has_lifted_it() => Play.Game(game =>
    {
        Arrive(game);
        BannerRoom.Keep(110);
        game.Run(1);
        var place = Root.GetHomeUi<LevelPlayButton>()!.Node.WorldPosition;
        Assert.Equal(0, (LevelPlayButton.position - place).Length(), 0.01f);

        game.Tap("Tab_Rank");
        game.Run(1);
        // Compared with the place measured before the tap: leaving the tab must not move the
        // landing spot.
        Assert.Equal(0, (LevelPlayButton.position - place).Length(), 0.01f);
    });
}
