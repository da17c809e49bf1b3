namespace Qel.Client.App;

/// <summary>A held arrow scrolls faster and faster.</summary>
public sealed class ScrollSpeedAdjuster(float accRatio, float max)
{
    private float _acc = accRatio;
    private float _max = max;
    private float _now;
    private int _sign = 1;
    private bool _addFlag;

    /// <summary>What each frame adds to the speed of the list.</summary>
    public float NowSpeed => _now * _max;

    public void SetParams(float accRatio, float max) => (_acc, _max) = (accRatio, max);

    public void StartAddSpeed(bool isRight) => (_sign, _addFlag) = (isRight ? -1 : 1, true);

    public void EndAddSpeed() => _addFlag = false;

    public void Update() => _now = _addFlag ? Math.Clamp(_now + _acc * _sign, -1, 1) : 0;
}
