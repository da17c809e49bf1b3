/*
 * Writes an animatable colour into the object's own material whenever MaterialWriter calls Write.
 */
namespace Qel.Client;

/// <summary>Colours a thing in the world.</summary>
public sealed class MaterialAnimator : MaterialWriter
{
    [Animated]
    public Color Color { get; set; } = Color.White;

    /// <summary>
    /// _Color is written only where the material lacks _BaseColor.
    /// </summary>
    protected override void Write(Material material) =>
        material.Set(material.Has("_BaseColor") ? "_BaseColor" : "_Color", Color);
}
