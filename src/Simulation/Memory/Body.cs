namespace Qel.Simulation;

/// <summary>A unit or tower that can be struck or pushed.</summary>
internal struct Body
{
    public PointData Position;
    public float Radius;
    public Actor Actor;
    public byte Team;
    public BodyClass Class;
    public BodyState State;

    public readonly bool CanBeAimedAt => State == BodyState.None;

    public readonly bool CanBeStruck => (State & BodyState.Away) == 0;
}

[Flags]
internal enum BodyState : byte
{
    None = 0,

    /// <summary>Not to be aimed at, but areas still strike it.</summary>
    Hidden = 1,

    /// <summary>Out of reach for everything, as in a leap.</summary>
    Away = 2,
}
