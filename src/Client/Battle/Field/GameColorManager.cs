namespace Qel.Client.App;

/// <summary>
/// The tints that models on the field wear for what happens to them. Each has one colour that multiplies and one that
/// adds, by the colour id of its side: 0 the own one, 1 the other.
/// </summary>
public sealed class GameColorManager : SingletonBehaviour<GameColorManager>
{
    public IReadOnlyList<Color> DamageColors { get; init; } = [new(1, 0.94f, 0.9f), Color.White];

    public IReadOnlyList<Color> DamageAddColors { get; init; } = [new(0.34f, 0.22f, 0.14f), new(0.3f, 0.25f, 0.15f)];

    public IReadOnlyList<Color> BuffColors { get; init; } = [new(1.05f, 0.95f, 0.8f), new(1.05f, 0.95f, 0.8f)];

    public IReadOnlyList<Color> BuffAddColors { get; init; } = [new(0.22f, 0.12f, 0), new(0.26f, 0.08f, 0)];

    public IReadOnlyList<Color> FreezeColors { get; init; } = [new(0.55f, 0.8f, 1), new(0.55f, 0.8f, 1)];

    public IReadOnlyList<Color> FreezeAddColors { get; init; } = [new(0.16f, 0.3f, 0.42f), new(0.16f, 0.3f, 0.42f)];

    public IReadOnlyList<Color> StunColors { get; init; } = [new(0.85f, 0.8f, 0.6f), new(0.85f, 0.8f, 0.6f)];

    public IReadOnlyList<Color> StunAddColors { get; init; } = [new(0.2f, 0.17f, 0), new(0.2f, 0.17f, 0)];

    public IReadOnlyList<Color> RecoveryColors { get; init; } = [new(0.9f, 1, 0.9f), new(0.9f, 1, 0.9f)];

    public IReadOnlyList<Color> RecoveryAddColors { get; init; } = [new(0.08f, 0.32f, 0.1f), new(0.08f, 0.32f, 0.1f)];

    public IReadOnlyList<Color> SlowColors { get; init; } = [new(0.7f, 0.62f, 0.95f), new(0.7f, 0.62f, 0.95f)];

    public IReadOnlyList<Color> SlowAddColors { get; init; } = [new(0.08f, 0, 0.2f), new(0.08f, 0, 0.2f)];

    /// <summary>Of what an aimed attack would hit.</summary>
    public Color AtkTgtAddColor { get; init; } = new(0.6f, 0.34f, 0);

    /// <summary>Seconds in which that tint fades, again and again.</summary>
    public float AtkTgtSpeed { get; init; } = 0.5f;

    public Color GetDamageColor(int colorid) => DamageColors[colorid];

    public Color GetDamageAddColor(int colorid) => DamageAddColors[colorid];

    public Color GetBoostColor(int colorid) => BuffColors[colorid];

    public Color GetBoostAddColor(int colorid) => BuffAddColors[colorid];

    public Color GetFreezeColor(int colorid) => FreezeColors[colorid];

    public Color GetFreezeAddColor(int colorid) => FreezeAddColors[colorid];

    public Color GetStunColor(int colorid) => StunColors[colorid];

    public Color GetStunAddColor(int colorid) => StunAddColors[colorid];

    public Color GetRecoveryColor(int colorid) => RecoveryColors[colorid];

    public Color GetRecoveryAddColor(int colorid) => RecoveryAddColors[colorid];

    public Color GetSlowColor(int colorid) => SlowColors[colorid];

    public Color GetSlowAddColor(int colorid) => SlowAddColors[colorid];
}
