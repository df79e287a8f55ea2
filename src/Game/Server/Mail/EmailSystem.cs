namespace Tovel.Game;

/// <summary>The player's mailbox, which the server keeps, and its badge on the home screen.</summary>
public sealed class EmailSystem : ISystem
{
    // The server hands a mail's attachments out once. Those that it may have handed out stay here until they are paid,
    // so that a lost answer or a kill in between costs the player nothing.
    private readonly StringArrayPrefData unpaid = new("UnpaidMail");
    private readonly HashSet<string> beingClaimed = [];

    private EmailList? emailList;
    private Node? redpoint;

    /// <summary>Hears whether a new mail waits.</summary>
    public Action<bool>? newStateChangeAction { get; set; }

    private static PlayerLoginSystem Login => PlayerLoginSystem.Current;

    private static bool HasAccount => Login.fbOnline.Value || Login.PlayerLogin;

    public override void InitSystem()
    {
        EventDispatcher.AddEventListener(GlobalEvents.LoginStatusRefresh, LoadEmailInfo);
        base.InitSystem();
    }

    public override void ForgetAccount() => SetEmails(null);

    public override void Shut()
    {
        base.Shut();
        EventDispatcher.RemoveEventListener(GlobalEvents.LoginStatusRefresh, LoadEmailInfo);
    }

    public void LoadEmailInfo() => RequestEmailInfo();

    /// <summary>A failure drops the mailbox; an answer without one leaves it.</summary>
    public void RequestEmailInfo(Action? answered = null)
    {
        if (!HasAccount)
        {
            answered?.Invoke();
            return;
        }
        Post(new RequestEmail { channel = Login.fbOnline.Value ? "fb" : "device", ver = XUtils.GetEmailVersion() }, answer =>
        {
            SetEmails(answer.Accepted<EmailDataBack>() is { } accepted ? accepted.data ?? emailList : null);
            answered?.Invoke();
        });
    }

    public void SetEmails(EmailList? list)
    {
        emailList = list;
        foreach (var mail in list?.GetAllEmails() ?? [])
        {
            if (mail.status == Email.Claimed && IsUnpaid(mail.emailId))
                mail.status = Email.New;
        }
        redpoint?.Active = HasNewEmail();
        newStateChangeAction?.Invoke(HasNewEmail());
    }

    public EmailList? GetEmails() => emailList;

    public void SetEmailRedPoint(Node point)
    {
        redpoint = point;
        CheckRedPoint();
    }

    public bool HasNewEmail() => emailList?.GetAllEmails().Exists(mail => mail.status == Email.New) == true;

    public void CheckRedPoint()
    {
        redpoint?.Active = HasNewEmail();
        if (emailList != null)
            newStateChangeAction?.Invoke(HasNewEmail());
    }

    public void DissablePoint() => redpoint?.Active = false;

    public List<Email>? GetCanClamEmail() =>
        emailList?.GetAllEmails().FindAll(mail => mail.enclosure.Count > 0 && mail.status is Email.New or Email.Read);

    /// <summary>Only tells the server; the caller changes the mail when that has succeeded, and says when a claimed one is paid.</summary>
    public void ChangeEmailStatus(int group, int status, string emailid, Action<bool>? callback)
    {
        bool claims = status == Email.Claimed, owed = claims && IsUnpaid(emailid);
        if (claims && !beingClaimed.Add(emailid))
        {
            callback?.Invoke(false);
            return;
        }
        if (claims && !owed)
        {
            unpaid.StrArray = [.. unpaid.StrArray, Debt(emailid)];
            Store.Flush();
        }
        Post(new ChangeEmailStatus { group = group, status = status, emailId = emailid }, answer =>
        {
            string? verdict = answer.Accepted<ChangeEmailBack>()?.data;
            bool done = verdict == "ok" || (verdict == "receive" && owed);
            beingClaimed.Remove(emailid);
            if (claims && verdict != null && !done)
                Paid([emailid]);
            callback?.Invoke(done);
        });
    }

    /// <summary>To be called in the frame that grants what these mails held.</summary>
    public void Paid(IEnumerable<string> emailids) => unpaid.StrArray = [.. unpaid.StrArray.Except(emailids.Select(Debt))];

    public void ClearEmails(List<Email> needDelete) => emailList?.RemoveEmails(needDelete);

    /// <summary>Steps left unclaimed at the end of a month lapse; no letter is sent for them.</summary>
    public void SendDailyEmail(int coinNumber, string petid) { }

    public void EmailNotice(string title, string content)
    {
        if (HasAccount)
            Post(new EmailNoticeConfig { title = title, bodys = content }, null);
    }

    private static string Debt(string emailid) => $"{Login.LoginID.Value} {emailid}";

    private bool IsUnpaid(string emailid) => unpaid.StrArray.Contains(Debt(emailid));

    private static void Post(BaseRequestParam message, Action<WebAnswer>? answered) =>
        WebRequestPostUtility.Instance.PostJson(Const.ServerUrl, answered, Json.Write(message), PlayerLoginSystem.Headers).Forget();
}
