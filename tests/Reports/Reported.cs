using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tovel.Tests;

/// <summary>Reads the report log the way the tests of the reporters ask about it.</summary>
static class Reported
{
    /// <summary>Lets the reports of the start pass, and forgets them.</summary>
    public static void Quiet(this Driver game)
    {
        game.Run(4);
        game.Reports();
    }

    /// <summary>The events that the analytics service has heard since the last asking, in order.</summary>
    public static string Events(this Driver game, string holding = "") => game.Reports().Names("analytics", holding);

    public static string Names(this List<Report> reports, string service, string holding = "") => string.Join(' ', reports
        .Where(report => report.Service == service && report.Name != "user_property" && report.Name.Contains(holding))
        .Select(report => report.Name));

    /// <summary>The rows of a table that have reached the warehouse, those on their way included.</summary>
    public static List<JsonObject> Rows(this Driver game, string table)
    {
        game.Run(0.3);
        return game.Reports($"warehouse {table} ").ConvertAll(Values);
    }

    public static JsonObject Values(this Report report) => Json.Parse(report.Parameters)!.AsObject();

    /// <summary>The named values as JSON, so that a text shows its quotes.</summary>
    public static string Pick(this JsonObject row, string columns) =>
        string.Join(' ', columns.Split(' ').Select(column => row.ContainsKey(column) ? Json.Write(row[column]) : "-"));

    /// <summary>The columns in order, each but a text marked with its kind: # whole, ~ real, ? flag, ! null.</summary>
    public static string Shape(this JsonObject row) => string.Join(' ', row.Select(column => column.Key + column.Value?.GetValueKind() switch
    {
        null => "!",
        JsonValueKind.String => "",
        JsonValueKind.Number => column.Value.ToJsonString().Contains('.') ? "~" : "#",
        _ => "?",
    }));
}
