using static Qel.Client.App.GameCamera;

namespace Qel.Client.App;

/// <summary>A timed way of the camera. It goes from place to place, and so does the point that it looks at.</summary>
internal sealed class CameraFlight
{
    /// <summary>A flight by shares never quite arrives, so this part of the way counts as all of it.</summary>
    private const float NearlyThere = 0.99f;

    private (Vector3 Place, Vector3 View) _from;
    private (Vector3 Place, Vector3 View) _to;
    private (Vector3 Place, Vector3 View)? _velocity;
    private AccType _type;
    private float _wait;
    private float _seconds;
    private float _gone;

    public bool IsOver { get; private set; } = true;

    public Vector3 Place { get; private set; }

    public Vector3 View { get; private set; }

    /// <summary>It goes the same share of what is left in each frame.</summary>
    public bool GoesByShare => _type == AccType.Dec;

    /// <summary>Begins at the given speed. Without one, the type says how the flight begins and ends.</summary>
    public void Begin(
        (Vector3 Place, Vector3 View) from, (Vector3 Place, Vector3 View) to,
        float seconds, float wait, AccType type, float? speed = null)
    {
        _from = from;
        _to = to;
        _seconds = seconds;
        _wait = wait;
        _type = type;
        _gone = 0;
        _velocity = speed is { } start ? (WayTo(from.Place, to.Place) * start, WayTo(from.View, to.View) * start) : null;
        IsOver = false;

        static Vector3 WayTo(Vector3 from, Vector3 to) => from == to ? Vector3.Zero : Vector3.Normalize(to - from);
    }

    public void Stop() => IsOver = true;

    /// <summary>Goes on by a frame; false if it hasn't moved.</summary>
    public bool Step()
    {
        _wait = MathF.Max(_wait - Time.Delta, 0);
        if (IsOver || _wait > 0)
            return false;

        if (_velocity is { } velocity)
        {
            Accelerate(velocity);
            return true;
        }

        var part = GoesByShare ? AdvanceByShare() : AdvanceByTime();
        Place = Vector3.Lerp(_from.Place, _to.Place, part);
        View = Vector3.Lerp(_from.View, _to.View, part);
        return true;
    }

    private float AdvanceByShare()
    {
        _gone += (1 - _gone) * _seconds;
        IsOver = _gone >= NearlyThere;
        return IsOver ? 1 : _gone;
    }

    private float AdvanceByTime()
    {
        _gone += Time.Delta;
        var part = _seconds > 0 ? MathF.Min(_gone / _seconds, 1) : 1;
        IsOver = part >= 1;
        return _type is AccType.StartPosAnimation or AccType.DrawAnimation ? Ease.InOut(part) : part;
    }

    private void Accelerate((Vector3 Place, Vector3 View) velocity)
    {
        if (_seconds > 0)
        {
            velocity.Place += Pull(_to.Place - _from.Place, velocity.Place);
            velocity.View += Pull(_to.View - _from.View, velocity.View);
            _from = (_from.Place + velocity.Place * Time.Delta, _from.View + velocity.View * Time.Delta);
            _velocity = velocity;
        }

        (Place, View) = _from;
        _seconds -= Time.Delta;
        IsOver = _seconds <= 0;

        // The change of speed with which it still arrives in the time that is left.
        Vector3 Pull(Vector3 way, Vector3 velocity) => 2 * (way - velocity * _seconds) / (_seconds * _seconds) * Time.Delta;
    }
}
