using static Qel.Engine.Ease;

namespace Qel.Engine;

/// <summary>
/// The motions that nearly every template shares. Things are wide when low and tall when high, spring past their size
/// and shrink away; only light fades. They are combined by <see cref="On(Clip, string)"/>, <see cref="Delay"/>,
/// <see cref="Then"/> and <see cref="Together"/>.
/// </summary>
public static class Motions
{
    /// <summary>Everything stands at rest.</summary>
    public static Clip Still { get; } = new((_, _) => { });

    /// <summary>Nothing shows, but the object stays active.</summary>
    public static Clip Hidden { get; } = new((pose, _) => pose.Scale(0));

    public static Clip Scale(float from, float to, float seconds) =>
        new((pose, t) => pose.Scale(Mix(from, to, Out(t))), seconds);

    /// <summary>A button under a finger.</summary>
    public static Clip Press(float seconds = 0.06f) =>
        new((pose, t) => pose.Scale(1 + 0.02f * Out(t), 1 - 0.07f * Out(t)), seconds);

    /// <summary>A button let go: it springs back past its size.</summary>
    public static Clip Release(float seconds = 0.12f) =>
        new((pose, t) => pose.Scale(Mix(1.02f, 1, Spring(t)), Mix(0.93f, 1, Spring(t))), seconds);

    /// <summary>Comes up a little larger than it is and settles.</summary>
    public static Clip Pop(float seconds = 0.2f) => new(
        (pose, t) => pose.Scale(t < 0.7f ? Mix(0.85f, 1.03f, Out(t / 0.7f)) : Mix(1.03f, 1, InOut((t - 0.7f) / 0.3f))),
        seconds);

    /// <summary>Grows out of nothing.</summary>
    public static Clip Grow(float seconds = 0.25f) => new((pose, t) => pose.Scale(Math.Max(0, Spring(t))), seconds);

    /// <summary>Shrinks a little and is gone.</summary>
    public static Clip Shrink(float seconds = 0.12f) =>
        new((pose, t) => pose.Scale(t < 1 ? Mix(1, 0.9f, In(t)) : 0), seconds);

    /// <summary>Shrinks to nothing.</summary>
    public static Clip Vanish(float seconds = 0.2f) => new((pose, t) => pose.Scale(1 - In(t)), seconds);

    /// <summary>Comes from so far away to its place.</summary>
    public static Clip SlideIn(float x = 0, float y = 0, float seconds = 0.18f) =>
        new((pose, t) => pose.Move(x * (1 - Out(t)), y * (1 - Out(t))), seconds);

    /// <summary>Leaves its place for so far away.</summary>
    public static Clip SlideOut(float x = 0, float y = 0, float seconds = 0.18f) =>
        new((pose, t) => pose.Move(x * In(t), y * In(t)), seconds);

    /// <summary>Falls into its place, gets flat and springs up.</summary>
    public static Clip Drop(float height = 60, float seconds = 0.3f) => new(
        (pose, t) =>
        {
            var land = MathF.Sin(Within(t, 0.5f, 1) * MathF.Tau) * (1 - t);
            pose.Move(y: height * (1 - In(Within(t, 0, 0.5f))));
            pose.Scale(1 + 0.2f * land, 1 - 0.2f * land);
        },
        seconds);

    /// <summary>Flies in a bow to another thing and gets smaller on the way, like a reward to its counter.</summary>
    public static Clip FlyTo(Component target, float height = 60, float size = 0.6f, float seconds = 0.6f) => new(
        (pose, t) =>
        {
            var way = pose.WayTo(target);
            pose.Move(way.X * t, way.Y * t + height * Ease.Hop(t), way.Z * t);
            pose.Scale(Mix(1, size, In(t)));
        },
        seconds);

    /// <summary>One jump.</summary>
    public static Clip Hop(float height = 12, float seconds = 0.35f) => new((pose, t) => Jump(pose, t, height), seconds);

