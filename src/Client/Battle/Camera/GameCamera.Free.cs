/*
 * Works out each turn from a base pose and not from the present one, so turns don't add up. With
 * Enabled3DCamera off, that base is the normal start pose. Moves, turns and zooms end by recording
 * the camera's pose, which LastPose gives to InitStartCameraLerp as the way home while
 * Enabled3DCamera is on.
 */
namespace Qel.Client.App;

/// <summary>The free view of replays, which turns around the field.</summary>
public sealed partial class GameCamera
{
    private const float ViewDistance = 20;

    private Vector3 _3DCameraStartPos = new(0, 42, -62);
    private Vector3 _3DCameraStartRotation = new(34, 0, 0);
    private (Vector3 Position, Vector3 View, Quaternion Rotation, float Fov) _3DCameraLast;

    /// <summary>The pose that the camera returns to.</summary>
    private (Vector3 Position, Vector3 View, Quaternion Rotation, float Fov) LastPose => Enabled3DCamera
        ? _3DCameraLast
        : (_startPos, _startViewPos, Angles.FromEuler(new(_startRotationX, _startRotationY, 0)), _startFov);

    private (Vector3 Position, Vector3 Angles) BasePose => Enabled3DCamera
        ? (_3DCameraStartPos, _3DCameraStartRotation)
        : (_startPos, new Vector3(_startRotationX, _startRotationY, 0));

    public void Set3DCamera()
    {
        _actionPos = _3DCameraStartPos;
        Pose(_3DCameraStartPos, _3DCameraStartRotation);
        SetLast3DCamera();
    }

    /// <summary>Turns the present view around the middle of the field.</summary>
    public void AddRotYFromOriginPos(float degrees) => Turn(new(0, degrees, 0));

    public void AddRotXFromOriginPos(float degrees) => Turn(new(degrees, 0, 0));

    public void AddFov(float value)
    {
        // Counted from the start value: adding 5 twice still gives _startFov + 5.
        Camera.FieldOfView = _startFov + value;
        SetLast3DCamera();
    }

    public void Set3DCameraPos(Vector3 position)
    {
        // The base pose stays as it was, so the next turn doesn't start from this position.
        Transform.Position = _actionPos = position;
        SetLast3DCamera();
    }

    private void Turn(Vector3 angles)
    {
        var pose = BasePose;
        _actionPos = Vector3.Transform(pose.Position, Angles.FromEuler(angles));
        Pose(_actionPos, pose.Angles + angles);
        SetLast3DCamera();
    }

    private void TurnFreePose()
    {
        // Half a turn about the upright axis: (0, 42, -62) becomes (0, 42, 62). The camera itself
        // stays until the next Set3DCamera or turn.
        _3DCameraStartPos = new(-_3DCameraStartPos.X, _3DCameraStartPos.Y, -_3DCameraStartPos.Z);
        _3DCameraStartRotation.Y += 180;
    }

    /// <summary>
    /// Reads the camera back, so it has to run after the change.
    /// </summary>
    private void SetLast3DCamera() => _3DCameraLast =
        (Transform.Position, Transform.Position + Transform.Forward * ViewDistance, Transform.Rotation, Camera.FieldOfView);
}
