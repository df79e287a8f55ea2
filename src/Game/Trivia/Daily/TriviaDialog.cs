/*
 * Shows the present round on the stones and lets one button claim, ask, go on or leave, as the
 * quiz's status demands. OnOpen draws everything from Quiz through Init and then subscribes to its
 * events; WhenDestroyed removes the same handlers. The state of the round lives in Quiz, so labels
 * and stones show a change only when code here sets them again. The question window is given this
 * dialog when Ask opens it, and PlayJumpAnimation then shows what the answer did.
 */
using Framework;
using static Tovel.Game.AdManager;

namespace Trivia;

/// <summary>The round: a way of stones over a lake of lava, and the crowd that is still in the game.</summary>
public sealed partial class TriviaDialog : TriviaWindow
{
    public const string CoolDownWindow = "TriviaCoolDownDialog.prefab";

    private const string QuestionWindow = "TriviaPuzzleDialog.prefab", LeaveText = "Back Home";

    /// <summary>In the order of the steps, 0 to 7.</summary>
    public List<TriviaPlatform> platforms = [];

    /// <summary>Holds the heads while they jump, in front of all stones.</summary>
    public Node crowd = null!;

    /// <summary>Holds a reward while the heads jump under it.</summary>
    public Node rewardTempRoot = null!;

    public TipItem tipItem = null!;

    /// <summary>One for each head that can fall at once.</summary>
    public List<Node> waterEffects = [];

    public Label rewardCoinsText = null!, progressText = null!, remainingPlayerCountText = null!, countDownText = null!;
    public Particles progressParticle = null!, remainingPlayerParticle = null!;
    public Button rewardButton = null!, nextButton = null!;
    public Label nextButtonText = null!;

    /// <summary>What the player is told: during the round, and when it was lost.</summary>
    public Node inProgress = null!, failed = null!;
    public Label infoText = null!;

    /// <summary>Covers all while heads jump.</summary>
    public Node mask = null!;

    public override bool IsShowBanner => false;

    // Giving up ends the round, and is shown here.
    protected override bool OutlivesRound => true;

    /// <summary>
    /// Read afresh at each use, so it and Here change as soon as the quiz moves on, even while the
    /// stones still show the old step.
    /// </summary>
    private static int Step => Quiz.CurrentProgress;

    private TriviaPlatform Here => platforms[Step];

    public override void OnOpen()
    {
        base.OnOpen();
        SoundMgr.PlayMusic(Music);
        Init();
        Quiz.OnRoundRemainingTimeReduce += OnRoundRemainingTimeReduce;
        // Either ending merely relabels the button; the window stays open, and the next tap acts
        // on the status the quiz has by then.
        Quiz.OnRoundEnd += OfferToLeave;
        Quiz.OnIssueEnd += OfferToLeave;
    }

    public override void OnClose()
    {
        // Ends a jump that is still playing, so its later steps, such as claiming a reward or
        // opening the final dialog, don't run after the close. A reward left unclaimed is offered
        // again by Init.
        StopRoutines();
        base.OnClose();
    }

    public void OnCloseClick()
    {
        if (!ResponseClick)
            return;
        if (Quiz.CurrentStatus == TriviaStatus.CoolDown)
            UIManager.OpenUIAsync(CoolDownWindow);
        Close();
    }

    public void OnHelpClick()
    {
        PlaySound("panel_close.wav");
        UIManager.OpenUIAsync("TriviaHelpDialog.prefab");
    }

    public void OnRewardClick() =>
        tipItem.Show(ArrowAnchor.UpMiddle, rewardButton.Node.WorldPosition, "The prize will be shared\nequally between winners!");

    public void OnClickPlatform(TriviaPlatform platform)
    {
        // Once the player has left the start, that stone no longer answers. At step 2, stone 0 is
        // silent, stone 2 tells how many are left, and stone 4 tells how to advance.
        if (Step > 0 && platform.Step == 0)
            return;
        string message = platform.Step != Step ? "Beat levels on your first try\nto advance to the next step!"
            : Step == 0 ? $"There are {Quiz.RemainingPlayers} players in\nthe challenge!"
            : $"{Quiz.RemainingPlayers} players left!";
        tipItem.Show(platform.Step is 0 or 5 ? ArrowAnchor.DownRight : ArrowAnchor.DownMiddle, platform.ArrowTarget.WorldPosition, message);
    }

