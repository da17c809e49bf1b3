/*
 * Sets up a client with an empty data folder and no account, joined to its server by a Wire. The
 * constructor points NetworkManager at the Wire, forgets the ids of earlier tests and calls Start,
 * which puts fresh managers in place. A test needs a running server behind the Wire before it
 * calls Enter, which registers if necessary, logs in and fetches the user's data. Much of this
 * state is static, so Dispose resets it for the next test.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Client.Network;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests;

/// <summary>A device that has never played, on a wire to a server.</summary>
public abstract class ServerWorld : World
{
    private protected ServerWorld()
    {
        Folders.Data = Directory.CreateTempSubdirectory("zuv-data-").FullName;
        NetworkManager.ServerUri = Wire.Root;
        NetworkManager.UserId = 0;
        NetworkManager.SessionId = null;
        NetworkManager.ClearIds();
        DataManager.Front = Front;
        DataManager.Initialize();
        Start();
    }

    private protected Wire Wire { get; } = new();

    private protected Witness Front { get; } = new();

    protected static DataManager Data => DataManager.Instance;

    public override void Dispose()
    {
        base.Dispose();
        Wire.Dispose();
        (Serializer.Cryptor, Serializer.Validator) = (null, null);
        NetworkManager.IconUri = null;
        (TutorialManager.Step, GameSetting.Lang) = (TutorialStep.Complete, LanguageType.Japanese);
        GC.SuppressFinalize(this);
    }

    /// <summary>Begins the game anew: nothing but files is left of the last run.</summary>
    protected static void Start()
    {
        GameLoop.Reset();
        MasterdataManager.Fill(_ => null);
        Place(new Http2Manager());
        // Without retries a lost answer shows at once. HTTP/1.1 is needed because the Wire listens
        // for nothing else.
        VelHttp2.SetOption(new VelHttp2.Options { RetryCount = 0 }, httpVersion: VelHttp2.HttpVersion.HttpVersion11);
        Place(new DataManager());
        MasterdataManager.Instance.LoadCache();
        StepUntil(() => MasterdataManager.Instance.IsFinished);
    }

    /// <summary>
    /// Steps the game until the routine is over, then hands the same routine back, so that a caller
    /// can read its result, as Enter does with Reply.
    /// </summary>
    protected static T Run<T>(T routine) where T : IEnumerator
    {
        var run = Data.StartRoutine(routine);
        // The pattern also holds for a null run, so a routine that yields no handle doesn't wait
        // forever.
        StepUntil(() => run is not { IsOver: false });
        return routine;
    }

    /// <summary>Makes an account if there is none, and enters with it.</summary>
    protected static void Enter()
    {
        if (NetworkManager.AccountId.Length == 0)
        {
            var account = Run(Data.Send(() => new ProtocolCmdRegisterUserRequest())).Reply!;
            NetworkManager.SaveIds(account.AccountId!, account.Uuid!, account.TransferId!);
        }

        Run(Data.Login());
        Run(Data.SendGetUserData());
    }

    /// <summary>Notes what the player would see.</summary>
    internal sealed class Witness : IServerFront
    {
        private int _holds;

        public List<string> Seen { get; } = [];

        /// <summary>No icon and no block is left over.</summary>
        public bool IsFree => !IsConnecting && _holds == 0;

        public bool IsConnecting { get; private set; }

        public bool IsLeaving => false;

        public void SetConnecting(bool isShown) => IsConnecting = isShown;

        /// <summary>
        /// Blocks are counted, not switched: two requests and one release leave 1, and IsFree stays
        /// false.
        /// </summary>
        public void SetTouchBlock(bool isBlocked, object requester) => _holds += isBlocked ? 1 : -1;

        public IEnumerator Tell(ServerNotice notice, object? detail)
        {
            // Without a detail the trim takes off the trailing space, leaving the bare notice
            // name.
            Seen.Add($"{notice} {detail}".TrimEnd());
            yield return null;
        }

        public void ReturnToTitle(bool autoLogin) => Seen.Add("title");
    }
}
