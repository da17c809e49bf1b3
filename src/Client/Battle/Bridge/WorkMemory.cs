namespace Qel.Client.App;

/// <summary>Reads the packed fields of the work memory by their names.</summary>
public static unsafe class WorkMemory
{
    /// <summary>All flags of a unit; bit n is that of number n.</summary>
    public static ulong Flags(this in UnitBaseWork unit) => unit.unitFlag[0] | (ulong)unit.unitFlag[1] << 32;

    public static bool Has(this in UnitBaseWork unit, UnitFlagType flag) => (unit.Flags() >> (int)flag & 1) != 0;

    public static bool Has(this in MinionBaseWork tower, TowerFlagType flag) => (tower.flag >> (int)flag & 1) != 0;

    public static bool Has(this in GameMngWork game, GAME_FLAG flag) => (game.gameFlag >> (int)flag & 1) != 0;

    /// <summary>The place on the field, at a height.</summary>
    public static Vector3 OnField(this in PointData point, float height = 0) => new(point.x, height, point.z);

    /// <summary>The units and towers that a bullet has hit, in order.</summary>
    public static ReadOnlySpan<int> Hits(this in BulletWork bullet)
    {
        fixed (int* first = bullet.hitTgtNo)
            return new ReadOnlySpan<int>(first, bullet.hitTgtNum);
    }
}
