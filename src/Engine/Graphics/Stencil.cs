namespace Qel.Engine;

/// <summary>When a pixel passes: how the reference compares to what is stored. Materials hold these numbers.</summary>
public enum Comparison
{
    None,
    Never,
    Less,
    Equal,
    LessOrEqual,
    Greater,
    NotEqual,
    GreaterOrEqual,
    Always,
}

/// <summary>What happens to the stored value where a pixel passes. Materials hold these numbers.</summary>
public enum StencilOperation
{
    Keep,
    Zero,
    Replace,
    Increase,
}

/// <summary>How drawing tests and writes the stencil, from which masks are made. The default leaves it alone.</summary>
public readonly record struct Stencil(
    Comparison Comparison,
    int Reference,
    StencilOperation Operation = StencilOperation.Keep,
    int ReadMask = 255,
    int WriteMask = 255)
{
    /// <summary>Writes the stencil only.</summary>
    public bool HidesColor { get; init; }
}
