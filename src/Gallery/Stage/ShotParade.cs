/*
 * Fires a volley of eight kinds of shot side by side every six seconds and plays the part of the
 * battle logic for them. Shoot creates the work data and the view of a shot and enters them in
 * _flying, and Fly advances each entry by one logic step until its work time is over. Two clocks
 * run in OnUpdate: volleys and logic steps have their own due times, while GameManager and the
 * unit timers are updated on every frame.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstBulletEnum;

namespace Qel.Game;

/// <summary>Shots that do more than fly: they tick, bounce, bind, scatter, come in pairs, pierce, or stay where they land.</summary>
internal sealed class ShotParade : Component
{
    private const float Reach = 1.5f;
    private const float Distance = 7;

    /// <summary>
    /// The index is the lane. A WorkTime above Reach keeps a shot working after it has landed: 3 *
    /// Reach is 4.5 seconds, of which 3 are spent at the target.
    /// </summary>
    private static readonly (MstBulletEnum Id, MstAttackParamTypeEnum Type, float WorkTime)[] _shots =
    [
        (ABILITY_BULLET_CLOWNKING, 0, Reach), (ABILITY_BULLET_CLOWNBALLOON, 0, Reach), (ATTACK_BULLET_LAMPGENIE, 0, 3 * Reach),
        (ATTACK_BULLET_ROBIN, 0, Reach), (ATTACK_BULLET_DRAGON, MstAttackParamTypeEnum.DIRECT_MULTI_ATTACK, Reach),
        (ATTACK_BULLET_SIREN, MstAttackParamTypeEnum.PENETRATE_STRAIGHT_ATTACK, Reach),
        (ATTACK_AREA_EFFECT_SIKIFIRE, 0, 3 * Reach), (ATTACK_BULLET_CANNON, 0, Reach),
    ];

    private readonly List<(BulletWork Work, BulletBase View)> _flying = [];
    private double _next;
    private double _nextVolley;
    private ushort _count;

    private static float Cycle => BattleLogicManager.Instance.UpdateSpeed;

    protected override void OnStart() => BattleViews.HidePanels();

    protected override void OnUpdate()
    {
        if (Time.Now >= _nextVolley)
        {
            _nextVolley = Time.Now + 6;
            for (var i = 0; i < _shots.Length; i++)
                Shoot(i);
        }

        if (Time.Now >= _next)
        {
            _next = Time.Now + Cycle;
            // Runs backwards because Fly may remove the entry at i, which would otherwise make the
            // loop skip the one after it.
            for (var i = _flying.Count - 1; i >= 0; i--)
                Fly(i);
        }

        GameManager.Instance.UpdateObject();
        UnitTimerManager.Instance.UpdateBattle(Time.Delta);
    }

    private void Shoot(int lane)
    {
        var (id, type, workTime) = _shots[lane];
        // Centres the lanes on x = 0: with eight shots, lane 0 starts at -10.15 and lane 7 at
        // 10.15.
        var start = new Vector3((lane - (_shots.Length - 1) / 2f) * 2.9f, 0, -4.5f);
        var stays = id is ABILITY_BULLET_CLOWNKING or ABILITY_BULLET_CLOWNBALLOON;
        // A pair shares its lane and shootNo, but each of the two gets a bulletNo and a view of
        // its own.
        for (var twin = type == MstAttackParamTypeEnum.DIRECT_MULTI_ATTACK ? 2 : 1; twin > 0; twin--)
        {
            var end = start + new Vector3(0, 0, stays ? 0.1f : Distance);
            var work = new BulletWork
            {
                enable = true, bulletNo = ++_count, bulletID = (short)id, atkType = (byte)type,
                shootNo = (uint)(100 + lane), range = Distance, reachTime = Reach, workTime = workTime,
                curPos = new() { x = start.X, z = start.Z }, tgtPos = new() { x = end.X, z = end.Z },
                dir = new() { z = 1 },
            };
            var view = UnitCreateManager.BulletInstantiate(id);
            view.Init(start with { Y = stays ? 3 * lane : 0.8f }, end with { Y = 0.5f }, work);
            view.SetEvent();
            GameManager.Instance.BulletList.Add(view);
            _flying.Add((work, view));
        }
    }

    private void Fly(int i)
    {
        var (work, view) = _flying[i];
        work.timer += Cycle;
        // The cast cuts off the fraction: 0 in flight, 1 from 1.5 seconds, 2 from 3 seconds on.
        work.stepNo = (byte)MathF.Min(work.timer / Reach, 2);
        // Clamped at 1 so that a landed shot stays put. With a target at z = 2.5, a timer of 0.75
        // gives z = -1.
        work.curPos.z = float.Lerp(-4.5f, work.tgtPos.z, MathF.Min(work.timer / Reach, 1));
        // Stored back so that the next step goes on from this timer and position.
        _flying[i] = (work, view);
        if (work.timer < work.workTime)
        {
            view.SetNextStatus(Cycle, work);
            return;
        }

        view.RequestDead();
        _flying.RemoveAt(i);
    }
}
