namespace VideZozadazor;

/// <summary>A pool of the nodes that one template makes.</summary>
public sealed class PrefabPool(string prefabName, Func<Node?, Node> make, Node parent) : ObjectPool<Node>
{
    private readonly Node m_ParentTrans = new(prefabName + "Parent", parent);

    public string PrefabName => prefabName;

    /// <summary>Makes a new node right under its parent, where it finds what it looks for above itself.</summary>
    public Node Spawn(Node? under)
    {
        ForgetDestroyed();
        if (m_Despawned.Count == 0)
        {
            var made = make(under);
            m_Spawned.Add(made);
            return made;
        }
        var kept = Spawn();
        kept.MoveTo(under);
        return kept;
    }

    public void ForgetDestroyed() => m_Spawned.RemoveAll(node => node.Gone);

    protected override Node Instantiate() => make(null);

    protected override void Destroy(Node instance) => instance.Destroy();

    protected override void OnBecameVisible(Node instance) => instance.Active = true;

    protected override void OnBecameInvisible(Node instance)
    {
        instance.Active = false;
        instance.MoveTo(m_ParentTrans);
    }
}
