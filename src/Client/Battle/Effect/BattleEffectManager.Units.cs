/*
 * Shows how units arrive and die, how towers fall and how draws break, and lists templates that a
 * battle should load beforehand. The event methods take any battle object and do nothing for one
 * that is not a unit, except for towers. Names come from the unit's master record or from the
 * tables here, which the preload methods read as well, so both sides agree on the template. A
 * dying unit goes one of three ways: a rush, a dash or a plain burst. The device check holds back
 * only what is seen; sounds and camera shakes happen regardless.
 */
namespace Qel.Client.App;

/// <summary>How units and towers come and go.</summary>
public sealed partial class BattleEffectManager
{
    private const string RushDeadEffect = "be_MinionS_Impact_a";
    private const string TowerEffect = "be_cmn_Explosion_Tower_a_sL";
    private const float ImpactSeconds = 2;
    private const float TowerSeconds = 3;
    private const float WeaponSeconds = 3;

    /// <summary>
    /// A unit without a row here that dies by suicide gets no impact at all: no effect, no sound
    /// and no camera shake.
    /// </summary>
    private static readonly Dictionary<MstUnitEnum, string> _dashDeadEffect = new()
    {
        [MstUnitEnum.MOUSECAR] = "be_MouseCar_Impact_a",
    };

