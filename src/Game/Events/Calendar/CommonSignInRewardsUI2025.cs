/*
 * Shows the calendar week by week and keeps its progress bar and boxes. Refresh decides which week
 * is current and deals its dates and rows to the cells; it runs on opening, on the daily refresh
 * event and when the date changes while the window is shown. A claim comes back in two steps: the
 * cell's event redraws the days at once, and AddProcess moves the bar after the gift window has
 * closed. The week number, its start and the number of signed days live in ChristmasSystem, not in
 * the window.
 */
using Framework;
using Tovel.Game;
using static Tovel.Game.MarketingActivityControl;

namespace Game;

/// <summary>
/// The calendar of a seasonal event, a week at a time. The next week begins when all days of this one are taken, and its last has passed.
/// </summary>
public sealed class CommonSignInRewardsUI2025 : EventWindow
{
    public const string Window = "SummerSignInRewardsUI2025.prefab";

    private const int WeekDays = 7, Weeks = 4;
    private const float StepSeconds = 0.6f;

    public CommonSignInRewardItem2025[] m_rewardItemList = [];
    public DailyRewardBox[] RewardBoxes = [];
    public Slider slider = null!;
    public Label title = null!, progressText = null!, weekText = null!, claimText = null!;
    public CountDownTimer CountDownTimer = null!;
    public Animator notice = null!;

    private DateTime shownDay;
    private bool blocking;

    private static ChristmasSystem m_system => SystemManager.ChristmasSystem;

    private static int SignDays => ChristmasSystem.SignDays.Value;

    /// <summary>
    /// Reads the statuses that the cells stored at their last refresh, so it is right only after
    /// SetRewardItems; null means that no shown day can be claimed as today's.
    /// </summary>
    private CommonSignInRewardItem2025? Today => m_rewardItemList.FirstOrDefault(day => day.m_curStatus == SignInRewardStatus.Current);

    public static void Show(UISimpleCallBack? closed = null)
    {
        UIManager.OpenUIAsync(Window, OpenType.Stack, closed);
        SoundMgr.PlayMusic(ActivityBgm);
    }

    /// <summary>Opens by itself once a day, until all days are taken; the two that can be made up are counted from then on.</summary>
    public static bool TryOpen(UISimpleCallBack? closed = null)
    {
        if (!IsSystemOpenAndLevelReady(MarketingRelativeSystem.SignIn) || ChristmasSystem.LastSignDay.Value.Date == DateMgr.Now.Date
            || SignDays >= ChristmasSystem.TotalDays)
            return false;
        // Stamped on opening, before any gift is taken, so a second call on the same day returns
        // false even if the player claimed nothing.
        ChristmasSystem.LastSignDay.Value = DateMgr.Now;
        DataMgr.localData.SupplementarySignCount.Value = 0;
        Show(closed);
        return true;
    }

    public override void OnOpen()
    {
        base.OnOpen();
        ChristmasSystem.NoteFirstDay();
        EventDispatcher.AddEventListener(GlobalEvents.RefreshChristmasDaily, Refresh);
        title.Text = EventLooks.Current.Short + " calendar";
        SetProcessReward();
        CountDownTimer.SetTimer(EndTimeStamp);
        Refresh();
    }

    public void Refresh()
    {
        // Noted on every refresh, so that WhenStepped refreshes once after midnight and not at
        // each step.
        shownDay = DateMgr.Now.Date;
        var (begun, start) = (ChristmasSystem.CircleIndex, ChristmasSystem.CircleDate);
        // In week 1, begun on 1 June, the seventh signature gives 7 == 1 * 7. On 5 June the week
        // is done but stays; from 8 June on, 7 days have passed and week 2 begins. With only 6
        // signed, week 1 stays however late it is.
        bool weekDone = SignDays == begun.Value * WeekDays;
        if (weekDone && begun.Value < Weeks && (shownDay - start.Value.Date).Days >= WeekDays)
        {
            begun.Value++;
            // The new week starts on the day it is dealt, not seven days after the old start, so a
            // player who returns late misses none of its days.
            start.Value = shownDay;
            weekDone = false;
        }
        SetRewardItems();
        claimText.Text = Today == null ? "CLOSE" : "CLAIM";
        // Still true only if the week is done and the next has not begun.
        if (weekDone && SignDays < ChristmasSystem.TotalDays)
            notice.Play("down");
    }

    /// <summary>The main button takes today's gift, and then leads home.</summary>
    public void ClaimToday()
    {
        if (Today is { } today)
            today.OnClickCommon();
        else
            CloseByBackPress();
    }

    /// <summary>A gift has been taken and seen: the bar goes on by a day, and may reach a box.</summary>
    public void AddProcess() => StartRoutine(Advance());

    protected override void WhenStepped(float seconds)
    {
        base.WhenStepped(seconds);
        if (shownDay != DateMgr.Now.Date)
            Refresh();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Block(false);
    }

    protected override void WhenDestroyed()
    {
        Block(false);
        EventDispatcher.RemoveEventListener(GlobalEvents.RefreshChristmasDaily, Refresh);
    }

    private void SetProcessReward()
    {
        // Boxes and rows are paired by position, and Advance relies on the same pairing.
        foreach (var (box, row) in RewardBoxes.Zip(m_system.SignInProgressConfigs))
            box.Init(ChristmasSystem.GiftOf(row), opened: SignDays >= row.Day);
        SetProcess();
    }

    private void SetProcess()
    {
        slider.Value = (float)SignDays / ChristmasSystem.TotalDays;
        progressText.Text = $"{SignDays}/{ChristmasSystem.TotalDays}";
    }

    private void SetRewardItems()
    {
        // The saved week counts from 1, the rows from 0; a saved 0 also shows the first week.
        int week = Math.Clamp(ChristmasSystem.CircleIndex.Value - 1, 0, Weeks - 1);
        weekText.Text = $"Week {week + 1}";
        var rows = m_system.SignIn7DayConfigs;
        foreach (var (i, day) in m_rewardItemList.Index())
        {
            // In the second week the third cell takes row 1 * 7 + 2 = 9. A shorter table repeats
            // its last row, but it needs at least one.
            var row = rows[Math.Min(week * WeekDays + i, rows.Count - 1)];
            day.InitReward(i + 1, ChristmasSystem.CircleDate.Value.AddDays(i), row, this);
        }
    }

    private IEnumerator Advance()
    {
        Block(true);
        // Refresh leaves the slider alone, so it still stands at the old value here, while
        // SignDays already includes the new day.
        yield return Tween.Value(Node, slider.Value, (float)SignDays / ChristmasSystem.TotalDays, StepSeconds, value => slider.Value = value);
        SetProcess();
        yield return Wait.Seconds(0.3f);
        int box = m_system.SignInProgressConfigs.FindIndex(row => row.Day == SignDays);
        if (box >= 0 && box < RewardBoxes.Length)
        {
            RewardBoxes[box].Open();
            PlaySound("subBoxOpen.wav");
            yield return Wait.Seconds(1.3f);
            RewardBoxes[box].GetReward();
        }
        Block(false);
    }

    // The window may be taken away at any moment, and must not leave the screen dead.
    private void Block(bool on)
    {
        // Passes on changes only, so disabling and then destroying the window releases the screen
        // once.
        if (on == blocking)
            return;
        blocking = on;
        UIManager.BlockUI(on);
    }
}
