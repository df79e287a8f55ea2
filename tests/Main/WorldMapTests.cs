/*
 * Checks the welcome to a newly reached world and the map that lists all worlds. The first test
 * sets the level in one run and meets the welcome in the next, then opens the map; the second
 * opens the welcome directly and leaves it before its animation is over.
 */
namespace Tovel.Tests;

public class WorldMapTests
{
    [Fact]
    public void A_new_world_is_welcomed_and_the_map_opens_at_it_and_scrolls_to_both_ends() => Play.Game(game =>
    {
        // Level 181 opens the sixth world, levels 181 to 220, so the next start has a welcome to
        // show.
        game.Call("level", "181");
        HomeScreen.KnowGuides();
    }, game =>
    {
        game.Wait("Btn_Claim");
        game.Run(1);
        game.Expect("Hot dumplings");
        game.Tap("Btn_Claim");
        game.Idle();
        game.Tap("Btn_World");
        // Waits until the list is fully visible and free to scroll; positions read earlier could
        // still be changing.
        game.Until(() => Stage.Find<WorldMap>() is { _ScrollRect.Locked: false, content.Alpha: 1 });

        var map = Stage.Find<WorldMap>()!;
        var items = map.content.AllBelow<WorldMapItem>();
        // The list runs from the last world down to the first, so the first unlocked item is the
        // newest world reached.
        var reached = items.First(item => item.unlockedLook.Active);
        Assert.Equal(85, items.Count);
        Assert.Equal(("Lantern Market", "Episode 6", "Levels 181-220"),
            (reached.worldNameLock.Text, reached.worldIndexLock.Text, reached.LevelIndexLock.Text));
        Assert.Equal(map.centPos.LayoutPosition.Y, reached.Node.LayoutPosition.Y, 1f);
        Assert.Equal(6, items.Count(item => item.unlockedLook.Active));
        Assert.Same(items[^1], Assert.Single(items, item => !item.bottom.Enabled));
        Assert.Equal("Levels 13166- <size=50>∞</size>", items[0].LevelIndexUnLock.Text);

        // Negative notches go down to the first world, positive ones up to the last.
        foreach (var (notches, end) in new[] { (-500, items[^1]), (500, items[0]) })
        {
            game.Wheel("0,0", notches);
            game.Run(1);
            Assert.InRange(end.Node.LayoutPosition.Y, -700, 600);
        }
        game.Key("Escape");
        game.WaitGone("WorldMap");
    });

    [Fact]
    public void A_welcome_that_is_left_early_still_ends_its_reveal() => Play.Game(game => game.Call("level", "5"), game =>
    {
        game.Idle();
        int reveals = 0;
        ConstDelegate.RewardCallBack revealed = () => reveals++;
        UIManager.OpenUIAsync("EpisodeUnlockDialog.prefab", OpenType.Over, callback: null, ["Tulip Mills", "worlds/windmills@spring", revealed]);
        game.Run(0.3);
        // Not called yet, so the single call counted below must come from leaving early.
        Assert.Equal(0, reveals);
        Assert.Equal("worlds/windmills@spring", Stage.Find<WorldUnlock>()!.WorldImageUnLock.Art!.Name);

        game.Key("Escape");
        game.WaitGone("WorldUnlock");
        Assert.Equal(1, reveals);
        // The two sounds must be among those heard; others are allowed.
        Assert.Superset(new HashSet<string> { "unlockWorld.wav", "airfly.wav" }, game.Hear().ToHashSet());
    });
}
