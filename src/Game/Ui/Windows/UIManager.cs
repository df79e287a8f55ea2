using WindowStatus = Tovel.Game.UIWindowBase.WindowStatus;

namespace Tovel.Game;

/// <summary>Opens and closes every window of the game by the name of its template ("X.prefab").</summary>
public sealed partial class UIManager : IModule
{
    private const string RootName = "UIManager";

    private static readonly Dictionary<string, Template> s_AnsyGameObjects = [];
    private static readonly Dictionary<string, List<UIWindowBase>> s_UIs = [];
    private static readonly Dictionary<string, List<UIWindowBase>> s_hideUIs = [];
    private static readonly UIType[] TopSearchOrder = [UIType.Guide, UIType.PopUp, UIType.TopBar, UIType.Normal, UIType.Fixed];
    private static Node? s_UIManagerGo;

    // Windows that were asked for and stand at the next frame, and whether the back key was pressed meanwhile.
    private static int onTheWay;
    private static bool backWaits;

    public static bool isInit { get; private set; }

    public static Node UIManagerGo
    {
        get
        {
            if (!s_UIManagerGo.Exists())
                CreatUiManager();
            return s_UIManagerGo!;
        }
    }

    public static UILayerManager UILayerManager => UIManagerGo.Get<UILayerManager>()!;
    public static UIStackManager UIStackManager => UIManagerGo.Get<UIStackManager>()!;

    // What the rooms below have to say to the player.
    public UIManager()
    {
        EventDispatcher.AddEventListener<string, float>(GlobalEvents.Notice, (text, seconds) => ShowMessage(text, seconds));
        EventDispatcher.AddEventListener<string, object?[]>(GlobalEvents.Ask, (window, arguments) => OpenUIAsync(window, null, arguments));
    }

    public override void Init() => CreatUiManager();

    /// <summary>Finds the root of all windows, and makes it when the scene has none.</summary>
    public static void CreatUiManager()
    {
        s_UIManagerGo = Stage.Find<UILayerManager>()?.Node
            ?? (Template.Find(RootName + ".prefab") ?? throw new FileNotFoundException("The root of the windows is missing.")).Make();
        s_UIManagerGo.Name = RootName;
        LoadingGameObject = s_UIManagerGo.Find("DefaultUI/HighestUi/Loading");
        isInit = true;
    }

    /// <summary>Whether the window belongs to a feature that is still to come. What would open it is not due.</summary>
    public static bool IsLater(string UIName) => LaterWindows.Contains(UIName);

    /// <summary>Opens on top of its layer's stack; the callback runs when the window has arrived.</summary>
    public static void OpenUIAsync(string UIName, UICallBack? callback = null, params object?[] objs) =>
        OpenUIAsync(UIName, OpenType.Stack, closeCallback: null, null, callback, objs);

    public static void OpenUIAsync(string UIName, OpenType type, UICallBack? callback = null, params object?[] objs) =>
        OpenUIAsync(UIName, type, closeCallback: null, null, callback, objs);

    /// <summary>
    /// A preloaded window opens within the call, every other one at the next frame, in the order asked:
    /// so a window can ask for its successor and then close itself.
    /// </summary>
    public static void OpenUIAsync(string UIName, OpenType type, UISimpleCallBack? closeCallback, UISimpleCallBack? openCallback = null,
        UICallBack? displayCallback = null, params object?[] objs)
    {
        object[] arguments = (objs ?? [])!;
        if (IsOpenAndSingle(UIName))
            return;
        if (IsLater(UIName))
        {
            Stage.Post(() => LaterWindows.OpenAndClose(UIName, closeCallback, openCallback, displayCallback, arguments));
        }
        else if (!PreLoadManager.HasPreLoad(UIName))
        {
            onTheWay++;
            Stage.Post(() =>
            {
                onTheWay--;
                UIWindowBase? arrived = null;
                if (Load(UIName) && !IsOpenAndSingle(UIName))
                    arrived = OpenUIWindow(UIName, displayCallback, closeCallback, openCallback, type, arguments);
                if (backWaits && onTheWay == 0)
                {
                    backWaits = false;
                    arrived?.onBackPressed();
                }
            });
        }
        else if (PreLoadManager.GetPreLoad<Template>(PreLoadConst.preload_Prefab, UIName) is { } template)
        {
            s_AnsyGameObjects[UIName] = template;
            OpenUIWindow(UIName, displayCallback, closeCallback, openCallback, type, arguments);
        }
        else
        {
            BQReport.LogException("UINotFound", UIName);
        }
    }

