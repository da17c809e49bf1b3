/*
 * Applies the stage's terrain to units, one cycle per call of Work. For each unit it goes through
 * the gimmicks whose area holds it and whose effect suits its class, so overlapping ones add up.
 * Hide comes last and turns the stealth time into the flag, so that stealth renewed in this cycle
 * shows at once.
 */
namespace Qel.Simulation;

/// <summary>Terrain that works on the units in it, whichever side they are on. Buildings and towers don't mind it.</summary>
internal static unsafe class Gimmicks
{
    /// <summary>So long a unit that has struck or left is seen by its enemies, or still hidden.</summary>
    public const float ShownAfterStrike = 1;

    /// <summary>Marks changes by terrain among those by abilities.</summary>
    private const uint FirstSource = 1u << 16;

    public static void Work(in Battle battle)
    {
        var gimmicks = battle.Master.Stages[battle.Game->mapID]!.Gimmicks;
        if (gimmicks.Length == 0)
            return;

        for (var body = battle.Field->Bodies; body < battle.Field->EndOfUnits; body++)
        {
            // Buildings stand in the same range of bodies as units, so they must be left out here.
            if (body->Class == BodyClass.Building)
                continue;
            var unit = battle.Unit(body->Actor);
            foreach (var gimmick in gimmicks)
            {
                if (gimmick.Area.Contains(unit->currentPos) && IsFor(gimmick.Effect.adapt, body->Class))
                    Work(battle, unit, gimmick.Effect);
            }
            Hide(unit);
        }
    }

    private static bool IsFor(MstStageEffectAdaptFlags adapt, BodyClass kind)
    {
        if (adapt.HasFlag(MstStageEffectAdaptFlags.All))
            return true;
        // Whatever is not a ground unit counts as air.
        return adapt.HasFlag(kind == BodyClass.GroundUnit ? MstStageEffectAdaptFlags.Ground : MstStageEffectAdaptFlags.Air);
    }

    private static void Work(in Battle battle, UnitBaseWork* unit, in BridgeMstStageGimmickEffectRecord effect)
    {
        switch (effect.effetctType)
        {
            case MstStageEffectTypeEnum.Stealth:
                // Renewed in each cycle inside, so it runs on for up to a second after leaving.
                // While rigidSec runs it isn't renewed and the rest of it runs out.
                if (unit->rigidSec <= 0)
                    unit->stealth.effTime = ShownAfterStrike;
                break;
            case MstStageEffectTypeEnum.Damage:
                // At least one cycle, since the remainder by 0 would throw.
                var interval = Math.Max(Cycles.Of(effect.paramInterval), 1);
                // The beat follows the unit's age, not its entry: with an interval of 10 cycles, a
                // unit that enters at age 17 is first hurt at 20.
                if (Cycles.Of(unit->bk.livingTime) % interval == 0 && !unit->Has(UnitFlagType.UnitFlag_Invincible))
                {
                    unit->reserveDamage += MathF.Truncate(effect.paramValue);
                    unit->recvAtkFlag |= 1 << (int)AttackFlag.AtkFlag_Ground;
                }
                break;
            case MstStageEffectTypeEnum.Buff:
                Change(battle, unit, effect, 1);
                break;
            case MstStageEffectTypeEnum.Debuff:
                Change(battle, unit, effect, -1);
                break;
        }
    }

    private static void Change(in Battle battle, UnitBaseWork* unit, in BridgeMstStageGimmickEffectRecord effect, int sign)
    {
        // The id keeps the changes of different effects apart: id 3 gives 65536 + 3 = 65539.
        var source = FirstSource + (uint)effect.id;
        ref var changes = ref unit->param.mAddParam;
        // Lasts one cycle and is given again while the unit stays, so it ends soon after leaving.
        // The sign comes from the kind of effect alone: -30 in a buff still gives +30.
        Changes.Add(battle, ref changes, AddParamID.AddParam_Speed, source, sign * Math.Abs(effect.paramInt), Cycles.Seconds);
        Changes.Add(battle, ref changes, AddParamID.AddParam_AtkInterval, source, sign * Math.Abs(effect.paramFloat), Cycles.Seconds);
    }

    private static void Hide(UnitBaseWork* unit)
    {
        // Set before the time runs down, so its last cycle still hides the unit.
        unit->Set(UnitFlagType.UnitFlag_Stealth, unit->stealth.effTime > 0);
        Cycles.Ends(ref unit->stealth.effTime);
        Cycles.Ends(ref unit->rigidSec);
    }
}
