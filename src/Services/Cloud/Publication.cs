using System.Globalization;
using System.Text.RegularExpressions;

namespace Tovel.Services;

/// <summary>
/// Reads published values as they stand for one player at one moment: a name with a blank in it is a condition, and holds the values
/// that need it. Of periods that publish the same value, the earliest that isn't over counts, and the one after it is published too, with
/// "Next" before its name; values without a period come before all.
/// </summary>
public sealed partial class Publication(int level, DateTime now)
{
    /// <summary>The exchange shop of a yearly event outlasts it by so many days, and needs the event's values.</summary>
    private const int DaysAfterEvent = 7;

    private readonly List<(DateTime Start, string Key, string Text)> values = [];

    /// <exception cref="System.Text.Json.JsonException">The text is no JSON object.</exception>
    /// <exception cref="FormatException">A condition is none of those below.</exception>
    public static Dictionary<string, string> Read(string? json, int level, DateTime now)
    {
        var publication = new Publication(level, now);
        publication.Add(RemoteValues.Read(json), default, default);
        var result = new Dictionary<string, string>();
        foreach (var (start, key, text) in publication.values.OrderByDescending(value => value.Start))
        {
            if (start != default && result.TryGetValue(key, out var later))
                result["Next" + key] = later;
            result[key] = text;
        }
        return result;
    }

    private void Add(Dictionary<string, string> entries, DateTime start, DateTime end)
    {
        foreach (var (key, text) in entries)
        {
            if (!key.Contains(' '))
                values.Add((start, key, text.Replace("{start}", Moment(start)).Replace("{end}", Moment(end))));
            else if (Period().Match(key) is { Success: true } period)
            {
                var (from, to) = Next(period);
                Add(RemoteValues.Read(text), from, to);
            }
            else if (Holds(key))
                Add(RemoteValues.Read(text), start, end);
        }
    }

    /// <summary>"from 65": the player's next level is at least that. "with A, B": these windows exist.</summary>
    private bool Holds(string condition) => condition.Split(' ', 2) switch
    {
        ["from", var first] when int.TryParse(first, out int least) => level >= least,
        ["with", var windows] => !windows.Split(", ").Any(UIManager.IsLater),
        _ => throw new FormatException($"\"{condition}\" is no condition for published values."),
    };

    /// <summary>
    /// "from Tuesday for 3 days" comes each week. "from 14 February for 9 weeks" comes each year, on the first Monday from that day on.
    /// </summary>
    private (DateTime Start, DateTime End) Next(Match period)
    {
        int length = int.Parse(period.Groups["length"].Value);
        if (Enum.TryParse(period.Groups["day"].Value, out DayOfWeek day))
            return FirstAfter(now, [OnOrAfter(now.Date.AddDays(-6), day), OnOrAfter(now.Date.AddDays(1), day)], length);

        var date = DateTime.ParseExact(period.Groups["day"].Value, "d MMMM", CultureInfo.InvariantCulture);
        var years = Enumerable.Range(now.Year - 1, 3).Select(year => OnOrAfter(new DateTime(year, date.Month, date.Day), DayOfWeek.Monday));
        return FirstAfter(now.AddDays(-DaysAfterEvent), years, 7 * length);
    }

    private static (DateTime, DateTime) FirstAfter(DateTime time, IEnumerable<DateTime> starts, int days) =>
        starts.Select(start => (start, end: start.AddDays(days).AddSeconds(-1))).First(period => period.end >= time);

    private static DateTime OnOrAfter(DateTime date, DayOfWeek day) => date.AddDays((day - date.DayOfWeek + 7) % 7);

    private static string Moment(DateTime time) => time.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^from (?<day>[A-Z][a-z]+day|\d+ [A-Z][a-z]+) for (?<length>\d+) (days|weeks)$")]
    private static partial Regex Period();
}
