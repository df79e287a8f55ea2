namespace Tovel.Game;

/// <summary>A month of the calendar: its stars, its days and its reward stages.</summary>
public sealed class DailyChallengeItem : Component
{
    private const int DaysAWeek = 7;

    /// <summary>Holds a node for each day, and blanks before the first.</summary>
    public Grid dayItemParent = null!;

    public Label monthStars = null!;

    /// <summary>From the first stage to the last.</summary>
    public NewDailyRewardItem[] rewardItem = [];

    public Template DayTemplate = null!;

    private readonly List<DayItem> dayItemList = [];
    private int stars, shownStars;
    private string key = "";

    /// <summary>The day that is lit, and played at a press of the main button: the one that was tapped last, or else today.</summary>
    public DayItem? Chosen { get; private set; }

    /// <summary>The day that was played last, once it is won.</summary>
    public DayItem? Won => dayItemList.Find(day => day.Key == AppEngine.GetSystem<NewDailySystem>().stampStr && day.State == DayItemState.Complete);

    private static NewDailyData Data => Player.NewDailyData.Value;

    public void Init(int year, int month)
    {
        key = $"{year}{month:00}";
        SyncMonData(0);
        ShowDays(new(year, month, 1));
        var stages = AppEngine.GetSystem<NewDailySystem>().GetMonth(year, month);
        foreach (var (index, item) in rewardItem.Index())
            item.Init(index + 1, stages, stars, key);
    }

    public void SyncMonData(int diff)
    {
        if (!Data.monthStarsCount.TryGetValue(key, out stars))
            Data.MonthStarsAdd(key, 0);
        Write(stars + diff);
    }

    public void SyncDays(int diff)
    {
        foreach (var item in rewardItem)
            item.SyncMonData(diff);
    }

    /// <summary>Runs the counter and the stages up to what the month has by now.</summary>
    public void ProgressValue()
    {
        foreach (var item in rewardItem)
            item.ProgressValue(Data.monthStarsCount[key]);
        Tween.Count(Node, shownStars, Data.monthStarsCount[key], 1, Write);
    }

    /// <summary>Another day may have been chosen.</summary>
    public void RefreshDays()
    {
        dayItemList.ForEach(day => day.EstimateState());
        var open = dayItemList.FindAll(day => day.State == DayItemState.Uncomplete);
        Chosen = open.Find(day => day.Key == AppEngine.GetSystem<NewDailySystem>().stampStr) ?? open.Find(day => day.IsToday);
        dayItemList.ForEach(day => day.StateObject(day == Chosen ? DayItemState.Current : day.State));
    }

    private void ShowDays(DateTime first)
    {
        int blanks = (int)first.DayOfWeek, days = DateTime.DaysInMonth(first.Year, first.Month);
        int weeks = (blanks + days + DaysAWeek - 1) / DaysAWeek;
        var grid = dayItemParent.Node;
        dayItemParent.Cell = new(dayItemParent.Cell.X, grid.Height / Math.Max(weeks, 5) - dayItemParent.Gap.Y);
        while (grid.Children.Count < blanks + days)
            DayTemplate.Make(grid);
        dayItemList.Clear();
        foreach (var (place, node) in grid.Children.ToList().Index())
        {
            var item = node.Get<DayItem>()!;
            int day = place - blanks + 1;
            bool used = day >= 1 && day <= days;
            node.Active = place < weeks * DaysAWeek;
            node.Alpha = used ? 1 : 0;
            node.TakesTouches = used;
            if (!used)
                continue;
            dayItemList.Add(item);
            item.Init(this, first.AddDays(day - 1));
        }
        Layout.Now(grid);
        RefreshDays();
    }

    private void Write(int count)
    {
        shownStars = count;
        monthStars.Text = $"{count}";
    }
}
