using System.Numerics;

namespace Tovel.Game;

/// <summary>What an adjustment of <see cref="ScreenFit"/> changes.</summary>
public enum ScreenFitValue { none, localposition, scale, Top, Bottom }

/// <summary>One adjustment: a shift from the place in the template, or a scale.</summary>
public sealed class ScreenFitChild
{
    public ScreenFitValue screenfitvalue;
    public Vector2 targetvalue;

    public bool adjusted { get; set; }
}

/// <summary>Where a node stood before anybody fitted it.</summary>
public readonly record struct TransformData(Vector2 Offset, Vector2 Size)
{
    public static TransformData Of(Node node) => new(node.Offset, node.Size);
}

/// <summary>The adjustments for one shape of the screen. Each fit begins at the node's first place, so that they don't add up.</summary>
public sealed class ScreenFit
{
    public List<ScreenFitChild> screenFitChilds = [];

    public void Fit(Node node, TransformData origin)
    {
        var (offset, size) = (origin.Offset, origin.Size);
        foreach (var child in screenFitChilds)
        {
            var change = child.targetvalue;
            switch (child.screenfitvalue)
            {
                case ScreenFitValue.localposition:
                    offset += change;
                    break;
                case ScreenFitValue.scale:
                    node.Scale = change;
                    break;
                case ScreenFitValue.Top:
                    (offset, size) = (offset + change * node.Pivot, size + change);
                    break;
                case ScreenFitValue.Bottom:
                    (offset, size) = (offset + change * (Vector2.One - node.Pivot), size - change);
                    break;
            }
        }
        (node.Offset, node.Size) = (offset, size);
    }

    /// <summary>Moves every shift away from its place by so much, once.</summary>
    public void AdjustChildTargetValue(float toValue)
    {
        foreach (var child in screenFitChilds.Where(child => !child.adjusted && child.screenfitvalue is ScreenFitValue.localposition or ScreenFitValue.Top))
        {
            child.targetvalue.Y += toValue * MathF.Sign(child.targetvalue.Y);
            child.adjusted = true;
        }
    }
}
