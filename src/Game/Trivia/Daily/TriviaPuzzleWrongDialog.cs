/*
 * Offers the ways on after a wrong answer or a timeout. OnOpen shows either the remaining chances
 * with one kind of payment, or that none are left. Coins and video both end in Revive, which puts
 * the quiz back in progress and lets the question be asked again; giving up ends in GiveUp, which
 * fails the round and has its window play the fall. Revive and GiveUp ask ResponseClick once more
 * before they act, since an ad may have run in between.
 */
using Framework;
using static Tovel.Game.AdManager;

namespace Trivia;

/// <summary>After a wrong answer: back into the round for a video or for coins, or out of it. Its arguments are the windows of the round and of the question.</summary>
public sealed class TriviaPuzzleWrongDialog : TriviaWindow
{
    public Label titleText = null!, progressText = null!, descText = null!, reviveCoinText = null!, reviveChanceText = null!;
    public Slider slider = null!;
    public Node progress = null!, sadFace = null!, reviveButtonsParent = null!;
    public Button watchAdButton = null!, useCoinButton = null!;
    public FakePlayerHead head = null!;

    private TriviaDialog? triviaDialog;
    private TriviaPuzzleDialog? triviaPuzzleDialog;

    // No second tap pays or ends anything while the window leaves, nor does a video that ends after midnight.
    public override bool ResponseClick => base.ResponseClick && Quiz.CurrentStatus == TriviaStatus.AnswerWrong;

    public override void OnOpen()
    {
        base.OnOpen();
        (triviaDialog, triviaPuzzleDialog) = (Arg<TriviaDialog>(0), Arg<TriviaPuzzleDialog>(1));
        head.SetSelf();
        reviveCoinText.Text = $"{Quiz.ReviveCoinCost}";
        int chances = Quiz.GetRemainingReviveChances();
        bool lost = chances < 1;
        reviveChanceText.Node.Active = progress.Active = reviveButtonsParent.Active = !lost;
        sadFace.Active = lost;
        if (lost)
        {
            titleText.Text = "You failed";
            descText.Text = "You have used up all your \nrevival chances";
        }
        else
        {
            reviveChanceText.Text = $"Chances left: {chances}/{Quiz.TriviaConfig.MaxReviveTimes}.";
            progressText.Text = $"{Quiz.CurrentProgress}/{TriviaSystem.MaxStep}";
            // Without the cast the whole-number division would give 0 for every step below 7; 3 of
            // 7 gives about 0.43.
            slider.Value = (float)Quiz.CurrentProgress / TriviaSystem.MaxStep;
            CheckReviveMethods();
        }
        PlaySound("trivia_lose.wav");
    }

    // The question has no answer left to give; the round offers the way back again.
    public override void CloseByBackPress()
    {
        if (triviaPuzzleDialog is { Gone: false })
            triviaPuzzleDialog.Close();
        Close();
    }

    public void OnClickUseCoin()
    {
        if (!ResponseClick)
            return;
        // Read once, before Revive raises it: the first coin revival costs 100, the second 200.
        int price = Quiz.ReviveCoinCost;
        if (Player.Coin.Value < price)
        {
            UIManager.OpenUIAsync("ShopDialog.prefab");
            return;
        }
        BQItemConsum.data.consumeSource = BQConsumeLocation.TriviaDailyRetryCoin;
        BQReport.ItemConsume(() => DataManager.Inventory.ConsumeInventory(
            InventoryType.Coin, price, ConsumeLocation.TriviaDailyRetryCoin, InventoryTrigger.playAni));
        Revive(ReviveType.Coin);
    }

    public void OnClickWatchAd()
    {
        if (ResponseClick)
            ADMgr.ShowRewardVideo(RewardVideoCallPlace.TrivialDaily, () => Revive(ReviveType.WatchAd));
    }

    public void OnClickGiveUp()
    {
        if (!ResponseClick)
            return;
        if (ADMgr.CanShowInter(InterstitialCallPlace.TrivialDaily))
            ADMgr.ShowInter(InterstitialCallPlace.TrivialDaily, GiveUp);
        else
            GiveUp();
    }

    // Only one of the two is offered.
    private void CheckReviveMethods()
    {
        // Coins are the fallback when no video can be shown, so exactly one button is active,
        // whatever the config says.
        bool coins = Quiz.TriviaConfig.IsCostCoin || !ADMgr.CanShowRewardVideo(RewardVideoCallPlace.TrivialDaily);
        useCoinButton.Node.Active = coins;
        watchAdButton.Node.Active = !coins;
    }

    private void Revive(ReviveType reviveType)
    {
        if (!ResponseClick)
            return;
        // From here on the status is InProgress, ResponseClick is false and further taps do
        // nothing.
        Quiz.Revive(reviveType);
        UIManager.CloseUIWindow(this);
        // The question's window may be gone by now; the round's window then asks the question
        // anew.
        if (triviaPuzzleDialog is { Gone: false })
            triviaPuzzleDialog.ReAnswer();
        else
            triviaDialog?.Ask();
    }

    private void GiveUp()
    {
        if (!ResponseClick)
            return;
        // The round is over in the store before the fall is played, so quitting during the
        // animation changes nothing.
        var fall = Quiz.Fail();
        triviaDialog?.PlayJumpAnimation(fall);
    }
}
