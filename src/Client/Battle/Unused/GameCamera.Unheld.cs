namespace Qel.Client.App;

/// <summary>The same approach for whoever doesn't take the camera for a unit: what is looked at slides under the finger.</summary>
public sealed partial class GameCamera
{
    private Vector3 _tgtObjectStartPos;
    private Vector3 _tgtObjectEndPos;

    /// <summary>Comes to a height, whatever the player wants the draw camera to do.</summary>
    public void StartDrawCameraEveryTimeCalc(float ofsrot, float spd, Vector2 screenPos, Vector3 tgtObjPos, float cameraDist) =>
        BeginSlide(spd, cameraDist, TurnToPitch(GetRotate() + ofsrot), screenPos, tgtObjPos);

    /// <summary>Once a frame, with the place of now.</summary>
    public void UpdateDrawCameraEveryTimeCalc(Vector3 tgtObjPos)
    {
        Approach();
        KeepUnderFinger(Vector3.Lerp(_tgtObjectStartPos, tgtObjPos, _ratio));
        CameraMoving = true;
    }

    /// <summary>Begins a way that <see cref="LerpPosFromScreenPoint"/> goes.</summary>
    public void SetLerpPosFromScreenPoint(float spd, float tgty, Quaternion tgtrot, Vector2 point, Vector3 objpos)
    {
        _backupRot = Transform.Rotation;
        BeginSlide(spd, tgty, tgtrot, point, objpos);
    }

    /// <summary>Goes on by a frame; false if it has arrived already.</summary>
    public bool LerpPosFromScreenPoint()
    {
        if (IsLerpEnd)
            return false;

        Approach();
        KeepUnderFinger(Vector3.Lerp(_tgtObjectStartPos, _tgtObjectEndPos, _ratio));
        return true;
    }

    private void BeginSlide(float seconds, float height, Quaternion rotation, Vector2 screenPos, Vector3 target)
    {
        (_ratio, _lerpSec, _lerpNowSec) = (0, seconds, 0);
        _backupPos = _actionPos;
        _tgtHeight = height;
        _tgtRot = rotation;
        _tgtScreenPos = screenPos;
        (_tgtObjectStartPos, _tgtObjectEndPos) = (FindAtHeight(screenPos, target.Y), target);
    }

    /// <summary>What would be under the finger if the ground were as high as the thing that is looked at.</summary>
    private Vector3 FindAtHeight(Vector2 screenPos, float height)
    {
        var ray = Camera.ScreenToRay(screenPos);
        var distance = (height - ray.Start.Y) / ray.Way.Y;
        return distance is >= 0 and <= GroundReach ? ray.At(distance) : Vector3.Zero;
    }
}
