using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>
/// The first login after a season closes it for the player: there are rewards, and the points begin anew.
/// If the clock was only wrong, the season goes on as it was.
/// </summary>
internal static class SeasonEnd
{
    /// <summary>A clock may be wrong by several seasons, and the player come in each.</summary>
    private const int Remembered = 12;

    /// <summary>The player's season is over, and he hasn't logged in since.</summary>
    public static bool IsDue(Season season, PlayerState state) => state.SeasonId > 0 && season.Current?.Id > state.SeasonId;

    /// <summary>Null if the player's season still runs, or none does.</summary>
    /// <param name="server">Knows all players, whose points decide on the place.</param>
    /// <param name="season">That of now.</param>
    /// <param name="user">Gets the rewards.</param>
    /// <param name="state">Keeps the season.</param>
    /// <param name="rewards">What the player gets.</param>
    public static MastersRewardDisplayData? Close(
        GameServer server, Season season, UserData user, PlayerState state, out List<ItemModel> rewards)
    {
        rewards = [];
        var profile = user.DisplayData!;
        if (season.Current is not { } current || current.Id <= state.SeasonId)
        {
            if (season.Current?.Id < state.SeasonId && FindClosed(state, season.Current.Id) is { } former)
            {
                Remember(state, Describe(profile, state)); // perhaps the clock is wrong now, and was right before
                Reopen(season, profile, state, former);
            }

            return null;
        }

        var ended = state.SeasonId;
        if (ended == 0)
        {
            state.SeasonId = current.Id;
            return null;
        }

        var closed = Describe(profile, state);
        var place = server.Rankings.PlaceOf(profile.UserId, ended, server.Computers);
        ended = Math.Max(ended, season.Rows<MstLeagueSeasonBaseRecord>().Min(row => row.Id)); // after a long time away
        var result = Judge(ended, profile, state, place);
        var opening = new PackOpening(season, user, state, new(season, user, state));
        rewards = Pay(opening, closed, [.. OfLeague(season, profile, ended), .. OfPlace(season, ended, place)]);
        Remember(state, closed);
        StartAnew(season, profile);
        state.SeasonId = current.Id;
        if (FindClosed(state, current.Id) is { } again)
            Reopen(season, profile, state, again);
        return result;
    }

    /// <summary>
    /// A wrong clock may have closed the season before, perhaps when the player had hardly begun it.
    /// Then it brings only what is more than he got at that time.
    /// </summary>
    private static List<ItemModel> Pay(PackOpening opening, ClosedSeason closed, ItemModel[] due)
    {
        if (closed.Paid is not { } paid)
            return []; // nobody knows how much it was

        var rewards = new List<ItemModel>();
        foreach (var reward in due)
        {
            reward.ItemCount -= paid
                .Where(part => (part.ItemType, part.ItemId, part.Tag) == (reward.ItemType, reward.ItemId, reward.Tag))
                .Sum(part => part.ItemCount);
            if (reward.ItemCount <= 0)
                continue;

            paid.Add(reward);
            rewards.AddRange(reward.ItemType == MstItemTypeEnum.AUTOCARDPACK
                ? opening.Open(reward.ItemId, reward.Tag)
                : opening.Give(reward.ItemType, reward.ItemId, (int)reward.ItemCount, reward.Tag));
        }

        return rewards;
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

    private static IEnumerable<ItemModel> OfLeague(Season season, DisplayData profile, long ended) =>
        from reward in season.Rows<MstLeagueSeasonRewardRecord>()
        where reward.Id == ended && reward.LeagueId == profile.LeagueId
        select Due(reward.Type, reward.ItemId, reward.Val, EnumAddType.SeasonReward, EnumAddType.SeasonRewardCardPack);

    private static IEnumerable<ItemModel> OfPlace(Season season, long ended, long place)
    {
        var band = season.Rows<MstLeagueRankingRecord>()
            .FirstOrDefault(row => row.SeasonId == ended && row.OrderFrom <= place && place <= row.OrderTo)?.Id;
        return from reward in season.Rows<MstLeagueRankingRewardRecord>()
               where reward.Id == band
               select Due(
                   reward.Type, reward.ItemId, reward.Val, EnumAddType.RankingReward, EnumAddType.RankingRewardCardPack);
    }

    /// <summary>Clients show what was in a pack apart from the rest.</summary>
    private static ItemModel Due(int type, long id, int count, EnumAddType reason, EnumAddType reasonOfPack) => new()
    {
        ItemType = (MstItemTypeEnum)type, ItemId = (int)id, ItemCount = count,
        Tag = type == (int)MstItemTypeEnum.AUTOCARDPACK ? reasonOfPack : reason,
    };

    /// <summary>How the player stands in his season.</summary>
    private static ClosedSeason Describe(DisplayData profile, PlayerState state) => new()
    {
        Id = state.SeasonId, Points = profile.Point, Wins = profile.LeagueRankingDispWinCnt,
        Paid = FindClosed(state, state.SeasonId) is { } before ? before.Paid : [],
    };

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

/// <summary>How a player stood when a season was closed for him, or the clock went back to the one before.</summary>
[Record]
internal sealed partial class ClosedSeason
{
    public long Id { get; set; }

    public long Points { get; set; }

    public int Wins { get; set; }

    /// <summary>All that it has brought him so far. Null for seasons that were closed before this was kept.</summary>
    public List<ItemModel>? Paid { get; set; }
}
