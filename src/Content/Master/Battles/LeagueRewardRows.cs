using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>What players get for reaching a league, and for ending a season in it.</summary>
internal static class LeagueRewardRows
{
    private const int Leagues = 16;
    private const int LeaguesOfStadium = 4;

    private static readonly int[] _seasons = [1, 2];

    public static IEnumerable<IMasterRecord> All() =>
    [
        .. Enumerable.Range(2, Leagues - 1).SelectMany(ForReaching),
        .. _seasons.SelectMany(season => Enumerable.Range(1, Leagues).SelectMany(league => ForEnding(season, league))),
    ];

    /// <summary>A new stadium brings a golden key too.</summary>
    private static IEnumerable<MstLeagueReachRewardRecord> ForReaching(int league)
    {
        var isNewStadium = league % LeaguesOfStadium == 1;
        yield return Reach(0, MstItemEnum.FREECRYSTAL, isNewStadium ? 50 : 20);
        yield return Reach(1, MstItemEnum.FREEGOLD, 100 * league);
        if (isNewStadium)
            yield return Reach(2, MstItemEnum.OPENTICKET, 1);

        MstLeagueReachRewardRecord Reach(int place, MstItemEnum item, int count) => new()
        {
            Id = league * 10 + place, LeagueId = league, Name = item.ToString(), Type = (int)MstItemTypeEnum.ITEM, ItemId = (int)item, Val = count,
        };
    }

    private static IEnumerable<MstLeagueSeasonRewardRecord> ForEnding(int season, int league)
    {
        yield return End(MstItemEnum.FREEGOLD, 200 * league);
        if (league > LeaguesOfStadium)
            yield return End(MstItemEnum.FREECRYSTAL, 10 * league);

        MstLeagueSeasonRewardRecord End(MstItemEnum item, int count) => new()
        {
            Id = season, LeagueId = league, Name = item.ToString(), Type = (int)MstItemTypeEnum.ITEM, ItemId = (long)item, Val = count,
        };
    }
}
