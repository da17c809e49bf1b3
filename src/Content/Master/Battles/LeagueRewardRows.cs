/*
 * Builds the reward rows for each league from the second to the last; the first gives nothing.
 * ForReaching yields a league's rows one by one, and its two local functions shape them: Reach for
 * counted items, Show for a single icon or title.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>What players get for reaching a league.</summary>
internal static class LeagueRewardRows
{
    public static IEnumerable<IMasterRecord> All() => Enumerable.Range(2, Leagues.Count - 1).SelectMany(ForReaching);

    /// <summary>The picture for the second league is the next one after this and that.</summary>
    private const int FirstIcon = 10007;

    /// <summary>A new stadium brings a golden key too.</summary>
    private static IEnumerable<MstLeagueReachRewardRecord> ForReaching(int league)
    {
        // True for the first league of each group of OfStadium leagues.
        var isNewStadium = league % Leagues.OfStadium == 1;
        yield return Reach(0, MstItemEnum.FREECRYSTAL, isNewStadium ? 50 : 20);
        yield return Reach(1, MstItemEnum.FREEGOLD, 100 * league);
        if (isNewStadium)
            yield return Reach(2, MstItemEnum.OPENTICKET, 1);
        // The place is fixed, so without a key the ids skip one: league 2 would go from 21 to 23.
        yield return Show(3, MstItemTypeEnum.PROFILEICON, FirstIcon + league);
        // IndexOf gives -1 for a league without a title, which then gets no such row.
        if (TitleRows.Leagues.IndexOf(league) is >= 0 and var step)
            yield return Show(4, MstItemTypeEnum.ACHIEVE, TitleRows.FirstOfLeagues + step);

        MstLeagueReachRewardRecord Show(int place, MstItemTypeEnum type, int id) => new()
        {
            Id = league * 10 + place, LeagueId = league, Name = type.ToString(), Type = (int)type, ItemId = id, Val = 1,
        };

        // Ids stay unique as long as places stay below 10.
        MstLeagueReachRewardRecord Reach(int place, MstItemEnum item, int count) => new()
        {
            Id = league * 10 + place, LeagueId = league, Name = item.ToString(),
            Type = (int)MstItemTypeEnum.ITEM, ItemId = (int)item, Val = count,
        };
    }
}
