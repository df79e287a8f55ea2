using System.Collections;

namespace Tovel.Game;

/// <summary>Reads every sheet and list, and finds what their rows name but the game lacks. Needs no running game.</summary>
public static class TableCheck
{
    /// <summary>The rows of each table by its file's name, and the mistakes and holes, each with file and line.</summary>
    public sealed record Result(Dictionary<string, int> Rows, List<string> Holes);

    /// <summary>Sheets that the build makes, and that are therefore not found in assets/sheets.</summary>
    private static readonly string[] madeSheets = ["SubwordRewardTable_Table.csv", "BigWorldReward_Sheet1.csv"];

    [DevCommand("tables")]
    public static Result Run() => Run(Catalog.Text);

    /// <summary>The same for other texts under the files' names.</summary>
    public static Result Run(Func<string, string?> textOf)
    {
        var result = new Result([], []);
        var rows = new List<TableRow>();
        var sheets = Directory.GetFiles(Path.Combine(Assets.Folder, "sheets"), "*.csv").Select(path => Path.GetFileName(path))
            .Union(madeSheets).Union(GameMain.preloadAsset.Select(Catalog.Resolve)).Order(StringComparer.Ordinal);
        foreach (var name in sheets)
        {
            Read(name, (file, text, lines) =>
            {
                var read = SheetReader.Read(file, text).Rows;
                lines.AddRange(read.Cast<BaseExcelData>().Select(row => row.Line));
                return read;
            });
        }
        foreach (var (name, type) in PackagedLists.All)
            Read(name, (file, text, lines) => ListReader.Read(file, text, type, lines));

        result.Holes.AddRange(new References(rows).FindHoles(textOf("WorldAndroidA.txt"), textOf(Detail.FileName)));
        result.Holes.AddRange(CellForms.FindMistakes(rows));
        return result;

        void Read(string name, Func<string, string, List<int>, IList> read)
        {
            var file = TableException.FileOf(name);
            var lines = new List<int>();
            try
            {
                var table = read(file, textOf(name) ?? throw new TableException(file, 1, 1, "the file is missing"), lines);
                result.Rows[name] = table.Count;
                rows.AddRange(table.Cast<object>().Zip(lines, (row, line) => new TableRow(file, line, row)));
                if (table.Count == 0)
                    throw new TableException(file, 1, 1, "there is no row");
            }
            catch (TableException e)
            {
                result.Holes.Add(e.Message);
            }
        }
    }
}

/// <summary>A row of any sheet or list, and where it stands.</summary>
internal sealed record TableRow(string File, int Line, object Data)
{
    public string Place => $"{File}({Line})";
}
