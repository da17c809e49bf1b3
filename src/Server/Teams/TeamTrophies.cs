using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Server;

/// <summary>
/// The points that members bring their teams in each season,
/// the trophies that come of it, and who has had his reward for which.
/// </summary>
internal sealed class TeamTrophies
{
    private readonly Store _store;

    public TeamTrophies(Store store)
    {
        _store = store;
        _store.Run("""
            CREATE TABLE IF NOT EXISTS trophy_point (
                team INTEGER NOT NULL, season INTEGER NOT NULL, player INTEGER NOT NULL, points INTEGER NOT NULL,
                PRIMARY KEY (team, season, player)) WITHOUT ROWID
            """);
        _store.Run("""
            CREATE TABLE IF NOT EXISTS trophy (
                team INTEGER NOT NULL, season INTEGER NOT NULL, trophy INTEGER NOT NULL, won INTEGER NOT NULL,
                PRIMARY KEY (team, season, trophy)) WITHOUT ROWID
            """);
        _store.Run("""
            CREATE TABLE IF NOT EXISTS trophy_reward (
                player INTEGER NOT NULL, season INTEGER NOT NULL, trophy INTEGER NOT NULL, PRIMARY KEY (player, season, trophy)) WITHOUT ROWID
            """);
        foreach (var table in (string[])["trophy_point", "trophy", "trophy_reward"])
            _store.Seal(table);
    }

    /// <summary>Counts what a member has brought at a time. All hear of a trophy that is won by it.</summary>
    public void Add(Season time, Player player, long team, int points)
    {
        var server = player.Server;
        if (points < 1 || TrophySeason.At(time) is not { IsOn: true } season)
            return;

        _store.Run(
            "INSERT INTO trophy_point VALUES ($0, $1, $2, $3) ON CONFLICT (team, season, player) DO UPDATE SET points = points + excluded.points",
            team, season.Number, player.Profile.UserId, points);
        var total = PointsOf(team, season);
        var won = season.Trophies.Where(trophy => trophy.Point > total - points && trophy.Point <= total).ToArray();
        foreach (var trophy in won)
        {
            _store.Run("REPLACE INTO trophy VALUES ($0, $1, $2, $3)", team, season.Number, trophy.Id, server.Now.UtcTicks);
            var name = Mention.Of(NameOf(player.Season, trophy));
            var news = TeamMessage.Of(player.Profile, ChatMsgType.TrophyUp, Sentence.HasWonTrophy, name);
            server.Chat.Add(team, news.WithPicture(server.Teams.Find(team)!.Emblem), server.Now);
        }

        server.Company.Speak(team, won.Length > 0 ? Occasion.Trophy : Occasion.Mission);
    }

    /// <summary>How a team stands. A member sees the first trophy whose reward waits for him before any later one.</summary>
    public TrophyData Describe(Season time, long team, TeamMember? member = null)
    {
        if (TrophySeason.At(time) is not { } season)
            return new();

        var points = PointsOf(team, season);
        var due = member is null ? null : season.Trophies.FirstOrDefault(trophy => FindObstacle(season, trophy, member) is null);
        var shown = due ?? season.Trophies.LastOrDefault(trophy => trophy.Point <= points);
        return new()
        {
            TrohpyID = shown?.Id ?? 0, RankID = shown?.TrophyRankId ?? 0, Rarity = shown?.Rarity ?? 0, Rewardable = due is not null,
            DispPoint = points - (shown?.Point ?? 0),
            NextPoint = season.Trophies.FirstOrDefault(trophy => trophy.Point > points)?.Point ?? 0,
        };
    }

    /// <summary>All that a team has ever won, the latest first.</summary>
    public List<TrophyHistoryData> ListOf(Season season, long team) =>
    [
        .. from won in _store.List(
            row => new Won(row.GetInt64(0), row.GetInt64(1)),
            "SELECT trophy, won FROM trophy WHERE team = $0 ORDER BY won DESC, trophy DESC", team)
           join trophy in season.Rows<MstTrophyRecord>() on won.Trophy equals trophy.Id
           select new TrophyHistoryData
           {
               TrophyId = trophy.Id, RankId = trophy.TrophyRankId, Rarity = trophy.Rarity,
               AchievedTime = new(won.Ticks, TimeSpan.Zero),
           },
    ];

    /// <summary>What each member has brought in this season, the most first. Who have brought the same share a place.</summary>
    public RecordOrder[] RankMembers(Season time, long team, DisplayData[] members)
    {
        var season = TrophySeason.At(time)?.Number ?? 0;
        var brought = members.Select(member => (member.UserId, Points: PointsOf(member.UserId)))
            .OrderByDescending(entry => entry.Points).ToArray();
        return [.. brought.Select(entry => new RecordOrder
        {
            Order = Array.FindIndex(brought, other => other.Points == entry.Points) + 1,
            UserId = entry.UserId, Score = entry.Points,
        })];

        long PointsOf(long userId) => _store.Number(
            "SELECT COALESCE(SUM(points), 0) FROM trophy_point WHERE team = $0 AND season = $1 AND player = $2",
            team, season, userId);
    }

    /// <summary>Gives a member his reward for a trophy, or says why he can't have it.</summary>
    public AppResCode? Pay(Player player, TeamMember member, long trophyId, out List<ItemModel> rewards)
    {
        rewards = [];
        if (TrophySeason.At(player.Season) is not { } season || season.Trophies.FirstOrDefault(row => row.Id == trophyId) is not { } trophy)
            return AppResCode.TrophyOutOfPeriod;
        if (FindObstacle(season, trophy, member) is { } obstacle)
            return obstacle;

        _store.Run("INSERT INTO trophy_reward VALUES ($0, $1, $2)", member.UserId, season.Number, trophy.Id);
        var reward = player.Season.Rows<MstTrophyRewardRecord>().First(row => row.Id == trophy.RewardId);
        rewards = new PackOpening(player).Give((MstItemTypeEnum)reward.ItemType, reward.ItemId, reward.ItemCount, EnumAddType.TrophyReward);
        return null;
    }

    /// <summary>With its grade, as its reward has it.</summary>
    private static string NameOf(Season time, MstTrophyRecord trophy)
    {
        var reward = time.Rows<MstTrophyRewardRecord>().First(row => row.Id == trophy.RewardId);
        return time.Rows<MstCardpackRecord>().First(row => row.Id == reward.ItemId)._name ?? "";
    }

    /// <summary>
    /// Who has joined while a season was on has a part from the next one on,
    /// and nobody is paid for the same in two teams.
    /// </summary>
    private AppResCode? FindObstacle(TrophySeason season, MstTrophyRecord trophy, TeamMember member)
    {
        if (trophy.Point > PointsOf(member.TeamId, season))
            return AppResCode.UnrewardableTrophy;
        var founded = _store.Number("SELECT founded FROM team WHERE id = $0", member.TeamId);
        if (member.Since > season.Start && member.Since.UtcTicks > founded)
            return AppResCode.RestrictedAfterTeamChange;

        var paid = _store.Number(
            "SELECT COUNT(*) FROM trophy_reward WHERE player = $0 AND season = $1 AND trophy = $2",
            member.UserId, season.Number, trophy.Id);
        return paid > 0 ? AppResCode.AlreadyRewardedTrophy : null;
    }

    private int PointsOf(long team, TrophySeason season) =>
        (int)_store.Number("SELECT COALESCE(SUM(points), 0) FROM trophy_point WHERE team = $0 AND season = $1", team, season.Number);

    private sealed record Won(long Trophy, long Ticks);
}
