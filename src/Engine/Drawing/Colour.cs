/*
 * Holds a colour as four bytes and turns text into it. TryParse splits off an opacity, then tries
 * hex digits, then a table of names that is read from colours.txt on first need. Lend rewrites
 * entries of that shared table, while colours already parsed stay as they are.
 */
using System.Collections.Concurrent;
using System.Globalization;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A colour with its opacity. The default is clear.</summary>
public readonly record struct Colour(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Colour White = new(255, 255, 255), Clear = default;

    /// <summary>What stands in for something that is missing or broken.</summary>
    public static readonly Colour Missing = new(176, 186, 212);

    /// <summary>
    /// The order is that of the six colours on a line of colours.txt.
    /// </summary>
    static readonly string[] shadeNames = [".light", ".base", ".foot", ".deep", ".tint", ".mark"];
    static readonly Lazy<ConcurrentDictionary<string, Colour>> names = new(ReadNames);

    public bool IsClear => A == 0;

    internal SKColor Skia => new(R, G, B, A);

    /// <summary>"#RGB", "#RRGGBB", "#RRGGBBAA" or a name of colours.txt; "ink 0.5" is half clear.</summary>
    public static Colour Parse(string text) => TryParse(text, out var colour) ? colour : throw new FormatException($"\"{text}\" is no colour");

    public static bool TryParse(string text, out Colour colour)
    {
        // Only text of exactly two words has an opacity. It replaces the colour's own: "#FF000080
        // 0.5" has alpha 128, not 64.
        if (text.Split(' ') is not [var first, var second]) return TryHex(text, out colour) || names.Value.TryGetValue(text, out colour);
        if (!TryParse(first, out colour) || !float.TryParse(second, CultureInfo.InvariantCulture, out float alpha)) return false;
        colour = colour.WithAlpha(alpha);
        return true;
    }

    public Colour WithAlpha(float alpha) => this with { A = Byte(alpha * 255) };

    /// <summary>From now on a hue's name means the shades of another one, in all that is made afterwards.</summary>
    public static void Lend(string hue, string other)
    {
        // The empty shade is the plain name. Values are copied, so lending the other hue later
        // does not change this one; a shade the other lacks makes Parse throw, with earlier ones
        // already replaced.
        foreach (string shade in shadeNames.Append("")) names.Value[hue + shade] = Parse(other + shade);
    }

    /// <summary>So much of the way to another colour.</summary>
    public Colour Mix(Colour other, float share) => new(
        Byte(float.Lerp(R, other.R, share)), Byte(float.Lerp(G, other.G, share)),
        Byte(float.Lerp(B, other.B, share)), Byte(float.Lerp(A, other.A, share)));

    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}{A:X2}";

    internal Colour Or(Colour other) => IsClear ? other : this;

    /// <summary>
    /// Rounds before clamping, so a share or opacity outside 0 to 1 stops at the byte's limits.
    /// </summary>
    static byte Byte(float value) => (byte)Math.Clamp(MathF.Round(value), 0, 255);

    static bool TryHex(string text, out Colour colour)
    {
        colour = default;
        // Every form becomes eight digits: "#1AF" turns into "11AAFFFF". Anything else becomes
        // empty, which fails to parse and lets TryParse go on to the names.
        string digits = text switch
        {
            ['#', var r, var g, var b] => $"{r}{r}{g}{g}{b}{b}FF",
            ['#', .. { Length: 6 } six] => six + "FF",
            ['#', .. { Length: 8 } eight] => eight,
            _ => "",
        };
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint all)) return false;
        colour = new((byte)(all >> 24), (byte)(all >> 16), (byte)(all >> 8), (byte)all);
        return true;
    }

    static ConcurrentDictionary<string, Colour> ReadNames()
    {
        var found = new ConcurrentDictionary<string, Colour>();
        foreach (var (line, place) in Place.LinesOf(Path.Combine(Assets.Folder, "styles", "colours.txt")))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Two words are a name with one colour; any other line is held to six shades.
            string[] shades = words.Length == 2 ? [""] : shadeNames;
            for (int i = 0; i < shades.Length; i++)
            {
                // Takes hex only, not TryParse, which would ask for the very table being built
                // here.
                if (words.Length == shades.Length + 1 && TryHex(words[i + 1], out var colour)) found[words[0] + shades[i]] = colour;
                else Log.Error(place.Error("write a name with one colour, or with six shades").Message);
            }
            // With six shades, the bare name means the base one.
            if (found.TryGetValue(words[0] + ".base", out var plain)) found[words[0]] = plain;
        }
        return found;
    }
}
