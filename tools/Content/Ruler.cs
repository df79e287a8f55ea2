/*
 * Reads the letter widths of a TrueType or OpenType font once, in the constructor, and keeps them
 * as shares of the em, so that one table serves every size. Width scales their sum by the size,
 * and Lines breaks a text at its blanks by those widths. Knows tells beforehand whether the font
 * has a glyph for each letter, which Width does not check.
 */
using System.Buffers.Binary;
using System.Text;

namespace Tovel.Content;

/// <summary>Measures texts with a font of the game, in layout units.</summary>
public sealed class Ruler
{
    readonly Dictionary<char, float> advances = [];

    public Ruler(string font)
    {
        byte[] file = File.ReadAllBytes(font);
        var tables = Enumerable.Range(0, Number(4)).Select(table => 12 + 16 * table)
            .ToDictionary(at => Encoding.ASCII.GetString(file, at, 4), at => Offset(at + 8));
        int metrics = tables["hmtx"], lastMetric = Number(tables["hhea"] + 34) - 1, map = tables["cmap"];
        float em = Number(tables["head"] + 18);

        // Format 4 of the character map: segments of characters, each with its way to the glyph.
        int segments = Enumerable.Range(0, Number(map + 2)).Select(each => map + Offset(map + 8 + 8 * each)).First(at => Number(at) == 4);
        int size = Number(segments + 6);
        for (int end = segments + 14; end < segments + 14 + size; end += 2)
        {
            int start = end + size + 2, delta = start + size, offset = delta + size;
            for (int letter = Number(start); letter <= Number(end) && letter < 0xFFFF; letter++)
            {
                // With an offset of 0 the letter itself is the start; otherwise the offset counts
                // bytes from its own place to an entry in the list of glyphs. Delta is added in
                // the next line and wraps at 65536, and glyphs past the last metric share its
                // width.
                int glyph = Number(offset) == 0 ? letter : Number(offset + Number(offset) + 2 * (letter - Number(start)));
                if (glyph != 0) advances[(char)letter] = Number(metrics + 4 * Math.Min((glyph + Number(delta)) & 0xFFFF, lastMetric)) / em;
            }
        }

        int Offset(int at) => (int)BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(at));

        int Number(int at) => BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(at));
    }

    public bool Knows(string text) => text.All(advances.ContainsKey);

    /// <summary>How many lines a text needs. <paramref name="margin"/> tells what a word needs besides its letters.</summary>
    public int Lines(string text, float size, float room, Func<string, float>? margin = null)
    {
        float used = 0;
        int lines = 1;
        foreach (string word in text.Split(' '))
        {
            float width = Width(word + " ", size) + (margin?.Invoke(word) ?? 0);
            // Only a line already begun is broken, so a word wider than the room stands alone. In
            // a room of 100, words of 60 and 50 with their blanks need two lines.
            if (used > 0 && used + width > room) (lines, used) = (lines + 1, 0);
            used += width;
        }
        return lines;
    }

    /// <summary>
    /// A letter that the font lacks counts as a full em.
    /// </summary>
    public float Width(string text, float size) => size * text.Sum(letter => advances.GetValueOrDefault(letter, 1));
}
