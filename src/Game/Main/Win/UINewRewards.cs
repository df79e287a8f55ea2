/*
 * Opens a chest, grants its contents and shows them as a fan of up to three cards. OnOpen picks
 * the look, loads the rewards and starts the OpenUI routine, then grants in the same call without
 * waiting for it. The third card belongs to a video and joins the fan through VideoFinish.
 * ShowOpened gives the finished picture without animation, for a return from under another window
 * and before the items fly. FlyRewardItems is the last step before leaving, for the win window as
 * for LeaveForHome.
 */
namespace Tovel.Game;

/// <summary>The screen on which a chapter's chest opens, inside the win window or the home screen. It grants before it shows.</summary>
public sealed class UINewRewards : Component
{
    private const float FlyInSeconds = 0.5f, waitRewardPopUp = 0.3f, FlyOutSeconds = 1.2f;
    private const float TitleWidth = 332;

    public Node flyBox = null!;
    public Node boxImgRectTransform = null!;

    /// <summary>The chest in its place, with its items and buttons.</summary>
    public Node Opened = null!;

    public Node LeveRewardImg = null!, SpecialImg = null!;
    public Animator BoxCommon = null!, BoxSpecial = null!;
    public Node BoxContent = null!;
    public VideoBonus AdBtn = null!;
    public Button NextLevelBtn = null!, NextChapterBtn = null!;
    public NewRewardPropItem FirstRewardItem = null!, SecondRewardItem = null!, ThirdRewardItem = null!;
    public TitleItem TitleItem = null!;
    public Label levelsText = null!;

    /// <summary>The cards are held like a hand: so far apart, and sinking and turning by so much for each unit from the middle.</summary>
    public float cardWidth = 276, cardGap = 36, cardSink = 0.17f, cardTurn = 0.029f;

    private CommonRewardData _rewardData = new();
    private List<InventoryInfo> rewardList = [], rewardAdList = [];
    /// <summary>
    /// videoWon bars a second grant for the video and tells ShowOpened whether the third card
    /// belongs in the fan.
    /// </summary>
    private bool hasADReward, videoWon, nextclick;

    /// <summary>The items have begun to fly to their counters.</summary>
    public event Action? ItemsLeft;

    private Animator Chest => BoxCommon.Node.Active ? BoxCommon : BoxSpecial;

    private bool SecondIsTitle => rewardList is [_, { type: InventoryType.Title }, ..];

    /// <summary>
    /// Evaluated anew on each use, so it follows the cards as they are switched on and off. Loops
    /// that wait or change cards take a list of it first.
    /// </summary>
    private IEnumerable<NewRewardPropItem> Cards => new[] { FirstRewardItem, SecondRewardItem, ThirdRewardItem }.Where(card => card.Node.Active);

    /// <summary>Notes that the chest of that level is being opened, and says what it holds.</summary>
    public static CommonRewardData Book(int rewardLevel)
    {
        Player.RewardLevel.Value = rewardLevel;
        Player.ClassicLevel.ResetLastValue();
        return new CommonRewardData
        {
            rewardId = Levels.GetSubWorldRewardId(rewardLevel),
            boxType = RewardBoxType.SubWorld,
            RewardSource = RewardLocation.SubWorld,
        };
    }

    public void OnOpen(Node progressChestTrans, CommonRewardData commonRewardData, SubwordRewardTable_Data? subWordRewardTableData)
    {
        Node.Active = true;
        flyBox.Active = Opened.Active = false;
        ChangeShowInfo(subWordRewardTableData);
        // Must come before the routine and RewardItem, which both use the lists it fills.
        LoadInfo(commonRewardData);
        // A screen that isn't live starts no routine but still grants; WhenEnabled then shows the
        // chest already open.
        if (Live)
            StartRoutine(OpenUI(progressChestTrans));
        RewardItem();
        CrashReporter.Log("UINewRewards OnOpen");
    }

    /// <summary>
    /// Stops the show wherever it stands, completes the picture and sends the cards off. A title
    /// has no counter to go to, so its card stays. Touches are blocked for 1.2 seconds, a little
    /// longer than the one second a card needs to reach the button.
    /// </summary>
    public async Task FlyRewardItems(bool isChapter)
    {
        StopRoutines();
        ShowOpened();
        var target = (isChapter ? NextChapterBtn : NextLevelBtn).Node.WorldPosition;
        foreach (var card in Cards.Where(card => card != SecondRewardItem || !SecondIsTitle).ToList())
            card.FlyOut(target);
        ItemsLeft?.Invoke();

        UIManager.BlockUI(true);
        await Clock.Delay(FlyOutSeconds);
        UIManager.BlockUI(false);
    }

