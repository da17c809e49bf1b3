/*
 * Reads and writes single bits in the flags of units, towers and the game, each flag's number
 * giving its bit. The records are taken by ref, so that a change lands in the caller's record and
 * not in a copy.
 */
namespace Qel.Simulation;

/// <summary>The flag words of units and towers by their names.</summary>
internal static unsafe class Flags
{
    /// <summary>
    /// Flag 37, for example, is bit 5 of word 1, as 37 / 32 = 1 and 37 % 32 = 5.
    /// </summary>
    public static bool Has(this ref UnitBaseWork unit, UnitFlagType flag) =>
        (unit.unitFlag[(int)flag / 32] >> ((int)flag % 32) & 1) != 0;

    public static void Set(this ref UnitBaseWork unit, UnitFlagType flag) =>
        unit.unitFlag[(int)flag / 32] |= 1u << ((int)flag % 32);

    public static void Clear(this ref UnitBaseWork unit, UnitFlagType flag) =>
        unit.unitFlag[(int)flag / 32] &= ~(1u << ((int)flag % 32));

    public static void Set(this ref UnitBaseWork unit, UnitFlagType flag, bool on)
    {
        if (on)
            unit.Set(flag);
        else
            unit.Clear(flag);
    }

    public static bool Has(this ref MinionBaseWork tower, TowerFlagType flag) => (tower.flag >> (int)flag & 1) != 0;

    public static void Set(this ref MinionBaseWork tower, TowerFlagType flag, bool on)
    {
        var mask = 1u << (int)flag;
        tower.flag = on ? tower.flag | mask : tower.flag & ~mask;
    }

    public static bool Has(this ref GameMngWork game, GAME_FLAG flag) => (game.gameFlag >> (int)flag & 1) != 0;

    public static void Set(this ref GameMngWork game, GAME_FLAG flag, bool on)
    {
        var mask = 1 << (int)flag;
        // The mask is an int, but the cast keeps only the low 16 bits, so flags 0 to 15 can be
        // stored.
        game.gameFlag = (ushort)(on ? game.gameFlag | mask : game.gameFlag & ~mask);
    }
}
