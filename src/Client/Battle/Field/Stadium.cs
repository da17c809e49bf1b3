using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>What surrounds a field, and its music. The kind of battle decides where it takes place.</summary>
internal sealed record Stadium(string? FieldName, FieldSound Sound)
{
    public static Stadium? OfBattle() => GameManager.Instance.BattleType switch
    {
        BattleType.Rival => OfRivals(),
        BattleType.Toubatsu => OfRaid(),
        _ => OfLeague(),
    };

    private static Stadium? OfLeague()
    {
        var league = ServerMediator.Current.GetPlayerData(GameManager.Instance.MyPlayerType)?.DisplayData?.LeagueId;
        var record = BattleMaster.All<MstLeagueRecord>().FirstOrDefault(row => row.LeagueId == league);
        return BattleMaster.Get<MstStadiumRecord>(record?.StadiumId ?? 1) is { } stadium ? new(stadium.FieldName, new(stadium)) : null;
    }

    private static Stadium? OfRivals()
    {
        var group = BattleMaster.Get<MstRivalGroupRecord>(ServerMediator.Current.GetRivalGroupId());
        return BattleMaster.Get<MstRivalStadiumRecord>(group?.StadiumId ?? 0) is { } stadium ? new(stadium.FieldName, new(stadium)) : null;
    }

    private static Stadium? OfRaid()
    {
        var details = BattleMaster.Get<MstSubjugationDetailsRecord>(ServerMediator.Current.GetRaidDetailsId());
        return BattleMaster.Get<MstSubjugationStadiumRecord>(details?.Difficulty ?? 0) is { } stadium ? new(stadium.FieldName, new(stadium)) : null;
    }
}
