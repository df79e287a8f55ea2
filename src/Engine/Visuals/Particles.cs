using System.Numerics;
using System.Runtime.InteropServices;

namespace Tovel.Engine;

/// <summary>Small pictures thrown from its node's rectangle. They fly on in the layout when the node moves, which makes a trail.</summary>
public class Particles : Visual
{
    record struct Piece(Drawing Drawing, Vector2 Place, Vector2 Speed, float Scale, float Turn, float Spin, float Life, float Age = 0);

    [NotCopied] readonly List<Piece> pieces = [];
    [NotCopied] readonly Random random = new(7);
    [NotCopied] Drawing[] drawings = [];
    [NotCopied] float owed, emitted;
    [NotCopied] bool emitting, bursting;

    public Art[] Arts { get; set; } = [];
    public Colour[] Colours { get; set; } = [Colour.White];

    /// <summary>Pieces thrown at once by <see cref="Play"/>.</summary>
    public int Count { get; set; }

    /// <summary>Pieces a second after that.</summary>
    public float Rate { get; set; }

    /// <summary>For how long it goes on throwing; 0 is until it is stopped.</summary>
    public float Seconds { get; set; }

    /// <summary>Least and most seconds of a piece.</summary>
    public Vector2 Life { get; set; } = new(0.5f, 0.9f);

    /// <summary>Least and most units a second.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>Degrees; 90 is up.</summary>
    public float Heading { get; set; } = 90;

    public float Spread { get; set; } = 360;
    public float Gravity { get; set; }

    /// <summary>The share of its speed that a piece loses in a second.</summary>
    public float Drag { get; set; }

    public float PieceSize { get; set; } = 32;

    /// <summary>Most degrees a second.</summary>
    public float Spin { get; set; }

    /// <summary>Pieces grow and shrink instead of fading.</summary>
    public bool Twinkle { get; set; }

    /// <summary>Plays whenever it is shown.</summary>
    public bool Auto { get; set; } = true;

    public bool Playing => bursting || emitting || pieces.Count > 0;

    /// <summary>Throws with the next frame, from where the node is then.</summary>
    public void Play()
    {
        drawings = [.. Arts.SelectMany(art => Colours.Select(colour => new PictureDrawing(art, new(PieceSize), colour)))];
        (bursting, emitting, emitted) = (true, Rate > 0, 0);
    }

    /// <summary>Throws no more; what flies lands.</summary>
    public void Stop() => bursting = emitting = false;

    /// <summary>Gives every piece in the air a new layout point.</summary>
    public void Steer(Func<Vector2, Vector2> place)
    {
        foreach (ref var piece in CollectionsMarshal.AsSpan(pieces)) piece.Place = place(piece.Place);
    }

    protected override void WhenEnabled()
    {
        if (Auto) Play();
    }

    protected override void WhenDisabled()
    {
        Stop();
        pieces.Clear();
    }

    protected override void WhenStepped(float seconds)
    {
        if (!Playing) return;
        owed += (bursting ? Count : 0) + (emitting ? Rate * seconds : 0);
        bursting = false;
        for (; owed >= 1; owed--) Throw();
        if (Seconds > 0 && (emitted += seconds) >= Seconds) emitting = false;

        foreach (ref var piece in CollectionsMarshal.AsSpan(pieces))
        {
            piece.Speed = piece.Speed * Math.Max(0, 1 - Drag * seconds) - new Vector2(0, Gravity * seconds);
            piece.Place += piece.Speed * seconds;
            piece.Turn += piece.Spin * seconds;
            piece.Age += seconds;
        }
        if (pieces.Count > 0) Node.Redraw();
        pieces.RemoveAll(static piece => piece.Age >= piece.Life);
    }

    internal override void Draw(Easel easel)
    {
        foreach (var piece in pieces)
        {
            float share = piece.Age / piece.Life;
            float scale = piece.Scale * (Twinkle ? MathF.Sin(share * MathF.PI) : 1);
            var place = Matrix3x2.CreateTranslation(new(-PieceSize / 2)) * Matrix3x2.CreateScale(scale, -scale)
                * Matrix3x2.CreateRotation(float.DegreesToRadians(piece.Turn)) * Matrix3x2.CreateTranslation(piece.Place);
            easel.PutFree(piece.Drawing, place, Twinkle ? 1 : Math.Min(1, 4 * (1 - share)));
        }
    }

    void Throw()
    {
        if (drawings.Length == 0) return;
        var box = Node.Bleeds ? Screen.Bleed(Node.LayoutBox) : Node.LayoutBox;
        float scale = Math.Abs(Node.TotalScale.X);
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Heading + Spread * Between(-0.5f, 0.5f)));
        pieces.Add(new(
            drawings[random.Next(drawings.Length)],
            new(Between(box.Left, box.Right), Between(box.Bottom, box.Top)),
            new Vector2(cosine, sine) * Between(Speed.X, Speed.Y) * scale,
            Between(0.6f, 1) * scale, Spin > 0 ? Between(0, 360) : 0, Between(-Spin, Spin), Between(Life.X, Life.Y)));
    }

    float Between(float least, float most) => float.Lerp(least, most, random.NextSingle());
}
