/*
 * Measures what a grant or a spending did to the player's items and posts it. The short overloads
 * of GetReward and ItemConsume prepare a GetRewardData and pass it to Around, which takes a
 * snapshot, runs the change, takes another and calls back with the event coins of both moments.
 * The long overloads then build the row from the two snapshots, so whoever calls them directly
 * must have filled Before and After. Some details come from shared statics such as
 * BQItemConsum.data and TileMgr, which have to be set before the row is built.
 */
using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

// Grants and spendings: counted before and after, and posted as the difference. An error of the change itself reaches
// the caller; an error of its report is only logged, since the items have changed hands by then.
public static partial class BQReport
{
    public static void GetReward(Action<GetRewardData>? getReward, RewardLocation get_source, string buyitem_id = "",
        float money_cost = 0, bool logReward = true, int getBeeCoin = 0)
    {
        // The same object is handed to getReward, which can add details such as get_bb_id or
        // get_pic for the row.
        var data = new GetRewardData { buyitem_id = buyitem_id, money_cost = money_cost, get_bee_coin = getBeeCoin };
        // Runs before the grant, so the sign day and pass stage in the name are those from before
        // it. If naming fails, the grant still goes ahead with no source.
        Log.Guard(() => NameSource(data, get_source));
        Around(data, () => getReward?.Invoke(data), (eventCoinsBefore, eventCoinsAfter) =>
        {
            // Without logReward the grant and both snapshots still happen; only the row is left
            // out.
            if (logReward)
                GetReward(data, eventCoinsBefore, eventCoinsAfter);
        });
    }

    public static void ItemConsume(Action? getReward, string itemType = "")
    {
        var data = new GetRewardData();
        // Taken before the change runs, so a source that is set during the change is not the one
        // reported.
        var source = BQItemConsum.data.consumeSource.ToString();
        Around(data, getReward, (eventCoinsBefore, eventCoinsAfter) => ItemConsume(data, source, itemType, eventCoinsBefore, eventCoinsAfter));
    }

    public static void GetReward(GetRewardData data, int beforeSummerCoin, int afterSummerCoin)
    {
        var row = new WarehouseRow
        {
            ["get_before_summercoin"] = beforeSummerCoin,
            ["get_after_summercoin"] = afterSummerCoin,
            ["get_sock_christmas2025"] = afterSummerCoin - beforeSummerCoin,
        };
        // A bee coin amount of 1 or more replaces the measured coin gain. With coins going from
        // 100 to 130 and get_bee_coin at 50, get_coin is 50 while get_after_coin stays 130.
        int Gain(string name) => name == "coin" && data.get_bee_coin >= 1 ? data.get_bee_coin : data.After[name] - data.Before[name];

        row.Add(["classiclevel_position", "user_id"]);
        // Leaves out the last purse name, crosstovelticket, which is added with the tile props
        // below.
        AddCounts(row, "get_", Holdings.Purse[..^1], Gain);
        row["get_bb_id"] = data.get_bb_id;
        row["get_title_id"] = data.get_title_id;
        AddCounts(row, "get_", [Holdings.Purse[^1], .. Holdings.TileProps], Gain);
        row["get_Logicpuzzle_lives"] = data.get_Logicpuzzle_lives;
        row["get_Logicpuzzle_bulb"] = data.get_Logicpuzzle_bulb;
        AddCounts(row, "get_before_", Holdings.Purse, name => data.Before[name]);
        AddCounts(row, "get_after_", Holdings.Purse, name => data.After[name]);
        row["get_source"] = data.get_source;
        row["buyitem_id"] = data.buyitem_id;
        row["money_cost"] = data.money_cost;
        row["get_pic"] = data.get_pic;
        row["get_frame"] = data.get_frame;
        row.Add(["is_test", "app_version", .. Handset, "package_id", "classictest_ab", "classictest_version", "fb_id", .. Ids]);

        // The newest skin if the owned list grew during the grant, otherwise 0.
        row["get_TileSkin"] = data.GetTileSkin();
        // A skin won in fragments takes the place of the value above. Both statics are cleared
        // once used, or the next reward would report the same fragments again.
        if (TileMgr.BQGetSkinId != 0 && TileMgr.BQGetSkinFragmentCount != 0)
        {
            row["get_TileSkin"] = TileMgr.BQGetSkinId;
            row["get_tile_piece"] = TileMgr.BQGetSkinFragmentCount;
            TileMgr.BQGetSkinId = TileMgr.BQGetSkinFragmentCount = 0;
        }
        PostTable("getReward", row).Forget();
    }

