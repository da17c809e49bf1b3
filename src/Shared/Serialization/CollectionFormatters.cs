/*
 * Writes and reads arrays and lists in MessagePack and JSON, handing each element to the formatter
 * of its type. Both formatters share Elements for writing, for reading JSON and for the limit on
 * nesting, but each unpacks into its own kind of collection. A null collection is written as nil
 * or null and so stays distinct from an empty one. While elements are unpacked, the reader's Depth
 * is one higher, and it has to be lowered again afterwards.
 */
using System.Runtime.InteropServices;
using System.Text.Json;
using MessagePack;

namespace Qel.Shared.Serialization;

internal sealed class ArrayFormatter<T>(Formatter<T> element) : Formatter<T[]>
{
    /// <summary>
    /// A null array turns into an empty span on the way, so its absence has to be passed
    /// separately.
    /// </summary>
    public override void Pack(ref MessagePackWriter writer, T[]? value) => Elements.Pack(ref writer, element, value, value is null);

    public override T[]? Unpack(ref MessagePackReader reader)
    {
        if (reader.TryReadNil())
            return null;

        Elements.GoDeeper(ref reader);
        var array = new T[reader.ReadArrayHeader()];
        for (var i = 0; i < array.Length; i++)
            array[i] = element.Unpack(ref reader)!;
        reader.Depth--;
        return array;
    }

    public override void WriteJson(Utf8JsonWriter writer, T[]? value) => Elements.WriteJson(writer, element, value, value is null);

    /// <summary>
    /// JSON doesn't announce a count, so the elements gather in a list first and are then copied.
    /// </summary>
    public override T[]? ReadJson(ref Utf8JsonReader reader) => Elements.ReadJson(ref reader, element)?.ToArray();
}

internal sealed class ListFormatter<T>(Formatter<T> element) : Formatter<List<T>>
{
    /// <summary>A forged count can announce much; some lists hold records with lists of their own kind again.</summary>
    private const int LargestCapacity = 4096;

    /// <summary>
    /// The span looks straight into the list's storage: the list must not change in size while it
    /// is written.
    /// </summary>
    public override void Pack(ref MessagePackWriter writer, List<T>? value) =>
        Elements.Pack(ref writer, element, CollectionsMarshal.AsSpan(value), value is null);

    public override List<T>? Unpack(ref MessagePackReader reader)
    {
        if (reader.TryReadNil())
            return null;

        Elements.GoDeeper(ref reader);
        var count = reader.ReadArrayHeader();
        // This limits only the room reserved at the start. With an announced count of 100000 the
        // list begins at 4096 and grows as elements are really read.
        var list = new List<T>(Math.Min(count, LargestCapacity));
        for (var i = 0; i < count; i++)
            list.Add(element.Unpack(ref reader)!);
        reader.Depth--;
        return list;
    }

    public override void WriteJson(Utf8JsonWriter writer, List<T>? value) =>
        Elements.WriteJson(writer, element, CollectionsMarshal.AsSpan(value), value is null);

    public override List<T>? ReadJson(ref Utf8JsonReader reader) => Elements.ReadJson(ref reader, element);
}

/// <summary>What arrays and lists have in common.</summary>
internal static class Elements
{
    /// <summary>As deep as JSON may be nested too.</summary>
    private const int DeepestLevel = 64;

    public static void GoDeeper(ref MessagePackReader reader)
    {
        // Counted from 0, level 64 still passes and level 65 throws. The caller lowers Depth once
        // its elements are read.
        if (++reader.Depth > DeepestLevel)
            throw new RecordFormatException("The data is nested too deep.");
    }

    public static void Pack<T>(ref MessagePackWriter writer, Formatter<T> element, ReadOnlySpan<T> values, bool absent)
    {
        if (absent)
        {
            writer.WriteNil();
            return;
        }

        writer.WriteArrayHeader(values.Length);
        foreach (var value in values)
            element.Pack(ref writer, value);
    }

    public static void WriteJson<T>(Utf8JsonWriter writer, Formatter<T> element, ReadOnlySpan<T> values, bool absent)
    {
        if (absent)
        {
            writer.WriteNullValue();
            return;
        }

        writer.WriteStartArray();
        foreach (var value in values)
            element.WriteJson(writer, value);
        writer.WriteEndArray();
    }

    public static List<T>? ReadJson<T>(ref Utf8JsonReader reader, Formatter<T> element)
    {
        if (!reader.ReadArrayStart())
            return null;

        var list = new List<T>();
        // Each Read steps onto an element's first token, and the element's formatter leaves the
        // reader on its last. The loop thus ends on EndArray, the last token of the list itself.
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(element.ReadJson(ref reader)!);
        return list;
    }
}
