/*
 * Picks the surroundings and music of a battle from master data. OfBattle chooses a lookup by
 * battle type, and whenever that finds nothing it falls back to OfLeague, which may itself give
 * null. The arena of a league comes from ArenaOf, whose cases are tested from the top: league 9 is
 * not above 12 but above 8, so it gets GROUP_QUEEN.
 */
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>What surrounds a field, and its music. The kind of battle decides where it takes place.</summary>
internal sealed record Stadium(string? FieldName, FieldSound Sound)
{
    /// <summary>Where nothing special is named, the league's own serves.</summary>
    public static Stadium? OfBattle() => GameManager.Instance.BattleType switch
    {
        BattleType.Rival => OfRivals(ServerMediator.Current.GetRivalGroupId()),
        BattleType.TriArena => OfRivals((long)ArenaOf(DataManager.Instance.TriArenaUserData?.LeagueId ?? League)),
        BattleType.Toubatsu => OfRaid(),
        _ => null,
    } ?? OfLeague();

    /// <summary>
    /// Missing player data counts as league 0, which ArenaOf puts into GROUP_BISHOP.
    /// </summary>
    private static long League => ServerMediator.Current.GetPlayerData(GameManager.Instance.MyPlayerType)?.DisplayData?.LeagueId ?? 0;

    /// <summary>The group of rivals in whose arena a league plays: the higher, the grander.</summary>
    public static MstRivalGroupEnum ArenaOf(long league) => league switch
    {
        > 12 => MstRivalGroupEnum.GROUP_KING,
        > 8 => MstRivalGroupEnum.GROUP_QUEEN,
        > 4 => MstRivalGroupEnum.GROUP_ROOK,
        _ => MstRivalGroupEnum.GROUP_BISHOP,
    };

    private static Stadium? OfLeague()
    {
        // Read once here, so the search does not ask the server mediator again for each row.
        var league = League;
        var record = MasterdataManager.All<MstLeagueRecord>().FirstOrDefault(row => row.LeagueId == league);
        // A league without a row takes stadium 1.
        return MasterdataManager.Get<MstStadiumRecord>(record?.StadiumId ?? 1) is { } stadium ? new(stadium.FieldName, new(stadium)) : null;
    }

    private static Stadium? OfRivals(long groupId)
    {
        var group = MasterdataManager.Get<MstRivalGroupRecord>(groupId);
        // An unknown group looks for stadium 0; if there is none, the null lets OfBattle fall back
        // to the league.
        return MasterdataManager.Get<MstRivalStadiumRecord>(group?.StadiumId ?? 0) is { } stadium
            ? new(stadium.FieldName, new(stadium))
            : null;
    }

    private static Stadium? OfRaid()
    {
        var details = MasterdataManager.Get<MstSubjugationDetailsRecord>(ServerMediator.Current.GetRaidDetailsId());
        // The raid's difficulty serves as the key of its stadium.
        return MasterdataManager.Get<MstSubjugationStadiumRecord>(details?.Difficulty ?? 0) is { } stadium
            ? new(stadium.FieldName, new(stadium))
            : null;
    }
}
