namespace Tovel.Game;

/// <summary>Signs the player in to the social network, and out again.</summary>
public static class FBLogin
{
    private static readonly string[] readPermissions = ["public_profile", "email"];

    /// <summary>The callback hears once whether somebody is signed in now.</summary>
    public static void PromptForLogin(Action<bool> callback)
    {
        if (FaceBookSDK.Social is not { } social)
        {
            callback(false);
            return;
        }
        var told = false;
        social.LogIn(readPermissions, () =>
        {
            if (!told)
                callback(social.Token != null);
            told = true;
        });
    }

    public static void FBLogout() => FaceBookSDK.Social?.LogOut();
}

/// <summary>Tells the social network that the app has started.</summary>
public static class FBAppEvents
{
    public static void LaunchEvent() => SocialEvents.SendIfReady(SocialEvents.ActivatedApp);
}
