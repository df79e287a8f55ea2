namespace Tovel.Game;

/// <summary>The windows of features that are still to come, listed in assets/windows/later.txt.</summary>
public static class LaterWindows
{
    private static HashSet<string>? names;

    /// <summary>Template names without their ending.</summary>
    public static IReadOnlySet<string> Names => names ??= Read();

    public static bool Contains(string name) => Names.Contains(Path.GetFileNameWithoutExtension(name));

    /// <summary>Tells everybody what a window that closed at once would tell them, so that nobody waits for it.</summary>
    internal static void OpenAndClose(string name, UISimpleCallBack? closed, UISimpleCallBack? opened, UICallBack? displayed, object[] objs)
    {
        var ui = new Node(name).Add<UIWindowBase>();
        ui.uiName = name;
        ui.windowStatus = UIWindowBase.WindowStatus.Closed;
        Log.Guard(() => opened?.Invoke(ui));
        Log.Guard(() => EventDispatcher.TriggerEvent("OpenUI", name));
        ui.objs = objs;
        ui.m_CloseCallback = closed;
        Log.Guard(() => displayed?.Invoke(ui, objs));
        Log.Guard(() => EventDispatcher.TriggerEvent("CloseUI", name));
        Log.Guard(() => ui.m_CloseCallback?.Invoke(ui));
        ui.Node.Destroy();
    }

    private static HashSet<string> Read() =>
    [
        .. (Catalog.Text("later.txt") ?? "").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Where(line => !line.StartsWith('#')),
    ];
}
