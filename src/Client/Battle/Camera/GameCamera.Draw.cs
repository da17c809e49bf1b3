namespace Qel.Client.App;

/// <summary>
/// The draw camera comes nearer to the unit that the player draws with, and swings to the whole draw when it is fired.
/// One unit at a time has it.
/// </summary>
public sealed partial class GameCamera
{
    private const int NoUnit = -1;

    /// <summary>Seconds of the way to a draw.</summary>
    private const float DrawCamMoveTime = 1;

    private RoutineHandle? _drawCameraRoutine;
    private bool _drawCancel;
    private bool _isListening;
    private Quaternion _tgtRot;
    private Vector3 _tgtOffset;
    private Vector2 _tgtScreenPos;
    private float _tgtHeight;
    private float _lerpSec;
    private float _lerpNowSec;
    private float _ratio = 1;

    /// <summary>The player wants the camera to move while drawing.</summary>
    public static bool DrawCamActEnable { get; set; }

    /// <summary>The unit that has the draw camera, or -1.</summary>
    public int UnitNo { get; set; } = NoUnit;

    /// <summary>The camera shows a draw that was fired.</summary>
    public bool DrawActionCamera { get; private set; }

    /// <summary>The draw camera has moved the view and isn't back yet.</summary>
    public bool CameraMoving { get; private set; }

    public bool IsLerpEnd => _ratio >= 1;

    /// <summary>Whether any unit has the camera, not whether this one does.</summary>
    public bool IsFreeDrawCamera(int unitno) => UnitNo == NoUnit;

    public bool IsReservedDrawCamera(int unitno) => unitno == UnitNo;

    public bool CanUseCamera(int unitno) => IsFreeDrawCamera(unitno) || IsReservedDrawCamera(unitno);

    public void ReleaseDrawCamera(int unitno)
    {
        if (unitno == UnitNo)
            UnitNo = NoUnit;
    }

    /// <summary>Takes the free camera for a unit: it will stay under the point of the screen where the draw begins.</summary>
    public void StartDrawCameraEveryTimeCalc2(
        float ofsrot, float spd, Vector2 screenPos, Vector3 tgtObjPos, float cameraDist, int unitno)
    {
        if (UnitNo != NoUnit)
            return;

        (UnitNo, _drawCancel) = (unitno, false);
        (_backupPos, _backupRot) = (_actionPos, Transform.Rotation);
        _tgtRot = TurnToPitch(GetRotate() + ofsrot);
        (_ratio, _lerpSec, _lerpNowSec) = (0, spd, 0);
        _tgtHeight = DrawCamActEnable ? cameraDist : _actionPos.Y;
        _tgtScreenPos = screenPos;
        _tgtOffset = GetGroundPosFromScreenPoint(screenPos) - tgtObjPos;
    }

    /// <summary>Once a frame while the unit draws.</summary>
    public void UpdateDrawCameraEveryTimeCalc2(Vector3 tgtObjPos, int unitno)
    {
        if (_drawCancel || unitno != UnitNo)
            return;

        Approach();
        KeepUnderFinger(tgtObjPos + _tgtOffset);
        CameraMoving = true;
    }

    /// <summary>From now on a touch anywhere sends the camera home.</summary>
    public void SetDrawCameraCancelEvent()
    {
        _drawCancel = false;
        ClearDrawCameraCancelEvent();
        Gestures.TouchStarted += CancelDrawCamera;
        _isListening = true;
    }

    public void ClearDrawCameraCancelEvent()
    {
        if (_isListening)
            Gestures.TouchStarted -= CancelDrawCamera;
        _isListening = false;
    }

    /// <summary>Shows a draw that was fired until its bullet has done its work.</summary>
    public void SetDrawActionCamera(Vector3 pos, Vector3 vpos, int unitno, int registid)
    {
        if (unitno != UnitNo || _drawCancel)
            return;

        StopDrawCameraRoutine();
        _drawCameraRoutine = StartRoutine(FollowDraw(pos, vpos, unitno, registid));
    }

    public void InitDrawCameraLerp(Vector3 tgtpos, Vector3 viewpos)
    {
        (DrawActionCamera, StartActionCamera) = (true, false);
        InitCameraLerp(tgtpos, viewpos, DrawCamMoveTime, 0, AccType.DrawAnimation);
    }

    /// <summary>The present heading with another pitch.</summary>
    private Quaternion TurnToPitch(float pitch)
    {
        var forward = Transform.Forward;
        var axis = Vector3.Cross(forward, -Vector3.UnitY);
        if (axis.LengthSquared() < 1e-6f)
            return Transform.Rotation;

        var fromDown = MathF.Acos(Math.Clamp(-forward.Y, -1, 1));
        var angle = fromDown - float.DegreesToRadians(90 - pitch);
        return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle) * Transform.Rotation;
    }

    /// <summary>Comes to its height and its pitch, as far as it gets in a frame.</summary>
    private void Approach()
    {
        _lerpNowSec += Time.Delta;
        _ratio = _lerpSec > 0 ? MathF.Min(_lerpNowSec / _lerpSec, 1) : 1;
        _actionPos.Y = float.Lerp(_backupPos.Y, _tgtHeight, _ratio);
        Transform.Rotation = Quaternion.Slerp(_backupRot, _tgtRot, _ratio);
    }

    /// <summary>On level ground this is exact.</summary>
    private void KeepUnderFinger(Vector3 place) => _actionPos += place - GetGroundPosFromScreenPoint(_tgtScreenPos);

    private IEnumerator FollowDraw(Vector3 pos, Vector3 vpos, int unitno, int registid)
    {
        InitDrawCameraLerp(pos, vpos);
        if (Ground.Exists)
            Ground.Instance.ApplyDrawCutInExecuteScale();
        var game = GameManager.Instance;
        while (!game.GetDrawBulletBaseFromRegistId(unitno, registid).IsAlive())
        {
            if (game.GetUnitBase(unitno) is var unit
                && unit.IsAlive()
                && unit.IsDrawUnit()
                && !unit.IsUnitFlag(BtlLogicEnum.UnitFlagType.UnitFlag_DrawBreak))
            {
                yield return null;
                continue;
            }

            Return();
            yield break;
        }

        while (game.GetDrawBulletBaseFromRegistId(unitno, registid) is var bullet && bullet.IsAlive() && !bullet.DrawCameraEnd)
            yield return null;
        yield return new TimedWait(1);
        Return();

        void Return()
        {
            _drawCameraRoutine = null;
            InitStartCameraLerp(0);
        }
    }

    private void StopDrawCameraRoutine()
    {
        StopRoutine(_drawCameraRoutine);
        _drawCameraRoutine = null;
    }

    private void EndDrawActionCamera()
    {
        if (!DrawActionCamera)
            return;

        DrawActionCamera = false;
        if (Ground.Exists)
            Ground.Instance.ApplyDrawCutInDefaultScale();
    }

    private void CancelDrawCamera(Gesture gesture)
    {
        _drawCancel = true;
        if (BattleUiManager.Exists)
            BattleUiManager.Instance.DrawCutInCancel();
        InitStartCameraLerp(0);
    }
}
