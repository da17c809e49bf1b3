namespace Qel.Engine;

/// <summary>An object with everything below it that its motions move.</summary>
internal sealed class Rig
{
    public Rig(SceneObject? root) => Root = new Pose(this, root);

    public Pose Root { get; }

    public List<Pose> Poses { get; } = [];

    /// <summary>Lays a motion over the earlier ones: a full share replaces them.</summary>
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

    /// <summary>Takes notice of things that have come or gone.</summary>
    public void Refresh()
    {
        if (!Poses.Exists(static pose => pose.IsStale))
            return;

        foreach (var pose in Poses)
            pose.Forget();
        Poses.RemoveAll(static pose => pose.IsStale);
    }
}
