using Qel.Client.App;
using Qel.Engine;
using Qel.Simulation;

namespace Qel.Game;

/// <summary>
/// What a player notes of a battle over the server. The first line must be that of the opponent and of the server too.
/// </summary>
internal sealed class OnlineNotes
{
    /// <summary>The server dates an order so many cycles ahead of its own clock at most.</summary>
    private const int Lead = 3;

    private readonly List<double> _waits = [];
    private ServerOrder? _first;
    private double? _placed;
    private int _seen;
    private int _ahead;

    private static BattleLogicManager Logic => BattleLogicManager.Instance;

    private static ServerMediatorBase Mediator => ServerMediator.Current;

    public void Watch()
    {
        WatchOrders();
        WatchCards();
    }

    /// <summary>New ones tell how far this client can be ahead of the server.</summary>
    private void WatchOrders()
    {
        var orders = Mediator.OrderList;
        // A new connection brings the old ones again.
        if (orders.Count > 0 && orders[0] != _first)
            (_first, _seen) = (orders[0], orders.Count);
        for (; _seen < orders.Count; _seen++)
            _ahead = Math.Max(_ahead, Logic.TotalCounter - orders[_seen].TotalCount + Lead);
    }

    /// <summary>A card holds its MP from the touch until the simulation has taken it.</summary>
    private void WatchCards()
    {
        var isUnderWay = PlayerManager.Instance.GetUseMp(GameManager.Instance.MyPlayerType) > 0;
        if (isUnderWay)
            _placed ??= Time.RealNow;
        else if (_placed is { } start)
            _waits.Add(Time.RealNow - start);
        _placed = isUnderWay ? _placed : null;
    }

    /// <summary>After the result has come.</summary>
    public override string ToString()
    {
        var book = GameManager.Instance.BattleBookKeepData;
        var result = Mediator.GetLeagueResultData() is null
            ? "no result"
            : $"{Mediator.GetBattleResult()} {Mediator.GetHomeDeadTower()}:{Mediator.GetVisitorDeadTower()}";
        return $"""
            battle {Mediator.GetBattleId()}:{RunAnew()}
            {Mediator.GetPlayerType()} hears {result}; at most {_ahead} ahead, {book.RedoCount} re-runs, {book.RedoJumpCount} jumps, {_waits.Order().ElementAtOrDefault(_waits.Count / 2):0.00} s for a card
            """;
    }

    /// <summary>The battle as its orders make it. It must have come to the same state with all its late orders.</summary>
    private static Course RunAnew()
    {
        var (end, state, course) = (Logic.TotalCounter, StateHash.Of(Logic.WorkPtr), new Course());
        Logic.ReCalcLogic(0);
        while (Logic.TotalCounter < end)
        {
            Logic.CalcLogicCount(Logic.TotalCounter + 1);
            course.Note(Logic.WorkPtr, Logic.TotalCounter);
        }

        if (StateHash.Of(Logic.WorkPtr) != state)
            Log.Error($"Battle {Mediator.GetBattleId()} takes another course when it is run anew.");
        return course;
    }
}
