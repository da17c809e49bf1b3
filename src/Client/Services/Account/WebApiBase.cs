using Qel.Client.Network;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using Qel.Shared.ServerDef;

namespace Qel.Client.App;

/// <summary>
/// Where messages to the server meet the player: he sees that one is on its way, hears what went wrong, and gets back to
/// the title if the game can't go on.
/// </summary>
public abstract class WebApiBase<TProtocol> : WebApi<TProtocol, TProtocol> where TProtocol : class
{
    private const int TriesBetweenDialogs = 3;
    private const float ShortestPause = 0.1f;
    private const float LongestPause = 10;

    protected WebApiBase() => (Option.CheckResponse, Option.SelectRetry) = (CheckResponse, Retry);

    /// <summary>The player hears nothing of what becomes of it, and nothing of the answer is taken over.</summary>
    public bool IgnoreErrorCheck { get; init; }

    /// <summary>An answer that can't be read ends at the title, as nothing goes on without it.</summary>
    public bool NeedsAnswer { get; init; }

    private static IServerFront Front => DataManager.Front;

    /// <summary>
    /// A routine that ends when all is said and done. It calls back with an answer of the type expected, whatever its code.
    /// What doesn't get through is sent again until it does.
    /// </summary>
    public IEnumerator Post<T>(
        IRequest request, Action<T>? resultCb = null, bool dispConnecting = true, bool enableTouchBlock = true, string? apiPath = null)
        where T : class
    {
        var (isShown, hold) = (false, new object());
        Show(true);
        request.Timestamp = DateTimeOffset.Now;
        request.UserId = NetworkManager.UserId;
        request.SessionId = NetworkManager.SessionId;
        try
        {
            yield return Post<T>(apiPath ?? request.Path, (TProtocol)request, reply =>
            {
                Show(false);
                resultCb?.Invoke(reply);
            });
        }
        finally
        {
            Show(false); // also when the screen that has asked is gone
        }

        void Show(bool isOnItsWay)
        {
            if (isShown == isOnItsWay)
                return;

            isShown = isOnItsWay;
            if (dispConnecting)
                Front.SetConnecting(isOnItsWay);
            if (enableTouchBlock)
                Front.SetTouchBlock(isOnItsWay, hold);
        }
    }

    private static CustomWait Pause(int tries) => Wait.RealSeconds(MathF.Min(ShortestPause * MathF.Pow(2, tries), LongestPause));

    private static ServerNotice? NoticeOf(int resCode) => resCode switch
    {
        (int)ServiceResCode.ClientVersionUpdate => ServerNotice.ClientUpdate,
        (int)ServiceResCode.UuidCheckFailure or (int)ServiceResCode.TransferPasswordNoExist => ServerNotice.AccountMoved,
        (int)AppResCode.NoTeamMember => ServerNotice.RemovedFromTeam,
        (int)ServiceResCode.DoubleLogin => ServerNotice.LoggedOut,
        CommonResCode.DiskFull => ServerNotice.DiskFull,
        // The callers have messages of their own for these.
        (int)ServiceResCode.BanUser or (int)ServiceResCode.TransferPasswordLengthShort
            or (int)ServiceResCode.TransferPasswordLengthLong or (int)ServiceResCode.TransferPasswordDiffer => null,
        < -1 => ServerNotice.ServerError,
        _ => null,
    };

    private static IEnumerator CheckAnswer(IProtocolCommonResponse answer)
    {
        if (NoticeOf(answer.ResCode) is { } notice)
            yield return GiveUp(notice, answer.ResCode);

        var data = DataManager.Instance;
        if (answer is ProtocolCmdAppResponse { MasterVersion: { } version } && version != data.MasterdataVersion)
        {
            data.MasterdataVersion = version;
            yield return data.UpdateMaster();
        }

        TimeUtil.SetServerTime(answer.ServerTime);
    }

    private static IEnumerator GiveUp(ServerNotice notice, object detail)
    {
        // Nothing is on its way any more, and the back key belongs to the page that the player may open from here.
        Front.SetConnecting(false);
        yield return Front.Tell(notice, detail);
        yield return Leave();
    }

    /// <summary>The screen that has asked goes meanwhile, and so has nothing to add.</summary>
    private static IEnumerator Leave()
    {
        Front.ReturnToTitle();
        do
            yield return null;
        while (Front.IsLeaving);
    }

    /// <summary>A server under maintenance answers everything with a notice for people.</summary>
    private static MaintenanceMassages? ReadNotice(byte[]? data)
    {
        try
        {
            return Records.FromJson<MaintenanceMassages>(data);
        }
        catch (RecordFormatException e)
        {
            Log.Warn($"This is no answer of a game server: {e.Message}");
            return null;
        }
    }

    private static string GetText(MaintenanceMassages notice)
    {
        var language = GameSetting.Lang == LanguageType.Japanese ? "ja" : "en";
        return notice.Messages?.FirstOrDefault(message => message.Lang == language)?.Msg ?? "";
    }

    /// <summary>Never gives up, but leaves the network more and more time and now and then asks the player to look at it.</summary>
    private IEnumerator Retry(Http2Client<TProtocol, TProtocol>.Controller controller)
    {
        var tries = controller.Request.RetryCount;
        if (IgnoreErrorCheck)
            yield return Pause(tries);
        else if (tries > 0 && tries % TriesBetweenDialogs == 0)
            yield return Front.Tell(ServerNotice.NetworkError);
        else
            yield return Pause(tries % TriesBetweenDialogs); // who has asked for another try doesn't want to wait for it
        controller.Retry();
    }

    private IEnumerator CheckResponse(
        TProtocol? response, byte[]? data, Http2Client<TProtocol, TProtocol>.Controller controller, bool isMessagePack)
    {
        if (IgnoreErrorCheck)
            yield break;
        if (response is IProtocolCommonResponse answer)
            yield return CheckAnswer(answer);
        else if (!isMessagePack && ReadNotice(data) is { } notice)
            yield return GiveUp(ServerNotice.Maintenance, GetText(notice));
        else if (NeedsAnswer) // the title would ask again without end, and nobody would hear why
            yield return GiveUp(ServerNotice.ServerError, 0);
        else if (!isMessagePack)
            yield return Leave();
    }
}

/// <summary>Sends the game's own commands.</summary>
public sealed class WebApiApp : WebApiBase<IProtocolData>;

/// <summary>Sends the commands for accounts and master data.</summary>
public sealed class WebApiFramework : WebApiBase<IProtocolCmd>
{
    public WebApiFramework() => NeedsAnswer = true;
}
