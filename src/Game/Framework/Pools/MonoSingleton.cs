/*
 * Keeps one component of type T in a static slot that the getter and WhenCreated both fill: the
 * getter searches the stage and then makes a node, while WhenCreated claims the slot only if it
 * holds no living instance.
 */
namespace Tovel.Game;

/// <summary>Base of a component of which there is one: found on the stage, or made under the node "Root".</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    private static T? mInstance;

    public static T Instance
    {
        get
        {
            if (!mInstance.Exists())
                mInstance = Stage.Find<T>();
            if (mInstance != null)
                return mInstance;
            var root = Stage.Find("Root") ?? new Node("Root");
            AppEngine.AddDontGameObject(root);
            mInstance = new Node(typeof(T).Name, root).Add<T>();
            // Runs only for an instance made here; one that was found on the stage is returned
            // without Init.
            mInstance.Init();
            return mInstance;
        }
    }

    public virtual void Init() { }

    public virtual void Dispose() { }

    public void DestroySelf()
    {
        Dispose();
        mInstance = null;
        Node.Destroy();
    }

    protected override void WhenCreated()
    {
        if (!mInstance.Exists())
            mInstance = (T)this;
        AppEngine.AddDontGameObject(Node);
    }
}
