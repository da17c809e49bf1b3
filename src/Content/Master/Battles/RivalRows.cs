/*
 * Builds the rows for the rival league and the tri-arena from the small tables at the top. All
 * joins the unlocks, rule icons, sets of days, arenas, deck rules and scores; SetOf and ArenaOf
 * make the rows that belong to one set or one arena, and ArenaOf goes on to PackFor and
 * RewardsFor. Sets and arenas are numbered from 1, while the tables behind them are read from 0.
 * The rows find each other by these numbers, so the tables and the constants have to change
 * together.
 */
using System.Collections.Immutable;
using System.Globalization;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstCardTagEnum;
using static Qel.Shared.Master.MstRivalRuleIconEnum;
using static Qel.Shared.Master.MstStageEnum;

namespace Qel.Content.Master.Battles;

/// <summary>
/// What rivals fight for, and by which rules. Their seasons take turns with two sets of five days; servers give them their
/// dates. The tri-arena's event stands here too, as it comes between them.
/// </summary>
internal static class RivalRows
{
    /// <summary>
    /// Must equal the length of _arenas, whose order gives the ids: KING is 1, BISHOP is 4.
    /// </summary>
    private const int Arenas = 4;
    private const int Places = 8;
    /// <summary>
    /// _packs needs one entry more than this, as a day without a win has a chest too.
    /// </summary>
    private const int MostWins = 3;

    /// <summary>The first pack for a day's wins. There is one for each number of wins in each arena.</summary>
    private const int FirstPack = 101;

    /// <summary>
    /// All dates in these rows are counted from here. The hour matters as well: it is the 2 that
    /// SetOf writes as TimeStart.
    /// </summary>
    private static readonly DateTime _start = new(2025, 1, 6, 2, 0, 0, DateTimeKind.Utc);

    /// <summary>From the highest to the lowest, with the last place in the league that belongs to it.</summary>
    private static readonly ImmutableArray<Arena> _arenas =
    [
        new("KING", 12, "#8E5BE0", "#D9C2FF", "#6A35C4", 100),
        new("QUEEN", 24, "#E0528F", "#FFC6DF", "#B5266A", 80),
        new("ROOK", 36, "#2F8FD8", "#BFE4FF", "#1668A8", 60),
        new("BISHOP", -1, "#3FA050", "#C6F0BE", "#2B7A3A", 50),
    ];

    /// <summary>
    /// The Id links a rule to the days that show it as their main or second icon, so each rule used
    /// in _sets needs an entry here.
    /// </summary>
    private static readonly ImmutableArray<Rule> _rules =
    [
        new(
            MP2, "Rule_Mp2", ("MP2倍", "Double MP"),
            ("はじめから MPが\n2倍の速さで たまる。", "MP fills twice as fast from the start.")),
        new(
            MP3, "Rule_Mp3", ("MP3倍", "Triple MP"),
            ("はじめから MPが\n3倍の速さで たまる。", "MP fills three times as fast from the start.")),
        new(
            CHOICE, "Rule_Choice", ("えらんでデッキ", "Pick your deck"),
            (
                "ならんだカードから\n1枚ずつえらんで、\nきょうのデッキをつくる。",
                "Build today's deck card by card\nfrom what is on offer.")),
        new(
            SUDDENDEATH, "Rule_SuddenDeath", ("一発しょうぶ", "Sudden death"),
            ("先にタワーを1つ\nこわしたら勝ち。", "Whoever breaks the first tower wins.")),
        new(
            FIX7, "Rule_Fix7", ("みんなレベル7", "Level 7 for all"),
            ("どのカードも\nレベル7で たたかう。", "All cards fight at level 7.")),
    ];

    /// <summary>The days of both sets. Where one can pick, all cards have the same level.</summary>
    private static readonly Day[][] _sets =
    [
        [
            new(normal02, 20, MP2), new(Bush11, 22, CHOICE, FIX7), new(normal07, 2, SUDDENDEATH),
            new(Desert12, 23, CHOICE, MP2), new(normal06, 21, MP3),
        ],
        [
            new(normal03, 22, FIX7), new(Desert13, 22, CHOICE, FIX7), new(Bush14, 21, MP3),
            new(normal05, 23, CHOICE, MP2), new(Bush02, 2, SUDDENDEATH),
        ],
    ];

