namespace Tovel.Engine;

/// <summary>A finger or the mouse, in layout units. Delta is the way since it was last told.</summary>
public readonly record struct Pointer(Vector2 Position, Vector2 Start, Vector2 Delta = default)
{
    public Vector2 World => Position / Screen.UnitsPerWorld;
}

/// <summary>A component that takes touches on its node's rectangle.</summary>
public interface ITouchable;

/// <summary>Hears taps.</summary>
public interface ITapped : ITouchable
{
    /// <summary>Pressed and let go on it, without a drag between.</summary>
    void Tapped(Pointer pointer);
}

/// <summary>Hears a finger come down and go up.</summary>
public interface IPressed : ITouchable
{
    void Pressed(Pointer pointer);

    /// <summary>Follows every press, wherever and however it ends.</summary>
    void Released(Pointer pointer);
}

/// <summary>Hears the mouse come and go.</summary>
public interface IHovered : ITouchable
{
    void Hovered(bool over);
}

/// <summary>Hears a finger move while it is down.</summary>
public interface IDragged : ITouchable
{
    /// <summary>False leaves a drag that began like this to the next one upwards.</summary>
    bool Accepts(Pointer pointer) => true;

    void DragBegan(Pointer pointer);

    void Dragged(Pointer pointer);

    void DragEnded(Pointer pointer);
}
