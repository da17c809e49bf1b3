namespace Qel.Shared.Master;

/// <summary>One table's version in the server's list.</summary>
[Record]
public partial class MasterHash
{
    /// <summary>Record class name, such as MstUnitRecord.</summary>
    public string? RecordTypeName { get; set; }
    public string? Version { get; set; }
}

/// <summary>One downloaded table.</summary>
[Record]
public partial class MasterTable
{
    public string? Version { get; set; }
    /// <summary>Record class name, such as MstUnitRecord.</summary>
    public string? RecordTypeName { get; set; }
    /// <summary>LZ4 MessagePack array of the rows.</summary>
    public byte[]? PackedArray { get; set; }
    /// <summary>The record class of that name, if there is one here.</summary>
    [JsonOnly]
    public Type? RecordType => typeof(IMasterRecord).Assembly.GetType($"{typeof(IMasterRecord).Namespace}.{RecordTypeName}");
}

/// <summary>Every master row; JSON is write-only.</summary>
[Record]
public partial interface IMasterRecord
{
    /// <summary>Row key, the sort order of its table.</summary>
    long Id { get; set; }
    /// <summary>0 released, above 0 still in development.</summary>
    int Development { get; }
}
