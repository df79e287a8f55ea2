/*
 * Passes the end of a drag on to one replaceable callback, and lets other code stop the scrolling
 * at once.
 */
namespace Tovel.Game;

/// <summary>The scrolling area of a board.</summary>
public sealed class CellsScrollRect : Component
{
    private Action? endDragCallback;

    public ScrollView View => field ??= Node.Get<ScrollView>()!;

    public void OnEndDrag(Action? callback) => endDragCallback = callback;

    public void StopInertia()
    {
        View.Inertia = false;
        View.Halt();
    }

    protected override void WhenCreated()
    {
        // StopInertia leaves inertia off, so each new drag has to switch it on again.
        View.DragStarted.Add(() => View.Inertia = true);
        View.DragFinished.Add(() => endDragCallback?.Invoke());
    }
}
