using System.Runtime.CompilerServices;
using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>
/// Finds the picture by which players know each other: one of the game's own, or one that the player has uploaded. Those stay
/// in memory while they show, and on the disk, and come from the server when there is a new one.
/// </summary>
public sealed partial class UserIconManager : SingletonBehaviour<UserIconManager>
{
    /// <summary>For players who haven't chosen any.</summary>
    private const long UsualIcon = 10001;

    /// <summary>Ends the names of pictures in red.</summary>
    private const string OtherSide = "_b";

    private const int MemoryIcons = 64;

    /// <summary>A long ranking asks for all of its players together.</summary>
    private const int StartsAtOnce = 8;

    private readonly StateMachine<UserIconState> _stateMachine = new(UserIconState.None);
    private readonly List<ProfileIconProfileTask> _taskList = [];
    private readonly List<MemoryCacheData> _memoryCache = [];
    private readonly ConditionalWeakTable<Image, ProfileIconLoadState> _shown = [];

    public enum UserIconState
    {
        None,
        Initialize,
        Normal,
        Delete,
        AllDelete,
    }

    /// <summary>A picture on its way.</summary>
    public interface ICtrlProfileTask
    {
        Sprite? ResultSprite { get; }

        bool IsDone { get; }

        void Cancel();
    }

    /// <summary>Root of the pictures that players have uploaded; ends with a slash.</summary>
    public static Uri? IconURL { get => NetworkManager.IconUri ?? field; set; }

    /// <summary>The game's own picture of a player, or null if there is no such picture.</summary>
    public static string? ImageOf(long iconId) => MasterdataManager.Get<MstProfileiconRecord>(iconId > 1 ? iconId : UsualIcon)?.Image;

    /// <summary>The same; opponents wear the colour of their side.</summary>
    public static string? ImageOf(long iconId, bool isOpponent) => ImageOf(iconId) + (isOpponent ? OtherSide : "");

    /// <param name="userData">Whose picture is wanted. It learns which of the game's own stands for one that isn't shown.</param>
    /// <param name="callback">
    /// Gets the picture, with its digest if it was uploaded, or nothing at all if there is none. That can be at once. Who has
    /// cancelled isn't called.
    /// </param>
    public ProfileIconLoadState GetUserIcon(UserIconLoadData userData, Action<Sprite?, string?> callback)
    {
        var task = new ProfileIconProfileTask(userData.UserId, callback);
        if (!ShowsUploaded(userData))
        {
            userData.IconId = userData.IconId > 1 ? userData.IconId : UsualIcon;
            task.Finish(FindOwn(userData), null);
        }
        else if (IsFree(userData.UserId) && FindInMemory(userData) is { } known)
        {
            task.Finish(known.Icon, known.Hash);
        }
        else
        {
            task.Steps = Load(task, userData);
            _taskList.Add(task);
        }

        return new() { ProfileTask = task };
    }

