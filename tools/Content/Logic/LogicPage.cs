using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Tovel.Content;

/// <summary>
/// What must be true of the letters of the square <paramref name="Aim"/>. An operand is a square, "me" or a word.
/// </summary>
public sealed record Wordplay(string Kind, string Aim, string[] Operands);

/// <summary>A square: its answer, and the clue that it shows once solved. {B1} is what the clue asks for, [A1] only mentioned.</summary>
public sealed partial record LogicCell(string Place, string Title, string Answer, string Clue, bool Given, Wordplay[] Plays)
{
    public string[] Aims { get; } = [.. Aim().Matches(Clue).Select(match => match.Groups[1].Value)];
    public string[] Named { get; } = [.. Label().Matches(Clue).Select(match => match.Groups[1].Value)];

    /// <summary>The clue as a player reads it.</summary>
    public string Text => Label().Replace(Clue, "$1");

    public string TextWithoutLabels => Label().Replace(Clue, " ");

    /// <summary>The clue as the game's file holds it.</summary>
    public string Hint => Label().Replace(Clue, "<color=#c705ff>$1</color>");

    [GeneratedRegex(@"\{([A-Z]\d+)\}")]
    private static partial Regex Aim();

    [GeneratedRegex(@"[{\[]([A-Z]\d+)[}\]]")]
    private static partial Regex Label();
}

/// <summary>A level of the logic page. Its squares stand in the order in which they are solved.</summary>
public sealed partial record LogicPage(string Place, int Id, string Name, List<LogicCell> Cells)
{
    public const int Columns = 3;
    const int Version = 1;

    static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string FileName => $"{Id}.txt";

    /// <summary>The squares as they lie on the page, row by row.</summary>
    public IEnumerable<LogicCell> Grid => Cells.OrderBy(cell => int.Parse(cell.Title[1..])).ThenBy(cell => cell.Title[0]);

    public byte[] ToBytes()
    {
        List<string> order = [.. Cells.Where(cell => !cell.Given).Select(cell => cell.Title)];
        return JsonSerializer.SerializeToUtf8Bytes(new
        {
            id = Id,
            name = Name,
            columns = Columns,
            entries = Grid.Select(cell => new
            {
                hint = cell.Hint, solved = cell.Given, position = order.IndexOf(cell.Title) + 1, solution = cell.Answer, title = cell.Title,
            }),
            version = Version,
        }, Format);
    }

    /// <summary>Clue by clue, the given squares first: cover the answers and solve.</summary>
    public string ToText() => $"{Id}  {Name}\n" + string.Concat(Cells.OrderBy(cell => !cell.Given)
        .Select(cell => $"{cell.Title,4}{(cell.Given ? '*' : ' ')} {cell.Answer,-12} {cell.Text}\n"));

    public static List<LogicPage> ReadAll(string assets) =>
        [.. Directory.GetFiles(Path.Combine(assets, "words/logic"), "*.levels").Order(StringComparer.Ordinal).SelectMany(Read)];

    static List<LogicPage> Read(string file)
    {
        List<LogicPage> pages = [];
        foreach (var (index, text) in File.ReadLines(file).Index())
        {
            string place = $"{file}({index + 1})";
            if (text.Trim() == "" || text.StartsWith("//")) continue;
            if (PageForm().Match(text) is { Success: true } page)
                pages.Add(new(place, int.Parse(page.Groups["id"].Value), page.Groups["name"].Value, []));
            else if (CellForm().Match(text) is { Success: true } cell && pages.Count > 0)
                pages[^1].Cells.Add(ReadCell(place, cell.Groups));
            else
                throw new InvalidDataException($"{place}: error: \"{text}\" is neither \"= 7 | Name\" nor \"A1 ANSWER | Clue\".");
        }
        return pages;
    }

    static LogicCell ReadCell(string place, GroupCollection parts)
    {
        string title = parts["title"].Value;
        var cell = new LogicCell(place, title, parts["answer"].Value, parts["clue"].Value, parts["given"].Success, []);
        return cell with { Plays = [.. parts["plays"].Value.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(ReadPlay)] };

        // "mix", "join SH me", or of another square than the one asked for: "A3=mix"
        Wordplay ReadPlay(string text)
        {
            string[] words = text.Split([' ', '='], StringSplitOptions.RemoveEmptyEntries);
            if (!text.Contains('=')) words = [cell.Aims.FirstOrDefault(title), .. words];
            return words.Length > 1
                ? new(words[1], words[0], words.Length > 2 ? words[2..] : ["me"])
                : throw new InvalidDataException($"{place}: error: \"{text.Trim()}\" is no wordplay.");
        }
    }

    [GeneratedRegex(@"^= *(?<id>\d+) *\| *(?<name>.*\S)")]
    private static partial Regex PageForm();

    [GeneratedRegex(@"^(?<title>[A-Z]\d+)(?<given>\*)? +(?<answer>[^|]*[^| ]) *\| *(?<clue>[^#]*[^# ]) *(?:#(?<plays>.*))?$")]
    private static partial Regex CellForm();
}
