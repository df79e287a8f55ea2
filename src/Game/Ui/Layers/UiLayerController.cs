namespace Tovel.Game;

/// <summary>A mask of its own with a simpler raising, for templates: a reset forgets whatever order the node had before.</summary>
public sealed class UiLayerController : Component
{
    public Node mask = null!;

    public void ShowMask() => mask.Active = true;

    public void CloseMask() => mask.Active = false;

    public void HighLightUI(Node element, int layer, bool raycaster)
    {
        if (element.Order == null)
        {
            element.Order = new DrawOrder(DrawLayer.Default, layer);
            element.TakesTouches = false;
        }

        element.TakesTouches |= raycaster;
    }

    public void HighLightUIs(IEnumerable<Node> elements, int layer, bool raycaster)
    {
        foreach (var element in elements)
            HighLightUI(element, layer, raycaster);
    }

    public void ResetUiLayer(Node element)
    {
        element.Order = null;
        element.TakesTouches = true;
    }

    public void ResetUiLayers(IEnumerable<Node> elements)
    {
        foreach (var element in elements)
            ResetUiLayer(element);
    }
}
