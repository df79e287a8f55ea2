namespace Tovel.Game;

/// <summary>Starts the social network's service. There is no login to it yet, so nobody is logged in or asked to.</summary>
public sealed class FaceBookSDK
{
    public static ISocialNetwork? Social { get; set; }

    public void Start(Action? FBInitCallback = null)
    {
        if (Social is not { IsInitialized: false } social)
            return;
        var told = false;
        Analytics.Try("social network", () => social.Init(() =>
        {
            if (told)
                return;
            told = true;
            FBInitCallback?.Invoke();
            social.AdvertiserTracking = true;
            SocialEvents.SendIfReady(SocialEvents.ActivatedApp);
            EventDispatcher.TriggerEvent(GlobalEvents.FaceBookInitOver);
        }));
    }

    public static bool IsFacebookLoggedIn => false;

    public static bool CheckFBLoginState() => false;

    public static void ShowLoginPanel(Action? action) => action?.Invoke();
}
