/*
 * Passes the phone's messages on to static events that other code can subscribe to. The first
 * component created takes the receiver's name and hands its node to the engine to keep.
 * AndroidCallCheckLogin runs the other way and asks the friends' host to check the login.
 */
namespace Tovel.Game;

/// <summary>Receives what the phone says of login, invitations and friends, under the name that it sends to.</summary>
public sealed class FBEvents : Component
{
    private const string Receiver = "FacebookEvents", InviteCoins = "giftCoins";
    private const int CoinsForInvite = 500;

    private static bool startFinished;

    /// <summary>
    /// Static, so subscribers stay referenced until they remove themselves.
    /// </summary>
    public static event Action? onLoginSucceed;
    public static event Action<string>? onLoginFaild, onInvitedSucceed, onInvitedFaild, onGotFriendSucceed, onGotFriendFaild;

    public void onFBLoginSucceed() => onLoginSucceed?.Invoke();

    public void onFBloginFaild(string error) => onLoginFaild?.Invoke(error);

    public void onFBInvitedSucceed(string resultJsonStr)
    {
        // Stored before the event, so listeners can already read it. It sets the value and does
        // not add to it.
        Record.SetInt(InviteCoins, CoinsForInvite);
        onInvitedSucceed?.Invoke(resultJsonStr);
    }

    public void onFBInvitedFaild(string error) => onInvitedFaild?.Invoke(error);

    public void onGotFBFriendSucceed(string resultJsonStr) => onGotFriendSucceed?.Invoke(resultJsonStr);

    public void onGotFBFriendFaild(string error) => onGotFriendFaild?.Invoke(error);

    public void AndroidCallCheckLogin() => FBSdkAgent.Login();

    protected override void WhenCreated()
    {
        // Later instances keep their own node name.
        if (startFinished)
            return;
        startFinished = true;
        Node.Name = Receiver;
        AppEngine.AddDontGameObject(Node);
    }
}
