namespace Tovel.Game;

/// <summary>The badge on a square that offers its letter for a video. That offer is closed, so no square has one.</summary>
public sealed class IngameCellAdHint : Component
{
    public BaseCell? cell { get; set; }

    public void UpdateState() => Node.Active = cell?.State == CellState.normal;

    public void Destroy()
    {
        cell?.adHint = null;
        Node.Destroy();
    }
}
