/*
 * Takes a gift from opening to claim. OnOpen splits off the special items, grants everything and
 * builds cells and box; Enter then opens the box, reveals the cells in turn and offers the
 * buttons. ADButtonClick may lead to VideoFinish, which grants the bonus and reveals its cells.
 * ClamButtonClick grants nothing more: it leaves the window and sends the items flying. The flags
 * clamed, videoAsked and videoWon let each of these steps happen once.
 */
namespace Tovel.Game;

/// <summary>Presents a <see cref="CommonRewardData"/>: grants all of it at opening, and lets it fly to its counters at the claim.</summary>
public sealed class CommonRewardDialog : UIWindowBase
{
    public const string Template = "CommonRewardDialog.prefab";

    private const int CellsInARow = 3;
    private const float CellSeconds = 0.5f, CoinClaimSeconds = 0.8f, VideoTimeLimit = 35;

    public Label TittleText = null!;
    public Node ClamButton = null!;
    public VideoBonus adbuttonButton = null!;
    public Node Tray = null!;
    public Grid Layout1 = null!, Layout2 = null!;
    public Node boxBG = null!, commonBG = null!, BoxContent = null!;
    public Node SignTittle = null!;
    public Node videoBtneffect = null!;

    private readonly List<CommonRewardItem> _rewardItemsList = [], _adItemList = [];
    private CommonRewardData _rewardData = new();
    private List<InventoryInfo> rewardList = [], rewardAdList = [];
    /// <summary>
    /// Null unless the gift holds special items. They get no cell here, but a
    /// CommonSingleRewardDialog after this window.
    /// </summary>
    private CommSingleRewardData? specialRewards;
    private Node? box;
    private bool hasADReward, inited, clamed, videoAsked, videoWon, firstLanded;

    /// <summary>Raised after every close of any reward window.</summary>
    public static event Action? OnCloseCallback;

    public override bool IsSingle => false;

    private Node Content => Node.Children[0];

    private Animator? boxAnimator => box?.Get<Animator>();

    private bool FromBox => box != null && _rewardData.HasBoxAnim();

    private bool IsSignBox => _rewardData.boxType is RewardBoxType.SignBox1 or RewardBoxType.SignBox2;

    /// <summary>
    /// Video cells exist from the start but belong here only once the video is won, so an unwatched
    /// bonus is neither revealed nor flown.
    /// </summary>
    private IEnumerable<CommonRewardItem> WonCells => videoWon ? _rewardItemsList.Concat(_adItemList) : _rewardItemsList;

    private bool HasCoins => WonCells.Any(cell => cell.Reward is { type: InventoryType.Coin, count: > 0 });

    private string VideoSource =>
        _rewardData.RewardSource.ToString() is var name && name.Contains("CrossTovelReward") ? "EliteGiftPanel" : name;

    public override bool onBackPressed() => true;

    public override void OnOpen()
    {
        Fanfare.Play("GiftDialog.wav", 5);
        base.OnOpen();
        _rewardData = Arg<CommonRewardData>(0) ?? new CommonRewardData();
        ClamButton.Withhold();
        adbuttonButton.Node.Withhold();
        TittleText.Text = _rewardData.GetTittle();

        SplitItems();
        // With special items alone there is nothing to present here. Returning before inited is
        // set also keeps WhenEnabled from starting Enter.
        if (rewardList.Count == 0 && specialRewards != null)
        {
            HandOver(specialRewards);
            return;
        }

        rewardAdList = _rewardData.GetVideoReward();
        hasADReward = _rewardData.CanShowAD() && rewardAdList.Count > 0;
        adbuttonButton.Node.Active = hasADReward;
        ADAnalyze.ADBtnShow(hasADReward ? VideoSource : _rewardData.RewardSource.ToString(), hasADReward ? "success" : "fail");
        // The event has to go out before Grant adds the coins; VideoFinish keeps the same order.
        HoldCounterBack(rewardList);
        SignTittle.Active = IsSignBox;
        CrashReporter.Log($"CommonRewardDialog OnOpen  RewardSource =={_rewardData.RewardSource}  "
            + $"rewardId =={_rewardData.rewardId} Tittle =={TittleText.Text}");

        if (!_rewardData.rewarded)
            Grant(rewardList, _rewardData.BP_id);
        // The opener has already counted this gift, so pets and titles can't wait for the claim.
        specialRewards?.Grant();

        CreateCells();
        CreateBox();
        inited = true;
        // A window that isn't live yet gets its entrance from WhenEnabled, which inited now
        // allows.
        if (Live)
            StartRoutine(Enter());
    }

