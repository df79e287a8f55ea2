using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>Paints the stage into the window's pixels: nothing while nothing changes, else only the parts that did.</summary>
public static class Painter
{
    const int MostParts = 12;

    static readonly SKColor Ground = new(0x8E, 0xD2, 0xFC);
    static readonly Easel easel = new();
    static readonly Dictionary<Stamp, int> shownAt = [];
    static readonly List<SKRectI> changed = [];
    static List<Stamp> shown = [];
    static (nint Pixels, int Pitch, SKRectI Area) target;
    static SKSurface? surface;
    static long version = -1;
    static bool again, whole;

    /// <summary>A single picture is being taken: nothing may wait for a later frame to become sharp.</summary>
    internal static bool Exact { get; private set; }

    /// <summary>Brings pixels (blue, green, red, unused; as large as the screen) up to date, and answers where they changed.</summary>
    public static IReadOnlyList<SKRectI> Paint(nint pixels, int pitch)
    {
        changed.Clear();
        if (target != (pixels, pitch, Easel.Window))
        {
            target = (pixels, pitch, Easel.Window);
            surface?.Dispose();
            surface = SKSurface.Create(Bands.Info(Screen.PixelWidth, Screen.PixelHeight), pixels, pitch);
            whole = true;
        }
        if (version == Stage.Version && !again && !whole) return changed;
        (version, again) = (Stage.Version, false);

        Compose();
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
        using var picture = Record(canvas => DrawArea(canvas, easel.Stamps, Easel.Window));
        var image = Bands.Rasterise(picture, Easel.Window, opaque: true);
        Sprite.Tidy();
        return image;
    }

    /// <summary>On any thread: loads what the first drawing would have to wait for.</summary>
    public static void Warm()
    {
        Face.Warm();
        Art.Exists("coin");
        Colour.Parse("ink");
    }

    /// <summary>Something is not final yet: compose once more, even if nothing changes.</summary>
    internal static void PaintAgain() => again = true;

    internal static void DrawArea(SKCanvas canvas, List<Stamp> all, SKRectI area, bool reduced = false)
    {
        var stamps = CollectionsMarshal.AsSpan(all);
        int first = stamps.Length - 1;
        while (first >= 0 && !stamps[first].Hides(area)) first--;
        canvas.Save();
        canvas.ClipRect(area);
        if (first < 0) canvas.Clear(Ground);
        foreach (ref var stamp in stamps[Math.Max(0, first)..])
        {
            if (stamp.Bounds.IntersectsWith(area)) stamp.Draw(canvas, reduced);
        }
        canvas.Restore();
    }

    static void Compose()
    {
        easel.Stamps.Clear();
        foreach (ref readonly var placed in Flat.Nodes)
        {
            if (placed.Alpha <= 0) continue;
            foreach (var component in placed.Node.components)
            {
                if (component is not Visual { Enabled: true } visual) continue;
                easel.SetUp(placed);
                Draw(visual);
            }
        }
        // What moves behind something that hides the whole window is no change.
        easel.Stamps.RemoveRange(0, Math.Max(0, easel.Stamps.FindLastIndex(static stamp => stamp.Hides(Easel.Window))));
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
        if (area < Bands.WorthSharing)
        {
            DrawChanged(surface!.Canvas);
            return;
        }
        using var picture = Record(DrawChanged);
        Bands.Play(picture, Easel.Window, target.Pixels, target.Pitch);
    }

    static void DrawChanged(SKCanvas canvas)
    {
        foreach (var part in changed) DrawArea(canvas, shown, part);
    }

    static SKPicture Record(Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(Easel.Window, useRTree: true));
        return recorder.EndRecording();
    }
}
