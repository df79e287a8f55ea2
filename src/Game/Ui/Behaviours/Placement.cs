using System.Numerics;

namespace Tovel.Game;

/// <summary>Stands between two places, by how tall the screen is.</summary>
public sealed class FlowerPosSuit : Component
{
    public Vector2 pointSmall, pointLarge;
    public float baseSmall = 1.333f, baseLarge = 2.165f;

    protected override void WhenStarted()
    {
        float aspect = Screen.PixelHeight / (float)Screen.PixelWidth;
        Node.WorldPosition = Vector2.Lerp(pointSmall, pointLarge, Math.Clamp((aspect - baseSmall) / (baseLarge - baseSmall), 0, 1));
    }
}

/// <summary>Gives its node a place of its own in the order of drawing.</summary>
public sealed class LayerSort : Component
{
    public int order;

    protected override void WhenStarted() => Node.Order = new(Node.Order?.Layer ?? DrawLayer.Default, order);
}
