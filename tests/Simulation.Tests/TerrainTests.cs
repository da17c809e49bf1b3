/*
 * Tests how the stage steers units: ponds, grass and fire, buildings in the way, fallen towers and
 * the size of the map. Tests with terrain get their master data from With and Terrain, which lay
 * one patch of 3 by 2 around the origin. They must also pass Casts.PondStage to the battle,
 * because the patch belongs to that stage. Where a unit of team 0 has to arrive somewhere, the
 * towers of team 1 show it by falling below their first 1000 hit points.
 */
namespace Qel.Simulation.Tests;

public unsafe class TerrainTests
{
    private const int Walker = 1;
    private const int Tower = 2;

    /// <summary>A pond lies between the unit and the tower it goes to.</summary>
    [Theory]
    [InlineData(MstActiveAreaEnum.GROUND, false)]
    [InlineData(MstActiveAreaEnum.AIR, true)]
    public void Ponds_are_walked_around_and_flown_over(MstActiveAreaEnum moves, bool crosses)
    {
        using var battle = new TestBattle(
            With(Terrain(MstStageGimmickTypeEnum.Pond, null), new Troop(Walker) { Moves = moves }),
            stage: Casts.PondStage);
        var unit = battle.Stand(0, Walker, 0, -3);
        var wasInPond = false;
        // Ends with the first hit on the tower or after 200 cycles. The last assertion tells the
        // two apart, so a unit that got stuck does not pass for one that walked around.
        for (var cycle = 0; cycle < 200 && battle.Tower(1, 1)->hp == 1000; cycle++)
        {
            battle.Run();
            // The pond reaches 1.5 and 1 from the origin. Looking 0.1 further inside keeps a unit
            // that only skirts the edge from counting as one that crosses.
            wasInPond |= MathF.Abs(unit->currentPos.x) < 1.4f && MathF.Abs(unit->currentPos.z) < 0.9f;
        }
        Assert.Equal(crosses, wasInPond);
        Assert.True(battle.Tower(1, 1)->hp < 1000);
    }

    /// <summary>
    /// 32 by 16 are 512 cells and fit, 33 by 16 are 528 and do not. The number of cells is not the
    /// only limit: 300 by 1 has fewer and is refused too, as is a width of 0.
    /// </summary>
    [Theory]
    [InlineData(32, 16, true)]
    [InlineData(33, 16, false)]
    [InlineData(300, 1, false)]
    [InlineData(0, 14, false)]
    public void A_stage_needs_room_in_the_work_memory(int width, int height, bool isAccepted)
    {
        var data = Casts.Bare().With<MstStageParameterRecord>(Casts.Stage * 100, map => (map.Width, map.Height) = (width, height));
        using var battle = new TestBattle(data);
        Assert.Equal(isAccepted, battle.EntryResult == (int)OrderResult.Accepted);
    }

