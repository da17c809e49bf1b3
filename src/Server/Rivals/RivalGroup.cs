/*
 * Puts members into groups within an arena and works out the table of a group. Join only sets the
 * member's fields, and counts come from the store, so the caller has to save him before the next
 * one joins. Describe puts people with their saved scores beside computers, whose scores aren't
 * stored but calculated again from fixed seeds up to the present time. Only then are places given,
 * as they depend on all members.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Eight who want to be first. Where people are missing there are computers, whose scores grow as the days pass.</summary>
internal sealed class RivalGroup(GameServer server, long season, long arena, long group)
{
    /// <summary>
    /// Arena 1 is the highest: League gives (4 - 1) * 4 + 3 = 15 there, and 3 in arena 4.
    /// </summary>
    private const int ArenaCount = 4;
    private const int LeaguesOfArena = 4;
    /// <summary>
    /// Keeps the group numbers of the arenas apart: those of arena 2 begin at 200,000. The season
    /// isn't part of the number, so both are needed to find a group.
    /// </summary>
    private const int GroupsOfArena = 100_000;

    /// <summary>Finds a place in an arena, behind those who are there.</summary>
    public static void Join(GameServer server, RivalMember member, long arena)
    {
        // The search begins at the arena's first group each time, so a new one is opened only when
        // those before it are full.
        var group = arena * GroupsOfArena;
        while (server.Rivals.Count(member.SeasonId, group) >= RivalRules.GroupSize)
            group++;
        member.ArenaId = arena;
        member.GroupId = group;
        member.Joined = server.Rivals.Count(member.SeasonId, group);
    }

    /// <summary>Who comes last leaves first when another person does.</summary>
    public MstTrainingComRecord[] Computers =>
        [.. server.Computers.Company(League).Take(RivalRules.GroupSize - server.Rivals.Count(season, group))];

    /// <summary>One in the middle of those from which players come here.</summary>
    public long League => (ArenaCount - arena) * LeaguesOfArena + LeaguesOfArena - 1;

    /// <summary>All members. Nobody has a place before his first battle.</summary>
    public RivalLeagueGroupUserData[] Describe(LanguageType language)
    {
        var now = server.Now.UtcDateTime;
        var end = RivalCalendar.CloseOf(season, RivalRules.BattleDays);
        // Once the battles are over, the league season in which they ended counts, so the places
        // don't shift when somebody looks, or is paid, in a later one.
        var leagueSeason = SeasonCalendar.NumberAt(end < now ? end : now);
        var league = server.Rankings.List(leagueSeason, server.Computers, language)
            .ToDictionary(entry => entry.UserId, entry => entry.Score);
        var members = server.Rivals.List(season, group)
            .Select(member => Describe(server.ProfileOf(member.UserId, language), member.Score, HasFought(member)))
            .Concat(Computers.Select(computer =>
            {
                var profile = server.Computers.Find(ComputerPlayers.IdOf(computer), language)!; // computers have one
                var (score, hasFought) = ScoreOf(profile.UserId, now);
                return Describe(profile, score, hasFought);
            })).ToArray();
        foreach (var member in members)
        {
            // Until here Order only says whether somebody has fought, 1 or 0. It can be replaced
            // in place, as whoever has fought stays above 0. Equal scores share a place: 500, 300,
            // 300 and 100 give 1, 2, 2 and 4.
            member.Order = member.Order == 0 ? 0 : 1 + members.Count(other => other.Order > 0 && other.Score > member.Score);
            member.MastersOrder = member.MastersScore == 0 ? 0 : 1 + members.Count(other => other.MastersScore > member.MastersScore);
        }
        return members;

        static bool HasFought(RivalMember member) =>
            member.Days?.Exists(day => day.SumScoreDetail is [_, ..] || day.HighScore > 0) == true;

        RivalLeagueGroupUserData Describe(DisplayData profile, long score, bool hasFought) => new()
        {
            UserId = profile.UserId, Order = hasFought ? 1 : 0, Score = score,
            MastersScore = league.GetValueOrDefault(profile.UserId), DisplayCache = Records.PackPlain(profile),
        };
    }

    /// <summary>A computer fights three times a day, always with the same luck.</summary>
    private (long Score, bool HasFought) ScoreOf(long computer, DateTime now)
    {
        var rule = server.MasterData.Rows<MstRivalScoreRuleRecord>()[0];
        var (score, hasFought) = (0L, false);
        for (var day = 1; day <= RivalRules.BattleDays; day++)
        {
            // The seed depends on season, group, computer and day alone, so each call repeats the
            // same battles, and a score only grows as time passes.
            var dice = new Random((int)((season * 31 + group) * 31 + computer) * 31 + day);
            var open = RivalCalendar.OpenOf(season, day);
            var hours = (RivalCalendar.CloseOf(season, day) - RivalCalendar.OpenOf(season, day)).TotalHours;
            for (var battle = 0; battle < RivalRules.BattlesOfDay; battle++)
            {
                // All three numbers are drawn before the time is checked, as a skipped draw would
                // change the battles after it. The time lies between the day's opening and its
                // close: 0.5 means halfway.
                var (time, luck, quickness) = (open.AddHours(hours * dice.NextDouble()), dice.Next(10), dice.Next(1, 4));
                if (time > now)
                    continue;
                hasFought = true;
                // Of ten equally likely values four are wins with the first tower, one is a win
                // without it, one a draw, one a loss with the tower and three are plain losses.
                // Wins get 100 to 300 more for quickness.
                score += luck switch
                {
                    < 4 => rule.Win + rule.FirstTower + 100 * quickness,
                    < 5 => rule.Win + 100 * quickness,
                    < 6 => rule.Draw,
                    < 7 => rule.Lose + rule.FirstTower,
                    _ => rule.Lose,
                };
            }
        }
        return (score, hasFought);
    }
}
