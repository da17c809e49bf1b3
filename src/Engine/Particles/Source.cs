using System.Numerics;

namespace Qel.Engine;

/// <summary>Where particles are born around their emitter, and which way they leave.</summary>
public delegate (Vector3 Place, Vector3 Way) Source(ref Dice dice);

/// <summary>The usual sources. Without a way of its own a particle leaves along the emitter's up.</summary>
public static class Sources
{
    public static Source Point { get; } = static (ref dice) => (Vector3.Zero, Vector3.UnitY);

    /// <summary>In all directions.</summary>
    public static Source Ball(float radius = 0) => (ref dice) =>
    {
        var way = dice.Way();
        return (way * radius * MathF.Cbrt(dice.Roll()), way);
    };

    /// <summary>Outwards over the ground from a disc, or from its edge alone.</summary>
    public static Source Disc(float radius, bool isEdge = false, float rise = 0) => (ref dice) =>
    {
        var (sin, cos) = dice.Around();
        var out_ = new Vector3(cos, 0, sin);
        return (out_ * radius * (isEdge ? 1 : MathF.Sqrt(dice.Roll())), Vector3.Normalize(out_ + Vector3.UnitY * rise));
    };

    /// <summary>The same on a canvas: outwards from a circle or its edge.</summary>
    public static Source Circle(float radius = 0, bool isEdge = false) => (ref dice) =>
    {
        var (sin, cos) = dice.Around();
        var way = new Vector3(cos, sin, 0);
        return (way * radius * (isEdge ? 1 : MathF.Sqrt(dice.Roll())), way);
    };

    /// <summary>Upwards, spread by so many degrees to each side.</summary>
    public static Source Cone(float degrees, float radius = 0) => (ref dice) =>
    {
        var (sin, cos) = dice.Around();
        var part = MathF.Sqrt(dice.Roll());
        var (lean, up) = MathF.SinCos(part * degrees * MathF.PI / 180);
        return (new Vector3(cos, 0, sin) * radius * part, new Vector3(cos * lean, up, sin * lean));
    };

    /// <summary>The same on a canvas, where nothing has depth.</summary>
    public static Source Fan(float degrees, float width = 0) => (ref dice) =>
    {
        var side = dice.Roll() * 2 - 1;
        var (lean, up) = MathF.SinCos(side * degrees * MathF.PI / 180);
        return (new Vector3(side * width / 2, 0, 0), new Vector3(lean, up, 0));
    };

    /// <summary>Anywhere in a box around the emitter, upwards.</summary>
    public static Source Box(float width, float height, float depth = 0) => (ref dice) =>
        (new Vector3(dice.Roll() - 0.5f, dice.Roll() - 0.5f, dice.Roll() - 0.5f) * new Vector3(width, height, depth), Vector3.UnitY);
}
