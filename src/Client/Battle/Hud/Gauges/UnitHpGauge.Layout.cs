namespace Qel.Client.App;

public sealed partial class UnitHpGauge
{
    private const float Length = 34;

    private readonly Gauge _hpGauge =
        new(Art.HealthGroove, (Art.HealthBlue, Art.HealthRed), Length, height: 10, rim: 2) { X = -1 - Length / 2 };
    private readonly Image _level = new() { Width = 20, Height = 20 };

    /// <summary>The bar grows out of the badge, which makes room for it.</summary>
    private readonly ClipPlayer _animation;

    public UnitHpGauge()
    {
        Children = [_hpGauge, _level];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [Motions.Together(Motions.SlideIn(x: BadgePlace, seconds: 0.16f).On(_level), Motions.Grow(0.2f).On(_hpGauge))],
        });
    }

    /// <summary>How far the badge stands to the left of a bar.</summary>
    private static float BadgePlace => Length / 2 + 5;
}
