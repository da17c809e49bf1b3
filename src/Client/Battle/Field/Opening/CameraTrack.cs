namespace Qel.Client.App;

/// <summary>What a camera shows: a point of the ground from so far away, from above, from the side, and how wide.</summary>
public readonly record struct CameraShot(Vector3 Middle, float Distance, float Pitch, float Yaw, float Fov)
{
    /// <summary>Shows it as a side sees it, to which the field's own sides are turned.</summary>
    public void Apply(Camera camera, float turn)
    {
        var rotation = Angles.FromEuler(new(Pitch, Yaw + turn, 0));
        var middle = Vector3.Transform(Middle, Angles.FromEuler(new(0, turn, 0)));
        camera.Transform.Position = middle - Vector3.Transform(Vector3.UnitZ, rotation) * Distance;
        camera.Transform.Rotation = rotation;
        camera.FieldOfView = Fov * ResolveFov.Widening;
    }

    public CameraShot Mix(CameraShot other, float part) => new(
        Vector3.Lerp(Middle, other.Middle, part), float.Lerp(Distance, other.Distance, part), float.Lerp(Pitch, other.Pitch, part),
        float.Lerp(Yaw, other.Yaw, part), float.Lerp(Fov, other.Fov, part));
}

/// <summary>A flight from one shot to another.</summary>
public sealed class CameraClip : TrackClip
{
    public required CameraShot From { get; init; }

    public required CameraShot To { get; set; }
}

/// <summary>Lets its target, a camera, fly. Outside the clips it leaves the camera alone.</summary>
public sealed class CameraTrack : Track
{
    /// <summary>180 degrees for the visitors' side.</summary>
    public float Turn { get; set; }

    protected override void Evaluate(TimelinePlayer player, double time)
    {
        if (Target is not Camera camera || !camera.IsAlive())
            return;

        if (Clips.OfType<CameraClip>().LastOrDefault(clip => clip.Holds(time)) is { } flight)
            flight.From.Mix(flight.To, Ease.InOut((float)((time - flight.Start) / flight.Duration))).Apply(camera, Turn);
    }
}
