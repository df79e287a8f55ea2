namespace Tovel.Game;

/// <summary>Remembers how a raised node was drawn and touched before.</summary>
public sealed class UiLayerInfo : Component
{
    private DrawOrder? order;
    private bool tookTouches;
    private bool raised;

    public void Raise(DrawOrder place, bool raycaster)
    {
        // A second raise must not take the first for the node's own state, or it would stay above the windows for good.
        if (!raised)
        {
            order = Node.Order;
            tookTouches = Node.TakesTouches;
            raised = true;
        }

        Node.Order = place;
        Node.TakesTouches = raycaster || (order != null && tookTouches);
    }

    public void Restore()
    {
        if (!raised)
            return;
        raised = false;
        Node.Order = order;
        Node.TakesTouches = tookTouches;
    }
}
