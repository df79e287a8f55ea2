/*
 * Shows one mail in full and lets the player claim what is attached to it. OnOpen stores the mail
 * and its row, SetUI fills the window, and SetButtonStatus decides whether the button claims or
 * only closes. A claim goes to the server through EmailSystem, and Claimed then updates the mail
 * and its row and opens the reward window.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>An open letter. Its arguments are the mail and its row in the mailbox.</summary>
public sealed class EmailGiftDialog : UIWindowBase
{
    private const float ClickAgainSeconds = 0.8f;

    public Label tittle = null!, des = null!, nameText = null!, time = null!, buttonText = null!;

    /// <summary>The marks of attachments that wait, and of those that were taken.</summary>
    public Node unlockobj = null!, lockobj = null!;
    public Node GiftObj = null!, DownLoad = null!, FanPage = null!;
    public EmailAttachment[] rewards = [];

    /// <summary>The face on the stamp: the pet that wrote, or the first pet of all for letters from the game.</summary>
    public Figure Sender = null!;

    private Email _email = new();
    private EmailItem? emailItem;
    private bool calm, canclick = true;

    public override bool IsShowBanner => false;

    private static EmailSystem Mail => AppEngine.GetSystem<EmailSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        _email = Arg<Email>(0) ?? _email;
        emailItem = Arg<EmailItem>(1);
        SetUI();
        SetButtonStatus();
        Mail.CheckRedPoint();
    }

    public void SetUI()
    {
        tittle.Text = _email.title;
        des.Text = _email.bodys;
        nameText.Text = "Sender:" + _email.sender;
        Sender.Art = PictureOf((PetNamed(_email.sender) ?? PetOf(PetData.FirstPet))?.PreloadingImage);
        time.Text = XUtils.GetEmailTimeDesAgo(_email.stime);
        EmailAttachment.Show(rewards, _email);
        lockobj.Active = _email.status >= Email.Claimed;
        unlockobj.Active = !lockobj.Active;
        GiftObj.Active = _email.enclosure.Count > 0;
        DownLoad.Active = _email.showDownLoad == 1;
        FanPage.Active = _email.showFanPage == 1;
    }

    public void SetButtonStatus()
    {
        // Both statuses need an attachment to be claimable, since the pattern binds before the &&.
        // A read mail with two attachments gives CLAIM; a new mail with none, or one already
        // claimed, gives OK and the tap just closes.
        calm = _email.status is Email.New or Email.Read && _email.enclosure.Count > 0;
        buttonText.Text = calm ? "CLAIM" : "OK";
    }

    public void ClickButton()
    {
        if (!canclick || !ResponseClick)
            return;
        canclick = false;
        TimersManager.SetTimer(ClickAgainSeconds, () => canclick = true);
        if (!calm)
        {
            Close();
            return;
        }
        UIManager.ShowLoading();
        Mail.ChangeEmailStatus(_email.group, Email.Claimed, _email.emailId, Claimed);
    }

    public void ClickDownLoad() => PlatformAndroid.OpenWithGooglePlay();

    public void ClickFanPage()
    {
        AdManager.isSpecialActivity = true;
        PlatformUtil.OpenUrl(AppSettings.FanPage);
    }

    private void Claimed(bool ok)
    {
        UIManager.CloseLoading();
        canclick = true;
        if (!ok)
        {
            // The mail keeps its status, so the window stays open and the button can claim again.
            // The row is refreshed because the mail may have expired meanwhile, which SetStatus
            // then shows.
            MailRewards.TellRefusal([_email]);
            emailItem?.Refresh();
            return;
        }
        // The status has to change before the row refreshes, because the row draws its look from
        // this same mail object.
        _email.status = Email.Claimed;
        DataManager.ProcessData.emailId = _email.emailId;
        var reward = new CommonRewardData { Tittle = _email.title, boxType = RewardBoxType.None, RewardSource = RewardLocation.email };
        reward.Append(_email);
        emailItem?.Refresh();
        Close();
        reward.Pay([_email]);
        Mail.CheckRedPoint();
    }
}
