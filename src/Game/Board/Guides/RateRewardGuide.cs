using System.Numerics;

namespace Tovel.Game;

/// <summary>Frames a whole word. Its further arguments are the size and the number of the word's squares.</summary>
public sealed class RateRewardGuide : BaseBoardArrowGuide
{
    private const float Room = 30;

    private Vector2 shift;

    /// <summary>The button taps the word for the player, since the next step talks about its clue.</summary>
    public override void OnGotClick()
    {
        if (ResponseClick)
            guideParam.targetInfo?.target?.Get<BaseCell>()?.OnClick();
        base.OnGotClick();
    }

    protected override void AdjustPosition()
    {
        if (arrowTarget == null || objs is not [_, float size, int count])
            return;
        arrowTarget.LocalPosition += shift;
        base.AdjustPosition();
        shift = new Vector2(size / 2 + Room, 0);
        arrowTarget.Size = new Vector2(size * count + 2 * Room, size + 2 * Room);
        arrowTarget.LocalPosition -= shift;
    }
}
