/*
 * Opens the Facebook login panel when pressed, and recomputes its visibility on creation, on a
 * successful login and when the app regains focus.
 */
namespace Tovel.Game;

/// <summary>Offers the sign-in, and is there only while the player is not signed in.</summary>
public sealed class FBLoginButton : Component
{
    public void OnButtonClick()
    {
        FaceBookSDK.ShowLoginPanel(null);
        PlaySound("btn_normal.wav");
    }

    protected override void WhenCreated()
    {
        // Held until destruction, not merely while enabled, because Refresh switches off this very
        // node.
        EventDispatcher.AddEventListener(GlobalEvents.FaceBookLoginedSuccessful, Refresh);
        Refresh();
    }

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener(GlobalEvents.FaceBookLoginedSuccessful, Refresh);

    protected override void WhenAppFocused(bool focused)
    {
        if (focused)
            Refresh();
    }

    private void Refresh() => Node.Active = !FaceBookSDK.IsFacebookLoggedIn;
}
