namespace Tovel.Game;

/// <summary>The shared host of routines that must outlive the window that starts them.</summary>
public sealed class AppThreadController : Component
{
    private static AppThreadController? _instance;

    public static AppThreadController instance => _instance.Exists()
        ? _instance!
        : _instance = Stage.Find<AppThreadController>() ?? new Node(nameof(AppThreadController)) { Lasting = true }.Add<AppThreadController>();
}
