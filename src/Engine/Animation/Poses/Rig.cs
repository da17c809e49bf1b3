namespace Qel.Engine;

/// <summary>An object with everything below it that its motions move.</summary>
internal sealed class Rig
{
    public Rig(SceneObject? root) => Root = new Pose(this, root);

    public Pose Root { get; }

    public List<Pose> Poses { get; } = [];

    /// <summary>
    /// Lays a motion over those before it. The first one takes the whole share, or leaves a rest of it to the pose
    /// in which everything stands.
    /// </summary>
    public void Mix(Clip clip, float progress, float share)
    {
        clip.Motion(Root, progress);
        foreach (var pose in Poses)
            pose.Mix(share);
    }

    public void Apply()
    {
        // Callbacks may bring more poses.
        for (var i = 0; i < Poses.Count; i++)
            Poses[i].Apply();
    }

    /// <summary>Looks for missing things again when the next motion needs them.</summary>
    public void Refresh()
    {
        if (!Poses.Exists(static pose => pose.IsLost))
            return;

        foreach (var pose in Poses)
            pose.Forget();
        Poses.RemoveAll(static pose => pose.IsLost);
    }
}
