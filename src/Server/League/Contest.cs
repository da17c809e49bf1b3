using Qel.Shared.Constants.BattleDef;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What players queue up for: it tells whom they can meet, and where and by which rules they fight.</summary>
internal abstract class Contest(GameServer server)
{
    public abstract BattleType Type { get; }

    protected GameServer Server => server;

    protected Season Season => new(server.MasterData, server.Now);

    /// <summary>Whether somebody who waits for the same can be the opponent by now.</summary>
    public abstract bool Suits(Player player, TimeSpan waited, UserData other);

    /// <summary>A computer to fight against; null as long as somebody else may come.</summary>
    public abstract Combatant? CallComputer(Player player, TimeSpan waited, Random dice);

    /// <summary>A player's side.</summary>
    public virtual Combatant Enter(UserData user, PlayerState state, int deckPage, Random dice) =>
        Combatant.Of(Season, user, state, deckPage, dice);

    public abstract Ground ChooseGround(Combatant home, Combatant visitor, Random dice);
}

/// <summary>Where a battle takes place, and what is special about it. Rivals have arenas of their own.</summary>
internal readonly record struct Ground(short MapId, long ModeRuleId, long ArenaId = 0);
