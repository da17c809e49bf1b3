namespace Qel.Client.App;

/// <summary>Turns a part of a model, such as a barrel, from one direction to another.</summary>
internal sealed class PartTurn(Transform part)
{
    private Quaternion _start;
    private Quaternion _target;
    private float _seconds;
    private float _rate = 1;

    public bool IsOver => _rate >= 1;

    public void Begin(Quaternion target, float seconds) =>
        (_start, _target, _seconds, _rate) = (part.Rotation, target, seconds, 0);

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (IsOver)
            return;

        _rate += _seconds > 0 ? Time.UnscaledDelta / _seconds : 1;
        part.Rotation = Quaternion.Lerp(_start, _target, MathF.Min(_rate, 1));
    }
}
