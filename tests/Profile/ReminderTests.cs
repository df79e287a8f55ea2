/*
 * Checks which reminders the phone holds after the player flips the switch in the settings, takes
 * gifts, restarts or lets time pass. Most checks read the scheduled list through
 * LocalNotifications, reduced to dates by Days. The last test puts Forgetful in the place of the
 * phone's service to see what happens when cancelling fails.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class ReminderTests
{
    static NotificationSystem Reminders => AppEngine.GetSystem<NotificationSystem>();

    static List<DateTime> Days => LocalNotifications.List().ConvertAll(one => one.Time.Date);

    [Fact]
    public void Gifts_are_spoken_of_only_on_request_and_only_while_they_wait() => Play.Game(
        game =>
        {
            Assert.Empty(LocalNotifications.List());
            Switch(game);
            DateTime today = Clock.Now.Date;
            Assert.Equal(Enumerable.Range(1, 6).Select(day => today.AddDays(day)), Days);      // today's has been taken
        },
        game =>
        {
            Assert.Equal(6, Days.Count);
            game.Pause();
            // Ten hours later no reminder has come; another 24 hours bring exactly one.
            game.Do("clock +36000");
            game.Resume();
            Assert.Empty(game.Reports("notifications"));
            game.Pause();
            game.Do("clock +86400");
            game.Resume();
            Assert.Single(game.Reports("notifications"));

            game.Do("clock +43200");
            // Taking the gift must also remove the reminder that was still planned for the same
            // day.
            AppEngine.GetSystem<PlayerSignSystem>().CompleteSign();
            Assert.DoesNotContain(Clock.Now.Date, Days);
            Switch(game);
            Assert.Empty(LocalNotifications.List());
        });

    [Fact]
    public void An_events_series_survives_a_restart_and_passes_over_what_was_taken() => Play.Game(
        game =>
        {
            // The switch is still off here, so asking for the series schedules nothing.
            NotificationSystem.ChristmasDaily(false);
            Assert.Empty(LocalNotifications.List());
            Switch(game);
            Assert.Equal(28, Days.Distinct().Count());
        },
        game =>
        {
            // Counts reminders where the first run counted different days, so a restart that
            // planned the series twice would fail here.
            Assert.Equal(28, Days.Count);
            SystemManager.ChristmasSystem.SetChristmasSignInRewardDic(Clock.Now.Date, true);
            Assert.DoesNotContain(Clock.Now.Date, Days);
            Reminders.CancelAll();
            Assert.Empty(LocalNotifications.List());
        });

    /// <summary>
    /// Stands for a phone that no longer knows reminder 1: cancelling it throws, other ids are
    /// noted.
    /// </summary>
    sealed class Forgetful : INotifications
    {
        public List<int> Cancelled = [];

        public bool Available => true;

        public void AddChannel(string id, string name, string description, int importance) { }

        public int Schedule(string channel, string title, string text, DateTime time) => 1;

        public void Cancel(int id)
        {
            if (id == 1) throw new InvalidOperationException("There is no such reminder.");
            Cancelled.Add(id);
        }
    }

    [Fact]
    public void A_reminder_that_the_phone_has_lost_keeps_no_other() => Play.Game(game =>
    {
        var phone = new Forgetful();
        NotificationSystem.Service = phone;
        Reminders.AddPushId([1, 2, 3]);
        Reminders.CancelAll();
        // The failure at the first id is logged once and must not end the loop, or 2 and 3 would
        // stay on the phone.
        Assert.Equal([2, 3], phone.Cancelled);
        Assert.Single(game.Errors());
    });

    /// <summary>
    /// Flips the setting, whichever way it stands: the first call in a game turns reminders on, the
    /// next one off.
    /// </summary>
    static void Switch(Driver game)
    {
        Arrive(game);
        game.Tap("Btn_Settings");
        game.Wait("SettingPanel");
        game.Run(1);
        game.Tap("NotificationRow/Notification");
        game.Tap("Btn_Close");
        game.Run(1);
    }
}
