/*
 * Shows how the pot is divided and lets the player claim a share. OnOpen fills the texts with the
 * claim button locked, then ShowFakePlayerHead counts up the share, makes a head for each rival
 * still listed by the quiz and unlocks the button. OnClaimClick has the quiz pay out and closes
 * the window.
 */
using Framework;
using static Tovel.Game.AdManager;

namespace Trivia;

/// <summary>The pot is shared out among the winners. An unclaimed share waits, whatever the day.</summary>
public sealed class TriviaFinalRewardDialog : UIWindowBase
{
    public Label potText = null!, descText = null!, perWinnerText = null!, shareText = null!;
    public Button claimButton = null!;
    public FakePlayerHead selfHead = null!;
    public Node otherHeads = null!;
    public Template headPrefab = null!;
    public Particles uiParticle = null!;

    public override bool IsShowBanner => false;

    private static TriviaSystem Quiz => SystemMgr.TriviaSystem;

    public override void OnOpen()
    {
        base.OnOpen();
        PlaySound("trivia_win.wav");
        int pot = Quiz.TriviaRewardConfig.FinalRewardCoins;
        potText.Text = $"{pot:N0}";
        selfHead.SetSelf();
        selfHead.SetSize();
        // Whole coins, rounded down: 10000 among 30 winners gives 333. The lower bound of 1 keeps
        // a count of 0 from dividing by zero.
        perWinnerText.Text = $"x{pot / Math.Max(1, Quiz.RemainingPlayers)}";
        // The count includes the player, who is taken off here.
        descText.Text = $"You are sharing the reward coins with {Quiz.RemainingPlayers - 1} other winners!";
        shareText.Text = "";
        claimButton.Interactive = false;
        StartRoutine(ShowFakePlayerHead());
    }

    public void OnClaimClick()
    {
        if (!ResponseClick)
            return;
        // No callback is passed, so the claim below doesn't wait for the ad to end.
        if (ADMgr.CanShowInter(InterstitialCallPlace.TrivialDaily))
            ADMgr.ShowInter(InterstitialCallPlace.TrivialDaily, null);
        Quiz.ClaimFinalReward();
        Close();
    }

    private IEnumerator ShowFakePlayerHead()
    {
        yield return Wait.Seconds(1);
        RewardCountAddAnimation();
        yield return Wait.Seconds(0.5f);
        List<FakePlayerHead> heads = [];
        foreach (var player in Quiz.GetFakePlayerInfos())
        {
            var head = headPrefab.Make<FakePlayerHead>(otherHeads);
            // An avatar that is no number, such as a letter, falls back to head 0.
            head.SetHead(int.TryParse(player.PlayerAvatarInfo, out int id) ? id : 0);
            head.Node.SetScale(0);
            player.HeadDisplay = head;
            heads.Add(head);
        }
        // Unlocked about 1.5 s after opening, before the heads pop up one by one, so a long row of
        // winners doesn't hold up the claim.
        claimButton.Interactive = true;
        foreach (var head in heads)
        {
            head.Node.TweenScale(1, 0.5f).Ease(Curve.OutBack);
            yield return Wait.Seconds(0.2f);
        }
    }

    private void RewardCountAddAnimation() => new Sequence(this)
        .Append(Tween.Count(this, 0, Quiz.FinalShare, 0.5f, count => shareText.Text = $"x{count}"))
        .Append(shareText.Node.Parent!.TweenScale(1.2f, 0.2f).Ease(Curve.InCirc))
        .Append(shareText.Node.Parent!.TweenScale(1, 0.2f).Ease(Curve.InCirc))
        .Call(uiParticle.Play);
}
