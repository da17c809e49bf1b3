/*
 * Keeps a diary of what views go through. Both kinds of witness look up the Life of their unit
 * number when they are initialised and let it follow their events. Views with the same number
 * share one entry, which is how a second appearance is noticed.
 */
using Qel.Client.App;

namespace Qel.Client.Tests.Battle;

/// <summary>What happened to a unit.</summary>
internal sealed record Life
{
    public int Births { get; set; }

    public int Strikes { get; set; }

    public int Deaths { get; set; }

    public void Follow(BattleObjectBase unit)
    {
        Births++;
        unit.EnterAttackState += _ => Strikes++;
        unit.DestroyBattleObject += _ => Deaths++;
    }
}

internal sealed class Witness(Dictionary<int, Life> diary) : UnitBase
{
    protected override void InitEtc(in UnitBaseWork work) => diary.Of(work.unitNo).Follow(this);
}

internal sealed class DrawingWitness(Dictionary<int, Life> diary) : UnitDrawBase
{
    protected override void InitEtc(in UnitBaseWork work) => diary.Of(work.unitNo).Follow(this);
}

internal static class Diaries
{
    /// <summary>
    /// Stores the new entry before returning it, so what the caller counts stays in the diary.
    /// </summary>
    public static Life Of(this Dictionary<int, Life> diary, int unitNo) =>
        diary.TryGetValue(unitNo, out var life) ? life : diary[unitNo] = new();
}
