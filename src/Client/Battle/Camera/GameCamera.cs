namespace Qel.Client.App;

/// <summary>
/// The eye of the battle. It looks at the field from the local player's side, moves to other poses and back, follows a
/// drawing unit, and shakes.
/// </summary>
public sealed partial class GameCamera : SingletonBehaviour<GameCamera>
{
    private const float UsualPitch = 50;
    private const float GroundReach = 300;

    /// <summary>Seconds of the way back to the start.</summary>
    private const float StartPosCamMoveTime = 0.2f;

    /// <summary>How far ahead the free view remembers what it looks at.</summary>
    private const float ViewDistance = 20;

    /// <summary>The pose in replays and live battles.</summary>
    private static readonly Vector3 _replayWatchPos = new(0, 83.5f, -70);
    private const float ReplayWatchFov = 8.6f;

    private readonly CameraFlight _flight = new();
    private Vector3 _startPos;
    private Vector3 _startViewPos;
    private float _startRotationX = UsualPitch;
    private float _startRotationY;
    private float _startFov = 9;
    private float _widening = 1;

    /// <summary>Where the camera stands but for the shake.</summary>
    private Vector3 _actionPos;

    private Vector3 _backupPos;
    private Quaternion _backupRot = Quaternion.Identity;

    private Vector3 _3DCameraStartPos = new(0, 56, -83);
    private Vector3 _3DCameraStartRotation = new(34, 0, 0);
    private (Vector3 Position, Vector3 View, Quaternion Rotation, float Fov) _3DCameraLast;

    /// <summary>How a way begins and ends.</summary>
    public enum AccType
    {
        ConstInTime,
        DrawAnimation,
        StartPosAnimation,

        /// <summary>Each frame goes the same share of what is left.</summary>
        Dec,
        Acc,
    }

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

    /// <summary>The camera is on its way back to the start.</summary>
    public bool StartActionCamera { get; private set; }

    /// <summary>The pose that the camera returns to.</summary>
    private (Vector3 Position, Vector3 View, Quaternion Rotation, float Fov) LastPose => Enabled3DCamera
        ? _3DCameraLast
        : (_startPos, _startViewPos, Angles.FromEuler(new(_startRotationX, _startRotationY, 0)), _startFov);

    private (Vector3 Position, Vector3 Angles) BasePose => Enabled3DCamera
        ? (_3DCameraStartPos, _3DCameraStartRotation)
        : (_startPos, new Vector3(_startRotationX, _startRotationY, 0));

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
        else
            EndSoftMusic();
    }

    /// <summary>Begins the free view of replays, which turns around the field.</summary>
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
        Camera.FieldOfView = _startFov + value;
        SetLast3DCamera();
    }

    public void Set3DCameraPos(Vector3 position)
    {
        Transform.Position = _actionPos = position;
        SetLast3DCamera();
    }

    /// <summary>Moves to a pose in so many seconds, after a wait. Without any time it is there at once.</summary>
    public void InitCameraLerp(Vector3 tgtpos, Vector3 viewpos, float sec, float waitsec = 0, AccType type = AccType.ConstInTime)
    {
        if (sec > 0 || waitsec > 0)
        {
            _flight.Begin((_actionPos, LookOnGround(_actionPos)), (tgtpos, viewpos), sec, waitsec, type);
            return;
        }

        _flight.Stop();
        _actionPos = tgtpos;
        LookFrom(tgtpos, viewpos);
    }

    /// <summary>Moves to a pose with a speed to begin with, and arrives after so many seconds.</summary>
    public void InitCameraLerpAccel(Vector3 tgtpos, Vector3 viewpos, float sec, float waitsec, float sspd) =>
        _flight.Begin((_actionPos, LookOnGround(_actionPos)), (tgtpos, viewpos), sec, waitsec, AccType.Acc, sspd);

    /// <summary>Goes back to the start. A return that runs already goes on as it is.</summary>
    public void InitStartCameraLerp(float waitsec)
    {
        ClearDrawCameraCancelEvent();
        if (StartActionCamera)
            return;

        StopDrawCameraRoutine();
        StartActionCamera = true;
        InitCameraLerp(LastPose.Position, LastPose.View, StartPosCamMoveTime, waitsec, AccType.StartPosAnimation);
    }

    protected override void OnSingletonAwake()
    {
        Camera = SceneObject.Get<Camera>() ?? SceneObject.Add<Camera>();
        SetStartParam(Transform.Position, Camera.FieldOfView);
        SetStartCamera();
        ClearDrawCameraCancelEvent();
        DrawCamActEnable = GameSetting.EnableDrawCamera;
        Screen.Resized += FitScreen;
    }

    protected override void OnSingletonDestroy()
    {
        Screen.Resized -= FitScreen;
        ClearDrawCameraCancelEvent();
        EndSoftMusic();
    }

    protected override void OnUpdate()
    {
        ViewCamera.FieldOfView = Camera.FieldOfView;
        if (!EnableUpdate)
            return;

        if (BattleLogicManager.Exists && BattleLogicManager.Instance.InternalStop && _drawCameraRoutine is not null)
            InitStartCameraLerp(0);
        if (_flight.Step())
            FollowFlight();
        _shake.Step();
        UpdateMusic();
        Transform.Position = _actionPos + _shake.Offset;
    }

    /// <summary>A narrow screen sees the same width of the field.</summary>
    private void SetStartParam(Vector3 position, float fov)
    {
        (_startPos, _startRotationX, _startRotationY) = (position, UsualPitch, 0);
        _widening = ResolveFov.Widening;
        _startFov = fov * _widening;
    }

    private void FitScreen()
    {
        var change = ResolveFov.Widening / _widening;
        _widening = ResolveFov.Widening;
        _startFov *= change;
        _3DCameraLast.Fov *= change;
        Camera.FieldOfView *= change;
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
        _3DCameraStartPos.Z = MathF.Abs(_3DCameraStartPos.Z);
        _3DCameraStartRotation.Y = 180;
    }

    private void ApplyBasePose()
    {
        if (Enabled3DCamera)
            Set3DCamera();
        else
            SetStartCamera();
    }

    private void Turn(Vector3 angles)
    {
        var pose = BasePose;
        _actionPos = Vector3.Transform(pose.Position, Angles.FromEuler(angles));
        Pose(_actionPos, pose.Angles + angles);
        SetLast3DCamera();
    }

    private void SetLast3DCamera() => _3DCameraLast =
        (Transform.Position, Transform.Position + Transform.Forward * ViewDistance, Transform.Rotation, Camera.FieldOfView);

    private void FollowFlight()
    {
        _actionPos = _flight.Place;
        LookFrom(_actionPos, _flight.View);
        if (_flight.IsOver && _flight.GoesByShare)
        {
            StartActionCamera = false;
            EndDrawActionCamera();
        }
        else if (_flight.IsOver && StartActionCamera)
        {
            // The camera is home, and free for the next unit that draws.
            StartActionCamera = CameraMoving = false;
            EndDrawActionCamera();
            UnitNo = NoUnit;
        }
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
