using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Tips its object back, away from the viewer, however the objects above it are turned: a steep camera then sees faces
/// in place of hats. Besides this only motions turn the object itself.
/// </summary>
public sealed class Leaning : Component
{
    public float Degrees { get; set; } = 26;

    /// <summary>The way from the viewer to the scene along the ground: +1 for one who looks along z, or -1.</summary>
    public static float Way { get; set; } = 1;

    protected internal override void OnLateUpdate()
    {
        var around = Transform.Parent?.Rotation ?? Quaternion.Identity;
        var lean = Quaternion.CreateFromAxisAngle(Vector3.UnitX, Degrees * Way * MathF.PI / 180);
        var turn = Quaternion.Inverse(around) * lean * around;
        Rest.Of(SceneObject).Turn(turn);
    }
}
