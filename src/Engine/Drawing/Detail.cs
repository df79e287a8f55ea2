using System.Globalization;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A small picture that is drawn into a large one in one of its lights, in the large one's measures.</summary>
/// <param name="Scene">The large picture and its light, without the folder: "harbour@morning".</param>
public sealed record Detail(string Scene, Art Art, Vector2 Middle, float Width, bool Mirrored, int Line)
{
    public const string FileName = "details.txt";

    // Mistakes are told by the build's check; the game goes on without those lines.
    static readonly Lazy<ILookup<string, Detail>> byScene = new(() => Read(Catalog.Text(FileName), (_, _) => { }).ToLookup(detail => detail.Scene));

    public Vector2 Size => Art.Size * (Width / Art.Size.X);

    /// <summary>Those of a picture such as "worlds/harbour@morning", back to front.</summary>
    public static IEnumerable<Detail> Of(string picture) => byScene.Value[Path.GetFileName(picture)];

    /// <summary>The sound lines of such a file. Each other line is told by its number and its mistake.</summary>
    public static List<Detail> Read(string? text, Action<int, string> mistake)
    {
        List<Detail> details = [];
        foreach (var (index, line) in (text ?? "").Split('\n', StringSplitOptions.TrimEntries).Index())
        {
            if (line is "" or ['#', ..]) continue;
            if (line.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries) is not [var scene, var name, var x, var y, var width, .. var rest]
                || rest is not ([] or ["mirrored"]) || (Number(x), Number(y), Number(width)) is not ({ } left, { } top, > 0 and { } wide))
            {
                mistake(index + 1, "write a detail as \"picture@light name x y width\" in whole numbers, and then \"mirrored\" or nothing");
            }
            else if (!Art.Exists("details/" + name)) mistake(index + 1, $"there is no picture \"details/{name}\"");
            else details.Add(new(scene, Art.Named("details/" + name), new(left, top), wide, rest is [_], index + 1));
        }
        return details;
    }

    internal void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(Middle.X, Middle.Y);
        if (Mirrored) canvas.Scale(-1, 1);
        Art.Draw(canvas, SKRect.Create(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y));
        canvas.Restore();
    }

    static int? Number(string word) => int.TryParse(word, CultureInfo.InvariantCulture, out int number) ? number : null;
}
