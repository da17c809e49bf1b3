using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Tips its object back, away from the viewer, however the objects above it are turned: a steep camera then sees faces
/// in place of hats. Besides this only motions turn the object itself.
/// </summary>
public sealed class Leaning : Component
{
    public float Degrees { get; set; } = 26;

    /// <summary>The way from the viewer to the scene along the ground.</summary>
    public static Vector3 Way { get; set; } = Vector3.UnitZ;

    protected internal override void OnLateUpdate()
    {
        var around = Transform.Parent?.Rotation ?? Quaternion.Identity;
        var lean = Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, Way), Degrees * MathF.PI / 180);
        var turn = Quaternion.Inverse(around) * lean * around;
        Rest.Of(SceneObject).Turn(turn);
    }
}
