namespace Tovel.Game;

// Handing over what was reached. Items are granted in the frame in which they are marked as claimed; the windows only show them.
public sealed partial class BattlePassSystem
{
    private const int ItemsPerWindow = 3;

    /// <summary>The first reward that can be claimed; null when there is none.</summary>
    public string? NextClaim => Progress.rewardList.Find(id => GetBpData(id) != null);

    /// <summary>The trophies on the way to the next repeating box; null before the last step is reached.</summary>
    public int? BoxProgress
    {
        get
        {
            int trophies = Player.BattlePass.Value, lastReward = GetMaxTarget();
            if (trophies < lastReward)
                return null;
            if (Progress.BoxValue == 0)
                Progress.BoxValue = lastReward;
            return trophies - Progress.BoxValue;
        }
    }

    public bool BoxIsFull => infiniteBox is { } box && BoxProgress >= box.trophy;

    /// <summary>Hands a reached step over, whole and once.</summary>
    public void Claim(string id)
    {
        if (!Progress.rewardList.Contains(id) || GetBpData(id) is not { } step)
            return;
        var source = PlayerIsPay(id) ? RewardLocation.TravelPassPay : RewardLocation.TravelPassFree;
        Show(Grant(step, source), source);
        EventDispatcher.TriggerEvent(GlobalEvents.BattlePassDialog);
    }

    /// <summary>Hands a full box over; what is left of the trophies counts for the next. The reports count those that open by themselves.</summary>
    public void ClaimBox(bool byItself)
    {
        if (!BoxIsFull || infiniteBox is not { } box)
            return;
        Progress.BoxValue += box.trophy;
        if (byItself)
            Progress.GetBoxCount++;
        var items = GetRewards(box.rewardId);
        DataManager.Inventory.RewardInventory(box.id, items, RewardLocation.TravelPassPay, InventoryTrigger.none, id: NumberOf(box));
        Show(items, RewardLocation.TravelPassPay);
        EventDispatcher.TriggerEvent(GlobalEvents.BattlePassDialog);
    }

    /// <summary>Grants and shows all that is claimable, after a purchase that was found paid at the start.</summary>
    public void ShowGetPayRewardDialog(Action? seen = null)
    {
        OnConfigLoaded();
        if (Progress.IsPay)
            ClaimAll(seen);
        else
            seen?.Invoke();
    }

    /// <summary>Grants all that is claimable, and shows it three kinds at a time.</summary>
    public void ClaimAll(Action? seen = null)
    {
        List<InventoryInfo> granted = [];
        foreach (var (i, step) in Progress.rewardList.Select(GetBpData).OfType<BPConfigData>().ToList().Index())
            Grant(step, RewardLocation.TravelPassPay, $"BP_{Player.BattlePassId.Value}_pay_{i + 1}").ForEach(granted.Merge);

        // A pet, a title or a look has its window to itself.
        var plain = granted.FindAll(item => !CommonRewardDialog.IsSpecial(item));
        int windows = plain.Count == 0 ? 0 : Math.Max(1, (plain.Count + 1) / ItemsPerWindow);
        ShowInTurn(
        [
            .. Enumerable.Range(1, windows).Select(window =>
                plain[((window - 1) * ItemsPerWindow)..(window == windows ? plain.Count : window * ItemsPerWindow)]),
            .. granted.Except(plain).Select(item => new List<InventoryInfo> { item }),
        ], seen);
        EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), InventoryTrigger.refresh);
        EventDispatcher.TriggerEvent(GlobalEvents.BattlePassDialog);
    }

    // Each after the one before, and after the pet or title that came with it.
    private static void ShowInTurn(List<List<InventoryInfo>> windows, Action? seen)
    {
        if (UIManager.GetUI(CommonSingleRewardDialog.Template) is { } special)
            special.m_CloseCallback += _ => Stage.Post(() => ShowInTurn(windows, seen));
        else if (windows is [var first, .. var rest])
            Show(first, RewardLocation.TravelPassPay, _ => Stage.Post(() => ShowInTurn(rest, seen)));
        else
            seen?.Invoke();
    }

    /// <summary>Shows items that are granted already.</summary>
    private static void Show(List<InventoryInfo> items, RewardLocation source, UISimpleCallBack? closed = null) =>
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, closed, null, null, new CommonRewardData
        {
            rewardList = items,
            rewarded = true,
            boxType = RewardBoxType.BattlePass,
            RewardSource = source,
        });

    private static int NumberOf(BPConfigData step) => int.TryParse(step.id, out int number) ? number : 0;

    private List<InventoryInfo> Grant(BPConfigData step, RewardLocation source, string? label = null)
    {
        var items = GetRewards(step.rewardId);
        getHeadFrame = items.Find(item => item.type is InventoryType.HeadPortrait or InventoryType.HeadFrame)?.subId ?? getHeadFrame;
        Progress.RemoveRewardID(step.id);
        Progress.AddOwend(step.id);
        DataManager.Inventory.RewardInventory(step.id, items, source, InventoryTrigger.none, id: NumberOf(step), get_source: label);
        return items;
    }
}