    /// <summary>
    /// The back key is meant for what the player has just asked for, not for what still stands below. False if nothing is on its way.
    /// </summary>
    public static bool KeepBackForArrival() => backWaits = onTheWay > 0;

    /// <summary>Opens within the call. The template must have been loaded, by <see cref="PreloadUI"/> or an earlier opening.</summary>
    public static UIWindowBase OpenUIWindow(string UIName, UICallBack? displayCallback = null, UISimpleCallBack? closeCallback = null,
        UISimpleCallBack? openCallback = null, OpenType type = OpenType.Stack, params object[] objs)
    {
        if (GetUI(UIName) is { } open && !open.HaveDataChange(objs))
            return open;

        var ui = GetHideUI(UIName);
        if (ui != null)
            RemoveHideUI(ui);
        ui ??= CreateUIWindow(UIName);

        Log.Guard(() => openCallback?.Invoke(ui));
        Log.Guard(() => EventDispatcher.TriggerEvent("OpenUI", UIName));
        ui.objs = objs;
        ui.m_CloseCallback = closeCallback;
        AddUI(ui);
        UIStackManager.OnUIOpen(ui, type);
        UILayerManager.SetLayer(ui);
        ui.uiName = UIName;

        if (type == OpenType.Queue && UIStackManager.IsCovered(ui))
        {
            ui.Node.Active = false;
            // A kept window must not pass for a covered one: its opening steps are still to come.
            if (ui.windowStatus == WindowStatus.Hide)
                ui.windowStatus = WindowStatus.Closed;
        }
        else
        {
            Present(ui, displayCallback);
        }
        return ui;
    }

    public static void PreloadUI(string UIName)
    {
        if (!IsLater(UIName))
            Load(UIName);
    }

    public static UIWindowBase CreateUIWindow(string UIName)
    {
        var node = s_AnsyGameObjects[UIName].Make();
        node.Name = UIName;
        if (node.Get<UIWindowBase>() is not { } ui)
        {
            Log.Error($"{UIName} is no window: its root has no window class.");
            node.Blocks = true;
            ui = node.Add<StandInWindow>();
        }
        ui.anim ??= node.Get<Animator>();
        ui.windowStatus = WindowStatus.Create;
        Log.Guard(() => ui.Init(GetUIID(UIName)));
        UILayerManager.SetLayer(ui);
        return ui;
    }

    /// <summary>Only an opened window closes; the callback runs when it has left, before the one below is uncovered.</summary>
    public static void CloseUIWindow(UIWindowBase? UI, bool isPlayAnim = true, UICallBack? callback = null, params object[] objs)
    {
        if (UI is not { Gone: false, windowStatus: WindowStatus.Opened })
            return;

        UI.windowStatus = WindowStatus.Closing;
        if (isPlayAnim)
        {
            UI.StartExitAnim(Finish, objs);
            return;
        }
        Log.Guard(UI.OnCompleteExitAnim);
        Finish(UI, objs);

        void Finish(UIWindowBase window, object[] arguments)
        {
            Log.Guard(() => callback?.Invoke(window, arguments));
            CloseUIWindowCallBack(window);
        }
    }

    public static void CloseUIByName(string UIName, bool isPlayAnim = true) => CloseUIWindow(GetUI(UIName), isPlayAnim);

    /// <summary>Destroys every open window, without its closing steps and callbacks.</summary>
    public static void CloseAll()
    {
        var windows = s_UIs.Values.SelectMany(list => list).ToList();
        s_UIs.Clear();
        foreach (var ui in windows)
        {
            UIStackManager.OnUIClose(ui, recoveryLast: false);
            DestroyUI(ui);
        }
    }

    /// <summary>Leaves the stacks alone.</summary>
    public static void DestroyUI(UIWindowBase UI)
    {
        if (!Remove(s_hideUIs, UI))
            Remove(s_UIs, UI);
        if (UI.Gone)
            return;
        Log.Guard(UI.DestroyUi);
        UI.Node.Destroy();
    }

    /// <summary>Hands an open window over to the caller: it stays as it is, and the manager forgets it.</summary>
    public static void MoveUI(UIWindowBase UI)
    {
        UIStackManager.OnUIClose(UI);
        RemoveUI(UI);
    }

    public static UIWindowBase? GetUI(string UIName) => Newest(s_UIs, UIName);

    public static T? GetWindow<T>(string UIName) where T : UIWindowBase => GetUI(UIName) as T;

    public static UIWindowBase? GetHideUI(string UIName) => Newest(s_hideUIs, UIName);

