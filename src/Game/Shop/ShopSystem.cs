namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class ShopSystem : ISystem
{
    /// <summary>Takes over the test group of <see cref="ShopABConfig"/>; false when there is none to take.</summary>
    public bool SetABConfig() => false;
}