    public void OnNextChapterBtnClicked()
    {
        if (nextclick)
            return;
        nextclick = true;
        LeaveForHome().Forget();
    }

    public void ADButtonClick()
    {
        if (!AppEngine.SAdManager.IsRewardVideoReady())
        {
            UIManager.ShowMessage("Ads are loading, please try later!");
            return;
        }
        // Offers the way on after a second by itself, without depending on the video's callback.
        After(1, ShowNextButtons);
        if (_rewardData.ShowVideo(VideoFinish))
            ADAnalyze.ADBtnShow(_rewardData.RewardSource.ToString(), "click");
    }

    // A window that covered this one has ended its routines.
    protected override void WhenEnabled()
    {
        // The second condition covers a screen that was hidden while the box was still flying,
        // before Opened was switched on.
        if (Opened.Active || rewardList.Count > 0)
            ShowOpened();
    }

    private void ChangeShowInfo(SubwordRewardTable_Data? row)
    {
        // A wrong number in the sheet must not keep the chest from the player.
        if (row is { TreasureType: not (0 or 1) })
            Log.Error(ProgressBox.UnknownTreasure(row.TreasureType));
        if (row is { NextLevelType: not (0 or 1) })
            Log.Error($"Next跳转类型错误！类型ID为{row.NextLevelType}");

        // No row, or an unknown type, falls back to the ordinary chest.
        bool special = row?.TreasureType == 1;
        LeveRewardImg.Active = BoxCommon.Node.Active = flyBox.Children[0].Active = !special;
        SpecialImg.Active = BoxSpecial.Node.Active = flyBox.Children[1].Active = special;
        NextChapterBtn.Node.Active = row?.NextLevelType == 1;
        // Just one of the two buttons is on; anything but 1 in NextLevelType leads to the next
        // level.
        NextLevelBtn.Node.Active = !NextChapterBtn.Node.Active;

        levelsText.Node.Parent!.Active = row != null;
        if (row != null)
        {
            // With the chest at level 30 and 10 levels in the chapter, the label reads "Levels
            // 21-30".
            Levels.GetSubWorldBoxProgress(row.LevelIndex, out _, out int levels, true);
            levelsText.Text = $"Levels {row.LevelIndex - levels + 1}-{row.LevelIndex}";
        }
    }

    private void LoadInfo(CommonRewardData reward)
    {
        (_rewardData, rewardList, rewardAdList) = (reward, reward.GetReward(), reward.GetVideoReward());
        videoWon = nextclick = false;
        // The list is checked too, because its first entry is read below.
        hasADReward = reward.CanShowAD() && rewardAdList.Count > 0;
        AdBtn.Node.Active = hasADReward;
        // Clears cards left from an earlier opening; SetData switches on those that have an item.
        FirstRewardItem.Node.Active = SecondRewardItem.Node.Active = ThirdRewardItem.Node.Active = false;

        if (rewardList.Count > 0)
            FirstRewardItem.SetData(rewardList[0], false);
        if (rewardList.Count > 1)
        {
            SecondRewardItem.SetData(rewardList[1], false);
            // Set before FanOut, which spaces the cards by their widths.
            SecondRewardItem.Node.Width = SecondIsTitle ? TitleWidth : cardWidth;
            SecondRewardItem.item.Children[0].Active = !SecondIsTitle;
            SecondRewardItem.item.Children[1].Active = SecondIsTitle;
            if (SecondIsTitle)
                TitleItem.Show(rewardList[1].IntSubID, -1);
        }
        if (hasADReward)
        {
            AdBtn.Show(rewardAdList[0]);
            ThirdRewardItem.SetData(rewardAdList[0], true);
            ADAnalyze.ADBtnShow(reward.RewardSource.ToString(), "success");
        }
        FanOut(0);
    }

    private void RewardItem()
    {
        // Goes by the name of the enum member: types with "Shop" in it are not granted here, so
        // renaming a member can change who gets items.
        if (!_rewardData.boxType.ToString().Contains("Shop"))
        {
            var trigger = _rewardData.BP_id != 0 ? InventoryTrigger.refresh : InventoryTrigger.none;
            DataManager.Inventory.RewardInventory(_rewardData.rewardId, rewardList, _rewardData.RewardSource, trigger, id: _rewardData.BP_id);
        }
        DataManager.PlayerData.playerGetSubWorldReward.Value = "";
    }

