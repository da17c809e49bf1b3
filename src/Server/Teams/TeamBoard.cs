using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.UserTeam;

namespace Qel.Server;

/// <summary>The missions that a team has on a day, as one of its members finds them. Each can be taken by one person.</summary>
internal sealed class TeamBoard
{
    private const int PerPerson = 3;
    private const int Fewest = 9;

    private readonly Player _player;
    private readonly long _team;
    private readonly TeamOrders _own;
    private readonly Dictionary<int, (long UserId, TeamOrder Order)> _taken;
    private readonly int _places;

    public TeamBoard(Player player, TeamMember member)
    {
        (_player, _team, _own) = (player, member.TeamId, player.TeamOrders);
        var people = player.Server.Teams.MembersOf(_team).Where(each => each.IsPerson).ToArray();
        var orders =
            from person in people
            from order in OrdersOf(person.UserId).OfToday
            where order.TeamId == _team
            select (person.UserId, order);
        // Somebody who has left and come back may find his place taken by another one.
        _taken = orders.DistinctBy(each => each.order.Place).ToDictionary(each => each.order.Place);
        // The board may have been larger this morning, with people who have left.
        _places = Math.Max(Math.Max(Fewest, PerPerson * people.Length), _taken.Keys.DefaultIfEmpty().Max() + 1);
    }

    public IEnumerable<TeamMissionData> Open => All.Where(mission => mission.Status != (int)TeamMissionOrderStatus.Finish);

    public IEnumerable<TeamMissionData> Finished => All.Where(mission => mission.Status == (int)TeamMissionOrderStatus.Finish);

    private IEnumerable<TeamMissionData> All => Enumerable.Range(0, _places).Select(Describe);

    public TeamMissionData Describe(int place)
    {
        var (holder, order) = _taken.GetValueOrDefault(place);
        return order is null
            ? new() { Idx = place, TeamMissionID = MissionAt(place).Id, ClearPoint = MissionAt(place).ClearPoint }
            : Describe(order, holder);
    }

    /// <summary>Pays what the player has done, and counts it for the team. What he did for another one brings only him something.</summary>
    public (List<TeamMissionData> Missions, List<ItemModel> Rewards) Pay()
    {
        var done = _own.Done.ToArray();
        List<TeamMissionData> missions = [.. done.Select(order => Describe(order, _player.Profile.UserId))];
        foreach (var order in done)
            order.IsPaid = true;
        _own.Tidy();
        if (missions.Sum(mission => mission.ClearPoint) is not (> 0 and var crystals))
            return (missions, []);

        var server = _player.Server;
        foreach (var day in done.Where(order => order.TeamId == _team).GroupBy(order => Season.DayOf(order.Time)))
        {
            var points = day.Sum(order => Find(order.MissionId)?.ClearPoint ?? 0);
            server.Trophies.Add(new(server.MasterData, Season.StartOf(day.Key)), _player, _team, points); // its season may be over
        }
        var belongings = new Belongings(_player.Season, _player.User);
        return (missions, [.. belongings.Give(MstItemEnum.FREECRYSTAL, crystals, EnumAddType.TeamMissionReward)]);
    }

    /// <summary>The reason if it can't be.</summary>
    public AppResCode? Take(int place)
    {
        if (_taken.TryGetValue(place, out var taken))
            return taken.UserId == _player.Profile.UserId ? AppResCode.AlreadyOrderedByMyself : AppResCode.AlreadyOrderedByMember;
        if (!_own.CanTakeMore)
            return AppResCode.MissionOrderNumberLimit;

        _own.Take(_team, place, MissionAt(place).Id);
        _taken[place] = (_player.Profile.UserId, _own.OfToday.Last());
        return null;
    }

    /// <summary>What is done can't be given back.</summary>
    public AppResCode? GiveBack(int place)
    {
        if (!_taken.TryGetValue(place, out var taken) || taken.UserId != _player.Profile.UserId || taken.Order.IsDone)
            return AppResCode.NotMissionOrdered;

        _own.GiveBack(taken.Order);
        _taken.Remove(place);
        return null;
    }

    public bool Has(long place) => place >= 0 && place < _places;

    /// <summary>The player's own may have changed since they were stored.</summary>
    private TeamOrders OrdersOf(long userId) =>
        userId == _player.Profile.UserId ? _own : new(_player.Season, _player.Server.Players.Load(userId).State);

    /// <summary>Those of former days are nowhere on the board.</summary>
    private TeamMissionData Describe(TeamOrder order, long holder) => new()
    {
        Idx = _taken.TryGetValue(order.Place, out var taken) && taken.Order == order ? order.Place : -1 - order.Place,
        TeamMissionID = order.MissionId, ClearPoint = Find(order.MissionId)?.ClearPoint ?? 0,
        UserId = holder, MissionCnt = order.Count, MissionClearVal = order.Goal,
        Status = (int)(order.IsPaid ? TeamMissionOrderStatus.Finish
            : order.IsDone ? TeamMissionOrderStatus.Complete
            : TeamMissionOrderStatus.Ordering),
    };

    private MstTeamMissionRecord? Find(long id) => _player.Season.Rows<MstTeamMissionRecord>().FirstOrDefault(row => row.Id == id);

    /// <summary>Each day deals them anew, and every one comes before the first comes again.</summary>
    private MstTeamMissionRecord MissionAt(int place)
    {
        var all = _player.Season.Rows<MstTeamMissionRecord>().ToArray();
        var (round, index) = Math.DivRem(place, all.Length);
        new Random((int)(_team * 7919 + _player.Season.Day.Ticks / TimeSpan.TicksPerDay * 31 + round)).Shuffle(all);
        return all[index];
    }
}
