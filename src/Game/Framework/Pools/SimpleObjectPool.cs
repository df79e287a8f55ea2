namespace Tovel.Game;

/// <summary>Makes the objects of a pool.</summary>
public interface IObjectFactory<out T>
{
    T Create();
}

/// <summary>A factory that is one function.</summary>
public sealed class CustomObjectFactory<T>(Func<T> mFactoryMethod) : IObjectFactory<T>
{
    public T Create() => mFactoryMethod();
}

/// <summary>A queue of spare objects, and a factory for when it is empty.</summary>
public abstract class Pool<T>(IObjectFactory<T> mFactory)
{
    protected readonly Queue<T> mCacheQueue = [];

    public int CurCount => mCacheQueue.Count;

    public abstract bool Recycle(T obj);

    public virtual T Allocate() => mCacheQueue.TryDequeue(out var spare) ? spare : mFactory.Create();

    public virtual Queue<T> GetCacheStack() => mCacheQueue;
}

/// <summary>A pool that resets what is given back, and has no upper bound.</summary>
public sealed class SimpleObjectPool<T> : Pool<T>
{
    private readonly Action<T>? mResetMethod;

    public SimpleObjectPool(Func<T> factoryMethod, Action<T>? resetMethod = null, int initCount = 0)
        : base(new CustomObjectFactory<T>(factoryMethod))
    {
        mResetMethod = resetMethod;
        for (var i = 0; i < initCount; i++)
            Recycle(factoryMethod());
    }

    public override bool Recycle(T obj)
    {
        mResetMethod?.Invoke(obj);
        mCacheQueue.Enqueue(obj);
        return true;
    }

    public void DestroyQueueObjects()
    {
        while (mCacheQueue.TryDequeue(out var spare))
            (spare as Node ?? (spare as Component)?.Node)?.Destroy();
    }
}
