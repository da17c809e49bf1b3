/*
 * Checks the attack that costs the attacker its life: the leaper dies, and its burst has to deal
 * damage and pass on the freeze it carries.
 */
namespace Qel.Simulation.Tests;

public unsafe class LastRunTests
{
    private const int Leaper = 1001;
    private const int Victim = 1002;
    private const int Freeze = 9;

    [Fact]
    public void Burst_brings_along_what_the_unit_carries()
    {
        var data = Casts.Bare(
                new Troop(Leaper)
                {
                    Attack = MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK_DEAD,
                    Circle = (1.5f, 0), Reach = 1.5f, Abilities = [Freeze],
                },
                new Troop(Victim) { Speed = 0 })
            .Add(
                new MstAbilityRecord { Id = Freeze, Type = MstAbilityTypeEnum.AB_TYPE_FREEZE, RefId = 1 },
                new MstAbilityFreezeRecord { Id = 1, EffTime = 2 });
        using var battle = new TestBattle(data, new(Leaper), new(Victim));
        battle.Run();
        battle.Play(0, Leaper, 12, 6);
        battle.Play(1, Victim, 12, 8);

        // At most 6 seconds, so a leaper that stays alive fails the assertion below instead of
        // hanging the test.
        for (var i = 0; i < 60 && battle.Unit(0)->state != UnitState.UnitState_Dead; i++)
            battle.Run();

        Assert.Equal(UnitState.UnitState_Dead, battle.Unit(0)->state);
        // The victim is judged one cycle after the death, well within the 2 seconds of the freeze.
        // 100 - 10 = 90 means it was hit once.
        battle.Run();
        Assert.True(battle.Unit(1)->Has(UnitFlagType.UnitFlag_Freeze));
        Assert.Equal(90, battle.Unit(1)->hp);
    }
}
