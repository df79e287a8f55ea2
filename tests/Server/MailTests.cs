/*
 * Checks the mailbox from the server's list to the red dot: letters are placed in the backend's
 * files or sent as notices, fetched, claimed and deleted. `Fetch` reloads the list through the
 * login event, so each assertion sees what the server holds at that moment.
 */
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class MailTests
{
    static EmailSystem Mail => AppEngine.GetSystem<EmailSystem>();

    [Fact]
    public void Mail_arrives_newest_first_is_claimed_once_and_is_dropped_when_the_server_fails() => Play.Game(game =>
    {
        Settled(game);
        var dot = new Node("Dot");
        Mail.SetEmailRedPoint(dot);
        Assert.False(dot.Active);
        // Stamped 60 before the present, so the notice sent next is newer and must be listed
        // first.
        var gift = new Email { emailId = "gift", stime = LocalBackend.Stamp - 60, status = Email.New, enclosure = [new() { itemId = 10, number = 5 }] };
        BackendFiles.Write("mail", "everybody", new EmailList { publics = [gift] });
        Mail.EmailNotice("Hello", "A notice");
        game.Run(0.5);

        Assert.Equal(["notice-1", "gift"], Fetch(game));
        Assert.True(dot.Active);
        Assert.Equal("gift", Assert.Single(Mail.GetCanClamEmail()!).emailId);
        // The second claim of the same gift and the change to an unknown letter fail. `Paid`
        // follows each attempt, successful or not.
        Assert.Equal([true, false, true, false],
            new[] { ("gift", Email.Claimed), ("gift", Email.Claimed), ("notice-1", Email.Deleted), ("unknown", Email.Read) }.Select(change =>
            {
                bool? success = null;
                Mail.ChangeEmailStatus(0, change.Item2, change.Item1, result => success = result);
                game.Until(() => success != null);
                Mail.Paid([change.Item1]);
                return success == true;
            }).ToList());
        Assert.Equal(["gift"], Fetch(game));
        Assert.False(dot.Active);
        Assert.Empty(Mail.GetCanClamEmail()!);

        // A refusal with 200 leaves the list in place; one with 500 must drop it, so `GetEmails`
        // returns null.
        Outside.Set(LocalBackend.Service, "refuse 200");
        Assert.Equal(["gift"], Fetch(game));
        Outside.Set(LocalBackend.Service, "refuse 500");
        Assert.Null(Fetch(game));
    });

    [Fact]
    public void The_seventh_gift_brings_a_letter_with_a_pet_once() => Play.Game(game =>
    {
        // Six gifts bring no letter, the seventh brings one, and the eighth must not add a second.
        foreach (var (gifts, letters) in new[] { (6, 0), (7, 1), (8, 1) })
        {
            Player.SignDays.Value = gifts;
            Settled(game);
            Assert.Equal(letters, Fetch(game)!.Count);
        }
        Assert.Equal([(1000009, 1), (10, 100)], Mail.GetCanClamEmail()![0].enclosure.Select(item => (item.itemId, item.number)));
    });

    /// <summary>
    /// Returns null when the mailbox has no list, which differs from an empty one.
    /// </summary>
    static List<string>? Fetch(Driver game)
    {
        EventDispatcher.TriggerEvent(GlobalEvents.LoginStatusRefresh);
        game.Run(0.5);
        return Mail.GetEmails()?.GetAllEmails().ConvertAll(mail => mail.emailId);
    }
}
