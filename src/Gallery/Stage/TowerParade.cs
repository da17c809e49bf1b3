/*
 * Keeps twelve towers in two facing rows and plays the battle logic for them. Add creates the work
 * data and view for a place, and Live lowers its hit points on each logic step and derives every
 * other state from them. Hit points thus serve as the clock: 60 are lost per second, and once they
 * are far enough below zero, Add puts the next tower in the same place.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>Towers on both sides shoot, call minions, take hits and fall. Then the next ones of the master data follow.</summary>
internal sealed class TowerParade : Component
{
    private const int Columns = 6;
    private const float Width = 3.9f;
    private const float MinionInterval = 6;
    private const float Hp = 600;

    /// <summary>Seconds between two falls.</summary>
    private const float Breath = 1.6f;

    private readonly (MinionBaseWork Work, TowerBase View)[] _towers = new (MinionBaseWork, TowerBase)[2 * Columns];
    private int _count;
    private double _next;

    private static float Cycle => BattleLogicManager.Instance.UpdateSpeed;

    protected override void OnStart()
    {
        BattleViews.HidePanels();
        // Each place starts with 1.6 seconds more to live than the one before: place 0 has 600 hit
        // points, place 1 has 696. That is what spreads out the falls.
        for (var i = 0; i < _towers.Length; i++)
            Add(i, i * Breath);
    }

    protected override void OnUpdate()
    {
        if (Time.Now >= _next)
        {
            _next = Time.Now + Cycle;
            for (var i = 0; i < _towers.Length; i++)
                Live(i);
        }

        GameManager.Instance.UpdateObject();
    }

    private void Add(int place, float rest)
    {
        var all = MasterdataManager.All<MstTowerRecord>();
        var id = (MstTowerEnum)all[_count % all.Count].Id;
        // Places 0 to 5 form the visitors' row at z = 3.6, places 6 to 11 the home row at z =
        // -3.9; x runs from -9.75 to 9.75.
        var (x, z) = ((place % Columns - (Columns - 1) / 2f) * Width, place < Columns ? 3.6f : -3.9f);
        var team = z < 0 ? TeamType.TType_Home : TeamType.TType_Visitor;
        // The initialisers run in order, so laneID and tgtPos already see the raised _count: the
        // first tower gets uniqueID 1 and lane 1, and aims at x + 1 on the middle line.
        var work = new MinionBaseWork
        {
            enable = true, teamType = team, towerID = (ushort)id, uniqueID = ++_count, hp = Hp + 60 * rest, laneID = (byte)(_count % 3),
            pos = new() { x = x, z = z }, tgtPos = new() { x = x + 2 - _count % 5 }, tgtNo = 1,
            towerParam = new() { hpMax = Hp + 60 * rest, minionInterval = MinionInterval },
        };
        var tower = UnitCreateManager.TowerInstantiate(team, id)!; // each has a model
        var view = UnitCreateManager.TowerSetUpBattle(tower, team, isSpTower: false);
        view.Init(work);
        GameManager.Instance.TowerList.Add(view);
        _towers[place] = (work, view);
    }

    private void Live(int i)
    {
        var (work, view) = _towers[i];
        work.hp -= 60 * Cycle;
        work.minionCreateTimer = (work.minionCreateTimer + Cycle) % MinionInterval;
        // Hits begin once the spare time is used up and then switch on and off each second: off at
        // 590 (590 / 60 is 9), on at 530 (8).
        work.damagedRangeFlag = (byte)(work.hp < Hp && (int)(work.hp / 60) % 2 == 0 ? 1 : 0);
        // Changes between attacking and waiting every half second, which is 30 hit points.
        work.state = (byte)((int)(work.hp / 30) % 2 == 0 ? TowerBase.State.Attack : TowerBase.State.Wait);
        work.flag = 1u << (int)TowerFlagType.TowerFlag_Attacked;
        work.enable = work.hp > 0;
        _towers[i] = (work, view);
        if (view.IsAlive() && view.IsStanding)
            Show(view, work);
        // The count runs on to -300, which leaves five seconds for the fall. The replacement gets
        // 19.2 seconds of rest, the same for each place, so the spacing within a round is kept.
        if (work.hp < -Hp / 2)
            Add(i, _towers.Length * Breath);
    }

    private static void Show(TowerBase view, in MinionBaseWork work)
    {
        view.SetNextStatus(Cycle, work);
        view.ReqDead = !work.enable;
        if (!view.IsMinionSally())
            return;

        // Two units from the tower towards the middle of the field: -3.9 becomes -1.9, and 3.6
        // becomes 1.6.
        var (x, z) = (work.pos.x, work.pos.z + (work.pos.z < 0 ? 2 : -2));
        view.SetMinionOmenGround([new(x - 0.5f, z), new(x + 0.5f, z)]);
    }
}
