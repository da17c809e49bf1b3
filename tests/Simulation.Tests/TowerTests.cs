/*
 * Tests the waves and shots of towers, the shots of a cannon and the rush of a minion. It asks
 * partly through the static OvBtl functions, which take the battle's work memory first, and partly
 * by reading the battle's records between cycles. Several expectations hold for an exact number of
 * cycles, so a change in the simulation's timing needs new numbers here.
 */
namespace Qel.Simulation.Tests;

public unsafe class TowerTests
{
    /// <summary>
    /// Names tower (0, 1), both as an argument of the OvBtl functions and in the shootNo of its
    /// bullets.
    /// </summary>
    private const int Centre = 10001;

    [Fact]
    public void A_wave_is_announced_and_comes_where_it_was_shown()
    {
        using var battle = new TestBattle(Casts.Playable());
        var tower = battle.Tower(0, 1);
        // The omen comes in cycle 31: the flag must be off after 30 cycles and on after one more.
        battle.Run(30);
        Assert.False((*tower).Has(TowerFlagType.TowerFlag_MinionOmenTower));
        battle.Run(1);
        Assert.True((*tower).Has(TowerFlagType.TowerFlag_MinionOmenTower));

        int number;
        DavarudEdOreZodiru.OvBtl_GetTowerExcreteMinionNum(battle.Work, 0, 0, Centre, (nint)(&number));
        Assert.Equal(2, number);
        // Two places are enough because the number, which is also passed along, was just asserted
        // to be 2.
        var places = stackalloc PointData[2];
        DavarudEdOreZodiru.OvBtl_GetTowerExcreteMinionPos(battle.Work, 0, 0, Centre, (nint)places, number);
        battle.Run(40);
        for (var i = 0; i < 2; i++)
            Assert.Equal((places[i].x, places[i].z), (battle.Unit(0, 2 + i)->oldPos.x, battle.Unit(0, 2 + i)->oldPos.z));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(600, 1.5f)] // after the rule's change
    public void Waves_come_faster_later(int cycles, float rate)
    {
        using var battle = new TestBattle(Casts.Playable());
        // At least one cycle runs before the rate is asked for: after 1 cycle it is 1, after 601
        // it is 1.5.
        battle.Run(cycles + 1);
        Assert.Equal(rate, DavarudEdOreZodiru.OvBtl_GetTowerExcreteMinionIntervalRate(battle.Work, 0, 0, Centre));
    }

    [Fact]
    public void Waves_can_be_held_back()
    {
        using var battle = new TestBattle(Casts.Playable());
        DavarudEdOreZodiru.OvBtl_TowerExcreteForceStop(battle.Work, 0);
        // The test above finds a wave on the field by cycle 71, so 200 cycles with an empty first
        // slot show that the stop holds.
        Assert.Equal(0, battle.Run(200).Unit(0)->unitNo);
        DavarudEdOreZodiru.OvBtl_TowerExcreteForceStart(battle.Work, 0);
        Assert.NotEqual(0, battle.Run(80).Unit(0)->unitNo);
    }

    /// <summary>The client shows a shot of a tower or cannon by these changes alone.</summary>
    [Fact]
    public void Shots_can_be_seen()
    {
        using var battle = new TestBattle(Casts.Playable());
        battle.Stand(1, 1006, 0, -3);
        var cannon = (CannonWork*)&((TeamData*)&battle.Game->team)->cannons;
        var (towerShots, cannonShots, towerBullets, cannonBullets) = (0, 0, 0, 0);
        for (var cycle = 0; cycle < 60; cycle++)
        {
            // Read before the cycle, since a shot shows only as a difference: the tower goes from
            // state 4 to 1 with its flag set, the cannon loses atkReady.
            var (state, ready) = (battle.Tower(0, 1)->state, cannon->atkReady);
            battle.Run();
            var tower = battle.Tower(0, 1);
            towerShots += state == 4 && tower->state == 1 && (*tower).Has(TowerFlagType.TowerFlag_Attacked) ? 1 : 0;
            cannonShots += ready && !cannon->atkReady ? 1 : 0;
            for (var slot = 0; slot < 20; slot++)
            {
                var bullet = battle.Bullet(0, slot);
                // A timer of 0 marks a bullet as new, so it is counted once and not again in each
                // cycle of its flight.
                towerBullets += bullet->enable && bullet->timer == 0 && bullet->shootNo == Centre ? 1 : 0;
                cannonBullets += bullet->enable && bullet->timer == 0 && bullet->shootNo == (uint)cannon->uniqueID ? 1 : 0;
            }
        }
        Assert.Equal((towerBullets, cannonBullets), (towerShots, cannonShots));
        // Without this, a battle in which nobody shoots would pass with 0 equal to 0.
        Assert.True(towerShots >= 6 && cannonShots >= 1, $"{towerShots} and {cannonShots} shots.");
    }

    [Fact]
    public void A_minion_near_a_tower_runs_at_it_and_goes_down()
    {
        var data = Casts.Bare(new Troop(1) { Abilities = [16], Reach = 0.4f })
            .Add(new MstAbilityRecord { Id = 16, Type = MstAbilityTypeEnum.AB_TYPE_RUSH, RefId = 1 })
            .Add(new MstAbilityMinionrushRecord { Id = 1, RushRange = 2, AtkTower = 30, Spd = 3 });
        using var battle = new TestBattle(data);
        var unit = battle.Stand(0, 1, 0, 1);
        while (unit->enable)
            battle.Run();

        // 1000 less the AtkTower of 30 is 970, so the minion struck once, and its own team 0 has
        // the rush counted.
        Assert.Equal((970f, 1), (battle.Tower(1, 1)->hp, (int)battle.Game->logicBk.logicBkTeam[0].rushNum));
    }
}
