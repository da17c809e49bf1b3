namespace Qel.Client.Master;

/// <summary>For tools: all tables in one file that people can read, and how their own files are.</summary>
public sealed partial class MasterdataManager
{
    private const string PackName = "Pack";
    private const string PackVersionKey = "SaveMaster.Pack";

    private static string PackFolder => Path.Combine(FileUtil.GetDocumentsPath(), "Master");

    /// <summary>A digest for a list of tables with their versions; empty as long as nothing says how to make one.</summary>
    public static string GetTotalHash(MasterHash[] hashList) => Serializer.Validator?.GetHash(Records.Pack(hashList)) ?? "";

    /// <summary>Some table's file isn't the one that was noted.</summary>
    public bool CheckValidation() => _loaders.Values.Any(loader => loader.ValidationError);

    /// <summary>Stops to read and write.</summary>
    public void Cancel()
    {
        StopAllRoutines();
        foreach (var loader in _loaders.Values)
            loader.Cancel();
    }

    /// <summary>Starts to write the file, unless tables are being read or written.</summary>
    public bool SaveCachePack<T>(string version) where T : class, IMasterPack, new()
    {
        if (!IsFinished)
            return false;

        var pack = new T();
        foreach (var loader in _loaders.Values)
            loader.SetPack(pack);
        StartRoutine(Save());
        return true;

        IEnumerator Save()
        {
            var file = new Savedata<T> { Path = Path.Combine(PackFolder, PackName) };
            yield return file.SaveAsync(pack);
            if (file.IsError)
                yield break;

            foreach (var loader in _loaders.Values)
                loader.SaveCachePack();
            LocalHash.SetString(PackVersionKey, version);
            _requestSave = true;
        }
    }

    /// <summary>Starts to read the file, unless tables are being read or written. Tables that it lacks are empty then.</summary>
    /// <param name="dir">Its folder, if it isn't the one that it was written to.</param>
    /// <param name="checkValidation">The server sends everything anew if the file isn't the one that was noted.</param>
    public bool LoadCachePack<T>(string dir = "", bool checkValidation = true) where T : class, IMasterPack, new()
    {
        if (!IsFinished)
            return false;

        StartRoutine(Load());
        return true;

        IEnumerator Load()
        {
            var file = new Savedata<T>
            {
                Path = Path.Combine(dir.Length > 0 ? dir : PackFolder, PackName),
                Validation = checkValidation ? LocalHash.GetString(PackVersionKey) : null,
            };
            yield return file.LoadAsync();
            if (file is not { IsError: false, Data: { } pack })
                yield break;

            foreach (var loader in _loaders.Values)
                loader.LoadCachePack(pack, !file.IsValid);
        }
    }
}
