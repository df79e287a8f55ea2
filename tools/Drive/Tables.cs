namespace Tovel.Drive;

/// <summary>Checks the sheets and lists without starting the game, and tells mistakes in the form that builds and editors know.</summary>
static class Tables
{
    public static int Check()
    {
        var result = TableCheck.Run();
        foreach (var (name, rows) in result.Rows) Console.WriteLine($"{rows,6} {name}");
        foreach (string hole in result.Holes) Console.WriteLine(hole.Insert(hole.IndexOf("): ") + 3, "error: "));
        Console.WriteLine($"{result.Rows.Count} tables, {result.Rows.Values.Sum()} rows, {result.Holes.Count} holes");
        return result.Holes.Count == 0 ? 0 : 1;
    }
}
