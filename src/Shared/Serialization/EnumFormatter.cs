/*
 * Packs an enumeration through the formatter of its underlying number type and leaves its JSON
 * form to WriteEnum and GetEnum.
 */
using System.Text.Json;
using MessagePack;

namespace Qel.Shared.Serialization;

/// <summary>Enumerations are numbers in MessagePack and names in JSON.</summary>
public sealed class EnumFormatter<T> : Formatter<T> where T : struct, Enum
{
    private readonly Formatter _number = Formatters.Find(Enum.GetUnderlyingType(typeof(T)))!;

    /// <summary>
    /// PackObject unboxes to exactly the number type, so the value is converted to that type first.
    /// </summary>
    public override void Pack(ref MessagePackWriter writer, T value) =>
        _number.PackObject(ref writer, Convert.ChangeType(value, _number.Type, null));

    public override T Unpack(ref MessagePackReader reader) => (T)_number.UnpackObject(ref reader)!;

    public override void WriteJson(Utf8JsonWriter writer, T value) => writer.WriteEnum(value);

    public override T ReadJson(ref Utf8JsonReader reader) => reader.GetEnum<T>();
}
