/*
 * Shows one date and turns a tap into a game or an unlock window. The state itself lives in the
 * player's data under Key; this component only corrects it in EstimateState and draws what the
 * month hands to StateObject. Init must run first, since it sets the key, the date and the month
 * that the other methods use.
 */
namespace Tovel.Game;

/// <summary>A day of the calendar. A tap plays it, or asks for its price.</summary>
public sealed class DayItem : Component
{
    private const float ClickSeconds = 0.8f;

    public Label dayText = null!;
    public Node todayTag = null!;
    public Animator ani = null!;

    private DailyChallengeItem month = null!;
    private DateTime time;
    private bool canClick = true;

    /// <summary>The day as "yyyyMMdd".</summary>
    public string Key { get; private set; } = "";

    public DayItemState State => Data.GetDayState(Key);

    public bool IsToday => time == ServerTime.Date;

    private static NewDailyData Data => Player.NewDailyData.Value;
    private static NewDailySystem Calendar => AppEngine.GetSystem<NewDailySystem>();

    public void Init(DailyChallengeItem month, DateTime day)
    {
        (this.month, time, Key) = (month, day, Calendar.TimeToString(day));
        dayText.Text = $"{day.Day}";
        todayTag.Active = IsToday;
        // Today is only the default: a day already chosen stays chosen when a month is drawn
        // again.
        if (Calendar.stampStr == "" && IsToday)
            Calendar.stampStr = Key;
    }

    /// <summary>A day that was seen on its own date stays free to play; one that was missed has its price.</summary>
    public void EstimateState()
    {
        var state = State;
        // The date is a midnight, so today is never later than the server's time. A day still
        // stored as Future becomes Uncomplete on its own date, but NotUnlock if first checked
        // afterwards. Current serves for drawing and is stored as Uncomplete.
        var now = time > ServerTime ? DayItemState.Future : state switch
        {
            DayItemState.Future or DayItemState.NotUnlock => IsToday ? DayItemState.Uncomplete : DayItemState.NotUnlock,
            DayItemState.Current => DayItemState.Uncomplete,
            _ => state,
        };
        if (now != state)
            Data.SetDayState(Key, now);
    }

    public void StateObject(DayItemState state) => ani.Play(state switch
    {
        DayItemState.Uncomplete => "uncomplete",
        DayItemState.Complete => "complete",
        DayItemState.Current => "current",
        DayItemState.Future => "future",
        _ => "locked",
    });

    public void ClickDay()
    {
        if (!canClick)
            return;
        canClick = false;
        // Further taps are ignored for 0.8 seconds, even after a tap on a complete or future day
        // that does nothing.
        After(ClickSeconds, () => canClick = true);
        var state = State;
        if (state is DayItemState.Complete or DayItemState.Future)
            return;

        PlaySound("btn_normal.wav");
        // Must be set before RefreshDays, which lights the open day whose key equals this stamp.
        Calendar.stampStr = Key;
        month.RefreshDays();
        if (state == DayItemState.NotUnlock)
        {
            UIManager.OpenUIAsync("DailyUnLockDialog.prefab", OpenType.Over, null, Key);
            return;
        }
        Calendar.ReportChoice();
        Calendar.Play(Key, paid: false);
    }
}
