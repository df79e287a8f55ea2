namespace Tovel.Game;

/// <summary>Tells the server the same of many mails at once, and waits for all its answers.</summary>
public abstract class ChangeAllMails
{
    protected int max, current;

    /// <summary>Those to which the server has agreed.</summary>
    protected readonly List<Email> okemail = [];

    protected void ChangeAll(List<Email> emails, int status, Action finished)
    {
        max = emails.Count;
        foreach (var mail in emails)
        {
            AppEngine.GetSystem<EmailSystem>().ChangeEmailStatus(mail.group, status, mail.emailId, ok =>
            {
                if (ok)
                {
                    mail.status = status;
                    okemail.Add(mail);
                }
                if (++current == max)
                    finished();
            });
        }
    }
}

/// <summary>Claims many mails, and gathers what they hold into one reward.</summary>
public sealed class ClamAllClass : ChangeAllMails
{
    private readonly CommonRewardData _commonRewardData =
        new() { Tittle = "Email Rewards", boxType = RewardBoxType.None, RewardSource = RewardLocation.email };

    /// <summary>The callback gets the reward and the mails that it is for; there may be none.</summary>
    public void CalmAll(List<Email> emails, Action<CommonRewardData, List<Email>> callback) => ChangeAll(emails, Email.Claimed, () =>
    {
        okemail.ForEach(_commonRewardData.Append);
        callback(_commonRewardData, okemail);
    });
}

/// <summary>Deletes many mails. The callback gets those that are gone.</summary>
public sealed class DeleteAllClass : ChangeAllMails
{
    public void DeleteAll(List<Email> emails, Action<List<Email>> callback) => ChangeAll(emails, Email.Deleted, () => callback(okemail));
}
