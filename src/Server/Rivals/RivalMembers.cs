using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Who takes part in which season of rivals, and how far he has got there.</summary>
internal sealed class RivalMembers
{
    private readonly Store _store;

    public RivalMembers(Store store)
    {
        _store = store;
        store.Run("""
            CREATE TABLE IF NOT EXISTS rival (
                season INTEGER NOT NULL, player INTEGER NOT NULL, company INTEGER NOT NULL, member BLOB NOT NULL, PRIMARY KEY (season, player)) WITHOUT ROWID
            """);
        store.Seal("rival");
    }

    public RivalMember? Find(long season, long player) =>
        _store.Find(Read, "SELECT member FROM rival WHERE season = $0 AND player = $1", season, player);

    /// <summary>The people of a group, in the order in which they came.</summary>
    public RivalMember[] List(long season, long group) =>
        [.. _store.List(Read, "SELECT member FROM rival WHERE season = $0 AND company = $1", season, group)
            .OrderBy(member => member.Joined)];

    /// <summary>Seasons whose rewards a player hasn't got yet, those before one.</summary>
    public RivalMember[] ListUnpaid(long player, long season) =>
        [.. _store.List(Read, "SELECT member FROM rival WHERE player = $0 AND season < $1", player, season)
            .Where(member => !member.IsPaid)];

    public int Count(long season, long group) =>
        (int)_store.Number("SELECT COUNT(*) FROM rival WHERE season = $0 AND company = $1", season, group);

    public void Save(RivalMember member) =>
        _store.Run("REPLACE INTO rival VALUES ($0, $1, $2, $3)", member.SeasonId, member.UserId, member.GroupId, Records.Pack(member));

    /// <summary>Whoever fights in the league while one can enter has entered.</summary>
    public void NoteLeagueBattle(Combatant side)
    {
        if (side.Entered == default)
            return; // it was arranged by a former version

        var moment = RivalCalendar.At(side.Entered.UtcDateTime);
        if (moment.Phase == RivalPhase.Entry && Find(moment.Season, side.UserId) is null)
            Save(new() { SeasonId = moment.Season, UserId = side.UserId });
    }

    private static RivalMember Read(Microsoft.Data.Sqlite.SqliteDataReader row) => Records.Unpack<RivalMember>((byte[])row[0])!;
}

/// <summary>A player's part in a season.</summary>
[Record]
internal sealed partial class RivalMember
{
    public long SeasonId { get; set; }

    public long UserId { get; set; }

    /// <summary>0 until there are groups.</summary>
    public long ArenaId { get; set; }

    public long GroupId { get; set; }

    /// <summary>How many were in the group before.</summary>
    public int Joined { get; set; }

    public List<RivalLeagueBattleRecord>? Days { get; set; }

    /// <summary>The deck that is picked card by card, and the day for which it is.</summary>
    public RivalLeagueChoiceDeckData? Draft { get; set; }

    public int DraftDay { get; set; }

    /// <summary>The rewards for the season's end have been sent.</summary>
    public bool IsPaid { get; set; }

    /// <summary>The best of each day counts.</summary>
    public long Score => Days?.Sum(day => day.HighScore) ?? 0;

    public RivalLeagueBattleRecord DayOf(int day)
    {
        Days ??= [];
        if (Days.Find(record => record.DayIdx == day) is not { } own)
            Days.Add(own = new() { DayIdx = day, SumScoreDetail = [] });
        return own;
    }
}
