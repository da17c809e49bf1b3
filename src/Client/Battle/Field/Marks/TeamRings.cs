namespace Qel.Client.App;

/// <summary>Rings in the colour of their side around the feet of all units that move: one sees at a glance whose they are.</summary>
public sealed class TeamRings : FootMarks
{
    private const float Strength = 0.8f;

    private readonly uint[] _colors =
        [.. Enumerable.Range(0, 3).Select(id => (UnitTemplates.TeamColorOf(id) with { A = Strength }).ToBytes())];

    protected override void AddAll()
    {
        if (!GameManager.Exists)
            return;

        foreach (var unit in GameManager.Instance.UnitList)
        {
            if (IsMarked(unit))
                Add(unit.Transform.Position, unit.UnitRadius + 0.15f, Ring, _colors[unit.GetColorId()]);
        }
    }

    /// <summary>Buildings have their cells, and who hides shall not be found by his ring.</summary>
    private static bool IsMarked(UnitBase unit) =>
        unit.UnitDisp && unit.IsStanding && unit.CurrentState != BtlLogicEnum.UnitState.UnitState_Dead
        && !unit.IsBuilding() && !unit.IsStealth() && !unit.IsSkillStealth();
}
