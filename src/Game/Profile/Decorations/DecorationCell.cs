namespace Tovel.Game;

/// <summary>The small tile of one decoration. A tap opens the showcase on it.</summary>
public abstract class DecorationCell : Component
{
    /// <summary>The marks "worn", "not owned" and "new".</summary>
    public Node? selected, lockObj, redImage;

    protected abstract DecorationType Type { get; }

    protected abstract string Id { get; }

    public virtual void RefreshStatus()
    {
        selected?.Active = Wardrobe.Worn(Type) == Id;
        lockObj?.Active = !Wardrobe.Owns(Type, Id);
        redImage?.Active = Wardrobe.IsNew(Type, Id);
    }

    protected void OpenShowcase(string window, object? row)
    {
        Wardrobe.LookAt(Type, Id);
        UIManager.OpenUIAsync(window, null, row);
    }
}
