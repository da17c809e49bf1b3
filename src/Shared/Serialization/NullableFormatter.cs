/*
 * Puts null in front of the formatter of T: each method settles null itself and hands a present
 * value to the inner formatter, so that one never meets null.
 */
using System.Text.Json;
using MessagePack;

namespace Qel.Shared.Serialization;

public sealed class NullableFormatter<T> : Formatter<T?> where T : struct
{
    private readonly Formatter<T> _value = Formatter<T>.Instance;

    public override void Pack(ref MessagePackWriter writer, T? value)
    {
        if (value is { } present)
            _value.Pack(ref writer, present);
        else
            writer.WriteNil();
    }

    /// <summary>
    /// TryReadNil steps over a nil only if one is there; otherwise the inner formatter starts at
    /// the untouched value.
    /// </summary>
    public override T? Unpack(ref MessagePackReader reader) => reader.TryReadNil() ? null : _value.Unpack(ref reader);

    public override void WriteJson(Utf8JsonWriter writer, T? value)
    {
        if (value is { } present)
            _value.WriteJson(writer, present);
        else
            writer.WriteNullValue();
    }

    public override T? ReadJson(ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.Null ? null : _value.ReadJson(ref reader);
}
