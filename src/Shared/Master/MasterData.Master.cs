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
    /// <summary>Run-time type of RecordTypeName, null when unknown.</summary>
    [JsonOnly]
    public Type? RecordType { get; set; }
}

/// <summary>Every master row; JSON is write-only.</summary>
public partial interface IMasterRecord
{
    /// <summary>Row key, the sort order of its table.</summary>
    long Id { get; set; }
    /// <summary>0 released, above 0 still in development.</summary>
    int Development { get; }
}
