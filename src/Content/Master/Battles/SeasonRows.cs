/*
 * Builds the rows of each season: its period, its maps for each group of points, the rewards for
 * each league, and those for the best places in the ranking. Of puts them together for one season,
 * and the season's number, counted from 1, ties them to each other. Periods are counted back from
 * the start of the last season, so the seasons follow each other without a gap.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>
/// The league's seasons. Servers let them follow each other again and again; for whoever has no server the last one runs on.
/// </summary>
internal static class SeasonRows
{
    /// <summary>
    /// Groups count from 0 in the code and from 1 in the rows.
    /// </summary>
    private const int PointGroups = 8;

    /// <summary>So many of the first places have a title.</summary>
    private const int Titles = 4;

    private const long WinnersIcon = 10036;

    private const int BronzePack = 3;
    private const int SilverPack = 4;
    private const int GoldPack = 5;
    private const int PlatinumPack = 9;
    private const int RainbowPack = 11;

    /// <summary>What leagues bring at a season's end, one for each stadium.</summary>
    private static readonly int[] _packs = [BronzePack, SilverPack, GoldPack, PlatinumPack];

    private static readonly TimeSpan _length = TimeSpan.FromDays(28);
    private static readonly DateTime _lastStart = new(2025, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private static readonly DateTime _lastEnd = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// From the first to the last, as PeriodOf reads them. Their number is even, so the two halves
    /// of the maps still alternate when the first season follows the last.
    /// </summary>
    private static readonly ImmutableArray<(string Value, Text Name)> _seasons =
    [
        ("SPROUTS", ("めばえの季節", "Season of Sprouts")),
        ("FIREFLIES", ("ほたるの季節", "Season of Fireflies")),
        ("ACORNS", ("どんぐりの季節", "Season of Acorns")),
        ("SPARKLES", ("きらめきの季節", "Season of Sparkles")),
    ];

    /// <summary>The places that are rewarded, with their crystals and pack.</summary>
    private static readonly ImmutableArray<(int From, int To, int Crystals, int Pack)> _places =
    [
        (1, 1, 300, RainbowPack),
        (2, 3, 200, PlatinumPack),
        (4, 10, 100, GoldPack),
        (11, 50, 50, SilverPack),
        (51, 100, 30, BronzePack),
    ];

    /// <summary>From the easiest to the hardest.</summary>
    private static readonly int[] _maps = [.. Stages.Ordinary.Select(stage => (int)stage.Id)];

    public static IEnumerable<Text> Texts => _seasons.Select(season => season.Name);

    public static IEnumerable<IMasterRecord> All() => Enumerable.Range(1, _seasons.Length).SelectMany(Of);

    private static IEnumerable<IMasterRecord> Of(int season)
    {
        var (start, end) = PeriodOf(season);
        return
        [
            new MstLeagueSeasonBaseRecord
            {
                Id = season, _name = _seasons[season - 1].Name.Japanese, Value = _seasons[season - 1].Value,
                Start = start, End = end, SettingId = 1, RankingDisplay = 1,
            },
            new MstLeagueMapRuleBaseRecord { Id = season, Value = _seasons[season - 1].Value, Start = start, End = end, IsDefault = 1 },
            .. Enumerable.Range(0, PointGroups).SelectMany(group => MapsFor(season, group)),
            .. Enumerable.Range(1, Leagues.Count).SelectMany(league => ForLeague(season, league)),
            .. _places.SelectMany((_, place) => ForPlace(season, place)),
        ];
    }

    private static (DateTime Start, DateTime End) PeriodOf(int season)
    {
        // With four seasons the first starts 3 * 28 = 84 days before _lastStart, and the third
        // ends just when the fourth starts. Only the last has the far end instead of the usual
        // length.
        var start = _lastStart - (_seasons.Length - season) * _length;
        return (start, season == _seasons.Length ? _lastEnd : start + _length);
    }

    /// <summary>Three of the six that suit the group. The next season has the other three.</summary>
    private static IEnumerable<MstLeagueMapRuleRecord> MapsFor(int season, int group)
    {
        // Spreads the groups evenly over the maps, so that group 0 begins at the easiest and group
        // 7 ends at the hardest. Multiplying before the whole-number division keeps the steps
        // even. With 20 maps, group 3 starts at 3 * 14 / 7 = 6: odd seasons get 6, 8 and 10, even
        // ones 7, 9 and 11. There must be at least six maps.
        var first = group * (_maps.Length - 6) / (PointGroups - 1) + (season + 1) % 2;
        return new[] { first, first + 2, first + 4 }
            .Select(map => new MstLeagueMapRuleRecord { Id = season, MatchGroupId = group + 1, MapId = _maps[map], Rate = 1 });
    }

    private static IEnumerable<MstLeagueSeasonRewardRecord> ForLeague(int season, int league)
    {
        // From 200 in the first league to 3200 in the sixteenth. Crystals begin at league 5 with
        // 50.
        yield return End(MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 200 * league);
        if (league > Leagues.OfStadium)
            yield return End(MstItemTypeEnum.ITEM, (long)MstItemEnum.FREECRYSTAL, 10 * league);
        // One is taken off first so that the last league of a stadium stays in it: league 4 gives
        // index 0, league 5 index 1 and league 16 index 3.
        yield return End(MstItemTypeEnum.AUTOCARDPACK, _packs[(league - 1) / Leagues.OfStadium], 1);

        MstLeagueSeasonRewardRecord End(MstItemTypeEnum type, long thing, int count) =>
            new() { Id = season, LeagueId = league, Type = (int)type, ItemId = thing, Val = count };
    }

    /// <summary>The last digit of an id is the bracket's, all before it the season's.</summary>
    private static IEnumerable<IMasterRecord> ForPlace(int season, int place)
    {
        // The first bracket of season 2 has the id 21. All rewards of a bracket share this id and
        // differ by their type and item.
        var (id, (from, to, crystals, pack)) = (season * 10 + place + 1, _places[place]);
        yield return new MstLeagueRankingRecord { Id = id, SeasonId = season, OrderFrom = from, OrderTo = to };
        yield return new MstLeagueRankingRewardRecord
        {
            Id = id, SeasonId = season, Type = (int)MstItemTypeEnum.ITEM, ItemId = (long)MstItemEnum.FREECRYSTAL, Val = crystals,
        };
        yield return Show(MstItemTypeEnum.AUTOCARDPACK, pack);
        // The best bracket gets the highest title id: place 0 gives FirstOfRanking + 3, place 3
        // gives FirstOfRanking itself. The fifth bracket has none.
        if (place < Titles)
            yield return Show(MstItemTypeEnum.ACHIEVE, TitleRows.FirstOfRanking + Titles - 1 - place);
        // Bracket 0 holds just the first rank, so one player in the ranking gets the icon.
        if (place == 0)
            yield return Show(MstItemTypeEnum.PROFILEICON, WinnersIcon);

        MstLeagueRankingRewardRecord Show(MstItemTypeEnum type, long thing) =>
            new() { Id = id, SeasonId = season, Type = (int)type, ItemId = thing, Val = 1 };
    }
}
