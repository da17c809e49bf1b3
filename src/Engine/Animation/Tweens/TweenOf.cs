namespace Qel.Engine;

/// <summary>A tween over one kind of value.</summary>
public sealed class Tween<T>(T from, T to, float seconds, Action<T> write) : Tween(seconds)
{
    private static readonly Func<T, T, float, T> _mix = Mixing.Of<T>();

    public T From { get; private set; } = from;

    public T To { get; private set; } = to;

    /// <summary>The value written last.</summary>
    public T Value { get; private set; } = from;

    /// <summary>Goes on from the value of now to another end, in the time that is left or in a new one.</summary>
    public void ChangeEnd(T to, float? seconds = null) => ChangeValues(Value, to, seconds ?? Seconds - Time);

    /// <summary>Starts over with other values.</summary>
    public void ChangeValues(T from, T to, float seconds)
    {
        (From, To, Seconds) = (from, to, seconds);
        Restart();
    }

    private protected override void Write(float part)
    {
        // The ends are exact, whatever mixing loses.
        Value = part switch { 0 => From, 1 => To, _ => _mix(From, To, part) };
        write(Value);
    }
}
