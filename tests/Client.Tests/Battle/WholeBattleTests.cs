/*
 * Plays whole battles and compares what the views showed with what the simulation says. The first
 * test fills Diary through the views, then replays the same battle without frames and counts
 * births, strikes and deaths from the raw unit states. The second computes a battle with an order
 * known from the start, rewinds, plays it again with the order arriving late, and expects the same
 * state. Both rely on the logic giving the same result whenever it is calculated anew from count
 * 0.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Shared.Master;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

public class WholeBattleTests : BattleWorld
{
    /// <summary>Cycles after the end in which the last dead are cleared away.</summary>
    private const int Aftermath = 20;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Each_unit_appears_once_strikes_as_often_as_it_struck_and_dies_once(int seed)
    {
        Begin(seed);
        RunToTheEnd();

        Assert.NotEmpty(ServerMediator.Current.OrderList);
        // Orders of the last 20 counts are left out, as the battle may have ended before their
        // turn.
        Assert.All(ServerMediator.Current.OrderList.Where(order => order.TotalCount < Logic.TotalCounter - Aftermath),
            order => Assert.Equal(ServerOrder.OrderState.Success, order.State));
        Assert.NotEmpty(PlayerManager.Instance.GetUseCards(PlayerType.PType_Home01));
        Assert.InRange(Diary.Values.Sum(unit => unit.Strikes), 100, int.MaxValue);
        // Both sides are sorted by unit number because dictionaries promise no order. Life is a
        // record, so entries are compared by their counts.
        Assert.Equal(WhatHappened().OrderBy(unit => unit.Key), Diary.OrderBy(unit => unit.Key));
    }

    [Fact]
    public void An_order_that_comes_late_gives_the_battle_that_it_would_have_given_in_time()
    {
        const int due = 200;
        Begin();
        ServerMediator.Current.RecvServerOrder(Order());
        Logic.CalcLogicCount(260);
        var wanted = StateHash.Of(Logic.WorkPtr);

        // Goes back to the start and drops the order, so that the second run knows nothing of it
        // until count 250.
        Logic.ReCalcLogic(0);
        ServerMediator.Current.ClearOrderList();
        Game.VsState = VS_STATE.Vs_Pvp;
        while (Logic.TotalCounter < 250)
            Frame();
        var before = Game.UnitList.ToDictionary(unit => unit.UnitNo);
        ServerMediator.Current.RecvServerOrder(Order());
        while (Logic.TotalCounter < 260)
        {
            // Places are taken before each frame and compared after it. Units that were there both
            // times may move 0.3 at most, so the rewind must not make them jump.
            var places = Places();
            Assert.NotEmpty(places);
            Frame();
            Assert.All(Places().Where(unit => places.ContainsKey(unit.Key)),
                unit => Assert.InRange(Vector3.Distance(places[unit.Key], unit.Value), 0, 0.3f));
        }

        // One rewind of 50 counts: the order was due at 200 and came at 250.
        Assert.Equal((1, 250 - due), Logic.Rewinds);
        Assert.Equal(wanted, StateHash.Of(Logic.WorkPtr));
        Assert.Equal([MstCardEnum.KNIGHTWHITE], PlayerManager.Instance.GetUseCards(PlayerType.PType_Home01));
        Assert.Single(Game.UnitList, unit => unit.CardId == MstCardEnum.KNIGHTWHITE);
        // Units from before the rewind must keep their view objects; being removed and built again
        // would fail here.
        Assert.All(Game.UnitList.Where(unit => before.ContainsKey(unit.UnitNo)), unit => Assert.Same(before[unit.UnitNo], unit));

        // The new unit changes what happens in its lane.
        static Dictionary<UnitBase, Vector3> Places() =>
            Game.UnitList.Select(unit => (unit, unit.Transform.Position)).Where(unit => MathF.Abs(unit.Position.X) > 4).ToDictionary();

        // Makes a new order on each call, so that the state reached by the first one isn't carried
        // into the second run.
        static ServerOrderUnitSpawnLocal Order() => new(0, due, due)
        {
            Playertype = PlayerType.PType_Home01, RegistId = 1000, CardId = MstCardEnum.KNIGHTWHITE, X = 12, Z = 4,
        };
    }

    private void RunToTheEnd()
    {
        for (var cycles = 0; !Logic.IsEnd;)
        {
            // Stops a battle that never ends instead of looping forever.
            Assert.InRange(cycles, 0, 3000);
            if (Frame() && ++cycles % 30 == 0)
                PlayCard(4 + cycles / 30 % 3 * 8, 4);
        }

        for (var end = Logic.TotalCounter + Aftermath; Logic.TotalCounter < end;)
            Frame();
        Game.CheckSceneObjectEndUpdate();
        Game.UpdateObject();
    }

    /// <summary>Runs the battle anew without views and notes what the simulation says of each unit.</summary>
    private Dictionary<int, Life> WhatHappened()
    {
        var lives = new Dictionary<int, Life>();
        var states = new Dictionary<int, UnitState>();
        // The end is read before the rewind, because the counter starts again from there.
        var end = Logic.TotalCounter;
        Logic.ReCalcLogic(0);
        while (Logic.TotalCounter < end)
        {
            Logic.CalcLogicCount(Logic.TotalCounter + 1);
            for (var team = 0; team < 2; team++)
            {
                // By reference, so the work of each unit isn't copied. Slots without a number or
                // not enabled hold nobody and are passed over.
                foreach (ref var unit in Logic.Work.team[team].players[0].unitBases[..])
                {
                    if (unit.unitNo > 0 && unit.enable)
                        Note(lives.Of(unit.unitNo), unit);
                }
            }
        }

        return lives;

        // Counts only changes of state: attack, attack, walk, attack makes two strikes. Births is
        // set, not raised, so a unit whose view appeared twice has 2 in Diary against 1 here and
        // fails the comparison.
        void Note(Life life, in UnitBaseWork unit)
        {
            life.Births = 1;
            var before = states.GetValueOrDefault(unit.unitNo);
            states[unit.unitNo] = unit.state;
            if (unit.state == before)
                return;

            if (unit.state == UnitState.UnitState_Attack)
                life.Strikes++;
            else if (unit.state == UnitState.UnitState_Dead)
                life.Deaths++;
        }
    }
}
