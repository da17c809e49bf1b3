namespace Qel.Engine;

/// <summary>Something that a routine can wait for: it is asked once a frame.</summary>
public interface IWait
{
    bool IsOver { get; }
}

/// <summary>What a routine can yield besides null (the next frame), another routine and operations.</summary>
public static class Wait
{
    /// <summary>Until everything of this frame is drawn.</summary>
    public static IWait EndOfFrame { get; } = new Until(() => true);

    public static IWait Seconds(float seconds)
    {
        var due = Time.Now + seconds;
        return new Until(() => Time.Now >= due);
    }

    /// <summary>In real time, whatever the time scale.</summary>
    public static IWait RealSeconds(float seconds)
    {
        var due = Time.RealNow + seconds;
        return new Until(() => Time.RealNow >= due);
    }

    public static IWait For(Func<bool> condition) => new Until(condition);

    private sealed class Until(Func<bool> condition) : IWait
    {
        public bool IsOver => condition();
    }
}
