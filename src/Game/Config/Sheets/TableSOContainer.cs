namespace Tovel.Game;

/// <summary>A row of a keyed table.</summary>
public class TableSOBaseData<TKey> where TKey : notnull
{
    public TKey Key = default!;
}

/// <summary>A table whose rows are found by key, through an index that is built at the first reading.</summary>
public class TableSOContainer<TKey, TValue> where TKey : notnull where TValue : TableSOBaseData<TKey>
{
    public List<TValue> m_Value = [];

    private readonly Dictionary<TKey, TValue> m_Dict = [];

    public IEnumerable<TKey> Keys => UpdateDic().Keys;

    public IEnumerable<TValue> Values => UpdateDic().Values;

    public int Count => UpdateDic().Count;

    public TValue this[TKey key] => UpdateDic()[key];

    public bool ContainsKey(TKey key) => UpdateDic().ContainsKey(key);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => UpdateDic().GetEnumerator();

    public void Add(TKey key, TValue value)
    {
        var index = UpdateDic();
        m_Value.Add(value);
        index.Add(key, value);
    }

    private Dictionary<TKey, TValue> UpdateDic()
    {
        if (m_Dict.Count == 0)
            m_Value.ForEach(row => m_Dict[row.Key] = row);
        return m_Dict;
    }
}
