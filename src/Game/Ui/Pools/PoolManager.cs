/*
 * Keeps inactive list cells for reuse, one CellPool per name, below one shared lasting node.
 * InitPool fills a pool, GetObjectFromPool takes a cell out, and the two return methods put it
 * back, finding its pool by the PoolObject mark that Grow puts on each cell. Take and Return
 * change the mark's isPooled flag and the pool's inUse count together.
 */
using Tovel.Game;

namespace SG;

/// <summary>The spare cells of scrolling lists, by the name of the list.</summary>
public sealed class PoolManager : Component
{
    private const string Cell = "KnowledgeCardItem.prefab";

    private readonly Dictionary<string, CellPool> poolDict = [];

    public static PoolManager Instance => field.Exists() ? field : field = new Node("ResourceManager") { Lasting = true }.Add<PoolManager>();

    /// <summary>The first pool of a name stays. Without the preloaded cell there is none.</summary>
    public void InitPool(string poolName, int size, PoolInflationType type = PoolInflationType.INCREMENT)
    {
        if (!poolDict.ContainsKey(poolName) && PreLoadManager.GetPreLoad<Template>(PreLoadConst.preload_Prefab, Cell) is { } cell)
            poolDict[poolName] = new(poolName, cell, Node, size, type);
    }

    public Node? GetObjectFromPool(string poolName, bool autoActive = true, int autoCreate = 0)
    {
        // A positive autoCreate makes a missing pool with that many cells on first use; with 0, an
        // unknown name yields null.
        if (autoCreate > 0)
            InitPool(poolName, autoCreate);
        return poolDict.GetValueOrDefault(poolName)?.Take(autoActive);
    }

    public void ReturnObjectToPool(Node go)
    {
        // A cell that is already pooled is skipped, since pushing it twice would let two callers
        // take the same node. A node without a mark is ignored.
        if (go.Get<PoolObject>() is { isPooled: false } mark)
            poolDict.GetValueOrDefault(mark.poolName)?.Return(mark);
    }

    public void ReturnTransformToPool(Node? t)
    {
        if (t == null)
            return;
        // Hiding and moving happen here, even if no pool takes the node back; ReturnObjectToPool
        // by itself does neither.
        t.Active = false;
        t.MoveTo(Node);
        ReturnObjectToPool(t);
    }
}

/// <summary>How a pool grows: by one, or by as many as are in use.</summary>
public enum PoolInflationType { INCREMENT, DOUBLE }

/// <summary>Marks a cell with its pool.</summary>
public sealed class PoolObject : Component
{
    public string poolName = "";

    public bool isPooled { get; set; }
}

internal sealed class CellPool
{
    private readonly Stack<PoolObject> available = [];
    private readonly string name;
    private readonly Template cell;
    private readonly Node root;
    private readonly PoolInflationType growth;
    private int inUse;

    public CellPool(string name, Template cell, Node root, int size, PoolInflationType growth)
    {
        (this.name, this.cell, this.root, this.growth) = (name, cell, root, growth);
        Grow(size);
    }

    public Node Take(bool activate)
    {
        // Grows while one cell is still left, so the Pop below finds one even in a pool made with
        // size 0. With DOUBLE and 6 cells in use, 6 are added; with none in use, 1.
        if (available.Count <= 1)
            Grow(growth == PoolInflationType.DOUBLE ? Math.Max(1, inUse) : 1);
        var taken = available.Pop();
        inUse++;
        taken.isPooled = false;
        if (activate)
            taken.Node.Active = true;
        return taken.Node;
    }

    public void Return(PoolObject returned)
    {
        inUse--;
        returned.isPooled = true;
        available.Push(returned);
    }

    private void Grow(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var mark = cell.Make(root).Ensure<PoolObject>();
            mark.Node.Active = false;
            (mark.poolName, mark.isPooled) = (name, true);
            available.Push(mark);
        }
    }
}
