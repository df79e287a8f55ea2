using System.Text.RegularExpressions;

namespace Tovel.Services;

/// <summary>Checks every sheet, list and template without starting the game, and tells mistakes in the form that builds and editors know.</summary>
public static partial class AssetCheck
{
    /// <summary>Prints the tables with their rows, then the mistakes. Answers the program's exit code.</summary>
    public static int Run()
    {
        var mistakes = new List<string>();
        Log.Written += entry =>
        {
            if (entry.Level >= LogLevel.Error) mistakes.Add(entry.Text);
        };
        Stage.Open();

        var tables = TableCheck.Run();
        var templates = Template.AllNames.ToList();
        mistakes.AddRange([.. tables.Holes, .. templates.SelectMany(name => Template.Find(name)!.Check())]);
        mistakes = [.. mistakes.Distinct()];

        foreach (var (name, rows) in tables.Rows) Console.WriteLine($"{rows,6} {name}");
        foreach (string mistake in mistakes) Console.WriteLine(AsBuildError(mistake));
        Console.WriteLine($"{tables.Rows.Count} tables, {tables.Rows.Values.Sum()} rows, {templates.Count} templates, {mistakes.Count} holes");
        return mistakes.Count == 0 ? 0 : 1;
    }

    private static string AsBuildError(string mistake) => PlaceFirst().Match(mistake) is { Success: true } place
        ? $"{place.Groups["file"]}({place.Groups["line"]}): error: {mistake[place.Length..]}"
        : $"error: {mistake}";

    [GeneratedRegex(@"^(?<file>[^:(]+)(?:\((?<line>[\d,]+)\)|:(?<line>\d+)): ")]
    private static partial Regex PlaceFirst();
}