    /// <summary>For units that come out of other units.</summary>
    private static readonly Dictionary<MstUnitEnum, string> _summonEffect = new()
    {
        [MstUnitEnum.GRYPHON] = "be_cmn_SummonGryphon_a",
        [MstUnitEnum.GRYPHON_T] = "be_cmn_SummonGryphon_a",
        [MstUnitEnum.GRYPHON_R] = "be_cmn_SummonGryphon_a",
        [MstUnitEnum.TRUMPARC] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.TRUMPARC_T] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.TRUMPARC_R] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.TRUMPSWORD] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.TRUMPSWORD_T] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.TRUMPSWORD_R] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.MOUSE] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.MOUSE_T] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.MOUSE_R] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.KNIGHTTABLE] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.KNIGHTTABLE_T] = "be_cmn_SummonHouseUnit_a",
        [MstUnitEnum.SHIELDGREEK] = "be_cmn_SummonHouseUnit_a",
    };

    private static bool ShowsEffects => GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal);

    /// <summary>
    /// The same template for every id, as CreateDestroyEffectUnit uses this one effect for all rush
    /// deaths.
    /// </summary>
    public static void PreLoadRushDead(MstUnitEnum id, ICollection<string> list) => BattleEffect.AddPath(list, RushDeadEffect);

    public static void PreLoadDashDead(MstUnitEnum id, ICollection<string> list)
    {
        if (_dashDeadEffect.TryGetValue(id, out var name))
            BattleEffect.AddPath(list, name);
    }

    public static void PreLoadAutoCreateSummonEffect(MstUnitEnum id, ICollection<string> list)
    {
        // Covers only the table of units that come out of others. An effect that the unit's record
        // names is not added here.
        if (ShowsEffects && _summonEffect.TryGetValue(id, out var name))
            BattleEffect.AddPath(list, name);
    }

    /// <summary>What a unit arrives with; empty for none.</summary>
    public static string GetSummonEffectName(MstUnitEnum id, bool isAutoCreate)
    {
        var record = MasterdataManager.Get<MstUnitRecord>((int)id);
        // Without a valid height setting there is no arrival effect, even if the record or the
        // table names one.
        if (record is null || record.SummonEffectYposId == MstUnitEffectYposTypeEnum.INVALID)
            return "";
        // The table counts only for units created automatically. A GRYPHON that comes out of
        // another unit gets "be_cmn_SummonGryphon_a", while one that does not gets what its record
        // names. An automatic unit without a row falls back to its record too.
        return isAutoCreate && _summonEffect.TryGetValue(id, out var name) ? name : record.SummonEffect ?? "";
    }

    /// <summary>For the event of a unit that waits for its start.</summary>
    public void CreateSummonEffect(BattleObjectBase bob)
    {
        if (!ShowsEffects || bob is not UnitBase unit)
            return;

        var name = GetSummonEffectName(unit.UnitId, unit.IsAutoCreate());
        if (name.Length == 0)
            return;

        var record = MasterdataManager.Get<MstUnitRecord>((int)unit.UnitId)!; // the name came from it
        // Only the height is replaced; X and Z stay those of the unit. The effect is turned to the
        // direction of the local player's team, not of the unit's, so arrivals of both sides look
        // the same to him. The sound still goes by the unit's own side.
        BattleEffect.CreateEffectAutoDestroy(
            name, unit.Transform.Position with { Y = unit.GetSummonEffectYpos() },
            Angles.Look(GameManager.GetTeamDirection(GameManager.Instance.MyTeam)), unit.Playertype, record.SummonEffectScale);
    }

    /// <summary>For the event of a dying unit.</summary>
    public void CreateDestroyEffectUnit(BattleObjectBase bob)
    {
        if (bob is not UnitBase unit || MasterdataManager.Get<MstUnitRecord>((int)unit.UnitId) is not { } record)
            return;
        // This ends all three ways of dying below, with their sounds and camera shakes.
        if (record.DestroyEffectYposId == MstUnitEffectYposTypeEnum.INVALID)
            return;

        // Rush is asked first, so a unit for which both hold is treated as a rush.
        if (unit.IsRushDead())
        {
            // At half the unit's height: standing at 0 with a height of 3, it bangs at 1.5. The
            // dash below bangs at the unit's own position instead.
            Collide(unit, record, MstAbilityTypeEnum.AB_TYPE_RUSH, RushDeadEffect, unit.Transform.Position.Y + unit.UnitHeight / 2);
        }
        else if (unit.IsSuicide())
        {
            if (_dashDeadEffect.TryGetValue(unit.UnitId, out var name))
                Collide(unit, record, MstAbilityTypeEnum.AB_TYPE_DASH, name, unit.Transform.Position.Y);
        }
        else if (ShowsEffects)
        {
            Burst(unit, record);
        }
    }

    /// <summary>For the event of a dying unit that can draw: its weapon stays behind for a moment.</summary>
    public void CreateDropWeaponEffect(BattleObjectBase bob)
    {
        if (bob is not UnitBase unit)
            return;

        // Comes before the device check, so the sound is heard even where no weapon is shown. It
        // is panned by where the unit stands in the camera's view.
        UnitAudio.PlaySe(Audio.SeConstants.se_btl_dead_draw, GameCamera.Instance.GetPan(unit.Transform.Position));
        var weapon = MasterdataManager.Get<MstUnitRecord>((int)unit.UnitId)?.DropWeaponEffect;
        if (!string.IsNullOrEmpty(weapon) && ShowsEffects)
            DropWeapon(unit, weapon);
    }

    /// <summary>For the event of a falling tower.</summary>
    public void CreateDestroyEffectTower(BattleObjectBase bob) =>
        CreateDestroyEffectTower(bob.Transform.Position with { Y = 0 }, bob.GetColorId());

    public void CreateDestroyEffectTower(Vector3 position, int colorid)
    {
        // Nothing replaces the effect here: the method ends without sound or shake.
        if (!ShowsEffects)
            return;

        // Made outside the pool, because its pieces are repainted below. A pooled instance would
        // carry this tower's colour into its next use.
        var effect = CreateEffectNoDestroy(TowerEffect, position, Quaternion.Identity, 1);
        if (!effect.IsAlive())
            return;

        foreach (var piece in effect.GetAllBelow<MeshRenderer>())
            piece.Material = UnitTemplates.ColorsOf(colorid);
        // Although made by the method whose effects otherwise stay, it is told here to go after 3
        // seconds. SpeedOf finds the component that creation has already attached.
        SpeedOf(effect).DestroyReservation(TowerSeconds);
    }

    /// <summary>A unit's draw was broken.</summary>
    public void CreateDrawBreakEffect(BattleObjectBase bob)
    {
        if (ShowsEffects && bob is UnitBase unit)
        {
            BattleEffect.CreateEffectAutoDestroy(
                BattleEffect.EffectKind.DrawBreak, unit.Transform.Position with { Y = unit.UnitYPos },
                Quaternion.Identity, unit.Playertype);
        }
    }

    /// <summary>Units that throw themselves at something: it bangs, and a tower that was hit groans.</summary>
    private void Collide(UnitBase unit, MstUnitRecord record, MstAbilityTypeEnum ability, string name, float height)
    {
        // The effect needs the matching ability in the record. The sound and the shake below do
        // not depend on it.
        if (ShowsEffects && record.GetAbilities().Any(own => own.Type == ability))
        {
            CreateEffect(
                name, unit.Transform.Position with { Y = height }, unit.Transform.Rotation, record.DestroyEffectScale, unit.Playertype,
                ImpactSeconds);
        }

        if (unit.IsTargetTower())
            UnitAudio.PlaySe(Audio.SeConstants.se_btl_attack_minion, GameCamera.Instance.GetPan(unit.Transform.Position));
        GameCamera.Instance.ReqCameraShake(MstCameraShakeEnum.ATTACK_M);
    }

    private void Burst(UnitBase unit, MstUnitRecord record)
    {
        var isBox = unit.UnitId is MstUnitEnum.PANDORABOX or MstUnitEnum.PANDORABOX_R;
        // Pandora boxes get 4 seconds, whether they draw or not, other units that draw 2, and the
        // rest 1. The second effect is timed separately: 5 seconds for the Trojan horse, else 1.
        Play(record.DestroyEffect, isBox ? 4 : unit.IsDrawUnit() ? 2 : 1);
        Play(record.DestroyEffect2, unit.UnitId == MstUnitEnum.TROJANHORSE ? 5 : 1);

        // Records may leave either name empty, and then only the other effect is shown.
        void Play(string? name, float seconds)
        {
            if (string.IsNullOrEmpty(name))
                return;

            CreateEffect(
                name, unit.Transform.Position with { Y = unit.GetDestroyEffectYpos() }, unit.Transform.Rotation,
                record.DestroyEffectScale, unit.Playertype, seconds);
        }
    }

    private static void DropWeapon(UnitBase unit, string weapon)
    {
        // The weapon hangs below a holder of its own rather than below the unit, so it does not go
        // when the unit's object does.
        var holder = new SceneObject(weapon);
        Scenes.Place(holder);
        var color = GameManager.Instance.GetColor(unit.Playertype);
        // Weapons lie among the unit templates, not among the effects. If none is found, the empty
        // holder still goes after its time.
        var model = AssetManager.Instance.Instantiate(UnitTemplates.Path + weapon, holder);
        // The var pattern matches null as well, so the check after it is what guards the material.
        if (model.IsAlive() && model.Get<UnitMaterial>() is var material && material.IsAlive())
            material.ChangeMaterial(color);
        holder.Transform.Position = unit.Transform.Position with { Y = 0 };
        // Only the turn around the vertical axis is taken over, so the weapon does not inherit a
        // tilt from the dying unit.
        holder.Transform.LocalEulerAngles = new(0, unit.Transform.EulerAngles.Y, 0);
        holder.Transform.LocalScale = new(unit.StartScale);
        holder.Add(new UnitWeaponAnimationSpeedCtrl { ColorId = color }).DestroyReservation(WeaponSeconds);
    }
}
