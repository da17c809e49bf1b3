/*
 * Checks that the allocators hand a master record to the callback set for its kind. The class
 * itself plays the battle tables: it registers as BattleMaster.Tables, which is shared by the
 * whole program, and takes itself out again in Dispose. Kinds without a callback are passed over,
 * and values outside the known ones throw.
 */
using Qel.Client.App;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

public sealed class AllocatorTests : World, IDisposable, IBattleTables
{
    public AllocatorTests() => BattleMaster.Tables = this;

    /// <summary>
    /// Listing IDisposable again on the class makes callers through the interface land here. The
    /// plain Dispose() below is the inherited one, so this does not call itself.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        BattleMaster.Tables = null;
    }

    IMasterRecord[] IBattleTables.Get(Type recordType) =>
        recordType == typeof(MstAbilityMinionrushRecord) ? [new MstAbilityMinionrushRecord { Id = 5 }] : [];

    [Fact]
    public void Details_go_to_whoever_waits_for_their_kind()
    {
        var got = new List<object?>();
        var abilities = new MstAbilityAllocator { OnGetMinionrushRecord = got.Add, OnGetHealRecord = got.Add };
        abilities.Call(new() { Type = MstAbilityTypeEnum.AB_TYPE_RUSH, RefId = 5 });
        abilities.Call(new() { Type = MstAbilityTypeEnum.AB_TYPE_HEAL, RefId = 5 });
        abilities.Call(new() { Type = MstAbilityTypeEnum.AB_TYPE_STUN, RefId = 5 });
        abilities.Call(new() { Type = MstAbilityTypeEnum.AB_TYPE_GRAVITY, RefId = 5 });
        // The rush finds the row with Id 5. The table for heals is empty, so its callback is still
        // called, but with null. Stun and gravity have no callback and add nothing.
        Assert.Equal([5, null], got.Select(row => (row as IMasterRecord)?.Id));
        Assert.Throws<ArgumentOutOfRangeException>(() => abilities.Call(new() { Type = (MstAbilityTypeEnum)21 }));

        var draws = new MstDrawTypeAllocator { CircleCreateDamage = got.Add };
        draws.Call(new() { ParamType = MstDrawTypeEnum.CIRCLE_CREATE_DAMAGE });
        draws.Call(new() { ParamType = MstDrawTypeEnum.STRAIGHT_JUMP });
        draws.Call(null);
        // Two entries from the abilities and one from the circle; the jump and the null add none.
        Assert.Equal(3, got.Count);
        Assert.Throws<ArgumentOutOfRangeException>(() => draws.Call(new() { ParamType = MstDrawTypeEnum.MULTIPLE_STRAIGHT_BULLET }));

        got.Clear();
        var arrivals = new MstAbilityDeployeffectAllocator { WallStraw = got.Add, Odin = got.Add, Jeanne = got.Add };
        for (var id = 0; id < 10; id++)
            arrivals.Call(new() { Id = id });
        Assert.Equal([1, 4, 9], got.Select(row => (row as IMasterRecord)?.Id));
        Assert.Throws<ArgumentOutOfRangeException>(() => arrivals.Call(new() { Id = 10 }));

        Assert.Throws<ArgumentOutOfRangeException>(() => new MstAbilityDeadeffectAllocator().Call(new() { Id = 17 }));
        new MstAbilityDeadeffectAllocator().Call(new() { Id = 12 }); // a variant that nobody can wait for
    }
}
