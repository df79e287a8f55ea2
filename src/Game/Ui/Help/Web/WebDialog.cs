namespace Tovel.Game;

/// <summary>The web help in a window, with a button to write to us.</summary>
public sealed class WebDialog : UIWindowBase
{
    public Node contactBtn = null!;
    public SampleWebView aWebView = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        aWebView.closeAction = CloseWeb;
        aWebView.hiddenContact = HidenContact;
        aWebView.showContact = ShowContact;
    }

    public void CloseWeb(int aArg) => Close();

    /// <summary>The page decides how it goes back; from the first one the window closes.</summary>
    public void GoBack()
    {
        if (aWebView.CanGoBack())
            aWebView.UserClickGoBack();
        else
            Close();
    }

    public void ContactUs()
    {
        if (!PlatformUtil.GetNetReachAble())
            return;
        if (contactBtn.Active)
            aWebView.LoadContactUs();
        HidenContact();
    }

    public void ShowContact() => contactBtn.Active = true;

    public void HidenContact() => contactBtn.Active = false;

    public override bool onBackPressed()
    {
        GoBack();
        return true;
    }
}
