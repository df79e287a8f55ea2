namespace Tovel.Game;

/// <summary>The entrance to the jigsaw; the feature is closed.</summary>
public sealed class SpringActivityEntrance : Component
{
    public void AddFlowerAnim() { }
}
