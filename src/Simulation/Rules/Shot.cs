namespace Qel.Simulation;

/// <summary>Who fires what at whom, or what is laid where.</summary>
internal unsafe struct Shot
{
    /// <summary>Null for something that the client doesn't show.</summary>
    public BulletTraits? Bullet;

    /// <summary>Number of the unit, tower or cannon.</summary>
    public int Shooter;
    public PointData From;
    public PointData To;

    /// <summary>The body that the bullet follows, or null.</summary>
    public Body* Target;
    public float Range;

    /// <summary>Seconds to its end; 0 leaves that to its speed.</summary>
    public float Flight;

    /// <summary>Seconds for which it works at its end, time and again.</summary>
    public float Duration;
    public float Interval;
    public float Radius;
    public MstAttackParamTypeEnum Type;
    public MstAttackAreaEnum Area;
    public MstAttackTargetEnum Targets;

    /// <summary>A bullet of an ordinary attack.</summary>
    public Shot(BulletTraits bullet, int shooter, PointData from, Body* target, float range, AttackTraits attack)
    {
        Bullet = bullet;
        Shooter = shooter;
        From = from;
        To = target->Position;
        Target = target;
        Range = range;
        Duration = bullet.IsArea ? bullet.AreaSeconds : 0;
        Interval = bullet.Row.interval;
        Radius = bullet.Row.size;
        Type = attack.Row.attackParamType;
        Area = attack.Row.attackArea;
        Targets = attack.Row.attackTarget;
    }

    public readonly BodyClass Hits => BodyClasses.Hit(Area, Targets);
}
