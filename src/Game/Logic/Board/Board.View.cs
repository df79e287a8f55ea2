using System.Numerics;
using Framework;

namespace Zumbrile;

// How the grid lies in the window: it scrolls both ways, is shown in two sizes, and keeps the square in use in sight.
public sealed partial class Board
{
    private const float ScrollSeconds = 0.5f, FlySeconds = 0.5f, LargeScale = 1.5f, Margin = 16, SideMargin = 48;

    public Grid gridLayout = null!;

    /// <summary>Holds the grid; both views move it.</summary>
    public Node content = null!;

    public ScrollView down = null!, across = null!;

    /// <summary>What is free of keys and buttons; the window around it only cuts, and follows slowly.</summary>
    public Node viewPort = null!, window = null!;

    public Node HintPosition = null!;
    public Particles HintTrailObj = null!;

    /// <summary>What the keys and the buttons above them take from the view, and what the buttons alone take.</summary>
    public float focusedRoom, restingRoom;

    private Cell? hintCell;
    private Vector2 gridSize;
    private float scale = 1;

    public static bool IsLarge => DataMgr.ZumbrileScale.Value;

    /// <summary>Between the two sizes. What the player is busy with stays where it is.</summary>
    public void ChangeScale()
    {
        DataMgr.ZumbrileScale.Value = !IsLarge;
        Node.KillTweens();
        Tween.Value(Node, scale, IsLarge ? LargeScale : 1, ScrollSeconds, Zoom).Ease(Curve.OutCubic).Then(() =>
        {
            if (curCell != null)
                AdjustContent(curCell);
        });
    }

    /// <summary>Scrolls the square into sight, and one of a middle column to the middle.</summary>
    public void AdjustContent(Cell cell)
    {
        var (box, view) = (cell.Node.LayoutBox, viewPort.LayoutBox);
        int column = CellList.IndexOf(cell) % gridLayout.Columns;
        float right = column == 0 ? Math.Max(0, view.Left + SideMargin - box.Left)
            : column == gridLayout.Columns - 1 ? Math.Min(0, view.Right - SideMargin - box.Right)
            : view.Middle.X - box.Middle.X;
        float up = box.Bottom < view.Bottom + Margin ? view.Bottom + Margin - box.Bottom
            : box.Top > view.Top - Margin ? view.Top - Margin - box.Top : 0;
        across.ScrollTo(across.Position - right, ScrollSeconds);
        down.ScrollTo(down.Position + up, ScrollSeconds);
    }

    /// <summary>The keys leave less room while a square is chosen.</summary>
    public void AdjustViewportSize(bool focused)
    {
        float height = Node.Height - (focused ? focusedRoom : restingRoom);
        viewPort.Height = height;
        window.KillTweens();
        window.TweenSize(window.Size with { Y = height }, ScrollSeconds).Ease(Curve.OutCubic);
    }

    private void FitView() => AdjustViewportSize(curCell != null);

    private void FocusChanged()
    {
        FitView();
        if (curCell != null)
            AdjustContent(curCell);
        else
            down.ScrollTo(down.Position, ScrollSeconds);
    }

    private void MeasureGrid()
    {
        int rows = (gridLayout.Node.Children.Count + gridLayout.Columns - 1) / gridLayout.Columns;
        gridSize = new Vector2(gridLayout.Columns, rows) * (gridLayout.Cell + gridLayout.Gap) - gridLayout.Gap + gridLayout.Padding.Size;
        gridLayout.Node.Size = gridSize;
        Layout.Now(gridLayout.Node);
        AdjustViewportSize(false);
        Zoom(IsLarge ? LargeScale : 1);
        (across.Position, down.Position) = (0, 0);
    }

    // A small grid stands in the middle of what the keys leave free, so that it needn't move when they come.
    private void Zoom(float wanted)
    {
        var middle = viewPort.LayoutBox.Middle;
        if (curCell != null)
            middle = Vector2.Clamp(curCell.Node.LayoutPosition, new(viewPort.LayoutBox.Left, viewPort.LayoutBox.Bottom), new(viewPort.LayoutBox.Right, viewPort.LayoutBox.Top));
        var held = gridLayout.Node.FromLayout(middle);
        scale = wanted;
        gridLayout.Node.SetScale(scale);
        content.Size = Vector2.Max(gridSize * scale, new(viewPort.Width, Node.Height - focusedRoom));
        var moved = gridLayout.Node.ToLayout(held) - middle;
        across.Halt();
        down.Halt();
        across.Position = Math.Clamp(across.Position + moved.X, 0, across.Range);
        down.Position = Math.Clamp(down.Position - moved.Y, 0, down.Range);
    }

    /// <summary>The player comes back to the clue that was won last.</summary>
    private void CenterLastCellOrHighlighted()
    {
        if ((Find(GameMgr.LogicProcessData.Value.cellState.Keys.LastOrDefault() ?? "") ?? CellList.Find(cell => cell.IsSolved)) is { } cell)
            AdjustContent(cell);
    }

    // The square may be scrolling while the hint flies to it.
    private IEnumerator Fly(Cell cell)
    {
        hintCell = cell;
        var trail = HintTrailObj.Node;
        trail.LayoutPosition = HintPosition.LayoutPosition;
        HintTrailObj.Play();
        for (float left = FlySeconds; left > 0 && Vector2.Distance(trail.LayoutPosition, cell.Node.LayoutPosition) > 10; left -= Clock.Delta)
        {
            trail.LayoutPosition = Vector2.Lerp(trail.LayoutPosition, cell.Node.LayoutPosition, Math.Min(1, Clock.Delta / left));
            yield return null;
        }
        HintTrailObj.Stop();
        Finish(cell);
    }

    private void Finish(Cell cell)
    {
        if (!BlockHint)
            return;
        BlockHint = false;
        // It may have been chosen in the meantime.
        if (cell == curCell)
            SelectCell(null);
        cell.Solve();
        Refresh();
        EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileCheck, cell, true);
    }
}
