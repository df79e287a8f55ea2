using System.Numerics;

namespace VideZozadazor;

/// <summary>Makes cells, rows and flying things from their templates; what is given back is destroyed.</summary>
public sealed class ObjectPoolManager : IModule
{
    private readonly List<PrefabPool> m_ObjectPools = [];

    /// <summary>The hidden node under which copies wait until their owner places them.</summary>
    public Node poolObject => field ??= new Node("Pool") { Active = false, Lasting = true };

    private Node m_PoolParentTrans
    {
        get
        {
            if (field == null)
                AppEngine.AddDontGameObject(field = new Node(nameof(ObjectPoolManager)));
            return field;
        }
    }

    public Node Spawn(string assetName, int poolSize = 0) =>
        (Template.Find(assetName) ?? throw new FileNotFoundException($"There is no template {assetName}.")).Make(poolObject);

    /// <summary>A new instance at its parent's origin.</summary>
    public Node Spawn(string prefabName, Template prefab, Node? parent) => Spawn(PoolOf(prefabName, prefab.Make), parent);

    /// <summary>A copy of a live node at its parent's origin.</summary>
    public Node Spawn(string prefabName, Node prefab, Node? parent)
    {
        var copy = prefab.Copy(parent);
        ResetRecttransform(copy);
        return copy;
    }

    public T? Spawn<T>(string prefabName, Template prefab, Node? parent) where T : Component => Spawn(prefabName, prefab, parent).Get<T>();

    public void Despawn(string assetName, Node? obj) => Despawn(obj);

    public bool Despawn(Component instance) => Despawn(instance.Node);

    public bool Despawn(Node? instance)
    {
        instance?.Destroy();
        m_ObjectPools.ForEach(pool => pool.ForgetDestroyed());
        return true;
    }

    public void PreloadInstances(string prefabName, Template prefab, int amount)
    {
        var pool = PoolOf(prefabName, prefab.Make);
        pool.PreloadAmount = amount;
        pool.Preload();
    }

    public static void ResetRecttransform(Node transform)
    {
        transform.LocalPosition = Vector2.Zero;
        transform.Turn = 0;
        transform.SetScale(1);
    }

    /// <summary>Forgets every pool with the copies that wait in it, so that all are made anew.</summary>
    public void Clear()
    {
        m_ObjectPools.Clear();
        m_PoolParentTrans.DestroyChildren();
    }

    public override void Shut() => m_ObjectPools.Clear();

    private static Node Spawn(PrefabPool pool, Node? parent)
    {
        var instance = pool.Spawn(parent);
        ResetRecttransform(instance);
        return instance;
    }

    private PrefabPool PoolOf(string prefabName, Func<Node?, Node> make)
    {
        var pool = m_ObjectPools.Find(pool => pool.PrefabName == prefabName);
        if (pool == null)
            m_ObjectPools.Add(pool = new PrefabPool(prefabName, make, m_PoolParentTrans));
        return pool;
    }
}
