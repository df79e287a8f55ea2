/*
 * Grants, spends and buys items by adding signed counts, then announces and reports the result.
 * The public grant, buy and consume methods go through ChangeInventory, which has
 * ChangeInventoryOnly make each change, raises the item events and, if asked, starts a sync.
 * ChangeInventoryOnly sends tile props to TilePropManager and flowers to their keeper; other kinds
 * move the counter from CounterOf, if they have one, and then pass through Apply. The Summary that
 * comes back holds the changes by kind and decides whether Granted is raised. All changes of a
 * frame share one flush, guarded by saveDue.
 */
using Summary = System.Collections.Generic.Dictionary<Tovel.Game.InventoryType, Tovel.Game.InventoryInfo>;
using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

/// <summary>
/// The one way to grant, spend and buy items. It checks no balance: callers do. Each change is on the disk before its frame is
/// drawn, together with whatever else the caller changed in that frame.
/// </summary>
public sealed partial class InventoryData : IData
{
    /// <summary>
    /// True from the first change until Save runs, so that Save is subscribed only once however
    /// many items change.
    /// </summary>
    private bool saveDue;

    /// <summary>Kinds that a feature keeps by itself: its system takes each change from here.</summary>
    public static Dictionary<InventoryType, Action<InventoryInfo, GetRewardData>> Keepers { get; } = [];

    /// <summary>Hears of each grant before it is reported, with the step that it rewards.</summary>
    public static event Action<RewardLocation, int>? Granted;

    public void RewardInventory(string? rewardId, InventoryType inventoryType, int rewardCount, RewardLocation rewardLocation,
        InventoryTrigger triggerAni = InventoryTrigger.refresh, bool sync = true) =>
        RewardInventory(rewardId, inventoryType, null, rewardCount, rewardLocation, triggerAni, sync);

    /// <summary>
    /// In the second branch the grant itself runs inside the callback given to BQReport.GetReward,
    /// so removing that call would remove the grant too. The first branch skips ReportReward, and
    /// so raises no Granted.
    /// </summary>
    public void RewardInventory(string? rewardId, InventoryType inventoryType, string? subId, int rewardCount,
        RewardLocation rewardLocation, InventoryTrigger triggerAni = InventoryTrigger.refresh, bool sync = true)
    {
        // Trophies and the bees' coins come one by one; the level's own rows report them.
        if (inventoryType == InventoryType.Cup || (inventoryType == InventoryType.Coin && rewardLocation == RewardLocation.BeeCoin))
            ChangeInventory(sync, triggerAni, inventoryType, rewardCount);
        else
            BQReport.GetReward(report =>
                ReportReward(ChangeInventory(sync, triggerAni, inventoryType, rewardCount, subId, report), rewardLocation), rewardLocation);
    }

    /// <summary><paramref name="id"/> is the step of a pass reward; <paramref name="get_source"/> replaces the reported source.</summary>
    public void RewardInventory(string? rewardId, IEnumerable<InventoryInfo> list, RewardLocation rewardLocation,
        InventoryTrigger triggerAni = InventoryTrigger.refresh, bool sync = true, int id = 0, string? get_source = null) =>
        BQReport.GetReward(report =>
        {
            // The report goes along because Apply writes the ids of a granted pet, portrait or
            // frame into it.
            var summary = ChangeInventory(sync, triggerAni, list, report);
            // Null keeps the source that the report already has.
            report.get_source = get_source ?? report.get_source;
            ReportReward(summary, rewardLocation, id);
        }, rewardLocation);

    /// <summary>Grants the goods of a store purchase; true when there was anything to grant.</summary>
    public bool BuyInventory(IReadOnlyCollection<InventoryInfo> list, string buyProductId, RewardLocation rewardSource, float price,
        InventoryTrigger triggerAni = InventoryTrigger.refresh, bool sync = true)
    {
        // The list is read here and again for the result, so a sequence that can be run through
        // only once would not do.
        BQReport.GetReward(_ => ReportReward(ChangeInventory(sync, triggerAni, list), rewardSource), rewardSource, buyProductId, price);
        // Not by the summary: tile props and flowers are missing from it, and their purchase must be completed too.
        return list.Any(entry => entry.count != 0);
    }

