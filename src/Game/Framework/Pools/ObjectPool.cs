/*
 * Sorts instances into two lists, those handed out and those that wait. Spawn takes the oldest
 * waiting one or has Instantiate make one; Despawn puts an instance back through Keep, or passes
 * it to Destroy when too many wait. Subclasses override the hooks to say what making, destroying,
 * showing and hiding mean.
 */
namespace VideZozadazor;

/// <summary>Hands out instances and takes them back.</summary>
public interface IObjectPool<T>
{
    T Spawn();

    bool Despawn(T instance);
}

/// <summary>Keeps the instances that were given back for the next who asks, oldest first.</summary>
public class ObjectPool<T> : IObjectPool<T>
{
    protected readonly List<T> m_Spawned = [];
    protected readonly List<T> m_Despawned = [];

    public int PreloadAmount { get; set; }
    public int LimitAmount { get; set; } = 500;
    public int m_TotalCount => m_Spawned.Count + m_Despawned.Count;

    private bool IsFull => m_Despawned.Count > LimitAmount;

    public virtual T Spawn()
    {
        if (m_Despawned.Count == 0)
            return SpawnNew();
        var instance = m_Despawned[0];
        m_Despawned.RemoveAt(0);
        m_Spawned.Add(instance);
        OnBecameVisible(instance);
        return instance;
    }

    /// <summary>
    /// A new instance goes out without OnBecameVisible, which Spawn calls only for one taken from
    /// the waiting list.
    /// </summary>
    public T SpawnNew()
    {
        var instance = Instantiate();
        m_Spawned.Add(instance);
        return instance;
    }

    public virtual bool Despawn(T instance)
    {
        // An instance that already waits is refused; listed twice, it would be handed to two
        // callers of Spawn.
        if (m_Despawned.Contains(instance))
            return false;
        m_Spawned.Remove(instance);
        if (IsFull)
            Destroy(instance);
        else
            Keep(instance);
        return true;
    }

    /// <summary>
    /// Each call adds PreloadAmount more to those that already wait, and each passes through
    /// OnBecameInvisible.
    /// </summary>
    public void Preload()
    {
        if (IsFull)
            return;
        for (var i = 0; i < PreloadAmount; i++)
            Keep(Instantiate());
    }

    public bool IsContains(T instance) => m_Spawned.Contains(instance);

    public override string ToString() =>
        $"[{typeof(T).Name}: spawned={m_Spawned.Count}, despawned={m_Despawned.Count}, totalCount={m_TotalCount}]";

    protected virtual T Instantiate() => Activator.CreateInstance<T>();

    protected virtual void Destroy(T instance) { }

    protected virtual void OnBecameVisible(T instance) { }

    protected virtual void OnBecameInvisible(T instance) { }

    private void Keep(T instance)
    {
        m_Despawned.Add(instance);
        OnBecameInvisible(instance);
    }
}
