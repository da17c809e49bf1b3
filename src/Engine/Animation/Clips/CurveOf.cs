namespace Qel.Engine;

/// <summary>What a curve drives. Moves and turns are added to the rest, sizes and colours multiplied with it.</summary>
public enum Aspect
{
    MoveX,
    MoveY,
    MoveZ,
    TurnX,
    TurnY,
    TurnZ,
    Scale,
    ScaleX,
    ScaleY,
    ScaleZ,
    Red,
    Green,
    Blue,
    Alpha,

    /// <summary>The object is on from a half upwards.</summary>
    Active,

    /// <summary>A component's field, or the first part of one with several.</summary>
    Field,
    FieldY,
    FieldZ,
    FieldW,
}

/// <summary>
/// A curve with what it drives: a part below the player by name, "" for its own object. A field is named with its
/// component, such as "Beam.Width", see <see cref="AnimatedFields"/>.
/// </summary>
public readonly record struct CurveOf(string Part, Aspect Aspect, Curve Curve, string Field = "");