    public static bool GetIsExits(UIWindowBase UI) => s_UIs.GetValueOrDefault(UI.Node.Name)?.Contains(UI) == true;

    public static bool GetIsExitsHide(UIWindowBase UI) => s_hideUIs.GetValueOrDefault(UI.Node.Name)?.Contains(UI) == true;

    public static int GetNormalUICount() => UIStackManager.ListNormalWindow.Count;

    public static int StackWindowCount() => UIStackManager.Count;

    public static bool isEmpty() => StackWindowCount() == 0;

    /// <summary>The foremost window below the layer of the curtains.</summary>
    public static UIWindowBase? GetTopUI() => TopSearchOrder.Select(UIStackManager.GetLastUI).FirstOrDefault(ui => ui != null);

    public static int GetUIID(string UIName)
    {
        int id = 0;
        while (s_UIs.GetValueOrDefault(UIName)?.Any(ui => ui.UIID == id) == true)
            id++;
        return id;
    }

    public static void AddUI(UIWindowBase UI) => Add(s_UIs, UI);

    public static void AddHideUI(UIWindowBase UI)
    {
        Add(s_hideUIs, UI);
        Log.Guard(UI.Hide);
    }

    public static void RemoveUI(UIWindowBase? UI)
    {
        string name = NameOf(UI);
        if (!s_UIs.ContainsKey(name))
            throw new InvalidOperationException($"UIManager: RemoveUI error dont find UI name: ->{name}<-  {UI}");
        if (!Remove(s_UIs, UI!))
            throw new InvalidOperationException($"UIManager: RemoveUI error dont find UI: ->{name}<-  {UI}");
    }

    public static void RemoveHideUI(UIWindowBase? UI)
    {
        string name = NameOf(UI);
        if (!Remove(s_hideUIs, UI!))
            throw new InvalidOperationException($"UIManager: RemoveUI error dont find: {name}  {UI}");
    }

    public static string[] GetCameraNames() => [.. UILayerManager.UICameraList.Select(camera => camera.m_key)];

    /// <summary>All is drawn in one view, so a camera is just the root of its layers.</summary>
    public static Node GetCamera(string? cameraKey = null) => UILayerManager.GetUICameraDataByKey(cameraKey).m_root;

    public static void ChangeUICamera(UIWindowBase ui, string cameraKey) => UILayerManager.SetLayer(ui, cameraKey);

    public static void ResetUICamera(UIWindowBase ui) => UILayerManager.SetLayer(ui);

    internal static void Present(UIWindowBase ui, UICallBack? displayCallback)
    {
        Log.Guard(ui.OnOpen);
        if (ui.Gone)
            return;
        Log.Guard(ui.Show);
        ui.StartAnim(displayCallback, ui.objs);
    }

    /// <summary>Strikes a closed window from the open ones, and keeps it if it is to be used again.</summary>
    internal static void Retire(UIWindowBase ui)
    {
        Remove(s_UIs, ui);
        if (ui.ReUse && !ui.Gone)
            AddHideUI(ui);
    }

    private static void CloseUIWindowCallBack(UIWindowBase UI)
    {
        UI.windowStatus = WindowStatus.Closed;
        UIStackManager.OnUIClose(UI);
        Log.Guard(UI.Hide);
        Log.Guard(UI.OnClose);
        Retire(UI);
    }

    private static bool IsOpenAndSingle(string name) => GetUI(name) is { IsSingle: true };

    private static bool Load(string name)
    {
        if (s_AnsyGameObjects.ContainsKey(name))
            return true;
        if (Template.Find(name) is { } template)
            return s_AnsyGameObjects.TryAdd(name, template);
        Log.Error($"The window {name} has no template.");
        return false;
    }

    private static string NameOf(UIWindowBase? ui) => ui?.Node.Name ?? throw new ArgumentException("UIManager: RemoveUI error l_UI is null: !");

    private static UIWindowBase? Newest(Dictionary<string, List<UIWindowBase>> lists, string name) =>
        lists.GetValueOrDefault(name)?.FindLast(ui => !ui.Gone);

    private static void Add(Dictionary<string, List<UIWindowBase>> lists, UIWindowBase ui)
    {
        if (!lists.TryGetValue(ui.Node.Name, out var list))
            lists[ui.Node.Name] = list = [];
        list.Add(ui);
    }

    private static bool Remove(Dictionary<string, List<UIWindowBase>> lists, UIWindowBase ui) =>
        lists.GetValueOrDefault(ui.Node.Name)?.Remove(ui) == true;
}
