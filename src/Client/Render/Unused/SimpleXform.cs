namespace Qel.Client;

/// <summary>Moves and turns along its own axes, for a time or for ever.</summary>
public sealed class SimpleXform : Component
{
    private float _time;

    /// <summary>Units a second.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>Degrees a second.</summary>
    public Vector3 Rotate { get; init; }

    /// <summary>Seconds before it moves.</summary>
    public float Wait { get; init; }

    /// <summary>Seconds in which it moves; 0 for ever.</summary>
    public float Sec { get; init; }

    protected override void OnUpdate()
    {
        if (_time > Wait && (Sec == 0 || _time < Wait + Sec))
        {
            Transform.LocalPosition += Vector3.Transform(Offset * Time.Delta, Transform.LocalRotation);
            Transform.LocalRotation *= Angles.FromEuler(Rotate * Time.Delta);
        }

        _time += Time.Delta;
    }
}
