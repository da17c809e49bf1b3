/*
 * Brings three forms of battle data into one record, from which ClientBattle sets up its players
 * and Contestant connects. Whatever the source, UserIds, like Players, holds two entries, the home
 * side first.
 */
using Qel.Client.App;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;

namespace Qel.Server.Tests;

/// <summary>What a client is told of a battle, in whichever form.</summary>
internal sealed record Invitation(long BattleId, string Url, string Key, int Map, long Rule, long[] UserIds, PlayerEntry[] Players)
{
    /// <summary>
    /// Where the first player of each side stands in lists of four.
    /// </summary>
    private static readonly int[] _places = [0, 2];

    /// <summary>
    /// No From sets this, so a battle of another type needs it set by the caller.
    /// </summary>
    public BattleType Type { get; init; } = BattleType.Masters;

    public static Invitation From(ProtocolCmdAppBaseMatchingResponse match) => new(
        match.BattleId, match.Url!, match.Key!, match.MapId, match.ModeRuleId, match.UserIds!,
        [.. Enumerable.Range(0, 2).Select(side => new PlayerEntry(
            match.Users![side].DisplayData!.UserName, (int)match.Levels![side],
            match.Decks![side].Cards!, null, match.Decks[side].Tower!, match.TowerLaneIds![side]))]);

    /// <summary>The form in which second players have places too.</summary>
    public static Invitation From(ViewBattleInfo info) => new(
        info.BattleId, info.Url!, info.Key!, info.MapId, info.ModeRuleId, [info.PlayerIds![0], info.PlayerIds[2]],
        [.. _places.Select(place => new PlayerEntry(
            info.Names![place], (int)info.Levels![place], info.Decks![place].Cards!,
            null, info.Decks[place].Tower!, info.TowerLaneIds![place]))]);

    /// <summary>
    /// Without URL and key it serves to compute a battle, not to join one. The last value comes
    /// from the record's bytes: byte 100 for place 0 and byte 388 for place 2.
    /// </summary>
    public static Invitation From(ReplayInfo info, byte[] record) => new(
        info.BattleId, "", "", info.MapId, info.ModeRuleId, [info.UserIds![0], info.UserIds[2]],
        [.. _places.Select(place => new PlayerEntry(
            info.Names![place], (int)info.Levels![place], info.Decks![place].Cards!,
            null, info.Decks[place].Tower!, record[24 + 144 * place + 76]))]);
}
