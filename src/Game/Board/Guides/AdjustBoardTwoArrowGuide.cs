/*
 * Adds a second target to the arrow guide, which it lifts, points at and resets itself, because
 * the base class handles just the targets it knows.
 */
namespace Tovel.Game;

/// <summary>A guide with two arrows from one base. Opened with a <see cref="TwoArrowGuideParam"/>.</summary>
public class AdjustBoardTwoArrowGuide : AdjustBoardArrowGuide
{
    public Node arrow2 = null!;
    public Node arrowTarget2 = null!;

    private UILayerTarget? Second => (guideParam as TwoArrowGuideParam)?.target2;

    public override void OnOpen()
    {
        base.OnOpen();
        if (Second != null)
            Lift(Second);
    }

    public override void OnClose()
    {
        Layers.ResetUiLayer(Second?.target);
        base.OnClose();
    }

    protected override void AdjustPosition()
    {
        // Must run first: it moves arrowBase, from which the second arrow is measured.
        base.AdjustPosition();
        if (Second?.target is not { Gone: false } target)
            return;
        arrowTarget2.LayoutPosition = target.LayoutBox.Middle;
        AdjustArrowPosition(arrowTarget2, arrow2);
    }
}
