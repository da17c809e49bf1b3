/*
 * Feeds hand-made simulation records to towers, shots and units and checks what their views show
 * or report. Typically a test builds a view, adds it to the matching list in Game, hands it a
 * record through SetNextStatus and lets Run play some frames, after which it reads clips or
 * events. The balloon test goes through the simulation instead: it registers a card in Logic and
 * waits for the views to appear.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

/// <summary>Views of towers and shots that take records of the test's own.</summary>
public class RecordTests : BattleWorld
{
    private const float Cycle = 0.1f;

    /// <summary>Waves come every 20 s. Each letter is a cycle: its clock stands at 15, 16, 19, 19.5 or 0 s; S stuns it.</summary>
    [Theory]
    [InlineData("ABCDE", "- Sign Sally - -")]
    [InlineData("ABSSE", "- Sign - - -")] // called off
    [InlineData("ABSCD", "- Sign - Sign Sally")] // and announced anew when its clock goes on
    public void A_tower_announces_its_minions(string cycles, string clips)
    {
        var (tower, body) = Tower();
        var work = Work();
        var seen = new List<string>();
        foreach (var cycle in cycles)
        {
            // With an interval of 20 s, clock 16 leaves 4 s and brings the sign, 19 leaves 1 s and
            // brings the sally. An S keeps the clock of the cycle before.
            work.minionCreateTimer = cycle switch { 'A' => 15, 'B' => 16, 'C' => 19, 'D' => 19.5f, 'E' => 0, _ => work.minionCreateTimer };
            work.flag = cycle == 'S' ? 1u << (int)TowerFlagType.TowerFlag_Stun : 0;
            Take(tower, work);
            seen.Add(body.States.FirstOrDefault(state => state.IsPlaying)?.Name ?? "-");
            // Stopped after each look, so a clip counts only in the cycle that started it.
            body.Stop();
        }

        Assert.Equal(clips, string.Join(' ', seen));
    }

    [Fact]
    public void A_piercing_shot_tells_of_one_hit_a_cycle()
    {
        var work = new BulletWork
        {
            enable = true, bulletNo = 1,
            bulletID = (short)MstBulletEnum.ATTACK_BULLET_SIREN,
            atkType = (byte)MstAttackParamTypeEnum.PENETRATE_STRAIGHT_ATTACK,
            range = 4, tgtPos = new() { z = 4 },
        };
        var shot = UnitCreateManager.BulletInstantiate(MstBulletEnum.ATTACK_BULLET_SIREN);
        shot.Init(default, new(0, 0, 4), work);
        var hits = new List<string>();
        var ends = 0;
        shot.HitEventUnitNo += (_, unit) => hits.Add($"{unit}");
        shot.HitEvent += _ => ends++;
        Game.BulletList.Add(shot);
        for (var cycle = 0; cycle < 5; cycle++)
        {
            // The record keeps its three hits in the later cycles as well, yet each may be told
            // only once.
            if (cycle == 1)
                Hit(ref work, 7, 8, 9);
            shot.SetNextStatus(Cycle, work);
            hits.Add("|");
            Run(6);
        }

        shot.RequestDead();
        Run(6);
        // A bar follows each SetNextStatus. 7 comes within the very call that brings the hits, 8
        // and 9 a cycle apart after it, and nothing is left for the last cycle.
        Assert.Equal("| 7 | 8 | 9 | |", string.Join(' ', hits));
        Assert.Equal((true, 0), (shot.IsDead(), ends)); // it has told everything before
    }

    [Fact]
    public void A_balloon_falls_out_of_its_unit()
    {
        Begin();
        Logic.LogicRegistDisposition(PlayerType.PType_Home01, 1000, MstCardEnum.CLOWNBALLOON, 12, 2);
        var unit = Await(() => Game.UnitList.Find(unit => unit.UnitId == MstUnitEnum.CLOWNBALLOON && unit.IsPlay()));
        Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_AllUnitKill, true);
        var balloon = Await(() => Game.BulletList.Find(shot => shot is BulletCrownBallon));
        Assert.Equal(unit.GetUnitCenter(), balloon.StartPos);

        T Await<T>(Func<T?> find) where T : class
        {
            // The loop has no end of its own: the range check fails the test once 601 frames have
            // gone by in vain.
            for (var frame = 0; ; frame++)
            {
                Assert.InRange(frame, 0, 600);
                Frame();
                if (find() is { } found)
                    return found;
            }
        }
    }

    /// <summary>Both bows tip, to opposite sides.</summary>
    [Fact]
    public void Twin_shots_part()
    {
        var shots = new[] { Shot(1), Shot(2) };
        // Sorted, because it doesn't matter which shot takes which side.
        Assert.Equal([-45f, 45f], shots.Select(shot => shot.VecRot).Order());

        static BulletBase Shot(ushort number)
        {
            var shot = UnitCreateManager.BulletInstantiate(MstBulletEnum.ATTACK_BULLET_DRAGON);
            shot.Init(default, new(number, 0, 4), new BulletWork
            {
                bulletNo = number, bulletID = (short)MstBulletEnum.ATTACK_BULLET_DRAGON,
                shootNo = 3, atkType = (byte)MstAttackParamTypeEnum.DIRECT_MULTI_ATTACK,
            });
            Game.BulletList.Add(shot);
            return shot;
        }
    }

    [Theory]
    [InlineData(MstUnitEnum.MOUSE, false, "SummonUnit")]
    [InlineData(MstUnitEnum.MOUSE, true, "SummonHouseUnit")]
    [InlineData(MstUnitEnum.GRYPHON, true, "SummonFly")]
    public unsafe void Who_comes_out_of_something_arrives_in_another_way_than_from_a_card(MstUnitEnum id, bool comesOut, string arrival)
    {
        Begin();
        // No clip plays by itself, so one that plays at the end was started by the unit's arrival.
        var (root, player) = (Play("SummonUnit SummonHouseUnit SummonFly"), Play("Idle_lp"));
        player.SceneObject.Add(new UnitAnimation(player, player.SceneObject.Add(new AnimationCallback())) { Root = root });
        var unit = player.SceneObject.Add(new UnitBase { UnitId = id });
        var work = new UnitBaseWork { enable = true, unitNo = 1, unitID = (ushort)id, state = UnitState.UnitState_StartWait, hp = 9 };
        // This flag is all that differs between the two MOUSE rows.
        work.unitFlag[0] = comesOut ? 1u << (int)UnitFlagType.UnitFlag_AutoCreate : 0;
        unit.Init(work);
        Game.UnitList.Add(unit);
        unit.SetNextStatus(Cycle, work);
        Run(5);
        Assert.Equal([arrival], root.States.Where(state => state.IsPlaying).Select(state => state.Name));

        static ClipPlayer Play(string clips) =>
            Place(new ClipPlayer
            {
                PlaysWhenActivated = false,
                Clips = [.. clips.Split(' ').Select(name => new Clip((_, _) => { }, 1) { Name = name })],
            });
    }

    /// <summary>
    /// Takes the record by reference, since it is a struct and the hits would be lost in a copy.
    /// </summary>
    private static unsafe void Hit(ref BulletWork shot, params ReadOnlySpan<int> units)
    {
        shot.hitTgtNum = (byte)units.Length;
        for (var i = 0; i < units.Length; i++)
            shot.hitTgtNo[i] = units[i];
    }

    /// <summary>
    /// Puts the body with its animation below the model, and the model into the scene, before
    /// TowerBase is added and initialised. The body plays nothing when activated, so a playing clip
    /// is an announcement.
    /// </summary>
    private static (TowerBase Tower, ClipPlayer Body) Tower()
    {
        var model = new SceneObject("Tower");
        var body = new ClipPlayer
        {
            Name = "BASE", PlaysWhenActivated = false,
            Clips = [.. "Idle_lp Sign Sally".Split(' ').Select(name => new Clip((_, _) => { }, 1) { Name = name })],
        };
        body.SceneObject.Add(new UnitAnimation(body, body.SceneObject.Add(new AnimationCallback())));
        body.SceneObject.SetParent(model);
        Scenes.Place(model);
        var tower = model.Add(new TowerBase());
        tower.InitParameter();
        tower.Init(Work());
        Game.TowerList.Add(tower);
        return (tower, body);
    }

    /// <summary>
    /// Each call gives a fresh record that a test may change. minionInterval is the 20 s that the
    /// clock runs against.
    /// </summary>
    private static MinionBaseWork Work() => new()
    {
        enable = true, towerID = 50001, uniqueID = 1, hp = 100, towerParam = new() { hpMax = 100, minionInterval = 20 },
    };

    /// <summary>
    /// One cycle: the record comes first, then six frames to act on it before the next one arrives.
    /// </summary>
    private static void Take(TowerBase tower, in MinionBaseWork work)
    {
        tower.SetNextStatus(Cycle, work);
        Run(6);
    }

    private static void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Step();
            Game.UpdateObject();
        }
    }
}
