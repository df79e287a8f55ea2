/*
 * Checks what happens when items are granted, bought or spent through `DataManager.Inventory`: the
 * player's fields and the store change, listeners are told, a report row goes out and the server's
 * record follows. `Settled` logs the device in and returns the wire, from which the tests read the
 * report rows that were sent. The console commands given to `game.Do` reach the same player data
 * as the direct calls.
 */
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class InventoryTests
{
    /// <summary>
    /// The grant asks for no sync and the network is off, so only the store can carry 100 + 250 =
    /// 350 coins over the kill. The second life changes nothing itself; the upload shows that the
    /// mark for unsent changes survived too.
    /// </summary>
    [Fact]
    public void A_setting_and_what_was_earned_survive_a_kill_and_still_go_up() => Play.Game(
        game =>
        {
            Settled(game);
            game.Do("service network offline");
            AppEngine.SGameSettingManager.Music.Value = false;
            game.Do("field coin 100");
            DataManager.Inventory.RewardInventory("", InventoryType.Coin, 250, RewardLocation.shop, sync: false);
            // One frame is all the time the game gets to make the changes durable.
            game.Step();
            game.Kill();
        },
        game =>
        {
            Assert.False(AppEngine.SGameSettingManager.Music.Value);
            Assert.Equal("350", game.Do("field Coin"));
            game.Do("service network normal");
            game.Run(3);
            Assert.Equal(350, (int)Cloud.syncData["coin"]!);
        });

    [Fact]
    public void A_list_is_counted_entry_by_entry_shown_once_per_kind_and_reported_as_one_row() => Play.Game(game =>
    {
        var wire = Settled(game);
        List<string> events = [];
        EventDispatcher.AddEventListener<EItemType, int>(GlobalEvents.OnItemNumChanged, (item, count) => events.Add($"{item} {count}"));
        EventDispatcher.AddEventListener<InventoryTrigger>("Coin", trigger => events.Add($"{trigger}"));
        var coins = Player.Coin.Value;
        // Shows up in the report's source: three signed days turn `signAd` into `signbox_3_ad`.
        Player.SignDays.Value = 3;

        InventoryInfo[] reward =
        [
            new(InventoryType.Coin, 10), new(InventoryType.SpringFlower, 4), new(InventoryType.Coin, 15), new(InventoryType.HeadFrame, 1, "4"),
        ];
        DataManager.Inventory.RewardInventory("", reward, RewardLocation.signAd, InventoryTrigger.playAni);
        game.Run(1);

        // Both coin entries are announced separately, but the coin display is triggered once.
        // `SpringFlower` raises no event.
        Assert.Equal(["Coin 10", "Coin 15", "HeadFrame 1", "playAni"], events);
        // The report adds up 10 and 15; the caller's own entry must not absorb that sum.
        Assert.Equal(10, reward[0].count);
        Assert.Equal(4, Store.GetInt("LocalData.SpringFlower"));
        DataManager.Inventory.RewardInventory("", InventoryType.SummerFlower, 3, RewardLocation.signAd);
        // `SummerFlower` is counted under the `SpringFlower` key, so 4 + 3 gives 7, and again no
        // event is raised.
        Assert.Equal((7, 4), (Store.GetInt("LocalData.SpringFlower"), events.Count));
        var row = Assert.Single(wire.Rows("getReward"));
        Assert.Equal((25, coins, coins + 25), ((int)row["get_coin"]!, (int)row["get_before_coin"]!, (int)row["get_after_coin"]!));
        Assert.Equal(("signbox_3_ad", "4"), ((string?)row["get_source"], (string?)row["get_frame"]));
    });

    [Fact]
    public void A_hint_stays_unlocked_when_its_last_one_is_spent() => Play.Game(game =>
    {
        var wire = Settled(game);
        Player.Hint2.Value = 0;
        game.Do("call give Hint2 3");
        // A negative grant is spending: it is reported as `itemConsume` with a positive 3, while
        // the unlock made by the first grant stays.
        game.Do("call give Hint2 -3");
        game.Run(1);
        Assert.Equal((0, true), (Player.Hint2.Value, Player.Hint2Unlock.Value));
        var row = Assert.Single(wire.Rows("itemConsume"));
        Assert.Equal((3, 0), ((int)row["consume_hint2"]!, (int)row["consume_coin"]!));
    });

    [Fact]
    public void A_purchase_of_tile_props_alone_counts_as_granted() => Play.Game(game =>
    {
        Settled(game);
        // Tile props are counted by `TilePropManager`, so a purchase must count as granted even if
        // no other item comes with it. An empty list grants nothing and returns false.
        Assert.True(DataManager.Inventory.BuyInventory([new(InventoryType.Tile_Magnet, 3)], "magnets", RewardLocation.shop, 1.99f));
        Assert.Equal(3, TilePropManager.Instance.GetPropCount(TilePropManager.Magnet));
        Assert.False(DataManager.Inventory.BuyInventory([], "nothing", RewardLocation.shop, 1.99f));
    });

    [Fact]
    public void A_failing_report_keeps_the_grant_but_a_failing_grant_reaches_its_caller() => Play.Game(game =>
    {
        Settled(game);
        var coins = Player.Coin.Value;
        // The pet's id has to be a number; "cat" fails while being parsed, and the caller gets the
        // exception.
        Assert.Throws<FormatException>(() => DataManager.Inventory.RewardInventory("", InventoryType.Pet, "cat", 1, RewardLocation.shop));

        BQReport.GetReward(_ =>
        {
            Player.Coin.Value += 5;
            // Leaves the player data in a state that makes the report fail after the callback has
            // granted its five coins. The coins stay and the exception goes to the log.
            Player.OwnedTileSkin.Value.SkinList = null!;
        }, RewardLocation.shop);
        Assert.Equal(coins + 5, Player.Coin.Value);
        Assert.Contains("Exception", game.Do("log"));
    });

    [Fact]
    public void Every_item_of_every_reward_that_has_a_picture_finds_it() => Play.Game(game =>
    {
        Settled(game);
        var table = AppEngine.SSystemManager.GetSystem<RewardABSystem>().GetRewardInfoTable()!;
        var items = table.dataList.SelectMany(row => InventoryData.GetRewards(row.ID).Concat(InventoryData.GetVideoRewards(row.ID))).ToList();
        Assert.NotEmpty(items);
        foreach (var item in items.Where(item => item.type is not (InventoryType.Pet or InventoryType.Title)))
            Assert.True(InventoryData.GetInventoryIconSync(item.type, item.subId, item.count) != null, $"{item.type} {item.subId}");
        // Coin pictures go by amount, and both ends of the middle range belong to it: 49 gives
        // 101, 50 and 100 give 102, 101 gives 103.
        Assert.Equal(["101", "102", "102", "103"], new[] { 49, 50, 100, 101 }.Select(count => InventoryData.GetInventoryConfig(InventoryType.Coin, count)!.ID));
    });
}
