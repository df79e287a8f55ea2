namespace Tovel.Engine;

/// <summary>The way in which a stack runs.</summary>
public enum Direction { Vertical, Horizontal }

/// <summary>Puts its children in a row from the left, or in a column from the top.</summary>
public sealed class Stack : Arranger
{
    public Direction Direction { get; set => Adjust(ref field, value); }
    public float Gap { get; set => Adjust(ref field, value); }
    public Insets Padding { get; set => Adjust(ref field, value); }

    /// <summary>Where the children stand when there is room to spare: 0 at the start, 1 at the end.</summary>
    public float Justify { get; set => Adjust(ref field, value); } = 0.5f;

    /// <summary>Where each stands across the direction: 0 at the left or top, 1 at the right or bottom.</summary>
    public float Across { get; set => Adjust(ref field, value); } = 0.5f;

    /// <summary>The node becomes as long as its children need.</summary>
    public bool Hug { get; set => Adjust(ref field, value); }

    protected internal override void Arrange()
    {
        var children = Arranged();
        int along = Direction == Direction.Horizontal ? 0 : 1, across = 1 - along;
        float length = children.Sum(child => child.Size[along]) + Gap * Math.Max(0, children.Count - 1);
        if (Hug && along == 0) Node.Width = length + Padding.Size.X;
        if (Hug && along == 1) Node.Height = length + Padding.Size.Y;

        var room = Node.Size - Padding.Size;
        var at = Vector2.Zero;
        at[along] = (room[along] - length) * Justify;
        foreach (var child in children)
        {
            at[across] = (room[across] - child.Size[across]) * Across;
            Put(child, Padding.Left + at.X, Padding.Top + at.Y);
            at[along] += child.Size[along] + Gap;
        }
    }
}
