namespace Qel.Simulation;

/// <summary>Who fires what at whom.</summary>
internal readonly unsafe struct Shot(
    BulletTraits bullet, int shooter, PointData from, Body* target, float range, AttackTraits attack)
{
    public readonly BulletTraits Bullet = bullet;
    public readonly int Shooter = shooter;
    public readonly PointData From = from;
    public readonly Body* Target = target;
    public readonly float Range = range;
    public readonly AttackTraits Attack = attack;
}
