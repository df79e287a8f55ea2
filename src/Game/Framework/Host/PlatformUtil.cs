using static VideZozadazor.PlatformAndroid;

namespace VideZozadazor;

/// <summary>What features ask of the phone, and the flag that chooses between release and test.</summary>
public static class PlatformUtil
{
    /// <summary>The game itself sends the player out of the app, so the return is no occasion for an ad.</summary>
    public static bool LeavesForUs { get; set; }

    /// <summary>Without one, nobody listens.</summary>
    public static ISpeech? Speech { get; set; }

    private static BoolPrefData forceRelease => field ??= new BoolPrefData("forceRelease", false);

    /// <summary>Developer option: a development build behaves as a release.</summary>
    public static bool ForceRelease
    {
        get => forceRelease.Value;
        set => forceRelease.Value = value;
    }

    public static void Init()
    {
        var node = new Node(nameof(PlatformEvents));
        node.Add<PlatformEvents>();
        AppEngine.AddDontGameObject(node);
    }

    /// <param name="ignoreForce">True for those who must know what the build really is.</param>
    public static bool GetAppIsRelease(bool ignoreForce = false) => (!ignoreForce && ForceRelease) || AppIsRelease();

    public static string GetAdId() => Ask(host => host.AdvertisingId, "");

    public static bool IsTestDevices() => AppSettings.TestDevices.Contains(GetAdId());

    public static string GetDeviceId() => GetIDFA() is { Length: > 0 } id && !id.StartsWith("000000") ? id : Device.Id;

    public static string GetIDFA() => Ask(host => host.AndroidId, "");

    public static string GetBIIDFA() => Ask(host => host.UniquePseudoId, "");

    public static bool GetNetReachAble() => Ask(host => host.IsNetEnabled, false);

    public static string GetNativeCountry() => Ask(host => host.Country, "");

    public static string GetProductName() => Ask(host => host.AppLabel, "app");

    public static string GetVersionName() => Device.Version;

    public static int GetVersionCode() => GameSetting.BuildVersion;

    public static string GetPlatForm() => "android";

    public static int GetNotificationBackId() => Ask(host => host.ClickedNotificationId, 0);

    public static int GetNotificationState() => 1;

    public static bool AppIsInstall(string packageName) => Ask(host => host.IsInstalled(packageName), true);

    public static void sendException(string name, string message) => Tell(host => host.LogException(name + " " + message));

    public static void ShareGamePicture(string text, string pic) => Tell(host => host.ShareTextPicture(text, pic));

    public static void RestartApplication() => Tell(host => host.RestartApplication());

    public static void OpenSetting() => PlatformAndroid.OpenSetting();

    /// <summary>Hands a link to the system: a page to the browser, a mail link to the mail app.</summary>
    public static void OpenUrl(string url) => Tell(host => host.OpenUrl(url));

    public static string MyEscapeURL(string text) => Uri.EscapeDataString(text);

    public static void SendEmail(string subject, string body, string to) =>
        OpenUrl($"mailto:{to}?subject={MyEscapeURL(subject)}&body={MyEscapeURL(body)}");

    public static void RequestVoicePermission() => Speech?.RequestPermission();

    public static void StartListen() => Speech?.StartListen();

    public static void StopListen() => Speech?.StopListen();

    // What follows has a meaning only on other kinds of phone.
    public static bool WordCheck(string word) => false;

    public static string GetMobileNetworkOperator() => "";

    public static string GetKeyFromChain(string key) => "";

    public static void SaveToKeyChain(string key, string value) { }

    public static void OpenAppStore(string url) { }

    public static void RequestPushAuthentication() { }
}
