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

    /// <summary>Arranges a battle. The mediator's Init has to run before it is played.</summary>
    public ServerMediatorBase Create(GAME_MODE gameMode, VS_STATE vaState, BattleType battleType)
    {
        if (gameMode != GAME_MODE.Normal || vaState == VS_STATE.Vs_Pvp)
            throw new NotSupportedException($"There is no source of orders for {gameMode} {vaState} yet.");

        return InterfaceObject = new ServerMediatorLocal(new Random())
        {
            GameMode = gameMode,
            VaState = vaState,
            BattleType = battleType,
        };
    }

    /// <summary>Towers that a team has lost.</summary>
    public static int GetTeamDeadTower(TeamType team) => team switch
    {
        TeamType.TType_Home => Current.GetHomeDeadTower(),
        TeamType.TType_Visitor => Current.GetVisitorDeadTower(),
        _ => 0,
    };
}
