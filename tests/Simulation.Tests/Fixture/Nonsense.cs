/*
 * Sends the simulation one order per call: a placement, a draw, a tower's hit points or the
 * release of a pause, with plausible values and impossible ones mixed. The caller's Random makes
 * the choices, so a seed gives the same orders again only while the calls to Next keep their
 * number and order.
 */
namespace Qel.Simulation.Tests;

/// <summary>Orders at random, sensible ones among them.</summary>
internal static unsafe class Nonsense
{
    private static readonly float[] _numbers = [0, 1, -3, 8, 1e30f, float.NaN, float.PositiveInfinity, -7.5f];

    public static void Order(TestBattle battle, Random random)
    {
        // Seven times in eight this is player 0 or 2, otherwise a number from -2 to 5.
        var player = random.Next(8) == 0 ? random.Next(-2, 6) : 2 * random.Next(2);
        // Four times in five a card from 1001 to 1015, of which Casts.Playable has the first
        // eight.
        var card = random.Next(5) == 0 ? random.Next(-5, 70000) : 1000 + random.Next(1, 16);
        var id = random.Next(20) == 0 ? battle.LastRegistration : battle.NextRegistration();
        switch (random.Next(9))
        {
            case < 4:
                DavarudEdOreZodiru.OvBtl_DispositionForLocal(battle.Work, 0, player, id, card, random.Next(-3, 30), random.Next(-3, 20));
                break;
            case 4:
                DavarudEdOreZodiru.OvBtl_Disposition(
                    battle.Work, 0, player, id, 0, card, random.Next(4) == 0 ? card : 0,
                    Any(random), Any(random), (ushort)random.Next(30), 3);
                break;
            case 5 or 6:
                Draw(battle, random, player, id);
                break;
            case 7:
                // Casts.StageRows makes three towers for each of two teams, so a number such as
                // 10305 has no tower there.
                var tower = 10000 + 100 * random.Next(4) + random.Next(6);
                DavarudEdOreZodiru.OvBtl_SetTowerHp(battle.Work, 0, player, tower, 500 + Any(random));
                break;
            default:
                DavarudEdOreZodiru.OvBtl_PauseRelease(battle.Work, 0, 0);
                break;
        }
    }

    private static void Draw(TestBattle battle, Random random, int player, int id)
    {
        // The counts passed below go from -1 to 59, so they stay within the 60 points filled here;
        // a higher bound needs a larger buffer. The memory lasts only until this method returns.
        var line = stackalloc PointData[60];
        for (var i = 0; i < 60; i++)
        {
            line[i] = random.Next(40) == 0
                ? new() { x = Any(random), z = Any(random) }
                : new() { x = random.Next(-6, 7), z = random.Next(-6, 7) };
        }
        // Side and slot are drawn without regard to the player, so the unit may be a foe's.
        var unit = battle.Unit(random.Next(2), random.Next(20))->unitNo;
        if (random.Next(5) == 0)
        {
            DavarudEdOreZodiru.OvBtl_RegistDrawDirectFromDrawExec(
                battle.Work, 0, player, id, random.Next(1000), random.Next(-1, 60), (nint)line);
        }
        else
        {
            DavarudEdOreZodiru.OvBtl_RegistDrawDirectExec(battle.Work, 0, player, id, unit, random.Next(-1, 60), (nint)line);
        }
    }

    private static float Any(Random random) => _numbers[random.Next(_numbers.Length)];
}
