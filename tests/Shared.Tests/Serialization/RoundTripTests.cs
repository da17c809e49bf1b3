/*
 * Writes a filled instance of each record type with its formatter, reads it back and compares,
 * first as JSON and then as MessagePack. Each form is checked twice: Same walks both objects in
 * step, and the object that was read must give the same bytes when written again. Same, SameItems
 * and SameMembers call one another and lengthen the place, so that a failing simple value is named
 * by its path.
 */
using System.Buffers;
using System.Collections;
using System.Reflection;
using System.Text.Json;
using MessagePack;
using Qel.Shared.Serialization;

namespace Qel.Shared.Tests.Serialization;

[Collection("Texts of master records")] // their localizer is one for all
public class RoundTripTests
{
    public static TheoryData<string> Records => [.. RecordTypes.All.Select(type => type.FullName!)];

    [Theory]
    [MemberData(nameof(Records))]
    public void Every_record_comes_back_as_it_was(string name)
    {
        // Within this class the name Records means the property above, so the assembly is reached
        // through another of its types.
        var type = typeof(RecordAttribute).Assembly.GetType(name)!;
        // The length of the name is the same in each run, unlike a string's hash code, so a
        // failure can be repeated.
        var record = RecordTypes.Create(type, new Random(name.Length));
        var formatter = Formatters.Find(type)!;

        var json = ToJson(formatter, record);
        var read = FromJson(formatter, json);
        Same(record, read, isJson: true, name);
        // Equal bytes also cover what Same lets pass but the text shows, such as another offset of
        // the same instant.
        Assert.Equal(json, ToJson(formatter, read));
        if (type.IsValueType || type.IsDefined(typeof(JsonOnlyAttribute)))
            return;

        var packed = Pack(formatter, record);
        read = Unpack(formatter, packed);
        Same(record, read, isJson: false, name);
        Assert.Equal(packed, Pack(formatter, read));
    }

    private static void Same(object? expected, object? actual, bool isJson, string place)
    {
        // DateTimeOffset values are equal when they name the same instant: 10:00 at +02:00 equals
        // 08:00 at +00:00.
        if (expected is null or string or DateTimeOffset or TimeSpan || expected.GetType().IsPrimitive || expected.GetType().IsEnum)
            Assert.True(Equals(expected, actual), $"{place}: {actual} instead of {expected}");
        else if (expected is DateTime date)
            Assert.Equal(date.Ticks, Assert.IsType<DateTime>(actual).Ticks);
        else if (expected is IDictionary map)
            SameItems(Items(map), Items(Assert.IsAssignableFrom<IDictionary>(actual)), isJson, place);
        else if (expected is IList list)
            SameItems(list, Assert.IsAssignableFrom<IList>(actual), isJson, place);
        else
            SameMembers(expected, actual, isJson, place);
    }

    /// <summary>
    /// Keys and values are compared by position, so both maps must list their entries in the same
    /// order; the maps made by RecordTypes have one entry.
    /// </summary>
    private static object[] Items(IDictionary map) => [.. map.Keys.Cast<object>(), .. map.Values.Cast<object>()];

    private static void SameItems(IList expected, IList actual, bool isJson, string place)
    {
        Assert.Equal(expected.Count, actual.Count);
        for (var i = 0; i < expected.Count; i++)
            Same(expected[i], actual[i], isJson, $"{place}[{i}]");
    }

    private static void SameMembers(object expected, object? actual, bool isJson, string place)
    {
        // The exact class is required, so a member declared as an interface must come back as the
        // class that was written.
        Assert.IsType(expected.GetType(), actual);
        foreach (var member in RecordTypes.MembersOf(expected.GetType()))
        {
            // MessagePack leaves out members marked JsonOnly, so they are compared only after
            // JSON.
            if (isJson || !member.IsDefined(typeof(JsonOnlyAttribute)))
                Same(RecordTypes.Get(expected, member), RecordTypes.Get(actual, member), isJson, $"{place}.{member.Name}");
        }
    }

    private static byte[] Pack(Formatter formatter, object? record)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        formatter.PackObject(ref writer, record);
        // Without the flush the last bytes would not reach the buffer.
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    private static object? Unpack(Formatter formatter, byte[] packed)
    {
        var reader = new MessagePackReader(packed);
        return formatter.UnpackObject(ref reader);
    }

    private static byte[] ToJson(Formatter formatter, object? record)
    {
        var buffer = new ArrayBufferWriter<byte>();
        // Disposing the writer flushes it, so the bytes are taken after this block.
        using (var writer = new Utf8JsonWriter(buffer))
            formatter.WriteJsonObject(writer, record);
        return buffer.WrittenSpan.ToArray();
    }

    private static object? FromJson(Formatter formatter, byte[] json)
    {
        var reader = new Utf8JsonReader(json);
        // A new reader stands before the first token; this moves it onto the start of the value.
        reader.Read();
        return formatter.ReadJsonObject(ref reader);
    }
}
