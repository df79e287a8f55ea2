/*
 * Shows the prize and the time left of a round that waits, and begins it on a tap. OnOpen hangs
 * ShowTime on the quiz's countdown and WhenDestroyed takes it off again; OnStartClick starts the
 * round, lets the spinner turn and hands over to the match window.
 */
using Framework;

namespace Trivia;

/// <summary>Invites to the round of the day.</summary>
public sealed class TriviaOpenDialog : TriviaWindow
{
    private const float TurnSeconds = 0.75f;
    private const int Turns = 2;

    public Label countDownText = null!, coinText = null!;
    public Button startButton = null!;
    public Node spinner = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        SoundMgr.PlayMusic(Music);
        coinText.Text = $"{Quiz.TriviaRewardConfig.FinalRewardCoins:N0}";
        spinner.Active = false;
        ShowTime(Quiz.RoundRemainingTime);
        Quiz.OnRoundRemainingTimeReduce += ShowTime;
        ReportMgr.TriviaDailyPanelPopUp();
    }

    public void OnStartClick()
    {
        if (!ResponseClick || spinner.Active)
            return;
        // The round counts as started before the spinner turns, 2 turns of 0.75 s each, so closing
        // the window meanwhile does not undo it.
        Quiz.StartRound();
        startButton.Node.Active = false;
        spinner.Active = true;
        spinner.TweenTurn(-360, TurnSeconds).Ease(Curve.Linear).Repeat(Turns).Then(() =>
        {
            if (!ResponseClick)
                return;
            UIManager.OpenUIAsync("TriviaMatchDialog.prefab");
            Close();
        });
    }

    protected override void WhenDestroyed()
    {
        Quiz.OnRoundRemainingTimeReduce -= ShowTime;
        base.WhenDestroyed();
    }

    private void ShowTime(TimeSpan left) => countDownText.Text = left > TimeSpan.Zero ? TimeUtil.FormatTimeSpan(left) : "0s";
}
