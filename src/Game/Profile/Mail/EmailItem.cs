namespace Tovel.Game;

/// <summary>A line of the mailbox.</summary>
public sealed class EmailItem : Component
{
    private const string Letter = "items/letter", Gift = "items/gift";
    private const float OpenAgainSeconds = 0.5f;

    /// <summary>Each text and picture stands in both looks: that of a mail with something left to do, and that of one that is done.</summary>
    public Label[] _tittleText = [], timeText = [];
    public Picture[] kind = [];
    public Node newPoint = null!, unlock = null!, locked = null!;
    public EmailAttachment[] rewards = [];

    /// <summary>How much of the words' width each attachment takes.</summary>
    public float rewardWidth = 102;

    private Email _email = new();
    private EmailSliderDialog emailSliderDialog = null!;
    private bool canclick = true;

    public void SetEmailData(Email email, EmailSliderDialog emailSliderDialog)
    {
        (_email, this.emailSliderDialog) = (email, emailSliderDialog);
        foreach (var text in _tittleText)
            text.Text = email.title;
        if (email.ExpiresWithin(TimeSpan.FromDays(1)))
            timeText[0].Colour = Colour.Parse("coral.mark");
        foreach (var text in _tittleText.Concat(timeText))
            text.Node.Width -= rewardWidth * Math.Min(email.enclosure.Count, rewards.Length);
        foreach (var picture in kind)
            picture.Art = Art.Named(email.enclosure.Count > 0 ? Gift : Letter);
        SetStatus();
    }

    public void SetStatus()
    {
        // A letter can expire while the mailbox is open.
        foreach (var text in timeText)
            text.Text = _email.HasExpired() ? "Expired" : _email.etime > 0 ? XUtils.GetEmailTimeDesExpers(_email.etime) : "From " + _email.sender;
        if (_email.status is < Email.New or > Email.Claimed)
            return;
        bool open = _email.status == Email.New || (_email.status == Email.Read && _email.enclosure.Count > 0);
        newPoint.Active = _email.status == Email.New;
        unlock.Active = open;
        locked.Active = !open;
        EmailAttachment.Show(rewards, _email);
    }

    public void Refresh() => SetStatus();

    public void ClickEmail()
    {
        if (!canclick || !emailSliderDialog.ResponseClick)
            return;
        if (_email.status == Email.New)
        {
            canclick = false;
            emailSliderDialog.ChangeEmailStatus(_email.group, Email.Read, _email.emailId, ChangeBack);
            return;
        }
        if (_email.status == Email.Read)
        {
            canclick = false;
            After(OpenAgainSeconds, () => canclick = true);
        }
        OpenLetter();
    }

    public void ChangeBack(bool ok)
    {
        canclick = true;
        if (!ok)
        {
            UIManager.ShowMessage(EmailSliderDialog.NoConnection);
            return;
        }
        _email.status = Email.Read;
        SetStatus();
        OpenLetter();
    }

    // A row that is hidden with its list runs no timers.
    protected override void WhenEnabled() => canclick = true;

    private void OpenLetter() => UIManager.OpenUIAsync("EmailGiftDialog.prefab", OpenType.Stack, null, _email, this);
}
