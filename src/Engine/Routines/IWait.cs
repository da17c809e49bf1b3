namespace Qel.Engine;

/// <summary>Something that a routine can wait for: it is asked once a frame.</summary>
public interface IWait
{
    bool IsOver { get; }
}

/// <summary>A wait with a rule of its own.</summary>
public abstract class CustomWait : IWait
{
    public abstract bool KeepsWaiting { get; }

    public bool IsOver => !KeepsWaiting;
}

/// <summary>A wait in scaled time, from its making on.</summary>
public sealed class TimedWait(float seconds) : IWait
{
    private readonly double _due = Time.Now + seconds;

    public float Seconds => seconds;

    public bool IsOver => Time.Now >= _due;
}

/// <summary>
/// What a routine can yield besides null, another routine and operations. Null lets the others have their turn: a routine goes on
/// in the next frame, but one that an update has begun does so in the same frame still.
/// </summary>
public static class Wait
{
    /// <summary>For work that would hold up the present frame, whoever has begun the routine.</summary>
    public static CustomWait NextFrame
    {
        get
        {
            var frame = Time.FrameCount;
            return new Condition(() => Time.FrameCount != frame);
        }
    }

    /// <summary>Until everything of this frame is drawn.</summary>
    public static IWait EndOfFrame { get; } = new FrameEnd();

    public static TimedWait Seconds(float seconds) => new(seconds);

    /// <summary>In real time, whatever the time scale.</summary>
    public static CustomWait RealSeconds(float seconds)
    {
        var due = Time.RealNow + seconds;
        return new Condition(() => Time.RealNow >= due);
    }

    public static CustomWait Until(Func<bool> condition) => new Condition(condition);

    private sealed class Condition(Func<bool> condition) : CustomWait
    {
        public override bool KeepsWaiting => !condition();
    }

    private sealed class FrameEnd : IWait
    {
        public bool IsOver => true;
    }
}
