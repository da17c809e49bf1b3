using System.Globalization;
using System.Text.Json;
using KestoBinding;

namespace Qel.Client;

/// <summary>
/// Offers and banners for who can't wait: what needs the connection is done as soon as it stands, and what fails is tried
/// again a few times. Desktops have no such service: nobody is told who plays, and there is never an offer.
/// </summary>
public static class QelKestoPlugin
{
    private static readonly Queue<CommitQueueData> _commitQueue = [];

    private static KestoHandler? _handler;
    private static RoutineHandle? _commitRoutine;
    private static RoutineHandle? _bannerRoutine;
    private static RoutineHandle? _guidRoutine;
    private static RoutineHandle? _offerRoutine;
    private static string _guid = "";
    private static string _commitActionId = "";
    private static JsonElement? _commitAnswer;
    private static bool _isConnectAnswered;
    private static bool _isCommitAnswered;
    private static Kesto.ResultState _connectResult;
    private static int _connectRetries;
    private static int _commitRetries;
    private static int _firstCommitRetries;
    private static int _retryNum = 3;

    /// <summary>Starts the service for a game that it knows by these keys.</summary>
    public static void Initialize(string consumerKey, string secretKey, string actionId)
    {
        (_isConnectAnswered, _isCommitAnswered) = (false, false);
        KestoHandler.ConsumerKey = consumerKey;
        KestoHandler.SecretKey = secretKey;
        KestoHandler.ActionId = actionId;
        ConnectStart();
        _handler = new KestoHandler { Name = "Kesto" };
        Scenes.Place(_handler.SceneObject);
    }

    /// <summary>How often each failure is tried again.</summary>
    public static void SetRetryNum(int count) => _retryNum = count >= 0 ? count : _retryNum;

    /// <summary>The connection has a final answer.</summary>
    public static bool IsConnectResult() => _isConnectAnswered;

    public static Kesto.ResultState GetConnectResult() => _connectResult;

    public static string? GetKestoID() => Kesto.Instance.GetKestoID();

    /// <summary>There is something to offer.</summary>
    public static bool GetOfferFlag() => Kesto.Instance.IsConnecting && Kesto.Instance.GetOfferFlag();

    public static Texture? GetOfferBitmap(Kesto.OfferButtonImage image) => Kesto.Instance.GetOfferBitmap(image);

    public static void SetOfferWebViewOrientation(Kesto.Orientation orientation) => Kesto.Instance.SetOfferWebViewOrientation(orientation);

    public static void SetBannerEffect(Kesto.BannerEffect effect) => Kesto.Instance.SetBannerEffect(effect);

    /// <summary>Who plays, as it was told last.</summary>
    public static string GetGUID() => _guid;

    public static void SetGUID(string guid, KestoPlugin.GUIDCallback? callback = null)
    {
        _guid = guid;
        WhenConnected(ref _guidRoutine, () => Kesto.Instance.SetGUID(guid, callback));
    }

    /// <param name="guid">Whom the offers are for.</param>
    /// <param name="tag">Tells offers apart that are opened from different places.</param>
    /// <param name="callback">Gets the answer.</param>
    public static void OfferGlobalOrientation(string guid, string? tag = null, KestoPlugin.OfferCallback? callback = null) =>
        WhenConnected(ref _offerRoutine, () => Kesto.Instance.OfferGlobalOrientation(guid, tag, callback));

    /// <param name="size">Its form.</param>
    /// <param name="x">Left end of the place, in pixels of the screen.</param>
    /// <param name="y">Its upper end.</param>
    /// <param name="tag">Tells banners apart that stand at different places.</param>
    /// <param name="callback">Gets the answer.</param>
    public static void ShowBannerView(
        Kesto.BannerSize size, float x, float y, string? tag = null,
        KestoPlugin.ShowBannerViewCallback? callback = null) =>
        WhenConnected(ref _bannerRoutine, () => Kesto.Instance.ShowBannerView(size, x, y, tag, callback));

    /// <summary>Also one that waits for the connection.</summary>
    public static void CloseBanner()
    {
        _bannerRoutine?.Stop();
        if (Kesto.Instance.IsConnecting)
            Kesto.Instance.CloseBanner();
    }

    /// <summary>Tells the service of something that the player has done. One action waits for the answer to the one before.</summary>
    public static void Commit(string actionId, KestoPlugin.CommitCallback? callback = null)
    {
        _commitQueue.Enqueue(new CommitQueueData(actionId, callback));
        if (_commitRoutine is not { IsOver: false })
            _commitRoutine = _handler.IfAlive()?.StartRoutine(CommitAll());
    }

    public static void ConnectStart() => (_connectRetries, _firstCommitRetries) = (0, 0);

    public static void CommitStart(string actionId) =>
        (_isCommitAnswered, _commitAnswer, _commitRetries, _commitActionId) = (false, null, 0, actionId);

    public static void ConnectCallbackDelegate(JsonElement? answer)
    {
        if (ResultOf(answer) is not { } result)
            return;

        (_connectResult, _isConnectAnswered) = (result, result != Kesto.ResultState.Failure);
        if (_isConnectAnswered || _connectRetries >= _retryNum)
            return;

        _connectRetries++;
        KestoHandler.Connect(CommitCallbackDelegate);
    }

    /// <summary>The answer to the action that connecting commits by itself.</summary>
    public static void FirstCommitCallbackDelegate(JsonElement? answer)
    {
        if (ResultOf(answer) != Kesto.ResultState.Failure || _firstCommitRetries >= _retryNum)
            return;

        _firstCommitRetries++;
        Kesto.Instance.Commit(KestoHandler.ActionId, FirstCommitCallbackDelegate);
    }

    public static void CommitCallbackDelegate(JsonElement? answer)
    {
        if (ResultOf(answer) is not { } result)
            return;

        _commitAnswer = answer;
        _isCommitAnswered = result != Kesto.ResultState.Failure || _commitRetries >= _retryNum;
        if (_isCommitAnswered)
            return;

        _commitRetries++;
        Kesto.Instance.Commit(_commitActionId, CommitCallbackDelegate);
    }

    /// <summary>Null for answers without a result.</summary>
    private static Kesto.ResultState? ResultOf(JsonElement? answer) =>
        answer is { } table
        && table.TryGetProperty("result", out var code)
        && int.TryParse(code.ToString(), CultureInfo.InvariantCulture, out var number)
            ? Kesto.Instance.ConvertResultState(number)
            : null;

    /// <summary>Acts as soon as the service is connected, in place of an action that waits already.</summary>
    private static void WhenConnected(ref RoutineHandle? routine, Action act)
    {
        routine?.Stop();
        routine = null;
        if (Kesto.Instance.IsConnecting)
            act();
        else
            routine = _handler.IfAlive()?.StartRoutine(Act(act));
    }

    private static IEnumerator Act(Action act)
    {
        yield return Wait.Until(() => Kesto.Instance.IsConnecting);
        act();
    }

    private static IEnumerator CommitAll()
    {
        while (_commitQueue.TryDequeue(out var commit))
        {
            if (string.IsNullOrEmpty(commit.ActionId))
                continue;

            CommitStart(commit.ActionId);
            yield return Wait.Until(() => Kesto.Instance.IsConnecting);
            Kesto.Instance.Commit(commit.ActionId, CommitCallbackDelegate);
            yield return Wait.Until(() => _isCommitAnswered);
            commit.Callback?.Invoke(_commitAnswer);
        }
    }

    private sealed record CommitQueueData(string ActionId, KestoPlugin.CommitCallback? Callback);
}
