using System.Numerics;

namespace Tovel.Game;

/// <summary>The letter of a square.</summary>
public sealed class CellLetter : Component
{
    /// <summary>Short answers have large squares; their letters still stay below the clue in size.</summary>
    public float largestFont = 64;

    private Label Label => field ??= Node.Get<Label>()!;

    public float Size { get; private set; }

    /// <summary>One capital, or a space while there is none.</summary>
    public string text
    {
        get => Label.Text.Length > 0 ? Label.Text : " ";
        set => Label.Text = value.Trim() is { Length: > 0 } letters ? letters[..1].ToUpperInvariant() : "";
    }

    public Colour color
    {
        get => Label.Colour;
        set => Label.Colour = value;
    }

    public void SetSize(float size)
    {
        Size = size;
        Node.Size = new Vector2(size * 1.5f);
        Label.FontSize = MathF.Round(Math.Min(size * 0.94f, largestFont));
    }

    public Tween DOFade(float endValue, float duration) => Node.TweenAlpha(endValue, duration);
}
