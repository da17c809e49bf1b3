/*
 * Runs a motion over its whole length when constructed and keeps the stance of each moved part at
 * each step. Play then mixes the two steps around a progress into live poses. The stances lie in
 * one flat array, step after step, with the root first in each, so FindPoses has to give its poses
 * in that same order.
 */
namespace Qel.Engine;

/// <summary>The poses of a motion at even steps of time, mixed in between.</summary>
internal sealed class BakedMotion
{
    private readonly (int Parent, object Key)[] _parts;
    private readonly Stance[] _stances;
    private readonly int _steps;

    public BakedMotion(Motion motion, float seconds)
    {
        var rig = new Rig(null);
        // The small subtraction keeps a rounding error from adding a step. A length of zero still
        // gets one step, as Play reads two neighbours.
        _steps = Math.Max(1, (int)MathF.Ceiling(seconds * Time.FrameRate - 0.001f));
        // The first run only shows which things the motion moves.
        Run(static _ => { });
        _parts = [.. rig.Poses.Skip(1).Select(pose => (rig.Poses.IndexOf(pose.Parent!), pose.Key!))];

        var stances = new List<Stance>();
        // The parts are all known by now, so each step adds equally many stances.
        Run(pose => stances.Add(pose.Now));
        _stances = [.. stances];

        void Run(Action<Pose> keep)
        {
            for (var step = 0; step <= _steps; step++)
            {
                motion(rig.Root, (float)step / _steps);
                foreach (var pose in rig.Poses)
                {
                    keep(pose);
                    // Without this, what the motion adds would pile up from step to step.
                    pose.Now = Stance.Rest;
                }
            }
        }
    }

    public void Play(Pose root, float progress)
    {
        var poses = root.PosesOf(this);
        var time = progress * _steps;
        // At progress 1 with 15 steps, step is 14 and part is 1, which gives the last stances
        // without reading past them.
        var step = Math.Min((int)time, _steps - 1);
        var part = time - step;
        var before = _stances.AsSpan(step * poses.Length, poses.Length);
        var after = _stances.AsSpan((step + 1) * poses.Length, poses.Length);
        for (var i = 0; i < poses.Length; i++)
            poses[i].Now.Add(part < 0.001f ? before[i] : Stance.Mix(before[i], after[i], part));
    }

    internal Pose[] FindPoses(Pose root)
    {
        var poses = new Pose[_parts.Length + 1];
        poses[0] = root;
        for (var i = 0; i < _parts.Length; i++)
            poses[i + 1] = poses[_parts[i].Parent].At(_parts[i].Key);
        return poses;
    }
}
