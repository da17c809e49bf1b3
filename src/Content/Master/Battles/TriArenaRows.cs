using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstItemEnum;

namespace Qel.Content.Master.Battles;

/// <summary>
/// What wins in the tri-arena bring: a chest for each of the first three in a row of a day, and more for all of them
/// together.
/// </summary>
internal static class TriArenaRows
{
    private const int Event = 1;
    private const int FirstPack = 121;
    private const int FirstLeague = 3;

    /// <summary>A chest of its own for somebody who hasn't missed a win.</summary>
    private const int LastPack = FirstPack + 3;

    private static readonly ImmutableArray<(Text Name, int Rarity)> _packs =
    [
        (("トライの銅の宝箱", "Tri-Arena bronze chest"), 1), (("トライの銀の宝箱", "Tri-Arena silver chest"), 2),
        (("トライの金の宝箱", "Tri-Arena golden chest"), 3), (("トライの王さまの宝箱", "Tri-Arena royal chest"), 4),
    ];

    /// <summary>For so many wins in the first league that has the event.</summary>
    private static readonly ImmutableArray<(int Wins, MstItemEnum Item, int Count)> _totals =
    [
        (2, FREEGOLD, 200), (4, TOWERSTONE, 5), (6, OPENTICKET_BRONZE, 2),
        (8, FREECRYSTAL, 30), (10, OPENTICKET_SILVER, 2), (12, FREECRYSTAL, 60),
    ];

    private const int AllWins = 15;

    public static IEnumerable<Text> Texts => _packs.Select(pack => pack.Name);

    public static IEnumerable<IMasterRecord> All() =>
    [
        .. _packs.Select((pack, index) => new MstCardpackRecord
        {
            Id = FirstPack + index, RarityId = pack.Rarity, OpenticketId = (long)OPENTICKET,
            _name = pack.Name.Japanese, _resultName = pack.Name.Japanese,
        }),
        .. Enumerable.Range(1, 3)
            .Select(wins => new MstTriDailyWinRewardRecord
            {
                Id = wins, TriId = Event, WinCount = wins, CardpackId = FirstPack + wins - 1,
            }),
        .. Enumerable.Range(1, Leagues.Count).SelectMany(ForLeague),
    ];

    /// <summary>
    /// Gold and stones grow with the league. A new season may put players below the first one that has the event: they get what it
    /// brings there.
    /// </summary>
    private static IEnumerable<MstTriTotalWinRewardRecord> ForLeague(int league)
    {
        var step = Math.Max(league, FirstLeague) + 5;
        foreach (var (wins, item, count) in _totals)
        {
            yield return Row(
                wins, MstItemTypeEnum.ITEM, (int)item,
                item is FREEGOLD or TOWERSTONE ? count * step / (FirstLeague + 5) : count);
        }

        yield return Row(AllWins, MstItemTypeEnum.AUTOCARDPACK, LastPack, 1);

        MstTriTotalWinRewardRecord Row(int wins, MstItemTypeEnum type, int id, int count) => new()
        {
            Id = league * 100 + wins, TriId = Event, TotalWinCount = wins,
            LeagueId = league, ItemType = (int)type, ItemId = id, ItemNum = count,
        };
    }
}