    private IEnumerator OpenUI(Node from)
    {
        yield return FlyBox(from);
        yield return ShowBox();
    }

    /// <summary>
    /// Flies a copy, so flyBox itself stays hidden as the pattern and marks the landing place. The
    /// copy starts at the size of the chest on the strip: 100 high against a box of 250 gives a
    /// scale of 0.4. The wait lasts as long as the flight, so ShowBox begins on landing.
    /// </summary>
    private Wait FlyBox(Node from)
    {
        var copy = flyBox.Copy(flyBox.Parent);
        copy.LayoutPosition = from.LayoutBox.Middle;
        copy.SetScale(from.Height / boxImgRectTransform.Height);
        copy.Active = true;
        copy.TweenScale(1, FlyInSeconds);
        copy.TweenArc(flyBox.LayoutPosition, 200, FlyInSeconds).Then(copy.Destroy);
        return Wait.Seconds(FlyInSeconds);
    }

    private IEnumerator ShowBox()
    {
        Opened.Active = true;
        Chest.Play("land");
        yield return Wait.Seconds(waitRewardPopUp);
        Chest.Play("open");
        PlaySound("subBoxOpen.wav");
        yield return Wait.Seconds(waitRewardPopUp);
        foreach (var card in Cards.Where(card => !card.isAdReward).ToList())
        {
            LetOut(card);
            yield return Wait.Seconds(waitRewardPopUp);
        }
    }

    private void LetOut(NewRewardPropItem card)
    {
        Chest.Play("again");
        card.DoFlyAnim(BoxContent.WorldPosition);
    }

    /// <summary>
    /// Jumps to the end state. The third card is switched before FanOut, which makes room only for
    /// active cards, and Rest reveals those that SetData left transparent.
    /// </summary>
    private void ShowOpened()
    {
        Opened.Active = true;
        Chest.Play("again");
        ThirdRewardItem.Node.Active = videoWon;
        FanOut(0);
        foreach (var card in Cards)
            card.Rest();
    }

    /// <summary>
    /// Centres the active cards in a row, lower and more turned the further out they are. Two cards
    /// of 276 with a gap of 36 take 588, so they stand at x = -156 and 156, both about 26.5 below
    /// the middle and turned by about 4.5 in opposite directions. Zero seconds places them at once.
    /// </summary>
    private void FanOut(float seconds)
    {
        var cards = Cards.Select(card => card.Node).ToList();
        float left = -(cards.Sum(card => card.Width + cardGap) - cardGap) / 2;
        foreach (var card in cards)
        {
            float x = left + card.Width / 2;
            left += card.Width + cardGap;
            var place = new Vector2(x, -Math.Abs(x) * cardSink);
            // An earlier move would otherwise go on pulling the card to its old place.
            card.KillTweens();
            if (seconds > 0)
            {
                card.TweenLocal(place, seconds);
                card.TweenTurn(-x * cardTurn, seconds);
            }
            else
            {
                (card.LocalPosition, card.Turn) = (place, -x * cardTurn);
            }
        }
    }

    private void VideoFinish(bool ok)
    {
        AdBtn.Node.Active = false;
        if (ok && !videoWon)
        {
            videoWon = true;
            // The source is the enum member one above the chest's own, so these members must stay
            // in pairs. The grant doesn't wait for the card to be shown.
            DataManager.Inventory.RewardInventory(_rewardData.rewardId, rewardAdList, _rewardData.RewardSource + 1, InventoryTrigger.none);
            if (Live)
                StartRoutine(ShowADReward());
        }
        NextLevelBtn.Node.Withhold();
        NextChapterBtn.Node.Withhold();
        ShowNextButtons();
    }

    private IEnumerator ShowADReward()
    {
        yield return Wait.Seconds(0.5f);
        // Switched on before FanOut so that the others move aside for it. It stays transparent
        // until LetOut makes it rise.
        ThirdRewardItem.Node.Active = true;
        FanOut(0.15f);
        yield return Wait.Seconds(0.15f);
        LetOut(ThirdRewardItem);
    }

    private void ShowNextButtons()
    {
        NextLevelBtn.Node.Offer();
        NextChapterBtn.Node.Offer();
    }

    private async Task LeaveForHome()
    {
        await FlyRewardItems(true);
        // The window stays until the curtain hides it: behind it there is only the emptied board.
        WinExit.ToHome(() => UIManager.CloseUIByName(ClassicWinOptDialog.Template));
    }
}
