using System.Globalization;

namespace Tovel.Game;

/// <summary>The month of the daily topics: its stars fly into four steps, each of which has its reward.</summary>
public sealed class DailyChallengeEventDialog : UIWindowBase, IDailyWinWindow
{
    private const float FlightSeconds = 2;

    public Label TodayDayText = null!, monthText = null!, starsText = null!;

    /// <summary>How long it takes until the next puzzle, while today's is won.</summary>
    public Label nextText = null!;

    /// <summary>The stars that the month needs up to the end of each step.</summary>
    public Label[] progressText = [];

    public DailyRewardItem[] dailyrewardItems = [];
    public Node GuideGameObject = null!;
    public Node PlayButton = null!, CompleteButton = null!;
    public Animator flyStarAnim = null!;

    private bool canClosePanel = true;
    private int lastStar;
    private string day = "";

    public override bool IsShowBanner => false;

    private static DailySystem Daily => AppEngine.GetSystem<DailySystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        ShowMonth();
    }

    public override void OnClose()
    {
        base.OnClose();
        Player.Stars.ResetLastValue();
    }

    public override void CloseByBackPress() => ClickBack();

    public void ShowWin() => DoFlyAnimator();

    /// <summary>Lets the stars fly that this window has not shown yet, one after the other.</summary>
    public void DoFlyAnimator() => StartRoutine(FlyStars());

    /// <summary>A star lands.</summary>
    public void StarDown() => PlaySound("Daily_addpower.wav");

    /// <summary>Explains the stars once, after the first of them.</summary>
    public void CheckGuide()
    {
        GuideGameObject.Active = DataManager.ProcessData.showDailyGuide;
        DataManager.ProcessData.showDailyGuide = false;
    }

    public void ClickPlay()
    {
        if (Player.ToadyFinished.Value)
            UIManager.ShowMessage("Today Finished!", 1.2f, ToastPositionEnum.middle);
        else
            OneMoreTime();
    }

    public void OneMoreTime()
    {
        if (!ResponseClick)
            return;
        if (Daily.GetDailyLevel().Count > 0)
        {
            Close();
            Daily.PlayDailyGame();
            return;
        }
        // Midnight has passed, and the wheel has not shown the new topics yet. Who waits for this window now waits for that one.
        var waiting = m_CloseCallback;
        m_CloseCallback = null;
        Close();
        UIManager.OpenUIAsync(DailyChallengeWindow.Template, OpenType.Stack, waiting);
    }

    public void ClickBack()
    {
        if (!canClosePanel || !ResponseClick)
            return;
        foreach (var step in dailyrewardItems)
            step.petContent.Active = false;
        Close();
    }

    // Midnight may pass while the window is open, and a month with it.
    protected override void WhenStepped(float seconds)
    {
        var now = ServerTime;
        if (day != "" && now.Date > DateTime.ParseExact(day, "yyyy-MM-dd", CultureInfo.InvariantCulture))
            Daily.CheckDailyInfo();
        if (day != Player.TodayKey.Value)
            ShowMonth();
        nextText.Text = $"New topics in {new CountDownTime((int)(now.Date.AddDays(1) - now).TotalSeconds).ToHourString()}";
    }

    private void ShowMonth()
    {
        var now = ServerTime;
        day = Player.TodayKey.Value;
        lastStar = Player.Stars.LastValue;
        TodayDayText.Text = $"{now.Day}";
        monthText.Text = CommUtil.GetMonthName(now.Month).ToUpperInvariant();
        starsText.Text = $"{lastStar}";
        int sum = 0;
        if (Daily.MonthRewards is { } month)
        {
            foreach (var (index, step) in dailyrewardItems.Index())
            {
                step.Init(this, month.coins[index], month.stars[index], int.Parse(month.pets[index]), index, month.data);
                progressText[index].Text = $"{sum += month.stars[index]}";
            }
        }
        CreateUI();
        PlayButton.Active = !Player.ToadyFinished.Value;
        CompleteButton.Active = nextText.Node.Active = Player.ToadyFinished.Value;
    }

    /// <summary>Hands the stars that were shown before to the steps, in their order. The one after a full step is shown as begun.</summary>
    private void CreateUI()
    {
        int left = lastStar;
        bool beginsNext = left == 0;
        foreach (var step in dailyrewardItems)
        {
            if (left >= step.MaxStars)
            {
                step.SetStars(step.MaxStars);
                beginsNext |= left == step.MaxStars;
                left -= step.MaxStars;
            }
            else if (left > 0 || beginsNext)
            {
                step.SetStars(left);
                left = 0;
                beginsNext = false;
            }
        }
    }

    private IEnumerator FlyStars()
    {
        yield return Wait.Seconds(0.5f);
        int fresh = Player.Stars.Value - lastStar;
        if (fresh <= 0)
            yield break;
        canClosePanel = false;
        After(FlightSeconds, () => canClosePanel = true);
        for (; fresh > 0; fresh--)
        {
            if (Array.Find(dailyrewardItems, step => step.NeedsStars) is not { } step)
                continue;
            flyStarAnim.Play("D1");
            flyStarAnim.Node.LayoutPosition = starsText.Node.LayoutPosition;
            flyStarAnim.Node.TweenArc(step.progressImage.NextPlace, 260, FlightSeconds).Ease(Curve.InOutQuad);
            PlaySound("ui_ding.wav");
            yield return Wait.Seconds(FlightSeconds);
            PlaySound("ui_ding.wav");
            yield return step.AddStars();
            starsText.Text = $"{Player.Stars.Value}";
            yield return Wait.Seconds(0.4f);
        }
        Player.Stars.ResetLastValue();
        CheckGuide();
    }
}
