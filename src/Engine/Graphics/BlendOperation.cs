namespace Qel.Engine;

/// <summary>How a new colour and the one that is there become one. Materials hold the numbers.</summary>
public enum BlendOperation
{
    Add = 0,

    /// <summary>Takes the new colour away from the old one.</summary>
    ReverseSubtract = 2,
}
