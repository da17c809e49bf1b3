namespace Qel.Client.App;

/// <summary>Moves the picture somewhere else in each frame, always as far.</summary>
internal sealed class CameraShake
{
    private readonly Random _dice = new(7);
    private float _secondsLeft;
    private float _radius;

    public Vector3 Offset { get; private set; }

    /// <summary>Replaces a shake that runs.</summary>
    public void Start(float seconds, float radius) => (_secondsLeft, _radius) = (seconds, radius);

    public void Step()
    {
        _secondsLeft = MathF.Max(_secondsLeft - Time.Delta, 0);
        var (sin, cos) = MathF.SinCos(_dice.NextSingle() * MathF.Tau);
        Offset = _secondsLeft > 0 ? new Vector3(cos, 0, sin) * _radius : Vector3.Zero;
    }
}
