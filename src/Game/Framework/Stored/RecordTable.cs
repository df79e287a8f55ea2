namespace VideZozadazor;

/// <summary>Caches the stored values of one type, and keeps a list of their keys in the store.</summary>
public sealed class RecordTable<T>(Func<string, T> getTValue, Action<string, T> setTValue)
{
    private const string CacheKey = "UF_RT_Cache";
    private const char cacheCut = '|';

    private readonly string listKey = CacheKey + typeof(T).FullName;
    private readonly Dictionary<string, T> valueDictionary = [];
    private bool needSave;

    public T GetValue(string key, T defaultValue)
    {
        AddCache(key);
        return valueDictionary.GetValueOrDefault(key, defaultValue);
    }

    public void SetValue(string key, T usefulValue)
    {
        needSave |= !HasKey(key);
        valueDictionary[key] = usefulValue;
        setTValue(key, usefulValue);
    }

    public bool HasKey(string key) => valueDictionary.ContainsKey(key);

    public void DeleteKey(string key) => valueDictionary.Remove(key);

    public void LoadCache()
    {
        foreach (var key in Store.GetText(listKey).Split(cacheCut, StringSplitOptions.RemoveEmptyEntries))
            AddCache(key);
    }

    /// <summary>A key that the store does not hold stays out, so that its reader's default counts.</summary>
    public void AddCache(string key)
    {
        if (!HasKey(key) && Store.Has(key))
            valueDictionary[key] = getTValue(key);
    }

    public void SaveCacheKey()
    {
        if (needSave)
            Store.SetText(listKey, string.Concat(valueDictionary.Keys.Select(key => key + cacheCut)));
    }
}
