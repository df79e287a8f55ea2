/*
 * Checks cells against the form their column needs, without looking into other tables.
 * FindMistakes lists the repeated ids first and then the results of MistakesOf, whose helpers
 * return null for a good cell and a message for a bad one; OfType drops the nulls.
 */
using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>Finds what a reader would only stumble over in the middle of play: an id that stands twice, or a text of the wrong form.</summary>
internal static partial class CellForms
{
    /// <summary>
    /// Repeats are told by file and id together, so two files may share an id. Three equal ids in
    /// one file give two mistakes, for the second and third row, both naming the line of the first.
    /// </summary>
    public static IEnumerable<string> FindMistakes(List<TableRow> rows) =>
        [.. RepeatedIds(rows), .. rows.SelectMany(row => MistakesOf(row.Data).OfType<string>().Select(mistake => $"{row.Place}: {mistake}"))];

    /// <summary>Several rows may make one reward; everywhere else the first row would hide the others.</summary>
    private static IEnumerable<string> RepeatedIds(List<TableRow> rows) =>
        from row in rows
        let id = row.Data is BaseExcelData data and not RewardAB_Data ? data.ID : ""
        where id != ""
        group row by (row.File, Id: id) into same
        from later in same.Skip(1)
        select $"{later.Place}: the id \"{same.Key.Id}\" already stands on line {same.First().Line}";

    /// <summary>
    /// The number of percentages sets how many ranges must stand beside them: "20;30" asks for two,
    /// such as "1,2;3,4". An empty cell fails, as Split still yields one empty part.
    /// </summary>
    private static string?[] MistakesOf(object data) => data switch
    {
        FlyLetter_Data row =>
        [
            Numbers(row.flyLetterpercentage), Ranges(row.problemVacancyrate, row.flyLetterpercentage.Split(';').Length),
            Numbers(row.DailyflyLetterpercentage), Ranges(row.DailyproblemVacancyrate, row.DailyflyLetterpercentage.Split(';').Length),
        ],
        CrossFlyHint_Data row => [Ranges(row.TopFlyCount, row.Top), Ranges(row.NextFlyCount, 1)],
        TileOpenConfig_Data row => [Moment(row.OpenTime), Moment(row.EndTime)],
        PetTipsList_Data { Type: 3 } row => [Format(row.Response)],
        _ => [],
    };

    private static string? Numbers(string cell) =>
        cell.Split(';').All(number => int.TryParse(number, out _)) ? null : $"\"{cell}\" is not whole numbers such as \"20;30\"";

    private static string? Ranges(string cell, int count) => cell.Split(';') is var ranges && ranges.Length == count && ranges.All(Range().IsMatch)
        ? null
        : $"\"{cell}\" is not {count} ranges such as \"1,2;3,4\"";

    private static string? Moment(string cell) => DateTime.TryParse(cell, out _) ? null : $"\"{cell}\" is no date and time";

    /// <summary>
    /// "Hello {0}" passes, while "{1}", "{0:N}" and a lone brace beside {0} are reported.
    /// </summary>
    private static string? Format(string cell) =>
        cell.Contains("{0}") && !cell.Replace("{0}", "").AsSpan().ContainsAny('{', '}') ? null : $"\"{cell}\" needs {{0}}, and no other braces";

    [GeneratedRegex(@"^\d+(\.\d+)?,\d+(\.\d+)?$")]
    private static partial Regex Range();
}
