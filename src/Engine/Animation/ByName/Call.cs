namespace Qel.Engine;

/// <summary>
/// What comes with a call by name. A method takes it whole, or one part of it by its parameter's type: a number, a
/// text or the object.
/// </summary>
public readonly record struct Call(string Operation)
{
    internal Call(ClipEvent from, ClipState state) : this(from.Operation) =>
        (Object, Int, Float, Text, Time, State) = (from.Object, from.Int, from.Float, from.Text, from.Time, state);

    public object? Object { get; init; }

    public int Int { get; init; }

    public float Float { get; init; }

    public string Text { get; init; } = "";

    /// <summary>The event's time in its clip.</summary>
    public float Time { get; init; }

    /// <summary>How the clip stands that the call comes from.</summary>
    public ClipState? State { get; init; }
}
