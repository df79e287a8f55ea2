namespace Tovel.Game;

/// <summary>Offers to sign in to the social network. Its arguments are what runs once it has closed, and whether the last try failed.</summary>
public sealed class FBSignInDialog : UIWindowBase
{
    public Node offer = null!, failure = null!;

    private bool accepted;

    public override void OnOpen()
    {
        base.OnOpen();
        failure.Active = Arg<bool>(1);
        offer.Active = !failure.Active;
        EventDispatcher.AddEventListener(GlobalEvents.FaceBookUserInfoLoaded, Close);
    }

    public override void OnClose()
    {
        base.OnClose();
        EventDispatcher.RemoveEventListener(GlobalEvents.FaceBookUserInfoLoaded, Close);
        Arg<Action>(0)?.Invoke();
        // Not before: after a failure this window opens anew.
        if (accepted)
            AppEngine.SSDKManager.facebookSdk.OnLoginClick();
    }

    public void Login()
    {
        if (!ResponseClick)
            return;
        accepted = true;
        Close();
    }
}
