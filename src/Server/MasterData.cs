using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>The master tables as clients fetch them. They are made while the first player still looks at the title.</summary>
internal sealed class MasterData
{
    private readonly ServerOptions _options;
    private readonly Lock _turn = new();
    private readonly Task<MasterTable[]> _tables;
    private (DateTime Day, Content Content)? _today;

    public MasterData(ServerOptions options)
    {
        _options = options;
        _tables = Task.Run(() =>
        {
            try
            {
                return options.Tables();
            }
            catch (Exception e)
            {
                options.Log($"There are no master tables, so nobody can play: {e}");
                throw;
            }
        });
    }

    /// <summary>Changes whenever a table does.</summary>
    public string Version => Loaded.Version;

    public MasterHash[] Hashes => Loaded.Hashes;

    /// <summary>The tables as the simulation reads them.</summary>
    public byte[] LogicMaster => Loaded.LogicMaster;

    /// <summary>Some tables change when a day begins.</summary>
    private Content Loaded
    {
        get
        {
            var day = Season.DayOf(_options.Now);
            lock (_turn)
            {
                if (_today?.Day != day)
                    _today = (day, new Content(DatedRows.On(day + Season.DayStart, _tables.GetAwaiter().GetResult())));
                return _today.Value.Content;
            }
        }
    }

    public MasterTable? Find(string name) => Loaded.Tables.GetValueOrDefault(name);

    /// <summary>Tells whether a battle would take the same course with today's tables.</summary>
    public string LogicMasterHash => Loaded.LogicMasterHash;

    /// <summary>The rows of a table; none if there is no such table.</summary>
    public T[] Rows<T>() where T : class, IMasterRecord => Loaded.Rows<T>();

    private sealed class Content(MasterTable[] tables)
    {
        private readonly ConcurrentDictionary<Type, object> _rows = new();

        public Dictionary<string, MasterTable> Tables { get; } = tables.ToDictionary(table => table.RecordTypeName!);

        public MasterHash[] Hashes { get; } =
            [.. tables.Select(table => new MasterHash { RecordTypeName = table.RecordTypeName, Version = table.Version })];

        public string Version { get; } = Convert.ToHexString(
            SHA256.HashData(Encoding.ASCII.GetBytes(string.Concat(tables.Select(table => table.Version)))))[..16];

        public byte[] LogicMaster => field ??= new LogicTables(this).Pack();

        public string LogicMasterHash => field ??= Convert.ToHexString(SHA256.HashData(LogicMaster));

        public T[] Rows<T>() where T : class, IMasterRecord => (T[])_rows.GetOrAdd(typeof(T), type =>
            Tables.TryGetValue(type.Name, out var table) ? Records.Unpack<T[]>(table.PackedArray) ?? [] : Array.Empty<T>());
    }

    /// <summary>Gathers the rows that the simulation needs.</summary>
    private sealed class LogicTables(Content content) : IMasterdataAccessor
    {
        private readonly Dictionary<Type, IMasterRecord[]> _rows = [];

        public byte[] Pack()
        {
            this.InitializeLoader();
            return MasterPlugin.Create([.. MasterPlugin.RecordTypes.Select(type => _rows[type])], MasterPlugin.Version);
        }

        public MasterTableBase<T> Get<T>() where T : class, IMasterRecord, new() => throw new NotSupportedException();

        public void AddLoader<T>() where T : class, IMasterRecord, new()
        {
            if (MasterPlugin.RecordTypes.Contains(typeof(T)))
                _rows.Add(typeof(T), content.Rows<T>());
        }
    }
}