    public override void OnClose()
    {
        base.OnClose();
        OnCloseCallback?.Invoke();
    }

    public void ADButtonClick()
    {
        if (clamed || videoAsked)
            return;
        videoAsked = true;
        ClamButton.Withhold();
        adbuttonButton.Node.Active = false;
        // The claim button is withheld during the video. This timer offers it again after 35
        // seconds even if no answer comes, so the player can't get stuck.
        TimersManager.SetTimer(VideoTimeLimit, () => ClamButton.Offer());
        ADAnalyze.ADBtnShow(VideoSource, "click");
        if (_rewardData.ShowVideo(VideoFinish, () => ClamButton.Offer()))
            ADAnalyze.AdsShow(_rewardData.RewardSource.ToString(), "click", "", "");
    }

    public void ClamButtonClick()
    {
        CrashReporter.Log("CommonRewardDialog ClamButtonClick");
        if (clamed)
            return;
        clamed = true;
        StopRoutines();
        // The places are read before Leave can take the window away, and the flights start from
        // them afterwards. Cells that Enter hasn't revealed yet are included, so claiming early
        // loses no flight.
        var cells = WonCells.Select(cell => (cell, cell.rewardImage.Node.WorldPosition)).ToList();
        if (HasCoins)
        {
            Content.TweenAlpha(0, 0.3f);
            // With coins the content fades in 0.3 seconds while the window itself stays for 0.8;
            // without them it leaves at once.
            After(CoinClaimSeconds, () => Leave(animated: false));
        }
        else
        {
            Leave(animated: true);
        }
        EventDispatcher.TriggerEvent(GlobalEvents.RewardDialogClamBtnClick);
        foreach (var (cell, from) in cells)
            FlyOut(cell, from);
    }

    /// <summary>
    /// Enabling again after the claim finishes the leaving instead of replaying the entrance.
    /// Before OnOpen has built the cells, neither branch applies.
    /// </summary>
    protected override void WhenEnabled()
    {
        if (clamed)
            After(0, () => Leave(animated: false));
        else if (inited)
            StartRoutine(Enter());
    }

    protected override void WhenDisabled() => boxBG.Active = false;

    /// <summary>Whether it is owned one by one, and shown in a window of its own.</summary>
    public static bool IsSpecial(InventoryInfo item) =>
        item.type is InventoryType.Pet or InventoryType.Title or InventoryType.HeadPortrait or InventoryType.HeadFrame or InventoryType.Skin;

    private static void HoldCounterBack(List<InventoryInfo> items)
    {
        if (items.Exists(item => item.type == InventoryType.Coin))
            EventDispatcher.TriggerEvent(GlobalEvents.SkipBalanceAni);
    }

    private static void PopupOver() => HomeTabs.PopupClosed();

    private void SplitItems()
    {
        // A comma tells a list written out in rewardId from the key of a table row, which
        // GetReward looks up.
        var items = _rewardData.rewardId is { } id && id.Contains(',') ? InventoryData.ReadRewards(id) : _rewardData.GetReward();
        rewardList = [.. items.Where(item => !IsSpecial(item))];
        if (items.Exists(IsSpecial))
        {
            specialRewards = new CommSingleRewardData
            {
                rewardId = _rewardData.rewardId,
                rewardList = items.FindAll(IsSpecial),
                RewardSource = _rewardData.RewardSource,
                BP_id = _rewardData.BP_id,
                rewarded = _rewardData.rewarded,
            };
        }
    }

