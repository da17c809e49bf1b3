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

    private ServerOrder? _first;
    private int _seen;
    private int _ahead;

    private static BattleLogicManager Logic => BattleLogicManager.Instance;

    private static ServerMediatorBase Mediator => ServerMediator.Current;

    /// <summary>Each frame: new orders tell how far this client can be ahead of the server.</summary>
    public void Watch()
    {
        var orders = Mediator.OrderList;
        // A new connection brings the old ones again.
        if (orders.Count > 0 && orders[0] != _first)
            (_first, _seen) = (orders[0], orders.Count);
        for (; _seen < orders.Count; _seen++)
            _ahead = Math.Max(_ahead, Logic.TotalCounter - orders[_seen].TotalCount + Lead);
    }

    /// <summary>After the result has come.</summary>
    public override string ToString()
    {
        var book = GameManager.Instance.BattleBookKeepData;
        var result = Mediator.GetLeagueResultData() is null ? "no result" : $"{Mediator.GetBattleResult()} {Mediator.GetHomeDeadTower()}:{Mediator.GetVisitorDeadTower()}";
        return $"""
            battle {Mediator.GetBattleId()}:{RunAnew()}
            {Mediator.GetPlayerType()} hears {result}; at most {_ahead} ahead, {book.RedoCount} re-runs, {book.RedoJumpCount} jumps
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
