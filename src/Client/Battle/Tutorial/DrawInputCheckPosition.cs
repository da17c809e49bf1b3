namespace Qel.Client.App;

/// <summary>A circle on the field in which the player's line has to end.</summary>
public sealed class DrawInputCheckPosition(Vector3 position, float radius)
{
    public event Action? SuccessEvent;

    public bool Success { get; private set; }

    public float Radius => radius;

    public Vector3 Position => position;

    public bool Contains(Vector3 point) => Vector3.Distance(point, position) <= radius;

    public void Succeed()
    {
        Success = true;
        SuccessEvent?.Invoke();
    }
}
