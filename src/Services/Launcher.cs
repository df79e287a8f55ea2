using VideZozadazor;

namespace Tovel.Services;

/// <summary>How a run of the game begins.</summary>
public sealed record LaunchOptions
{
    public static string UsualStoreFolder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tovel");

    public string StoreFolder { get; init; } = UsualStoreFolder;
    public bool Development { get; init; }

    /// <summary>A window to show by itself, in place of the game's screens.</summary>
    public string? Window { get; init; }

    /// <summary>Without one, each run is different.</summary>
    public int? Seed { get; init; }
}

/// <summary>Joins the game and its stand-ins. The window, Drive and the tests all start and end the game here.</summary>
public static class Launcher
{
    /// <summary>The loading screen has given way to the game.</summary>
    public static bool Loaded => Stage.Find("Init") is null && Stage.Find(GameLoadingWindow.Template) is not { Shown: true };

    public static void Start(LaunchOptions options)
    {
        OpenEngine(options);
        StartGame();
        if (options.Window is { } name) OpenWhenLoaded(name).Forget();
    }

    /// <summary>Stage, catalogue, store, sound and the outside's file: all that there is before the game.</summary>
    public static void OpenEngine(LaunchOptions options)
    {
        Stage.Open();
        Catalog.Open();
        Catalog.AddKind(SheetReader.Load);
        Framework.ThreadMgr.Init();
        Store.Open(options.StoreFolder);
        Device.Open(options.Development, options.Seed);
        Audio.Open();
        Outside.Open();
    }

    public static void StartGame()
    {
        // The stand-ins, one a line, in the order of the alphabet.
        AttributionSdk.Service = new LocalAttribution();
        LocalAdMediation.Open();
        LocalBackend.Open();
        LocalBilling.Open();
        LocalCatalogUpdates.Open();
        LocalCloudApp.Open();
        LocalContentServer.Open();
        LocalNotifications.Open();
        LocalOfferwall.Open();
        LocalRemoteConfig.Open();
        CrashReporter.Service = new CrashLog();
        IFixMgr.Runtime = new PatchRuntime();
        PlatformAndroid.Host = new PhoneHost();
        LocalSocialNetwork.Open();
        LocalSpeech.Open();
        LocalStoreReview.Open();

        // The game itself begins with its loading scene.
        GameMain.Launch();
    }

    /// <summary>The app goes to the background or comes back. It may never come back, so what it wrote on leaving is saved.</summary>
    public static void Pause(bool paused)
    {
        Stage.Pause(paused);
        if (paused) Store.Flush();
    }

    /// <summary>Lets the game say its last words, then saves them.</summary>
    public static void Quit()
    {
        Stage.Close();
        Store.Close();
    }

    private static async Task OpenWhenLoaded(string window)
    {
        while (!Loaded) await Clock.Delay(0.1f);
        // The main scene must have started before it can be taken down.
        await Clock.Delay(0.1f);
        WindowCommands.ShowAlone(window);
    }
}
