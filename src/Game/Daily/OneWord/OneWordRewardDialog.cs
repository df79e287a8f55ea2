/*
 * Shows the reward items and trophies of a solved word, and lets the player leave by one button.
 * OnOpen grants them if that is still to be done, fills the layout and withholds the button until
 * OnFirstAniOver offers it. ShowItem also notes the coin count in rewardCoin, by which
 * OnClickClaim chooses between a plain close and a flight of coins.
 */
namespace Tovel.Game;

/// <summary>
/// Shows what a solved word has brought. Its arguments are the reward's id and the number of trophies; it grants both as it opens,
/// unless a third one says that they were <see cref="Granted"/>.
/// </summary>
public sealed class OneWordRewardDialog : UIWindowBase
{
    public const string Template = "OneWordRewardDialog.prefab";
    public const string Granted = "granted";

    private const float CellSeconds = 0.5f;

    public Node layout = null!;
    public PassLevelActivityCollectBar? passLevelBar;
    public CupCollectStartBar? cupBar;
    public Button continueBtn = null!;

    private readonly List<CommonRewardItem> _rewardItemsList = [];

    private int rewardCoin;

    /// <summary>
    /// Trophies and rewards go in as one list in one call. The game manager's EndGame calls this
    /// before the dialog exists, and the exit state then passes Granted.
    /// </summary>
    public static void Grant(string rewardId, int cups) => DataManager.Inventory.RewardInventory(
        "", [new(InventoryType.Cup, cups), .. InventoryData.GetRewards(rewardId)], RewardLocation.OneWord, InventoryTrigger.none);

    public override void OnOpen()
    {
        base.OnOpen();
        string rewardId = Arg<string>(0) ?? "";
        int cups = Arg<int>(1);
        // Without this check, a word whose prize EndGame has handed out would be paid twice.
        if (Arg<string>(2) != Granted)
            Grant(rewardId, cups);
        ShowItem(InventoryData.GetRewards(rewardId));
        cupBar?.Show(cups);
        passLevelBar?.Show(false);
        continueBtn.Node.Withhold();
    }

    /// <summary>
    /// Goes through the button, so that leaving by the back key takes the same path as a click.
    /// </summary>
    public override void CloseByBackPress() => continueBtn.Press();

    public void OnFirstAniOver() => continueBtn.Node.Offer(0.2f);

    public void OnClickClaim()
    {
        if (!ResponseClick)
            return;
        ButtonCD.DoButtonCD(continueBtn);
        // Stays 0 when no reward is a coin, and then there is nothing to fly.
        if (rewardCoin < 1)
        {
            Close();
            return;
        }
        Node.Children[0].TweenAlpha(0, 0.3f);
        FlyRewardView.instance?.FlyManyCoinTogether(rewardCoin, layout.WorldPosition, null, null);
        // The content has faded by 0.3 seconds, so the window goes at 0.8 without its closing
        // animation.
        After(0.8f, () => UIManager.CloseUIWindow(this, isPlayAnim: false));
    }

    private void ShowItem(List<InventoryInfo> rewards)
    {
        var template = ResourceManager.LoadAsset<Template>("CommonRewardItem.prefab")!;
        foreach (var reward in rewards)
        {
            var cell = template.Make<CommonRewardItem>(layout);
            cell.SetData(reward, isAdreward: false);
            _rewardItemsList.Add(cell);
            if (reward.type != InventoryType.Coin)
                continue;
            EventDispatcher.TriggerEvent(GlobalEvents.SkipBalanceAni);
            rewardCoin = reward.count;
        }
        PlaySound("GiftDialog.wav");
        StartRoutine(DoAnimator());
    }

    private IEnumerator DoAnimator()
    {
        // Runs on across frames, so the list must not change meanwhile; three items start at 0,
        // 0.5 and 1 second.
        foreach (var cell in _rewardItemsList)
        {
            cell.DoPiaAnim();
            yield return Wait.Seconds(CellSeconds);
        }
    }
}
