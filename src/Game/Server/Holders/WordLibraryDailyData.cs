/*
 * Keeps three integers per category in Record, with a dictionary in front that is keyed by prefix
 * plus category id. The public methods build the key, and Get and Set do the work. Init empties
 * only the dictionary, so later reads go to Record again.
 */
namespace Tovel.Game;

/// <summary>How far the player has come in each category of the daily word library.</summary>
public sealed class WordLibraryDailyData
{
    private const string Begin = "WLDailyPQEB_", Max = "WLDailyPQEM_", LastFileCount = "WLDailyPQELFC_";

    private readonly Dictionary<string, int> dataCache = [];

    public void Init() => dataCache.Clear();

    public int GetQuestionEntityBeginIndex(int aCategoryId, int defaultValue) => Get(Begin + aCategoryId, defaultValue);

    public void SetQuestionEntityBeginIndex(int aCategoryId, int value) => Set(Begin + aCategoryId, value);

    public int GetQuestionEntityMaxIndex(int aCategoryId, int defaultValue) => Get(Max + aCategoryId, defaultValue);

    /// <summary>
    /// Adds to the maximum rather than replacing it: with nothing stored, a default of 10 and a
    /// value of 5 store 15.
    /// </summary>
    public void AddQuestionEntityMaxIndexAdAddd(int aCategoryId, int value, int defaultValue) =>
        Set(Max + aCategoryId, GetQuestionEntityMaxIndex(aCategoryId, defaultValue) + value);

    public int GetQuestionEntitnLastFileCount(int aCategoryId, int defaultValue) => Get(LastFileCount + aCategoryId, defaultValue);

    public void SetQuestionEntityLastFileCount(int aCategoryId, int value) => Set(LastFileCount + aCategoryId, value);

    /// <summary>
    /// A miss caches whatever Record returns, the default included.
    /// </summary>
    private int Get(string key, int defaultValue) =>
        dataCache.TryGetValue(key, out var value) ? value : dataCache[key] = Record.GetInt(key, defaultValue);

    private void Set(string key, int value)
    {
        if (!dataCache.TryGetValue(key, out var cached) || cached != value)
            Record.SetInt(key, dataCache[key] = value);
    }
}
