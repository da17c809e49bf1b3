namespace Qel.Content.Figures;

/// <summary>How a figure gets along.</summary>
public enum Gait
{
    /// <summary>Quick steps on short legs.</summary>
    Walker,

    /// <summary>Rocks from side to side.</summary>
    Waddler,
    Hopper,
    Flyer,

    /// <summary>Slow steps that shake the ground.</summary>
    Heavy,

    /// <summary>On four legs, or bent forward.</summary>
    Runner,

    /// <summary>On wheels.</summary>
    Roller,

    /// <summary>On bent runners, back and forth.</summary>
    Rocker,

    /// <summary>Glides without legs.</summary>
    Floater,

    /// <summary>On its belly: it stretches and draws in.</summary>
    Creeper,

    /// <summary>A building.</summary>
    Still,
}
