// Bakes every SVG below a folder into one pack of Skia's own pictures, so that the game never has to parse SVG.
//
//   Pictures FOLDER PACK
//   Pictures --film FOLDER NAME.film      packs a folder of PNG, JPEG or WebP files as a film, twelve to the second

using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;
using Tovel.Engine;

if (args is ["--film", var frames, var film])
{
    Pack.Write(film, [.. Directory.GetFiles(frames).Order(StringComparer.Ordinal).Select(path => (Path.GetFileName(path), File.ReadAllBytes(path)))]);
    return 0;
}

var baked = new List<(string, byte[])>();
foreach (string path in Directory.GetFiles(args[0], "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
{
    string name = Path.GetRelativePath(args[0], path).Replace('\\', '/')[..^".svg".Length];
    try
    {
        baked.Add((name, Bake(XElement.Load(path), inGroups: name.StartsWith("pets/") || name.StartsWith("worlds/"))));
    }
    catch (Exception error) when (error is XmlException or FormatException)
    {
        Console.Error.WriteLine($"{path}({(error as XmlException)?.LineNumber ?? 1}): error : {error.Message}");
        return 1;
    }
}
Pack.Write(args[1], baked);
return 0;

static byte[] Bake(XElement svg, bool inGroups)
{
    if (svg.Attribute("viewBox")?.Value.Split(' ') is not ["0", "0", var wide, var high]) throw new FormatException("The viewBox must begin with 0 0.");
    var definitions = svg.Elements().Where(element => element.Name.LocalName == "defs").ToList();
    var drawn = svg.Elements().Except(definitions).ToList();
    List<(string Name, XElement[] Elements)> parts = inGroups ? [.. drawn.SelectMany(Groups)] : [("", [.. drawn])];

    using var bytes = new MemoryStream();
    using var writer = new BinaryWriter(bytes);
    writer.Write(float.Parse(wide));
    writer.Write(float.Parse(high));
    writer.Write(parts.Count);
    foreach (var (name, elements) in parts)
    {
        // Gradients may stand inside any group, and be used from another.
        var shared = inGroups ? svg.Descendants().Where(IsDefinition).Except(elements.DescendantsAndSelf(), new SameId()) : definitions;
        var part = new XElement(svg.Name, svg.Attributes(), inGroups ? new XElement(svg.Name.Namespace + "defs", shared) : shared, elements);
        part.SetAttributeValue("width", wide);
        part.SetAttributeValue("height", high);
        byte[] picture = Serialise(part);
        writer.Write(name);
        writer.Write(picture.Length);
        writer.Write(picture);
    }
    return bytes.ToArray();
}

static bool IsDefinition(XElement element) => element.Name.LocalName is "linearGradient" or "radialGradient" or "clipPath";

// A sky comes apart into its plain air, which a light may replace, and what stands in it.
// A head comes apart into what lies behind the eyes, the eyes, and what lies before them.
static IEnumerable<(string, XElement[])> Groups(XElement group)
{
    string name = group.Attribute("id")?.Value ?? "";
    if (name == "sky") return [("air", [Holding(group.Elements().Take(1))]), (name, [Holding(group.Elements().Skip(1))])];
    if (group.Elements().FirstOrDefault(child => child.Attribute("id")?.Value == "eyes") is not { } eyes) return [(name, [group])];
    // The happy eyes are hidden in the file, so that it looks right in any viewer.
    var happy = eyes.ElementsAfterSelf().Where(child => child.Attribute("id")?.Value == "happy-eyes").ToList();
    happy.Attributes("display").Remove();
    (string Name, IEnumerable<XElement> Content)[] layers =
        [(name, eyes.ElementsBeforeSelf()), ("eyes", [eyes]), ("happy-eyes", happy), (name, eyes.ElementsAfterSelf().Except(happy))];
    return layers.Where(layer => layer.Content.Any()).Select(layer => (layer.Name, new[] { Holding(layer.Content) }));

    XElement Holding(IEnumerable<XElement> content) => new(group.Name, group.Attributes(), content);
}

static byte[] Serialise(XElement svg)
{
    using var reader = new SKSvg();
    var picture = reader.FromSvg(svg.ToString()) ?? throw new FormatException("The picture can't be read.");
    // Recorded once more with a tree, a picture knows how far its drawing really reaches.
    using var recorder = new SKPictureRecorder();
    picture.Playback(recorder.BeginRecording(picture.CullRect, useRTree: true));
    using var tight = recorder.EndRecording();
    using var data = tight.Serialize();
    return data.ToArray();
}

/// <summary>Takes elements with one id for the same.</summary>
sealed class SameId : IEqualityComparer<XElement>
{
    public bool Equals(XElement? one, XElement? other) => one?.Attribute("id")?.Value == other?.Attribute("id")?.Value;

    public int GetHashCode(XElement element) => element.Attribute("id")?.Value.GetHashCode() ?? 0;
}
