using System.Text.Json.Serialization;

namespace Zumbrile.Model;

/// <summary>A logic puzzle: its cells, row by row.</summary>
public sealed class Level
{
    public int id;
    public string name = "";
    public int columns;
    public List<Entry> entries = [];
    public int version;

    /// <summary>Whether its cells fill their rows, and each has an entry.</summary>
    [JsonIgnore]
    public bool IsWhole => columns > 0 && entries.Count > 0 && entries.Count % columns == 0
        && Enumerable.Range(0, entries.Count).All(i => entries.Exists(entry => entry.title == LabelOf(i / columns, i % columns)));

    /// <summary>The label of a cell: letters for its column, then its row. Both are counted from 0.</summary>
    public static string LabelOf(int row, int column)
    {
        string letters = "";
        for (int left = column + 1; left > 0; left = (left - 1) / 26)
            letters = (char)('A' + (left - 1) % 26) + letters;
        return $"{letters}{row + 1}";
    }
}

/// <summary>A cell's answer, and the clue to another cell that it shows once solved.</summary>
public sealed class Entry
{
    public string hint = "";
    public bool solved;
    public int position;
    public string solution = "";
    public string title = "";
}