    /// <summary>Shows a player on an image. Rows show one after the other, and the former's picture may still be on its way.</summary>
    public void Show(Image image, UserIconLoadData userData)
    {
        if (_shown.TryGetValue(image, out var former))
            former.Cancel();
        image.Enabled = false;
        _shown.AddOrUpdate(image, GetUserIcon(userData, (picture, _) =>
        {
            image.Reveal(picture);
            SaveIconCtrlData();
        }));
    }

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        _stateMachine.RegisterRoutine(UserIconState.Initialize, Initialize);
        _stateMachine.RegisterRoutine(UserIconState.Normal, Normal);
        _stateMachine.RegisterRoutine(UserIconState.Delete, Delete);
        _stateMachine.RegisterRoutine(UserIconState.AllDelete, AllDelete);
        _stateMachine.Next(UserIconState.Initialize);
    }

    protected override void OnSingletonDestroy()
    {
        WriteIndex();
        _saving.Wait();
    }

    protected override void OnUpdate()
    {
        _stateMachine.Update();
        SaveIndexInTime();
    }

    /// <summary>Players may not want to see what others have uploaded.</summary>
    private static bool ShowsUploaded(UserIconLoadData player) =>
        player is { IconId: <= 1, ImageUrl.Length: > 0 } && (GameSetting.EnableUserSettingIcon || player.UserId == NetworkManager.UserId);

    /// <summary>They are small and come at once, also while a change of scenes drops what still loads.</summary>
    private static Sprite? FindOwn(UserIconLoadData player) =>
        ImageOf(player.IconId, player.IsOpponent) is { Length: > 0 } image
        && MasterdataManager.Get<MstProfileiconRecord>(player.IconId) is not null
            ? Assets.Find<Sprite>("2D/PrfIcon/" + image)
            : null;

    /// <summary>Pictures of a player come one after the other, so that none is fetched twice.</summary>
    private bool IsFree(long userId) => _stateMachine.Current == UserIconState.Normal && !_taskList.Exists(task => task.UserId == userId);

    private IEnumerator Normal()
    {
        while (true)
        {
            if (_stateRequests.TryDequeue(out var request))
            {
                _stateTask = request.Async;
                _stateMachine.ReserveNext(request.NextState);
                yield break;
            }

            StartTasks();
            yield return null;
        }
    }

    /// <summary>The first one of each player.</summary>
    private void StartTasks()
    {
        var busy = new HashSet<long>();
        foreach (var task in _taskList.Where(task => busy.Add(task.UserId) && !task.IsStart).Take(StartsAtOnce).ToArray())
            StartRoutine(Run(task));
    }

    /// <summary>Whatever happens on the way, the player's next picture can come.</summary>
    private IEnumerator Run(ProfileIconProfileTask task)
    {
        task.IsStart = true;
        try
        {
            while (!task.IsCancel && task.Steps!.MoveNext())
                yield return task.Steps.Current;
        }
        finally
        {
            (task.Steps as IDisposable)?.Dispose();
            _taskList.Remove(task);
            task.Finish(null, null);
        }
    }

    private IEnumerator Load(ProfileIconProfileTask task, UserIconLoadData player)
    {
        if (FindInMemory(player) is { } known)
        {
            task.Finish(known.Icon, known.Hash);
            yield break;
        }

        var reading = ReadKept(player);
        yield return Wait.Until(() => reading.IsCompleted);
        var picture = reading.GetAwaiter().GetResult();
        if (picture is null)
        {
            removeCacheData(player.UserId);
            var request = new Http2Request { LongestAnswer = PlayerPicture.LargestFile };
            request.Get(IconURL + player.ImageUrl);
            try
            {
                while (!request.IsDone)
                    yield return null;
            }
            finally
            {
                request.Param?.Abort(); // if nobody waits any more
            }

            var file = request.IsError ? null : request.Data;
            var decoding = Task.Run(() => UserPicture.Read(file));
            yield return Wait.Until(() => decoding.IsCompleted);
            picture = decoding.GetAwaiter().GetResult();
            if (picture is not null)
                addCacheUserData(player.UserId, picture.File, picture.Hash, player.ImageUrl);
        }

        if (picture is null)
        {
            player.IconId = UsualIcon;
            task.Finish(FindOwn(player), null);
            yield break;
        }

        var sprite = picture.MakeSprite();
        Remember(player, sprite, picture.Hash);
        task.Finish(sprite, picture.Hash);
    }

    private (Sprite Icon, string Hash)? FindInMemory(UserIconLoadData player)
    {
        if (_memoryCache.Find(entry => entry.UserId == player.UserId) is not { } entry)
            return null;
        if (!compareURL(entry.Url, player.ImageUrl) && entry.Icon.TryGetTarget(out var icon))
        {
            _cacheData.Find(player.UserId)?.Time = Now; // its file stays for longer
            return (icon, entry.Hash);
        }

        _memoryCache.Remove(entry);
        return null;
    }

    /// <summary>Those who came last stay.</summary>
    private void Remember(UserIconLoadData player, Sprite icon, string hash)
    {
        _memoryCache.RemoveAll(entry => entry.UserId == player.UserId);
        _memoryCache.Add(new(player.UserId, new(icon), player.ImageUrl ?? "", hash));
        if (_memoryCache.Count > MemoryIcons)
            _memoryCache.RemoveAt(0);
    }

    public sealed class UserIconLoadData
    {
        public long UserId { get; init; }

        /// <summary>1 or less stands for an uploaded picture.</summary>
        public long IconId { get; set; }

        /// <summary>Where the uploaded picture is, below the root of all.</summary>
        public string? ImageUrl { get; init; }

        /// <summary>One of the game's own pictures shows him in red.</summary>
        public bool IsOpponent { get; init; }
    }

    /// <summary>For whoever waits for a picture, or doesn't any more.</summary>
    public sealed class ProfileIconLoadState
    {
        public ICtrlProfileTask? ProfileTask { get; init; }

        public Sprite? ResultSprite => ProfileTask?.ResultSprite;

        public bool IsDone => ProfileTask?.IsDone ?? true;

        public void Cancel() => ProfileTask?.Cancel();
    }

    private sealed class ProfileIconProfileTask(long userId, Action<Sprite?, string?> callback) : ICtrlProfileTask
    {
        public long UserId => userId;

        public IEnumerator? Steps { get; set; }

        public bool IsStart { get; set; }

        public bool IsCancel { get; private set; }

        public bool IsDone { get; private set; }

        public Sprite? ResultSprite { get; private set; }

        public void Cancel() => IsCancel = true;

        /// <summary>Tells the picture; only the first time counts.</summary>
        public void Finish(Sprite? sprite, string? hash)
        {
            if (IsDone)
                return;

            (ResultSprite, IsDone) = (sprite, true);
            if (!IsCancel)
                callback(sprite, hash);
        }
    }

    /// <summary>It doesn't keep the picture alive: only what shows does.</summary>
    private sealed record MemoryCacheData(long UserId, WeakReference<Sprite> Icon, string Url, string Hash);
}