    public void OnNextButtonClick()
    {
        if (!ResponseClick)
            return;
        switch (Quiz.CurrentStatus)
        {
            case TriviaStatus.AnswerRight:
                // Needed when the window opens on a reward that is still unclaimed; after a jump
                // that was played to its end, the routine has claimed it already.
                Quiz.ClaimCurStepReward(Quiz.StepReward(Step));
                StartRoutine(Here.PlayRewardFlyUpAnimation());
                nextButtonText.Text = "Next";
                break;
            case TriviaStatus.Success:
                UIManager.OpenUIAsync("TriviaFinalRewardDialog.prefab");
                break;
            case TriviaStatus.AnswerWrong:
                UIManager.OpenUIAsync("TriviaPuzzleWrongDialog.prefab", null, this, null);
                break;
            // An ad comes before the question at steps 1, 3 and 6. If none can be shown, the guard
            // fails and the plain InProgress case below asks at once.
            case TriviaStatus.InProgress when Step is 1 or 3 or 6 && ADMgr.CanShowInter(InterstitialCallPlace.TrivialDaily):
                // Time passes while the ad runs, so the round may end or another may begin. The
                // question opens only if the same round is still in progress; otherwise the window
                // closes.
                int round = Quiz.CurrentRoundId;
                ADMgr.ShowInter(InterstitialCallPlace.TrivialDaily, () =>
                {
                    if (round == Quiz.CurrentRoundId && Quiz.CurrentStatus == TriviaStatus.InProgress)
                        Ask();
                    else
                        Close();
                });
                break;
            case TriviaStatus.InProgress:
                Ask();
                break;
            case TriviaStatus.CoolDown:
                UIManager.OpenUIAsync(CoolDownWindow);
                Close();
                break;
            case TriviaStatus.NotOpen:
                Close();
                break;
        }
    }

    /// <summary>Opens the question that is due.</summary>
    public void Ask()
    {
        // The callback of an ad can come when this window is already gone, and then no question
        // may open.
        if (!Gone)
            UIManager.OpenUIAsync(QuestionWindow, OpenType.Over, null, this);
    }

    protected override void WhenDestroyed()
    {
        Quiz.OnRoundRemainingTimeReduce -= OnRoundRemainingTimeReduce;
        Quiz.OnRoundEnd -= OfferToLeave;
        Quiz.OnIssueEnd -= OfferToLeave;
        // Brings back the banner that PlayJumpAnimation hides.
        ADMgr.ShowBanner();
        base.WhenDestroyed();
    }

    private void Init()
    {
        // Called by hand once, so that the countdown has a text before the first tick arrives.
        OnRoundRemainingTimeReduce(Quiz.RoundRemainingTime);
        rewardCoinsText.Text = $"{Quiz.TriviaRewardConfig.FinalRewardCoins:N0}";
        SetPlatforms();
        DisplayPlayerHeads();
        SetProgress(Step);
        SetRemainingPlayerCount(Quiz.RemainingPlayers);
        infoText.Text = $"Beat {TriviaSystem.MaxStep - Step} levels to complete the challenge!";
        failed.Active = mask.Active = false;
        // An unclaimed reward goes before the step: at step 3 the button says Claim after a right
        // answer, else Next, and at step 0 Start.
        nextButtonText.Text = Quiz.CurrentStatus is TriviaStatus.AnswerRight or TriviaStatus.Success ? "Claim" : Step > 0 ? "Next" : "Start";
    }

    private void SetPlatforms()
    {
        // At step 3, stones 1 and 2 are hidden and take no clicks, stone 3 has its reward only
        // while the status is AnswerRight, and stones 4 and up show theirs. Stone 0 stays in
        // sight.
        for (int i = 0; i < platforms.Count; i++)
        {
            // The reward of the step that was reached still lies there until it is claimed.
            bool taken = i == Step && Quiz.CurrentStatus != TriviaStatus.AnswerRight;
            platforms[i].Init(i, taken || (i > 0 && i < Step) ? null : Quiz.StepReward(i));
            if (i > 0 && i < Step)
                platforms[i].Hide();
            else
                platforms[i].OnClick += OnClickPlatform;
        }
        Here.Carry();
    }

    private void DisplayPlayerHeads()
    {
        // Rivals who are out stay in the quiz's list, so they are filtered out here.
        Here.SetFakeHeads(Quiz.GetFakePlayerInfos().FindAll(player => player.IsAlive));
        Here.SetSelfHead();
    }

    private void SetProgress(int progress) => progressText.Text = $"{progress}/{TriviaSystem.MaxStep}";

    private void SetRemainingPlayerCount(int count) => remainingPlayerCountText.Text = $"{count}/{Quiz.CurrentRoundInitialPlayerCount}";

    private void OnRoundRemainingTimeReduce(TimeSpan timeSpan) => countDownText.Text = $"Ends in {TimeUtil.FormatTimeSpan(timeSpan)}";

    private void OfferToLeave() => nextButtonText.Text = LeaveText;
}
