namespace Tovel.Game;

/// <summary>Offers the back key (Escape) to its listeners, highest priority and newest first, until one uses it.</summary>
public sealed class KeyEventManager : IModule
{
    public enum Priority { lower, low, normal, high, higher, hpp, hppp }

    private static readonly Dictionary<Priority, List<Func<bool>>> backListenerDic = [];

    public static KeyEventManager? Instance { get; private set; }

    public override void Init()
    {
        Instance = this;
        Input.ListenForKeys(UIManager.UILayerManager, press =>
        {
            if (press.Key != Key.Escape)
                return false;
            // A held key must not run through all windows and on to the quit question.
            if (!press.Repeat)
                onBackPressed();
            return true;
        });
    }

    public static void AddBackPressListener(Priority priority, Func<bool> onBackListener)
    {
        if (!backListenerDic.TryGetValue(priority, out var listeners))
            backListenerDic[priority] = listeners = [];
        listeners.RemoveAll(IsOrphan);
        listeners.Insert(0, onBackListener);
    }

    public static void RemoveBackPressListener(Priority priority, Func<bool> onBackListener) =>
        backListenerDic.GetValueOrDefault(priority)?.Remove(onBackListener);

    public static void onBackPressed()
    {
        // What the waiting overlay covers is out of reach for the key too: a shop that left now would miss the answer to its purchase.
        if (UIManager.LoadingCount > 0 || UIManager.KeepBackForArrival())
            return;
        for (var priority = Priority.hppp; priority >= Priority.lower; priority--)
        {
            if (backListenerDic.TryGetValue(priority, out var listeners) && listeners.ToList().Any(used => !IsOrphan(used) && used()))
                return;
        }
    }

    private static bool IsOrphan(Func<bool> listener) => listener.Target is Component { Gone: true };
}
