using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>Paints the stage into the window's pixels: nothing while nothing changes, else only the parts that did.</summary>
public static class Painter
{
    const int MostParts = 12;

    /// <summary>What is fainter than this may be a frame late.</summary>
    const byte Faint = 110;

    /// <summary>When describing what is new has taken so long, the rest of it waits for the next frame if it is still faint.</summary>
    static readonly TimeSpan LongEnough = TimeSpan.FromMilliseconds(2);

    const uint Ground = 0xFF8ED2FC;

    static readonly Easel easel = new();
    static readonly Dictionary<Stamp, int> shownAt = [];
    static readonly List<SKRectI> changed = [];
    static List<Stamp> shown = [];
    static Pixels target;
    static long version = -1;
    static bool again, whole;

    /// <summary>A single picture is being taken: nothing may wait for a later frame to become sharp.</summary>
    internal static bool Exact { get; private set; }

    /// <summary>Brings pixels (blue, green, red, unused; as large as the screen) up to date, and answers where they changed.</summary>
    public static IReadOnlyList<SKRectI> Paint(nint pixels, int pitch)
    {
        changed.Clear();
        var window = new Pixels(pixels, pitch, Screen.PixelWidth, Screen.PixelHeight);
        (whole, target) = (whole || window != target, window);
        if (version == Stage.Version && !again && !whole) return changed;
        (version, again) = (Stage.Version, false);

        Compose();
        if (easel.Stamps.RemoveAll(static stamp => stamp.Alpha < Faint && !stamp.Sprite.Ready) > 0) PaintAgain();
        if (whole) changed.Add(Easel.Window);
        else Compare(shown, easel.Stamps);
        (shown, easel.Stamps, whole) = (easel.Stamps, shown, false);
        PaintChanged();
        Sprite.Tidy();
        return changed;
    }

    /// <summary>The pixels were lost: the next paint covers the whole window.</summary>
    public static void Invalidate() => whole = true;

    /// <summary>Writes what the window would show as a PNG file.</summary>
    public static void Shot(string pngFile)
    {
        using var image = Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(pngFile))!);
        File.WriteAllBytes(pngFile, data.ToArray());
    }

    /// <summary>What the window would show.</summary>
    public static SKImage Snapshot()
    {
        Layout.Settle();
        Exact = true;
        Compose();
        Exact = false;
        var image = Flatten(easel.Stamps);
        Sprite.Tidy();
        return image;
    }

    /// <summary>On any thread: loads what the first drawing would have to wait for.</summary>
    public static void Warm()
    {
        Face.Warm();
        Art.Exists("coin");
        Colour.Parse("ink");
        Blitter.Warm();
    }

    /// <summary>Something is not final yet: compose once more, even if nothing changes.</summary>
    internal static void PaintAgain() => again = true;

    /// <summary>The picture of some stamps alone.</summary>
    internal static SKImage Flatten(List<Stamp> stamps)
    {
        using var bitmap = new SKBitmap(Bands.Info(Screen.PixelWidth, Screen.PixelHeight, opaque: true));
        var pixels = bitmap.Memory();
        Await(stamps);
        Bands.Share(Easel.Window, band => DrawArea(stamps, pixels, band));
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>Here, and not in the threads that share a paint: those would keep the makers of the sprites from their work.</summary>
    static void Await(List<Stamp> stamps)
    {
        foreach (var stamp in stamps)
        {
            if (!stamp.Sprite.Ready) _ = stamp.Sprite.Pixels;
        }
    }

    static unsafe void DrawArea(List<Stamp> all, Pixels pixels, SKRectI area)
    {
        if (area.Width <= 0 || area.Height <= 0) return;
        var stamps = CollectionsMarshal.AsSpan(all);
        int first = stamps.Length - 1;
        while (first >= 0 && !stamps[first].Hides(area)) first--;
        for (int y = area.Top; first < 0 && y < area.Bottom; y++) new Span<uint>(pixels.Row(y) + area.Left, area.Width).Fill(Ground);
        foreach (ref var stamp in stamps[Math.Max(0, first)..]) stamp.Draw(pixels, area);
    }

    static void Compose()
    {
        easel.Stamps.Clear();
        var describing = TimeSpan.Zero;
        foreach (ref readonly var placed in Flat.Nodes)
        {
            if (placed.Alpha <= 0) continue;
            foreach (var component in placed.Node.components)
            {
                if (component is not Visual { Enabled: true } visual) continue;
                bool isNew = visual.IsNew;
                if (isNew && describing > LongEnough && placed.Alpha * 255 < Faint && !Exact)
                {
                    PaintAgain();
                    continue;
                }
                long began = isNew ? Stopwatch.GetTimestamp() : 0;
                easel.SetUp(placed);
                Draw(visual);
                if (isNew) describing += Stopwatch.GetElapsedTime(began);
            }
        }
        DrawFocus();
        // What moves behind something that hides the whole window is no change.
        easel.Stamps.RemoveRange(0, Math.Max(0, easel.Stamps.FindLastIndex(static stamp => stamp.Hides(Easel.Window))));
    }

    /// <summary>The ring comes last, so that neither a neighbour nor the edge of a list cuts it.</summary>
    static void DrawFocus()
    {
        if (Input.Focused is not { Live: true } button || !Input.CanReach(button.Node)) return;
        foreach (ref readonly var placed in Flat.Nodes)
        {
            if (placed.Node != button.Node) continue;
            easel.SetUp(placed with { Cut = new(placed.Cut.Box.Grow(24).Cut(Screen.Visible)) });
            button.DrawHalo(easel, focused: true);
        }
    }

    static void Draw(Visual visual)
    {
        try
        {
            visual.Draw(easel);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            visual.Enabled = false;
        }
    }

    /// <summary>A stamp that is in both lists, and in the same order with the others, is unchanged.</summary>
    static void Compare(List<Stamp> before, List<Stamp> now)
    {
        shownAt.Clear();
        for (int i = 0; i < before.Count; i++) shownAt.TryAdd(before[i], i);
        int next = 0;
        foreach (var stamp in now)
        {
            int at = next < before.Count && before[next] == stamp ? next : shownAt.GetValueOrDefault(stamp, -1);
            if (at < next) Mark(stamp.Bounds);
            while (next < at) Mark(before[next++].Bounds);
            if (at == next) next++;
        }
        while (next < before.Count) Mark(before[next++].Bounds);
    }

    static void Mark(SKRectI part)
    {
        if (Area(part) == 0) return;
        for (int i = 0; i < changed.Count; i++)
        {
            var both = SKRectI.Union(changed[i], part);
            if (changed.Count < MostParts && Area(both) > 1.3 * (Area(changed[i]) + Area(part))) continue;
            changed.RemoveAt(i);
            (part, i) = (both, -1);
        }
        changed.Add(part);
    }

    static long Area(SKRectI rect) => (long)rect.Width * rect.Height;

    static void PaintChanged()
    {
        long area = 0;
        foreach (var part in changed) area += Area(part);
        Await(shown);
        if (area < Bands.WorthSharing) DrawChanged(Easel.Window);
        else Bands.Share(Easel.Window, DrawChanged);
    }

    static void DrawChanged(SKRectI band)
    {
        foreach (var part in changed) DrawArea(shown, target, SKRectI.Intersect(part, band));
    }
}
