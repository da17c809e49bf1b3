/*
 * Offers two rules and all ordinary stages for players' own rooms, with one rule and one set of
 * maps marked as the default.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>What players can choose for a room of their own. A rule has the id of the choice that describes it.</summary>
internal static class RoomRows
{
    private const int NormalBattle = 1;
    private const int AnyDeck = 100;

    /// <summary>
    /// The period is a hundred years long, so that the choices are simply open.
    /// </summary>
    private static readonly DateTime _start = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private static readonly DateTime _end = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Maps are numbered from 1 in the order of Stages.Ordinary, so a stage put in between moves
    /// the ids after it.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() =>
    [
        .. Rule(MstRoommatchRuleBaseEnum.DEFAULT, mode: 1),
        .. Rule(MstRoommatchRuleBaseEnum.EVENT, mode: 2),
        new MstRoommatchMapRuleBaseRecord { Id = 1, Value = "ALL", Start = _start, End = _end, IsDefault = 1 },
        .. Stages.Ordinary.Select((stage, place) => new MstRoommatchMapRuleRecord
        {
            Id = place + 1, Value = stage.Id.ToString(), MapId = (int)stage.Id,
        }),
    ];

    /// <summary>
    /// Gives the choice and the rule behind it. Battle and deck are the same for both rules, so
    /// only the mode tells them apart.
    /// </summary>
    private static IEnumerable<IMasterRecord> Rule(MstRoommatchRuleBaseEnum rule, int mode) =>
    [
        new MstRoommatchRuleBaseRecord
        {
            Id = (long)rule, Value = rule.ToString(), Start = _start, End = _end,
            IsDefault = rule == MstRoommatchRuleBaseEnum.DEFAULT ? 1 : 0,
        },
        new MstRoommatchRuleSelectRecord
        {
            Id = (long)rule, Value = rule.ToString(), BattleId = NormalBattle, DeckId = AnyDeck, ModeId = mode,
        },
    ];
}
