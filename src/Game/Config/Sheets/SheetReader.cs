/*
 * Turns CSV text into a typed sheet by reflection: the file name picks the class, and the header
 * picks the fields of its row type. Load fetches the text and hands it to Read, which creates the
 * sheet, lets MatchColumns pair header cells with fields, and has ReadRow build a row from each
 * further line. The first mistake ends the reading with a TableException, so no half-read sheet is
 * returned.
 */
using System.Globalization;
using System.Reflection;

namespace Tovel.Game;

/// <summary>Reads any sheet by the names of its columns. "Pets_Pet.asset" is the file Pets_Pet.csv, and a sheet of the class Pets.</summary>
public static class SheetReader
{
    /// <summary>The sheet of that name in the catalogue, or null. Safe on any thread.</summary>
    /// <exception cref="TableException">The file has a mistake.</exception>
    public static BaseSheet? Load(string name) => Catalog.Text(name) is { } text ? Read(TableException.FileOf(name), text) : null;

    public static BaseSheet Read(string file, string text)
    {
        // Only the part before the first underscore counts, and its case must match the class:
        // "Pets_Pet.csv" gives Pets.
        var workbook = Path.GetFileNameWithoutExtension(file).Split('_')[0];
        var type = typeof(BaseSheet).Assembly.GetType($"{typeof(BaseSheet).Namespace}.{workbook}");
        if (type == null || !type.IsSubclassOf(typeof(BaseSheet)))
            throw new TableException(file, 1, 1, $"there is no kind of sheet called {workbook}");

        var sheet = (BaseSheet)Activator.CreateInstance(type)!;
        var csv = new Csv(file, text);
        var header = csv.Next() ?? throw new TableException(file, 1, 1, "the line with the names of the columns is missing");
        var columns = MatchColumns(header, sheet.RowType, file, csv.Line);
        while (csv.Next() is { } cells)
            sheet.Rows.Add(ReadRow(cells, columns, sheet.RowType, file, csv.Line));
        // The total is known only after the last line, so the rows get it in a second pass.
        foreach (BaseExcelData row in sheet.Rows)
            row.RowsOfSheet = sheet.Rows.Count;
        return sheet;
    }

    private static FieldInfo[] MatchColumns(List<string> header, Type row, string file, int line)
    {
        var open = new List<FieldInfo>(BaseExcelData.ColumnsOf(row));
        var columns = new FieldInfo[header.Count];
        for (var i = 0; i < header.Count; i++)
        {
            // In the header "Point,Point" the second cell finds no open field, and its first index
            // 0 is below 1, so it "stands twice".
            var problem = header.IndexOf(header[i]) < i ? "stands twice" : "is unknown";
            columns[i] = open.Find(field => field.Name == header[i])
                ?? throw new TableException(file, line, i + 1, $"the column \"{header[i]}\" {problem}");
            // Taking the field out makes a repeated column fail, and leaves in open just the
            // columns that are missing.
            open.Remove(columns[i]);
        }
        return open.Count == 0 ? columns : throw new TableException(file, line, header.Count + 1, $"the column \"{open[0].Name}\" is missing");
    }

    private static BaseExcelData ReadRow(List<string> cells, FieldInfo[] columns, Type type, string file, int line)
    {
        // The column named is the first one without a partner: 3 cells for 5 columns point to 4,
        // and 7 cells to 6.
        if (cells.Count != columns.Length)
            throw new TableException(file, line, Math.Min(cells.Count, columns.Length) + 1, $"{cells.Count} cells for {columns.Length} columns");

        var row = (BaseExcelData)Activator.CreateInstance(type)!;
        row.Line = line;
        for (var i = 0; i < columns.Length; i++)
        {
            var (value, wanted) = Parse(cells[i], columns[i].FieldType);
            if (value == null)
                throw new TableException(file, line, i + 1, $"{columns[i].Name} must be {wanted}, not \"{cells[i]}\"");
            columns[i].SetValue(row, value);
        }
        return row;
    }

    /// <summary>
    /// A null value means failure, so an empty or overflowing number is refused while a text cell
    /// passes as it is. The invariant culture reads "1.5" alike on every machine. A field of
    /// another type, such as double, needs its own case here.
    /// </summary>
    private static (object? Value, string Wanted) Parse(string cell, Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 => (int.TryParse(cell, CultureInfo.InvariantCulture, out var whole) ? whole : null, "a whole number"),
        TypeCode.Int64 => (long.TryParse(cell, CultureInfo.InvariantCulture, out var large) ? large : null, "a whole number"),
        TypeCode.Single => (float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var part) ? part : null, "a number"),
        TypeCode.Boolean => (bool.TryParse(cell, out var truth) ? truth : null, "true or false"),
        _ => (cell, "a text"),
    };
}
