namespace Tovel.Game;

/// <summary>A mistake in a sheet or a list, told with the place that an editor can jump to.</summary>
public sealed class TableException(string file, int line, int column, string problem) : Exception($"{file}({line},{column}): {problem}")
{
    /// <summary>How messages call the file behind a name of the catalogue.</summary>
    internal static string FileOf(string name) => Assets.Short(Catalog.PathOf(name) ?? Catalog.Resolve(name));
}
