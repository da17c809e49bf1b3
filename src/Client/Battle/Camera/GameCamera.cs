namespace Qel.Client.App;

/// <summary>
/// The eye of the battle. It looks at the field from the local player's side, moves to other poses and back, follows a
/// drawing unit, and shakes.
/// </summary>
public sealed partial class GameCamera : SingletonBehaviour<GameCamera>
{
    private const float UsualPitch = 50;
    private const float GroundReach = 300;

    /// <summary>The pose in replays and live battles.</summary>
    private static readonly Vector3 _replayWatchPos = new(0, 83.5f, -70);
    private const float ReplayWatchFov = 8.6f;

    private Vector3 _startPos;
    private Vector3 _startViewPos;
    private float _startRotationX = UsualPitch;
    private float _startRotationY;
    private float _startFov = 9;

    /// <summary>Where the camera stands but for the shake.</summary>
    private Vector3 _actionPos;

    private Vector3 _backupPos;
    private Quaternion _backupRot = Quaternion.Identity;

    /// <summary>Replays may be watched from anywhere.</summary>
    public static bool Enabled3DCamera { get; set; }

    /// <summary>Off while a sequence moves the camera.</summary>
    public bool EnableUpdate { get; set; } = true;

    public Camera Camera { get; private set; } = null!; // set when the singleton registers

    /// <summary>Shows the same with other settings; its field of view follows. By default it is the camera itself.</summary>
    public Camera ViewCamera { get => field.IsAlive() ? field : Camera; init; }

    public float PosX => _startPos.X;

    public float PosY => _startPos.Y;

    public float PosZ => _startPos.Z;

    public float ZoomMin => 70;

    public float ZoomMax => _startPos.Y;

    public float ZoomSpeed => 1;

    public Vector3 GetStartPos() => _startPos;

    /// <summary>Field of view of the pose that the camera returns to.</summary>
    public float GetFov() => LastPose.Fov;

    /// <summary>Pitch of the pose that turns are measured from.</summary>
    public float GetRotate() => BasePose.Angles.X;

    /// <summary>Looks from a team's side; replays and live battles begin from a pose of their own.</summary>
    public void SetStartCameraPlayer(GAME_MODE gameMode, TeamType teamtype)
    {
        if (gameMode != GAME_MODE.Normal)
        {
            Transform.LocalPosition = _replayWatchPos;
            SetStartParam(Transform.Position, ReplayWatchFov);
            SetStartCamera();
        }

        Camera.OwnProjection = null;
        if (teamtype == TeamType.TType_Visitor)
            TurnToVisitor();
        ApplyBasePose();
    }

    /// <summary>Back to the start at once.</summary>
    public void ResetCamera()
    {
        Camera.OwnProjection = null;
        ApplyBasePose();
        if (Enabled3DCamera)
            AddRotYFromOriginPos(0);
    }

    protected override void OnSingletonAwake()
    {
        Camera = SceneObject.Get<Camera>() ?? SceneObject.Add<Camera>();
        SetStartParam(Transform.Position, Camera.FieldOfView);
        SetStartCamera();
        ClearDrawCameraCancelEvent();
        DrawCamActEnable = GameSetting.EnableDrawCamera;
    }

    protected override void OnSingletonDestroy() => ClearDrawCameraCancelEvent();

    protected override void OnUpdate()
    {
        ViewCamera.FieldOfView = Camera.FieldOfView;
        if (!EnableUpdate)
            return;

        if (BattleLogicManager.Exists && BattleLogicManager.Instance.InternalStop && _drawCameraRoutine is not null)
            InitStartCameraLerp(0);
        UpdateCameraLerp();
        UpdateCameraLerpAccel();
        UpdateShake();
        UpdateMusic();
        Transform.Position = _actionPos + _shakePos;
    }

    /// <summary>A narrow screen sees the same width of the field.</summary>
    private void SetStartParam(Vector3 position, float fov)
    {
        (_startPos, _startRotationX, _startRotationY) = (position, UsualPitch, 0);
        _startFov = fov * ResolveFov.Widening;
    }

    private void SetStartCamera()
    {
        _actionPos = _startPos;
        Pose(_startPos, new(_startRotationX, _startRotationY, 0));
        Camera.FieldOfView = _startFov;
        (_backupPos, _backupRot) = (_startPos, Transform.Rotation);
        _startViewPos = LookOnGround(_startPos);
    }

    private void TurnToVisitor()
    {
        _startPos = new(MathF.Abs(_startPos.X), _startPos.Y, MathF.Abs(_startPos.Z));
        _startRotationY = 180;
        TurnFreePose();
    }

    private void ApplyBasePose()
    {
        if (Enabled3DCamera)
            Set3DCamera();
        else
            SetStartCamera();
    }

    private void Pose(Vector3 position, Vector3 angles)
    {
        (Transform.Position, Transform.Rotation) = (position, Angles.FromEuler(angles));
        Leaning.Way = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(new(0, angles.Y, 0)));
    }

    private void LookFrom(Vector3 position, Vector3 view)
    {
        Transform.Position = position;
        Transform.LookAt(view);
    }

    /// <summary>The point of the ground in the middle of the picture, seen from a place.</summary>
    private Vector3 LookOnGround(Vector3 from) => CastOnGround(new Ray(from, Transform.Forward)) ?? Vector3.Zero;

    private static Vector3? CastOnGround(Ray ray, string layer = Ground.LayerName) =>
        Collider.Cast(ray, Layers.Mask(layer), GroundReach)?.Point;
}
