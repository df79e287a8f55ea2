/*
 * Decides when the pet makes an offer and carries it out. CheckByTime first tries an offer of
 * coins, and turns to letters only when there is none and the player has waited or erred long
 * enough. currentIncentiveTier holds the offer that is up; ShowTier changes it together with the
 * icons and the countdown. A click opens the letter dialog for T3_StatusQuo and a reward video for
 * the coin tiers, and CloseADHintInlet goes back to T0_Hidden, which lets the search begin again.
 */
using System.Collections;
using Game;

namespace Tovel.Game;

/// <summary>The pet of the main board: it offers coins for a video, or letters to a player who is stuck.</summary>
public sealed class ClassicUpgradePet : BasePetWithVideo
{
    /// <summary>Lies over the pet while there is an offer.</summary>
    public Button ADHint = null!;

    public Label countText = null!;
    public Label coinAmountText = null!;
    public Node t1IconRoot = null!;
    public Node t2IconRoot = null!;
    public Node t3IconRoot = null!;

    /// <summary>
    /// Runs only during a T1_HighValue offer; null once it has run out by itself.
    /// </summary>
    private Routine? countdownCoroutine;

    public IncentiveTier currentIncentiveTier { get; private set; }

    private static EcpmIncentiveSystem Incentive => AppEngine.GetSystem<EcpmIncentiveSystem>();

    public override void Init()
    {
        CrashReporter.Log($"ClassicUpgradePet Init HashCode=={GetHashCode()}");
        base.Init();
        // The letter dialog receives this action, so WatchBack is what hands out the letters.
        action = WatchBack;
        hintNumDic = ParseLetterCounts(adConfig?.HintCount_Main);
        isOpenAdHint = true;
    }

    public override void CheckByTime()
    {
        // OfferCoins stands last because it isn't a mere test: it puts up the offer itself, and so
        // may run only when none is showing.
        if (!isOpenAdHint || adConfig is not { } config || currentIncentiveTier != IncentiveTier.T0_Hidden || OfferCoins())
            return;
        int wrongAnswers = LevelOptConfig.Config.OpenNewLevel ? LevelOptConfig.Config.TVTriggerCount : config.WrongCount;
        if (GameManager.GameTempData.StayTime >= config.WaitTime || GameManager.GameTempData.WrongCount >= wrongAnswers)
        {
            IsShowADHintInlet();
            ResetPatience();
        }
        if (!petActiveState && !IsVideoReady())
            CloseADHintInlet();
    }

    public override void ShowADHintInlet()
    {
        // First, because the offer may press its own button.
        ShowTier(IncentiveTier.T3_StatusQuo);
        base.ShowADHintInlet();
        // Keeps CheckByTime idle until CloseADHintInlet sets it back to true.
        isOpenAdHint = false;
        AOEReport.IncentiveMorphShow(IncentiveTier.T3_StatusQuo, 0);
    }

    /// <summary>
    /// The tier decides what a click does; with T0_Hidden it does nothing.
    /// </summary>
    public override void ClickADHintBtn()
    {
        if (currentIncentiveTier == IncentiveTier.T3_StatusQuo)
            UIManager.OpenUIAsync("FreeRandomHintDialog.prefab", OpenType.Stack, null, null, null,
                GetHintCount(Player.ClassicLevel.Value), action, VideoCallPlace, isAuto, IsInterAdSituation, Progress);
        else if (currentIncentiveTier != IncentiveTier.T0_Hidden)
            WatchForCoins(currentIncentiveTier);
    }

    public override void CloseADHintInlet()
    {
        // The end of a video can call this after the pet has gone, when its nodes must not be
        // touched.
        if (Gone)
            return;
        ShowTier(IncentiveTier.T0_Hidden);
        base.CloseADHintInlet();
        isOpenAdHint = true;
    }

    /// <summary>The letters that a video brings, as far as the board can still take them.</summary>
    public int GetHintCount(int level) => Math.Min(LettersAt(level), FillableCells().Count);

    public void WatchBack()
    {
        if (Gone)
            return;
        // The number is worked out anew, because the board may have filled since the offer: if 5
        // letters are due but 3 squares can take one, 3 are given.
        foreach (var cell in XUtils.RandomFromList(FillableCells(), GetHintCount(Player.ClassicLevel.Value)))
            FlyRewardView.instance?.FlyVideoLetter(cell);
        // The use is counted and saved only where there is progress; the letters fly either way.
        if (Progress is { } progress)
        {
            DataManager.PlayerData.classicGameADCount.Value++;
            progress.hintCount++;
            ResetPatience();
            GameManager.CellManager.SaveProgress();
        }
        CloseADHintInlet();
    }

