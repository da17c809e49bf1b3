namespace Qel.Engine;

public enum Align
{
    /// <summary>Fills the space; what has a size of its own stands in the middle.</summary>
    Stretch,

    /// <summary>Left or above.</summary>
    Start,
    Center,
    End,
}
