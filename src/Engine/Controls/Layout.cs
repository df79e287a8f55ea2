namespace Tovel.Engine;

/// <summary>Arranges what has gone out of order, at the end of each frame or on demand.</summary>
public static class Layout
{
    static readonly Queue<Arranger> waiting = new();

    /// <summary>Arranges a subtree at once, even a hidden one.</summary>
    public static void Now(Node node)
    {
        foreach (var label in node.AllBelow<Label>()) label.TakeSize();
        var arrangers = node.AllBelow<Arranger>();
        // Children first: a parent that hugs them needs their sizes.
        for (int i = arrangers.Count - 1; i >= 0; i--)
        {
            if (arrangers[i].Enabled) arrangers[i].Arrange();
        }
        Settle();
    }

    internal static void Enqueue(Arranger arranger) => waiting.Enqueue(arranger);

    internal static void Settle()
    {
        // Two arrangers that contradict each other must not hold up the frame.
        for (int left = 20 * waiting.Count + 100; left > 0 && waiting.TryDequeue(out var arranger); left--)
        {
            arranger.Waiting = false;
            try
            {
                if (arranger.Live) arranger.Arrange();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}

/// <summary>A component that sets sizes or places, and does so again when its node or that node's children change.</summary>
public abstract class Arranger : Component
{
    [field: NotCopied]
    internal bool Waiting { get; set; }

    protected internal abstract void Arrange();

    /// <summary>Asks for <see cref="Arrange"/> at the end of the frame.</summary>
    public void Rearrange()
    {
        if (Waiting || !Live) return;
        Waiting = true;
        Layout.Enqueue(this);
    }

    protected override void WhenEnabled() => Rearrange();

    /// <summary>Sets a field that the arrangement depends on.</summary>
    protected void Adjust<T>(ref T field, T value)
    {
        if (Change(ref field, value)) Rearrange();
    }

    /// <summary>The children that take up room.</summary>
    protected List<Node> Arranged() => Node.children.FindAll(child => child.Active && !child.Gone && child.Get<Loose>() is null);

    /// <summary>Puts a child's upper left corner so far to the right of and below its parent's.</summary>
    protected void Put(Node child, float right, float down)
    {
        var (box, own) = (Node.LocalBox, child.LocalBox);
        child.LocalPosition = new(box.Left + right - own.Left, box.Top - down - own.Top);
    }
}

/// <summary>Marks a child that a row, column or grid leaves where it is.</summary>
public sealed class Loose : Component;
