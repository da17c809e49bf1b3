namespace Qel.Client;

/// <summary>Destroys an object as soon as the time reaches the clip.</summary>
public sealed class DestroyPlayableObjectAsset : DestroyPlayableObject;

/// <summary>Names the object.</summary>
public abstract class DestroyPlayableObject : TrackClip
{
    public SceneObject? SceneObject { get; set; }
}

/// <summary>Takes objects away on the way.</summary>
public sealed class DestroyPlayableTrack : Track
{
    protected override void Evaluate(TimelinePlayer player, double time)
    {
        foreach (var clip in Clips.OfType<DestroyPlayableObject>())
        {
            if (clip.Holds(time) && clip.SceneObject.IsAlive())
                clip.SceneObject.Destroy();
        }
    }
}
