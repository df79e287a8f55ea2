/*
 * Leads the player through pages of news to one or two rewards. OnOpen shows page 0, Turn switches
 * pages, and Refresh goes to the reward page and chooses what to offer. OnClickGetRewards grants
 * what rewardState names: after a compensation it offers the version gift, and after that gift it
 * closes the window.
 */
namespace Tovel.Game;

/// <summary>
/// Tells what a new version has changed, and thanks for coming along. Who had paid for the pass is compensated first. The optional argument
/// runs when the window closes.
/// </summary>
public sealed class NewVersionGuideDialog : UIWindowBase
{
    private const float CellScale = 0.77f;

    public Node RemovedModesDialog = null!, MovedModesDialog = null!, UpdateSystemsDialog = null!, CompensationDialog = null!;
    public Node BPIcon = null!;
    public Label title = null!;
    public Grid items = null!;
    public Template item = null!;

    private readonly List<InventoryInfo> BpRewards =
    [
        new(InventoryType.Coin, 1550), new(InventoryType.Hint1, 1), new(InventoryType.Hint2, 3), new(InventoryType.Hint3, 7),
        new(InventoryType.Hint4, 2), new(InventoryType.HeadPortrait, 1, "5"), new(InventoryType.HeadFrame, 1, "7"),
    ];

    private readonly List<InventoryInfo> versionRewards =
    [
        new(InventoryType.Coin, 200), new(InventoryType.Hint1, 1), new(InventoryType.Hint2, 1), new(InventoryType.Hint3, 1),
        new(InventoryType.Hint4, 1),
    ];

    /// <summary>
    /// Says which list the next click grants. None means that nothing is on offer, and clicks are
    /// ignored.
    /// </summary>
    private RewardState rewardState;

    private enum RewardState { None, Compensation, VersionGift }

    public override void OnOpen()
    {
        base.OnOpen();
        Turn(0);
    }

    public override void OnClose()
    {
        base.OnClose();
        Arg<Action>(0)?.Invoke();
    }

    /// <summary>Shows one of the pages that tell of changes.</summary>
    public void Turn(int page)
    {
        // Page 3 is the reward page that Refresh uses. An index outside 0 to 3 hides all four.
        foreach (var (i, one) in new[] { RemovedModesDialog, MovedModesDialog, UpdateSystemsDialog, CompensationDialog }.Index())
            one.Active = i == page;
    }

    public void Refresh()
    {
        Turn(3);
        if (NeedShowBPRewards())
            Show(BpRewards, RewardState.Compensation);
        else
            Show(versionRewards, RewardState.VersionGift);
    }

    public bool NeedShowBPRewards() => Player.BattlePassData.Value.IsPay && !Player.BPRewarded.Value;

    public void OnClickGetRewards()
    {
        if (!ResponseClick || rewardState == RewardState.None)
            return;
        bool compensates = rewardState == RewardState.Compensation;
        // Cleared before anything is granted, so a second click can't grant the same list again;
        // Show sets it anew for the next reward.
        rewardState = RewardState.None;
        // Makes NeedShowBPRewards false, so a later Refresh goes straight to the version gift.
        if (compensates)
            Player.BPRewarded.Value = true;
        DataManager.Inventory.RewardInventory("", compensates ? BpRewards : versionRewards, RewardLocation.unknown, InventoryTrigger.none);
        // The coins start from the first cell, so this must come before Show, which destroys the
        // cells. It also relies on Show having made at least one.
        FlyRewardView.instance?.FlyManyCoinTogether(0, items.Node.Children[0].WorldPosition, null, null);
        if (compensates)
            Show(versionRewards, RewardState.VersionGift);
        else
            Close();
    }

    private void Show(List<InventoryInfo> rewards, RewardState state)
    {
        rewardState = state;
        BPIcon.Active = state == RewardState.Compensation;
        title.Text = state == RewardState.Compensation ? "Compensation" : "Rewards";
        items.Node.DestroyChildren();
        foreach (var reward in rewards)
        {
            var cell = item.Make<CommonRewardItem>(items.Node);
            cell.SetData(reward, false);
            cell.Shrink(CellScale);
            cell.DoPiaAnim();
        }
    }
}
