/*
 * Replaces bracketed code points in a text with sprite tags, using a map from upper-case keys to
 * sprite indices. ReplaceUnicodeTags loads the map on first use, resolves each tag through
 * ResolveKey, and both sets the label and returns the result.
 */
using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>Turns code points in square brackets, as clues write them, into the picture tags of a label.</summary>
public static partial class EmojiReplacer
{
    private const string MapName = "EmojiMap.json";

    private static readonly Dictionary<string, int> EmojiMap = [];
    private static bool s_Initialized;

    /// <summary>Reads the map once; after a failure the tags simply stay as they are.</summary>
    public static Task EnsureLoaded()
    {
        if (s_Initialized)
            return Task.CompletedTask;
        // Set before loading, so a failed load is not tried again and later calls go on with
        // whatever the map holds.
        s_Initialized = true;
        try
        {
            Load();
        }
        catch (Exception error)
        {
            Log.Error("EmojiReplacer: failed to load EmojiMap: " + error);
        }
        return Task.CompletedTask;
    }

    public static string ResolveKey(string? raw)
    {
        string key = (raw ?? "").Replace(" ", "").ToUpperInvariant();
        if (EmojiMap.ContainsKey(key) || !key.Contains("FE0F"))
            return key;
        // The exact key has been tried first; now the variation selector FE0F and empty parts are
        // dropped. "2764-FE0F" becomes "2764" if the map has that, otherwise the full key is
        // returned.
        string plain = string.Join('-', key.Split('-').Where(part => part is not ("FE0F" or "")));
        return EmojiMap.ContainsKey(plain) ? plain : key;
    }

    public static async Task<string> ReplaceUnicodeTags(Label? text, string? str)
    {
        await EnsureLoaded();
        // A tag whose key is not in the map is put back unchanged, brackets included.
        string result = RegexTag().Replace(str ?? "",
            tag => EmojiMap.TryGetValue(ResolveKey(tag.Groups[1].Value), out int index) ? $"<sprite={index}>" : tag.Value);
        text.SetText(result);
        return result;
    }

    private static void Load()
    {
        string? json = Catalog.Text(MapName);
        if (json == null)
            Log.Warning("EmojiReplacer: EmojiMap json not found: " + MapName);
        else if (string.IsNullOrWhiteSpace(json))
            Log.Warning("EmojiReplacer: EmojiMap json empty");
        else if (Json.Read<Map>(json)?.entries is not { } entries)
            Log.Warning("EmojiReplacer: EmojiMap json parse failed or no entries");
        else
            entries.ForEach(Add);
    }

    private static void Add(Entry? entry)
    {
        // Entries without a name are skipped, and a repeated name overwrites the earlier index.
        if (entry?.name?.Trim().ToUpperInvariant() is { Length: > 0 } key)
            EmojiMap[key] = entry.index;
    }

    [GeneratedRegex(@"\[([0-9A-Fa-f\-]+)\]")]
    private static partial Regex RegexTag();

    private sealed class Map
    {
        public List<Entry?>? entries { get; set; }
    }

    private sealed class Entry
    {
        public string? name { get; set; }
        public int index { get; set; }
    }
}
