namespace Tovel.Engine;

/// <summary>A line of a file that a person wrote.</summary>
public readonly record struct Place(string File, int Line)
{
    public DataError Error(string what) => new($"{this}: {what}");

    public override string ToString() => $"{Assets.Short(File)}:{Line}";

    /// <summary>The lines of a list, without the empty ones and those that begin with #.</summary>
    public static IEnumerable<(string Text, Place Place)> LinesOf(string path) => System.IO.File.ReadLines(path)
        .Select((line, index) => (Text: line.Trim(), Place: new Place(path, index + 1)))
        .Where(line => line.Text.Length > 0 && line.Text[0] != '#');
}

/// <summary>A mistake in a file that a person wrote; the message names file and line.</summary>
public sealed class DataError(string message) : Exception(message);
