namespace Tovel.Game;

/// <summary>Reminds the player of a gift that waits, once a day and only if the player has asked for it.</summary>
public sealed class NotificationSystem : ISystem
{
    public const string TestNotification = "TestNotification", TriviaDaily = "TriviaDaily";

    private const string DayChannel = "4th Anniversary";
    private const int HighImportance = 4, SeriesDays = 28, GiftDays = 7, Hour = 18, TestSeconds = 30;

    /// <summary>The daily gifts' reminders. They are planned anew at each start.</summary>
    private readonly StringPrefData pushIdList = new("PlayerPushNotification", "");

    // The series of an event's sign-in is planned once, so it outlives the starts, and only the player's switch ends it.
    private readonly DatePrefData seriesStart = new("ReminderSeriesStart");
    private readonly StringPrefData seriesName = new("ReminderSeriesName", "Summer");
    private readonly StringArrayPrefData seriesIds = new("ReminderSeries");

    // The one that the player asked for, of an event that is to come.
    private readonly IntPrefData eventId = new("ReminderOfEvent");
    private readonly DatePrefData eventStart = new("ReminderOfEventStart");

    private static readonly HashSet<string> channels = [];

    public static INotifications? Service { get; set; }

    /// <summary>Whether a notification would reach the player.</summary>
    public bool IsOpen => Service is { Available: true };

    private static bool Wanted => Settings.Notification && Service != null;

    private List<int> PushIds => Json.TryRead(pushIdList.Value, out List<int>? ids) ? ids : [];

    /// <summary>Plans the reminders of an event's sign-in, one for each of its days.</summary>
    public static void ChristmasDaily(bool test, string season = "Summer") => AppEngine.GetSystem<NotificationSystem>().BeginSeries(test, season);

    [DevCommand("remind")]
    public static void SendImmediateNotification() =>
        Service?.Schedule(TestNotification, "Immediate Notification", "This is an immediate notification!", Clock.Now.AddSeconds(TestSeconds));

    /// <summary>For a feature that plans its reminders by itself. The answer is what <see cref="CancelNotification"/> asks for.</summary>
    public static int RegisterNotification(string channel, string title, string content, DateTime time)
    {
        if (channels.Add(channel))
            Service?.AddChannel(channel, "WordTovelChannel", "WordTovel", HighImportance);
        return Service?.Schedule(channel, title, content, time) ?? 0;
    }

    public static void CancelNotification(int notificationId) => Service?.Cancel(notificationId);

    /// <summary>A desktop asks nobody for permission.</summary>
    public static bool AreNotificationsEnabled() => true;

    public static bool CheckAndRequestNotificationPermission() => true;

    public override void InitSystem()
    {
        foreach (var channel in Enumerable.Range(0, SeriesDays).Select(day => $"{DayChannel}{day}").Prepend(TestNotification))
            Service?.AddChannel(channel, "WordTovelChannel", "WordTovel", HighImportance);
        SendNotification();
        base.InitSystem();
    }

    /// <summary>For the player's switch: nothing that is planned remains.</summary>
    public void CancelAll()
    {
        CancelGifts();
        CancelSeries();
        CancelEvent();
    }

    public void AddPushId(int[] id) => pushIdList.Value = Json.Write(PushIds.Concat(id));

    /// <summary>Plans the reminders of the gifts that the player has not taken yet, in place of those planned before.</summary>
    public void SendNotification()
    {
        CancelGifts();
        if (!Wanted)
            return;
        if (seriesIds.IntArray.Length == 0)
            PlanSeries();
        var gifts = AppEngine.GetSystem<PlayerSignSystem>();
        var now = Clock.Now;
        AddPushId([.. Enumerable.Range(0, GiftDays).Select(day => now.Date.AddDays(day).AddHours(Hour))
            .Where(time => time > now && ServerTime + (time - now) >= gifts.NextSignStartTime && !IsInSeries(time))
            .Select(time => Service!.Schedule(TestNotification, "Your daily gift is here", "It's wrapped, and waits for you.", time))]);
    }

    /// <summary>The event's gift of that day has been taken, so nobody needs to be reminded of it.</summary>
    public void SignedIn(DateTime day)
    {
        int index = (day.Date - seriesStart.Value.Date).Days;
        if (index >= 0 && index < seriesIds.IntArray.Length)
            Service?.Cancel(seriesIds.IntArray[index]);
    }

    public void CheckPlayerClickNotifi() { }

    public bool WillTellOf(DateTime start) => Wanted && eventId.Value > 0 && eventStart.Value == start;

    /// <summary>Reminds the player on the first evening of an event. To ask for that is to want reminders.</summary>
    public void TellOf(string name, DateTime start)
    {
        if (!IsOpen || WillTellOf(start))
            return;
        if (!Settings.Notification)
        {
            Settings.Notification.Value = true;
            SendNotification();
        }
        CancelEvent();
        eventStart.Value = start;
        eventId.Value = Service!.Schedule(TestNotification, $"{name} is open", "New tasks, new coins, and a frame that only its guests can win.", start.Date.AddHours(Hour));
    }

    private void BeginSeries(bool test, string season)
    {
        CancelSeries();
        seriesName.Value = season;
        seriesStart.Value = ServerTime.ToLocalTime().Date.AddHours(Hour).AddMinutes(test ? 1 : 0);
        if (Wanted)
            PlanSeries();
    }

    private void PlanSeries()
    {
        if (IsInSeries(Clock.Now))
        {
            seriesIds.IntArray = [.. Enumerable.Range(0, SeriesDays).Select(day => Service!.Schedule($"{DayChannel}{day}", $"🌞 Day {day + 1} {seriesName.Value} Sign-In!",
                "Log in now to claim today's rewards and get closer to the next box! 🎁", seriesStart.Value.AddDays(day)))];
        }
    }

    private bool IsInSeries(DateTime time) => time.Date >= seriesStart.Value.Date && time.Date < seriesStart.Value.Date.AddDays(SeriesDays);

    private void CancelGifts()
    {
        PushIds.ForEach(Cancel);
        pushIdList.Value = "[]";
    }

    private void CancelEvent()
    {
        if (eventId.Value > 0)
            Cancel(eventId.Value);
        eventId.Value = 0;
    }

    private void CancelSeries()
    {
        Array.ForEach(seriesIds.IntArray, Cancel);
        seriesIds.IntArray = [];
    }

    // One that the phone no longer knows must not keep the others planned.
    private static void Cancel(int id) => Log.Guard(() => Service?.Cancel(id));
}