    public static void ItemConsume(GetRewardData data, string sources, string itemType, int beforeSummerCoin, int afterSummerCoin)
    {
        // Helpers leaves out coins, tickets and lives. Going from 5 to 3 of hint1 gives 2, and
        // spending coins alone gives 0.
        var helpersUsed = Math.Abs(data.After.Helpers - data.Before.Helpers);
        // With no item type the task advances by the measured count. A type that contains "hint"
        // or "tile" advances it by exactly 1, and other types don't touch it.
        if (string.IsNullOrEmpty(itemType))
            EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, TaskType.ConsumeItem, helpersUsed);
        else if (itemType.Contains("hint") || itemType.Contains("tile"))
            EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, TaskType.ConsumeItem, 1);

        var row = new WarehouseRow();
        row.Add(["classiclevel_position", "user_id"]);
        // Before minus after, the reverse of a grant, so a spending comes out positive: 100 coins
        // down to 70 is 30.
        AddCounts(row, "consume_", Holdings.All, name => data.Before[name] - data.After[name]);
        AddCounts(row, "consume_before_", Holdings.All, name => data.Before[name]);
        AddCounts(row, "consume_after_", Holdings.All, name => data.After[name]);
        row["consume_source"] = sources;
        row["level_progress"] = BQItemConsum.data.level_progress;
        row["user_endurance"] = BQItemConsum.data.user_endurance;
        // A variant without a name goes out as its number, so 3 becomes "3".
        row["core_mechanic"] = Player.MainVariant switch { 0 => "none", 1 => "newmode", 2 => "dtc", var other => other.ToString() };
        row.Add(["is_test", "app_version", .. Handset, "package_id"]);
        row["item_type"] = itemType;
        row.Add(Ids);
        row["level_type_new"] = DataManager.ProcessData._GameMode == GameMode.TileGame ? "tilelevel" : "classic";
        row.Add("tilelevel_id");
        row["consume_before_summercoin"] = beforeSummerCoin;
        row["consume_after_summercoin"] = afterSummerCoin;
        row["consume_sock_christmas2025"] = beforeSummerCoin - afterSummerCoin;
        PostTable("itemConsume", row).Forget();
    }

    private static void Around(GetRewardData data, Action? change, Action<int, int> post)
    {
        // Stays null unless the whole first snapshot succeeds, because it is assigned last.
        int? eventCoinsBefore = null;
        Log.Guard(() =>
        {
            data.Before = Holdings.Now();
            // Copied, as the change may add to the live list; two references to one list would
            // show no growth.
            data.beforeTileSkinList = [.. Player.OwnedTileSkin.Value.SkinList];
            eventCoinsBefore = SummerTaskManager.GetSummerCoin();
        });
        // Outside both guards, so an exception here leaves the method before the second snapshot
        // and no row is posted.
        change?.Invoke();
        // Without a first snapshot there is nothing to subtract from, so the change stands
        // unreported.
        if (eventCoinsBefore is not { } before)
            return;
        Log.Guard(() =>
        {
            data.After = Holdings.Now();
            data.afterTileSkinList = [.. Player.OwnedTileSkin.Value.SkinList];
            post(before, SummerTaskManager.GetSummerCoin());
        });
    }

    /// <summary>
    /// When the counts come from a Holdings, the names must be in Holdings.All, since its indexer
    /// throws for others.
    /// </summary>
    private static void AddCounts(WarehouseRow row, string prefix, string[] names, Func<string, int> count)
    {
        foreach (var name in names)
            row[prefix + name] = count(name);
    }

    /// <summary>
    /// Sources that carry a day, stage or puzzle number are spelled out here. The rest use the name
    /// from InventoryInfoBuilder, or the enum's own name where that answers others.
    /// </summary>
    private static void NameSource(GetRewardData data, RewardLocation source)
    {
        var pass = AppEngine.SSystemManager.GetSystem<BattlePassSystem>()!;
        var known = InventoryInfoBuilder.ChangeBQRewardSources(source);
        data.get_source = source switch
        {
            RewardLocation.sign => $"signbox_{Player.SignDays.Value}",
            RewardLocation.signAd => $"signbox_{Player.SignDays.Value}_ad",
            RewardLocation.TravelPassFree => PassSource(pass, "free"),
            RewardLocation.TravelPassPay => PassSource(pass, "pay"),
            RewardLocation.DailyCross => $"dailycrossword_{BQRewardSuppData.data.dailycrossword_N}",
            _ => known == BQRewardLocation.others ? source.ToString() : known.ToString(),
        };
        // Moves the frame out of the pass and empties it there, so that one frame is reported with
        // one reward.
        if (source == RewardLocation.TravelPassPay)
            (data.get_frame, pass.getHeadFrame) = (pass.getHeadFrame, "");
    }

    /// <summary>
    /// Until the last stage is reached and all free rewards are claimed, the name holds the stage
    /// less one: season 7 at stage 4 gives "BP_7_free_3". After that, with 30 steps, it is
    /// "BP_7_free_30" while no box is counted and "BP_7_loop_2" at two boxes, whichever track was
    /// asked for.
    /// </summary>
    private static string PassSource(BattlePassSystem pass, string track)
    {
        var (season, stage, steps) = (Player.BattlePassId.Value, pass.GetCurrentStage(), pass.freeReward.Count);
        if (stage < steps || pass.GetHadGotFreeRewardCount() != steps)
            return $"BP_{season}_{track}_{stage - 1}";
        var boxes = Player.BattlePassData.Value.GetBoxCount;
        return boxes < 1 ? $"BP_{season}_{track}_{stage}" : $"BP_{season}_loop_{boxes}";
    }
}
