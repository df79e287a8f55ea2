namespace Scripts_Game.Views;

/// <summary>A part of a screen in a tree of parts, which is set up and released as a whole.</summary>
public class BaseEntity : Component
{
    public List<BaseEntity> childEntity = [];

    public virtual void InitEntity()
    {
        foreach (var child in childEntity)
            child.InitEntity();
    }

    public virtual void Release()
    {
        foreach (var child in childEntity)
            child.Release();
    }

    /// <summary>The first of that type, depth first.</summary>
    public T? GetEntity<T>() where T : BaseEntity =>
        childEntity.Select(child => child as T ?? child.GetEntity<T>()).FirstOrDefault(found => found != null);
}
