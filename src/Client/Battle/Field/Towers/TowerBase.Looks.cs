namespace Qel.Client.App;

/// <summary>What befalls the tower, and the colours of its two parts.</summary>
public partial class TowerBase
{
    public override bool IsBuffAttackInterval() => IsTowerFlag(TowerFlagType.TowerFlag_BuffAtkInterval);

    public override bool IsBuffSpeed() => IsBuffUnitCreateInterval();

    public override bool IsDebuffAttackInterval() => IsTowerFlag(TowerFlagType.TowerFlag_DebuffAtkInterval);

    public override bool IsDebuffSpeed() => IsTowerFlag(TowerFlagType.TowerFlag_DebuffUnitCreateInterval);

    public override bool IsStun() => IsTowerFlag(TowerFlagType.TowerFlag_Stun);

    public override bool IsFreeze() => IsTowerFlag(TowerFlagType.TowerFlag_Freeze);

    /// <summary>A broken draw doesn't hurt towers.</summary>
    public override bool IsDamage() => IsNearDamage() || IsLongDamage() || IsGroundDamage();

    /// <summary>Its minions come faster.</summary>
    public bool IsBuffUnitCreateInterval() => IsTowerFlag(TowerFlagType.TowerFlag_BuffUnitCreateInterval);

    public bool IsOnAttack() => IsTowerFlag(TowerFlagType.TowerFlag_OnAttack);

    public bool IsAttacked() => IsTowerFlag(TowerFlagType.TowerFlag_Attacked);

    public override void ChangeMaterial(int colorid, bool transparent = false)
    {
        _parts.ChangeMaterial(colorid, transparent);
        ChangeMaterialUnitObject(colorid, transparent);
    }

    protected override bool CheckDamageFlag() => IsDamage();

    protected override void SetMaterialDefaultColor() => _parts.SetDefaultColor();

    protected override void SetMaterialColor(Color color) => _parts.SetColor(color);

    protected override void SetMaterialAddColor(Color color) => _parts.SetAddColor(color);

    protected override Color GetMaterialColor() => _parts.Color;
}
