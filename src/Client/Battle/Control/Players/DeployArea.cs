/*
 * Works out the circle that PlacementPreview draws for a card, with whom it concerns. Of asks the
 * card's units in order, and the first area with a range above 0 wins. For each unit OfArrival
 * follows its deploy effects to the two abilities they name, and OfEffect turns those into areas;
 * OfShots is asked only if that gives null. Offset is kept as the home side sees it, so whoever
 * draws it must mirror it for the visitor.
 */
namespace Qel.Client.App;

/// <summary>What a card reaches from where it is placed: the shots of a building, or an effect on arrival.</summary>
internal sealed record DeployArea(float Range, MstAttackAreaEnum Area, MstAttackTargetEnum Target, GameManager.TargetType Side)
{
    /// <summary>From the place chosen to the middle, as the home side sees it.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>In the middle so much is spared.</summary>
    public float IgnoreRange { get; init; }

    /// <summary>Only the nearest tower counts.</summary>
    public bool IsNearTower { get; init; }

    /// <summary>That of the first unit that has one; null for a card without.</summary>
    public static DeployArea? Of(CardBase.Data card)
    {
        foreach (var unit in card.MstUnitRecords)
        {
            // An arrival area comes before the shots even if its range is 0: the unit is then
            // passed over, its shots aren't looked at, and the next unit is asked.
            if (unit is not null && (OfArrival(unit) ?? OfShots(unit)) is { Range: > 0 } area)
                return area;
        }

        return null;
    }

    private static DeployArea? OfShots(MstUnitRecord unit)
    {
        var attack = MasterdataManager.Get<MstAttackRecord>(unit.AttackId);
        // Units that walk show no ring for their attack, only buildings do.
        if (attack is null || unit.UnitType != MstUnitTypeEnum.BUILDING)
            return null;

        // A reach of 5 with an offset of 0.5 gives a radius of 5.5. The attack's own area replaces
        // the GROUND_AIR that OnEnemies fills in.
        return OnEnemies(attack.ReachRange + unit.AtkOffsetRange, attack.AttackTarget) with
        {
            Area = attack.AttackArea,
            IgnoreRange = attack.IgnoreRange,
        };
    }

    /// <summary>Of several effects the last one counts.</summary>
    private static DeployArea? OfArrival(MstUnitRecord unit) => unit.GetAbilities()
        .Where(ability => ability.Type == MstAbilityTypeEnum.AB_TYPE_DEPLOYEFFECT)
        .Select(ability => MasterdataManager.Get<MstAbilityDeployeffectRecord>(ability.RefId)).OfType<MstAbilityDeployeffectRecord>()
        .SelectMany(effect => new[] { effect.Ability1, effect.Ability2 })
        .Select(ability => MasterdataManager.Get<MstAbilityRecord>(ability)).OfType<MstAbilityRecord>()
        .Select(OfEffect).LastOrDefault(area => area is not null);

    /// <summary>
    /// A missing record fails its guard and ends in null, which OfArrival skips, so it can't
    /// displace an area found earlier. A buff needs no record: its range is the longer side of the
    /// map, and IsNearTower narrows it to one tower. A bomb without a bullet record gets the range
    /// 0, which Of turns down.
    /// </summary>
    private static DeployArea? OfEffect(MstAbilityRecord ability) => ability.Type switch
    {
        MstAbilityTypeEnum.AB_TYPE_KNOCKBACK when MasterdataManager.Get<MstAbilityKnockbackRecord>(ability.RefId) is { } push =>
            OnEnemies(push.Area, MstAttackTargetEnum.UNIT_BUILDING),
        MstAbilityTypeEnum.AB_TYPE_DAMAGE when MasterdataManager.Get<MstAbilityDamageRecord>(ability.RefId) is { } damage =>
            OnEnemies(damage.Range, damage.AttackTarget),
        MstAbilityTypeEnum.AB_TYPE_HEAL when MasterdataManager.Get<MstAbilityHealRecord>(ability.RefId) is { } heal =>
            OnFriends(heal.Area),
        MstAbilityTypeEnum.AB_TYPE_INVINCIBLY when MasterdataManager.Get<MstAbilityInvinciblyRecord>(ability.RefId) is { } shield =>
            OnFriends(shield.Area),
        MstAbilityTypeEnum.AB_TYPE_BUFF => OnFriends(Math.Max(Ground.MapSizeX, Ground.MapSizeY)) with { IsNearTower = true },
        MstAbilityTypeEnum.AB_TYPE_BOMBCREATE when MasterdataManager.Get<MstAbilityBombcreateRecord>(ability.RefId) is { } bomb =>
            OnEnemies(MasterdataManager.Get<MstBulletRecord>(bomb.BulletId)?.Size ?? 0, MstAttackTargetEnum.UNIT_BUILDING) with
            {
                Area = bomb.AtkArea,
                Offset = new(0, 0, bomb.OffsetZ),
            },
        _ => null,
    };

    private static DeployArea OnEnemies(float range, MstAttackTargetEnum target) =>
        new(range, MstAttackAreaEnum.GROUND_AIR, target, GameManager.TargetType.Enemy);

    private static DeployArea OnFriends(float range) =>
        new(range, MstAttackAreaEnum.GROUND_AIR, MstAttackTargetEnum.UNIT, GameManager.TargetType.My);
}
