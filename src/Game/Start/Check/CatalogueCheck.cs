namespace Tovel.Game;

/// <summary>Reads a downloaded catalogue as the game will: its tables with all others, and its windows.</summary>
public static class CatalogueCheck
{
    /// <summary>Every mistake, each with file and line. Call on the main thread, with the folder laid over the shipped files.</summary>
    public static List<string> FindMistakes(string folder)
    {
        var windows = Directory.GetFiles(folder, "*.xml").Order(StringComparer.Ordinal);
        return [.. TableCheck.Run().Holes, .. windows.SelectMany(path => Template.FromFile(path).Check())];
    }
}
