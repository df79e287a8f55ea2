/*
 * Turns and places a guide's arrow so that it points at the target from a base that moves with the
 * panel. AdjustPosition finds the point, PointAt moves anchor, panel and base there, and
 * AdjustArrowPosition sets the arrow. This repeats on each step while the guide is open, so the
 * template's distances are measured once, before anything moves.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>A guide whose arrow turns, so that it points from its base at the target.</summary>
public class AdjustBoardArrowGuide : BaseBoardArrowGuide
{
    public Node arrowBase = null!;

    // As the template has them.
    private float? arrowDistance;
    private float? baseAboveAnchor;

    protected override void AdjustPosition()
    {
        if (guideParam.targetInfo is { target: { Gone: false } target } info)
            PointAt(target.LayoutBox.Middle + info.offset);
        else
            Fail(new InvalidOperationException($"AdjustBoardArrowGuide.AdjustPosition  target?.gameObject=null  name={Node.Name}"));
    }

    protected void PointAt(Vector2 point)
    {
        if (arrow == null || arrowTarget == null)
            return;
        arrowDistance ??= Vector2.Distance(arrow.LayoutPosition, arrowTarget.LayoutPosition);
        baseAboveAnchor ??= arrowBase.LocalPosition.Y - arrowTarget.LocalPosition.Y;
        MoveAnchor(arrowTarget, point);
        // When the panel changes sides, the base is mirrored with it: 100 above the anchor becomes
        // 100 below.
        arrowBase.LocalPosition = arrowBase.LocalPosition with { Y = arrowTarget.LocalPosition.Y + Side * baseAboveAnchor.Value };
        AdjustArrowPosition(arrowTarget, arrow);
    }

    /// <summary>An arrow points down while it is not turned.</summary>
    protected void AdjustArrowPosition(Node anchor, Node pointer)
    {
        var way = anchor.LayoutPosition - arrowBase.LayoutPosition;
        float distance = arrowDistance ?? 0;
        // Straight down (0, -1) gives 0 degrees, straight right (1, 0) gives 90.
        pointer.Turn = float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y));
        // With less room than the arrow's distance, it sits on the base; this also keeps a zero
        // vector from being normalized.
        pointer.LayoutPosition = way.Length() <= distance ? arrowBase.LayoutPosition : anchor.LayoutPosition - Vector2.Normalize(way) * distance;
    }
}
