namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class PlayerSignSystem : ISystem
{
    public bool IsCanSign() => false;

    public void DelayRefresh() { }
}
