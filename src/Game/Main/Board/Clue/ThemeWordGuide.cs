namespace Tovel.Game;

/// <summary>Points at a rectangle of the board and darkens the rest. Opened with a <see cref="ThemeWordGuideParam"/>.</summary>
public sealed class ThemeWordGuide : AdjustBoardArrowGuide
{
    public Node targetArea = null!;

    public ThemeWordGuideParam? param => guideParam as ThemeWordGuideParam;

    public override void OnOpen()
    {
        base.OnOpen();
        if (param == null)
            return;
        targetArea.LocalPosition = param.targetRect.Middle;
        targetArea.Size = param.targetRect.Size;
    }

    protected override void ShowMask()
    {
        if (param != null)
            curRoot?._imageMask.ShowRect(param.targetRect, targetRaycastEnable: false);
    }

    protected override void HighLightUIs() { }
}

/// <summary>A guide's target with the rectangle that stays clear, given by its upper left corner.</summary>
public sealed class ThemeWordGuideParam(UILayerTarget? target, float xMin, float yMin, float width, float height, Action? clickGotIt, Action? onClose)
    : GuideParam(target, clickGotIt, onClose, null)
{
    public Box targetRect = new(xMin, yMin - height, xMin + width, yMin);
}
