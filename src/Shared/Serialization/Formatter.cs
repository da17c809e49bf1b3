using System.Text.Json;
using MessagePack;

namespace Qel.Shared.Serialization;

/// <summary>Writes and reads values of one type. Readers stand on the value's first token, and JSON's leave on its last.</summary>
public abstract class Formatter
{
    public abstract Type Type { get; }

    /// <summary>What stands for the type where a value can be of several.</summary>
    public virtual int? UnionId => null;

    public abstract void PackObject(ref MessagePackWriter writer, object? value);

    public abstract object? UnpackObject(ref MessagePackReader reader);

    public abstract void WriteJsonObject(Utf8JsonWriter writer, object? value);

    public abstract object? ReadJsonObject(ref Utf8JsonReader reader);

    // The element's type is known only here.
    internal abstract Formatter ForArray();

    internal abstract Formatter ForList();
}

/// <summary>The formatter of a type. One that has only a single form leaves the other's methods as they are: refused.</summary>
public abstract class Formatter<T> : Formatter
{
    private static readonly Formatter<T>? _found = (Formatter<T>?)Formatters.Find(typeof(T));

    public static Formatter<T> Instance => _found ?? throw Formatters.Refused(typeof(T));

    public sealed override Type Type => typeof(T);

    public virtual void Pack(ref MessagePackWriter writer, T? value) => throw Formatters.Refused(typeof(T), "MessagePack");

    public virtual T? Unpack(ref MessagePackReader reader) => throw Formatters.Refused(typeof(T), "MessagePack");

    public virtual void WriteJson(Utf8JsonWriter writer, T? value) => throw Formatters.Refused(typeof(T), "JSON");

    public virtual T? ReadJson(ref Utf8JsonReader reader) => throw Formatters.Refused(typeof(T), "JSON");

    public sealed override void PackObject(ref MessagePackWriter writer, object? value) => Pack(ref writer, (T?)value);

    public sealed override object? UnpackObject(ref MessagePackReader reader) => Unpack(ref reader);

    public sealed override void WriteJsonObject(Utf8JsonWriter writer, object? value) => WriteJson(writer, (T?)value);

    public sealed override object? ReadJsonObject(ref Utf8JsonReader reader) => ReadJson(ref reader);

    internal sealed override Formatter ForArray() => new ArrayFormatter<T>(this);

    internal sealed override Formatter ForList() => new ListFormatter<T>(this);
}
