using System.Numerics;

namespace Tovel.Engine;

/// <summary>A component that is seen. Those of one node are drawn in their order, before its children.</summary>
public abstract class Visual : Component
{
    /// <summary>For a profiler: hears each visual whose look has changed, and whether that was only a colour.</summary>
    public static Action<Visual, bool>? Restyled { get; set; }

    /// <summary>Its drawing has to be described first, which takes a moment.</summary>
    internal virtual bool IsNew => false;

    internal abstract void Draw(Easel easel);

    /// <summary>Sets a field that its kept drawing depends on.</summary>
    private protected bool Restyle<T>(ref T field, T value)
    {
        if (!Change(ref field, value)) return false;
        Forget();
        Restyled?.Invoke(this, typeof(T) == typeof(Colour));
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

    const float MostStretched = 1.15f;

    [NotCopied] Drawing? drawing;
    [NotCopied] Vector2 size, lastSize;
    [NotCopied] Kept kept;

    internal override bool IsNew => drawing is null;

    internal override void Draw(Easel easel)
    {
        if (!easel.Sees(Overhang)) return;
        bool resting = easel.Size == lastSize || Painter.Exact;
        lastSize = easel.Size;
        bool stretched = Stretches && !resting && Near(size.X, easel.Size.X) && Near(size.Y, easel.Size.Y);
        if (drawing is null || (size != easel.Size && !stretched)) drawing = Describe(size = easel.Size);
        if (drawing is null) return;
        if (size == easel.Size)
        {
            easel.Put(ref kept, drawing);
            return;
        }
        easel.Put(ref kept, drawing, Matrix3x2.CreateScale(easel.Size / size));
        Painter.PaintAgain();
    }

    /// <summary>While its size changes, as a filling bar's does, it may be stretched a little instead of described anew in each frame.</summary>
    private protected virtual bool Stretches => false;

    /// <summary>Null when there is nothing to see.</summary>
    private protected abstract Drawing? Describe(Vector2 size);

    private protected override void Forget() => drawing = null;

    static bool Near(float one, float other) => one > 0 && Math.Max(one, other) <= MostStretched * Math.Min(one, other);
}