    /// <summary>
    /// The callback runs here and is not passed on with the items, so it can't run a second time
    /// when the next window closes.
    /// </summary>
    private void HandOver(CommSingleRewardData items)
    {
        items.Grant();
        Content.Active = false;
        CloseFromAnyPhase();
        UIManager.OpenUIAsync(CommonSingleRewardDialog.Template, OpenType.Over, null, items);
        _rewardData.callback?.Invoke();
    }

    private void Grant(List<InventoryInfo> items, int reportId) =>
        DataManager.Inventory.RewardInventory(_rewardData.rewardId, items, _rewardData.RewardSource, InventoryTrigger.none, id: reportId);

    private void CreateCells()
    {
        var template = ResourceManager.LoadAsset<Template>("CommonRewardItem.prefab")!;
        int count = rewardList.Count;
        // Four to six items fill two rows, with three in the lower one: five give two above and
        // three below. Up to three stay in the lower row alone, and so do seven or more, for which
        // FitCells adds columns.
        int upper = count is > CellsInARow and <= 2 * CellsInARow ? count - CellsInARow : 0;
        foreach (var (i, item) in rewardList.Index())
            _rewardItemsList.Add(Make(item, false, i < upper ? Layout1 : Layout2));
        if (hasADReward)
        {
            adbuttonButton.Show(rewardAdList[0]);
            _adItemList.AddRange(rewardAdList.Select(item => Make(item, true, count < CellsInARow ? Layout2 : Layout1)));
        }
        // A first row that holds only video cells stays hidden until Reveal switches on the parent
        // of its first cell.
        Layout1.Node.Active = upper > 0;
        FitCells();

        CommonRewardItem Make(InventoryInfo item, bool forVideo, Grid row)
        {
            var cell = template.Make<CommonRewardItem>(row.Node);
            cell.SetData(item, forVideo);
            return cell;
        }
    }

    // The tray closes in on few cells; many shrink, since more than two rows would leave no room for the box.
    private void FitCells()
    {
        var cells = _rewardItemsList.Concat(_adItemList).ToList();
        if (cells.Count < CellsInARow)
            Tray.Width -= Layout2.Cell.X;
        if (cells.Count <= 2 * CellsInARow)
            return;
        // Eight cells give max(4, 10 / 3) = 4 columns at scale 0.75, thirteen give max(4, 5) = 5
        // at 0.6. Columns times scale is always three, so the cells of a full row stay as wide
        // together as three unscaled ones.
        int columns = Math.Max(CellsInARow + 1, (cells.Count + 2) / 3);
        float scale = (float)CellsInARow / columns;
        foreach (var row in new[] { Layout1, Layout2 })
            (row.Columns, row.Cell, row.Gap) = (columns, row.Cell * scale, row.Gap * scale);
        cells.ForEach(cell => cell.Shrink(scale));
    }

    private void CreateBox()
    {
        string name = _rewardData.GetBoxRes();
        if (name != "")
        {
            box = ResourceManager.LoadAsset<Template>(name)?.Make(BoxContent);
            // A box that can't be loaded is only logged. The field stays null, and Enter and
            // FromBox then treat the gift as one without a box.
            if (box == null)
                CrashReporter.LogException(new InvalidOperationException("CreatBox box=null boxres=" + name));
        }
        BoxContent.Active = box != null;
    }

    private IEnumerator Enter()
    {
        boxBG.Active = box != null;
        commonBG.Active = box == null;
        if (box != null)
            yield return OpenBox();

        foreach (var cell in WonCells.ToList())
            yield return Reveal(cell);

        // Enter can run again after a disable, and a video that has been asked for must not be
        // offered twice.
        if (!videoAsked && hasADReward)
        {
            videoBtneffect.Active = true;
            adbuttonButton.Node.Offer();
        }
        ClamButton.Offer();
    }

