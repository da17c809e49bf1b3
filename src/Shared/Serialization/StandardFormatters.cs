/*
 * Holds one formatter for each built-in type, made of four lambdas: write and read MessagePack,
 * write and read JSON. Formatters.Find asks here before it tries arrays, lists and records, so an
 * entry here wins over those general rules. StandardFormatter only passes each call on to the
 * matching lambda.
 */
using System.Text.Json;
using MessagePack;

namespace Qel.Shared.Serialization;

internal static class StandardFormatters
{
    /// <summary>
    /// Built once, when the class is first used, and only read afterwards. The key is the
    /// formatter's own Type, so a second entry for the same type would make ToDictionary throw and
    /// leave the whole class unusable. The writer's type picks the extension method: WriteDate on a
    /// MessagePackWriter converts to UTC, while on a Utf8JsonWriter it writes the clock figures
    /// unchanged. Because byte[] is listed, it is stored as one block of bytes, or Base64 in JSON,
    /// and never reaches the array rule that would write it number by number.
    /// </summary>
    private static readonly Dictionary<Type, Formatter> _all = new Formatter[]
    {
        new StandardFormatter<bool>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadBoolean(),
            (writer, value) => writer.WriteBooleanValue(value), (ref reader) => reader.GetBoolean()),
        new StandardFormatter<sbyte>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadSByte(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetSByte()),
        new StandardFormatter<short>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadInt16(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetInt16()),
        new StandardFormatter<int>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadInt32(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetInt32()),
        new StandardFormatter<long>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadInt64(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetInt64()),
        new StandardFormatter<byte>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadByte(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetByte()),
        new StandardFormatter<ushort>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadUInt16(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetUInt16()),
        new StandardFormatter<uint>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadUInt32(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetUInt32()),
        new StandardFormatter<ulong>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadUInt64(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetUInt64()),
        new StandardFormatter<float>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadSingle(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetSingle()),
        new StandardFormatter<double>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadDouble(),
            (writer, value) => writer.WriteNumberValue(value), (ref reader) => reader.GetDouble()),
        new StandardFormatter<string>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadString(),
            (writer, value) => writer.WriteStringValue(value), (ref reader) => reader.GetString()),
        new StandardFormatter<byte[]>(
            (ref writer, value) => writer.Write(value), (ref reader) => reader.ReadByteArray(),
            (writer, value) => writer.WriteByteArray(value), (ref reader) => reader.GetByteArray()),
        new StandardFormatter<DateTime>(
            (ref writer, value) => writer.WriteDate(value), (ref reader) => reader.ReadDate(),
            (writer, value) => writer.WriteDate(value), (ref reader) => reader.GetDate()),
        new StandardFormatter<DateTimeOffset>(
            (ref writer, value) => writer.WriteDateOffset(value), (ref reader) => reader.ReadDateOffset(),
            (writer, value) => writer.WriteDateOffset(value), (ref reader) => reader.GetDateOffset()),
        new StandardFormatter<TimeSpan>(
            (ref writer, value) => writer.WriteTimeSpan(value), (ref reader) => reader.ReadTimeSpan(),
            (writer, value) => writer.WriteTimeSpan(value), (ref reader) => reader.GetTimeSpan()),
    }.ToDictionary(formatter => formatter.Type);

    /// <summary>
    /// Null for a type that isn't listed, which sends Formatters.Find on to its other rules.
    /// Nullable values such as int? aren't listed either.
    /// </summary>
    public static Formatter? Find(Type type) => _all.GetValueOrDefault(type);
}

/// <summary>
/// Needed because Action can't pass by reference: the writer is a structure that keeps its own
/// position, and a copy would leave the caller's behind. The JSON writer is a class, so a plain
/// Action does for it.
/// </summary>
internal delegate void Packer<in T>(ref MessagePackWriter writer, T? value);

/// <summary>
/// By reference for the same reason: the caller has to go on reading where the lambda stopped.
/// </summary>
internal delegate T? Unpacker<out T>(ref MessagePackReader reader);

internal delegate T? JsonReader<out T>(ref Utf8JsonReader reader);

/// <summary>
/// T has no constraint, so T? is plain T for a value type: the int formatter takes an int and can't
/// be given null. For string and byte[] null does arrive here, and the lambdas must write and read
/// it themselves.
/// </summary>
internal sealed class StandardFormatter<T>(
    Packer<T> pack, Unpacker<T> unpack, Action<Utf8JsonWriter, T?> writeJson, JsonReader<T> readJson) : Formatter<T>
{
    public override void Pack(ref MessagePackWriter writer, T? value) => pack(ref writer, value);

    public override T? Unpack(ref MessagePackReader reader) => unpack(ref reader);

    public override void WriteJson(Utf8JsonWriter writer, T? value) => writeJson(writer, value);

    public override T? ReadJson(ref Utf8JsonReader reader) => readJson(ref reader);
}
