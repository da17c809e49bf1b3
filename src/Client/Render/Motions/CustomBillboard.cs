namespace Qel.Client;

/// <summary>Turns a thing in the world toward a camera, with its front or its back as it stood at first.</summary>
public sealed class CustomBillboard : Component
{
    private Transform? _target;
    private bool _isReverse;

    /// <summary>Also looks up and down.</summary>
    public bool RotationX { get; init; } = true;

    /// <summary>Also looks to the sides.</summary>
    public bool RotationY { get; init; } = true;

    /// <summary>It turns whichever side was nearer; otherwise the front.</summary>
    public bool EnableTwoSide { get; init; } = true;

    /// <summary>Turns around its parent's middle, not its own.</summary>
    public bool EnableParentCenter { get; init; } = true;

    /// <summary>Null is the first camera of the scene.</summary>
    public void SetCamera(Camera? camera)
    {
        _target = camera.IfAlive()?.Transform ?? Components.Find<Camera>()?.Transform;
        if (_target is not null && EnableTwoSide)
            _isReverse = Vector3.Dot(Transform.Forward, _target.Forward) > 0;
    }

    protected override void OnStart() => SetCamera(null);

    protected override void OnUpdate()
    {
        if (_target is null || _target.SceneObject.IsDestroyed)
            SetCamera(null);
        if (_target is null)
            return;

        var (own, seen) = (Transform.Position, _target.Position);
        var view = new Vector3(RotationY ? seen.X : own.X, RotationX ? seen.Y : own.Y, seen.Z);
        var center = EnableParentCenter ? Transform.LocalPosition : Vector3.Zero;
        Transform.LocalPosition -= Vector3.Transform(center, Transform.LocalRotation);
        Transform.LookAt(_isReverse ? own * 2 - view : view);
        Transform.LocalPosition += Vector3.Transform(center, Transform.LocalRotation);
    }
}
