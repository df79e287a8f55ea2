namespace Tovel.Engine;

/// <summary>A value from 0 to 1 shown as a bar; one that is draggable can be set by hand.</summary>
public class Slider : Arranger
{
    public Node? Fill, Knob;

    public Signal<float> Changed { get; } = new();

    public float Value
    {
        get;
        set
        {
            if (!Change(ref field, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1))) return;
            Rearrange();
            if (Node.Shown) Changed.Raise(field);
        }
    }

    /// <summary>A bar that only shows takes no touches, so that it can stand on a button.</summary>
    public bool Draggable
    {
        get => Node.Get<Grip>() is not null;
        set
        {
            if (value) Node.Ensure<Grip>();
            else Node.Get<Grip>()?.Remove();
        }
    }

    protected internal override void Arrange()
    {
        Knob?.LocalPosition = new(Node.LocalBox.Left + Node.Width * Value, Knob.LocalPosition.Y);
        if (Fill is null) return;
        // A round bar can't be shorter than it is high.
        float room = Fill.Parent!.Width;
        Fill.Active = Value > 0;
        Fill.Width = Math.Max(Math.Min(Fill.Height, room), room * Value);
        Fill.LocalPosition = new(Fill.Parent.LocalBox.Left - Fill.LocalBox.Left, Fill.LocalPosition.Y);
    }

    sealed class Grip : Component, IPressed, IDragged
    {
        public void Pressed(Pointer pointer) => Dragged(pointer);

        public void Dragged(Pointer pointer) => Node.Get<Slider>()!.Value = (Node.FromLayout(pointer.Position).X - Node.LocalBox.Left) / Node.Width;

        public void Released(Pointer pointer) { }

        public void DragBegan(Pointer pointer) { }

        public void DragEnded(Pointer pointer) { }
    }
}
