namespace Tovel.Engine;

/// <summary>A component that is seen. Those of one node are drawn in their order, before its children.</summary>
public abstract class Visual : Component
{
    internal abstract void Draw(Easel easel);

    /// <summary>Sets a field that its kept drawing depends on.</summary>
    private protected bool Restyle<T>(ref T field, T value)
    {
        if (!Change(ref field, value)) return false;
        Forget();
        return true;
    }

    /// <summary>Drops what it has kept, so that the next paint describes it anew.</summary>
    private protected virtual void Forget() { }
}

/// <summary>A visual that is one drawing on its node's rectangle, described anew only when something about it changes.</summary>
public abstract class Shape : Visual
{
    // Shadows, rims and letters that stand over the edge.
    const float Overhang = 160;

    [NotCopied] Drawing? drawing;
    [NotCopied] Vector2 size;
    [NotCopied] Kept kept;

    internal override void Draw(Easel easel)
    {
        if (!easel.Sees(Overhang)) return;
        if (drawing is null || size != easel.Size) drawing = Describe(size = easel.Size);
        if (drawing is not null) easel.Put(ref kept, drawing);
    }

    /// <summary>Null when there is nothing to see.</summary>
    private protected abstract Drawing? Describe(Vector2 size);

    private protected override void Forget() => drawing = null;
}
