using Qel.Shared.Master;

namespace Qel.Content.Tutorial;

/// <summary>The towers as the player sees them, from the left.</summary>
public enum Tower
{
    OwnLeft,
    OwnMiddle,
    OwnRight,
    RivalLeft,
    RivalMiddle,
    RivalRight,
}

/// <summary>The corner of a balloon that points: one at the bottom stands over its thing, one on the left reaches to the right.</summary>
public enum Tail
{
    BottomRight,
    BottomLeft,
    TopRight,
    TopLeft,
}

/// <summary>Where a balloon points, or where something is shown.</summary>
/// <param name="Kind">As the rows count the kinds of places.</param>
/// <param name="Unit">Whoever stands there.</param>
/// <param name="X">So far beside it, in pixels of the screen.</param>
/// <param name="Y">So far above it.</param>
public readonly record struct Spot(int Kind, MstUnitEnum Unit = 0, int X = 0, int Y = 0)
{
    private const int FirstTower = 4;
    private const int FirstCard = 10;

    /// <summary>The column of the field above the first card, and how many there are from one card to the next.</summary>
    private const float FirstCardColumn = 8.6f;
    private const float CardColumns = 2.25f;

    public Tail Tail { get; init; } = Tail.BottomLeft;

    public static Spot Own(MstUnitEnum unit) => new(2, unit, Y: 60);

    /// <summary>Lines lead towards the rival, so what is said about them hangs below.</summary>
    public static Spot Below(MstUnitEnum unit) => new(2, unit, X: 10, Y: -80) { Tail = Tail.TopLeft };

    public static Spot Foe(MstUnitEnum unit) => new(3, unit, Y: 60);

    /// <summary>It begins beside the first card, however high the screen is.</summary>
    public static Spot MpGauge => Card(0) with { X = -200, Y = 30, Tail = Tail.BottomLeft };

    /// <summary>The rival's towers stand high up, so balloons hang below them.</summary>
    public static Spot At(Tower tower) => new(FirstTower + (int)tower, Y: tower < Tower.RivalLeft ? 70 : -50)
    {
        Tail = (tower < Tower.RivalLeft, (int)tower % 3 == 2) switch
        {
            (true, true) => Tail.BottomRight,
            (true, false) => Tail.BottomLeft,
            (false, true) => Tail.TopRight,
            _ => Tail.TopLeft,
        },
    };

    /// <summary>Below whoever stands in front of one of the player's towers.</summary>
    public static Spot InFrontOf(Tower tower) => At(tower) with { Y = 10, Tail = Tail.TopLeft };

    /// <summary>A card of the hand, from 0 on. The balloon leaves the middle free.</summary>
    public static Spot Card(int place) => new(FirstCard + place, Y: 66) { Tail = place < 2 ? Tail.BottomRight : Tail.BottomLeft };

    /// <summary>A card that shall go to a column of the field. The balloon leaves its way free.</summary>
    public static Spot Card(int place, int column) =>
        Card(place) with { Tail = column < FirstCardColumn + CardColumns * place ? Tail.BottomLeft : Tail.BottomRight };

    /// <summary>Counted from the middle of the screen, which is 1280 by 720.</summary>
    public static Spot Screen(int x, int y) => new(0, X: x, Y: y);

    public static implicit operator Spot(Tower tower) => At(tower);
}
