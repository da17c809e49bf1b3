namespace Qel.Shared.Serialization;

/// <summary>
/// Marks a type that travels between client and server or is stored. Its formatter is generated. Structures have a JSON
/// form alone; their MessagePack side is the memory itself.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface)]
public sealed class RecordAttribute : Attribute;

/// <summary>Marks the record of a master table; <paramref name="jsonName"/> is the table's name in JSON.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MasterTableAttribute(string jsonName) : Attribute
{
    public string JsonName => jsonName;
}

/// <summary>Marks the class that has an array for each master table.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MasterPackAttribute : Attribute;

/// <summary>
/// A column with ids of another table. Its extension <c>Get…</c>, named after the column, gives the row meant.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class LookUpAttribute(Type recordType) : Attribute
{
    public Type RecordType => recordType;
}

/// <summary>A column by which rows are searched: the table's extension <c>FindBy…</c> gives all rows with a value.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class IndexAttribute : Attribute;

/// <summary>Marks a message by its command id and, for requests, the path it is posted to.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CommandAttribute(int id, string? path = null) : Attribute
{
    public int Id => id;

    public string? Path => path;
}

/// <summary>Marks a record that a chat message can hold as its contents, by its id there.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MessageContentsAttribute(int id) : Attribute
{
    public int Id => id;
}

/// <summary>The member's name in JSON, where it doesn't follow from its own name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonNameAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>A stored text. A property called <paramref name="property"/> gives it in the player's language.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LocalizedAttribute(string property) : Attribute
{
    public string Property => property;

    /// <summary>Place of the translated text among the members of the JSON object.</summary>
    public int JsonPosition { get; init; } = -1;
}

/// <summary>A record that has only a JSON form, or a member that only the JSON form holds.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonOnlyAttribute : Attribute;
