/*
 * Wraps a dictionary in which each key holds one value and a new binding replaces the old. Reading
 * an unbound key is harmless, whereas clearing it throws.
 */
namespace Tovel.Game;

/// <summary>A table from keys to the values bound to them.</summary>
public sealed class Binding<TKey, TValue> where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> Bindings = [];

    public int Count => Bindings.Count;

    public TValue? this[TKey key]
    {
        get => Resolve(key);
        set => Bind(key, value!);
    }

    public void Bind(TKey key, TValue value) => Bindings[key] = value;

    /// <summary>
    /// An unbound key gives the type's default, such as null or 0; IsBound tells that apart from a
    /// bound default.
    /// </summary>
    public TValue? Resolve(TKey key) => Bindings.GetValueOrDefault(key);

    public bool IsBound(TKey key) => Bindings.ContainsKey(key);

    public KeyValuePair<TKey, TValue>[] ToArray() => [.. Bindings];

    /// <summary>
    /// Searches the whole table, as values are not indexed.
    /// </summary>
    public List<TKey> FindKeyMatches(TValue value) => [.. Bindings.Where(pair => Equals(pair.Value, value)).Select(pair => pair.Key)];

    public void Clear() => Bindings.Clear();

    public TValue Clear(TKey key) => Bindings.Remove(key, out var value) ? value : throw new KeyNotFoundException($"{key} is not bound.");
}
