namespace Qel.Client.App;

/// <summary>Looks at the deck from the near side of a stadium, or goes up to its monitor. Narrow screens see the same width.</summary>
public sealed class StadiumCamera(Camera camera) : Component
{
    /// <summary>Degrees by which figures lean back from it: it stands low.</summary>
    public const float Lean = 6;

    /// <summary>Half the height of the picture, one unit away.</summary>
    private const float HalfHeight = 0.35f;

    /// <summary>Of the usual window.</summary>
    private const float UsualHeight = 720;

    private const float Seconds = 0.9f;

    private static readonly Vector3 _place = new(0, 4.9f, -14.5f);
    private static readonly Vector3 _angles = new(12.5f, 0, 0);

    /// <summary>Where a point of the stadium lies on a flat picture, seen from the middle, and how large a unit is there.</summary>
    internal static (Vector2 Place, float Unit) See(Vector3 point)
    {
        var seen = Vector3.Transform(point - _place, Matrix4x4.CreateRotationX(-_angles.X * MathF.PI / 180));
        var unit = UsualHeight / 2 / HalfHeight / seen.Z;
        return (new Vector2(seen.X, seen.Y) * unit, unit);
    }

    /// <summary>An object with a camera and its animator.</summary>
    internal static SceneObject Create(Vector3 monitor, Vector2 monitorSize)
    {
        var camera = new Camera { Name = "Camera", Near = 1, Far = 160, LayerMask = ~(1 << StadiumTemplates.MonitorLayer) };
        var eye = camera.SceneObject;
        (eye.Transform.LocalPosition, eye.Transform.LocalEulerAngles) = (_place, _angles);
        eye.Add(new StadiumCamera(camera));
        var before = monitor - Vector3.UnitZ * (monitorSize.Y / 2 / HalfHeight);
        eye.Add(new Animator { States = MakeStates(before - _place) });
        return eye;
    }

    protected override void OnUpdate() =>
        camera.FieldOfView = 2 * MathF.Atan(HalfHeight * MathF.Max(1, ResolveFov.UsualAspect / camera.Aspect)) * 180 / MathF.PI;

    private static AnimatorStates MakeStates(Vector3 way)
    {
        return new()
        {
            Start = "Wait",
            ["Wait"] = Motions.Still,
            [ArenaModel.AtMonitor] = new Clip((pose, t) => Go(pose, Ease.InOut(t)), Seconds),
            ["Move"] = new Clip((pose, t) => Go(pose, Ease.InOut(1 - t)), Seconds),
            Transitions =
            [
                new("Wait", ArenaModel.AtMonitor) { Switch = ArenaModel.ToMonitor },
                new("Move", ArenaModel.AtMonitor) { Switch = ArenaModel.ToMonitor },
                new(ArenaModel.AtMonitor, "Move") { Switch = ArenaModel.FromMonitor },
            ],
        };

        void Go(Pose pose, float part)
        {
            pose.Move(way.X * part, way.Y * part, way.Z * part);
            pose.Turn(-_angles.X * part);
        }
    }
}
