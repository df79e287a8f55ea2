using System.Text.RegularExpressions;

namespace Tovel.Sounds;

/// <summary>One note of a score. Pitches are in Hz; a held note slides from the first to the second.</summary>
sealed record Note(double From, double To, double At, double Length, double Gain)
{
    static readonly Regex Form = new(@"^(?<from>[^@:*>]+)?(>(?<to>[^@:*]+))?(@(?<at>[\d.]+))?(:(?<length>[\d.]+))?(\*(?<gain>[\d.]+))?$");

    /// <summary>Reads "D5>A5@0.1:0.3*0.5". What is left out is as in the note before.</summary>
    public static Note Read(string text, Note before, Func<string, double> pitch)
    {
        var m = Form.Match(text);
        if (!m.Success) throw new FormatException($"not a note: {text}");
        double Number(string group, double otherwise) => m.Groups[group].Success ? double.Parse(m.Groups[group].Value) : otherwise;
        var from = m.Groups["from"].Success ? pitch(m.Groups["from"].Value) : before.From;
        var to = m.Groups["to"].Success ? pitch(m.Groups["to"].Value) : m.Groups["from"].Success ? from : before.To;
        return new(from, to, Number("at", before.At), Number("length", before.Length), Number("gain", before.Gain));
    }

    /// <summary>"F#4" is a tone of the tempered scale with A4 = 440 Hz; "800" is 800 Hz.</summary>
    public static double Pitch(string text)
    {
        if (char.IsDigit(text[0])) return double.Parse(text);
        var key = "C D EF G A B".IndexOf(text[0]) + (text[1] == '#' ? 1 : 0);
        return 440 * Math.Pow(2, (key - 9) / 12.0 + (text[^1] - '4'));
    }
}
