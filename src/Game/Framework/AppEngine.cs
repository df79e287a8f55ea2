/*
 * Creates the modules and the system manager in its static constructor and passes start, frames,
 * pauses, UI changes and the end on to them. Init stores the callback, waits for the remote
 * defaults and goes on to OnLoadConfigSuccess, which starts data, modules and systems in that
 * order. When the systems report completion, OnSystemsStarted runs both AfterInit steps and then
 * the callback, once per Init. Frames and pauses reach systems before modules, while UI changes
 * reach modules first.
 */
namespace Tovel.Game;

/// <summary>The hub of the game: it owns the modules and the systems, and carries the app's life to them in a fixed order.</summary>
public static class AppEngine
{
    private static readonly List<Node> m_DontGameObjects = [];
    private static GameScene _currentGameScene;
    private static Action? s_InitSuccess;
    /// <summary>
    /// Set once in Init and read at each pause change, to notice that the network has appeared
    /// since the start.
    /// </summary>
    private static bool startedOffline;

    /// <summary>
    /// Field and property initializers run before this body, so Modules already exists when the
    /// first module is registered.
    /// </summary>
    static AppEngine()
    {
        SyncManager = Modules.Registered<DataSyncManager>();
        SGameSettingManager = Modules.Registered<GameSettingManager>();
        STimeHeart = Modules.Registered<TimeHeart>();
        STimersManager = Modules.Registered<TimersManager>();
        SDownloadManager = Modules.Registered<DownloadManager>();
        SObjectPoolManager = Modules.Registered<ObjectPoolManager>();
        SSoundManager = Modules.Registered<SoundManager>();
        SUIManager = Modules.Registered<UIManager>();
        SPurchaserManager = Modules.Registered<PurchaserManager>();
        SAdManager = Modules.Registered<AdManager>();
        SNetworkManager = Modules.Registered<NetworkManager>();
        SSDKManager = Modules.Registered<SDKManager>();
        assetbundleLoader = new AssetBundleManager();
        SSystemManager = new SystemManager();
        Modules.Registered<KeyEventManager>();
    }

    public static ModuleManager Modules { get; } = new();
    public static DataSyncManager SyncManager { get; }
    public static GameSettingManager SGameSettingManager { get; }
    public static TimeHeart STimeHeart { get; }
    public static TimersManager STimersManager { get; }
    public static DownloadManager SDownloadManager { get; }
    public static ObjectPoolManager SObjectPoolManager { get; }
    public static SoundManager SSoundManager { get; }
    public static UIManager SUIManager { get; }
    public static PurchaserManager SPurchaserManager { get; }
    public static AdManager SAdManager { get; }
    public static NetworkManager SNetworkManager { get; }
    public static SDKManager SSDKManager { get; }
    public static AssetBundleManager assetbundleLoader { get; }
    public static SystemManager SSystemManager { get; }

    public static GameScene currentGameScene
    {
        get => _currentGameScene;
        set
        {
            _currentGameScene = value;
            // Each assignment is logged, even if the scene stays the same.
            GameAnalyze.LogUsetAction(value.ToString());
        }
    }

    public static T? GetModule<T>() where T : IModule => Modules.GetModule<T>();

    public static T GetSystem<T>() where T : ISystem => SSystemManager.GetSystem<T>();

    /// <summary>Starts modules and systems; the callback runs when the last system has started.</summary>
    public static void Init(Action callback)
    {
        // Stored before the start begins, because OnSystemsStarted does nothing without a stored
        // callback.
        s_InitSuccess = callback;
        startedOffline = !Web.Reachable;
        Start().Forget();

        static async Task Start()
        {
            await StartupSteps.WaitFor("the remote defaults", FireBaseSDK.SetDefault);
            Log.Guard(FireBaseSDK.FallBackOnDefaults);
            OnLoadConfigSuccess();
        }
    }

    public static void OnLoadConfigSuccess()
    {
        Log.Guard(DataManager.Init);
        Log.Guard(Modules.Init);
        // Registered before SSystemManager.Init, so that systems which complete during it still
        // reach the callback.
        SSystemManager.Complete(OnSystemsStarted);
        Log.Guard(Framework.SystemMgr.Init);
        SSystemManager.Init();
    }

    public static void Update()
    {
        SSystemManager.Execute(Clock.Delta);
        Modules.Execute(Clock.Delta);
    }

    public static void ApplicationPause(bool pause)
    {
        // Runs on pausing as well as on resuming, and only restarts a game that began without a
        // network and has one now.
        if (startedOffline && Web.Reachable)
            CommandBinder.DispatchBinding(GameEvent.AppRestart);
        SSystemManager.Pause(pause);
        Modules.Pause(pause);
        GetSystem<NotificationSystem>().CheckPlayerClickNotifi();
    }

    public static void Destroy()
    {
        // Modules are released while still registered and before the data is cleared; the lasting
        // nodes go last.
        Modules.Release();
        Modules.UnRegisteredAll();
        DataManager.Clear();
        foreach (var node in m_DontGameObjects)
            node.Destroy();
        m_DontGameObjects.Clear();
    }

    public static void SwitchUI(GameUI UiToSwitch)
    {
        Modules.OnEnterUI(UiToSwitch);
        SSystemManager.OnEnterUI(UiToSwitch);
    }

    /// <summary>
    /// Without a director the comparison yields false, so this can be asked before the main scene
    /// exists.
    /// </summary>
    public static bool InGame() => MainSceneDirector.Instance?.IsInGame() == true;

    /// <summary>Keeps a node until the app quits.</summary>
    public static void AddDontGameObject(Node go)
    {
        // Keeps a node from being listed, and later destroyed, twice.
        if (m_DontGameObjects.Contains(go))
            return;
        m_DontGameObjects.Add(go);
        go.Lasting = true;
    }

    private static void OnSystemsStarted()
    {
        // Taken first, so that a system which completes a second time does not finish the start again.
        if (s_InitSuccess is not { } started)
            return;
        s_InitSuccess = null;
        // Both AfterInit steps come before the callback, so its code finds them already run.
        Log.Guard(Modules.AfterInit);
        Log.Guard(SSystemManager.AfterInit);
        started();
    }
}
