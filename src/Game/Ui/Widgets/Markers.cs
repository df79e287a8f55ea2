namespace Tovel.Game;

// Components that only mark a node.

public sealed class LocalizedAsset : Component
{
    public Node? localizeTarget;
}

public sealed class ShowAllRayCasts : Component;

public sealed class SellReadMe : Component;
