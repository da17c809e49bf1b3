using System.Numerics;

namespace Qel.Engine;

/// <summary>Draws the frame: all cameras in their order, then what lies over everything.</summary>
internal static class Drawing
{
    private static readonly List<Camera> _cameras = [];
    private static readonly List<(int Order, float Distance, IDrawn Subject)> _seen = [];

    /// <summary>Counts the pictures: things may have moved since the last one.</summary>
    public static int Number { get; private set; }

    public static void DrawFrame()
    {
        _cameras.Clear();
        foreach (var component in Components.All<Camera>())
            _cameras.Add((Camera)component);
        _cameras.Sort((a, b) => a.Order.CompareTo(b.Order));
        foreach (var camera in _cameras)
            camera.Render();
        if (Device.IsOpen)
            DrawOverlay();
    }

    public static void Draw(Camera camera)
    {
        Number++;
        Device.Begin(camera.Target ?? Device.Frame, camera.View);
        if (camera.Clear != ClearMode.Nothing)
            Device.Clear(camera.Clear == ClearMode.Color ? camera.Background : null);

        Collect(camera);
        for (var phase = Phase.Ground; phase <= Phase.Canvas; phase++)
            Draw(phase, camera);
        Device.End();
    }

    /// <summary>One unit is a logical pixel here, and the origin is the lower left corner.</summary>
    private static void DrawOverlay()
    {
        var toScreen = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Screen.Size.X, 0, Screen.Size.Y, -1000, 1000);
        Device.Begin(Device.Frame, new View(toScreen, -Vector3.UnitZ));
        Collect(null);
        Draw(Phase.Canvas, null);
        Device.End();
    }

    private static void Collect(Camera? camera)
    {
        _seen.Clear();
        foreach (var component in Components.All<IDrawn>())
        {
            var subject = (IDrawn)component;
            if (subject.IsSeenBy(camera))
                _seen.Add((subject.Order, camera is null ? 0 : Distance(camera, component), subject));
        }

        // The far ones first, so that the near ones cover them.
        _seen.Sort((a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : b.Distance.CompareTo(a.Distance));
    }

    private static float Distance(Camera camera, Component subject) =>
        Vector3.Dot(subject.Transform.Position - camera.Transform.Position, camera.Transform.Forward);

    private static void Draw(Phase phase, Camera? camera)
    {
        Device.Flush();
        foreach (var (_, _, subject) in _seen)
            subject.Draw(phase, camera);
    }
}
