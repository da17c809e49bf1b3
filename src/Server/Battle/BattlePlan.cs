/*
 * Describes an arranged battle for those who need it: joining clients, the lists of helpers and
 * the stored replay. Two combatants are spread over four places, home first and visitor third, and
 * ByPlace fills all of these arrays so that one index means the same place in each. BattleRoom
 * reads the plan for its seats, waiting times and keys, and BattleResults.Book turns it into a
 * replay when the battle has ended.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>A battle as it was arranged.</summary>
internal sealed record BattlePlan(
    long Id, BattleType Type, short MapId, long ModeRuleId, DateTimeOffset Time, Combatant Home, Combatant Visitor)
{
    /// <summary>The simulation uses this one for all battles but raids.</summary>
    public const long BattleRuleId = 1;

    /// <summary>Where rivals meet; 0 for battles of others.</summary>
    public long ArenaId { get; init; }

    /// <summary>Lets people watch.</summary>
    public string AudienceKey { get; init; } = NewPlayers.NewSecret();

    /// <summary>
    /// Builds a new array on each call, home before visitor, so changing the result leaves the plan
    /// as it was.
    /// </summary>
    public Combatant[] Sides => [Home, Visitor];

    /// <summary>
    /// One side with a helper is enough. Booking then stores the helpers' lists too, and in
    /// BattleRoom the first watcher ends the long wait for the first player.
    /// </summary>
    public bool HasHelpers => Sides.Any(side => side.Helper is not null);

    /// <summary>
    /// True as soon as one side is no computer. Only a battle of two computers gives false, and
    /// BattleRoom then starts it after a fixed delay instead of waiting for seats to be taken.
    /// </summary>
    public bool IsOfPeople => Home.Computer is null || Visitor.Computer is null;

    /// <summary>What somebody needs to join, or to come back. The places of second players hold nobody.</summary>
    /// <param name="language">His, as he knows his own team by its name.</param>
    public ViewBattleInfo Describe(Uri url, string key, LanguageType language) => new()
    {
        BattleId = Id, RoomId = Id, Url = url.ToString(), Key = key,
        MapId = MapId, BattleType = Type, BattleRuleId = BattleRuleId,
        ModeRuleId = ModeRuleId, RivalArenaId = ArenaId, MatchingDateTime = Time,
        PlayerIds = ByPlace(side => side.UserId),
        LeagueIds = ByPlace(side => side.Profile.LeagueId),
        Levels = ByPlace(side => side.Profile.Level),
        RankPoints = ByPlace(side => side.Profile.Point),
        TowerLaneIds = ByPlace(side => side.TowerLane),
        Names = ByPlace(side => side.Profile.UserName ?? "", ""),
        IconIds = ByPlace(side => side.Profile.IconId),
        IconPaths = ByPlace(side => side.Profile.UploadIconUrl ?? "", ""),
        TitleIds = ByPlace(side => side.Profile.TitleId),
        TitleCounts = ByPlace(side => side.Profile.TitleCount),
        TeamNames = ByPlace(side => side.TeamNameIn(language), ""),
        TeamEmblemIds = ByPlace(side => side.Profile.TeamEmblemId),
        RankingOrders = ByPlace(side => side.Place),
        Decks = ByPlace(side => side.Deck, NoDeck),
        NicePlayDatas = ByPlace(side => side.NicePlays.ToArray(), []),
    };

    /// <summary>
    /// A side without a helper gets 0, just like the empty places. If only the visitor has called
    /// user 7, SupportUserIds is [0, 0, 7, 0].
    /// </summary>
    public ViewBattleSupportInfo DescribeHelpers() => new()
    {
        BattleId = Id,
        SupportUserIds = ByPlace(side => side.Helper?.Profile.UserId ?? 0),
        SupportCardIds = ByPlace(side => side.Helper?.Card ?? 0),
    };

    public ReplaySupportInfo DescribeReplayHelpers()
    {
        // Taking both arrays from DescribeHelpers keeps the places the same in the running battle
        // and in its replay.
        var helpers = DescribeHelpers();
        return new() { BattleId = Id, SupportUserIds = helpers.SupportUserIds, SupportCardIds = helpers.SupportCardIds };
    }

    /// <summary>
    /// GetPoint is left unset, because it differs by player while the rest is shared;
    /// BattleResults.Book fills it in for each. For the same reason team names are taken as they
    /// are, not in one reader's language.
    /// </summary>
    public ReplayInfo DescribeReplay(BattleOutcome outcome, DateTimeOffset end) => new()
    {
        BattleId = Id, MapId = MapId, BattleType = (int)Type, BattleRuleId = BattleRuleId, ModeRuleId = ModeRuleId, RivalArenaId = ArenaId,
        BattleResult = (byte)outcome.Result, HomeDeadTower = outcome.HomeDeadTower, VisitorDeadTower = outcome.VisitorDeadTower,
        EndDateTIme = end, BattleTime = outcome.Length,
        UserIds = ByPlace(side => side.UserId),
        LeagueIds = ByPlace(side => side.Profile.LeagueId),
        Levels = ByPlace(side => side.Profile.Level),
        Points = ByPlace(side => side.Profile.Point),
        Names = ByPlace(side => side.Profile.UserName ?? "", ""),
        IconIds = ByPlace(side => side.Profile.IconId),
        IconPaths = ByPlace(side => side.Profile.UploadIconUrl ?? "", ""),
        TitleIds = ByPlace(side => side.Profile.TitleId),
        TitleCounts = ByPlace(side => side.Profile.TitleCount),
        TeamIds = ByPlace(side => side.Profile.TeamId),
        TeamNames = ByPlace(side => side.Profile.TeamName ?? "", ""),
        TeamEmblemIds = ByPlace(side => side.Profile.TeamEmblemId),
        RankingOrders = ByPlace(side => side.Place),
        Decks = ByPlace(side => side.Deck, NoDeck),
        IsCpus = ByPlace(side => side.Computer is not null),
    };

    private static DeckData NoDeck => new() { Cards = [], Tower = new() };

    /// <summary>
    /// Asks only the two sides and puts nobody in second and fourth place: levels 5 and 8 become
    /// [5, 0, 8, 0]. Without a second argument, nobody is 0, false or null, so calls for names,
    /// decks and lists pass an empty value to keep null out of the arrays.
    /// </summary>
    private T[] ByPlace<T>(Func<Combatant, T> of, T nobody = default!) => [of(Home), nobody, of(Visitor), nobody];
}
