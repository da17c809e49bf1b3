namespace Qel.Client.App;

/// <summary>Timed ways from one pose to another.</summary>
public sealed partial class GameCamera
{
    /// <summary>Seconds of the way back to the start.</summary>
    private const float StartPosCamMoveTime = 0.2f;

    /// <summary>Seconds of the way to a draw.</summary>
    private const float DrawCamMoveTime = 1;

    /// <summary>A way by shares has arrived when so much of it is gone.</summary>
    private const float NearlyThere = 0.99f;

    private (Vector3 From, Vector3 To) _lerpPos;
    private (Vector3 From, Vector3 To) _lerpViewPos;
    private (Vector3 Position, Vector3 View) _velocity;
    private AccType _accType;
    private bool _lerpEnable;
    private bool _accelEnable;
    private float _lerpWaitTime;
    private float _moveTime;
    private float _nowMoveTime;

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

    /// <summary>The camera is on its way back to the start.</summary>
    public bool StartActionCamera { get; private set; }

    /// <summary>Moves to a pose in so many seconds, after a wait. Without any time it is there at once.</summary>
    public void InitCameraLerp(Vector3 tgtpos, Vector3 viewpos, float sec, float waitsec = 0, AccType type = AccType.ConstInTime)
    {
        _lerpPos = (_actionPos, tgtpos);
        _lerpViewPos = (LookOnGround(_actionPos), viewpos);
        (_lerpWaitTime, _accType, _moveTime, _nowMoveTime) = (waitsec, type, sec, 0);
        _lerpEnable = sec > 0 || waitsec > 0;
        if (_lerpEnable)
            return;

        _actionPos = tgtpos;
        LookFrom(tgtpos, viewpos);
    }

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

    /// <summary>Moves to a pose with a speed to begin with, and arrives after so many seconds.</summary>
    public void InitCameraLerpAccel(Vector3 tgtpos, Vector3 viewpos, float sec, float waitsec, float sspd)
    {
        (_moveTime, _lerpWaitTime) = (sec, waitsec);
        _lerpPos = (_actionPos, tgtpos);
        _lerpViewPos = (LookOnGround(_actionPos), viewpos);
        _velocity = (WayTo(_lerpPos) * sspd, WayTo(_lerpViewPos) * sspd);
        _accelEnable = true;

        static Vector3 WayTo((Vector3 From, Vector3 To) way) =>
            way.From == way.To ? Vector3.Zero : Vector3.Normalize(way.To - way.From);
    }

    private void UpdateCameraLerp()
    {
        if (!_lerpEnable || IsWaiting())
            return;

        var part = _accType == AccType.Dec ? AdvanceByShare() : AdvanceByTime();
        _actionPos = Vector3.Lerp(_lerpPos.From, _lerpPos.To, part);
        LookFrom(_actionPos, Vector3.Lerp(_lerpViewPos.From, _lerpViewPos.To, part));
    }

    private bool IsWaiting()
    {
        _lerpWaitTime -= Time.Delta;
        if (_lerpWaitTime > 0)
            return true;

        _lerpWaitTime = 0;
        return false;
    }

    private float AdvanceByShare()
    {
        _nowMoveTime += (1 - _nowMoveTime) * _moveTime;
        if (_nowMoveTime < NearlyThere)
            return _nowMoveTime;

        _lerpEnable = StartActionCamera = false;
        EndDrawActionCamera();
        return 1;
    }

    private float AdvanceByTime()
    {
        _nowMoveTime += Time.Delta;
        var part = _moveTime > 0 ? MathF.Min(_nowMoveTime / _moveTime, 1) : 1;
        if (part >= 1)
            EndLerp();
        return _accType is AccType.StartPosAnimation or AccType.DrawAnimation ? Ease.InOut(part) : part;
    }

    private void EndLerp()
    {
        _lerpEnable = false;
        if (!StartActionCamera)
            return;

        // The camera is home, and free for the next unit that draws.
        StartActionCamera = CameraMoving = false;
        EndDrawActionCamera();
        UnitNo = NoUnit;
    }

    private void UpdateCameraLerpAccel()
    {
        if (!_accelEnable || IsWaiting())
            return;

        if (_moveTime > 0)
        {
            _velocity.Position += Pull(_lerpPos.To - _actionPos, _velocity.Position);
            _actionPos += _velocity.Position * Time.Delta;
            _velocity.View += Pull(_lerpViewPos.To - _lerpViewPos.From, _velocity.View);
            _lerpViewPos.From += _velocity.View * Time.Delta;
        }

        LookFrom(_actionPos, _lerpViewPos.From);
        _moveTime -= Time.Delta;
        _accelEnable = _moveTime > 0;

        // What brings it there in the time that is left.
        Vector3 Pull(Vector3 way, Vector3 velocity) => 2 * (way - velocity * _moveTime) / (_moveTime * _moveTime) * Time.Delta;
    }
}
