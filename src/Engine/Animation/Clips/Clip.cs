namespace Qel.Engine;

/// <summary>Writes a pose; <paramref name="progress"/> runs from 0 to 1.</summary>
public delegate void Motion(Pose pose, float progress);

/// <summary>What happens at the end of a clip.</summary>
public enum WrapMode
{
    /// <summary>Ends and leaves everything in its last pose.</summary>
    Once,
    Loop,

    /// <summary>Back and forth.</summary>
    PingPong,

    /// <summary>Stays in its last pose and counts as playing.</summary>
    Hold,
}

/// <summary>
/// A motion with a length in seconds. Clip players, animators and timelines play it; master data and timelines know
/// it by its name.
/// </summary>
public sealed record Clip(Motion Motion, float Length = 0)
{
    public string Name { get; init; } = "";

    public WrapMode Wrap { get; init; }

    /// <summary>Operations called on the way.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>A clip given by data: a curve for each value that changes. It is as long as the longest curve.</summary>
    public static Clip Of(string name, params CurveOf[] curves)
    {
        var motion = new CurveMotion(curves);
        return new Clip(motion.Play, motion.Length) { Name = name };
    }

    public bool IsEndless => Wrap is WrapMode.Loop or WrapMode.PingPong;

    /// <summary>Puts an object into the pose at a time, without a player.</summary>
    public void Sample(SceneObject target, float time)
    {
        var rig = new Rig(target);
        rig.Mix(this, ProgressAt(time, Wrap), share: 1);
        rig.Apply();
    }

    /// <summary>
    /// The same clip with its poses worked out beforehand, 30 a second, for motions that cost much or play on many
    /// figures. What a motion writes to components isn't kept.
    /// </summary>
    public Clip Bake() => this with { Motion = new BakedMotion(Motion, Length).Play };

    internal float ProgressAt(float time, WrapMode wrap)
    {
        if (Length <= 0)
            return 1;

        var passes = time / Length;
        return wrap switch
        {
            WrapMode.Loop => passes - MathF.Floor(passes),
            WrapMode.PingPong => 1 - MathF.Abs(passes - 2 * MathF.Floor(passes / 2) - 1),
            _ => Math.Clamp(passes, 0, 1),
        };
    }
}
