using System.Collections.Concurrent;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A picture that can be drawn at any size: one of ours, baked from SVG, or one that was downloaded.</summary>
public sealed class Art
{
    /// <summary>Where a name without a folder is looked for.</summary>
    static readonly string[] Folders = ["items", "ui", "pets", "people", "worlds", "icons"];

    static readonly ConcurrentDictionary<string, Art> byName = new();
    static readonly Lazy<Pack?> pack = new(() => Catalog.PathOf("pictures.pack") is { } path ? Shelf.OpenPack(path) : null);

    readonly Lazy<Layers> content;

    Art(string name, Func<Layers> read) => (Name, content) = (name, new(read));

    /// <summary>The groups of a picture from back to front; only figures and worlds have more than one.</summary>
    sealed record Layers(Vector2 Size, (string Name, SKPicture Picture)[] Parts);

    /// <summary>As it was asked for.</summary>
    public string Name { get; }

    /// <summary>What stands after the @ in "worlds/harbour@morning".</summary>
    public string? Light { get; private init; }

    public Vector2 Size => content.Value.Size;

    /// <summary>The names of all pictures that ship.</summary>
    public static IEnumerable<string> AllNames => pack.Value?.Names ?? [];

    internal (string Name, SKPicture Picture)[] Parts => content.Value.Parts;

    /// <summary>The grey shape that stands for a picture which is not there.</summary>
    internal static Art Missing => field ??= new("missing", PlaceHolder);

    public static bool Exists(string name) => byName.GetValueOrDefault(name)?.Found ?? Locate(name, out _) is not null;

    bool Found { get; init; }

    /// <summary>A missing picture is logged, and drawn as a grey shape.</summary>
    public static Art Named(string name) => byName.GetOrAdd(name, static name =>
    {
        if (Locate(name, out string? light) is { } entry) return new(name, () => Read(entry)) { Found = true, Light = light };
        Log.Error($"There is no picture \"{name}\".");
        return new(name, PlaceHolder);
    });

    /// <summary>The name has come to mean another picture. Who holds the old one keeps it.</summary>
    internal static void Forget(string name) => byName.TryRemove(name, out _);

    /// <summary>From the bytes of a PNG, JPEG or WebP file; null when they are none.</summary>
    public static Art? FromEncoded(byte[] bytes)
    {
        using var encoded = bytes.Length == 0 ? null : SKImage.FromEncodedData(bytes);
        // Decoded here, on the caller's thread, and not by the frame that first draws it.
        using var image = encoded?.ToRasterImage(ensurePixelData: true);
        if (image is null) return null;
        var layers = Record(new(image.Width, image.Height), canvas => canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKCubicResampler.Mitchell)));
        return new("downloaded", () => layers) { Found = true };
    }

    public override string ToString() => Name;

    /// <summary>Its pixels as a desktop wants them for an icon: blue, green, red and alpha, not multiplied.</summary>
    public SKBitmap ToBitmap(int wide, int high)
    {
        var bitmap = new SKBitmap(wide, high, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        Draw(canvas, new(0, 0, wide, high));
        return bitmap;
    }

    /// <summary>A PNG file of its own size.</summary>
    public byte[] ToPng()
    {
        using var bitmap = ToBitmap((int)Size.X, (int)Size.Y);
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    /// <summary>Draws it over a rectangle of the canvas.</summary>
    internal void Draw(SKCanvas canvas, SKRect into, Light? light = null)
    {
        canvas.Save();
        canvas.Translate(into.Left, into.Top);
        canvas.Scale(into.Width / Size.X, into.Height / Size.Y);
        DrawParts(canvas, light, (name, picture) =>
        {
            if (name != Figure.HappyEyes) canvas.DrawPicture(picture);
        });
        canvas.Restore();
    }

    /// <summary>Has its groups put down one by one, in its own measures.</summary>
    internal void DrawParts(SKCanvas canvas, Light? light, Action<string, SKPicture> drawPart)
    {
        if (light is not null)
        {
            light.Shine(canvas, this, drawPart);
            return;
        }
        foreach (var (name, picture) in Parts) drawPart(name, picture);
        DrawDetails(canvas);
    }

    /// <summary>They go with the light in its name, whatever light it is drawn in.</summary>
    internal void DrawDetails(SKCanvas canvas)
    {
        if (Light is null) return;
        foreach (var detail in Detail.Of(Catalog.Resolve(Name))) detail.Draw(canvas);
    }

    static string? Locate(string name, out string? light)
    {
        string[] halves = Catalog.Resolve(name).Split('@', 2);
        light = halves.ElementAtOrDefault(1);
        string plain = Catalog.Resolve(halves[0]);
        if (plain.EndsWith(".svg")) plain = plain[..^4];
        if (pack.Value is not { } pictures) return null;
        return pictures.Has(plain) ? plain : Folders.Select(folder => $"{folder}/{plain}").FirstOrDefault(pictures.Has);
    }

    static Layers Read(string entry)
    {
        try
        {
            return pack.Value!.Read(entry) is { } bytes && Unpack(bytes) is { } layers ? layers : Broken(entry);
        }
        catch (Exception error) when (error is IOException or FormatException or ArgumentException)
        {
            return Broken(entry);
        }
    }

    static Layers? Unpack(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var size = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        int count = reader.ReadInt32();
        if (count < 0 || count > bytes.Length || size is not { X: > 0, Y: > 0 }) return null;
        var parts = new (string, SKPicture)[count];
        for (int i = 0; i < parts.Length; i++)
        {
            string name = reader.ReadString();
            if (SKPicture.Deserialize(reader.ReadBytes(reader.ReadInt32())) is not { } picture) return null;
            parts[i] = (name, picture);
        }
        return new(size, parts);
    }

    static Layers Broken(string entry)
    {
        Log.Error($"The picture \"{entry}\" is damaged.");
        return PlaceHolder();
    }

    static Layers PlaceHolder() => Record(new(128), canvas =>
    {
        using var paint = new SKPaint { Color = Colour.Missing.Skia, IsAntialias = true };
        canvas.DrawRoundRect(8, 8, 112, 112, 24, 24, paint);
    });

    static Layers Record(Vector2 size, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(new SKRect(0, 0, size.X, size.Y)));
        return new(size, [("", recorder.EndRecording())]);
    }
}
