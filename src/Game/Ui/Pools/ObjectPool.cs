namespace Tovel.Game;

/// <summary>Keeps the spare effects of a screen below its node.</summary>
public sealed class ObjectPool : Component
{
    private const int FirstInstances = 5;

    /// <summary>That of the screen; null where there is none.</summary>
    public static ObjectPool? instance => field.Exists() ? field : field = Stage.Find<ObjectPool>(hiddenToo: true);

    /// <summary>Loads a template, and hands over a pool that has some of it ready.</summary>
    public void LoadEffect(string resName, Action<SimpleObjectPool<Node>>? callBack) => ResourceManager.LoadAsync<Template>(resName, template =>
    {
        if (template != null)
            callBack?.Invoke(new(() => template.Make(Node), EffectReset, FirstInstances));
    }).Forget();

    public void EffectReset(Node obj)
    {
        obj.Active = false;
        obj.MoveTo(Node, keepPlace: true);
    }

    public void BehaviourReset<T>(T behaviour) where T : Component => EffectReset(behaviour.Node);
}

/// <summary>Hands out spare flowers, and makes new ones when none is left.</summary>
public sealed class FlyFlowerPool : Component
{
    public List<Node> flyFlowerList = [];
    public Template? flyFlowerListPrefab;

    public Node? GetFlyFlower()
    {
        if (flyFlowerList.Count == 0)
            return flyFlowerListPrefab?.Make(Node);
        var spare = flyFlowerList[0];
        flyFlowerList.RemoveAt(0);
        return spare;
    }
}

/// <summary>Keeps pets and their effects from screen to screen.</summary>
public sealed class PetEffectPool
{
    public Dictionary<string, Queue<Node>> CachePets { get; } = [];
    public Dictionary<string, Queue<Node>> petEffect { get; } = [];
    public Node content { get; } = new("PetCache") { Lasting = true };
}
