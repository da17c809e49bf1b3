namespace Qel.Client.App;

/// <summary>What lies where in the picture, how it shakes, and how the field is heard.</summary>
public sealed partial class GameCamera
{
    private const float MinAudioValue = 0.1f;
    private const float MaxAudioValue = 2;
    private const float MusicFade = 0.3f;

    private readonly CameraShake _shake = new();

    /// <summary>The point of the ground under a point of the screen; a shake doesn't move it.</summary>
    public bool GetGroundPosFromScreenPoint(Vector2 screenPos, out Vector3 hitPos) => Find(screenPos, Ground.LayerName, out hitPos);

    /// <summary>The same, or the origin where there is none.</summary>
    public Vector3 GetGroundPosFromScreenPoint(Vector2 point)
    {
        GetGroundPosFromScreenPoint(point, out var hit);
        return hit;
    }

    /// <summary>The point of the area that may be drawn in.</summary>
    public bool GetDrawLocalPosFromScreenPoint(Vector2 screenPos, out Vector3 hitPos) => Find(screenPos, "DrawArea", out hitPos);

    /// <summary>The end of a line, cut off where the line leaves the picture.</summary>
    public Vector2 GetPointinScreenRect(Vector2 spoint, Vector2 epoint)
    {
        var picture = Screen.SafeArea;
        var (low, high) = (new Vector2(picture.X, 0), new Vector2(picture.X + picture.Width, Screen.Size.Y));
        if (Vector2.Clamp(epoint, low, high) == epoint)
            return epoint;

        var way = epoint - spoint;
        var part = MathF.Min(Reach(spoint.X, way.X, low.X, high.X), Reach(spoint.Y, way.Y, low.Y, high.Y));
        return part is >= 0 and <= 1 ? spoint + way * part : Vector2.Zero;

        static float Reach(float from, float way, float low, float high) =>
            way == 0 ? float.MaxValue : ((way > 0 ? high : low) - from) / way;
    }

    /// <summary>In logical pixels; z is the distance.</summary>
    public Vector3 GetWorldToScreenPoint(Vector3 position) => Camera.WorldToScreen(position);

    /// <summary>From 0 to 1 across the picture.</summary>
    public Vector3 GetWorldToViewportPoint(Vector3 position) => Camera.WorldToViewport(position);

    /// <summary>The same as another pose would show it.</summary>
    public Vector3 GetWorldToViewportPoint(Vector3 pos, Vector3 campos, Vector3 camviewpos)
    {
        var (position, rotation) = (Transform.Position, Transform.Rotation);
        LookFrom(campos, camviewpos);
        var point = Camera.WorldToViewport(pos);
        (Transform.Position, Transform.Rotation) = (position, rotation);
        return point;
    }

    public Vector3 GetInverseTransformPoint(Vector3 position) => Transform.ToLocal(position);

    /// <summary>Shakes for so many seconds; a running shake is replaced.</summary>
    public void ReqShake(float t = 0.5f, float p = 0.1f) => _shake.Start(t, p);

    /// <summary>One of the shakes of the master data.</summary>
    public void ReqCameraShake(MstCameraShakeEnum id)
    {
        if (MasterdataManager.Get<MstCameraShakeRecord>((int)id) is { Id: > 0 } shake)
            ReqCameraShake(shake.WaitSec, shake.ShakeTime, shake.ShakeRadius);
    }

    /// <summary>The same for the player whose unit it is, or with <paramref name="enemy"/> for both.</summary>
    public void ReqCameraShake(int id, int enemy, PlayerType pt)
    {
        if (id > 0 && (enemy != 0 || pt == GameManager.Instance.MyPlayerType))
            ReqCameraShake((MstCameraShakeEnum)id);
    }

    /// <summary>Shakes after a wait of so many seconds.</summary>
    public void ReqCameraShake(float sec, float t, float r)
    {
        StartRoutine(ShakeLater());

        IEnumerator ShakeLater()
        {
            yield return new TimedWait(sec);
            ReqShake(t, r);
        }
    }

    /// <summary>A unit enters the field.</summary>
    public void SummonCamera(BattleObjectBase bob)
    {
        if (bob.IsAlive() && bob is UnitBase unit && MasterdataManager.Get<MstUnitRecord>((int)unit.UnitId) is { } record)
            ReqCameraShake((MstCameraShakeEnum)record.SummonCameraShake);
    }

    /// <summary>Where a place is heard: from 0 at the left to 1 at the right, and how loud.</summary>
    public Vector2 GetPan(Vector3 value) =>
        new(Math.Clamp(GetWorldToViewportPoint(value).X, 0, 1), Enabled3DCamera ? Nearness(value) : 1);

    /// <summary>Nothing else would bring the music back to what the player has set.</summary>
    private static void EndSoftMusic()
    {
        if (Audio.Bgm.IsInitialized)
            Audio.Bgm.Volume = 1;
    }

    /// <summary>From far away the music is softer.</summary>
    private void UpdateMusic()
    {
        if (Enabled3DCamera)
            Audio.Bgm.Volume = 1 - MusicFade * (MaxAudioValue - Nearness(Vector3.Zero)) / (MaxAudioValue - MinAudioValue);
    }

    /// <summary>1 for the middle of the field seen from the start.</summary>
    private float Nearness(Vector3 place)
    {
        var distance = MathF.Max(Vector3.Distance(place, Transform.Position), float.Epsilon);
        return Math.Clamp(_startFov / Camera.FieldOfView * (_startPos.Length() / distance), MinAudioValue, MaxAudioValue);
    }

    private bool Find(Vector2 screenPos, string layer, out Vector3 hitPos)
    {
        var shaken = Transform.Position;
        Transform.Position = _actionPos;
        var hit = CastOnGround(Camera.ScreenToRay(screenPos), layer);
        Transform.Position = shaken;
        hitPos = hit ?? Vector3.Zero;
        return hit is not null;
    }
}
