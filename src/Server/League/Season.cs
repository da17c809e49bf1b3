using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>What the master tables say about leagues at a time. Rows for an occasion go before the usual ones.</summary>
internal sealed class Season(MasterData master, DateTimeOffset time)
{
    private readonly DateTime _time = time.UtcDateTime;

    /// <summary>From the lowest up.</summary>
    public MstLeagueRecord[] Leagues
    {
        get
        {
            var season = master.Rows<MstLeagueSeasonBaseRecord>().FirstOrDefault(row => row.Start <= _time && _time < row.End);
            return [.. master.Rows<MstLeagueRecord>().Where(row => row.SettingId == season?.SettingId).OrderBy(row => row.PtFrom)];
        }
    }

    /// <summary>From the lowest up.</summary>
    public MstLeagueMatchGroupPtRecord[] PointGroups => [.. master.Rows<MstLeagueMatchGroupPtRecord>().OrderBy(row => row.ThresholdMin)];

    public long ModeRuleId => master.Rows<MstLeagueBtlrulesBaseRecord>()
        .Where(row => row.Start <= _time && _time <= row.End).OrderBy(row => row.IsDefault).First().ModeRule;

    public MstLeagueRecord? Find(long leagueId) => Leagues.FirstOrDefault(row => row.LeagueId == leagueId);

    /// <summary>The cards that two leagues and those between them unlock.</summary>
    public IEnumerable<long> CardsOf(long firstLeague, long lastLeague) => master.Rows<MstCardRecord>()
        .Where(card => card.ReleaseRank >= firstLeague && card.ReleaseRank <= lastLeague && card.Bonds == 0).Select(card => card.Id);

    /// <summary>One of the stages that clients expect at so many points.</summary>
    public short ChooseMap(long points, Random dice)
    {
        var rules = master.Rows<MstLeagueMapRuleBaseRecord>()
            .Where(row => row.Start <= _time && _time <= row.End).OrderBy(row => row.IsDefault).First();
        var rows = master.Rows<MstLeagueMapRuleRecord>().Where(row => row.Id == rules.Id).ToList();
        var maps = new BattleCommonUtils().GetLeagueMapList(points, [.. PointGroups], rows);
        var candidates = rows.Where(row => maps.Contains(row.MapId)).DistinctBy(row => row.MapId).ToArray();
        var lot = dice.NextSingle() * candidates.Sum(row => row.Rate);
        return (short)candidates.First(row => (lot -= row.Rate) < 0 || row == candidates[^1]).MapId;
    }
}
