/*
 * Draws rings, buffs and a ground shadow for the unit, and lets go of the effects parented to it.
 * Deploy and death effects walk the five ability ids of the master record, follow each to its
 * detail record and draw a ring for the first part that has an area. The Check methods and
 * ShowAttackRing react to a flag that has just come on, so they depend on the flags of the step
 * being published first. The shadow is rented or created once, moved along with the unit and given
 * back by DestroySimpleShadow.
 */
using static Qel.Client.App.BattleEffect;

namespace Qel.Client.App;

/// <summary>Effects that mark what the unit does to others, and what hangs on its model.</summary>
public partial class UnitBase
{
    private const float NearGround = 0.05f;
    private const float FarthestTower = 10000;

    private SceneObject? _goSimpleShadow;

    public float GetSummonEffectScale() => Master.SummonEffectScale;

    public float GetDestroyEffectScale() => Master.DestroyEffectScale;

    public float GetEffectScale() => GetDestroyEffectScale();

    public float GetSummonEffectYpos() => GetEffectYpos(Master.SummonEffectYposId);

    public float GetDestroyEffectYpos() => GetEffectYpos(Master.DestroyEffectYposId);

    /// <summary>
    /// With UnitYPos 1.5 and UnitHeight 2, YPos01 gives 1.6, Center 2.5 and Top 3.5. Ground ignores
    /// the unit's own height, and an unlisted type gives 0.
    /// </summary>
    public float GetEffectYpos(MstUnitEffectYposTypeEnum type) => type switch
    {
        MstUnitEffectYposTypeEnum.Ground => 0.1f,
        MstUnitEffectYposTypeEnum.YPos01 => UnitYPos + 0.1f,
        MstUnitEffectYposTypeEnum.Center => UnitYPos + UnitHeight / 2,
        MstUnitEffectYposTypeEnum.Top => UnitYPos + UnitHeight,
        _ => 0,
    };

    protected override void DeadEvent()
    {
        base.DeadEvent();
        ForEachAbility(DeadEffect);
    }

    /// <summary>Removes the effects that hang on the unit.</summary>
    protected void ClearEffect()
    {
        // OwnEffects returns an array, so taking children away inside the loop doesn't disturb the
        // walk through them.
        foreach (var effect in OwnEffects())
        {
            // A child without this control can't be asked to end, so it stays on the unit.
            if (effect.Get<AnimationCallbackEffect>() is not { } control)
                continue;

            // Unparented first, so that the effect keeps its place in the world and no longer
            // moves with the unit while it ends.
            effect.SetParent(null, keepWorld: true);
            control.DestroyRequest();
        }
    }

    /// <summary>Lets the effects that hang on the unit end where they are.</summary>
    protected void DetachEffects()
    {
        // The model holds effects of its own, which OwnEffects doesn't reach: that looks only at
        // direct children of SceneObject.
        if (_anim.IsAlive())
            _anim.DetachChildEffects();
        foreach (var effect in OwnEffects())
            effect.SetParent(null, keepWorld: true);
    }

    protected void DestroySimpleShadow()
    {
        if (!_goSimpleShadow.IsAlive())
            return;

        // A pooled shadow goes back for reuse; without a pool there is nowhere to return it to.
        if (ObjectPoolManager.Exists)
            ObjectPoolManager.Instance.ReturnEffect(_goSimpleShadow);
        else
            _goSimpleShadow.Destroy();
        // Emptied so that a second call, or a later UpdateSimpleShadow, doesn't touch an object
        // that may already serve another unit.
        _goSimpleShadow = null;
    }

    /// <summary>
    /// An effect is known by "be_" anywhere in its name, in exactly that case. A child named
    /// otherwise is left out of clearing and detaching.
    /// </summary>
    private SceneObject[] OwnEffects() =>
        [.. SceneObject.Children.Where(child => child.Name.Contains("be_", StringComparison.Ordinal))];

    private void ForEachAbility(Action<MstAbilityRecord> show)
    {
        var master = Master;
        foreach (var id in new[] { master.Ability1Id, master.Ability2Id, master.Ability3Id, master.Ability4Id, master.Ability5Id })
        {
            // Ids without a record are passed over. An ability listed twice is shown twice.
            if (BattleMaster.Get<MstAbilityRecord>(id) is { } ability)
                show(ability);
        }
    }

