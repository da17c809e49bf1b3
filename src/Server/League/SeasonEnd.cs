using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>
/// The first login after a season closes it for the player: there are rewards, and the points begin anew. If the clock was
/// only wrong, the season goes on as it was.
/// </summary>
internal static class SeasonEnd
{
    /// <summary>A clock may be wrong by several seasons, and the player come in each.</summary>
    private const int Remembered = 12;

    /// <summary>Null if the player's season still runs, or none does.</summary>
    /// <param name="server">Knows all players, whose points decide on the place.</param>
    /// <param name="season">That of now.</param>
    /// <param name="user">Gets the rewards.</param>
    /// <param name="state">Keeps the season.</param>
    /// <param name="rewards">What the player gets.</param>
    public static MastersRewardDisplayData? Close(GameServer server, Season season, UserData user, PlayerState state, out List<ItemModel> rewards)
    {
        rewards = [];
        var profile = user.DisplayData!;
        if (season.Current is not { } current || current.Id <= state.SeasonId)
        {
            if (season.Current?.Id < state.SeasonId && FindClosed(state, season.Current.Id) is { } closed)
                Reopen(season, profile, state, closed);
            return null;
        }

        var ended = state.SeasonId;
        state.SeasonId = current.Id;
        if (ended == 0)
            return null;

        var isPaid = FindClosed(state, ended) is not null;
        Remember(state, new() { Id = ended, Points = profile.Point, Wins = profile.LeagueRankingDispWinCnt });
        var place = server.Rankings.PlaceOf(profile.UserId, ended, server.Computers);
        ended = Math.Max(ended, season.Rows<MstLeagueSeasonBaseRecord>().Min(row => row.Id)); // after a long time away
        var result = Judge(ended, profile, state, place);
        rewards = isPaid ? [] : [.. OfLeague(season, user, ended), .. OfPlace(season, user, ended, result.RankingData!.LastOrder)]; // made just now
        StartAnew(season, profile);
        return result;
    }

    /// <summary>Keeps the player's best. There is no place for whoever hasn't battled.</summary>
    private static MastersRewardDisplayData Judge(long ended, DisplayData profile, PlayerState state, long place)
    {
        var isBestPlace = place > 0 && (state.BestSeasonPlace == 0 || place < state.BestSeasonPlace);
        var isBestPoint = profile.Point > state.BestSeasonPoint;
        state.BestSeasonPlace = isBestPlace ? place : state.BestSeasonPlace;
        state.BestSeasonPoint = Math.Max(profile.Point, state.BestSeasonPoint);
        return new()
        {
            SeasonId = ended,
            RankingData = new() { LastOrder = place, IsHighScore = isBestPlace },
            SeasonData = new() { LastLeagueId = profile.LeagueId, LastLeaguePoint = profile.Point, IsHighScore = isBestPoint },
        };
    }

    private static IEnumerable<ItemModel> OfLeague(Season season, UserData user, long ended) =>
        from reward in season.Rows<MstLeagueSeasonRewardRecord>()
        where reward.Id == ended && reward.LeagueId == user.DisplayData!.LeagueId && reward.Type == (int)MstItemTypeEnum.ITEM
        select Items.Give(user, (MstItemEnum)reward.ItemId, reward.Val, EnumAddType.SeasonReward);

    private static IEnumerable<ItemModel> OfPlace(Season season, UserData user, long ended, long place)
    {
        var band = season.Rows<MstLeagueRankingRecord>().FirstOrDefault(row => row.SeasonId == ended && row.OrderFrom <= place && place <= row.OrderTo)?.Id;
        return from reward in season.Rows<MstLeagueRankingRewardRecord>()
               where reward.Id == band
               from given in new Belongings(season, user).Give((MstItemTypeEnum)reward.Type, reward.ItemId, reward.Val, EnumAddType.RankingReward)
               select given;
    }

    private static ClosedSeason? FindClosed(PlayerState state, long season) => state.ClosedSeasons?.Find(closed => closed.Id == season);

    private static void Remember(PlayerState state, ClosedSeason season)
    {
        var closed = state.ClosedSeasons ??= [];
        closed.RemoveAll(former => former.Id == season.Id);
        closed.Add(season);
        if (closed.Count > Remembered)
            closed.RemoveAt(0);
    }

    private static void Reopen(Season season, DisplayData profile, PlayerState state, ClosedSeason closed)
    {
        state.SeasonId = closed.Id;
        profile.LeagueRankingDispWinCnt = closed.Wins;
        profile.Point = Math.Max(profile.Point, closed.Points);
        profile.LeagueId = season.LeagueOf(profile.Point)?.LeagueId ?? profile.LeagueId;
    }

    private static void StartAnew(Season season, DisplayData profile)
    {
        profile.LeagueRankingDispWinCnt = 0;
        profile.Point = Math.Min(profile.Point, season.Find(profile.LeagueId)?.PtReset ?? 0);
        profile.LeagueId = season.LeagueOf(profile.Point)?.LeagueId ?? profile.LeagueId;
    }
}

/// <summary>How a player stood when a season was closed for him.</summary>
[Record]
internal sealed partial class ClosedSeason
{
    public long Id { get; set; }

    public long Points { get; set; }

    public int Wins { get; set; }
}
