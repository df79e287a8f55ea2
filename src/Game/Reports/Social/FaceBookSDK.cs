/*
 * Runs the player's sign-in, by the network or by Apple, and keeps its outcome in the stored
 * FBLogined flag. Start initialises the network, and InitCallback then opens the daily offer,
 * sends the launch event and asks for the profile. A click on either sign-in ends in a completion
 * method, which sets the flag and either raises the login events or opens the window again as
 * failed. The daily offer stays silent until InitFBLoginDay has run.
 */
namespace Tovel.Game;

/// <summary>The player's sign-in to the social network.</summary>
public sealed class FaceBookSDK
{
    public const string SignInWindow = "LoginSyncDialog.prefab";

    private const string AppleLoginKey = "appleLogin";

    /// <summary>The day of the month on which the sign-in was last offered; there once the network's service has started.</summary>
    private static IntPrefData? lastFBLoginDay;

    private Action? FBInitCallback;

    public static ISocialNetwork? Social { get; set; }

    /// <summary>
    /// The stored flag counts alongside the token, because an Apple sign-in sets only the flag.
    /// </summary>
    public static bool IsFacebookLoggedIn => Social?.Token != null || Info.FBLogined;

    private static PlayerInfoSystem Info => PlayerInfoSystem.Current;

    /// <summary>Offers the sign-in, and runs the action when that window has closed; at once for a player who is signed in.</summary>
    public static void ShowLoginPanel(Action? action)
    {
        if (IsFacebookLoggedIn)
        {
            action?.Invoke();
            return;
        }
        // Marks today as used, so that CheckFBLoginState does not offer the window again on the
        // same day.
        UpdateFBLoginDay();
        OpenSignIn(action, failed: false);
    }

    /// <summary>
    /// No day is -1, so the first check on a new install is true.
    /// </summary>
    public static void InitFBLoginDay() => lastFBLoginDay = new IntPrefData("lastAutoShowFBLoginDay", -1);

    public static void UpdateFBLoginDay()
    {
        if (lastFBLoginDay != null && lastFBLoginDay.Value != ServerTime.Day)
            lastFBLoginDay.Value = ServerTime.Day;
    }

    /// <summary>True once a day.</summary>
    public static bool CheckFBLoginState()
    {
        // With 14 stored on the 15th, this passes once and stores 15; the next call that day gives
        // false.
        if (lastFBLoginDay == null || lastFBLoginDay.Value == ServerTime.Day)
            return false;
        UpdateFBLoginDay();
        return true;
    }

    /// <summary>
    /// OnDestroy takes this listener off again, so the two belong together.
    /// </summary>
    public void Init() => EventDispatcher.AddEventListener(GlobalEvents.FirebaseInitSuccess, OnFirebaseInitSuccess);

    public void OnDestroy()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.FirebaseInitSuccess, OnFirebaseInitSuccess);
        PlatformEvents.appleLoginBack -= OnAppleMessage;
    }

    public void OnFirebaseInitSuccess() => GetPlayerInfo();

    public void Start(Action? FBInitCallback = null)
    {
        this.FBInitCallback = FBInitCallback;
        // Goes on only with a network that is present and not yet initialised; otherwise the
        // callback is stored but not run here.
        if (Social is not { IsInitialized: false } social)
            return;
        // The network may answer twice, and a second answer must not repeat the launch event and
        // the callback.
        var told = false;
        Analytics.Try("social network", () => social.Init(() =>
        {
            if (!told)
                InitCallback();
            told = true;
        }));
    }

    public void InitCallback()
    {
        // Comes before the callback, so that a caller who checks the daily offer there already
        // finds the stored day.
        InitFBLoginDay();
        FBInitCallback?.Invoke();
        Social!.AdvertiserTracking = true;
        FBAppEvents.LaunchEvent();
        GetPlayerInfo();
        EventDispatcher.TriggerEvent(GlobalEvents.FaceBookInitOver);
    }

    public void GetPlayerInfo()
    {
        Info.FBLogined.Value = Social is { IsInitialized: true, Token: not null };
        if (Info.FBLogined)
            FBGraph.GetPlayerInfo(Social!.Token!.Text);
    }

    public void OnLoginClick()
    {
        PlatformUtil.LeavesForUs = true;
        FBLogin.PromptForLogin(OnLoginComplete);
    }

    public void OnLoginComplete(bool success)
    {
        Info.FBLogined.Value = success;
        if (!success)
        {
            // The window opens again with its failed mark and with no action to run on closing.
            OpenSignIn(null, failed: true);
            return;
        }
        // The token is there, because PromptForLogin reports success only when it is not null.
        FBGraph.GetPlayerInfo(Social!.Token!.Text);
        EventDispatcher.TriggerEvent(GlobalEvents.FaceBookLoginedSuccessful);
    }

    public void OnAppleLoginClick()
    {
        // Removing first keeps the handler registered once however often the button is pressed;
        // removing an absent handler does nothing.
        PlatformEvents.appleLoginBack -= OnAppleMessage;
        PlatformEvents.appleLoginBack += OnAppleMessage;
    }

    public void OnAppleLoginComplete(bool success, string userid)
    {
        Info.FBLogined.Value = success;
        if (!success)
        {
            OpenSignIn(null, failed: true);
            return;
        }
        // The id is the key to an account's copy of the record, so nothing else may stand in for it.
        if (userid != "")
            Info.PlayerFBID.Value = userid;
        EventDispatcher.TriggerEvent(GlobalEvents.FaceBookLoginedSuccessful);
        // Raised here directly, since this path fetches no profile through FBGraph.
        EventDispatcher.TriggerEvent(GlobalEvents.FaceBookUserInfoLoaded);
        EventDispatcher.TriggerEvent(GlobalEvents.AppleLogin);
        Record.SetBool(AppleLoginKey, true);
    }

    /// <summary>
    /// The window receives its arguments by position: the closing action first, then the failed
    /// mark.
    /// </summary>
    private static void OpenSignIn(Action? closed, bool failed) =>
        EventDispatcher.TriggerEvent<string, object?[]>(GlobalEvents.Ask, SignInWindow, [closed, failed]);

    /// <summary>
    /// A missing "success" counts as "0" and so as failure, while any other text is success. The
    /// user id arrives under "name".
    /// </summary>
    private void OnAppleMessage(Dictionary<string, string> message) =>
        OnAppleLoginComplete(message.GetValueOrDefault("success", "0") != "0", message.GetValueOrDefault("name", ""));
}
