using System.Collections.Immutable;
using Qel.Shared.Master;

namespace Qel.Content.Master.Teams;

/// <summary>
/// What teams can win. Two seasons take turns, each four weeks long with the days on which rewards can still be fetched;
/// servers move them to their next time.
/// </summary>
internal static class TrophyRows
{
    private const int RewardDays = 3;
    private const int Grades = 3;

    /// <summary>That of the first trophy. Each holds more than the one before.</summary>
    private const int FirstPack = 1001;

    private static readonly TimeSpan _turn = TimeSpan.FromDays(28);

    /// <summary>A Monday on which a season of the league begins too.</summary>
    private static readonly DateTime _start = new(2030, 1, 14, 2, 0, 0, DateTimeKind.Utc);

    private static readonly ImmutableArray<string> _seasons = ["Clover cup", "Chestnut cup"];

    private static readonly ImmutableArray<Text> _ranks = [("ウッド", "Wooden"), ("ブロンズ", "Bronze"), ("シルバー", "Silver"), ("ゴールド", "Gold")];

    /// <summary>One busy member can win six of them, a large team all.</summary>
    private static readonly ImmutableArray<int> _points = [8, 30, 60, 100, 150, 210, 320, 480, 700, 1000, 1400, 2000];

    public static IEnumerable<Text> Texts => [.. _ranks, .. _points.Select((_, index) => PackNameOf(index))];

    public static IEnumerable<IMasterRecord> All() =>
    [
        .. _ranks.Select((rank, index) => new MstTrophyRankRecord { Id = index + 1, Name = rank.English }),
        .. _seasons.SelectMany((_, index) => SeasonOf(index + 1)),
        .. _points.SelectMany((_, index) => RewardOf(index)),
    ];

    private static IEnumerable<IMasterRecord> SeasonOf(int season)
    {
        var start = _start + (season - 1) * _turn;
        return
        [
            new MstTrophySeasonRecord
            {
                Id = season, Name = _seasons[season - 1], StartTime = start,
                EndTime = start + _turn - TimeSpan.FromDays(RewardDays),
                RewardDays = RewardDays,
            },
            .. _points.Select((points, index) => new MstTrophyRecord
            {
                Id = season * 100 + index + 1, TrophySeasonId = season, TrophyRankId = index / Grades + 1, Rarity = index % Grades + 1,
                Point = points, RewardId = index + 1, _displayName = _ranks[index / Grades].Japanese,
            }),
        ];
    }

    private static IEnumerable<IMasterRecord> RewardOf(int index)
    {
        var name = PackNameOf(index).Japanese;
        return
        [
            new MstTrophyRewardRecord
            {
                Id = index + 1, ItemType = (long)MstItemTypeEnum.AUTOCARDPACK,
                ItemId = FirstPack + index, ItemCount = 1,
            },
            new MstCardpackRecord { Id = FirstPack + index, _name = name, _resultName = name, RarityId = index / Grades + 1 },
        ];
    }

    private static Text PackNameOf(int index)
    {
        var (japanese, english) = _ranks[index / Grades];
        return ($"{japanese}トロフィー{index % Grades + 1}", $"{english} trophy {index % Grades + 1}");
    }
}
