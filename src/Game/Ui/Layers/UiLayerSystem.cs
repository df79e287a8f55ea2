namespace Tovel.Game;

/// <summary>Raises what a guide explains above the guide's mask, and puts it back afterwards.</summary>
public sealed class UiLayerSystem : ISystem
{
    /// <summary>Shows the node at its own place in the drawing order. With <paramref name="raycaster"/> it takes taps there.</summary>
    public void HighLightUI(Node element, UILayer layer, int layerSortOrder, bool raycaster)
    {
        element.Active = true;
        element.Ensure<UiLayerInfo>().Raise(new DrawOrder(Enum.Parse<DrawLayer>(layer.ToString()), layerSortOrder), raycaster);
    }

    public void HighLightUIs(IEnumerable<Node> elements, UILayer layer, int layerSortOrder, bool raycaster)
    {
        foreach (var element in elements)
            HighLightUI(element, layer, layerSortOrder, raycaster);
    }

    public void ResetUiLayer(Node? element) => element?.Get<UiLayerInfo>()?.Restore();

    public void ResetUiLayers(IEnumerable<Node?> elements)
    {
        foreach (var element in elements)
            ResetUiLayer(element);
    }
}
