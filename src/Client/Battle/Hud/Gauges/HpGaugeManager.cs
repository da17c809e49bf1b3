namespace Qel.Client.App;

/// <summary>Makes the gauges that units and towers wear.</summary>
public sealed class HpGaugeManager : SingletonBehaviour<HpGaugeManager>
{
    private readonly Template<UnitHpGauge> _unitHpGauge = new(() => new());
    private readonly Template<TowerHpGauge> _towerHpGauge = new(() => new());

    /// <summary>It goes to its layer when its unit starts.</summary>
    public UnitHpGauge CreateUnitHpGauge() => _unitHpGauge.Create();

    public TowerHpGauge CreateTowerHpGauge() => _towerHpGauge.Create();
}
