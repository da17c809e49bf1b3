using System.Numerics;

namespace Qel.Client.App;

public sealed partial class Ground
{
    private const float ApproachDistance = 4.5f;

    /// <summary>A unit has come near to a tower.</summary>
    public bool CheckApproachEnemy(TowerBase tower, UnitBase unit) =>
        Vector3.Distance(tower.Transform.Position, unit.Transform.Position) < ApproachDistance;
}
