using Framework;

namespace Trivia;

/// <summary>The round of the day is over: when does the next one begin?</summary>
public sealed class TriviaCoolDownDialog : TriviaWindow
{
    public Label countDownText = null!;

    /// <summary>Asks to be reminded, where the system wants to be asked.</summary>
    public Node notify = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        ShowTime(Quiz.CoolDownRemainingTime);
        Quiz.OnCoolDownTimeReduce += ShowTime;
        ShowNotify();
    }

    public void OnNotifyClick() => NotificationSystem.CheckAndRequestNotificationPermission();

    protected override void WhenAppFocused(bool focused)
    {
        if (focused)
            ShowNotify();
    }

    protected override void WhenDestroyed()
    {
        Quiz.OnCoolDownTimeReduce -= ShowTime;
        base.WhenDestroyed();
    }

    private void ShowNotify() => notify.Active = !NotificationSystem.AreNotificationsEnabled();

    private void ShowTime(TimeSpan left) => countDownText.Text = left > TimeSpan.Zero ? TimeUtil.FormatTimeSpan(left) : "0s";
}
