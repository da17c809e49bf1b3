/*
 * Turns master data about a unit's abilities and attack into effects on the ground, at its
 * arrival, its death and its blows. ShowArrival and ShowDeath look up records that hold two
 * ability ids and hand these to MarkArea, which picks ring and size by the ability's type.
 * ShowArrival also lets GreetTower send an effect to a tower and returns that tower's place.
 * Nothing is remembered between calls; position and owner are read from the unit at the time.
 */
using static Qel.Client.App.BattleEffect;

namespace Qel.Client.App;

/// <summary>Marks on the field what a unit's abilities and blows do to others.</summary>
internal sealed class AbilityMarks(UnitBase unit)
{
    private const float NearGround = 0.05f;
    private const float FarthestTower = 10000;

    private Vector3 OnGround => unit.Transform.Position with { Y = NearGround };

    /// <summary>The unit arrives. Answers with the place of the tower that it greets, if any.</summary>
    public Vector3? ShowArrival()
    {
        Vector3? greeted = null;
        foreach (var ability in Abilities(MstAbilityTypeEnum.AB_TYPE_DEPLOYEFFECT))
        {
            if (MasterdataManager.Get<MstAbilityDeployeffectRecord>(ability.RefId) is not { } both)
                continue;

            // The || stops at the first ability that has an area, so one deploy record marks one
            // area at most.
            _ = MarkArea(both.Ability1) || MarkArea(both.Ability2);
            // Within a record the first greeting counts. Between records the latest one wins, and
            // a record without a greeting keeps the earlier place.
            greeted = GreetTower(both.Ability1) ?? GreetTower(both.Ability2) ?? greeted;
        }

        return greeted;
    }

    public void ShowDeath()
    {
        foreach (var ability in Abilities(MstAbilityTypeEnum.AB_TYPE_DEADEFFECT))
        {
            if (MasterdataManager.Get<MstAbilityDeadeffectRecord>(ability.RefId) is { } both)
                _ = MarkArea(both.Ability1) || MarkArea(both.Ability2);
        }
    }

    /// <summary>Blows that hit an area show it.</summary>
    public void ShowBlow(Vector3 target)
    {
        var attack = MasterdataManager.Get<MstAttackRecord>(unit.Master.AttackId);
        // A missing record ends here too, like an attack of another type or one with a bullet.
        if (attack is not { AttackParamType: MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK, BulletId: 0 })
            return;

        var way = (target - unit.Transform.Position) with { Y = 0 };
        // Normalizing a zero vector would give NaN, so a target right at the unit leaves the ring
        // around the unit itself. Otherwise a way of (3, 0, 4) with Param4 2 moves it by (1.2, 0,
        // 1.6).
        var ahead = way.LengthSquared() > 0 ? Vector3.Normalize(way) * attack.Param4 : Vector3.Zero;
        CreateEffectAutoDestroy(EffectKind.AreaRing, OnGround + ahead, Quaternion.Identity, unit.Playertype, 2 * attack.Param2);
    }

    private IEnumerable<MstAbilityRecord> Abilities(MstAbilityTypeEnum type) =>
        unit.Master.GetAbilities().Where(ability => ability.Type == type);

    /// <summary>Shows how far an ability reaches; false for one that has no area.</summary>
    private bool MarkArea(long id)
    {
        if (MasterdataManager.Get<MstAbilityRecord>(id) is not { } ability)
            return false;

        switch (ability.Type)
        {
            case MstAbilityTypeEnum.AB_TYPE_KNOCKBACK:
                // The type alone decides the answer: with no knockback record the ring gets size
                // 0, and true is still returned.
                Ring(EffectKind.AreaRing, MasterdataManager.Get<MstAbilityKnockbackRecord>(ability.RefId)?.Area);
                return true;
            case MstAbilityTypeEnum.AB_TYPE_DAMAGE:
                Ring(EffectKind.AreaRing, MasterdataManager.Get<MstAbilityDamageRecord>(ability.RefId)?.Range);
                return true;
            case MstAbilityTypeEnum.AB_TYPE_HEAL:
                var healed = MasterdataManager.Get<MstAbilityHealRecord>(ability.RefId)?.Area;
                Ring(EffectKind.HealRing, healed);
                if (unit.UnitId == MstUnitEnum.SIRENETTA)
                    Show("be_Sirenetta_Heal_a", healed);
                return true;
            case MstAbilityTypeEnum.AB_TYPE_INVINCIBLY:
                var protectedArea = MasterdataManager.Get<MstAbilityInvinciblyRecord>(ability.RefId)?.Area;
                Ring(EffectKind.HealRing, protectedArea);
                // The shield is an extra that depends on the device. An area of 2.5 gives it a
                // scale of 2 * 2.5 / 5 = 1.
                if (GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
                    Show("be_cmn_AreaCircle_DrawShield_a", 2 * protectedArea / 5);
                return true;
            default:
                return false;
        }

        // The product is taken before the ??, so a radius of 3 gives 6 and a null one gives 0.
        void Ring(EffectKind kind, float? radius) =>
            CreateEffectAutoDestroy(kind, OnGround, Quaternion.Identity, unit.Playertype, 2 * radius ?? 0, 1.5f);

        void Show(string name, float? scale) =>
            CreateEffectAutoDestroy(name, OnGround, Quaternion.Identity, unit.Playertype, scale ?? 0, 1.5f);
    }

    /// <summary>A greeting flies to the nearest own tower.</summary>
    private Vector3? GreetTower(long id)
    {
        if (MasterdataManager.Get<MstAbilityRecord>(id) is not { Type: MstAbilityTypeEnum.AB_TYPE_BUFF } ability
            || MasterdataManager.Get<MstAbilityBuffRecord>(ability.RefId) is not { Value: "AB_BUFF_TRUMPET" })
        {
            return null;
        }

        // MinBy gives null when no own tower is left in the list, which the next test catches.
        var nearest = GameManager.Instance.TowerList
            .Where(tower => tower.Teamtype == unit.Teamtype && DistanceTo(tower) < FarthestTower).MinBy(DistanceTo);
        if (!nearest.IsAlive())
            return null;

        BattleEffectMove.CreateEffectMoveAutoDestroy(
            "be_Koumei_Bullet_a", unit.GetAttackPos(), nearest.GetAttackPos(), spd: 8, unit.Playertype, scale: 0.5f, sec: 10000);
        return nearest.Transform.Position;

        float DistanceTo(TowerBase tower) => Vector3.Distance(tower.Transform.Position, unit.Transform.Position);
    }
}
