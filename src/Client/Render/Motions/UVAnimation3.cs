/*
 * Writes a growing offset into the material's texture vector each frame, then advances two clocks,
 * one for the delay and one for the scrolling. Enabling sets both back to zero, so the delay runs
 * again, while the material is fetched just once at the start.
 */
namespace Qel.Client;

/// <summary>Scrolls the texture of its renderer.</summary>
public sealed class UVAnimation3 : Component
{
    private Material? _animatedMaterial;
    private float _sumCount;
    private float _timeCount;

    /// <summary>The renderer's material; there is only number 0.</summary>
    public int TargetId { get; init; }

    public string TargetName { get; init; } = "_MainTex";

    public float OffsetU { get; init; }

    public float OffsetV { get; init; }

    /// <summary>Pictures a second.</summary>
    public float ScrollSpeedU { get; init; }

    public float ScrollSpeedV { get; init; }

    /// <summary>Seconds before it scrolls.</summary>
    public float DelayTime { get; init; }

    /// <summary>Seconds of scrolling; 0 for ever.</summary>
    public float PlayTime { get; init; }

    public float Speed { get; set; } = 1;

    protected override void OnStart() => _animatedMaterial = TargetId == 0 ? SceneObject.Get<Renderer>()?.OwnMaterial : null;

    protected override void OnEnabled() => (_sumCount, _timeCount) = (0, 0);

    protected override void OnUpdate()
    {
        if (!_animatedMaterial.IsAlive())
            return;

        // The remainder drops whole pictures: 2.5 seconds at speed 0.5 from offset 0 make 1.25,
        // written as 0.25.
        _animatedMaterial.Set(TargetName + "_ST", new Vector4(
            1, 1, (_timeCount * ScrollSpeedU + OffsetU) % 1, (_timeCount * ScrollSpeedV + OffsetV) % 1));
        _sumCount += Time.Delta * Speed;
        // Once PlayTime is reached the clock stops, so the last offset stays.
        if (_sumCount > DelayTime && (PlayTime == 0 || _timeCount < PlayTime))
            _timeCount += Time.Delta * Speed;
    }
}
