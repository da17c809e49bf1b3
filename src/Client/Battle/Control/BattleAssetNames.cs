/*
 * Gathers asset paths in one list by walking the master rows from the cards, units, towers and
 * cannons that a caller adds. Attacks, abilities and draws lead on to bullets, effects and called
 * units, and AddCalled leads back into AddUnit, so the walk is recursive. The set of visited units
 * ends it where units call each other. Static helpers of other classes get the path list itself
 * and write into it. A row that isn't found ends its branch quietly. Callers add everything first
 * and read Paths afterwards.
 */
namespace Qel.Client.App;

/// <summary>
/// Collects the paths of all that a battle may show, by following the master rows: cards bring units, which shoot,
/// burst, call others and draw. Each path and each unit comes once.
/// </summary>
internal sealed class BattleAssetNames
{
    private readonly List<string> _paths = [UnitTemplates.Path + UnitTemplates.Shadow];
    /// <summary>
    /// Units already walked. AddUnit enters the id before it follows the row, so a unit that is
    /// called again by its own abilities, directly or through others, stops there.
    /// </summary>
    private readonly HashSet<MstUnitEnum> _units = [];

    /// <summary>Draw marks, blows and the like, which no row names.</summary>
    private static readonly string[] _always =
    [
        "be_cmn_Draw_LineFree_a", "be_cmn_Draw_LinePoint_a", "be_cmn_Draw_LineThrow_a", "be_cmn_DrawTop_Arrow_a", "be_cmn_DrawTop_Point_a",
        "be_cmn_DrawTop_LineAura_a", "be_cmn_Buff_Aura_a", "be_cmn_ShieldAntiDraw_a", "be_MinionS_SumonSign_a", "be_Tower_Appear_Circle_a",
        "be_Tower_Appear_Circle_b", "be_Koumei_Bullet_a", "be_cmn_DrawChargeAura_a", "be_cmn_DrawLineAura_a", "be_cmn_DrowCharge_b_Aura_sl",
        "be_cmn_DrawBrake_a", "be_cmn_AreaRing_a", "be_cmn_AreaRing_Heal_a", "be_cmn_Buff_a", "be_cmn_Blow_a",
    ];

    /// <summary>
    /// Looked up by bullet id in AddBullet; an id that isn't listed gives null, which AddEffects
    /// skips.
    /// </summary>
    private static readonly Dictionary<MstBulletEnum, string> _bulletOtherEffect = new()
    {
        [MstBulletEnum.DRAW_BULLET_ALICE] = "be_Alice_DrawExplosion_a",
        [MstBulletEnum.DRAW_BULLET_ALICE_T] = "be_Alice_DrawExplosion_a",
        [MstBulletEnum.DRAW_BULLET_ALICESHADOW] = "be_AliceShadow_DrawExplosion_a",
    };

    /// <summary>
    /// The fixed effects go in at once, so they are listed even if nothing else is added.
    /// </summary>
    public BattleAssetNames() => AddEffects(_always);

    /// <summary>
    /// The live list, not a copy: a later Add call changes it, which breaks a loop that is still
    /// running over it.
    /// </summary>
    public IReadOnlyList<string> Paths => _paths;

    public void AddCard(MstCardEnum card)
    {
        // OfType drops null entries, so each record that is left has an Id to follow.
        foreach (var unit in new CardBase.Data(card, 1).MstUnitRecords.OfType<MstUnitRecord>())
            AddUnit((MstUnitEnum)unit.Id);
    }

    public void AddUnit(MstUnitEnum id)
    {
        // The order matters: the id is marked before the row is looked up, so an id without a row
        // is also tried just once.
        if (!_units.Add(id) || MasterdataManager.Get<MstUnitRecord>((int)id) is not { } unit)
            return;

        UnitCreateManager.GetTemplateNameFromUnit(id, _paths);
        AddExtras(id);
        UnitObjectIdleEffect.SetPreLoadList(_paths, id);
        UnitCreateManager.AddPath(_paths, unit.DropWeaponEffect);
        AddEffects(unit.DestroyEffect, unit.DestroyEffect2, unit.SummonEffect);
        // The unit goes along as owner, which lets AddAbility look at the abilities that need one
        // as well.
        foreach (var ability in new[] { unit.Ability1Id, unit.Ability2Id, unit.Ability3Id, unit.Ability4Id, unit.Ability5Id })
            AddAbility(ability, id);
        AddAttack(unit.AttackId);
        if (MasterdataManager.Get<MstUnitSizeRecord>(unit.UnitSizeId) is { } size)
            AddEffects(size.ExplosionTemplate, size.ExplosionRushTemplate, size.AppearTemplate, size.ExplosionTowerTemplate);
        AddDraw(unit.DrawId, id);
    }

