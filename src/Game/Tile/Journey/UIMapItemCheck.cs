namespace Tovel.Game;

/// <summary>A checkpoint, to which a lost level leads back, with its chest.</summary>
public sealed class UIMapItemCheck : UIMapItem
{
    public Node giftLock = null!, giftUnlock = null!, giftOpened = null!, giftOpen = null!;
    public Node flagAhead = null!, flagDone = null!;

    /// <summary>Shows what the chest holds.</summary>
    public UITileGamePopup popup = null!;

    /// <summary>What the guide points at.</summary>
    public Node MaskImage = null!;

    private List<InventoryInfo> rewards = [];

    /// <summary>Won, and not to be won again after a fall back to a checkpoint before it.</summary>
    private bool IsWon => LevelId < TileGameManager.CurLevel
        || LevelId == TileGameManager.CurLevel && (LevelId < TileGameManager.MaxReachLevel || TileGameManager.AllLevelFinished);

    private bool IsOpened => TileGameManager.OpenedGifts.Contains(LevelId);

    public override void Init(int levelId)
    {
        base.Init(levelId);
        rewards = InventoryData.GetRewards(LevelConfig.CheckpointReward);
        popup.Init(rewards);
    }

    public override void RefreshItemState()
    {
        base.RefreshItemState();
        flagDone.Active = IsWon;
        flagAhead.Active = !IsWon;
        ShowGift(IsOpened ? giftOpened : IsWon ? giftUnlock : giftLock);
    }

    public override void Click()
    {
        if (IsWon && !IsOpened)
            OpenGift();
        else if (LevelId > TileGameManager.CurLevel && !IsOpened)
            popup.Toggle();
        else
            base.Click();
    }

    /// <summary>The chest beside the level tells what it holds until it can be opened.</summary>
    public void ClickGift()
    {
        if (IsWon || IsOpened)
            Click();
        else
            popup.Toggle();
    }

    public void OpenGift()
    {
        if (IsOpened)
            return;
        TileGameManager.OpenedGifts = [.. TileGameManager.OpenedGifts, LevelId];
        ShowGift(giftOpen);
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, _ => RefreshItemState(), null, null, new CommonRewardData
        {
            Tittle = "Reward",
            rewardList = rewards,
            boxType = RewardBoxType.None,
            RewardSource = RewardLocation.TileLevelTreasure,
        });
    }

    private void ShowGift(Node look)
    {
        popup.Hide();
        foreach (var gift in (ReadOnlySpan<Node>)[giftLock, giftUnlock, giftOpened, giftOpen])
            gift.Active = gift == look;
    }
}
