namespace Qel.Content.Master.Pieces;

/// <summary>What flies from an attacker to its target.</summary>
/// <param name="Look">The middle of its effect's name.</param>
/// <param name="Speed">Cells per second.</param>
/// <param name="Arc">Height of its flight at full reach.</param>
public sealed record Missile(string Look, float Speed = 9, float Arc = 0)
{
    public static readonly Missile Acorn = new("Acorn", 9, 1.2f);
    public static readonly Missile Arrow = new("Arrow", 11, 0.6f);
    public static readonly Missile Ball = new("Ball", 8, 1.2f);
    public static readonly Missile Beam = new("Beam", 20);
    public static readonly Missile Bomb = new("Bomb", 6, 2);
    public static readonly Missile Bubble = new("Bubble", 7);
    public static readonly Missile Card = new("Card", 10);
    public static readonly Missile Cork = new("Cork", 12);
    public static readonly Missile Flame = new("Flame", 8);
    public static readonly Missile Honey = new("Honey", 8, 1);
    public static readonly Missile Ice = new("Ice", 9);
    public static readonly Missile Leaf = new("Leaf", 9);
    public static readonly Missile Note = new("Note", 7);
    public static readonly Missile Paint = new("Paint", 8, 0.8f);
    public static readonly Missile Parcel = new("Parcel", 8, 1.4f);
    public static readonly Missile Pie = new("Pie", 7, 1.6f);
    public static readonly Missile Ring = new("Ring", 9);
    public static readonly Missile Rocket = new("Rocket", 10, 1);
    public static readonly Missile Sand = new("Sand", 8);
    public static readonly Missile Seed = new("Seed", 9, 0.8f);
    public static readonly Missile Spark = new("Spark", 14);
    public static readonly Missile Star = new("Star", 8);

    /// <summary>Volleys scatter so far around their target.</summary>
    public float Spread { get; init; }

    /// <summary>The missile's effect; the same name with "Hit" shows where it ends.</summary>
    public string Effect => $"be_Bullet_{Look}_a";

    public string HitEffect => $"be_Bullet_{Look}_Hit_a";
}
