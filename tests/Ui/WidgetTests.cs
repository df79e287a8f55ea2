/*
 * Exercises widgets in the running engine: coin bar, flip clock, gallery page, settings switch,
 * flying coins, timeline, emoji tags and guide mask. Several tests look once while an animation or
 * timer is under way and again after it must have ended, so their run times depend on the
 * durations in the widgets. Some build a widget from bare nodes and wire its parts together by
 * hand.
 */
using Scripts_Game.Views;
using VideZozadazor.Prefs;

namespace Tovel.Tests;

public class WidgetTests
{
    [Fact]
    public void The_coin_bar_counts_or_jumps_as_the_inventory_says() => Play.Game(game =>
    {
        game.EmptyScreen();
        var bar = new Node("Bar").Add<BaseCoinBar>();
        var label = bar.numberText = bar.Node.Add<Label>();
        game.Step();
        int coins = Player.Coin.Value;

        SetCoins(1250, InventoryTrigger.playAni);
        game.Run(0.15);
        // Strictly between the old count and the new one, so the bar is counting and has not
        // jumped.
        Assert.InRange(int.Parse(label.Text), coins + 1, 1249);
        game.Run(0.2);
        Assert.Equal("1250", label.Text);

        // A jump in the middle of a count has the last word.
        SetCoins(2000, InventoryTrigger.playAni);
        game.Run(0.1);
        SetCoins(40, InventoryTrigger.refresh);
        // The first count was over within 0.35 seconds, so 0.5 is enough for a count to 2000 that
        // was still running to overwrite the 40.
        game.Run(0.5);
        Assert.Equal("40", label.Text);

        static void SetCoins(int count, InventoryTrigger trigger)
        {
            // The value is set first, as the event carries only the way to show it and not the
            // count.
            Player.Coin.Value = count;
            EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), trigger);
        }
    });

    [Fact]
    public void A_clock_digit_changes_only_when_its_face_has_turned() => Play.Engine(game =>
    {
        var clock = Template.Find("FlipClock")!.Make<TimeDisplay>();
        // The colons come after the digits in the order of the nodes, so trimming the end leaves
        // just the six digits.
        string Digits() => string.Concat(clock.Node.AllBelow<Label>().Select(label => label.Text)).TrimEnd(':');
        clock.SetTime(1, 59, 59);
        clock.SetTime(2, 0, 0);
        game.Run(0.05);
        Assert.Equal("015959", Digits());
        // From 01:59:59 to 02:00:00 only the first digit stays the same, so the other five turn.
        Assert.Equal([false, true, true, true, true, true], clock.Node.AllBelow<Animator>().Select(flip => flip.Playing));
        game.Run(0.3);
        Assert.Equal("020000", Digits());
    });

    [Fact]
    public void The_gallery_s_coins_badge_bubble_and_cool_down_work() => Play.Game(game =>
    {
        game.EmptyScreen();
        var page = (WidgetGallery)game.Open("Widgets");
        game.Tap("Collect");
        game.Run(1.02);
        // Twelve coins are in the air at 1.02 seconds; 0.6 seconds later they are gone and the
        // counter has its full 500.
        Assert.Equal(12, Stage.FindAll<CoinFly>().Count);
        game.Run(0.6);
        Assert.Empty(Stage.FindAll<CoinFly>());
        Assert.Equal(500, page.counter.curNumber);

        float narrow = page.badge.Node.Width;
        page.badge.SetText("12345");
        game.Step();
        Assert.True(page.badge.Node.Width > narrow + 40);

        game.Tap("Btn_Box");
        game.Run(0.5);
        Assert.Equal(["Coin", "Hint1"], page.bubble.m_content!.Children.Select(row => row.Name));
        // The bubble goes away without another tap: 1.2 seconds after it was opened its scale is
        // zero.
        game.Run(0.7);
        Assert.Equal(Vector2.Zero, page.bubble.Node.Scale);

        var button = game.Find("Btn_Cool").Get<Button>()!;
        game.Tap("Btn_Cool");
        Assert.False(button.Interactive);
        Assert.InRange(game.Until(() => button.Interactive), 0.9, 1.05);
    });

    [Fact]
    public void A_setting_s_switch_shows_and_flips_the_stored_value() => Play.Game(game =>
    {
        game.EmptyScreen();
        var node = new Node("Switch");
        var (look, toggle) = (node.Add<Toggle>(), node.Add<CommonToggleButton>());
        // Joins the two components: the tap reaches Toggle, whose Click then drives the button
        // that keeps the stored value.
        look.Click.Add(toggle.Click);
        toggle.SetBoolData(new BoolPrefData("Chimes", true));
        foreach (bool on in new[] { true, false, true })
        {
            // A new BoolPrefData reads the store and not the button's own state. Its default is
            // true, so the round with false shows that the tap was written down.
            Assert.Equal((on, on, on), (look.On, toggle.IsOn, new BoolPrefData("Chimes", true).Value));
            game.Tap(node);
        }
    });

    [Fact]
    public void Eight_coins_fly_and_vanish() => Play.Game(game =>
    {
        game.EmptyScreen();
        AppThreadController.instance.StartRoutine(SingleCoinFly.FlyGolds(Vector2.Zero));
        game.Run(0.58);
        // All eight are out at 0.58 seconds, and by 1.38 the last has removed itself.
        Assert.Equal(8, Stage.FindAll<DestroyAfterTime>().Count);
        game.Run(0.8);
        Assert.Empty(Stage.FindAll<DestroyAfterTime>());
    });

    [Fact]
    public void A_timeline_adds_up_its_intervals_and_a_timer_dies_with_its_component() => Play.Engine(game =>
    {
        string steps = "";
        var owner = new Node("Owner").Add<SingCoin>();
        var task = SequenceUtil.StartTask(0.5f, new SequenceTaskActionCallback(() => steps += "!"), owner.Node);
        // A negative interval runs its step at once. The others add up: b is due at 0.1 and c at
        // 0.1 + 0.2 = 0.3, which is why c is still missing at 0.25.
        task.InsertCallback(-1, () => steps += "a");
        task.InsertCallback(0.1f, () => steps += "b");
        task.InsertCallback(0.2f, () => steps += "c");
        // Even a delay of 0 waits for the game to run on, so t is not there yet when a is.
        Game.Timer.Schedule(owner, 0, () => steps += "t");
        Game.Timer.Schedule(owner, 1, () => steps += "late");
        Assert.Equal("a", steps);
        game.Run(0.25);
        Assert.Equal("atb", steps);
        game.Run(0.3);
        // The owner is switched off at 0.55 seconds, before late is due at 1, so late never comes.
        owner.Node.Active = false;
        game.Run(1);
        Assert.Equal("atbc!", steps);
    });

    [Fact]
    public void Emoji_tags_become_pictures_that_exist() => Play.Engine(game =>
    {
        string text = game.Await(EmojiReplacer.ReplaceUnicodeTags(null, "[2764-fe0f][ABC][Rainbow]"));
        // ABC could be read as a hexadecimal number, yet it keeps its brackets, as Rainbow does;
        // only the emoji's code is replaced.
        Assert.Matches(@"^<sprite=\d+>\[ABC\]\[Rainbow\]$", text);
        // The index of an entry is also the name of its picture, so a missing picture shows up
        // here.
        Assert.All(Json.Parse(Catalog.Text("EmojiMap.json")!)!["entries"]!.AsArray(), entry => Assert.True(Art.Exists($"{entry!["index"]}")));
    });

    [Fact]
    public void The_guide_s_mask_lets_touches_through_its_hole_only_when_asked() => Play.Engine(game =>
    {
        var button = new Node("Button").Add<Button>().Node;
        var mask = new Node("Mask").Add<PartTransparentMask>();
        mask.Node.Fill();
        // The hole reaches from (-60, 60) 120 to the right and 120 down, so it lies around the
        // button in the middle.
        mask.ShowRect(-60, 60, 120, 120, targetRaycastEnable: true);
        Assert.True(Input.CanReach(button));
        mask.ShowRect(-60, 60, 120, 120, targetRaycastEnable: false);
        Assert.False(Input.CanReach(button));
        mask.Hide();
        Assert.True(Input.CanReach(button));
        // Show brings the mask back with its last setting, which kept touches from the hole.
        mask.Show();
        Assert.False(Input.CanReach(button));
    });
}
