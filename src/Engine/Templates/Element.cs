/*
 * Parses an XML file into a tree of elements that keeps names, attributes and texts as strings,
 * with the file and line for error messages. One reader is shared by the recursive descent.
 * Conversion waits until a caller asks a setting for its value, through Values or Numbers.
 * Failures to open or parse the file become errors with a place, like mistakes in the content.
 */
using System.Globalization;
using System.Xml;

namespace Tovel.Engine;

/// <summary>An attribute as it was written.</summary>
sealed record Setting(string Name, string Value, Place Place)
{
    public T As<T>() => (T)Values.Read(typeof(T), this)!;

    /// <summary>
    /// Runs of separators count once, so "10, 20" gives 10 and 20. Empty text gives an empty array;
    /// callers check the count.
    /// </summary>
    public float[] Numbers() => Array.ConvertAll(Value.Split([' ', ',', '\n'], StringSplitOptions.RemoveEmptyEntries), part =>
        float.TryParse(part, CultureInfo.InvariantCulture, out float number) ? number : throw Place.Error($"{Name}: \"{part}\" is no number"));
}

/// <summary>An XML element as it was written, with the line of everything in it.</summary>
sealed class Element(string name, Place place)
{
    public readonly string Name = name;
    public readonly Place Place = place;
    public readonly List<Setting> Settings = [];
    public readonly List<Element> Children = [];
    public string? Text;

    public Setting? this[string name] => Settings.Find(setting => setting.Name == name);

    public Setting Need(string name) => this[name] ?? throw Place.Error($"{Name} needs \"{name}\"");

    public void Allow(params string[] names)
    {
        if (Settings.Find(setting => !names.Contains(setting.Name)) is { } odd) throw odd.Place.Error($"{Name} has no \"{odd.Name}\"");
    }

    public static Element Read(string path)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(File.ReadAllText(path)), new() { IgnoreComments = true, IgnoreWhitespace = true });
            reader.MoveToContent();
            return Read(reader, path);
        }
        catch (XmlException error)
        {
            throw new Place(path, error.LineNumber).Error(error.Message);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new Place(path, 1).Error(error.Message);
        }
    }

    /// <summary>
    /// Expects the reader on a start tag and leaves it where the caller's next Read moves on to the
    /// sibling.
    /// </summary>
    static Element Read(XmlReader reader, string path)
    {
        var lines = (IXmlLineInfo)reader;
        var element = new Element(reader.Name, new(path, lines.LineNumber));
        // Asked before the attributes, since on an attribute the reader would answer false. An
        // empty element has no end tag, so the loop below would swallow what follows it.
        bool empty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute()) element.Settings.Add(new(reader.Name, reader.Value, new(path, lines.LineNumber)));
        while (!empty && reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element) element.Children.Add(Read(reader, path));
            else element.Text += string.Join(' ', reader.Value.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
        }
        return element;
    }
}
