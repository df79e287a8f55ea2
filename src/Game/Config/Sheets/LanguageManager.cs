namespace Tovel.Game;

/// <summary>Texts by key. The game speaks one language and fills no table, so every key is its own text.</summary>
public static class LanguageManager
{
    public static readonly Dictionary<string, string> m_CurrentEntryData = [];

    public static string Get(string key) => m_CurrentEntryData.TryGetValue(key, out var text) ? text.Replace("\\n", "\n") : key;
}
