using System.Numerics;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>How a button looks at the moment.</summary>
enum ButtonState { Rest, Hovered, Pressed, Disabled }

/// <summary>Something to press with finger, mouse or keys. Its part "Face" lights up and sinks; without one, it swells and shrinks.
/// A part "Hover" is shown under the pointer.</summary>
public class Button : Visual, ITapped, IPressed, IHovered
{
    [NotCopied] Kept kept;
    [NotCopied] HaloDrawing? halo;
    [NotCopied] bool over, down;
    [NotCopied] ButtonState shown;

    /// <summary>Any button was clicked.</summary>
    public static event Action<Button>? AnyClicked;

    public Signal Click { get; } = new();

    /// <summary>False: it is grey and takes no clicks.</summary>
    public bool Interactive { get; set { field = value; ShowState(); } } = true;

    /// <summary>It shows its part "Dots" in place of its text, and takes no clicks.</summary>
    public bool Waiting { get; set { field = value; ShowState(); } }

    /// <summary>Whether Tab comes to it.</summary>
    public bool Focusable { get; set; } = true;

    /// <summary>Enter presses it while nothing has the focus.</summary>
    public bool IsMain { get; set; }

    /// <summary>It shows nothing of hover and press: a touch area, or a button that draws its own states.</summary>
    public bool Still { get; set; }

    Panel? Face => Node.Find("Face")?.Get<Panel>();

    bool Usable => Interactive && !Waiting;

    /// <summary>Clicks it as a key would: only if a finger could, too.</summary>
    public bool Press()
    {
        if (!Usable || !Live || !Input.CanReach(Node)) return false;
        Pressed(default);
        Tween.Call(this, 0.09f, () => Released(default)).Unscaled();
        Tapped(default);
        return true;
    }

    public void Tapped(Pointer pointer)
    {
        if (!Usable) return;
        AnyClicked?.Invoke(this);
        Clicked();
    }

    public virtual void Pressed(Pointer pointer) => Set(ref down, true);

    public virtual void Released(Pointer pointer) => Set(ref down, false);

    public void Hovered(bool over) => Set(ref this.over, over);

    protected virtual void Clicked() => Click.Raise();

    protected override void WhenEnabled() => ShowState();

    protected override void WhenDisabled()
    {
        over = false;
        Set(ref down, false);
    }

    internal override void Draw(Easel easel)
    {
        if (shown == ButtonState.Hovered && Face is not null && Input.Focused != this) DrawHalo(easel, focused: false);
    }

    /// <summary>Around its face, which may be smaller than what takes the touches.</summary>
    internal void DrawHalo(Easel easel, bool focused)
    {
        var face = Face;
        var wanted = (Size: face?.Node.LocalBox.Size ?? easel.Size, Radius: face?.Radius ?? 24, Depth: face?.Depth ?? 0, focused);
        if (halo is null || (halo.Size, halo.Radius, halo.Depth, halo.Focused) != wanted) halo = new(wanted.Size, wanted.Radius, wanted.Depth, focused);
        var aside = face is null ? Vector2.Zero : face.Node.LocalPosition + face.Node.LocalBox.Middle - Node.LocalBox.Middle;
        easel.Put(ref kept, halo, Matrix3x2.CreateTranslation((easel.Size - wanted.Size) / 2 + aside with { Y = -aside.Y }));
    }

    void Set(ref bool flag, bool value)
    {
        flag = value;
        ShowState();
    }

    void ShowState()
    {
        if (Node.Find("Face/Dots") is { } dots)
        {
            dots.Active = Waiting;
            Node.Find("Face/Text")?.Alpha = Waiting ? 0 : 1;
        }
        var state = !Interactive ? ButtonState.Disabled
            : Waiting || Still ? ButtonState.Rest
            : down ? ButtonState.Pressed
            : over ? ButtonState.Hovered : ButtonState.Rest;
        bool sinksOrRises = (state == ButtonState.Pressed) != (shown == ButtonState.Pressed);
        if (!Change(ref shown, state)) return;
        Node.Find("Hover")?.Active = state is ButtonState.Hovered or ButtonState.Pressed;
        if (Face is not { } face)
        {
            // Something as large as a page would wobble.
            float give = Math.Min(0.05f, 12 / Math.Max(1, Math.Max(Node.Width, Node.Height)));
            Node.Swell = Node.Height > Screen.Height / 3f ? 1 : state switch { ButtonState.Pressed => 1 - give, ButtonState.Hovered => 1 + give, _ => 1 };
            return;
        }
        face.State = state;
        if (!sinksOrRises) return;
        foreach (var child in Node.children) child.Nudge = new(0, state == ButtonState.Pressed ? -face.Sinking : 0);
    }

    /// <summary>The light around what the pointer is over, or the ring around what has the focus.</summary>
    sealed record HaloDrawing(Vector2 Size, float Radius, float Depth, bool Focused) : Drawing
    {
        public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
        {
            var whole = new SKRect(0, 0, Size.X, Size.Y + Depth);
            float radius = Math.Min(Radius, Math.Min(Size.X, Size.Y) / 2);
            if (Focused)
            {
                canvas.Round(whole.Grown(10), radius + 10, Paints.Stroke(Colour.White, 18));
                canvas.Round(whole.Grown(11), radius + 11, Paints.Stroke(Colour.Parse("sky.deep"), 8));
            }
            else
            {
                canvas.Round(whole.Grown(12), radius + 12, Paints.Soft(Colour.Parse("sun.light 0.85"), 10));
                canvas.Round(whole.Grown(5), radius + 5, Paints.Of(Colour.Parse("cream")));
            }
            return whole.Grown(40);
        }
    }
}
