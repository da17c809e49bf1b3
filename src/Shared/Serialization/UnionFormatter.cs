using MessagePack;

namespace Qel.Shared.Serialization;

/// <summary>Values of an interface, as the pair of a record's id and the record. What has no id is left out: nil.</summary>
public class UnionFormatter<T>(Func<int, Type?> typeOf) : Formatter<T> where T : class
{
    public override void Pack(ref MessagePackWriter writer, T? value)
    {
        if (MemberOf(value) is not { UnionId: { } id } formatter)
        {
            writer.WriteNil();
            return;
        }

        writer.WriteArrayHeader(2);
        writer.Write(id);
        formatter.PackObject(ref writer, value);
    }

    public override T? Unpack(ref MessagePackReader reader)
    {
        if (reader.TryReadNil())
            return null;
        if (reader.ReadArrayHeader() != 2)
            throw Invalid();
        if (TypeOf(reader.ReadInt32()) is { } type)
            return (T?)Formatters.Find(type)!.UnpackObject(ref reader);

        reader.Skip();
        return null;
    }

    protected static RecordFormatException Invalid() => new($"Invalid Union data was detected. Type:global::{typeof(T)}");

    protected Type? TypeOf(int id) => typeOf(id);

    /// <summary>A value's own formatter, if it is a record of exactly that type.</summary>
    protected static Formatter? MemberOf(T? value) =>
        value is IRecord { Formatter: var formatter } && formatter.Type == value.GetType() ? formatter : null;
}
