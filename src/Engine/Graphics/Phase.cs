namespace Qel.Engine;

/// <summary>
/// The steps in which a camera draws everything that it sees. Each goes through all things before the next one begins.
/// </summary>
public enum Phase
{
    /// <summary>What lies flat below everything else.</summary>
    Ground,

    /// <summary>Shadows that fall on the ground.</summary>
    Shadow,

    /// <summary>Flat marks on the ground, below what stands there.</summary>
    Marks,

    Solid,

    /// <summary>The lines around solid things.</summary>
    Ink,

    /// <summary>See-through things, the far ones first.</summary>
    Clear,

    Canvas,

    /// <summary>Only for cameras that draw nothing but the shapes of things, from which shadows are made.</summary>
    Silhouette,

    /// <summary>Not a camera's: one picture is drawn into another, in up to five steps.</summary>
    Copy,
}
