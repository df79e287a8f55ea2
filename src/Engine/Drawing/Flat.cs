using System.Numerics;
using System.Runtime.InteropServices;

namespace Tovel.Engine;

/// <summary>What a subtree is cut to, in layout units.</summary>
readonly record struct Cut(Box Box, float Radius = 0, float Fade = 0);

/// <summary>A shown node with all that it inherits. Box is in its own units, and has run on to the window's edges if it bleeds.</summary>
readonly record struct Placed(Node Node, Matrix3x2 Matrix, Box Box, float Alpha, Cut Cut)
{
    public bool Contains(Vector2 point) =>
        Cut.Box.Contains(point) && Matrix3x2.Invert(Matrix, out var back) && Box.Contains(Vector2.Transform(point, back));
}

/// <summary>The shown nodes from back to front: the one order of drawing and of the hit test.</summary>
static class Flat
{
    static readonly long RootRank = new DrawOrder(DrawLayer.Default, 0).Rank;
    static readonly SortedList<long, List<Placed>> ranks = [];
    static readonly List<Placed> all = [];
    static long version = -1;

    public static ReadOnlySpan<Placed> Nodes
    {
        get
        {
            if (version != Stage.Version) Gather();
            return CollectionsMarshal.AsSpan(all);
        }
    }

    static void Gather()
    {
        version = Stage.Version;
        foreach (var root in Stage.roots) Walk(root, Screen.Layout, Matrix3x2.Identity, 1, new(Screen.Visible), Rank(RootRank));
        all.Clear();
        for (int i = 0; i < ranks.Count; i++)
        {
            all.AddRange(ranks.GetValueAtIndex(i));
            ranks.GetValueAtIndex(i).Clear();
        }
    }

    static List<Placed> Rank(long rank) => ranks.TryGetValue(rank, out var list) ? list : ranks[rank] = [];

    static void Walk(Node node, in Box parentBox, in Matrix3x2 parentMatrix, float alpha, Cut cut, List<Placed> into)
    {
        if (!node.Shown || node.Gone) return;
        if (node.Order is { } order) (into, cut) = (Rank(order.Rank), new(Screen.Visible));
        var box = node.BoxIn(parentBox);
        var matrix = node.MatrixIn(parentBox) * parentMatrix;
        var reach = node.Bleeds && Matrix3x2.Invert(matrix, out var back) ? Screen.Bleed(box.Through(matrix)).Through(back) : box;
        alpha *= node.Alpha;
        into.Add(new(node, matrix, reach, alpha, cut));
        if (node.Clips) cut = new(cut.Box.Cut(reach.Through(matrix)), node.ClipRadius * Math.Abs(matrix.M11), node.ClipFade);
        foreach (var child in node.children) Walk(child, box, matrix, alpha, cut, into);
    }
}
