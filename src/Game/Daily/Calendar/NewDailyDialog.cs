/*
 * Shows one month through dailyChallengeItem and moves between months with two arrows. Opening,
 * showing and stepping all lead to SetMonthTo, which redraws title, arrows, days and main button
 * from the static year and month. After a win, ShowWin runs DoAnimator, which sets the display
 * back by one star and lets it catch up while the buttons are locked.
 */
namespace Tovel.Game;

/// <summary>The calendar of daily crosswords, a month at a time. A month stays chosen until the game is closed.</summary>
public sealed class NewDailyDialog : UIWindowBase, IDailyWinWindow
{
    private const float StarRise = 48, StarRest = 0.5f, StarFlight = 0.5f, CountAfter = 1.2f, ShowSeconds = 2;

    /// <summary>The calendar begins in this month.</summary>
    private static readonly DateTime First = new(2021, 8, 1);

    /// <summary>
    /// Static, so it outlives the window object; opening without a callback keeps the one that is
    /// still waiting.
    /// </summary>
    private static Action? closeCallback;
    private static int startMonth, startYear;

    /// <summary>The star that flies from the won day to the month's counter.</summary>
    public Node starAniPos = null!, starEndPos = null!;

    public Label yearTitle = null!;
    public DailyChallengeItem dailyChallengeItem = null!;
    public Button leftButton = null!, rightButton = null!, closeButton = null!, playButton = null!;

    public override bool IsShowBanner => false;

    private static DateTime Month => new(startYear, startMonth, 1);

    public override void OnOpen()
    {
        base.OnOpen();
        if (objs is [Action closed])
            closeCallback = closed;
        SetCurMonth();
        AppEngine.SAdManager.HideBanner(true);
    }

    public override void OnShow()
    {
        base.OnShow();
        SetCurMonth();
    }

    public override void Close()
    {
        if (!ResponseClick)
            return;
        base.Close();
        // Cleared before the call, so the callback runs once, and a new one set while it runs is
        // not wiped out.
        var closed = closeCallback;
        closeCallback = null;
        closed?.Invoke();
    }

    public void SetCurMonth() => SetMonthTo(startYear, startMonth);

    public void SetMonthTo(int year, int month)
    {
        (startYear, startMonth) = (year, month);
        leftButton.Node.Active = Month > First;
        rightButton.Node.Active = !IsNow();
        yearTitle.Text = $"{CommUtil.GetAbbreviatedMonthName(month)} {year}";
        dailyChallengeItem.Init(year, month);
        // Comes after Init, which decides the chosen day; without one the button is hidden.
        ShowPlayButton();
    }

    public void Next() => Step(1);

    public void Last() => Step(-1);

    public bool IsNow() => (startYear, startMonth) == (ServerTime.Year, ServerTime.Month);

    /// <summary>The main button plays the day that is lit.</summary>
    public void Play() => dailyChallengeItem.Chosen?.ClickDay();

    public void ShowPlayButton() => playButton.Node.Active = dailyChallengeItem.Chosen != null;

    void IDailyWinWindow.ShowWin() => DoAnimator();

    /// <summary>The star of the day that was just won flies to its month, where it may fill a stage.</summary>
    public void DoAnimator()
    {
        // Nothing is played unless the day played last belongs to the month on screen and is
        // complete.
        if (dailyChallengeItem.Won is not { } day)
            return;
        SetButtonState(false);
        // The win is already counted in the data. With 7 stars stored, the counter and stages go
        // back to 6 here, and ProgressValue later runs them up to 7.
        dailyChallengeItem.SyncMonData(-1);
        dailyChallengeItem.SyncDays(-1);
        starAniPos.LayoutPosition = day.Node.LayoutBox.Middle + new System.Numerics.Vector2(0, StarRise);
        starAniPos.Active = true;
        starAniPos.SetScale(1);
        anim?.Play("D1");
        PlaySound("getcoin.wav");
        After(StarRest, () =>
        {
            starAniPos.TweenArc(starEndPos.LayoutBox.Middle, 160, StarFlight).Ease(Curve.InOutQuad).Then(() => starAniPos.Active = false);
        });
        // The star rests 0.5 seconds and flies 0.5, so it has landed when the count starts at 1.2.
        After(CountAfter, dailyChallengeItem.ProgressValue);
        After(ShowSeconds, () => SetButtonState(true));
    }

    public void SetButtonState(bool interactive) =>
        leftButton.Interactive = rightButton.Interactive = closeButton.Interactive = playButton.Interactive = interactive;

    protected override void WhenCreated()
    {
        // Year 0 means that no month was chosen yet. It must be replaced before Month is read,
        // because DateTime refuses a year 0.
        if (startYear == 0)
            (startYear, startMonth) = (ServerTime.Year, ServerTime.Month);
    }

    private void Step(int months)
    {
        var month = Month.AddMonths(months);
        // Month starts are compared, so the current month passes from its first moment and the
        // next one does not. SetMonthTo has no such check itself.
        if (month >= First && month <= ServerTime)
            SetMonthTo(month.Year, month.Month);
    }
}
