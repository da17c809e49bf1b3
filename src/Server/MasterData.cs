using System.Security.Cryptography;
using System.Text;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>The master tables as clients fetch them. They are made while the first player still looks at the title.</summary>
internal sealed class MasterData
{
    private readonly Task<Content> _content;

    public MasterData(PeerOptions options) => _content = Task.Run(() =>
    {
        try
        {
            return new Content(options.Tables());
        }
        catch (Exception e)
        {
            options.Log($"There are no master tables, so nobody can play: {e}");
            throw;
        }
    });

    /// <summary>Changes whenever a table does.</summary>
    public string Version => Loaded.Version;

    public MasterHash[] Hashes => Loaded.Hashes;

    private Content Loaded => _content.GetAwaiter().GetResult();

    public MasterTable? Find(string name) => Loaded.Tables.GetValueOrDefault(name);

    private sealed class Content(MasterTable[] tables)
    {
        public Dictionary<string, MasterTable> Tables { get; } = tables.ToDictionary(table => table.RecordTypeName!);

        public MasterHash[] Hashes { get; } =
            [.. tables.Select(table => new MasterHash { RecordTypeName = table.RecordTypeName, Version = table.Version })];

        public string Version { get; } = Convert.ToHexString(
            SHA256.HashData(Encoding.ASCII.GetBytes(string.Concat(tables.Select(table => table.Version)))))[..16];
    }
}
