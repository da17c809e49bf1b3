namespace Qel.Simulation;

/// <summary>What a master row says about an attack, with its bullet found.</summary>
internal sealed class AttackTraits(BridgeMstAttackRecord row, BulletTraits? bullet)
{
    public readonly BridgeMstAttackRecord Row = row;

    public readonly BulletTraits? Bullet = bullet;

    public readonly BodyClass Hits = BodyClasses.Hit(row.attackArea, row.attackTarget);

    /// <summary>Damage to towers; a row without it hits them like units.</summary>
    public float TowerDamage => Row.param3 == 0 ? Row.param1 : Row.param3;
}
