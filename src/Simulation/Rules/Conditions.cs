namespace Qel.Simulation;

/// <summary>
/// What takes a unit or tower out of action: stun, freeze, being pushed. Whoever strikes only sets the time; the state
/// follows in the next cycle.
/// </summary>
internal static unsafe class Conditions
{
    public static void Stun(in Battle battle, Actor target, float seconds)
    {
        if (target.IsTower)
            battle.Tower(target)->stunSec = MathF.Max(battle.Tower(target)->stunSec, seconds);
        else
            battle.Unit(target)->abnormal.stunSec = MathF.Max(battle.Unit(target)->abnormal.stunSec, seconds);
    }

    public static void Freeze(in Battle battle, Actor target, float seconds)
    {
        if (target.IsTower)
            battle.Tower(target)->freezeSec = MathF.Max(battle.Tower(target)->freezeSec, seconds);
        else
            battle.Unit(target)->abnormal.freezeSec = MathF.Max(battle.Unit(target)->abnormal.freezeSec, seconds);
    }

    /// <summary>Pushes a unit away from a point; the heavier it is, the less far. Towers and buildings stand fast.</summary>
    public static void Push(in Battle battle, Body* target, PointData from, float length, float weight, float seconds)
    {
        if ((target->Class & BodyClass.Buildings) != 0 || seconds <= 0)
            return;

        var unit = battle.Unit(target->Actor);
        var share = MathF.Min(1, weight / MathF.Max(unit->param.mWeight, 0.01f));
        var away = (target->Position - from).Direction(-Side.Forward(target->Team));
        unit->kbParam = new()
        {
            effTime = seconds,
            knockBackTime = seconds,
            startPos = target->Position,
            currentPos = target->Position,
            tgtPos = Movement.Inside(battle, target->Position + away * (length * share)),
        };
    }

    /// <summary>Lets a cycle of a unit's conditions pass. True while it cannot act.</summary>
    public static bool Pass(UnitBaseWork* unit)
    {
        var isStunned = unit->abnormal.stunSec > 0;
        var isFrozen = unit->abnormal.freezeSec > 0;
        var isPushed = unit->kbParam.effTime > 0;
        unit->Set(UnitFlagType.UnitFlag_Stun, isStunned);
        unit->Set(UnitFlagType.UnitFlag_Freeze, isFrozen);
        unit->Set(UnitFlagType.UnitFlag_Knockbacked, isPushed);
        Cycles.Ends(ref unit->abnormal.stunSec);
        Cycles.Ends(ref unit->abnormal.freezeSec);
        return isStunned || isFrozen || isPushed;
    }

    /// <summary>The step of a pushed unit in this cycle.</summary>
    public static PointData PushStep(UnitBaseWork* unit)
    {
        ref var push = ref unit->kbParam;
        var cyclesLeft = Math.Max(Cycles.Of(push.effTime), 1);
        var step = (push.tgtPos - unit->currentPos) * (1f / cyclesLeft);
        Cycles.Ends(ref push.effTime);
        push.nowTime += Cycles.Seconds;
        push.currentPos = unit->currentPos + step;
        return step;
    }
}
