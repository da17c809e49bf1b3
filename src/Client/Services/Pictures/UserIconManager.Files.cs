using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// Uploaded pictures on the disk: a file for each player, and an index of them. The main thread alone knows the index; files
/// are read and written beside it.
/// </summary>
public sealed partial class UserIconManager
{
    private const long MostBytes = 15 << 20;

    /// <summary>Room for new ones is made until this is left.</summary>
    private const long FewerBytes = 14 << 20;

    private const int FilesAtOnce = 11;
    private const double SecondsBetweenTrims = 300;
    private const double SecondsBetweenSaves = 1;

    private readonly string _saveDir = Path.Combine(FileUtil.GetDocumentsPath(), "UserIconImage");
    private readonly Queue<StateTaskRequest> _stateRequests = [];
    private UserIconIndex _cacheData = new();
    private Task _saving = Task.CompletedTask;
    private UserIconTaskAsync? _stateTask;
    private DateTimeOffset _lastTrim = DateTimeOffset.UnixEpoch;
    private long _totalSize;
    private bool _isSaveWanted;
    private double _nextSave;

    /// <summary>40 digits; null for nothing.</summary>
    public static string? calcHash(byte[]? bin) => bin is { Length: > 0 } ? UserPicture.HashOf(bin) : null;

    public bool isCacheUserIcon(long userID) => _cacheData.Find(userID) is not null;

    /// <summary>Takes up a picture, in place of the player's former one.</summary>
    /// <returns>Its digest.</returns>
    public string addCacheUserData(long userID, byte[] image, string? hashValue, string? url)
    {
        if (_cacheData.Find(userID) is not { } entry)
        {
            if (_cacheData.Entries.Count >= UserIconIndex.MostEntries)
                removeCacheData(_cacheData.Entries[0].UserId);
            entry = _cacheData.Add(userID);
        }

        _totalSize += image.Length - entry.Size;
        entry.Size = image.Length;
        entry.Url = url ?? "";
        entry.Hash = hashValue is { Length: > 0 } ? hashValue : UserPicture.HashOf(image);
        entry.Time = Now;
        _cacheData.IsEdit = true;
        Write(userID, image);
        reqFixingUserData();
        return entry.Hash;
    }

    /// <summary>The index goes to the disk soon, if it has changed.</summary>
    public void SaveIconCtrlData() => _isSaveWanted = true;

    /// <summary>Ends when all pictures that were kept are gone.</summary>
    public UserIconTaskAsync reqUserDataAllDelete() => Request(UserIconState.AllDelete);

    /// <summary>Makes room if there is too much. Null if there isn't, or if room is being made.</summary>
    public UserIconTaskAsync? reqFixingUserData() => _totalSize >= MostBytes && _stateTask is null ? Request(UserIconState.Delete) : null;

