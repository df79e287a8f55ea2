/*
 * Lists the player's mails as rows and claims or deletes many of them together. OnOpen fetches the
 * mailbox when EmailSystem has none; otherwise SetEmails builds the rows and keeps them in
 * emailItem under the mail's id. Both bulk actions ask the server mail by mail, then bring the
 * rows in line with the answers. Rows send their own status changes through ChangeEmailStatus, so
 * that the window's loading mark shows for them too.
 */
namespace Tovel.Game;

/// <summary>The mailbox: the mails, newest first, and what can be done to all of them at once.</summary>
public sealed class EmailSliderDialog : UIWindowBase
{
    public const string NoConnection = "No internet connection";

    private const float DeleteAgainSeconds = 0.5f;

    public Node emailContent = null!, loading = null!;

    /// <summary>Shown without a mail; the words differ when the mailbox could not be fetched, and a button tries again.</summary>
    public Node noMessage = null!, noAnswer = null!;
    public Node Btn_ClaimAll = null!, Btn_DeleteAll = null!, Btn_Again = null!;

    private readonly Dictionary<string, EmailItem> emailItem = [];
    private bool deleteall = true;

    public override bool IsShowBanner => false;

    private static EmailSystem Mail => AppEngine.GetSystem<EmailSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        GameAnalyze.SettingReport("Home", "Email", "1");
        if (Mail.GetEmails() == null)
            Fetch();
        else
            SetEmails();
    }

    public void SetEmails()
    {
        RemoveRows();
        var mails = Mail.GetEmails()?.GetAllEmails();
        var row = ResourceManager.LoadAsset<Template>("EmailItem.prefab");
        foreach (var mail in mails ?? [])
        {
            // A mail whose row cannot be made is left out of emailItem, so ShowWhetherEmpty does
            // not count it.
            if (row?.Make<EmailItem>(emailContent) is not { } item)
                continue;
            item.SetEmailData(mail, this);
            emailItem[mail.emailId] = item;
        }
        ShowWhetherEmpty();
    }

    public void DeleteAllEmail()
    {
        RemoveRows();
        Mail.DissablePoint();
    }

    public void ClearEmails(List<Email> needDelete)
    {
        foreach (var mail in needDelete)
        {
            if (emailItem.Remove(mail.emailId, out var row))
                row.Node.Destroy();
        }
        Mail.ClearEmails(needDelete);
        if (emailItem.Count == 0)
            Mail.DissablePoint();
        ShowWhetherEmpty();
    }

    public void RefreshUI()
    {
        foreach (var row in emailItem.Values)
            row.SetStatus();
    }

    public void ChangeEmailStatus(int group, int status, string emailid, Action<bool> callback)
    {
        loading.Active = true;
        Mail.ChangeEmailStatus(group, status, emailid, ok =>
        {
            loading.Active = false;
            callback(ok);
        });
    }

    /// <summary>Asks for a mailbox that is not there: its answer is late, or has failed.</summary>
    public void Fetch()
    {
        noAnswer.Active = Btn_Again.Active = Btn_ClaimAll.Active = Btn_DeleteAll.Active = false;
        loading.Active = true;
        Mail.RequestEmailInfo(() =>
        {
            loading.Active = false;
            SetEmails();
        });
    }

    public void ClamAll()
    {
        PlaySound("btn_normal.wav");
        if (!ResponseClick || Mail.GetCanClamEmail() is not { } mails)
            return;
        // ChangeAllMails reports back only from the server's answers, so with an empty list it
        // would never finish and the loading mark would stay on.
        if (mails.Count == 0)
        {
            UIManager.ShowMessage(" No claimable rewards");
            return;
        }
        loading.Active = true;
        new ClamAllClass().CalmAll(mails, (reward, claimed) =>
        {
            RefreshUI();
            loading.Active = false;
            Mail.CheckRedPoint();
            // Some mails may be refused while others succeed: with 3 of 5 agreed, the reward holds
            // those three and no message appears. A refusal is told only when none was claimed.
            if (claimed.Count > 0)
                reward.Pay(claimed);
            else
                MailRewards.TellRefusal(mails);
        });
    }

    public void DeleteAll()
    {
        PlaySound("btn_normal.wav");
        if (!ResponseClick || Mail.GetEmails() == null)
            return;
        if (Done().Count == 0)
        {
            UIManager.ShowMessage("No messages");
            return;
        }
        if (!deleteall)
            return;
        // Blocks a second tap while the question is still opening; the timer allows another after
        // half a second.
        deleteall = false;
        TimersManager.SetTimer(DeleteAgainSeconds, () => deleteall = true);
        // The delegate's bool parameter selects the other DeleteAll, which runs with the player's
        // answer.
        UIManager.OpenUIAsync("EmailDeleteMessageDialog.prefab", OpenType.Over, null, new ConstDelegate.PlayerSelect(DeleteAll));
    }

    public void DeleteAll(bool ok)
    {
        if (!ok)
            return;
        loading.Active = true;
        var mails = Done();
        new DeleteAllClass().DeleteAll(mails, deleted =>
        {
            ClearEmails(deleted);
            loading.Active = false;
            // Success is reported only when every mail went. If the server agreed to 4 of 5,
            // ClearEmails has taken those four off the list and the message is NoConnection.
            UIManager.ShowMessage(deleted.Count == mails.Count ? "All read messages deleted successfully" : NoConnection);
        });
    }

    /// <summary>
    /// Mails that bulk deletion may take: claimed ones, and read ones without attachments. A read
    /// mail that still holds a gift stays out, so its reward can be claimed later, and so does a
    /// new mail. Without a mailbox the list is empty.
    /// </summary>
    private static List<Email> Done() => Mail.GetEmails()?.GetAllEmails()
        .FindAll(mail => mail.status == Email.Claimed || mail is { status: Email.Read, enclosure.Count: 0 }) ?? [];

    private void ShowWhetherEmpty()
    {
        bool failed = Mail.GetEmails() == null;
        noAnswer.Active = Btn_Again.Active = failed;
        noMessage.Active = !failed && emailItem.Count == 0;
        Btn_ClaimAll.Active = Btn_DeleteAll.Active = emailItem.Count > 0;
    }

    private void RemoveRows()
    {
        foreach (var row in emailItem.Values)
            row.Node.Destroy();
        emailItem.Clear();
    }
}
