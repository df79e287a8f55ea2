using System.Numerics;

namespace Tovel.Game;

/// <summary>The drawing layers by which guides raise things.</summary>
public enum UILayer
{
    Default = 0,
    UI = 1,
    UI2 = 2,
    Toast = 3,
    BG = 4,
}

/// <summary>Places within a drawing layer.</summary>
public enum UiLayerOrder
{
    Cells = -50,
    def = 0,
    low = 100,
    Noamrl = 200,
    High = 300,
    Guide = 601,
}

/// <summary>Something that a guide raises above its mask, and may point at.</summary>
public sealed class UILayerTarget(Node? target = null, bool hasRaycaster = false)
{
    public Node? target = target;
    public UILayer layer = UILayer.Default;
    public UiLayerOrder order = UiLayerOrder.def;

    /// <summary>Whether it takes taps while it is raised.</summary>
    public bool hasRaycaster = hasRaycaster;

    /// <summary>From the target to where the arrow points.</summary>
    public Vector2 offset;
}
