namespace Tovel.Services;

/// <summary>
/// Keeps the planned reminders, and shows each at its time unless the player is in the game just then. No desktop wakes a game that is
/// closed, so what fell due meanwhile is dropped.
/// </summary>
public sealed class LocalNotifications : INotifications
{
    private const string Service = "notifications", PlannedKey = "phone.reminders";

    private static double lookedAt;

    /// <summary>One planned reminder.</summary>
    public sealed record Reminder(int Id, DateTime Time, string Title, string Text);

    /// <summary>Puts a title and a text on the desktop; null where that has no place for them. Without a desktop, the report log tells of them.</summary>
    public static Action<string, string>? Show { get; set; } = (_, _) => { };

    public bool Available => Show != null && Outside.ConductOf(Service).Refusal is null;

    private static List<Reminder> All
    {
        get => Json.TryRead(Store.GetText(PlannedKey), out List<Reminder>? kept) ? kept : [];
        set => Store.SetText(PlannedKey, Json.Write(value));
    }

    public static void Open()
    {
        NotificationSystem.Service = new LocalNotifications();
        TakeDue();
        Stage.FrameEnded += () =>
        {
            if (Clock.RealTime - lookedAt < 1) return;
            lookedAt = Clock.RealTime;
            if (Stage.Focused) TakeDue();
            else ShowDue();
        };
        Stage.PauseChanged += _ => ShowDue();
    }

    /// <summary>The planned reminders, the next first.</summary>
    [DevCommand("reminders")]
    public static List<Reminder> List() => [.. All.OrderBy(one => one.Time)];

    /// <summary>Shows what is due. The window calls it while no frames pass.</summary>
    public static void ShowDue()
    {
        foreach (var due in TakeDue())
        {
            ReportLog.Write(Service, due.Title, due.Text);
            Log.Guard(() => Show?.Invoke(due.Title, due.Text));
        }
    }

    public void AddChannel(string id, string name, string description, int importance) { }

    public int Schedule(string channel, string title, string text, DateTime time)
    {
        var all = All;
        int id = all.Select(one => one.Id).Append(0).Max() + 1;
        All = [.. all, new(id, time, title, text)];
        return id;
    }

    public void Cancel(int id) => All = All.FindAll(one => one.Id != id);

    private static List<Reminder> TakeDue()
    {
        var all = All;
        var due = all.FindAll(one => one.Time <= Clock.Now);
        if (due.Count > 0) All = all.FindAll(one => !due.Contains(one));
        return due;
    }
}
