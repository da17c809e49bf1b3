/*
 * Adds JSON to the MessagePack union: the base class finds a value's formatter and the type behind
 * an id, and the record's own formatter handles the body between the brackets.
 */
using System.Text.Json;

namespace Qel.Shared.Serialization;

/// <summary>A union that JSON holds too, in the same shape: an array of id and record.</summary>
public sealed class JsonUnionFormatter<T>(Func<int, Type?> typeOf) : UnionFormatter<T>(typeOf) where T : class
{
    public override void WriteJson(Utf8JsonWriter writer, T? value)
    {
        if (MemberOf(value) is not { UnionId: { } id } formatter)
        {
            writer.WriteNullValue();
            return;
        }

        writer.WriteStartArray();
        writer.WriteNumberValue(id);
        formatter.WriteJsonObject(writer, value);
        writer.WriteEndArray();
    }

    public override T? ReadJson(ref Utf8JsonReader reader)
    {
        if (!reader.ReadArrayStart())
            return null;

        reader.Read();
        var type = TypeOf(reader.GetInt32());
        reader.Read();
        T? value = null;
        // An unknown id still has its record skipped, so that the closing bracket can be checked;
        // the result is then null, as in Unpack.
        if (type is null)
            reader.Skip();
        else
            value = (T?)Formatters.Find(type)!.ReadJsonObject(ref reader);
        return reader.Read() && reader.TokenType == JsonTokenType.EndArray ? value : throw Invalid();
    }
}
