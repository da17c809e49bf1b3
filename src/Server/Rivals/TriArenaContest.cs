using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Battles of the tri-arena, against anybody of the league.</summary>
/// <param name="server">Knows the computers.</param>
/// <param name="arena">Where they are fought.</param>
/// <param name="streak">The more battles the player has won in a row, the stronger is the computer that comes.</param>
internal sealed class TriArenaContest(GameServer server, MstTriBaseRecord arena, int streak) : Contest(server)
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(4);

    public override BattleType Type => BattleType.TriArena;

    public override bool Suits(Player player, TimeSpan waited, UserData other) =>
        other.DisplayData!.LeagueId == player.User.DisplayData!.LeagueId;

    public override Combatant? CallComputer(Player player, TimeSpan waited, Random dice)
    {
        if (waited < _patience)
            return null;

        var computers = Server.Computers.RivalsOf(player.User.DisplayData!);
        return Server.Computers.Enter(computers[Math.Min(streak, computers.Length - 1)], player.Language, dice);
    }

    public override Ground ChooseGround(Combatant home, Combatant visitor, Random dice) => new((short)arena.StageId, arena.ModeRuleId);
}
