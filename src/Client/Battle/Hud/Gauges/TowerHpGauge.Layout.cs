/*
 * Builds the tower's gauge from a bar, an icon at its left end and a label for the hit points.
 */
namespace Qel.Client.App;

public sealed partial class TowerHpGauge
{
    private const float Length = 92;

    private readonly Gauge _hpGauge;
    private readonly Image _icon = new() { Width = 34, Height = 34, X = -Length / 2 + 2, Y = 2 };
    private readonly Label _hp = new()
    {
        Font = Fonts.Tiny, Alignment = Anchor.MiddleCenter, X = 9, Y = 1, Width = Length, Height = 20,
    };

    public TowerHpGauge()
    {
        // Gauge puts its pivot at the left, so X is the bar's left edge: 6 - 46 = -40, and the bar
        // reaches to 52.
        _hpGauge = new(Art.TowerGroove, (Art.TowerBlue, Art.TowerRed), Length, height: 20, rim: 2.5f) { X = 6 - Length / 2 };
        Children = [_hpGauge, _icon, _hp];
        StarNameManager.Instance.GiveWayTo(_hpGauge, _icon);
    }
}