    /// <summary>What can be chosen from at each pick of a deck.</summary>
    private static readonly MstCardTagEnum[] _picks = [SPTOWER, ATTACKER, TANK, LONGRANGE, FLYING, LOT, DRAW, ALL, ALL];

    /// <summary>Points for quick wins.</summary>
    private static readonly ImmutableArray<(int Seconds, int Score)> _times = [(60, 500), (90, 400), (120, 300), (180, 200), (240, 100)];

    /// <summary>Chests for no win up to three, by their kind.</summary>
    private static readonly ImmutableArray<(Text Name, int Rarity)> _packs =
    [
        (("ライバルの木の宝箱", "Rivals' wooden chest"), 50), (("ライバルの銅の宝箱", "Rivals' bronze chest"), 1),
        (("ライバルの銀の宝箱", "Rivals' silver chest"), 2), (("ライバルの金の宝箱", "Rivals' golden chest"), 3),
    ];

    /// <summary>
    /// Both open at league 3, which All sets for each of them.
    /// </summary>
    private static readonly ImmutableArray<(MstContentsUnlockEnum Id, Text Name)> _contents =
        [(MstContentsUnlockEnum.RIVAL_LEAGUE, ("ライバルリーグ", "Rival League")), (MstContentsUnlockEnum.TRI_ARENA, ("トライアリーナ", "Tri-Arena"))];

    /// <summary>
    /// Two texts for each rule and one for each chest and unlock, 5 * 2 + 4 + 2 = 16 in all. A
    /// chest's text is given once, though each arena uses it.
    /// </summary>
    public static IEnumerable<Text> Texts =>
    [
        .. _rules.SelectMany(rule => new[] { rule.Title, rule.Detail }),
        .. _packs.Select(pack => pack.Name),
        .. _contents.Select(content => content.Name),
    ];

    /// <summary>
    /// Some rows share an id on purpose. The rows for quick wins all have the id of the score rule
    /// they belong to and differ by their seconds. Each pick is a group of its own with a single
    /// pool; ALL stands there twice, so picks 8 and 9 have the same Value and only their ids tell
    /// them apart. The tri-arena is announced on day 7 after _start and runs from day 8 to day 13,
    /// after the arena days of a set have ended on day 6.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() =>
    [
        .. _contents.Select(content => new MstContentsUnlockRecord
        {
            Id = (long)content.Id, Value = content.Id.ToString(), _name = content.Name.Japanese, UnlockLeague = 3,
        }),
        .. _rules.Select(RowOf),
        .. Enumerable.Range(1, _sets.Length).SelectMany(SetOf),
        .. Enumerable.Range(1, Arenas).SelectMany(ArenaOf),
        new MstRivalDeckRuleRecord
        {
            Id = (long)MstRivalDeckRuleEnum.NORMAL, Value = "NORMAL",
            Type = MstRivalDeckRuleTypeEnum.NORMAL, MstDeckRuleId = 100,
        },
        new MstRivalDeckRuleRecord
        {
            Id = (long)MstRivalDeckRuleEnum.CHICE1, Value = "CHICE1",
            Type = MstRivalDeckRuleTypeEnum.CHICE, MstDeckRuleId = 101,
        },
        .. _picks.Select((tag, pick) => new MstRivalDeckCardPoolRecord
        {
            Id = pick + 1, GroupNumber = pick + 1, PoolNumber = 1, Value = tag.ToString(), SelectTag = tag, Rate = 1,
        }),
        new MstRivalScoreRuleRecord
        {
            Id = (long)MstRivalScoreRuleEnum.SETTING1, Value = "SETTING1",
            Win = 1000, Draw = 400, Lose = 100, FirstTower = 200,
        },
        .. _times.Select(time => new MstRivalScoreTimeRuleRecord
        {
            Id = (long)MstRivalScoreRuleEnum.SETTING1, TimeSecTo = time.Seconds, Score = time.Score,
        }),
        new MstTriBaseRecord
        {
            Id = 1, Value = "TRI_ARENA", NoticeStart = _start.AddDays(7),
            Start = _start.AddDays(8), End = _start.AddDays(13), ReChallangeCrystal = 30,
            BattleRuleId = 1, ModeRuleId = 20, StageId = (long)normal08, DeckRuleId = 100, MainRuleIconId = (long)MP2,
        },
    ];