    /// <summary>
    /// Towers aren't remembered, so adding the same one twice walks its rows twice; the units it
    /// calls are still walked once.
    /// </summary>
    public void AddTower(MstTowerEnum id)
    {
        if (MasterdataManager.Get<MstTowerRecord>((int)id) is not { } tower)
            return;

        UnitCreateManager.GetTemplateNameFromTower(id, _paths);
        AddAttack(tower.AttackId);
        // Without an owner, AddAbility leaves out the shield, dash, rush and dead-create cases of
        // AddOwnAbility.
        foreach (var ability in new[] { tower.Ability1Id, tower.Ability2Id, tower.Ability3Id })
            AddAbility(ability, unit: null);
    }

    /// <summary>
    /// The template name is asked for before the row is looked up, so it doesn't depend on the row;
    /// only the attack does.
    /// </summary>
    public void AddCannon(MstCannonEnum id)
    {
        UnitCreateManager.GetTemplateNameFromCannon(id, _paths);
        AddAttack(MasterdataManager.Get<MstCannonRecord>((int)id)?.AttackId ?? 0);
    }

    /// <summary>Units that bring along what no column names.</summary>
    private void AddExtras(MstUnitEnum id)
    {
        switch (id)
        {
            case MstUnitEnum.LAKSHMI:
                AddEffects("be_Lakshmi_DrawTarget_a");
                break;
            case MstUnitEnum.SIRENETTA:
                AddEffects("be_Sirenetta_Heal_a");
                break;
            case MstUnitEnum.VISHNU:
                AddEffects("be_Vishnu_DrawBullet_a_Idle");
                break;
            // Both need the lamp, but only DJINN also gets the weapon model of its own row.
            case MstUnitEnum.DJINN or MstUnitEnum.LAMPGENIE:
                if (id == MstUnitEnum.DJINN)
                    AddWeapon(id);
                UnitObjectLamp.SetPreLoadList(_paths);
                break;
            case MstUnitEnum.SOLDIERTRUMPET:
                AddEffects(MasterdataManager.Get<MstAreaCircleTypeRecord>((int)MstAreaCircleTypeEnum.RAGE_CIRCLE)?.Effect);
                break;
            case MstUnitEnum.YGGDOLL or MstUnitEnum.YGGARC:
                UnitYggDoll.SetPreLoadList(_paths);
                break;
            case MstUnitEnum.SIKIFIRE or MstUnitEnum.SIKIICE:
                UnitShiki.SetPreLoadList(_paths, id);
                break;
            case MstUnitEnum.MOUSECAR:
                UnitMouseCar.SetPreLoadList(_paths);
                break;
            case MstUnitEnum.FRANKEN:
                UnitFranken.SetPreLoadList(_paths);
                break;
            case MstUnitEnum.PANDORABOX or MstUnitEnum.PANDORABOX_R:
                UnitPandoraBox.SetPreLoadList(_paths);
                break;
            case MstUnitEnum.YGGDTREE:
                UnitYggdTree.SetPreLoadList(_paths);
                break;
        }
    }

    private void AddDraw(int id, MstUnitEnum unit)
    {
        if (MasterdataManager.Get<MstDrawRecord>(id) is not { } draw)
            return;

        // The draw type decides which parameter holds an ability id: Param11 for a thrown unit,
        // Param12 for a circle. For other types neither is read as one.
        if (draw.ParamType == MstDrawTypeEnum.THROW_SUMMON_UNIT)
            AddAbility((int)draw.Param11, unit);
        else if (draw.ParamType == MstDrawTypeEnum.CIRCLE_CREATE)
            AddAbility((int)draw.Param12, unit);
        AddBullet(draw.BulletId);
        AddBullet(draw.Bullet2Id);
        DrawBulletFreeLineArea.SetPreLoadList(_paths, unit);
    }

    /// <summary>
    /// A missing attack row passes on bullet id 0, the same as an attack without a bullet.
    /// </summary>
    private void AddAttack(int id) => AddBullet(MasterdataManager.Get<MstAttackRecord>(id)?.BulletId ?? 0);

    /// <summary>
    /// Two types only wrap other abilities: for them it calls itself with the ids from their rows
    /// and keeps the owner, so a unit's shield or dash is found behind a wrapper too. RefId leads
    /// to the row in the table that belongs to the type.
    /// </summary>
    private void AddAbility(int id, MstUnitEnum? unit)
    {
        if (MasterdataManager.Get<MstAbilityRecord>(id) is not { } ability)
            return;

        switch (ability.Type)
        {
            case MstAbilityTypeEnum.AB_TYPE_DEADEFFECT:
                AddAbility(Row<MstAbilityDeadeffectRecord>()?.Ability1 ?? 0, unit);
                break;
            case MstAbilityTypeEnum.AB_TYPE_DEPLOYEFFECT:
                AddAbility(Row<MstAbilityDeployeffectRecord>()?.Ability1 ?? 0, unit);
                AddAbility(Row<MstAbilityDeployeffectRecord>()?.Ability2 ?? 0, unit);
                break;
            case MstAbilityTypeEnum.AB_TYPE_INVINCIBLY:
                BattleEffect.PreLoadInvinciblyEffect(_paths);
                break;
            // What an ability creates counts for towers and units alike; the rest is only looked
            // at when there is an owner.
            default:
                AddCreated(ability);
                if (unit is { } owner)
                    AddOwnAbility(ability, owner);
                break;
        }

        T? Row<T>() where T : class, IMasterRecord => MasterdataManager.Get<T>(ability.RefId);
    }