    public void ConsumeInventory(InventoryType inventoryType, int count, ConsumeLocation location = ConsumeLocation.unknown,
        InventoryTrigger triggerAni = InventoryTrigger.refresh, bool sync = true)
    {
        // Callers pass the amount spent as a positive number: spending 30 coins changes the count
        // by -30, while the tracking call below gets 30.
        AOEReport.FirstNoCoin(ChangeInventory(sync, triggerAni, inventoryType, -count));
        Framework.ReportMgr.TrackEarlyStageConsume((EItemType)inventoryType, count);
    }

    public Summary ChangeInventory(bool sync, InventoryTrigger triggerAni, InventoryType inventoryType, int count,
        string? subId = null, GetRewardData? report = null)
    {
        // The count changes before the events, so that listeners read the new value, and the sync
        // comes after both.
        var summary = ChangeInventoryOnly(inventoryType, count, report, subId);
        AnnounceKinds(summary, triggerAni);
        AnnounceCount(inventoryType, count);
        if (sync)
            AppEngine.SyncManager.DoSync();
        return summary;
    }

    /// <summary>
    /// Merges entries of one kind for the kind events and the report: coins of 10 and 25 come back
    /// as one entry of 35, though OnItemNumChanged is raised for each of the two.
    /// </summary>
    public Summary ChangeInventory(bool sync, InventoryTrigger triggerAni, IEnumerable<InventoryInfo> list, GetRewardData? report = null)
    {
        Summary merged = [];
        foreach (var entry in list)
        {
            foreach (var (type, change) in ChangeInventoryOnly(entry.type, entry.count, report, entry.subId))
            {
                // TryAdd fails when the kind is already present, and the count is then added to
                // the first entry, whose sub-id stays. That entry was made by ChangeInventoryOnly,
                // so the caller's list is not altered. Zero changes are left out, but +5 and -5
                // leave an entry of 0, which AnnounceKinds passes over.
                if (change.count != 0 && !merged.TryAdd(type, change))
                    merged[type].count += change.count;
            }
            AnnounceCount(entry.type, entry.count);
        }
        // Waits until the whole list is applied, so each kind is announced once, with its final
        // count in place.
        AnnounceKinds(merged, triggerAni);
        if (sync)
            AppEngine.SyncManager.DoSync();
        return merged;
    }

    /// <summary>Changes one count without the item events and without a sync.</summary>
    public Summary ChangeInventoryOnly(InventoryType inventoryType, int count, GetRewardData? report = null, string? subId = null)
    {
        var change = new InventoryInfo(inventoryType, count, subId);
        // Tasks get the size of the change without its sign: -30 is reported as ConsumeCoin with
        // 30.
        if (change.type == InventoryType.Coin)
            CountForTasks(count >= 1 ? TaskType.GetCoin : TaskType.ConsumeCoin, Math.Abs(count));
        // Booked before the branches below return, so that tile props and flowers are flushed as
        // well.
        SaveAtEndOfFrame();

        // Relies on the tile props having neighbouring numbers; a kind numbered between them would
        // go to TilePropManager too. The empty summary keeps them out of the kind events.
        if (change.type is >= InventoryType.Tile_Heart and <= InventoryType.Tile_Shuffle)
        {
            TilePropManager.Instance.AddProp(change.type, count);
            return [];
        }
        if (IsFlower(change.type))
        {
            Keep(change, new GetRewardData());
            return [];
        }
        // The counter must move before Apply, which reads the new value to decide whether a hint
        // unlocks.
        if (CounterOf(change.type) is { } counter)
            counter.Value += count;
        // Without a report from the caller, Apply writes its ids into one that is then dropped,
        // and needs no null checks.
        Apply(change, report ?? new GetRewardData());
        return new Summary { [change.type] = change };
    }

    /// <summary>The field that counts this kind; null for kinds that are owned one by one, or kept by their own feature.</summary>
    public static IntSyncField? CounterOf(InventoryType type) => type switch
    {
        InventoryType.Coin => Player.Coin,
        InventoryType.Hint1 => Player.Hint1,
        InventoryType.Hint2 => Player.Hint2,
        InventoryType.Hint3 => Player.Hint3,
        InventoryType.Hint4 => Player.Hint4,
        InventoryType.Fans => Player.fansNumber,
        InventoryType.Cup => Player.Cup,
        InventoryType.EliteTicket => Player.EliteTicket,
        InventoryType.TriviaTicket => Player.TriviaTicket,
        InventoryType.Bee => Player.Bee,
        InventoryType.TriviaToken => Player.TriviaToken,
        InventoryType.TriviaHint1 => Player.TriviaHint1,
        InventoryType.TriviaHint2 => Player.TriviaHint2,
        InventoryType.TriviaHint3 => Player.TriviaHint3,
        _ => null,
    };

