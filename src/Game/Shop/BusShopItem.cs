namespace Tovel.Game;

/// <summary>One gift of a limited offer.</summary>
public sealed class BusShopItem;
