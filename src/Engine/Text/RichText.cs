using System.Globalization;
using System.Text;

namespace Tovel.Engine;

/// <summary>Where lines stand between left and right.</summary>
public enum Align { Centre, Left, Right, Center = Centre }

/// <summary>Where a text stands between top and bottom.</summary>
public enum VAlign { Middle, Top, Bottom }

/// <summary>What the tags around a letter say. A clear colour is the label's own; the size is a share of the label's.</summary>
sealed record Pen(Weight Weight, Align Align, float Size = 1, Colour Colour = default, Colour Mark = default, bool Underline = false, string? Link = null);

/// <summary>One letter or inline picture on its way from the text to its place.</summary>
struct Letter
{
    public Rune Rune;
    public Pen Pen;
    public Art? Picture;
    public Face? Face;
    public ushort Glyph;

    /// <summary>Where it stands in the text without tags.</summary>
    public int Index;

    /// <summary>As a share of its own size.</summary>
    public float Advance;

    public float Left, Right, Baseline, Size;
}

/// <summary>Takes the tags out of a text. Anything between angle brackets that is no tag of ours stays as it was written.</summary>
sealed class RichText
{
    const string Lacking = "ßÆæØøŒœŁłĐđŠšŽžČčĆćŘřĚěŞşĞğİıŐőŰű\u00A0\t", Nearest = "sAaOoOoLlDdSsZzCcCcRrEeSsGgIiOoUu  ";

    readonly List<(string Tag, Pen Pen)> open;
    readonly StringBuilder plain = new();
    readonly float fontSize;

    public RichText(string text, bool rich, Pen pen, float fontSize)
    {
        (open, this.fontSize) = ([("", pen)], fontSize);
        for (int at = 0; at < text.Length;)
        {
            if (rich && text[at] == '<' && text.IndexOf('>', at) is > 0 and var end && TakeTag(text[(at + 1)..end]))
            {
                at = end + 1;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out int length);
            if (rune.Value is not ('\r' or 0xFE0F or 0x200D or 0x200B)) Add(rune);
            at += length;
        }
    }

    public List<Letter> Letters { get; } = [];
    public string Plain => plain.ToString();

    Pen Pen => open[^1].Pen;

    void Add(Rune rune, Art? picture = null)
    {
        var letter = new Letter { Rune = rune, Pen = Pen, Picture = picture, Index = plain.Length, Advance = picture is null ? 0 : 1.2f };
        plain.Append(rune.ToString());
        if (picture is null && rune.Value != '\n')
        {
            letter.Face = Rune.IsWhiteSpace(rune) && rune.Value != ' ' ? null : Face.With(rune, Pen.Weight);
            if (letter.Face is null) (letter.Rune, letter.Face) = (NearestTo(rune), Face.Of(Pen.Weight));
        }
        Letters.Add(letter);
    }

    static Rune NearestTo(Rune rune) => new(rune.IsBmp && Lacking.IndexOf((char)rune.Value) is >= 0 and var at ? Nearest[at] : '?');

    bool TakeTag(string tag)
    {
        string name = tag.TrimStart('/').Split('=', ' ', '/')[0].ToLowerInvariant();
        if (name is not ("b" or "i" or "u" or "color" or "size" or "mark" or "a" or "align" or "sprite" or "quad" or "br")) return false;
        if (tag[0] == '/')
        {
            if (open.FindLastIndex(entry => entry.Tag == name) is > 0 and var at) open.RemoveRange(at, open.Count - at);
            return true;
        }
        string value = tag.Contains('=') ? tag[(tag.IndexOf('=') + 1)..].Trim('"', '\'', ' ') : "";
        if (name == "br") Add(new('\n'));
        else if (name is "sprite" or "quad") AddPicture(value.Split(' ')[0].Trim('"', '\'', '/'));
        else open.Add((name, Changed(name, value)));
        return true;
    }

    /// <summary>A number names a picture by an alias such as "sprite-3".</summary>
    void AddPicture(string name)
    {
        if (int.TryParse(name, out _)) name = "sprite-" + name;
        if (Art.Exists(name)) Add(new('\uFFFC'), Art.Named(name));
    }

    Pen Changed(string tag, string value) => tag switch
    {
        "b" => Pen with { Weight = Weight.Heavy },
        "u" => Pen with { Underline = true },
        "a" => Pen with { Link = value, Underline = true },
        "color" when Colour.TryParse(value, out var colour) => Pen with { Colour = colour },
        "mark" when Colour.TryParse(value, out var colour) => Pen with { Mark = colour },
        "align" when Enum.TryParse<Align>(value, ignoreCase: true, out var align) => Pen with { Align = align },
        "size" when float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out float size) => Pen with
        {
            Size = Math.Clamp(value[^1] == '%' ? size / 100 : value[0] is '+' or '-' ? 1 + size / fontSize : size / fontSize, 0.1f, 10),
        },
        _ => Pen,
    };
}
