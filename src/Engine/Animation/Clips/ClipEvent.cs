namespace Qel.Engine;

/// <summary>At its time in a clip an operation is called by name on the components beside the player.</summary>
public sealed record ClipEvent(float Time, string Operation)
{
    public object? Object { get; init; }

    public int Int { get; init; }

    public float Float { get; init; }

    public string Text { get; init; } = "";
}
