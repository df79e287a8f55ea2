/*
 * Runs one reward stage of a month: a bar, three looks and a single payout. Init binds the stage
 * and has to come first, because the other public methods do nothing while data is null. SetState
 * works out curState from the stars and the stored mark, and RefreshState then puts it on screen.
 * ProgressValue fills the bar and afterwards claims through ClickRewardItem, which pays only from
 * Receive and leaves Finish behind.
 */
namespace Tovel.Game;

/// <summary>A stage on the way of a month's stars: it fills, is reached, and pays once.</summary>
public sealed class NewDailyRewardItem : Component
{
    private const float FillSeconds = 1, OpenAfter = 0.5f;

    /// <summary>The looks: to be claimed, not reached, claimed.</summary>
    public Node Receive = null!, Collecting = null!, Finish = null!;

    public Slider progress = null!;
    public Picture prop = null!;
    public Label numText = null!, target = null!;
    public Animator ani = null!;

    private int index, stars, lastStarts;
    private string rewardKey = "";
    private NewDailyRewardData? data;
    private DailyRewardStatus curState = DailyRewardStatus.Collecting;

    private static NewDailyData Data => Player.NewDailyData.Value;

    /// <summary>A month may have fewer stages than there is room for.</summary>
    public void Init(int index, NewDailyTimeData? month, int stars, string key)
    {
        this.index = index;
        this.stars = stars;
        data = month?.list.Find(stage => stage.phaseId == index);
        Node.Active = data != null;
        if (data == null)
            return;
        // The year and the month's text are joined as they stand, so 2022 and "3" give "20223".
        // Marks already stored hang on this form.
        rewardKey = month!.year + month.month;
        // The bar begins where the stage before it ends, or at 0 when there is none.
        lastStarts = month.list.Find(stage => stage.phaseId == index - 1)?.star ?? 0;
        target.Text = $"{data.star}";
        ShowItem();
        SetState();
        RefreshState();
    }

    /// <summary>
    /// Moves only the bar; stars and curState stay, so a later ProgressValue fills from the place
    /// shown here.
    /// </summary>
    public void SyncMonData(int diff)
    {
        if (data != null)
            progress.Value = ShareAt(stars + diff);
    }

    /// <summary>Fills the bar up to so many stars. A stage that is reached opens by itself.</summary>
    public void ProgressValue(int now)
    {
        stars = now;
        // Only a count from lastStarts to data.star, both included, moves this stage; other counts
        // are still kept in stars.
        if (data == null || stars > data.star || stars < lastStarts)
            return;
        Tween.Value(Node, progress.Value, ShareAt(stars), FillSeconds, share => progress.Value = share);
        SetState();
        After(OpenAfter, () =>
        {
            RefreshState();
            ClickRewardItem();
        });
    }

    /// <summary>The prize and the mark that it was paid are stored together, before the window shows it.</summary>
    public void ClickRewardItem()
    {
        if (data == null || curState != DailyRewardStatus.Receive)
            return;
        // Leaving Receive before anything is granted makes a repeated call return at the check
        // above.
        curState = DailyRewardStatus.Finish;
        Data.SetMonthRewardState(rewardKey, index, curState);
        BQRewardSuppData.data.dailycrossword_N = index;
        var prize = Prize;
        DataManager.Inventory.RewardInventory("", [prize], RewardLocation.DailyCross, InventoryTrigger.none);
        Store.Flush();
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, null, new CommonRewardData
        {
            boxType = RewardBoxType.NewDaily,
            RewardSource = RewardLocation.DailyCross,
            rewardList = [prize],
            rewarded = true,
        });
        RefreshState();
    }

    private InventoryInfo Prize => new((InventoryType)data!.reward_type, data.reward_count, $"{data.reward_subId}");

    private void SetState()
    {
        bool reached = stars >= data!.star;
        curState = Data.GetMonthRewardState(rewardKey, index, reached ? DailyRewardStatus.Receive : DailyRewardStatus.Collecting);
        // A stage that is reached but still marked Collecting is raised to Receive and stored;
        // Receive and Finish stay as they are.
        if (!reached || curState != DailyRewardStatus.Collecting)
            return;
        curState = DailyRewardStatus.Receive;
        Data.SetMonthRewardState(rewardKey, index, curState);
    }

    private void RefreshState()
    {
        Receive.Active = curState == DailyRewardStatus.Receive;
        Collecting.Active = curState == DailyRewardStatus.Collecting;
        Finish.Active = curState == DailyRewardStatus.Finish;
        progress.Value = ShareAt(stars);
        ani.Play(curState == DailyRewardStatus.Receive ? "available" : "idle");
    }

    private void ShowItem()
    {
        prop.ShowItem(Prize);
        numText.Text = data!.reward_type switch
        {
            (int)InventoryType.Coin => $"{data.reward_count}",
            (int)InventoryType.Title => "Title",
            _ => $"×{data.reward_count}",
        };
    }

    /// <summary>
    /// With lastStarts 10 and a target of 20, 15 stars give 0.5. The cast keeps the fraction, and
    /// the clamp holds counts outside the stage at 0 or 1.
    /// </summary>
    private float ShareAt(int count) => Math.Clamp((count - lastStarts) / (float)(data!.star - lastStarts), 0, 1);
}
