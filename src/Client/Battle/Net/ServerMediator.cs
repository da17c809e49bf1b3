using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>Holds the mediator of the battle at hand. The battle scene takes it over from the scene before.</summary>
public sealed class ServerMediator : SingletonBehaviour<ServerMediator>
{
    /// <summary>The mediator at hand.</summary>
    public static ServerMediatorBase Current =>
        Instance.InterfaceObject ?? throw new InvalidOperationException("No battle has been arranged.");

    public ServerMediatorBase? InterfaceObject { get; set; }

    /// <summary>How many people watch the battle.</summary>
    public ushort AudienceNum { get; set; }

    /// <summary>The player comes back into a battle that went on without him.</summary>
    public static bool IsReconnect => Exists && Instance.InterfaceObject is ServerMediatorReconnect;

    /// <summary>Arranges a battle. The mediator's Init has to run before it is played.</summary>
    public ServerMediatorBase Create(GAME_MODE gameMode, VS_STATE vaState, BattleType battleType, bool reconnect = false)
    {
        var mediator = MediatorFor(gameMode, vaState, reconnect);
        mediator.GameMode = gameMode;
        mediator.VaState = vaState;
        mediator.BattleType = battleType;
        return InterfaceObject = mediator;
    }

    /// <summary>Towers that a team has lost.</summary>
    public static int GetTeamDeadTower(TeamType team) => team switch
    {
        TeamType.TType_Home => Current.GetHomeDeadTower(),
        TeamType.TType_Visitor => Current.GetVisitorDeadTower(),
        _ => 0,
    };

    private static ServerMediatorBase MediatorFor(GAME_MODE gameMode, VS_STATE vaState, bool reconnect) => (gameMode, vaState) switch
    {
        (GAME_MODE.Replay, _) => new ServerMediatorReplay(),
        (GAME_MODE.Watching, _) => new ServerMediatorWatching(),
        (_, VS_STATE.Vs_Pvp) => reconnect ? new ServerMediatorReconnect() : new ServerMediatorNetwork(),
        (_, VS_STATE.Vs_Pvc) when TutorialManager.BattleTutorialIndex is not MstBtltutInitparamEnum.INVALID and var lesson =>
            new ServerMediatorTutorial(new Random()) { TutorialIndex = lesson },
        _ => new ServerMediatorLocal(new Random()),
    };
}
