namespace Qel.Engine;

/// <summary>What something wants of a layout along one axis.</summary>
/// <param name="Min">It can't get smaller.</param>
/// <param name="Preferred">The size at which all of it shows.</param>
/// <param name="Grow">Its share of the space that is left over.</param>
public readonly record struct Demand(float Min, float Preferred, float Grow = 0)
{
    /// <summary>Nothing inside: any size will do.</summary>
    public static Demand None => default;
}
