namespace Qel.Client.Master;

/// <summary>
/// All master tables of the game. They come from files that the last run has left; what has changed since then comes
/// from the server. The tables themselves can be read anywhere, and are empty until they are loaded.
/// </summary>
public sealed partial class MasterdataManager : SingletonBehaviour<MasterdataManager>
{
    private readonly Dictionary<string, IMasterdataLoader> _loaders = [];
    private bool _requestSave;

    /// <summary>The folder of the tables' files.</summary>
    public static string CachePath { get; set; } = "";

    /// <summary>Which version of each table its file holds.</summary>
    public QelPrefs LocalHash { get; private set; } = null!; // set when it awakes

    /// <summary>By the names of their records, in the order in which they were registered.</summary>
    public IReadOnlyDictionary<string, IMasterdataLoader> Loaders => _loaders;

    /// <summary>No table is being read or written.</summary>
    public bool IsFinished => _loaders.Values.All(loader => loader.IsFinished);

    public static MasterTable<T> Get<T>() where T : class, IMasterRecord => Container<T>.Table;

    /// <summary>The row of an id, or null.</summary>
    public static T? Get<T>(long id) where T : class, IMasterRecord => Container<T>.Table.Get(id);

    /// <summary>All rows of a table.</summary>
    public static IReadOnlyList<T> All<T>() where T : class, IMasterRecord => Container<T>.Table.Records ?? [];

    public void AddLoader<T>() where T : class, IMasterRecord => _loaders[typeof(T).Name] = new MasterdataLoader<T>(LocalHash);

    /// <summary>Starts to read all files, unless it is busy.</summary>
    public bool LoadCache() => Start(loader => loader.LoadCache());

    /// <summary>Starts to write all tables that have come anew, unless it is busy.</summary>
    public bool SaveCache()
    {
        _requestSave |= IsFinished;
        return Start(loader => loader.SaveCache());
    }

    /// <summary>The tables of a list that are missing here or have another version.</summary>
    public List<string> CheckUpdate(IEnumerable<MasterHash> hashes) =>
    [
        .. hashes.Where(hash => _loaders.GetValueOrDefault(hash.RecordTypeName ?? "") is { } loader && loader.Version != hash.Version)
            .Select(hash => hash.RecordTypeName!), // it has a loader
    ];

    /// <summary>Takes over a table that the server has sent. One that nobody knows is passed over.</summary>
    public void Set(string? tableName, string? version, byte[]? records) =>
        _loaders.GetValueOrDefault(tableName ?? "")?.Resolve(version, records ?? []);

    /// <summary>Removes the files. The tables in memory stay.</summary>
    public void ClearCache()
    {
        LocalHash.DeleteAll();
        LocalHash.Save();
        FileUtil.DeleteFolder(CachePath); // without their versions nobody reads them again
    }

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        Shared.Master.MasterdataAccessor.Instance = new MasterdataAccessor();
        CachePath = Path.Combine(FileUtil.GetDocumentsPath(), "Master");
        LocalHash = new QelPrefs(Path.Combine(FileUtil.GetDocumentsPath(), "MasterdataHash"));
    }

    protected override void OnUpdate()
    {
        if (!_requestSave || !IsFinished)
            return;

        LocalHash.Save();
        _requestSave = false;
    }

    private bool Start(Func<IMasterdataLoader, System.Collections.IEnumerator> routine)
    {
        if (!IsFinished)
            return false;

        foreach (var loader in _loaders.Values)
            StartRoutine(routine(loader));
        return true;
    }

    private static class Container<T> where T : class, IMasterRecord
    {
        public static MasterTable<T> Table { get; } = new();
    }

    /// <summary>Leads code that client and server share to these tables.</summary>
    private sealed class MasterdataAccessor : IMasterdataAccessor
    {
        public MasterTableBase<T> Get<T>() where T : class, IMasterRecord, new() => MasterdataManager.Get<T>();

        public void AddLoader<T>() where T : class, IMasterRecord, new() => Instance.AddLoader<T>();
    }
}
