using System.Globalization;

namespace Tovel.Content;

/// <summary>A crossword that a shelf must have. Time tells how far apart two of them are.</summary>
public sealed record CrossOrder(string Name, int Id, string File, int Time, CrossPlan Plan)
{
    /// <summary>The title of its topic, where the player is told.</summary>
    public string? Theme { get; init; }

    /// <summary>Its pictures move, if there is a film of them.</summary>
    public bool HasFilms { get; init; }
}

/// <summary>A list of crosswords: those of the calendar, of the volumes, of the events, or of the main line.</summary>
public sealed record CrossShelf(string Name, Rests Rests, Func<Bank, IEnumerable<CrossOrder>> Orders)
{
    public const int Volumes = 27, LevelsInVolume = 12;
    const int FirstEvent = 330241, Events = 40;
    const int LineLevels = 20;

    public static readonly DateOnly FirstDay = new(2021, 8, 1), LastDay = new(2036, 12, 31);

    public static readonly CrossShelf[] All =
    [
        new("daily", new(183, 21, 35, 60, 100, 183), _ => Days()),
        new("volumes", new(100, 12, 24, 36, 48), VolumeLevels),
        new("events", new(40, 12, 20, 40), EventLevels),
        new("line", new(LineLevels, 4, 8, LineLevels), LevelsOfLine),
    ];

    /// <summary>Makes what its list lacks; a published crossword stays as it is.</summary>
    public int Publish(Bank bank)
    {
        var maker = new CrossMaker(bank, Rests);
        var published = bank.ReadCrosswords(Name).ToDictionary(line => line.Name);
        int made = 0;
        List<CrossLine> lines = [];
        foreach (var order in Orders(bank))
        {
            if (!published.TryGetValue(order.Name, out var line))
            {
                line = maker.Make(order);
                made++;
            }
            maker.Remember(line, order.Time);
            lines.Add(line);
        }
        foreach (var file in lines.GroupBy(line => Name == "daily" ? $"daily-{line.Name[..4]}.tsv" : $"{Name}.tsv"))
            File.WriteAllText(Path.Combine(bank.CrosswordFolder, file.Key), string.Concat(file.Select(line => line + "\n")));
        return made;
    }

    static IEnumerable<CrossOrder> Days()
    {
        for (var date = FirstDay; date <= LastDay; date = date.AddDays(1))
        {
            string digits = date.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
            yield return new(date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture), int.Parse(digits), $"Daily/{digits}.txt",
                date.DayNumber, CrossPlan.Week[(int)date.DayOfWeek]);
        }
    }

    static IEnumerable<CrossOrder> VolumeLevels(Bank bank) =>
        from volume in Enumerable.Range(1, Volumes)
        let topic = Topic(bank, $"{volume}")
        from level in Enumerable.Range(1, LevelsInVolume)
        select new CrossOrder($"{volume}.{level}", 100 * volume + level, $"Elite_{volume}_{level}.txt", LevelsInVolume * volume + level,
            CrossPlan.OfVolume(volume, level) with { Topic = topic });

    static IEnumerable<CrossOrder> EventLevels(Bank bank) => Enumerable.Range(FirstEvent, Events)
        .Select(id => new CrossOrder($"{id}", id, $"SummerLevel_{id}.txt", id, CrossPlan.OfEvent with { Topic = Topic(bank, "events") }));

    static IEnumerable<CrossOrder> LevelsOfLine(Bank bank) => Enumerable.Range(1, LineLevels).Select(level =>
    {
        string name = $"line.{level}";
        string? key = bank.Volumes.Find(line => line.Name == name)?.Keys[0];
        return new CrossOrder(name, level, $"CrossLevel_{level}.txt", level, CrossPlan.OfLine(level) with { Topic = Topic(bank, name) })
        {
            Theme = bank.Topics.Find(topic => topic.Key == key)?.Title,
            HasFilms = true,
        };
    });

    /// <summary>The answers of the topics that a volume is about.</summary>
    public static string[] Topic(Bank bank, string volume)
    {
        string[] keys = bank.Volumes.Find(line => line.Name == volume)?.Keys ?? [];
        var known = bank.Answers.Select(line => line.Answer).ToHashSet();
        return [.. bank.Topics.Where(topic => keys.Contains(topic.Key)).SelectMany(topic => topic.Members.Select(member => member.Answer))
            .Concat(keys).Distinct().Where(known.Contains)];
    }
}
