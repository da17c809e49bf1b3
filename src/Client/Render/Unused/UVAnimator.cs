namespace Qel.Client;

/// <summary>Lets an animation move and scale the texture of its renderer.</summary>
public sealed class UVAnimator : MaterialWriter
{
    /// <inheritdoc cref="UVAnimation3.TargetId"/>
    public int TargetId { get; init; }

    public string TargetName { get; init; } = "_MainTex";

    [Animated]
    public Vector2 Offset { get; set; }

    [Animated]
    public Vector2 Scale { get; set; } = Vector2.One;

    protected override Material? FindMaterial() => TargetId == 0 ? base.FindMaterial() : null;

    protected override void Write(Material material) => material.Set(TargetName + "_ST", new Vector4(Scale, Offset.X, Offset.Y));
}
