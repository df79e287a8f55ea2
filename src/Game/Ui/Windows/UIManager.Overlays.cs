namespace Tovel.Game;

// Toasts, the waiting overlay and the touch blocker.
public sealed partial class UIManager
{
    private const string ToastName = "ToastWindow.prefab";

    private static readonly Queue<ToastInfo> ToastQueue = [];

    public static int LoadingCount { get; private set; }
    public static Node? LoadingGameObject { get; private set; }

    /// <summary>Shows a short message over everything, after those that were asked for before it.</summary>
    public static void ShowMessage(string message, float time = 1.2f, ToastPositionEnum positionEnum = ToastPositionEnum.middle)
    {
        ToastQueue.Enqueue(new ToastInfo(message, positionEnum, time));
        if (!ToastWindow.isMessageShowing)
            CloseMessage();
    }

    /// <summary>The current toast is over: starts the next one.</summary>
    public static void CloseMessage()
    {
        ToastWindow.isMessageShowing = ToastQueue.TryDequeue(out var toast);
        if (toast == null)
            return;
        Stage.Post(() =>
        {
            UIWindowBase? window = null;
            Log.Guard(() => window = Load(ToastName) ? OpenUIWindow(ToastName, objs: toast) : null);
            if (window is not ToastWindow)
                CloseMessage();
        });
    }

    /// <summary>The overlay stays until each call has had its <see cref="CloseLoading"/>.</summary>
    public static void ShowLoading() => CountLoading(1);

    public static void CloseLoading() => CountLoading(-1);

    /// <summary>Swallows all touches. Not counted: the last caller wins.</summary>
    public static void BlockUI(bool block) => UILayerManager.BlockUI.Active = block;

    private static void CountLoading(int change)
    {
        LoadingCount = Math.Max(0, LoadingCount + change);
        if (LoadingGameObject is { Gone: false } overlay)
            overlay.Active = LoadingCount > 0;
    }
}
