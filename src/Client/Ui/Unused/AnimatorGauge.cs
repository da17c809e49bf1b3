namespace Qel.Client.App;

/// <summary>A gauge that others move on: its picture slides along its texture as the time passes.</summary>
public sealed class AnimatorGauge : QelBehaviour
{
    private float _currentTime;
    private float _time = 1;

    /// <summary>Takes the part of the time that is over.</summary>
    public required Action<float> Slide { get; init; }

    public void Init(float time) => (_time, _currentTime) = (time, 0);

    public void UpdateOutside(float dt)
    {
        _currentTime = MathF.Min(_currentTime + dt, _time);
        Slide(_currentTime / _time);
    }
}
