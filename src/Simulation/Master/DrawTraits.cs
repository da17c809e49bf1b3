namespace Qel.Simulation;

/// <summary>What a master row says about a draw. Its twenty parameters have one layout for all kinds of draws.</summary>
internal sealed class DrawTraits(
    BridgeMstDrawRecord row, BulletTraits? bullet, BulletTraits? bullet2, GrowRate areaGrowth, Growth growth)
{
    public readonly BridgeMstDrawRecord Row = row;
    public readonly BulletTraits? Bullet = bullet;
    public readonly BulletTraits? Bullet2 = bullet2;
    public readonly DrawCourse Course = DrawCourse.Of(row.paramType);
    public readonly BodyClass Hits = BodyClasses.Hit(row.attackArea, row.attackTarget);

    public int Id => (int)Row.id;

    public MstDrawTypeEnum Type => Row.paramType;

    /// <summary>Half the width of the way on which it strikes.</summary>
    public float WaySize => Bullet?.Row.size ?? 0;

    /// <summary>Radius of what happens at the end.</summary>
    public float EndSize => Row.effectRadius > 0 ? Row.effectRadius : Bullet2?.Row.size ?? WaySize;

    public bool IsBeam => Bullet?.Row.bulletType == MstBulletTypeEnum.DRAW_BIND;

    /// <summary>Not what flies high above, and not what brings nothing to those that it passes.</summary>
    public bool StrikesOnWay => Course.StrikesOnWay && (HitAbility > 0 || UnitDamage(1) > 0 || TowerDamage(1) > 0)
        && Bullet?.Row.bulletType is not (MstBulletTypeEnum.DRAW_THROW or MstBulletTypeEnum.DRAW_THROW_CURVE);

    public int HitAbility => (int)Row.param1;

    public int Strikes => Math.Max((int)Row.param4, 1);

    public float StrikeInterval => Row.param5;

    public float AddedRange => Row.param8;

    public float FirstStrikeDelay => Row.param9;

    public float EffectTime => Row.param10;

    public int AreaAbility => (int)Row.param12;

    public int SummonAbility => (int)Row.param11;

    public int GreatestNumber => (int)Row.param14;

    public float ChargeFactor => Row.param15;

    public int AddedUses => (int)Row.param16;

    public float NextDrawTime => Row.param17;

    public int NextDraw => (int)Row.param18;

    public float UnitDamage(int level) => growth.Damage(Row.param2 == 0 ? Row.commonAtk : Row.param2, level);

    public float TowerDamage(int level) => growth.Damage(Row.param3, level);

    /// <summary>What each hit adds to the damage of the next.</summary>
    public float AddedDamage(int level) => growth.Damage(Row.param6, level);

    public float LandingUnitDamage(int level) => growth.Damage(Row.param6, level);

    public float LandingTowerDamage(int level) => growth.Damage(Row.param7, level);

    public float AreaTime(int level) => areaGrowth.Of(Row.param11, level);

    /// <summary>Damage of a beam's strike; it changes evenly from the first to the last.</summary>
    public float BeamDamage(int strike, int level)
    {
        var share = Strikes > 1 ? (float)strike / (Strikes - 1) : 0;
        return growth.Damage(Row.param19 + (Row.param20 - Row.param19) * share, level);
    }
}
