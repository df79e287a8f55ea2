/*
 * Checks that letters and their gifts are handled once, whatever the server answers. Deliver
 * writes a mailbox on the server side and makes the game fetch it; Edit changes that mailbox
 * afterwards without telling the game, so the two sides disagree. The "server" setting makes
 * requests fail or succeed between steps.
 */
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class MailboxTests
{
    /// <summary>
    /// Three runs: the first claims on the server without paying, the second pays the 70 coins, the
    /// third finds nothing left to claim.
    /// </summary>
    [Fact]
    public void A_gift_whose_claim_was_cut_short_waits_and_is_paid_once() => Play.Game(
        game =>
        {
            Deliver(game, Mail("coins", 5, Coins(70)));
            bool claimed = false;
            // Tells only the server that the letter is claimed. The kill then stands for a claim
            // that was confirmed but never paid out.
            AppEngine.GetSystem<EmailSystem>().ChangeEmailStatus(0, Email.Claimed, "coins", ok => claimed = ok);
            game.Until(() => claimed);
            game.Keep("coins", Player.Coin.Value);
            game.Kill();
        },
        game =>
        {
            game.Tap("Right/Mail");
            game.Tap("Subject coins");
            game.Tap("CLAIM");
            game.Tap("ClamButton");
            game.Run(3);
            Assert.Equal(game.Kept<int>("coins") + 70, Player.Coin.Value);
            game.Keep("coins", Player.Coin.Value);
            game.Kill();
        },
        game =>
        {
            Assert.False(game.Shows("Right/Mail"));
            game.Open("EmaliSliderDialog");
            game.Tap("Btn_ClaimAll");
            game.Wait("No claimable rewards");
            Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);
        });

    /// <summary>
    /// Of the four letters with gifts, two are spoilt on the server after the game has fetched
    /// them. Only 30 coins with the pet and 20 from "coins" may be paid, which makes 50; the 1000
    /// and the 500 stay out.
    /// </summary>
    [Fact]
    public void Claiming_and_deleting_all_touch_only_what_the_server_confirms() => Play.Game(game =>
    {
        Deliver(game, Mail("pet", 9, new() { itemId = 1000006, number = 5 }, Coins(30)), Mail("elsewhere", 8, Coins(1000)),
            Mail("coins", 7, Coins(20)), Mail("news", 6), Mail("late", 5, Coins(500)));
        var coins = Player.Coin.Value;
        game.Open("EmaliSliderDialog");
        game.Tap("Btn_DeleteAll");
        game.Wait("No messages");
        Edit("elsewhere", mail => mail.status = Email.Claimed);       // on another device
        // One second in the past, so the letter has run out for the server.
        Edit("late", mail => mail.etime = LocalBackend.Stamp - 1);
        Outside.Set("server", "twice");

        game.Tap("Btn_ClaimAll");
        game.Wait("ClamButton", 20);
        game.Tap("ClamButton");
        game.Run(2);
        game.Tap("claimBtn");
        game.Run(2);
        Assert.Equal(coins + 50, Player.Coin.Value);
        Assert.Contains("1000006", Player.Pets.Value.petItems.Keys);
        Assert.Equal(["elsewhere", "late"], AppEngine.GetSystem<EmailSystem>().GetCanClamEmail()!.Select(mail => mail.emailId));

        Outside.Set("server", "refuse 500");
        // A refused deletion must leave the letter in the list; the same request succeeds once the
        // server answers again. "news" stays both times because it was never read.
        Delete("No internet connection");
        game.Expect("Subject coins");
        Outside.Set("server", null);
        Delete("All read messages deleted successfully");
        Assert.False(game.Shows("Subject coins"));
        game.Expect("Subject news");

        void Delete(string outcome)
        {
            game.Tap("Btn_DeleteAll");
            game.Tap("Btn_Yes");
            game.Wait(outcome);
            game.Run(2);
        }
    });

    /// <summary>
    /// Offline, a letter stays closed, and a failed fetch offers a button to try again. That button
    /// must bring back a list whose letters open.
    /// </summary>
    [Fact]
    public void A_server_that_does_not_answer_leaves_letters_closed_and_can_be_asked_again() => Play.Game(game =>
    {
        Deliver(game, Mail("news", 5));
        game.Open("EmaliSliderDialog");
        Outside.Set("server", "offline");
        game.Tap("Subject news");
        game.Wait("No internet connection");
        Assert.False(game.Shows("EmailGiftDialog"));
        game.Run(2);
        game.Key("Escape");
        game.WaitGone("EmailSliderDialog");

        AppEngine.GetSystem<EmailSystem>().RequestEmailInfo();
        game.Run(1);
        game.Open("EmaliSliderDialog");
        game.Wait("Btn_Again");
        game.Expect("No internet connection");
        Outside.Set("server", null);
        game.Tap("Btn_Again");
        game.Tap("Subject news");
        game.Wait("Body news");
        game.Run(1);
        game.Tap("OK");
        game.WaitGone("EmailGiftDialog");
    });

    /// <summary>
    /// A higher age means a newer letter: 9 was sent 91 seconds ago, 5 was sent 95 seconds ago.
    /// Each one is valid for another day.
    /// </summary>
    static Email Mail(string id, int age, params EmailInfo[] gifts) => new()
    {
        emailId = id, title = "Subject " + id, bodys = "Body " + id, sender = "Quill", status = Email.New, enclosure = [.. gifts],
        stime = LocalBackend.Stamp - 100 + age, etime = LocalBackend.Stamp + 86400,
    };

    static EmailInfo Coins(int number) => new() { itemId = (int)InventoryType.Coin, number = number };

    /// <summary>
    /// Replaces the whole mailbox of the logged-in player, so it is called once per test with all
    /// letters. The short run gives the answer time to arrive.
    /// </summary>
    static void Deliver(Driver game, params Email[] mails)
    {
        Settled(game);
        BackendFiles.Write("mail", Login.LoginID.Value, new EmailList { my = [.. mails] });
        AppEngine.GetSystem<EmailSystem>().RequestEmailInfo();
        game.Run(0.5);
    }

    /// <summary>
    /// The game keeps its earlier copy until it asks again. The id must belong to a delivered
    /// letter, as Find answers null otherwise.
    /// </summary>
    static void Edit(string id, Action<Email> change)
    {
        var mailbox = BackendFiles.Read<EmailList>("mail", Login.LoginID.Value)!;
        change(mailbox.my.Find(mail => mail.emailId == id)!);
        BackendFiles.Write("mail", Login.LoginID.Value, mailbox);
    }
}
