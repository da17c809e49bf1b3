/*
 * Writes and reads dictionaries as MessagePack maps or JSON objects. Values go through their
 * type's formatter in both forms, keys only in MessagePack; in JSON a key is written by ToString
 * and read back by KeyOf. A null dictionary becomes nil or null.
 */
using System.Globalization;
using System.Text.Json;
using MessagePack;

namespace Qel.Shared.Serialization;

/// <summary>JSON has only texts as keys: other keys stand there as the text of their own JSON form.</summary>
public sealed class DictionaryFormatter<TKey, TValue> : Formatter<Dictionary<TKey, TValue>> where TKey : notnull
{
    /// <summary>
    /// Looked up once, when this formatter is built; a key or value type without a formatter makes
    /// that throw.
    /// </summary>
    private readonly Formatter<TKey> _key = Formatter<TKey>.Instance;
    private readonly Formatter<TValue> _value = Formatter<TValue>.Instance;

    public override void Pack(ref MessagePackWriter writer, Dictionary<TKey, TValue>? value)
    {
        if (value is null)
        {
            writer.WriteNil();
            return;
        }

        writer.WriteMapHeader(value.Count);
        foreach (var (key, item) in value)
        {
            _key.Pack(ref writer, key);
            _value.Pack(ref writer, item);
        }
    }

    public override Dictionary<TKey, TValue>? Unpack(ref MessagePackReader reader)
    {
        if (reader.TryReadNil())
            return null;

        var dictionary = new Dictionary<TKey, TValue>();
        for (var count = reader.ReadMapHeader(); count > 0; count--)
        {
            var key = _key.Unpack(ref reader) ?? throw new RecordFormatException("A dictionary's key is nil.");
            // With the indexer, a key that occurs twice keeps its last value, where Add would
            // throw.
            dictionary[key] = _value.Unpack(ref reader)!;
        }
        return dictionary;
    }

    public override void WriteJson(Utf8JsonWriter writer, Dictionary<TKey, TValue>? value)
    {
        if (value is null)
        {
            writer.WriteNullValue();
            return;
        }

        writer.WriteStartObject();
        foreach (var (key, item) in value)
        {
            writer.WritePropertyName(key.ToString()!);
            _value.WriteJson(writer, item);
        }
        writer.WriteEndObject();
    }

    public override Dictionary<TKey, TValue>? ReadJson(ref Utf8JsonReader reader)
    {
        if (!reader.ReadObjectStart())
            return null;

        var dictionary = new Dictionary<TKey, TValue>();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var key = KeyOf(reader.GetString()!);
            // Steps from the key onto the first token of the value, where the value's formatter
            // has to start.
            reader.Read();
            dictionary[key] = _value.ReadJson(ref reader)!;
        }
        return dictionary;
    }

    /// <summary>
    /// Has to understand what ToString wrote: the text 12 becomes the number 12 for a long key, and
    /// an enumeration's key is found by its name, in exact case. Convert.ChangeType throws for key
    /// types that it can't make from a text.
    /// </summary>
    private static TKey KeyOf(string text) => (TKey)(typeof(TKey).IsEnum
        ? Enum.Parse(typeof(TKey), text)
        : Convert.ChangeType(text, typeof(TKey), CultureInfo.InvariantCulture));
}