    /// <summary>
    /// The stored picture is out of date:
    /// addresses end with a number that rises with each new picture.
    /// </summary>
    public static bool compareURL(string? stored, string? wanted)
    {
        return !(Split(stored) is { } have && Split(wanted) is { } want && have.Name == want.Name && have.Number >= want.Number);

        static (string Name, long Number)? Split(string? url) =>
            url?.LastIndexOf('=') is > 0 and var end
            && long.TryParse(url.AsSpan(end + 1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            && number >= 0
                ? (url[..end], number)
                : null;
    }

    private static long Now => TimeUtil.ServerTime.ToUnixTimeSeconds();

    private string getSavePngFilePath(long userID) => Path.Combine(_saveDir, UserIconScramble.NameOf(userID) + ".bin");

    private string IndexPath => getSavePngFilePath(-1);

    private UserIconTaskAsync Request(UserIconState state)
    {
        var request = new StateTaskRequest(state, new());
        _stateRequests.Enqueue(request);
        return request.Async;
    }

    private void removeCacheData(long userID)
    {
        if (_cacheData.Find(userID) is not { } entry)
            return;

        _cacheData.Remove(entry);
        _totalSize -= entry.Size;
        var path = getSavePngFilePath(userID);
        Queue(() => File.Delete(path));
    }

    /// <summary>Null if there is none that serves.</summary>
    private Task<UserPicture?> ReadKept(UserIconLoadData player)
    {
        if (_cacheData.Find(player.UserId) is not { } entry || compareURL(entry.Url, player.ImageUrl))
            return Task.FromResult<UserPicture?>(null);

        entry.Time = Now;
        var (path, hash, id, former) = (getSavePngFilePath(player.UserId), entry.Hash, player.UserId, _saving);
        return Task.Run(async () =>
        {
            await former;
            if (new FileInfo(path) is not { Exists: true, Length: <= PlayerPicture.LargestFile }
                || FileUtil.ReadAllBytes(path) is not { } file)
            {
                return null;
            }

            UserIconScramble.DecodeImage(file, id);
            return calcHash(file) == hash ? UserPicture.Read(file) : null;
        });
    }

    private void Write(long userID, byte[] image)
    {
        var (path, copy) = (getSavePngFilePath(userID), image.ToArray());
        Queue(
            () =>
            {
                UserIconScramble.EncodeImage(copy, userID);
                FileUtil.WriteAllBytes(path, copy, isReplaceable: true);
            },
            () => removeCacheData(userID));
    }

    /// <summary>What is done to files happens one after the other.</summary>
    /// <param name="work">Goes on beside the game.</param>
    /// <param name="giveUp">Follows it on the main thread if it fails.</param>
    private void Queue(Action work, Action? giveUp = null) => _saving = _saving.ContinueWith(
        _ =>
        {
            try
            {
                if (!FileUtil.IsReadOnly)
                    work();
            }
            catch (Exception e) // nobody awaits this, so it would be lost
            {
                Log.Warn($"A player's picture can't be kept: {e}");
                if (giveUp is not null)
                    MainThread.Post(giveUp);
            }
        },
        CancellationToken.None, TaskContinuationOptions.None, TaskScheduler.Default);

    /// <summary>Many pictures come together.</summary>
    private void SaveIndexInTime()
    {
        if (!_isSaveWanted || !_cacheData.IsEdit || Time.RealNow < _nextSave)
            return;

        _nextSave = Time.RealNow + SecondsBetweenSaves;
        WriteIndex();
    }

    private void WriteIndex()
    {
        _isSaveWanted = false;
        if (!_cacheData.IsEdit)
            return;

        _cacheData.IsEdit = false;
        var (path, index) = (IndexPath, _cacheData.Copy());
        Queue(() => FileUtil.WriteAllBytes(path, UserIconIndex.Pack(index), isReplaceable: true));
    }

    private IEnumerator Initialize()
    {
        var path = IndexPath;
        var loading = Task.Run(() => UserIconIndex.Read(path));
        yield return Wait.Until(() => loading.IsCompleted);
        if (loading.GetAwaiter().GetResult() is { } found)
            (_cacheData, _totalSize) = (found, found.TotalSize);
        else
            DeleteFiles();
        _stateMachine.ReserveNext(UserIconState.Normal);
    }

    /// <summary>Makes room: who wasn't seen for longest goes first, and the newest stays.</summary>
    private IEnumerator Delete()
    {
        var seconds = (TimeUtil.ServerTime - _lastTrim).TotalSeconds;
        if (_totalSize >= MostBytes && seconds is <= 0 or >= SecondsBetweenTrims)
        {
            yield return WaitForTasks();
            foreach (var (index, entry) in _cacheData.Entries.OrderBy(entry => entry.Time).SkipLast(1).ToArray().Index())
            {
                removeCacheData(entry.UserId);
                if (_totalSize < FewerBytes)
                    break;
                if ((index + 1) % FilesAtOnce == 0)
                    yield return null;
            }

            SaveIconCtrlData();
            _lastTrim = TimeUtil.ServerTime;
        }

        EndState();
    }

    private IEnumerator AllDelete()
    {
        yield return WaitForTasks();
        DeleteFiles();
        while (!_saving.IsCompleted)
            yield return null;
        EndState();
    }

    /// <summary>Also what the index doesn't know of.</summary>
    private void DeleteFiles()
    {
        (_cacheData, _totalSize) = (new() { IsEdit = true }, 0);
        Queue(() =>
        {
            foreach (var file in Directory.Exists(_saveDir) ? Directory.GetFiles(_saveDir) : [])
                File.Delete(file);
        });
        WriteIndex();
    }

    private IEnumerator WaitForTasks()
    {
        while (_taskList.Exists(task => task is { IsStart: true, IsDone: false }))
            yield return null;
    }

    private void EndState()
    {
        _stateTask?.Release();
        _stateTask = null;
        _stateMachine.ReserveNext(UserIconState.Normal);
    }

    /// <summary>Who yields it waits until the cache has done what was asked for.</summary>
    public sealed class UserIconTaskAsync : IEnumerator
    {
        private bool _wait = true;

        object? IEnumerator.Current => null;

        bool IEnumerator.MoveNext() => _wait;

        void IEnumerator.Reset() { }

        internal void Release() => _wait = false;
    }

    private sealed record StateTaskRequest(UserIconState NextState, UserIconTaskAsync Async);
}
