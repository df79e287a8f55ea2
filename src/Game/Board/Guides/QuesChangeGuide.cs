using System.Numerics;

namespace Tovel.Game;

/// <summary>Points at two fixed places, given as world positions in its further arguments.</summary>
public sealed class QuesChangeGuide : AdjustBoardArrowGuide
{
    public Node arrow2 = null!;
    public Node arrowTarget2 = null!;

    protected override void AdjustPosition()
    {
        if (objs is not [_, Vector2 first, Vector2 second])
            return;
        PointAt(first * Screen.UnitsPerWorld);
        arrowTarget2.WorldPosition = second;
        AdjustArrowPosition(arrowTarget2, arrow2);
    }
}
