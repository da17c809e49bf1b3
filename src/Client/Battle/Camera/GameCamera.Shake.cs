namespace Qel.Client.App;

/// <summary>Shakes, and how loud and where the field is heard.</summary>
public sealed partial class GameCamera
{
    private const float MinAudioValue = 0.1f;
    private const float MaxAudioValue = 2;
    private const float MusicFade = 0.3f;

    private readonly Random _dice = new(7);
    private Vector3 _shakePos;
    private float _nowShakeTime;
    private float _shakeRadius = 1;

    private bool IsShaking => _nowShakeTime > 0;

    /// <summary>Shakes for so many seconds; a running shake is replaced.</summary>
    public void ReqShake(float t = 0.5f, float p = 0.1f) => (_nowShakeTime, _shakeRadius) = (t, p);

    /// <summary>One of the shakes of the master data.</summary>
    public void ReqCameraShake(MstCameraShakeEnum id)
    {
        if (BattleMaster.Get<MstCameraShakeRecord>((int)id) is { Id: > 0 } shake)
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
        if (bob.IsAlive() && bob is UnitBase unit && BattleMaster.Get<MstUnitRecord>((int)unit.UnitId) is { } record)
            ReqCameraShake((MstCameraShakeEnum)record.SummonCameraShake);
    }

    /// <summary>Where a place is heard: from 0 at the left to 1 at the right, and how loud.</summary>
    public Vector2 GetPan(Vector3 value) =>
        new(Math.Clamp(GetWorldToViewportPoint(value).X, 0, 1), Enabled3DCamera ? Nearness(value) : 1);

    private void UpdateShake()
    {
        if (!IsShaking)
            return;

        _nowShakeTime -= Time.Delta;
        var (sin, cos) = MathF.SinCos(_dice.NextSingle() * MathF.Tau);
        _shakePos = IsShaking ? new Vector3(cos, 0, sin) * _shakeRadius : Vector3.Zero;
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
}
