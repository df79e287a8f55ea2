using System.Text.Json;
using System.Text.RegularExpressions;

namespace Tovel.Content;

/// <summary>An answer of the clue bank, with its clues.</summary>
public sealed record AnswerLine(string Place, string Answer, int Category, int Difficulty, string[] Clues);

/// <summary>An answer that is made of two words.</summary>
public sealed record CompoundLine(string Place, string Answer, string First, string Second, string[] Clues);

/// <summary>A clue for <paramref name="To"/> in which {0} stands for the row of <paramref name="From"/>.</summary>
public sealed record PairLine(string Place, string From, string To, string Clue);

/// <summary>A topic, and the answers that belong to it.</summary>
public sealed record TopicLine(string Place, string Title, string Key, (string Answer, string Clue)[] Members);

/// <summary>A key word, and the question that asks for it.</summary>
public sealed record KeyLine(string Place, string Key, string Question);

/// <summary>
/// An answer as the list of levels names it: CAT2 with its second clue, WEB&lt;SPIDER with the clue that refers to SPIDER,
/// and CAT alone with the clue of its topic. In a chain, the step comes first: Amend:CAT2.
/// </summary>
public sealed partial record ListedAnswer(string Answer, int Clue = 0, string? From = null, string? Step = null)
{
    public static ListedAnswer? Parse(string text)
    {
        var parts = Form().Match(text);
        if (!parts.Success) return null;
        return new(parts.Groups["answer"].Value, parts.Groups["clue"] is { Success: true } clue ? int.Parse(clue.Value) : 0,
            TextOf("from"), TextOf("step"));

        string? TextOf(string part) => parts.Groups[part] is { Success: true } found ? found.Value : null;
    }

    public override string ToString() =>
        $"{(Step == null ? "" : Step + ":")}{Answer}{(Clue == 0 ? "" : Clue)}{(From == null ? "" : "<" + From)}";

    [GeneratedRegex("^(?:(?<step>[A-Za-z]+):)?(?<answer>[A-Z]+)(?:(?<clue>[1-5])|<(?<from>[A-Z]+))?$")]
    private static partial Regex Form();
}

/// <summary>
/// A level of the published list. <paramref name="Detail"/> is the column in which the last answer is hidden (Vertical3),
/// or tells which topic of its key is meant where there are more (Themed2).
/// </summary>
public sealed record LevelLine(string Place, int Number, Kind Kind, int Detail, ListedAnswer[] Answers)
{
    public override string ToString() => $"{Number}\t{Kind}{(Detail > 0 ? Detail : "")}\t{string.Join(' ', Answers.AsEnumerable())}";
}

/// <summary>
/// A published crossword: the rows of its grid, and its answers by number, across before down. PUPPY&lt;DOG has the clue that refers
/// to DOG, which stands in the grid or in its circles, and an answer alone has its picture.
/// </summary>
public sealed record CrossLine(string Place, string Name, string[] Rows, ListedAnswer[] Answers)
{
    public override string ToString() => $"{Name}\t{string.Join(' ', Rows)}\t{string.Join(' ', Answers.AsEnumerable())}";
}

/// <summary>A picture that asks for an answer, and the words beside it.</summary>
public sealed record PictureLine(string Place, string Answer, string Picture, string Clue);

/// <summary>The keys of the topics that a volume of crosswords is about, or those of the events.</summary>
public sealed record VolumeLine(string Place, string Name, string[] Keys);

/// <summary>A question of the quiz shows, and its answers, the right one first.</summary>
public sealed record QuizLine(string Place, int Category, int Difficulty, string Question, string[] Answers);

/// <summary>A world of the journey.</summary>
public sealed record WorldLine(int Number, string Name, string Picture, string Greeting, int Chapters, string Music);

/// <summary>A level that is written by hand instead of being made.</summary>
public sealed record HandMadeLevel(int Level, bool Hard, Kind Mode, string Theme, List<Question> Questions);

/// <summary>The clue bank and the list of worlds, line by line as they were written.</summary>
public sealed class Bank(string assets)
{
    public List<AnswerLine> Answers { get; } = Read(assets, "words/answers/*.tsv", 6,
        line => new AnswerLine(line.Place, line.Word(0), line.Number(1, 6), line.Number(2, 3), line.Cells[3..]));

    public List<CompoundLine> Compounds { get; } = Read(assets, "words/links/compounds.tsv", 5,
        line => new CompoundLine(line.Place, line.Word(0), line.Cells[1], line.Cells[2], line.Cells[3..]));

    public List<PairLine> Pairs { get; } = Read(assets, "words/links/pairs.tsv", 3,
        line => new PairLine(line.Place, line.Word(0), line.Word(1), line.Cells[2]));

    public List<KeyLine> Keys { get; } = Read(assets, "words/links/keys.tsv", 2, line => new KeyLine(line.Place, line.Word(0), line.Cells[1]));

    public List<TopicLine> Topics { get; } = Read(assets, "words/themes/*.tsv", 7,
        line => new TopicLine(line.Place, line.Cells[0], line.Word(1), [.. line.Cells[2..].Select(line.Member)]));

