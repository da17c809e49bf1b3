namespace Qel.Engine;

/// <summary>How drawing uses the depth of what stands already.</summary>
public enum DepthUse
{
    TestAndWrite,
    Test,
    None,
}

public enum Faces
{
    Front,
    Back,
    Both,
}

/// <summary>One of the steps in which a shader draws a thing: the source's variant and what happens around it.</summary>
public sealed record Pass(Phase Phase, params string[] Keywords)
{
    /// <summary>Most passes of a phase.</summary>
    public const int MostSteps = 5;

    /// <summary>Number among the passes of the same phase, for shaders that work in steps.</summary>
    public int Step { get; init; }

    public DepthUse Depth { get; init; }

    public Faces Faces { get; init; }

    /// <summary>Mixes with the picture, the way the material's blend numbers say.</summary>
    public bool Blends { get; init; }

    public Stencil Stencil { get; init; }

    /// <summary>Draws only the pieces that have an ink line; small parts don't need it.</summary>
    public bool LeavesOutDetails { get; init; }
}
