namespace Qel.Content.Figures;

/// <summary>How a figure strikes.</summary>
public enum Strike
{
    Slash,

    /// <summary>Both arms come down.</summary>
    Slam,
    Cast,
    Throw,

    /// <summary>With the whole body.</summary>
    Ram,

    /// <summary>With a bow.</summary>
    Shoot,

    /// <summary>With something that kicks back.</summary>
    Fire,
    Thrust,

    /// <summary>Into an instrument, or singing.</summary>
    Blow,

    /// <summary>Around itself.</summary>
    Spin,
}
