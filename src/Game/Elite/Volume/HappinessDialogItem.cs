/*
 * One of the rewards along the star bar of a volume, driven by HappinessSelectDialog. The dialog
 * calls Init once, then FirstSetStatus for the first look, and SetAnimStatus whenever the star
 * count is set again. A tap on a reached, unpaid reward grants it, marks it as claimed and
 * flushes, and only a second later opens the window that shows it. The field currentStatus holds
 * the resting clip, from which the next transition is chosen.
 */
namespace Tovel.Game;

/// <summary>A reward on the way of a volume's stars. It pays once, at a tap.</summary>
public sealed class HappinessDialogItem : Component
{
    private const string normalIdle = "normalidle", get = "get", getIdle = "getIdle", finish = "finish", finishidle = "finishidle";
    private const int TitleTier = 2;
    private const float ClickSeconds = 2, WindowAfter = 1;

    public Picture? rewardImage;
    public Label? rewardNum;
    public Animator happinessAnimator = null!;

    private HappinessSelectDialog _selectDialog = null!;
    private int index;
    private string currentStatus = "";
    private bool canGetReward, canClick = true;

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();

    private EliteWorld_Data Volume => _selectDialog.config;

    /// <summary>
    /// The record keeps one character for each reward, and '0' means not yet paid.
    /// </summary>
    private bool IsClaimed => EliteSystem.Progress.GetElitePref(Volume.id).rewardStatus[index] != '0';

    public void Init(HappinessSelectDialog _selectDialog, int index)
    {
        (this._selectDialog, this.index) = (_selectDialog, index);
        // The last tier is a title, not an item, so it has no picture or count to load.
        if (index != TitleTier)
            LoadItemReward(Volume.RewardOf(index));
    }

    public void LoadItemReward(InventoryInfo item)
    {
        rewardImage?.ShowItem(item);
        rewardNum.SetText($"x{item.count}");
    }

    public void FirstSetStatus(bool can)
    {
        canGetReward = can && !IsClaimed;
        // Goes straight to a resting clip, as there is no earlier state to move from.
        Play(IsClaimed ? finishidle : can ? getIdle : normalIdle);
    }

    public void SetAnimStatus(bool can)
    {
        canGetReward = can && !IsClaimed;
        // A transition plays only when the state changes. Each landing star calls this again, and
        // a reward already resting in getIdle with can still true is left alone instead of
        // starting over.
        if (IsClaimed)
            Play(currentStatus == getIdle ? finish : finishidle, finishidle);
        else if (can && currentStatus == normalIdle)
            Play(get, getIdle);
    }

    /// <summary>The reward and the mark that it was paid are stored together, before the window shows it.</summary>
    public void Click()
    {
        if (!canClick)
            return;
        canClick = false;
        After(ClickSeconds, () => canClick = true);
        PlaySound("btn_normal.wav");
        if (!canGetReward)
            return;
        // Cleared before the grant, so a tap after the two seconds of canClick pays nothing more.
        canGetReward = false;
        Elite.CloseRefresh = true;
        Play(finish, finishidle);
        // The grant happens in this call; what comes back is only the action that opens the
        // window, kept for the timer below.
        var show = index == TitleTier ? GrantTitle() : GrantItem();
        Elite.ClaimReward(index);
        Store.Flush();
        // Nothing else may be opened in the meantime, or the reward would lie over a board.
        _selectDialog.BanClick(true);
        TimersManager.SetTimer(WindowAfter, () =>
        {
            show();
            _selectDialog.BanClick(false);
        });
    }

    protected override void WhenEnabled()
    {
        canClick = true;
        // Plays the resting clip, so a one-time clip such as finish is not repeated when the item
        // is enabled again.
        if (currentStatus != "")
            happinessAnimator.Play(currentStatus);
    }

    private void Play(string clip, string? rest = null)
    {
        happinessAnimator.Play(clip);
        // Records where the clip ends up, not the clip itself: after get the state is already
        // getIdle.
        currentStatus = rest ?? clip;
    }

    private Action GrantTitle()
    {
        var title = new CommSingleRewardData(RewardLocation.CrossTovelReward3, new(InventoryType.Title, 1, $"{Volume.rewardTittle}"), null);
        title.Grant();
        return () => UIManager.OpenUIAsync("CommonSingleRewardDialog.prefab", null, title);
    }

    private Action GrantItem()
    {
        var item = Volume.RewardOf(index);
        var source = index == 0 ? RewardLocation.CrossTovelReward1 : RewardLocation.CrossTovelReward2;
        // The item enters the inventory here. The gift below only describes it to the window, with
        // rewarded already true.
        DataManager.Inventory.RewardInventory("", [item], source, InventoryTrigger.none);
        var gift = new CommonRewardData
        {
            boxType = RewardBoxType.Elite,
            RewardSource = source,
            rewardList = [item],
            rewardADList = [Volume.VideoReward()],
            rewarded = true,
        };
        return () => UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Stack, null, gift);
    }
}
