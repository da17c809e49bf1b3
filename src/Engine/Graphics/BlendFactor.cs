namespace Qel.Engine;

/// <summary>What a colour is multiplied by when it mixes with another one. Materials hold the numbers.</summary>
public enum BlendFactor
{
    Zero = 0,
    One = 1,
    TargetColor = 2,
    SourceColor = 3,
    OneMinusTargetColor = 4,
    SourceAlpha = 5,
    OneMinusSourceColor = 6,
    TargetAlpha = 7,
    OneMinusTargetAlpha = 8,
    OneMinusSourceAlpha = 10,
}