    public List<WorldLine> Worlds { get; } = Read(assets, "texts/worlds.tsv", 7, header: true, parse: line => new WorldLine(
        line.Number(0, 999), line.Cells[1], $"worlds/{line.Cells[2]}@{line.Cells[3]}", line.Cells[4], line.Number(5, 50), line.Cells[6]));

    public List<HandMadeLevel> FirstLevels { get; } = ReadFirstLevels(Path.Combine(assets, "words/first-levels.json"));

    public string LevelList => Path.Combine(assets, "words/levels.tsv");

    /// <summary>The published levels after those written by hand.</summary>
    public List<LevelLine> ReadLevels() => Read(assets, "words/levels.tsv", 3, line => new LevelLine(
        line.Place, line.Number(0, int.MaxValue), line.Kind(1), line.Detail(1), [.. line.Cells[2].Split(' ').Select(line.Listed)]));

    public List<PictureLine> Pictures { get; } = Read(assets, "words/crosswords/pictures.tsv", 3,
        line => new PictureLine(line.Place, line.Word(0), line.Cells[1], line.Cells[2]));

    public List<VolumeLine> Volumes { get; } = Read(assets, "words/crosswords/topics.tsv", 2,
        line => new VolumeLine(line.Place, line.Cells[0], line.Cells[1].Split(' ')));

    /// <summary>The file of the film in which that picture moves, if there is one.</summary>
    public string? FilmOf(string picture) => File.Exists(Path.Combine(assets, "video", $"{picture}.film")) ? $"{picture}.film" : null;

    public string CrosswordFolder => Path.Combine(assets, "words/crosswords");

    /// <summary>The published crosswords of a shelf: "daily", "volumes", "events" or "line".</summary>
    public List<CrossLine> ReadCrosswords(string shelf) => Read(assets, $"words/crosswords/{shelf}*.tsv", 3, line => new CrossLine(
        line.Place, line.Cells[0], line.Cells[1].Split(' '), [.. line.Cells[2].Split(' ').Select(line.Listed)]));

    public static List<QuizLine> ReadQuiz(string assets) => Read(assets, "words/trivia/*.tsv", 7,
        line => new QuizLine(line.Place, line.Number(0, 999), line.Number(1, 3), line.Cells[2], line.Cells[3..]));

    /// <summary>Answers that also stand in a topic, a link or the compound list: nearly always things that one can see.</summary>
    public HashSet<string> PictureWords() =>
    [
        .. Topics.SelectMany(topic => topic.Members.Select(member => member.Answer).Append(topic.Key)),
        .. Pairs.SelectMany(pair => new[] { pair.From, pair.To }),
        .. Compounds.Select(compound => compound.Answer),
    ];

    static List<HandMadeLevel> ReadFirstLevels(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<List<HandMadeLevel>>(File.ReadAllBytes(path)) ?? [];
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{path}({e.LineNumber + 1}): error: {e.Message}");
        }
    }

    static List<T> Read<T>(string assets, string pattern, int cells, Func<Line, T> parse, bool header = false) =>
    [
        .. Directory.GetFiles(assets, pattern).Order(StringComparer.Ordinal).SelectMany(file => File.ReadLines(file)
            .Select((text, index) => new Line($"{file}({index + 1})", text.Split('\t')))
            .Skip(header ? 1 : 0)
            .Where(line => line.Cells is not [""])
            .Select(line => line.Cells.Length >= cells ? parse(line) : throw line.Fault($"{cells} cells are needed"))),
    ];

    sealed record Line(string Place, string[] Cells)
    {
        static readonly char[] Digits = [.. "0123456789"];

        public InvalidDataException Fault(string what) => new($"{Place}: error: {what}.");

        public string Word(int cell) => AsAnswer(Cells[cell]);

        public int Number(int cell, int most) => int.TryParse(Cells[cell], out int number) && number >= 1 && number <= most
            ? number
            : throw Fault($"\"{Cells[cell]}\" is not a number from 1 to {most}");

        public (string, string) Member(string cell) =>
            cell.Split('=', 2) is [var answer, var clue] ? (AsAnswer(answer), clue) : throw Fault($"\"{cell}\" is not MEMBER=clue");

        public Kind Kind(int cell) => Enum.TryParse(Cells[cell].TrimEnd(Digits), out Kind kind) && !char.IsAsciiDigit(Cells[cell][0])
            ? kind
            : throw Fault($"\"{Cells[cell]}\" is no kind of level");

        public int Detail(int cell) => int.TryParse(Cells[cell][Cells[cell].TrimEnd(Digits).Length..], out int detail) ? detail : 0;

        public ListedAnswer Listed(string text) => ListedAnswer.Parse(text) ?? throw Fault($"\"{text}\" is not an answer with its clue");

        string AsAnswer(string text) => English.IsAnswer(text) ? text : throw Fault($"\"{text}\" is not 3 to 10 letters from A to Z");
    }
}