    /// <summary>
    /// The English title is the row's Name, while players' texts are filled from the Japanese ones.
    /// </summary>
    private static MstRivalRuleIconRecord RowOf(Rule rule) => new()
    {
        Id = (long)rule.Id, Value = rule.Id.ToString(), Name = rule.Title.English, Filename2 = rule.Picture,
        _titleMessage = rule.Title.Japanese, _detailMessage = rule.Detail.Japanese,
    };

    /// <summary>
    /// A set's number is also that of its battle rule, by which the season finds its days. A day's
    /// id is the set followed by the day: the third day of set 2 is 23. This holds for up to nine
    /// days.
    /// </summary>
    private static IEnumerable<IMasterRecord> SetOf(int set) =>
    [
        new MstRivalSeasonBaseRecord
        {
            // The check lasts 23 hours, from hour 2 to hour 1 of the next day, as TimeStart and
            // TimeEnd say. The arena opens one hour later and stays open for five days, one for
            // each entry of the set. Both sets have the same dates here.
            Id = set, Value = string.Create(CultureInfo.InvariantCulture, $"SET{set}"), TimeStart = 2, TimeEnd = 1,
            CheckStart = _start, CheckEnd = _start.AddHours(23), ArenaStart = _start.AddDays(1), ArenaEnd = _start.AddDays(6),
            RivalScoreRuleId = (long)MstRivalScoreRuleEnum.SETTING1, RivalBattlesRuleId = (MstRivalBattlesRuleEnum)set,
        },
        .. _sets[set - 1].Select((day, index) => new MstRivalBattlesRuleDaysRecord
        {
            Id = set * 10 + index + 1, RivalBattlesRuleId = (MstRivalBattlesRuleEnum)set,
            Days = index + 1, BattleRuleId = 1, ModeRuleId = day.ModeRule, MapId = (long)day.Map,
            DeckRuleId = (int)(day.Main == CHOICE ? MstRivalDeckRuleEnum.CHICE1 : MstRivalDeckRuleEnum.NORMAL),
            MainRuleIconId = (int)day.Main, SubRuleIconId = (int)day.Sub,
        }),
    ];

    /// <summary>
    /// An arena's number is the id of its group, its reset row and its rewards.
    /// </summary>
    private static IEnumerable<IMasterRecord> ArenaOf(int id)
    {
        var arena = _arenas[id - 1];
        return
        [
            new MstRivalGroupRecord
            {
                // Each arena begins one place after the last of the arena above: ROOK goes from 24
                // + 1 = 25 to 36. The first has none above it and begins at 1. Only the last arena
                // may have -1 as its end, or the next would begin at 0.
                Id = id, Name = arena.Name, Value = "GROUP_" + arena.Name,
                MlOrderFrom = id == 1 ? 1 : _arenas[id - 2].LastPlace + 1,
                MlOrderTo = arena.LastPlace,
                MainColor = arena.Main, SubColor = arena.Sub, TextColor = arena.Letters, StadiumId = id,
            },
            new MstRivalBattleResetRecord
            {
                Id = id, Value = arena.Name, ItemType = (int)MstItemTypeEnum.ITEM,
                ItemId = (int)MstItemEnum.FREECRYSTAL, ItemVal = arena.Retry,
            },
            .. Enumerable.Range(0, MostWins + 1).SelectMany(wins => PackFor(id, wins)),
            .. Enumerable.Range(1, Places).SelectMany(place => RewardsFor(id, place)),
        ];
    }

