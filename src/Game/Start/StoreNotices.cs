namespace Tovel.Game;

/// <summary>Tells the player when the saved game was damaged, or can't be written.</summary>
public sealed class StoreNotices : Component
{
    private const float ReadingSeconds = 5;

    public static void Begin() => new Node(nameof(StoreNotices)) { Lasting = true }.Add<StoreNotices>();

    protected override void WhenStepped(float seconds)
    {
        if (Store.TakeNotice() is { } notice)
            UIManager.ShowMessage(notice, ReadingSeconds);
    }
}
