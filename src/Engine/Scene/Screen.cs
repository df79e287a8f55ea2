namespace Tovel.Engine;

/// <summary>The one conversion between the window's pixels and layout units.</summary>
public static class Screen
{
    public const int Width = 1080, Height = 1920;
    public const float UnitsPerWorld = 192;

    public static readonly Box Layout = Box.Around(Vector2.Zero, new(Width, Height));

    public static int PixelWidth { get; private set; } = Width / 2;
    public static int PixelHeight { get; private set; } = Height / 2;
    public static float PixelsPerUnit => Math.Min(PixelWidth / (float)Width, PixelHeight / (float)Height);

    /// <summary>What the window shows: the layout, and more at two of its sides when the shapes differ.</summary>
    public static Box Visible => Box.Around(Vector2.Zero, new Vector2(PixelWidth, PixelHeight) / PixelsPerUnit);

    public static void Resize(int pixelWidth, int pixelHeight)
    {
        (PixelWidth, PixelHeight) = (Math.Max(1, pixelWidth), Math.Max(1, pixelHeight));
        Stage.Redraw();
    }

    public static Vector2 ToLayout(Vector2 pixel) => new Vector2(pixel.X - PixelWidth / 2f, PixelHeight / 2f - pixel.Y) / PixelsPerUnit;

    public static Vector2 ToPixel(Vector2 point) => new(PixelWidth / 2f + point.X * PixelsPerUnit, PixelHeight / 2f - point.Y * PixelsPerUnit);

    /// <summary>Lets every edge that reaches the layout's edge run on to the window's.</summary>
    internal static Box Bleed(Box box)
    {
        var (inner, outer) = (Layout.Grow(-1), Visible);
        return new(
            box.Left <= inner.Left ? box.Left + outer.Left - Layout.Left : box.Left,
            box.Bottom <= inner.Bottom ? box.Bottom + outer.Bottom - Layout.Bottom : box.Bottom,
            box.Right >= inner.Right ? box.Right + outer.Right - Layout.Right : box.Right,
            box.Top >= inner.Top ? box.Top + outer.Top - Layout.Top : box.Top);
    }
}