    /// <summary>What the unit does on its arrival.</summary>
    private void DeployEffect(MstAbilityRecord ability)
    {
        // The type is tested first because it tells which table RefId points into.
        if (ability.Type != MstAbilityTypeEnum.AB_TYPE_DEPLOYEFFECT
            || BattleMaster.Get<MstAbilityDeployeffectRecord>(ability.RefId) is not { } both)
        {
            return;
        }

        // The || stops at the first part that shows something. If Ability1 is the trumpet buff and
        // Ability2 deals damage, the first line skips to Ability2 for its ring, and the second
        // line is satisfied by Ability1.
        _ = AreaEffect(both.Ability1) || AreaEffect(both.Ability2);
        _ = TowerBuff(both.Ability1) || TowerBuff(both.Ability2);
    }

    private void DeadEffect(MstAbilityRecord ability)
    {
        if (ability.Type == MstAbilityTypeEnum.AB_TYPE_DEADEFFECT
            && BattleMaster.Get<MstAbilityDeadeffectRecord>(ability.RefId) is { } both)
        {
            _ = AreaEffect(both.Ability1) || AreaEffect(both.Ability2);
        }
    }

    /// <summary>Shows how far an ability reaches; false for one that has no area.</summary>
    private bool AreaEffect(long id)
    {
        if (BattleMaster.Get<MstAbilityRecord>(id) is not { } ability)
            return false;

        // The answer depends on the type alone: an area ability whose detail record is missing
        // still returns true, with a size of 0, and so keeps the caller from trying the second
        // part.
        switch (ability.Type)
        {
            case MstAbilityTypeEnum.AB_TYPE_KNOCKBACK:
                Ring(EffectKind.AreaRing, BattleMaster.Get<MstAbilityKnockbackRecord>(ability.RefId)?.Area);
                return true;
            case MstAbilityTypeEnum.AB_TYPE_DAMAGE:
                Ring(EffectKind.AreaRing, BattleMaster.Get<MstAbilityDamageRecord>(ability.RefId)?.Range);
                return true;
            case MstAbilityTypeEnum.AB_TYPE_HEAL:
                var healed = BattleMaster.Get<MstAbilityHealRecord>(ability.RefId)?.Area;
                Ring(EffectKind.HealRing, healed);
                // Here the area is passed as it is, while the ring under it gets twice that
                // number.
                if (UnitId == MstUnitEnum.SIRENETTA)
                    Show("be_Sirenetta_Heal_a", healed);
                return true;
            case MstAbilityTypeEnum.AB_TYPE_INVINCIBLY:
                var protectedArea = BattleMaster.Get<MstAbilityInvinciblyRecord>(ability.RefId)?.Area;
                Ring(EffectKind.HealRing, protectedArea);
                // An area of 5 gives this effect a scale of 2.
                if (GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
                    Show("be_cmn_AreaCircle_DrawShield_a", 2 * protectedArea / 5);
                return true;
            default:
                return false;
        }

        // The multiplication binds before ??, so a radius of 3 gives 6 and null gives 0.
        void Ring(EffectKind kind, float? radius) =>
            CreateEffectAutoDestroy(kind, OnGround, Quaternion.Identity, Playertype, 2 * radius ?? 0, 1.5f);

        void Show(string name, float? scale) =>
            CreateEffectAutoDestroy(name, OnGround, Quaternion.Identity, Playertype, scale ?? 0, 1.5f);
    }

    /// <summary>
    /// The height is replaced, not added to, so a ring under a flying unit still lies near the
    /// ground.
    /// </summary>
    private Vector3 OnGround => Transform.Position with { Y = NearGround };

    /// <summary>A greeting flies to the nearest own tower, and the unit looks after it.</summary>
    private bool TowerBuff(long id)
    {
        if (BattleMaster.Get<MstAbilityRecord>(id) is not { Type: MstAbilityTypeEnum.AB_TYPE_BUFF } ability
            || BattleMaster.Get<MstAbilityBuffRecord>(ability.RefId) is not { Value: "AB_BUFF_TRUMPET" })
        {
            return false;
        }

        // FarthestTower also bounds the search. With no own tower in range MinBy yields null,
        // which the next test catches.
        var nearest = GameManager.Instance.TowerList
            .Where(tower => tower.Teamtype == Teamtype && DistanceTo(tower) < FarthestTower).MinBy(DistanceTo);
        if (!nearest.IsAlive())
            return false;

        // Turning is off during the start wait, so it has to be allowed here or the new direction
        // would have no effect.
        RotateEnable = true;
        TgtDirection = nearest.Transform.Position - Transform.Position;
        TurnTo(RotMode.TgtDirection, 180);
        BattleEffectMove.CreateEffectMoveAutoDestroy(
            "be_Koumei_Bullet_a", GetAttackPos(), nearest.GetAttackPos(), spd: 8, Playertype, scale: 0.5f, sec: 10000);
        return true;

        float DistanceTo(TowerBase tower) => Vector3.Distance(tower.Transform.Position, Transform.Position);
    }

    /// <summary>Blows that hit an area show it.</summary>
    private void ShowAttackRing()
    {
        // Both tests together mean the flag came on in this step. While it stays on, the ring
        // isn't drawn again.
        if (!IsAttacked() || !IsDiffUnitFlag(UnitFlagType.UnitFlag_Attacked))
            return;
        // A blow with a bullet is left out, as is any other kind of attack.
        if (BattleMaster.Get<MstAttackRecord>(Master.AttackId) is not { AttackParamType: MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK, BulletId: 0 } attack)
            return;

        var way = (AttackTgtPos - Transform.Position) with { Y = 0 };
        // Normalizing a zero vector would give NaN, so a target right underneath puts the ring on
        // the unit itself. A way of (3, 0, 4) with Param4 at 2 moves the ring by (1.2, 0, 1.6).
        var ahead = way.LengthSquared() > 0 ? Vector3.Normalize(way) * attack.Param4 : Vector3.Zero;
        CreateEffectAutoDestroy(EffectKind.AreaRing, OnGround + ahead, Quaternion.Identity, Playertype, 2 * attack.Param2);
    }

    private void CheckRushBuff()
    {
        // Only the step in which the buff begins gets the effect and the icon.
        if (!IsRushBuff() || !IsDiffUnitFlag(UnitFlagType.UnitFlag_MinionRushBuff))
            return;

        CreateEffectAutoDestroy(EffectKind.UnitBuff, SceneObject, Vector3.Zero, Playertype, 2 * UnitRadius);
        if (BattleUiManager.Exists)
            BattleUiManager.Instance.CreateUiIconMinionCap(this);
    }

    private void CheckBarrier()
    {
        if (IsBarrier() && IsDiffUnitFlag(UnitFlagType.UnitFlag_Barrier))
            CreateEffectAutoDestroy("be_cmn_Shield_a", SceneObject, Vector3.Zero, Playertype, 2 * UnitRadius);
    }

    /// <summary>The weakest devices draw no shadows: a flat disc stands for one.</summary>
    private void SimpleShadowInstantiate()
    {
        if (!GameManager.EqualDeviceSpec(GameManager.DevSpec.Low))
            return;

        const string path = UnitTemplates.Path + UnitTemplates.Shadow;
        _goSimpleShadow = ObjectPoolManager.Exists ? ObjectPoolManager.Instance.RentEffect(path) : AssetManager.Instance.Instantiate(path);
        if (!_goSimpleShadow.IsAlive())
            return;

        _goSimpleShadow.Transform.LocalScale = new(UnitRadius);
        // It starts inactive; UpdateSimpleShadow moves it but doesn't activate it.
        _goSimpleShadow.SetActive(false);
    }

    private void UpdateSimpleShadow()
    {
        // Follows the unit sideways only, so it stays on the ground during a leap.
        if (_goSimpleShadow.IsAlive())
            _goSimpleShadow.Transform.Position = Transform.Position with { Y = 0.01f };
    }
}