    protected override void WhenDestroyed() => CrashReporter.Log($"ClassicUpgradePet OnDestroy HashCode=={GetHashCode()}");

    private List<BaseCell> FillableCells()
    {
        var open = GameManager.CellManager.GetNotCompleteWord();
        // Each unsolved word forgets its cached squares before any word is asked, so the list
        // reflects the board as it is now.
        open.ForEach(word => word.ResetAutoHintFillCacheCells());
        return [.. open.SelectMany(word => word.GetAutoHintCanFillCells())];
    }

    private bool OfferCoins()
    {
        if (!AdManager.HasRewardAd() || !IsVideoReady())
            return false;
        // A T1_HighValue offer that is still running takes precedence over a new one, and isn't
        // reported as shown again.
        if (Incentive.TryRestoreT1State(out _))
        {
            SetupT1State(Incentive.GetCoinAmount(IncentiveTier.T1_HighValue));
            return true;
        }
        // A tier without coins counts as no offer, so that CheckByTime goes on to the letters.
        if (!Incentive.TryActivateIncentive(out var tier, out int coins, out _) || tier is IncentiveTier.T0_Hidden or IncentiveTier.T3_StatusQuo)
            return false;
        if (tier == IncentiveTier.T1_HighValue)
            SetupT1State(coins);
        else
            ShowTier(tier);
        AOEReport.IncentiveMorphShow(tier, coins);
        return true;
    }

    private void SetupT1State(int coins)
    {
        // Must come before the countdown starts, because ShowTier stops whichever one is running
        // and would end the new one at once.
        ShowTier(IncentiveTier.T1_HighValue);
        coinAmountText.Text = $"{coins}";
        countdownCoroutine = StartRoutine(CountDown());
    }

    private IEnumerator CountDown()
    {
        // Whole seconds, the fraction cut off: 125 shows as 02:05, and the colour turns red from
        // 59 down.
        for (int left = (int)Incentive.GetRemainingTime(); left >= 1; left--)
        {
            countText.Text = $"{left / 60:D2}:{left % 60:D2}";
            countText.Colour = Colour.Parse(left < 60 ? "red" : "ink");
            yield return Wait.Seconds(1);
        }
        countText.Text = "00:00";
        Incentive.RecordTierConsumed(IncentiveTier.T1_HighValue);
        // Cleared before ShowTier, which would otherwise stop the very routine that is calling it.
        // The offer doesn't vanish when time is up but turns into the one for letters.
        countdownCoroutine = null;
        ShowTier(IncentiveTier.T3_StatusQuo);
    }

    private void WatchForCoins(IncentiveTier tier)
    {
        // Read once before the video, so that the reward and both reports name the same amount
        // even after the tier has been consumed.
        int coins = Incentive.GetCoinAmount(tier);
        AOEReport.IncentiveClick(tier, coins, VideoCallPlace);
        if (!AdManager.HasVideoOrApologise(VideoCallPlace))
            return;
        AdManager.ShowRewardVideo(VideoCallPlace, () =>
        {
            // The tier is used up only when the video pays out; if none can be shown, the offer
            // stays. The reward dialog opens before the inlet is closed, so the coins don't depend
            // on the pet still being there.
            Incentive.RecordTierConsumed(tier);
            UIManager.OpenUIAsync("CommonRewardDialog.prefab", OpenType.Replace, null, new CommonRewardData
            {
                rewardList = [new InventoryInfo(InventoryType.Coin, coins)],
                Tittle = "Reward",
                RewardSource = tier == IncentiveTier.T1_HighValue ? RewardLocation.IngameRewardVideo_high : RewardLocation.IngameRewardVideo_middle,
            });
            AOEReport.AdCompleteReward(tier, coins, AdManager.GetEcpm(AdType.Reward));
            CloseADHintInlet();
        });
    }

    private void ShowTier(IncentiveTier tier)
    {
        // Any change of tier ends the countdown, so that it can't later turn another offer into
        // T3_StatusQuo.
        countdownCoroutine?.Stop();
        currentIncentiveTier = tier;
        ADHint.Node.Active = tier != IncentiveTier.T0_Hidden;
        t1IconRoot.Active = tier == IncentiveTier.T1_HighValue;
        t2IconRoot.Active = tier == IncentiveTier.T2_MidValue;
        t3IconRoot.Active = tier == IncentiveTier.T3_StatusQuo;
        if (tier != IncentiveTier.T0_Hidden)
            videoAni?.Play($"to_t{(int)tier}");
    }
}
