namespace Tovel.Game;

/// <summary>What a guide points at, lifts and says, and what follows it. Exactly one of its two actions runs.</summary>
public class GuideParam(UILayerTarget? target, Action? clickGotIt, Action? onClose, List<UILayerTarget>? highLightUIs,
    string? des = null, bool guideMask = false)
{
    public UILayerTarget? targetInfo = target;
    public Action? clickGotIt = clickGotIt;
    public Action? onClose = onClose;
    public List<UILayerTarget>? highLightUIs = highLightUIs;
    public string? desStr = des;

    /// <summary>Darkens with the guide layer's own mask, which covers windows too, instead of the screen's.</summary>
    public bool guideMask = guideMask;

    public bool showTapToContinue = true;

    public GuideParam(string? des, bool guideMask) : this(null, null, null, null, des, guideMask)
    {
    }
}

/// <summary>For a guide with a second arrow.</summary>
public class TwoArrowGuideParam(UILayerTarget? target, UILayerTarget target2, Action? clickGotIt, Action? onClose,
    List<UILayerTarget>? highLightUIs) : GuideParam(target, clickGotIt, onClose, highLightUIs)
{
    public UILayerTarget target2 = target2;
}
