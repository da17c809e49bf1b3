namespace Qel.Client;

/// <summary>Colours a line in the world.</summary>
public sealed class OvLineRenderer : MaterialWriter
{
    [Animated]
    public Color Color { get; set; } = Color.White;

    protected override void Write(Material material) => material.Set("_Color", Color);
}