    /// <summary>
    /// For a sign box the waits add up to 0.3 + 0.5 + 2.4 = 3.2 seconds before the first cell, and
    /// the title fades within them.
    /// </summary>
    private IEnumerator OpenBox()
    {
        yield return Wait.Seconds(0.3f);
        boxAnimator?.Play("appear");
        PlaySound("gift_boxdown.wav");
        yield return Wait.Seconds(0.5f);
        boxAnimator?.Play("open");
        if (IsSignBox)
            SignTittle.TweenAlpha(0, 1).Delay(1).Then(() => SignTittle.Active = false);
        yield return Wait.Seconds(_rewardData.GetBoxOpen());
        PlaySound("subBoxOpen.wav");
    }

    /// <summary>
    /// A cell takes 0.8 seconds from an animated box and 0.5 without one. Enter and RevealBonus
    /// wait for each, so the cells come one by one.
    /// </summary>
    private IEnumerator Reveal(CommonRewardItem cell)
    {
        cell.Node.Parent!.Active = cell.Node.Active = true;
        if (FromBox)
        {
            boxAnimator?.Play("again");
            yield return Wait.Seconds(0.3f);
            cell.DoFlyAnim(BoxContent.WorldPosition);
        }
        else
        {
            cell.DoPiaAnim();
        }
        yield return Wait.Seconds(CellSeconds);
    }

    private void VideoFinish(bool ok)
    {
        if (ok && !videoWon)
        {
            videoWon = true;
            CrashReporter.Log($"gameObject = {Node.Name}");
            HoldCounterBack(rewardAdList);
            // The bonus is booked under the enum member that follows the gift's source, so the
            // order of RewardLocation matters. Both CrossTovelReward sources share one member
            // instead. The change stays in the data, and FlyOut passes the new source on as well.
            _rewardData.RewardSource = _rewardData.RewardSource is RewardLocation.CrossTovelReward1 or RewardLocation.CrossTovelReward2
                ? RewardLocation.CrossTovelRewardAd
                : _rewardData.RewardSource + 1;
            Grant(rewardAdList, 0);
            if (Live)
                StartRoutine(RevealBonus());
        }
        // Offered after a failed video too, since ADButtonClick withheld it.
        ClamButton.Offer();
    }

    private IEnumerator RevealBonus()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var cell in _adItemList)
            yield return Reveal(cell);
    }

    /// <summary>
    /// Special items were granted in OnOpen, so the next window only shows them. PopupOver goes
    /// along with that opening, or follows the close directly when there are none; the gift's
    /// callback runs either way.
    /// </summary>
    private void Leave(bool animated)
    {
        if (specialRewards != null)
        {
            UIManager.OpenUIAsync(CommonSingleRewardDialog.Template, OpenType.Replace, _ => PopupOver(), null, null, specialRewards);
        }
        else
        {
            UIManager.CloseUIWindow(this, animated);
            PopupOver();
        }
        _rewardData.callback?.Invoke();
    }

    private void FlyOut(CommonRewardItem cell, Vector2 from)
    {
        var (type, count) = (cell.Reward.type, cell.Reward.count);
        var flights = FlyRewardView.instance;
        if (type == InventoryType.Coin)
            flights?.FlyManyCoinTogether(count, from, null, null);
        else if (cell.isadreward)
            flights?.FlyItems(type, count, cell.rewardImage.Art, from, null, 0, RewardLocation.unknown);
        else if (type is not (InventoryType.SummerCoin or InventoryType.SockChristmas2025 or InventoryType.CoinSpring2026 or InventoryType.CoinSummer2026))
            flights?.FlyItems(type, count, cell.rewardImage.Art, from, Landed, 0, _rewardData.RewardSource);
    }

    /// <summary>
    /// Called for every plain item that arrives, but sound and event belong to the first alone.
    /// </summary>
    private void Landed()
    {
        if (firstLanded)
            return;
        firstLanded = true;
        PlaySound("flyKey.wav");
        EventDispatcher.TriggerEvent(GlobalEvents.PlayButtonAnimation);
    }
}
