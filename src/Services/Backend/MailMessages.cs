/*
 * Serves the mailbox of the calling account and records what the player does with each mail. Every
 * request starts at MailboxOf, which loads the box, adds letters that have fallen due and merges
 * in the public mails. Change and Notice then write the box back, while List only filters its
 * answer.
 */
namespace Tovel.Services;

/// <summary>Keeps each account's mailbox in server/mail/. The "publics" of everybody.json there reach every account once.</summary>
internal static class MailMessages
{
    private const string Kind = "mail";
    private const int NoticeSeconds = 30 * 86400;

    /// <summary>
    /// Remembers the latest first claim and its frame, in memory only, for telling a doubled
    /// delivery from a later claim.
    /// </summary>
    private static (string Claim, int Frame) lastClaim;

    [Answers(ServerCode.GetEmail)]
    private static EmailList List(Call call)
    {
        var mailbox = MailboxOf(call);
        // This removal is not saved. MailboxOf knows by the stored ids which letters have come, so
        // a letter dropped from the file would arrive again.
        mailbox.RemoveEmails(mailbox.GetAllEmails().FindAll(IsGone));
        return mailbox;
    }

    [Answers(ServerCode.ChangeEmail)]
    private static WebAnswer Change(Call call)
    {
        var change = call.As<ChangeEmailStatus>();
        var mailbox = MailboxOf(call);
        var changed = mailbox.GetAllEmails().Find(mail => mail.emailId == change.emailId);
        bool claims = change.status == Email.Claimed;
        // An expired mail cannot be claimed for the first time, but one already claimed passes, so
        // that it gets the answer "receive".
        if (changed == null || change.status is < Email.Read or > Email.Deleted || (claims && changed.status < Email.Claimed && IsGone(changed)))
            throw new Refusal(Refusal.BadMessage);

        // A status never falls, so nothing can be claimed twice. But the network may deliver one claim twice: then both are the first.
        var claim = ($"{call.Account.passportId} {changed.emailId}", Clock.Frame);
        // A first claim in frame 500 gets "ok", a second delivery in frame 500 finds the same
        // lastClaim and gets "ok" too, and one in frame 501 gets "receive".
        bool claimedBefore = claims && changed.status >= Email.Claimed && lastClaim != claim;
        if (claims && !claimedBefore)
            lastClaim = claim;
        changed.status = Math.Max(changed.status, change.status);
        BackendFiles.Write(Kind, call.Account.passportId, mailbox);
        return WebAnswer.Of(Json.Write(new ChangeEmailBack
        {
            mId = change.mId,
            code = BaseResponse.Success,
            data = claimedBefore ? "receive" : "ok",
            group = change.group,
            status = changed.status,
            emailId = change.emailId,
        }));
    }

    [Answers(ServerCode.EmailNotice)]
    private static string Notice(Call call)
    {
        var notice = call.As<EmailNoticeConfig>();
        var mailbox = MailboxOf(call);
        // The id counts the stored entries, so it stays unique only as long as none is taken out
        // of the file.
        mailbox.my.Add(new Email
        {
            emailId = $"notice-{mailbox.my.Count + 1}",
            stime = LocalBackend.Stamp,
            etime = LocalBackend.Stamp + NoticeSeconds,
            title = notice.title,
            bodys = notice.bodys,
            sender = "Tovel",
            status = Email.New,
        });
        BackendFiles.Write(Kind, call.Account.passportId, mailbox);
        return "ok";
    }

    /// <summary>
    /// An end time of 0 means that the mail does not expire.
    /// </summary>
    private static bool IsGone(Email mail) => mail.status == Email.Deleted || (mail.etime > 0 && mail.etime < LocalBackend.Stamp);

    private static EmailList MailboxOf(Call call)
    {
        var mailbox = BackendFiles.Read<EmailList>(Kind, call.Account.passportId) ?? new();
        var arrived = Letter.All.FindAll(letter =>
            !mailbox.my.Exists(mail => mail.emailId == letter.mail.emailId) && letter.IsDue(call.Account));
        if (arrived.Count > 0)
        {
            // Saved at once, so that the letter keeps the times that Send has just stamped on it.
            mailbox.my.AddRange(arrived.Select(letter => letter.Send()));
            BackendFiles.Write(Kind, call.Account.passportId, mailbox);
        }
        var toEverybody = BackendFiles.Read<EmailList>(Kind, "everybody")?.publics ?? [];
        // The account's own copies come first and win over those with the same id, which preserves
        // their status.
        mailbox.publics = [.. mailbox.publics.UnionBy(toEverybody, mail => mail.emailId)];
        return mailbox;
    }
}
