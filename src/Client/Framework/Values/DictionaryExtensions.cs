namespace Qel.Client;

public static class DictionaryExtensions
{
    /// <summary>The value of a key, or the default when there is none.</summary>
    public static TValue? GetValue<TKey, TValue>(this IDictionary<TKey, TValue> self, TKey key, TValue? defaultValue = default) =>
        self.TryGetValue(key, out var value) ? value : defaultValue;

    /// <summary>Adds a value unless the key has one already; tells whether it did.</summary>
    public static bool AddValue<TKey, TValue>(this IDictionary<TKey, TValue> self, TKey key, TValue value) =>
        self.TryAdd(key, value);
}
