namespace Qel.Client;

/// <summary>Swings to and fro around its place.</summary>
public sealed class SimpleRotateSin : Component
{
    private float _degrees;

    /// <summary>The widest turn around each axis.</summary>
    public Vector3 Rotate { get; init; }

    /// <summary>Degrees of the swing a second; 360 are to and fro.</summary>
    public float Sec { get; init; }

    protected override void OnUpdate()
    {
        _degrees += Time.Delta * Sec;
        Transform.LocalEulerAngles = Rotate * MathF.Sin(float.DegreesToRadians(_degrees));
    }
}
