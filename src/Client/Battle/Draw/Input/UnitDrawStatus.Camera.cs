namespace Qel.Client.App;

/// <summary>The camera comes near while the player draws, and looks at the whole draw when it is carried out.</summary>
public sealed partial class UnitDrawStatus
{
    private const float ApproachSeconds = 0.2f;
    private const float UsualDistance = 44.7f;
    private const float SideTurn = 20;
    private const float WidestPart = 0.35f;
    private const float HighestPart = 0.3f;

    private bool _cameramove;
    private bool _drawingCamera;
    private bool _isLit;

    private bool IsMyCamera => GameCamera.Exists && GameCamera.Instance.IsReservedDrawCamera(Unit.UnitNo);

    private static bool IsDrawCameraEnable() => GameCamera.DrawCamActEnable;

    /// <summary>Sends the camera home, if it is still with this unit, and lets the field be bright again.</summary>
    private void SetStartCamera(float waitsec)
    {
        _cameramove = false;
        if (IsMyCamera)
            GameCamera.Instance.InitStartCameraLerp(waitsec);
        EndSpotLight();
    }

    private void StartDrawCamera()
    {
        if (!GameCamera.Exists || !GameCamera.Instance.IsFreeDrawCamera(Unit.UnitNo))
            return;

        GameCamera.Instance.StartDrawCameraEveryTimeCalc2(
            0, ApproachSeconds, _drawInput.GetStartTouchPos(), Place, _param.CameraDist, Unit.UnitNo);
        _cameramove = true;
        _isLit = SpotLightManager.Exists;
        if (_isLit)
            SpotLightManager.Instance.StartSpotLight(_unitdraw.ScreenPosition);
    }

    private void FollowWithCamera()
    {
        if (_cameramove)
            GameCamera.Instance.UpdateDrawCameraEveryTimeCalc2(Place, Unit.UnitNo);
    }

    /// <summary>The player may send the camera home with a touch.</summary>
    private void ReserveActionCamera()
    {
        _drawingCamera = IsDrawCameraEnable();
        if (_drawingCamera && IsMyCamera)
            GameCamera.Instance.SetDrawCameraCancelEvent();
    }

    private void WaitWithCamera()
    {
        if (!_drawingCamera)
            return;

        if (BattleLogicManager.Instance.InternalStop)
        {
            SetStartCamera(0);
            _drawingCamera = false;
        }
        else
        {
            FollowWithCamera();
        }
    }

    private void ShowDrawAction()
    {
        if (!_drawingCamera)
            return;

        if (IsMyCamera)
        {
            var view = Place + _drawInput.GetFarPointLocal() / 2;
            GameCamera.Instance.SetDrawActionCamera(CameraPlace(view, view - Place), view, Unit.UnitNo, _unitdraw.MyDrawRegistID);
        }

        EndSpotLight();
    }

    /// <summary>Behind the unit and a little to the side; so far away that the unit stays in the picture.</summary>
    private Vector3 CameraPlace(Vector3 view, Vector3 way)
    {
        var forward = GameManager.GetTeamDirection(Unit.Playertype);
        var angle = way == Vector3.Zero
            ? 0
            : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(forward, Vector3.Normalize(way)), -1, 1)));
        var yaw = GameManager.GetTeamType(Unit.Playertype) == TeamType.TType_Home ? 270f : 90;
        yaw += angle switch
        {
            < 30 => way.X >= 0 ? SideTurn : -SideTurn,
            > 150 => way.X > 0 ? -SideTurn : SideTurn,
            _ => 0,
        };
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        var direction = Vector3.Normalize(new(cos, 0.5f, sin));
        var seen = GameCamera.Instance.GetWorldToViewportPoint(Unit.GetUnitCenter(), view + direction * UsualDistance, view);
        var (x, y) = (MathF.Abs(seen.X - 0.5f) / WidestPart, MathF.Abs(seen.Y - 0.5f) / HighestPart);
        return view + direction * UsualDistance * MathF.Max(1, MathF.Max(x, y));
    }

    /// <summary>The light may be on another unit.</summary>
    private void EndSpotLight()
    {
        if (_isLit && SpotLightManager.Exists)
            SpotLightManager.Instance.EndSpotLight();
        _isLit = false;
    }
}
