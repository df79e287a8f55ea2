/*
 * Reads a Markdown file into instruments, chords, sounds and moments. Read walks the lines with
 * two pieces of state, the current table's name and the open music block, and passes table rows to
 * ReadRow and finished blocks to ReadPiece. Instruments and chords are looked up by name only when
 * a sound is rendered, so the tables may stand in any order. SharedSource and each sound's Source
 * keep the text that Program hashes to find what has changed.
 */
namespace Tovel.Sounds;

/// <summary>The tables and scores of score.md.</summary>
sealed class Score
{
    public readonly Dictionary<string, Instrument> Instruments = [];
    public readonly Dictionary<string, double[]> Chords = [];
    public readonly List<Sound> Sounds = [];
    public readonly List<Moment> Moments = [];

    /// <summary>The rows that all sounds draw on: instruments and chords.</summary>
    public string SharedSource { get; private set; } = "";

    public static Score Read(string file)
    {
        var score = new Score();
        var table = "";
        List<string>? music = null;
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            try
            {
                if (lines[i].StartsWith("```"))
                {
                    // The closing fence adds the piece, so an error anywhere in the block is
                    // reported at that line. Fences of other kinds leave music null.
                    if (music?.Count > 0) score.Sounds.Add(ReadPiece(music));
                    music = music == null && lines[i] == "```music" ? [] : null;
                }
                else if (music != null) music.Add(lines[i]);
                else if (!lines[i].StartsWith('|')) table = "";
                else
                {
                    // Trim takes an empty last cell away together with the bar, so such a cell
                    // needs its dash.
                    var cells = lines[i].Trim('|', ' ').Split('|', StringSplitOptions.TrimEntries).Select(c => c.Replace("`", "")).ToArray();
                    // The header's first cell names the table; rows of a table that ReadRow
                    // doesn't know are passed over.
                    if (table == "") table = cells[0];
                    else if (!cells[0].StartsWith("---")) score.ReadRow(table, cells);
                }
            }
            catch (Exception e)
            {
                throw new FormatException($"{file}:{i + 1}: {e.Message}", e);
            }
        }
        return score;
    }

    void ReadRow(string table, string[] c)
    {
        // An empty or dashed cell gives three zeros, enough for the highest index used below; a
        // cell with too few numbers throws, and Read adds the line number.
        double[] Numbers(string text) => text is "" or "–" ? [0, 0, 0] : text.Split(' ').Select(double.Parse).ToArray();
        double[][] Partials(string text) => text.Split(' ').Select(p => p.Split(':').Select(double.Parse).ToArray()).ToArray();
        // Any sound may draw on these rows, so a change in one alters every fingerprint. Joining
        // the trimmed cells keeps the table's spacing out of it.
        if (table is "struck" or "held" or "airy" or "chord") SharedSource += string.Join('|', c);
        switch (table)
        {
            case "struck":
                Instruments[c[0]] = new Struck(Partials(c[1]).Select(p => (p[0], p[1], p[2])).ToArray(), Numbers(c[2])[0] / 1000,
                    Numbers(c[3])[0], Numbers(c[3])[1], Numbers(c[4])[0], Numbers(c[4])[1], Numbers(c[4])[2], Numbers(c[5])[0], Numbers(c[6])[0]);
                break;
            case "held":
                Instruments[c[0]] = new Held(Partials(c[1]).Select(p => (p[0], p[1])).ToArray(), Numbers(c[2])[0], Numbers(c[2])[1],
                    Numbers(c[3])[0], Numbers(c[3])[1], Numbers(c[4])[0], Numbers(c[5])[0], Numbers(c[6])[0]);
                break;
            case "airy":
                Instruments[c[0]] = new Airy(Numbers(c[1])[0], Numbers(c[2])[0], Numbers(c[3])[0], Numbers(c[4])[0], Numbers(c[5])[0]);
                break;
            case "chord":
                // The bass goes first and the tones after it, because Piece.Tone takes index 0 for
                // "b" and 1 to 4 for the tones.
                Chords[c[0]] = $"{c[1]} {c[2]}".Split(' ').Select(Note.Pitch).ToArray();
                break;
            case "sound":
                Sounds.Add(new Effect(c[0].Split(", "), c[2], double.Parse(c[3]), double.Parse(c[4].Replace('−', '-')))
                {
                    // The second cell is left out, as nothing here reads it: rewording it renders
                    // nothing anew.
                    Source = string.Join('|', c[2..]),
                });
                break;
            case "moment":
                Moments.Add(new(c[0], c[1].Split(' ')));
                break;
        }
    }

    static Piece ReadPiece(List<string> lines)
    {
        string Line(string key) => lines.First(l => l.StartsWith(key))[key.Length..].Trim();
        var layers = lines.Where(l => l.Contains('|')).Select(l =>
        {
            // A line such as "bass -20 1-4 | b . 5 . | b |" gives level -20, bars 1 to 4 and two
            // patterns. Both ends of the range are needed, so a single bar is written "3-3".
            var head = l[..l.IndexOf('|')].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var bars = head[2].Split('-').Select(int.Parse).ToArray();
            return new Layer(head[0], double.Parse(head[1]), bars[0], bars[1], l[(l.IndexOf('|') + 1)..].Trim(' ', '|').Split('|'));
        });
        return new(Line("plays").Split(", "), double.Parse(Line("pace")), int.Parse(Line("beats")),
            Line("chords").Split(' ', StringSplitOptions.RemoveEmptyEntries), layers.ToList()) { Source = string.Join('\n', lines) };
    }
}
