using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Puts players further ahead when they enter, once for each run, so that what happens there can be seen.</summary>
internal sealed class HeadStart(ServerOptions options, Rankings rankings)
{
    private const int TimesBefore = 5;
    private const int CardsWithNicePlays = 4;

    private static readonly (MstItemTypeEnum Type, long Id, int Count)[] _presents =
    [
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 500), (MstItemTypeEnum.ITEM, (long)MstItemEnum.OPENTICKET, 20),
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.TOWERSTONE, 10), (MstItemTypeEnum.CARD, (long)MstCardEnum.MOUSETEAM, 5),
    ];

    private readonly HashSet<long> _done = [];

    public void Give(Season season, UserData user, PlayerState state)
    {
        var profile = user.DisplayData!;
        if (!_done.Add(profile.UserId))
            return;

        if ((options.StartPoints ?? season.Find(options.StartLeague ?? 0)?.PtFrom) is { } points)
        {
            (profile.Point, profile.MaxPoint) = (points, points);
            profile.LeagueId = profile.MaxLeagueId = season.LeagueOf(points)?.LeagueId ?? profile.LeagueId;
        }

        if (options.StartPacks.Count > 0)
        {
            new PackSlots(season, user).Fill(options.StartPacks);
            state.ThreeWins = ThreeWins.Needed;
        }

        SendPresents(new Presents(season, user, state));
        if (options.SheetDay is { } day)
            StartMissions(season, user, state, day);

        if (options.EndsSeason && season.Former is { } former)
        {
            (state.SeasonId, state.ClosedSeason) = (former.Id, null);
            rankings.Save(former.Id, profile, user.Deckes![0]);
        }
    }

    private void SendPresents(Presents presents)
    {
        for (var i = 0; i < options.StartPresents; i++)
        {
            var (type, id, count) = _presents[i % _presents.Length];
            presents.Add(type, id, count, MstMessageEnum.PresentBoxMessage02);
        }
    }

    /// <summary>Some goals are reached by then, others aren't.</summary>
    private static void StartMissions(Season season, UserData user, PlayerState state, int day)
    {
        (state.Missions, state.NicePlays, state.SheetStart) = ([], [], season.Day.AddDays(1 - day).Ticks);
        var (missions, nicePlays) = (new Missions(season, user, state), new NicePlayGoals(season, user, state));
        foreach (var type in Enum.GetValues<MstMissionClearTypeEnum>())
            missions.Count(type, TimesBefore);
        foreach (var card in user.Deckes![0].Cards![..CardsWithNicePlays])
            nicePlays.Count(card.CardId, 1, times: 1);
    }
}