    /// <summary>Abilities that bring units, bombs or areas.</summary>
    private void AddCreated(MstAbilityRecord ability)
    {
        // Gives a unit id and a bullet id, where 0 or null means none. An area ability whose row
        // names bullet 7 gives (0, 7): AddCalled returns at once and AddBullet follows 7. Only the
        // forced creation can bring both.
        var (unit, bullet) = ability.Type switch
        {
            MstAbilityTypeEnum.AB_TYPE_BOMBCREATE => (0, Row<MstAbilityBombcreateRecord>()?.BulletId),
            MstAbilityTypeEnum.AB_TYPE_AREACREATE => (0, Row<MstAbilityAreacreateRecord>()?.BulletId),
            MstAbilityTypeEnum.AB_TYPE_UNITCREATE => (Row<MstAbilityUnitcreateRecord>()?.UnitId, 0),
            MstAbilityTypeEnum.AB_TYPE_RANDOMCREATE => (Row<MstAbilityRandomcreateRecord>()?.UnitId, 0),
            MstAbilityTypeEnum.AB_TYPE_FORCECREATE =>
                (Row<MstAbilityForcecreateRecord>()?.UnitId, Row<MstAbilityForcecreateRecord>()?.BulletId),
            _ => ((long?)0, (long?)0),
        };
        AddCalled(unit);
        AddBullet(bullet ?? 0);

        T? Row<T>() where T : class, IMasterRecord => MasterdataManager.Get<T>(ability.RefId);
    }

    /// <summary>Abilities that towers can't have.</summary>
    private void AddOwnAbility(MstAbilityRecord ability, MstUnitEnum unit)
    {
        // Shields are told by the ability's id, the others by its type. The first match wins, so a
        // shield ability isn't checked by type any more.
        if (GameManager.IsShieldAbility((MstAbilityEnum)ability.Id))
            AddShield(unit);
        else if (ability.Type == MstAbilityTypeEnum.AB_TYPE_DASH)
            BattleEffectManager.PreLoadDashDead(unit, _paths);
        else if (ability.Type == MstAbilityTypeEnum.AB_TYPE_RUSH)
            BattleEffectManager.PreLoadRushDead(unit, _paths);
        else if (ability.Type == MstAbilityTypeEnum.AB_TYPE_DEADCREATE)
            AddCalled(MasterdataManager.Get<MstAbilityDeadcreateRecord>(ability.RefId)?.UnitId);
    }

    private void AddShield(MstUnitEnum unit)
    {
        AddWeapon(unit);
        UnitObjectShield.SetPreLoadList(unit, _paths);
    }

    /// <summary>
    /// The path is built from the model name in the unit's row plus the weapon suffix. DJINN comes
    /// here without a shield ability, so this stays apart from AddShield.
    /// </summary>
    private void AddWeapon(MstUnitEnum unit)
    {
        if (MasterdataManager.Get<MstUnitRecord>((int)unit) is { } record)
            GameManager.GetShieldTemplateName(record, _paths);
    }

    private void AddCalled(long? id)
    {
        // Turns away null as well as 0 and negative ids, so callers can pass a missing row's value
        // unchecked.
        if (id is not > 0)
            return;

        AddUnit((MstUnitEnum)id);
        // Asked for even if AddUnit returned early: a unit that was first met through a card was
        // walked without its summon effect.
        BattleEffectManager.PreLoadAutoCreateSummonEffect((MstUnitEnum)id, _paths);
    }

    private void AddBullet(long id)
    {
        if (MasterdataManager.Get<MstBulletRecord>(id) is not { } bullet)
            return;

        if (bullet.BulletType == MstBulletTypeEnum.DRAW_BIND)
            MagicBeam.SetPreLoadList(_paths);
        // A bomb's own Effect is left out by passing null, while its hit, destroy and explosion
        // effects still count.
        AddEffects(
            BulletBase.IsBomb((MstBulletEnum)id) ? null : bullet.Effect,
            bullet.HitEffect, bullet.DestroyEffect, bullet.ExplosionEffect);
        AddEffects(
            MasterdataManager.Get<MstAreaCircleTypeRecord>(bullet.AreaCircleType)?.Effect,
            _bulletOtherEffect.GetValueOrDefault((MstBulletEnum)id));
    }

    /// <summary>
    /// Skips null and empty names, so callers hand over optional columns and failed lookups as they
    /// are.
    /// </summary>
    private void AddEffects(params ReadOnlySpan<string?> names)
    {
        foreach (var name in names)
        {
            if (!string.IsNullOrEmpty(name))
                BattleEffect.AddPath(_paths, name);
        }
    }
}
