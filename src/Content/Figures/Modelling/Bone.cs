namespace Qel.Content.Figures;

/// <summary>The nodes that carry a figure's pieces. A figure simply leaves some of them bare.</summary>
public enum Bone
{
    /// <summary>Carries everything; it stands on the ground.</summary>
    Root,
    Body,
    Head,
    ArmR,
    ArmL,
    LegR,
    LegL,
    Tail,
    WingR,
    WingL,

    /// <summary>What code turns to a target.</summary>
    Aim,

    /// <summary>Something that turns or swings by itself: a key, a wheel, a flame.</summary>
    Extra,
}
