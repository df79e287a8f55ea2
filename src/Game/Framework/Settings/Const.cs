/*
 * Gathers shared numbers as compile-time constants and the backend's addresses as properties. The
 * server addresses are put together at each read: the kind of build picks the release or the test
 * host from AppSettings, and a fixed path is added. Since AppSettings throws for a missing line,
 * reading an address can throw too, and which line is needed depends on the kind of build.
 */
namespace Tovel.Game;

/// <summary>The app's version, the addresses of its backend and the numbers that the whole game shares.</summary>
public static class Const
{
    /// <summary>
    /// Constants are copied into the code that uses them, so another assembly sees a changed number
    /// only after it is built again.
    /// </summary>
    public const int TotalLevelCount = 13165;
    public const string LevelLanguage = "EN";
    public const string AndroidVersion = "4.11.1";
    public const string iOSVersion = "1.0.0";
    public const string Android = "Android";
    public const string iOS = "iOS";
    public const int VIDEO_REWARD = 25;
    public const int hardLevelCup = 20;
    public const string DefaultTag = "campaign";
    public const string defaultPet = "1000001";
    public const int emailversion = 1;
    public const bool reportFB = true;
    public const int FacebookLoginCoin = 200;
    public const int UnlockLevel_cupRank = 1;
    public const int UnlockLevel_wisdomkGui = 45;
    public const int UnlockLevel_title = 1;
    public const int UnlockLevel_turnTable = 9;
    public const int UnlockLevel_oneWord = 20;
    public const int UnlockLevel_newDaily = 25;
    public const int UnlockLevel_dailyTheme = 30;
    public const int UnlockLevel_fastRace = 30;
    public const int UnlockLevel_dailyLogin = 1;
    public const int UnlockLevel_BattlePass = 19;
    public const int UnlockLevel_elite = 50;
    public const int IceBreakTodayLoginCount = 2;
    public const int TurnTableTodayLoginCount = 3;
    public const int OnlineBundleVersion = 4;
    public const int FBGIFTTitleId = 1;
    public const int HomeProfileGui = 17;
    public const int ClassicWinShowShop = 7;
    public const int Hint1UnLockLevel = 2;
    public const int Hint2UnLockLevel = 13;
    public const int Hint3UnLockLevel = 21;
    public const int Hint4UnLockLevel = 34;
    public const int DONTWIN = 0;
    public const int WIN = 1;
    public const float RankPanelWaitloading = 0.2f;

    public static string Version => AndroidVersion;
    /// <summary>
    /// Part of the folders in PathLevelConst, so another value also moves the place from which
    /// levels and pictures are fetched.
    /// </summary>
    public static string Platform => Android;

    /// <summary>Developer option: the boards play by themselves and skip their popups.</summary>
    public static bool AutoPlay { get; set; }

    /// <summary>Developer option: automatic play types the answers instead of winning outright.</summary>
    public static bool UseInput { get; set; }

    /// <summary>
    /// The path is appended as it stands, so the host in the settings must not end in a slash: "h/"
    /// would give "h//api".
    /// </summary>
    public static string ServerUrl => (IsRelease ? AppSettings.ApiHost : AppSettings.TestApiHost) + "/api";
    public static string Elite_ServerUrl => ServerUrl;
    public static string AsyncServerUrl => FunctionsHost + "/syncDatav3";
    public static string SpecialSyncUrl => FunctionsHost + "/getMyDate";
    public static string GetOnLineSyncDataUrl => FunctionsHost + "/syncDataGet";
    public static string PostOnLineSyncDataUrl => FunctionsHost + "/syncDataUp";
    /// <summary>
    /// This address and the next do not depend on the kind of build; each has one line in the
    /// settings.
    /// </summary>
    public static string ServerRootUrl => AppSettings.FileServer;
    public static string OnLineBundleUrl => AppSettings.ContentServer;

    public static string APP_EMAIL => AppSettings.SupportMail;
    public static string WORD_EMAIL => AppSettings.WordMail;
    public static string APPSTORE_URL => AppSettings.StorePage;
    public static string FACEBOOKMAINURL => AppSettings.SocialPage;
    public static string FanPage_URL => AppSettings.FanPage;

    // Asked at every read, so that forcing release moves these addresses at once.
    private static bool IsRelease => PlatformUtil.GetAppIsRelease(false);
    /// <summary>
    /// Within this class the bare name means this property, which follows the kind of build;
    /// AppSettings.FunctionsHost is the release host alone.
    /// </summary>
    private static string FunctionsHost => IsRelease ? AppSettings.FunctionsHost : AppSettings.TestFunctionsHost;
}
