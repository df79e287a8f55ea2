namespace Tovel.Game;

/// <summary>The player's calendar of daily crosswords: days, stars and rewards by month.</summary>
public sealed class NewDailyData : BaseSyncHandData
{
    private const int Stages = 5;

    public Dictionary<string, int> monthStarsCount = [];
    public Dictionary<string, DayItemState> dayState = [];
    public Dictionary<string, List<DailyRewardStatus>> monthRewardState = [];

    public DayItemState GetDayState(string time)
    {
        if (!dayState.ContainsKey(time))
            SetDayState(time, DayItemState.NotUnlock);
        return dayState[time];
    }

    public void SetDayState(string time, DayItemState state)
    {
        dayState[time] = state;
        OnDataChange();
    }

    public void MonthStarsAdd(string mon, int star)
    {
        monthStarsCount[mon] = monthStarsCount.GetValueOrDefault(mon) + star;
        OnDataChange();
    }

    /// <summary>The state of a stage, counted from 1; a month that is new starts with <paramref name="state"/> there.</summary>
    public DailyRewardStatus GetMonthRewardState(string time, int index, DailyRewardStatus state)
    {
        if (monthRewardState.TryAdd(time, [.. Enumerable.Repeat(DailyRewardStatus.Collecting, Stages)]))
            SetMonthRewardState(time, index, state);
        return monthRewardState[time][index - 1];
    }

    public void SetMonthRewardState(string time, int index, DailyRewardStatus state)
    {
        monthRewardState[time][index - 1] = state;
        OnDataChange();
    }

    public void ClearAll()
    {
        ClearMonthStartData();
        ClearDayState();
        ClearMonthRewardState();
    }

    public void ClearMonthStartData() => monthStarsCount.Clear();

    public void ClearDayState() => dayState.Clear();

    public void ClearMonthRewardState() => monthRewardState.Clear();
}

/// <summary>How a day stands in the calendar; stored by number.</summary>
public enum DayItemState
{
    Uncomplete,
    Complete,
    Current,
    Future,
    NotUnlock,
}

/// <summary>A month's reward stage: reached, not reached, or claimed; stored by number.</summary>
public enum DailyRewardStatus
{
    Receive,
    Collecting,
    Finish,
}
