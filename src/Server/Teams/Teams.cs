using Microsoft.Data.Sqlite;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>All teams, and who is in which. Who looks at a player finds his team here.</summary>
internal sealed class Teams
{
    /// <summary>Lower ids are for the teams of computers. All fit into 31 bits, as some messages have no room for more.</summary>
    private const long FirstOfPeople = 1001;

    private const string Summary = "SELECT team.*, COUNT(*), SUM(member.points) FROM team JOIN member ON member.team = team.id";

    private readonly Store _store;

    public Teams(Store store)
    {
        _store = store;
        store.Run("""
            CREATE TABLE IF NOT EXISTS team (
                id INTEGER PRIMARY KEY, name TEXT NOT NULL, comment TEXT NOT NULL, message TEXT NOT NULL, emblem INTEGER NOT NULL,
                style INTEGER NOT NULL, region TEXT NOT NULL, least INTEGER NOT NULL, condition INTEGER NOT NULL, founded INTEGER NOT NULL)
            """);
        store.Run("""
            CREATE TABLE IF NOT EXISTS member (
                player INTEGER PRIMARY KEY, team INTEGER NOT NULL, post INTEGER NOT NULL, since INTEGER NOT NULL, points INTEGER NOT NULL)
            """);
        store.Run("CREATE INDEX IF NOT EXISTS member_team ON member (team)");
        store.Seal("team");
        store.Seal("member");
    }

    /// <summary>The strongest first.</summary>
    public Team[] All => _store.List(ReadTeam, $"{Summary} GROUP BY team.id ORDER BY SUM(member.points) DESC, team.id");

    /// <summary>Null also for a team that has broken up: nobody is left in it.</summary>
    public Team? Find(long id) => _store.Find(ReadTeam, $"{Summary} WHERE team.id = $0 GROUP BY team.id", id);

    /// <summary>The team of which a player is a member, if any.</summary>
    public TeamMember? FindMember(long userId) =>
        _store.Find(ReadMember, "SELECT player, team, post, since FROM member WHERE player = $0", userId);

    /// <summary>Those who are there longest first.</summary>
    public TeamMember[] MembersOf(long team) =>
        _store.List(ReadMember, "SELECT player, team, post, since FROM member WHERE team = $0 ORDER BY since, player", team);

    /// <summary>An id that no team has had before.</summary>
    public long NextId() => _store.Number("SELECT MAX($0, COALESCE(MAX(id) + 1, 0)) FROM team", FirstOfPeople);

    public void Save(Team team) => _store.Run(
        "REPLACE INTO team VALUES ($0, $1, $2, $3, $4, $5, $6, $7, $8, $9)",
        team.Id, team.Name, team.Comment, team.Message, team.Emblem, team.Style,
        team.Region, team.LeastPoints, (int)team.Condition, team.Founded.UtcTicks);

    public void Add(DisplayData player, long team, MstPostEnum post, DateTimeOffset time) => _store.Run(
        "REPLACE INTO member VALUES ($0, $1, $2, $3, $4)", player.UserId, team, (int)post, time.UtcTicks, player.Point);

    public void SetPost(long userId, MstPostEnum post) => _store.Run("UPDATE member SET post = $1 WHERE player = $0", userId, (int)post);

    public void Remove(long userId) => _store.Run("DELETE FROM member WHERE player = $0", userId);

    /// <summary>Writes into a profile which team the player is in.</summary>
    public void Describe(DisplayData profile, LanguageType language)
    {
        var member = FindMember(profile.UserId);
        var team = member is null ? null : Find(member.TeamId)?.In(language);
        (profile.TeamId, profile.TeamName, profile.TeamEmblemId) = (team?.Id ?? 0, team?.Name ?? "", team?.Emblem ?? 0);
        (profile.TeamPosition, profile.TeamCrntMember, profile.TeamMaxMember) =
            team is null ? (0, 0, 0) : ((int)member!.Post, team.Members, Team.MostMembers); // it is the member's
    }

    /// <summary>What a player has won or lost counts for the team.</summary>
    public void Follow(DisplayData profile) =>
        _store.Run("UPDATE member SET points = $1 WHERE player = $0 AND points != $1", profile.UserId, profile.Point);

    private static Team ReadTeam(SqliteDataReader row) => new()
    {
        Id = row.GetInt64(0), Name = row.GetString(1), Comment = row.GetString(2), Message = row.GetString(3), Emblem = row.GetInt64(4),
        Style = row.GetInt32(5), Region = row.GetString(6), LeastPoints = row.GetInt32(7), Condition = (JoinCondition)row.GetInt32(8),
        Founded = new(row.GetInt64(9), TimeSpan.Zero), Members = row.GetInt32(10), Power = row.GetInt64(11),
    };

    private static TeamMember ReadMember(SqliteDataReader row) =>
        new(row.GetInt64(0), row.GetInt64(1), (MstPostEnum)row.GetInt32(2), new DateTimeOffset(row.GetInt64(3), TimeSpan.Zero));
}
