using System.Security.Cryptography;
using Qel.Shared.Master;
using Qel.Shared.Serialization;

namespace Qel.Content.Master;

/// <summary>The master tables as a game server sends them: each packed, with its digest as its version.</summary>
public sealed class PackedTables : IMasterdataAccessor
{
    private readonly MasterTables _rows = MasterTables.Load();
    private readonly List<MasterTable> _tables = [];

    public PackedTables() => this.InitializeLoader();

    public MasterTable[] Tables => [.. _tables];

    /// <summary>The names and versions alone.</summary>
    public MasterHash[] Hashes =>
        [.. _tables.Select(table => new MasterHash { RecordTypeName = table.RecordTypeName, Version = table.Version })];

    MasterTableBase<T> IMasterdataAccessor.Get<T>() => throw new NotSupportedException();

    /// <summary>Comes once for each table.</summary>
    void IMasterdataAccessor.AddLoader<T>()
    {
        var packed = Records.Pack(_rows.Get<T>());
        _tables.Add(new MasterTable
        {
            RecordTypeName = typeof(T).Name, Version = Convert.ToHexString(SHA512.HashData(packed)), PackedArray = packed,
        });
    }
}
