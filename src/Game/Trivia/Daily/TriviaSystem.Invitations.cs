/*
 * Decides when to invite the player and keeps up to 30 reminders for coming days of the show.
 * PopUp and ShowGuide open the start window; StartNewIssue plans the reminders through
 * RegisterCurrentIssueNotifications, CheckNotification brings them up to date later and
 * OnCompleteRound cancels the one of its day. The stored dictionary maps the day's id to the
 * notification's id, and PlanReminders saves it after adding.
 */
using Framework;

namespace Trivia;

// How the player hears of a round: by a window at home, and by a reminder in the evening.
public sealed partial class TriviaSystem
{
    private const string StartWindow = "TriviaOpenDialog.prefab";
    private const int MaxNotificationsRegisterCount = 30;
    private const double ReminderHour = 18.5;

    /// <summary>Whether a round waits, and the last invitation was long ago.</summary>
    public bool CanPopup() =>
        (DateMgr.UtcNow - save.LastPopupTime.Value).TotalMinutes > TriviaConfig.PopupCd && CurrentStatus == TriviaStatus.ReadyToStart;

    public void PopUp()
    {
        save.LastPopupTime.Value = DateMgr.UtcNow;
        UIManager.OpenUIAsync(StartWindow);
    }

    public bool CanShowGuide()
    {
        // A player who has just reached the opening level gets the show now, without waiting for
        // the next status check.
        if (CurrentStatus == TriviaStatus.NotOpen && Player.ClassicLevel.Value == OpenLevel)
            CheckStatus();
        return CurrentStatus == TriviaStatus.ReadyToStart && !save.HasShowGuide.Value;
    }

    public void ShowGuide()
    {
        save.HasShowGuide.Value = true;
        PopUp();
    }

    private static DateTime GetNotificationTime(DateTime date) => date.Date.AddHours(ReminderHour);

    /// <summary>
    /// Add throws on a day that is already planned, so PlanReminders looks first; it also saves,
    /// which this does not.
    /// </summary>
    private void RegisterNotification(DateTime date) => save.Notifications.Value.Add(GetLevelId(date), NotificationSystem.RegisterNotification(
        NotificationSystem.TriviaDaily, "Daily Trivia Time!", "Free rewards await! Log in now for your daily trivia challenge.", GetNotificationTime(date)));

    private void CancelNotification(int levelId)
    {
        if (!save.Notifications.Value.Remove(levelId, out int id))
            return;
        NotificationSystem.CancelNotification(id);
        save.Notifications.Save();
    }

    private void RegisterCurrentIssueNotifications(DateTime endDate, DateTime now)
    {
        save.ClearNotifications();
        PlanReminders(now, endDate, now);
    }

    /// <summary>Puts the reminders right after a start, or when the player has turned them on or off.</summary>
    private void CheckNotification()
    {
        var now = DateMgr.Now;
        if (!Settings.Notification || !IsOpen)
        {
            save.ClearNotifications();
            return;
        }
        if (now.Date < CurrentIssueStartDate.Date || now.Date > CurrentIssueEndDate.Date)
            return;
        int today = GetLevelId(now);
        // Reminders that have passed are dropped, today's from 18:30 on, or they would count
        // towards the 30. The list is a copy, since CancelNotification removes from the
        // dictionary.
        foreach (int day in save.Notifications.Value.Keys.Where(day => day < today || (day == today && now >= GetNotificationTime(now))).ToList())
            CancelNotification(day);
        PlanReminders(CurrentIssueStartDate, CurrentIssueEndDate, now);
    }

    private void PlanReminders(DateTime from, DateTime to, DateTime now)
    {
        if (!Settings.Notification)
            return;
        var planned = save.Notifications.Value;
        for (var day = from.Date; day <= to.Date && planned.Count < MaxNotificationsRegisterCount; day = day.AddDays(1))
        {
            // On 11 March at 19:00, with a show until the 13th, this plans the 12th and 13th.
            if (now < GetNotificationTime(day) && !planned.ContainsKey(GetLevelId(day)) && !save.CompleteRounds.Value.Contains(GetLevelId(day)))
                RegisterNotification(day);
        }
        save.Notifications.Save();
    }
}
