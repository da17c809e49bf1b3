/*
 * Sets up a battle in which the tests play both servers: Wire answers the game server's requests,
 * and Arena holds the battle's socket. The constructor points the client at Wire and makes it
 * player 7, Load builds the matching data and opens the game scene, and Play goes on until the
 * battle runs. The client's settings are static, so Dispose has to put them back for the tests
 * that follow.
 */
using System.Net.NetworkInformation;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Network;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

/// <summary>A battle on a server that the tests play.</summary>
public abstract class OnlineBattle : PlayedBattle
{
    protected const long Me = 7;
    private const long Other = 8;

    /// <summary>
    /// Arena and Wire come from initializers, which run before this body, so both exist when their
    /// addresses are needed.
    /// </summary>
    private protected OnlineBattle()
    {
        (NetworkManager.ServerUri, NetworkManager.UserId, NetworkManager.SessionId) = (Wire.Root, Me, "");
        // Without retries a failed request shows at once, and requests can be counted.
        VelHttp2.SetOption(new VelHttp2.Options { RetryCount = 0 }, httpVersion: VelHttp2.HttpVersion.HttpVersion11);
        DataManager.Instance.User!.DisplayData!.UserId = Me;
        Wire.Answer = Reply;
        Place(new ProtocolHome());
    }

    private protected Arena Arena { get; } = new();

    private protected Wire Wire { get; } = new();

    protected static BattleLogicManager Logic => BattleLogicManager.Instance;

    protected static IReadOnlyList<ServerOrder> Orders => ServerMediator.Current.OrderList;

    public override void Dispose()
    {
        // The battle is taken down first, while the servers it talks to still exist.
        base.Dispose();
        Arena.Dispose();
        Wire.Dispose();
        NetworkManager.ServerUri = null;
        Native.Device.HasNetwork = NetworkInterface.GetIsNetworkAvailable;
        GC.SuppressFinalize(this);
    }

    /// <summary>Loads a battle whose first side has this player.</summary>
    protected ServerMediatorBase Load(long home = Me, GAME_MODE mode = GAME_MODE.Normal, bool reconnect = false)
    {
        var data = DataManager.Instance;
        var deck = data.User!.Deckes![0];
        // The player is first with home 7, giving 7 and 8, and second with any other: 8 gives 8
        // and 7, and 9 gives 9 and 7.
        long[] players = [home, home == Me ? Other : Me];
        var info = new MatchingInfo
        {
            BattleId = 3, RoomId = 5, Url = Arena.Url, Key = "open", MapId = 10301, BattleRuleId = 1, ModeRuleId = 1,
            PlayerIds = players, Names = ["ヒナ", "アオイ"], Levels = [1, 1], LeagueIds = [1, 1], TowerLaneIds = [0, 2], Decks = [deck, deck],
        };
        // Running battles name four places.
        if (reconnect || mode == GAME_MODE.Watching)
        {
            // The first side moves to place 0 and the second to place 2. Every list must keep this
            // order, with places 1 and 3 empty.
            info.PlayerIds = [players[0], 0, players[1], 0];
            info.Names = ["ヒナ", "", "アオイ", ""];
            info.Levels = [1, 0, 1, 0];
            info.LeagueIds = [1, 0, 1, 0];
            info.TowerLaneIds = [0, 0, 2, 0];
            info.Decks = [deck, new(), deck, new()];
            info.TeamNames = ["きつね", "", "きつね", ""]; // two teams of one name
            info.TeamEmblemIds = [1, 0, 2, 0];
        }

        data.ReconnectBattleInfo = info;
        ProtocolHome.Instance.SetMatchingInfo(info);
        var mediator = Place(new ServerMediator()).Create(mode, VS_STATE.Vs_Pvp, BattleType.Masters, reconnect);
        var init = data.StartRoutine(mediator.Init());
        // The scene takes the mediator from the bridge, so it is loaded only after Init is over
        // and the bridge is set.
        StepUntil(() => init is not { IsOver: false });
        SequenceManager.Instance.SetTemporaryObject(new BattleBridge { ServerMediator = mediator });
        Scenes.Load(SceneNames.Game);
        return mediator;
    }

    /// <summary>Begins one and waits for its first cycles.</summary>
    protected void Play(long home = Me, GAME_MODE mode = GAME_MODE.Normal, bool reconnect = false)
    {
        Load(home, mode, reconnect);
        StepUntil(() => GameSequence.Exists && GameSequence.Instance.IsDuringaBattle && Logic.TotalCounter > 20);
    }

    /// <summary>
    /// An unexpected request throws, so a test that causes another kind must set its own answer.
    /// </summary>
    private protected static IProtocolCommonResponse? Reply(IProtocolCommonRequest request) => request switch
    {
        ProtocolCmdAppGetLogicMasterRequest => new ProtocolCmdAppGetLogicMasterResponse
        {
            ResCode = 1, MasterData = BattleMaster.CreateLogicMaster(),
        },
        ProtocolCmdAppBetCurrentBattleRequest => new ProtocolCmdAppBetCurrentBattleResponse { ResCode = 1 },
        _ => throw new NotSupportedException($"{request}"),
    };
}
