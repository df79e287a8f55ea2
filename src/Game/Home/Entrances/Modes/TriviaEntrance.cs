/*
 * Shows whether the daily quiz is open, what state it is in and how much time is left. Init
 * subscribes to the quiz and WhenDestroyed takes the same five handlers back, so updates arrive on
 * other tabs, too. Starts and ends of issues and rounds go through Refresh, which sets visibility,
 * animation and text; the two time events change just the text.
 */
using Framework;
using Trivia;

namespace Tovel.Game;

/// <summary>The entrance to the daily quiz, with the time that is left.</summary>
public sealed class TriviaEntrance : BaseEntranceBtn
{
    public Label timeText = null!;

    /// <summary>Marks that a round waits, or rests until the next one.</summary>
    public Animator animator = null!;

    private static TriviaSystem Quiz => SystemMgr.TriviaSystem;

    private EntrancePlace Place => Node.Get<EntrancePlace>()!;

    public override void Init(HomeRoot root)
    {
        base.Init(root);
        Quiz.OnCoolDownTimeReduce += ShowTime;
        Quiz.OnRoundRemainingTimeReduce += ShowTime;
        Quiz.OnNewIssueStart += Refresh;
        Quiz.OnIssueEnd += Refresh;
        Quiz.OnRoundEnd += Refresh;
    }

    public override void OnEnter()
    {
        // Comes before Refresh, which reads the quiz's status.
        Quiz.CheckStatus();
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        if (Gone)
            return;
        // Until its level it stands at home as something to look forward to.
        if (Place.Locked)
        {
            // Returning here leaves the visibility alone, so a closed quiz does not hide an
            // entrance that is still locked.
            timeText.Text = $"Level {Place.opensAtLevel}";
            return;
        }
        Node.Active = Quiz.IsOpen;
        if (!Quiz.IsOpen)
            return;
        animator.Play(Quiz.CurrentStatus == TriviaStatus.CoolDown ? "default" : "TriviaLogo_Idle");
        // Fills the label at once; the next of either time event writes over it.
        ShowTime(Quiz.RoundRemainingTime);
    }

    public void OnClick()
    {
        // NotOpen gives no window, so the tap does nothing. A status not named here leads to the
        // quiz itself.
        string? window = Quiz.CurrentStatus switch
        {
            TriviaStatus.NotOpen => null,
            TriviaStatus.NoLevel => "TriviaNoLevelDialog.prefab",
            TriviaStatus.ReadyToStart => "TriviaOpenDialog.prefab",
            TriviaStatus.CoolDown => TriviaDialog.CoolDownWindow,
            _ => "TriviaDialog.prefab",
        };
        if (window != null)
            root.OpenFeature(window);
    }

    protected override void WhenDestroyed()
    {
        Quiz.OnCoolDownTimeReduce -= ShowTime;
        Quiz.OnRoundRemainingTimeReduce -= ShowTime;
        Quiz.OnNewIssueStart -= Refresh;
        Quiz.OnIssueEnd -= Refresh;
        Quiz.OnRoundEnd -= Refresh;
    }

    private void ShowTime(TimeSpan left)
    {
        // Time events also arrive below the level, and would otherwise replace the level text that
        // Refresh wrote.
        if (!Place.Locked)
            timeText.Text = TimeUtil.FormatTimeSpan(left);
    }
}
