namespace Qel.Client.Master;

/// <summary>Moves one master table between the server, the memory and its file.</summary>
public interface IMasterdataLoader
{
    /// <summary>No file is being read or written.</summary>
    bool IsFinished { get; }

    /// <summary>Null while it isn't sure what the table holds.</summary>
    string? Version { get; }

    /// <summary>The file that was read last isn't the one that was noted.</summary>
    bool ValidationError { get; }

    /// <summary>Reads the file. What isn't known to be right is used all the same, until the server sends it anew.</summary>
    IEnumerator LoadCache();

    /// <summary>Writes what the server has sent.</summary>
    IEnumerator SaveCache();

    /// <summary>Nobody goes on with what was being read or written.</summary>
    void Cancel();

    /// <summary>Takes a table over as the server packs it. One that can't be read leaves the old one, and is asked for again.</summary>
    void Resolve(string? version, byte[] records);

    /// <summary>Puts the table into a pack.</summary>
    void SetPack(IMasterPack pack);

    /// <summary>Notes which version of the table the pack's file holds.</summary>
    void SaveCachePack();

    /// <summary>Takes the table out of a pack, which may hold another version than was noted.</summary>
    void LoadCachePack(IMasterPack pack, bool validationError);
}

/// <inheritdoc/>
internal sealed class MasterdataLoader<T>(QelPrefs versions) : IMasterdataLoader where T : class, IMasterRecord
{
    private static readonly string _dataName = typeof(T).Name.Replace("Record", "", StringComparison.Ordinal);

    private byte[]? _rawData;

    public bool IsFinished { get; private set; } = true;

    public string? Version { get; private set; }

    public bool ValidationError { get; private set; }

    private static string VersionKey => "SaveMaster." + _dataName;

    private static string CachePath => Path.Combine(MasterdataManager.CachePath, _dataName.UpperCamelToSnake() + ".save");

    public IEnumerator LoadCache()
    {
        // Newer rows may be there already.
        if (MasterdataManager.Get<T>().Records is not null)
            yield break;

        IsFinished = false;
        var version = versions.GetString(VersionKey);
        var file = new Savedata<T[]> { Path = CachePath, IsJson = false, Validation = version };
        yield return file.LoadAsync();
        if (!file.IsError)
        {
            MasterdataManager.Get<T>().Initialize(file.Data, version);
            ValidationError = !file.IsValid;
            Version = ValidationError ? null : version;
        }

        IsFinished = true;
    }

    public IEnumerator SaveCache()
    {
        if (_rawData is not { } data)
            yield break;

        IsFinished = false;
        var (path, version) = (CachePath, Version);
        var writing = Task.Run(() => Serializer.SavePacked(path, data));
        while (!writing.IsCompleted)
            yield return null;

        // A version that isn't noted makes the next start ask for the table again.
        if (writing.IsCompletedSuccessfully)
            versions.SetString(VersionKey, version ?? "");
        else
            Engine.Log.Warn($"{path}: {writing.Exception?.InnerException?.Message}");
        if (_rawData == data)
            _rawData = null;
        IsFinished = true;
    }

    public void Cancel() => IsFinished = true;

    public void Resolve(string? version, byte[] records)
    {
        try
        {
            MasterdataManager.Get<T>().Initialize(Records.Unpack<T[]>(records), version);
            (Version, _rawData) = (version, records);
        }
        catch (RecordFormatException e)
        {
            Engine.Log.Warn($"The server's {_dataName} can't be used: {e.Message}");
        }
    }

    public void SetPack(IMasterPack pack) => pack.Set(_dataName, MasterdataManager.Get<T>().Records);

    public void SaveCachePack() => versions.SetString(VersionKey, Version ?? "");

    public void LoadCachePack(IMasterPack pack, bool validationError)
    {
        var version = versions.GetString(VersionKey);
        MasterdataManager.Get<T>().Initialize(pack.Get(_dataName) as T[], version);
        ValidationError = validationError;
        Version = validationError ? null : version;
    }
}
