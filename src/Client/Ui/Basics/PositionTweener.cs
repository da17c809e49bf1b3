/// <summary>Takes an object from one place to another along a curve.</summary>
public sealed class PositionTweener(SceneObject target) : Component
{
    private Vector2 _start;
    private Vector2 _end;
    private double _activateTime;

    /// <summary>Progress over seconds.</summary>
    public Curve Progress { get; init; } = new(new Keyframe(0, 0, 0, 8), new Keyframe(0.25f, 1));

    /// <summary>
    /// Only sets the start and the clock; the end comes from EndPos, which may be called before or
    /// after and even during the movement.
    /// </summary>
    public void StartTween(Vector2 start, bool isWorldPoint)
    {
        if (isWorldPoint)
        {
            var local = target.Transform.ToLocal(new Vector3(start, 0));
            start = new Vector2(local.X, local.Y);
        }

        (_start, _activateTime) = (start, Time.Now);
    }

    public void EndPos(Vector2 end) => _end = end;

    protected override void OnUpdate()
    {
        // The cap keeps a curve that rises above 1 from carrying the object past its end. At a
        // part of 0.25, a way from x = 0 to x = 100 has reached 25.
        var part = MathF.Min(Progress.At((float)(Time.Now - _activateTime)), 1);
        target.Transform.LocalPosition = new Vector3(_start * (1 - part) + _end * part, 0);
    }
}
