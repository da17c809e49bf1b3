namespace Qel.Simulation;

/// <summary>Debug flags that make something happen. Those that change a rule are asked for where the rule stands.</summary>
internal static unsafe class DebugOrders
{
    private const int TowersPerTeam = 3;

    public static void Apply(in Battle battle)
    {
        if (battle.Game->debugFlag == 0)
            return;
        if (battle.Debug(DEBUG_FLAG_TYPE.Dbg_AllUnitKill))
            KillAll(battle);
        for (var i = 0; i < Battle.Teams * TowersPerTeam; i++)
        {
            if (battle.Debug(DEBUG_FLAG_TYPE.Dbg_BreakMyTower01 + (uint)i))
                battle.Towers(i / TowersPerTeam)[i % TowersPerTeam].hp = 0;
        }
    }

    private static void KillAll(in Battle battle)
    {
        foreach (var actor in battle.Field->UsedUnits)
        {
            if (battle.Unit(actor)->enable && !battle.Unit(actor)->IsDead())
                Deaths.Kill(battle, battle.Unit(actor));
        }
    }
}