    /// <summary>
    /// Does nothing for a kind that has no keeper registered.
    /// </summary>
    private static void Keep(InventoryInfo change, GetRewardData report) => Keepers.GetValueOrDefault(change.type)?.Invoke(change, report);

    private static void Apply(InventoryInfo change, GetRewardData report)
    {
        var subId = change.subId ?? "";
        // Parsed only when a guard below asks for it, so other kinds may carry any sub-id. An
        // empty one gives 0 and fails the guards; text that is not a number throws.
        int Id() => subId == "" ? 0 : int.Parse(subId);

        // A guarded kind whose id is not above 0 falls through to the default case and is offered
        // to its keeper instead.
        switch (change.type)
        {
            case >= InventoryType.Hint1 and <= InventoryType.Hint4:
                BoolSyncField[] unlocks = [Player.Hint1Unlock, Player.Hint2Unlock, Player.Hint3Unlock, Player.Hint4Unlock];
                // The distance from Hint1 is the index, so Hint3 takes slot 2, and the array must
                // follow the order of the enum. The "or" keeps a hint unlocked after its count has
                // dropped back to 0.
                unlocks[change.type - InventoryType.Hint1].Value |= CounterOf(change.type)!.Value > 0;
                break;
            case InventoryType.Pet when Id() > 0:
                // The inner assignment notes the id in the report and passes the same id on;
                // portraits and frames do likewise.
                Player.Pets.Value.AddPet(report.get_bb_id = subId);
                Keep(change, report);
                break;
            case InventoryType.HeadPortrait when Id() > 0:
                Player.OwnHeadIDs.AppendValue(report.get_pic = subId);
                break;
            case InventoryType.HeadFrame when Id() > 0:
                Player.OwnHeadFrameIDs.AppendValue(report.get_frame = subId);
                break;
            case InventoryType.Skin when Id() > 0:
                Player.OwnSkinIDs.AppendValue(subId);
                break;
            case InventoryType.TriviaCard when Id() > 0:
                Player.TriviaCards.Value.AddData(subId, 1);
                break;
            // Both tile skin kinds require a numeric sub-id: they have no guard, and int.Parse
            // throws on an empty one.
            case InventoryType.TileSkin:
                TileMgr.AddSkin(int.Parse(subId));
                break;
            case InventoryType.TileSkinFragment:
                TileMgr.AddSkinFragment(int.Parse(subId), change.count);
                break;
            // Counted kinds such as coins arrive here too, after their counter has moved, so a
            // keeper can follow them as well.
            default:
                Keep(change, report);
                break;
        }
    }

    private static void CountForTasks(TaskType task, int count) => EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, task, count);

    private static void AnnounceKinds(Summary summary, InventoryTrigger triggerAni)
    {
        foreach (var (type, change) in summary)
        {
            // The name of the event is the name of the enum member. InventoryTrigger.none silences
            // these events but not OnItemNumChanged.
            if (triggerAni != InventoryTrigger.none && change.count != 0)
                EventDispatcher.TriggerEvent(type.ToString(), triggerAni);
        }
    }

    // The jigsaw tells of its flowers itself.
    private static void AnnounceCount(InventoryType type, int count)
    {
        if (!IsFlower(type))
            EventDispatcher.TriggerEvent(GlobalEvents.OnItemNumChanged, (EItemType)type, count);
    }

    private static bool IsFlower(InventoryType type) => type is InventoryType.SpringFlower or InventoryType.SummerFlower;

    private static void ReportReward(Summary summary, RewardLocation source, int id = 0)
    {
        // Only a summary of nothing but trophies stays silent. Trophies with coins raise Granted,
        // and so does an empty summary, as a grant of flowers gives.
        if (summary.Count != 1 || !summary.ContainsKey(InventoryType.Cup))
            Granted?.Invoke(source, id);
    }

    private void SaveAtEndOfFrame()
    {
        if (saveDue)
            return;
        saveDue = true;
        Stage.FrameEnded += Save;
    }

    private void Save()
    {
        // Unsubscribes and clears the flag before the flush, so that a change made from then on
        // books a save of its own.
        Stage.FrameEnded -= Save;
        saveDue = false;
        Store.Flush();
    }
}
