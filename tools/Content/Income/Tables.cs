using System.Text.Json;
using System.Text.RegularExpressions;

namespace Tovel.Content;

/// <summary>A row of a sheet or a list, by the names of its columns or members.</summary>
public sealed class TableRow(Dictionary<string, string> cells)
{
    /// <summary>An empty text for a member that is left out.</summary>
    public string this[string name] => cells.GetValueOrDefault(name, "");

    public int Number(string name) => int.TryParse(this[name], out int number) ? number : 0;

    /// <summary>What the numbered columns give, such as Reward1ID and Reward1Count for "Reward{0}ID" and "Reward{0}Count".</summary>
    public Goods Gives(string item, string count) =>
        Goods.Sum(Enumerable.Range(1, 5).Select(slot => Goods.Of(Number(string.Format(item, slot)), Number(string.Format(count, slot)))));
}

/// <summary>The sheets, lists and published values of the game, as they were written.</summary>
public sealed partial class Tables(string assets)
{
    static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public List<TableRow> Sheet(string name) => RowsOf(File.ReadAllText(Path.Combine(assets, "sheets", name + ".csv")));

    public List<TableRow> List(string name) => [.. Json($"lists/{name}.json").EnumerateArray().Select(RowOf)];

    public JsonElement Json(string path) => JsonDocument.Parse(File.ReadAllText(Path.Combine(assets, path)), Lenient).RootElement;

    public static TableRow RowOf(JsonElement element) => new(element.EnumerateObject().ToDictionary(member => member.Name, member => member.Value.ToString()));

    public static List<TableRow> RowsOf(string csv)
    {
        List<string[]> lines = [.. csv.Split('\n').Where(line => line.Length > 0 && line[0] != '#').Select(CellsOf)];
        return [.. lines.Skip(1).Select(cells => new TableRow(lines[0].Zip(cells).ToDictionary(cell => cell.First, cell => cell.Second)))];
    }

    static string[] CellsOf(string line) => [.. Cell().Matches(line.TrimEnd('\r')).Select(cell => cell.Groups[1].Value.Trim('"'))];

    [GeneratedRegex("""(?:^|,)("[^"]*"|[^,]*)""")]
    private static partial Regex Cell();
}