    /// <summary>The higher the arena, the more is in them.</summary>
    private static IEnumerable<IMasterRecord> PackFor(int arena, int wins)
    {
        // Each arena takes four ids in a row, for no win up to three. Arena 3 with 2 wins has 101
        // + 2 * 4 + 2 = 111, and the last id is 116. Name and rarity depend on the wins alone.
        var (id, (name, rarity)) = (FirstPack + (arena - 1) * (MostWins + 1) + wins, _packs[wins]);
        yield return new MstCardpackRecord
        {
            Id = id, RarityId = rarity, OpenticketId = (long)MstItemEnum.OPENTICKET,
            _name = name.Japanese, _resultName = name.Japanese,
        };
        yield return new MstRivalBattleRewardRecord { Id = arena, WinCount = wins, CardPackId = id };
    }

    /// <summary>Crystals and gold for the place among the rivals, keys and tower stones for that in the league.</summary>
    private static IEnumerable<IMasterRecord> RewardsFor(int arena, int place)
    {
        // Both are turned round so that better means more: grade is 4 for KING and 1 for BISHOP,
        // rest is 8 for the first place and 1 for the eighth.
        var (grade, rest) = (Arenas + 1 - arena, Places + 1 - place);
        // The middle part is extra for the first three places, and Math.Max keeps it from going
        // below zero for the others. First in KING gets 80 + 60 + 30 = 170, last in BISHOP 10.
        yield return OfRivals(1, MstItemEnum.FREECRYSTAL, 10 * rest + 20 * Math.Max(0, 4 - place) + 10 * (grade - 1));
        // From 100 * 1 * 2 = 200 for the last in BISHOP up to 100 * 8 * 5 = 4000 for the first in
        // KING.
        yield return OfRivals(2, MstItemEnum.FREEGOLD, 100 * rest * (grade + 1));
        // From 2 up to 16 + 12 = 28.
        yield return OfLeague(1, MstItemEnum.TOWERSTONE, 2 * rest + 4 * (grade - 1));
        // Three, two and one for the first three places. Without this condition the fourth would
        // get a row with a count of 0 and later ones negative counts.
        if (place <= 3)
        {
            yield return OfRivals(3, MstItemEnum.OPENTICKET, 4 - place);
            yield return OfLeague(2, MstItemEnum.OPENTICKET_SILVER, 4 - place);
        }

        // Rewards are numbered from 1 for each of the two tables separately, and number 1 is
        // marked as the main one.
        MstRivalRankingRewardRecord OfRivals(int number, MstItemEnum item, int count) => new()
        {
            Id = arena, Order = place, RewardNumber = number, ItemType = (int)MstItemTypeEnum.ITEM,
            ItemId = (int)item, ItemVal = count, MainReward = number == 1 ? 1 : 0,
        };

        MstRivalSeasonRewardRecord OfLeague(int number, MstItemEnum item, int count) => new()
        {
            Id = arena, Order = place, RewardNumber = number, ItemType = (int)MstItemTypeEnum.ITEM,
            ItemId = (int)item, ItemVal = count, MainReward = number == 1 ? 1 : 0,
        };
    }

    /// <param name="Name">As it is written on screens.</param>
    /// <param name="LastPlace">Of the league; -1 for all that are left.</param>
    /// <param name="Main">A colour.</param>
    /// <param name="Sub">A lighter one.</param>
    /// <param name="Letters">One for texts.</param>
    /// <param name="Retry">Crystals for three more battles.</param>
    private sealed record Arena(string Name, int LastPlace, string Main, string Sub, string Letters, int Retry);

    private sealed record Rule(MstRivalRuleIconEnum Id, string Picture, Text Title, Text Detail);

    /// <summary>
    /// ModeRule and the icons go into the row independently of each other, so a day whose rule
    /// changes needs both changed: 21 goes with MP3, for example. CHOICE does more than show an
    /// icon, but only as Main: there it also selects the deck rule for picking. As Sub it would
    /// leave the normal one.
    /// </summary>
    private sealed record Day(
        MstStageEnum Map, int ModeRule, MstRivalRuleIconEnum Main,
        MstRivalRuleIconEnum Sub = MstRivalRuleIconEnum.INVALID);
}
