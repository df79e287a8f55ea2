namespace Tovel.Game;

/// <summary>Owns the home root and the game root, and is the only way from one to the other.</summary>
public sealed class MainSceneDirector : Component
{
    public BaseRoot[] roots = [];

    /// <summary>Covers the scene until the first root is shown.</summary>
    public Node? Loading;

    private static MainSceneDirector? instance;

    /// <summary>The director of the main scene; null before that scene is loaded.</summary>
    public static MainSceneDirector? Instance => instance.Exists() ? instance : instance = Stage.Find<MainSceneDirector>();

    public GameUI currentUI { get; private set; } = GameUI.Home;

    public bool IsInHome() => currentUI == GameUI.Home;

    public bool IsInGame() => currentUI == GameUI.Game;

    public BaseRoot? GetUIRoot(GameUI ui) => Array.Find(roots, root => root._UiType == ui);

    public BaseRoot? GetVisibleRoot() => Array.Find(roots, root => root.IsVisible());

    /// <summary>Shows a root. Switching to the one that is shown builds it anew.</summary>
    public void SwitchUi(GameUI target, Action<bool>? callback = null)
    {
        GetUIRoot(currentUI)?.Hidden();
        if (target != currentUI)
            ResourceManager.ReleaseAll();
        Work.Run(NativeHeap.GiveBack).Forget();
        currentUI = target;
        GetUIRoot(target)?.Show(callback);
        AppEngine.SwitchUI(target);
        if (Loading.Exists())
            Loading.Destroy();
        EventDispatcher.TriggerEvent("SceneChanged");
        CrashReporter.SetCustomKey("SceneName", target.ToString());
        CrashReporter.Log("SwitchUi to " + target);
    }

    protected override void WhenEnabled() => EventDispatcher.AddEventListener(GlobalEvents.RecordReplaced, GoHomeAnew);

    protected override void WhenDisabled() => EventDispatcher.RemoveEventListener(GlobalEvents.RecordReplaced, GoHomeAnew);

    protected override void WhenStarted()
    {
        CrashReporter.Log("MainSceneDirector Start");
        BQReport.UserActive();
        BQReport.LogATT(1);
        foreach (var root in roots)
            root.Init();

        if (DataManager.ProcessData.firstGoToGameScene)
            SwitchUi(GameUI.Game, _ => FirstLevelShown());
        else
            SwitchUi(GameUI.Home);

        EventDispatcher.TriggerEvent(GlobalEvents.MainSceneShown);
        AppEngine.GetSystem<EmailSystem>().RequestEmailInfo();
    }

    // Behind the loading window.
    private void GoHomeAnew()
    {
        UIManager.CloseAll();
        // The counters follow the inventory, and a replaced record has not passed through it.
        EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), InventoryTrigger.refresh);
        UIManager.OpenUIAsync(GameLoadingWindow.Template, (window, _) => SwitchUi(GameUI.Home, _ => TimersManager.SetTimer(0.2f, () =>
        {
            // The board that was left has saved itself on its way out.
            SyncDataAccesser.ForgetBoards();
            UIManager.CloseUIWindow(window);
            UIManager.CloseAll();
        })));
    }

    private static void FirstLevelShown()
    {
        DataManager.ProcessData.firstGoToGameScene = false;
        UIManager.CloseUIByName(GameLoadingWindow.Template);
    }
}