    /// <summary>A hop every few seconds.</summary>
    public static Clip Invite(float height = 8, float seconds = 4) =>
        new((pose, t) => Jump(pose, Within(t, 0.9f, 1), height), seconds) { Wrap = WrapMode.Loop };

    public static Clip Pulse(float by = 0.03f, float seconds = 1.2f) =>
        new((pose, t) => pose.Scale(1 + by * MathF.Sin(t * MathF.Tau)), seconds) { Wrap = WrapMode.Loop };

    /// <summary>Floats up and down.</summary>
    public static Clip Float(float height = 6, float seconds = 2) =>
        new((pose, t) => pose.Move(y: height * MathF.Sin(t * MathF.Tau)), seconds) { Wrap = WrapMode.Loop };

    /// <summary>Swings around its pivot, like a sign on a nail.</summary>
    public static Clip Swing(float degrees = 5, float seconds = 2) =>
        new((pose, t) => pose.Turn(z: degrees * MathF.Sin(t * MathF.Tau)), seconds) { Wrap = WrapMode.Loop };

    public static Clip Spin(float seconds = 2) =>
        new((pose, t) => pose.Turn(z: -360 * t), seconds) { Wrap = WrapMode.Loop };

    /// <summary>Shakes its head: that can't be.</summary>
    public static Clip Shake(float width = 10, float seconds = 0.3f) =>
        new((pose, t) => pose.Move(width * (1 - t) * MathF.Sin(t * 3 * MathF.Tau)), seconds);

    /// <summary>Light comes up.</summary>
    public static Clip FadeIn(float seconds = 0.2f) => new((pose, t) => pose.Fade(t), seconds);

    public static Clip FadeOut(float seconds = 0.2f) => new((pose, t) => pose.Fade(1 - t), seconds);

    /// <summary>Hands the progress to code, such as a label that counts up.</summary>
    public static Clip Run(Action<float> write, float seconds) => new((_, t) => write(t), seconds);

    /// <summary>The same motion on something below, by name.</summary>
    public static Clip On(this Clip clip, string part) =>
        clip with { Motion = (pose, t) => clip.Motion(pose[part], t) };

    /// <summary>The same motion on something that the layout knows.</summary>
    public static Clip On(this Clip clip, Component part) =>
        clip with { Motion = (pose, t) => clip.Motion(pose[part], t) };

    /// <summary>Stands at the beginning for a while first.</summary>
    public static Clip Delay(this Clip clip, float seconds)
    {
        var length = seconds + clip.Length;
        return clip with { Length = length, Motion = (pose, t) => clip.Motion(pose, Within(t * length, seconds, length)) };
    }

    public static Clip Then(this Clip first, Clip next)
    {
        var length = first.Length + next.Length;
        return next with { Length = length, Motion = Play };

        void Play(Pose pose, float t)
        {
            if (t * length < first.Length)
                first.Motion(pose, t * length / first.Length);
            else
                next.Motion(pose, Within(t * length, first.Length, length));
        }
    }

    /// <summary>All at the same time. Shorter ones wait at their ends; endless ones go on.</summary>
    public static Clip Together(params Clip[] clips)
    {
        var length = clips.Max(clip => clip.Length);
        return new Clip(Play, length) { Wrap = clips.MaxBy(clip => clip.Length)!.Wrap };

        void Play(Pose pose, float t)
        {
            foreach (var clip in clips)
                clip.Motion(pose, clip.ProgressAt(t * length, clip.IsEndless && t == 1 ? WrapMode.Once : clip.Wrap));
        }
    }

    private static float Mix(float from, float to, float part) => from + (to - from) * part;

    private static void Jump(Pose pose, float t, float height)
    {
        var up = Ease.Hop(t);
        pose.Move(y: height * up);
        pose.Scale(1 - 0.04f * up, 1 + 0.06f * up);
    }
}
