namespace Qel.Shared.Constants.BattleDef;

public class BattleCommonUtils
{
    private const long UsualGroup = 1;

    /// <summary>The maps played at a number of rank points, in the order of the rules and as often as they name them.</summary>
    public int[] GetLeagueMapList(
        long userRankPoint, List<MstLeagueMatchGroupPtRecord> matchGroupRecords, List<MstLeagueMapRuleRecord> mapRuleRecords)
    {
        var group = matchGroupRecords.SingleOrDefault(record =>
            record.ThresholdMin <= userRankPoint && userRankPoint <= record.ThresholdMax)?.Id ?? UsualGroup;
        return [.. mapRuleRecords.Where(rule => rule.MatchGroupId == group).Select(rule => rule.MapId)];
    }
}
