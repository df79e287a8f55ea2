namespace Tovel.Engine;

/// <summary>Gives its children one size and puts them in rows, from the upper left.</summary>
public sealed class Grid : Arranger
{
    /// <summary>0 takes as many as fit.</summary>
    public int Columns { get; set => Adjust(ref field, value); }

    public Vector2 Cell { get; set => Adjust(ref field, value); } = new(100);
    public Vector2 Gap { get; set => Adjust(ref field, value); }
    public Insets Padding { get; set => Adjust(ref field, value); }

    /// <summary>The node becomes as high as its rows need.</summary>
    public bool Hug { get; set => Adjust(ref field, value); }

    /// <summary>Each row, a short last one too, stands in the middle.</summary>
    public bool CentreRows { get; set => Adjust(ref field, value); }

    protected internal override void Arrange()
    {
        var children = Arranged();
        var step = Cell + Gap;
        float room = Node.Width - Padding.Size.X + Gap.X;
        int columns = Columns > 0 ? Columns : Math.Max(1, (int)(room / step.X + 0.001f));
        int rows = (children.Count + columns - 1) / columns;
        if (Hug) Node.Height = Math.Max(0, rows * step.Y - Gap.Y) + Padding.Size.Y;

        for (int i = 0; i < children.Count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            float spare = CentreRows ? (room - Math.Min(columns, children.Count - row * columns) * step.X) / 2 : 0;
            children[i].Size = Cell;
            Put(children[i], Padding.Left + spare + column * step.X, Padding.Top + row * step.Y);
        }
    }
}