    [Fact]
    public void A_unit_whose_tower_has_fallen_goes_on_to_the_next()
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(Walker) { Hp = 9000 }));
        var unit = battle.Stand(0, Walker, 8, 3);
        battle.Run(20);
        // The unit comes from x 8 and loses its tower on the way. It must turn to the middle tower
        // 1, while tower 0 on the far side keeps its 1000.
        battle.Tower(1, 2)->hp = 0;
        battle.Run(150);
        Assert.Equal(1000, battle.Tower(1, 0)->hp);
        Assert.True(battle.Tower(1, 1)->hp < 1000, $"It stands at {unit->currentPos.x}, {unit->currentPos.z}.");
    }

    [Theory]
    [InlineData(MstAttackTargetEnum.UNIT, true)] // cannot hit it, so it walks around
    [InlineData(MstAttackTargetEnum.BUILDING, false)]
    public void A_building_in_the_way_is_passed_or_attacked(MstAttackTargetEnum targets, bool passes)
    {
        using var battle = new TestBattle(Casts.Bare(
            new(Walker) { Targets = targets },
            new(Tower) { Hp = 5000, Damage = 0, Speed = 0, Radius = 0.9f, Category = MstUnitCategoryEnum.BUILD }));
        var building = battle.Stand(1, Tower, 0.5f, 1);
        var unit = battle.Stand(0, Walker, 0.5f, -2);
        battle.Run(80);
        // The building at z 1 with radius 0.9 ends at z 1.9. Either the unit got beyond 2 and left
        // the building whole, or it did neither, so one bool serves for both halves.
        Assert.Equal((passes, passes), (unit->currentPos.z > 2, building->hp == 5000));
    }

    [Fact]
    public void Grass_hides_whom_it_is_for_until_they_strike()
    {
        var grass = new MstStageGimmickEffectRecord
        {
            EffetctType = MstStageEffectTypeEnum.Stealth, Adapt = MstStageEffectAdaptFlags.Ground,
        };
        // The walker strikes only at what flies, so the ground troop 4 does not tempt it out of
        // hiding. The effect is for the ground alone, which is why the flyer in the same grass
        // stays visible.
        using var battle = new TestBattle(With(
            Terrain(MstStageGimmickTypeEnum.Grass, grass),
            new(Walker) { Speed = 0, Reach = 3, Area = MstAttackAreaEnum.AIR },
            new(3) { Speed = 0, Damage = 0, Moves = MstActiveAreaEnum.AIR },
            new(4) { Speed = 0, Reach = 3 }), stage: Casts.PondStage);
        var hidden = battle.Stand(0, Walker, 0, 0);
        var flyer = battle.Stand(0, 3, 0.3f, 0);
        battle.Run(2);
        Assert.True((*hidden).Has(UnitFlagType.UnitFlag_Stealth) && !(*flyer).Has(UnitFlagType.UnitFlag_Stealth));

        battle.Stand(1, 4, 0, 2.5f);
        // Troop 4 stands 2.5 away with a reach of 3, so only the hiding keeps the walker at 100.
        battle.Run(20);
        Assert.Equal(100, hidden->hp);
        battle.Stand(1, 3, 0, 2); // something to strike at
        // The walker strikes at the new flyer and can then be struck by troop 4. Troop 3 does no
        // damage, so the loss is not its doing.
        battle.Run(30);
        Assert.True(hidden->hp < 100);
    }

    /// <summary>
    /// Damage takes ParamValue 5 every 0.5 seconds: 20 cycles are 2 seconds, so four times 5 leave
    /// 80 of 100. Buff and Debuff take ParamInt 40 as a percentage up or down.
    /// </summary>
    [Theory]
    [InlineData(MstStageEffectTypeEnum.Damage, 80, 1)] // 5 every half second
    [InlineData(MstStageEffectTypeEnum.Buff, 100, 1.4f)]
    [InlineData(MstStageEffectTypeEnum.Debuff, 100, 0.6f)]
    public void Terrain_works_on_those_in_it(MstStageEffectTypeEnum type, int hp, float speed)
    {
        var effect = new MstStageGimmickEffectRecord
        {
            EffetctType = type, ParamInt = 40, ParamInterval = 0.5f, ParamValue = 5, Adapt = MstStageEffectAdaptFlags.All,
        };
        using var battle = new TestBattle(
            With(Terrain(MstStageGimmickTypeEnum.Fire, effect), new Troop(Walker) { Radius = 0.1f }),
            stage: Casts.PondStage);
        var outside = battle.Stand(0, Walker, 5, -3);
        var unit = battle.Stand(0, Walker, 0, 0);
        // At this speed the unit hardly moves in 20 cycles, and speed * 100 below is just the
        // factor that the terrain adds.
        unit->param.mSpeed = 0.01f; // stays inside
        var before = unit->hp;
        battle.Run(20);
        Assert.Equal((hp - 100, 100f), (unit->hp - before, outside->hp));
        Assert.Equal(speed, unit->speed * 100, 0.001f);
    }

    /// <summary>
    /// An iterator: nothing runs, not even the change to the caller's effect, until the rows are
    /// enumerated. X 11 with width 3 has its middle at 12.5 and Y 6 with height 2 at 7, which is
    /// the origin for unit positions.
    /// </summary>
    private static IEnumerable<IMasterRecord> Terrain(MstStageGimmickTypeEnum type, MstStageGimmickEffectRecord? effect)
    {
        yield return new MstStageGimmickRecord { Id = 1, GimmickType = type, Width = 3, Height = 2, Effect = 1 };
        yield return new MstStageParameterRecord { Id = 1, StageId = Casts.PondStage, DataType = 4, DataId = 1, X = 11, Y = 6 };
        // The gimmick refers to effect 1, so a record with that Id is given even for terrain
        // without an effect.
        effect ??= new();
        effect.Id = 1;
        yield return effect;
    }

    private static MasterData With(IEnumerable<IMasterRecord> terrain, params Troop[] troops) =>
        Casts.Bare(troops).Add(Casts.StageRows(Casts.PondStage)).Add(terrain);
}
