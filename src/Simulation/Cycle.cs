using System.Runtime.CompilerServices;

namespace Qel.Simulation;

/// <summary>
/// One cycle of a battle, 0.1 seconds. From the towers' turn to the areas' everybody sees the field as the cycle found it
/// and only notes what shall happen: damage, healing, states, steps. Then all of it happens at once, so that neither
/// side gains from being computed first.
/// </summary>
internal static unsafe class Cycle
{
    [SkipLocalsInit]
    public static void Run(nint work, uint debugFlags)
    {
        Field field;
        if (!Battle.TryOpen(work, &field, out var battle))
            return;

        battle.Game->debugFlag = debugFlags;
        if (!Clock.Advance(battle))
            return;

        // After the end only the dead go on dying.
        Deaths.Pass(battle);
        battle.Field->FindUnits(battle);
        if (!battle.IsDecided)
            Compute(battle);
    }

    private static void Compute(in Battle battle)
    {
        Marks.Clear(battle);
        DebugOrders.Apply(battle);
        Mp.Pass(battle);
        for (var team = 0; team < Battle.Teams; team++)
            Hand.Pass(battle, team);
        CpuPlayer.Play(battle);
        RaidPlayer.Play(battle);

        Rushes.Pass(battle);
        UnitClock.Pass(battle);
        Deployment.Pass(battle);
        Paths.Refresh(battle);
        battle.Field->GatherBodies(battle);

        Towers.Act(battle);
        Cannons.Act(battle);
        CarriedAbilities.Act(battle);
        Acting.Act(battle);
        DrawBullets.Fly(battle);
        Bullets.Fly(battle);
        Gimmicks.Work(battle);

        Movement.Move(battle);
        Damage.Apply(battle);
        Towers.Fall(battle);
        battle.Kept->RunCycles++;
        Decision.Decide(battle);
        Clock.Stop(battle);
    }
}
