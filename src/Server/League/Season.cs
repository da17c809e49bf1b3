using System.Globalization;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>What the master tables say about leagues at a time. Rows for an occasion go before the usual ones.</summary>
internal sealed class Season(MasterData master, DateTimeOffset time)
{
    /// <summary>Days begin when clients send their players through the title again.</summary>
    public static readonly TimeSpan DayStart = TimeSpan.FromHours(2);

    private readonly DateTime _time = time.UtcDateTime;

    /// <summary>Null in a pause between two seasons.</summary>
    public MstLeagueSeasonBaseRecord? Current =>
        master.Rows<MstLeagueSeasonBaseRecord>().FirstOrDefault(row => row.Start <= _time && _time < row.End);

    /// <summary>The last one that is over.</summary>
    public MstLeagueSeasonBaseRecord? Former =>
        master.Rows<MstLeagueSeasonBaseRecord>().Where(row => row.End <= _time).MaxBy(row => row.End);

    public bool HasBegun(long seasonId) => master.Rows<MstLeagueSeasonBaseRecord>().Any(row => row.Id == seasonId && row.Start <= _time);

    public DateTimeOffset Time => time;

    public DateTime Day => DayOf(time);

    /// <summary>Whether something that begins and ends is on.</summary>
    public bool IsIn(DateTime start, DateTime end) => start <= _time && _time < end;

    /// <summary>From the lowest up.</summary>
    public MstLeagueRecord[] Leagues
    {
        get
        {
            var setting = Current?.SettingId;
            return [.. master.Rows<MstLeagueRecord>().Where(row => row.SettingId == setting).OrderBy(row => row.PtFrom)];
        }
    }

    /// <summary>What wins bring.</summary>
    public MstLeagueBattleRewardBaseRecord? BattleReward => master.Rows<MstLeagueBattleRewardBaseRecord>()
        .Where(row => row.Start <= _time && _time < row.End).OrderBy(row => row.IsDefault).FirstOrDefault();

    /// <summary>How cards gain mastery.</summary>
    public MstMasteryBaseRecord? Mastery => master.Rows<MstMasteryBaseRecord>()
        .Where(row => row.Start <= _time && _time <= row.End).OrderBy(row => row.IsDefault).FirstOrDefault();

    /// <summary>From the lowest up.</summary>
    public MstLeagueMatchGroupPtRecord[] PointGroups => [.. master.Rows<MstLeagueMatchGroupPtRecord>().OrderBy(row => row.ThresholdMin)];

    public long ModeRuleId => master.Rows<MstLeagueBtlrulesBaseRecord>()
        .Where(row => row.Start <= _time && _time <= row.End).OrderBy(row => row.IsDefault).First().ModeRule;

    public MstLeagueRecord? Find(long leagueId) => Leagues.FirstOrDefault(row => row.LeagueId == leagueId);

    /// <summary>Levels above it don't count in a league.</summary>
    public int LevelLimitIn(long leagueId)
    {
        var league = Find(leagueId);
        var rule = Rows<MstDeckRuleRecord>().FirstOrDefault(row => row.Id == league?.DeckRule);
        return rule is { CardLevelCap: > 0 and var limit } ? limit : int.MaxValue;
    }

    /// <summary>The league that opens a part of the game.</summary>
    public long? UnlockLeagueOf(MstContentsUnlockEnum content) =>
        master.Rows<MstContentsUnlockRecord>().FirstOrDefault(row => row.Id == (long)content)?.UnlockLeague;

    /// <summary>The league of so many points.</summary>
    public MstLeagueRecord? LeagueOf(long points) => Leagues.LastOrDefault(row => row.PtFrom <= points);

    public static DateTime DayOf(DateTimeOffset time) => (time.UtcDateTime - DayStart).Date;

    /// <summary>The first moment of a day.</summary>
    public static DateTimeOffset StartOf(DateTime day) => new(day + DayStart, TimeSpan.Zero);

    public T[] Rows<T>() where T : class, IMasterRecord => master.Rows<T>();

    /// <summary>A text of the tables, which are written in Japanese.</summary>
    public string Localize(string? text, LanguageType language) => language == LanguageType.Japanese ? text ?? ""
        : master.Rows<MstWordRecord>().FirstOrDefault(word => word.Name == text)?.En ?? text ?? "";

    /// <summary>The packs of which a battle with this end brings one.</summary>
    public long[] PacksFor(WinState result)
    {
        var reward = BattleReward?.Id;
        return
        [
            .. from box in master.Rows<MstLeagueBattleRewardboxRecord>()
               where box.RewardBaseId == reward && box.WinState == (int)result
               from pack in (box.PackIds ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
               select long.Parse(pack, CultureInfo.InvariantCulture),
        ];
    }

    /// <summary>What a loss in a league brings; nothing from some league on.</summary>
    public MstLeagueLoseRewardboxRecord? LossRewardIn(long league)
    {
        var reward = BattleReward?.Id;
        return master.Rows<MstLeagueLoseRewardboxRecord>()
            .FirstOrDefault(row => row.RewardBaseId == reward && league < row.RewardLeagueBelow);
    }

    /// <summary>What mastery there is for cards as rare as this one.</summary>
    public MstMasteryRarityTableRecord[] MasteryLevelsOf(long cardId)
    {
        var rarity = master.Rows<MstCardRecord>().FirstOrDefault(card => card.Id == cardId)?.Rarity;
        return [.. master.Rows<MstMasteryRarityTableRecord>().Where(row => row.Rarity == rarity)];
    }

    /// <summary>The cards that two leagues and those between them unlock. What isn't out yet isn't among them.</summary>
    public IEnumerable<long> CardsOf(long firstLeague, long lastLeague) => master.Rows<MstCardRecord>()
        .Where(card => card.ReleaseRank >= firstLeague && card.ReleaseRank <= lastLeague && card.Bonds == 0 && card.ReleaseTime <= _time)
        .Select(card => card.Id);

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
