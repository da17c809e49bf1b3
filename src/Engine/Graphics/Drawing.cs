/*
 * Gathers what a camera sees, sorts it, splits it into still and moving things and draws them
 * phase by phase between Device.Begin and Device.End. DrawFrame lets the cameras render first and
 * then lays an overlay, collected without a camera, over the frame. The lists are shared and
 * emptied by every Collect, so one picture must be finished before the next begins.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Draws the frame: all cameras in their order, then what lies over everything.</summary>
internal static class Drawing
{
    private static readonly List<Camera> _cameras = [];
    private static readonly List<(int Order, float Distance, IDrawn Subject)> _seen = [];
    private static readonly List<IDrawn> _still = [];
    private static readonly List<IDrawn> _moving = [];

    /// <summary>Counts the pictures: things may have moved since the last one.</summary>
    public static int Number { get; private set; }

    public static void DrawFrame()
    {
        if (Device.IsOpen)
            Device.FitFrame();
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
        var target = camera.Target ?? Device.Frame;
        Collect(camera);
        Device.Begin(target, camera.View);
        var keeps = _still.Count > 0 && camera.Clear == ClearMode.Color && target.Samples == 1;
        if (!keeps || !camera.StillPicture.Show(camera, target, _still))
        {
            if (camera.Clear != ClearMode.Nothing)
                Device.Clear(camera.Clear == ClearMode.Color ? camera.Background : null);
            // Still things come first here too, as they do when their kept picture is shown. The
            // sorted order therefore holds among the still and among the moving ones, not between
            // them.
            _moving.InsertRange(0, _still);
        }

        DrawPhases(camera, _moving);
        Device.End();
        if (camera.SceneObject.Get<PictureEffects>() is { IsRunning: true } effects)
            effects.Apply(camera, target);
    }

    public static void DrawPhases(Camera camera, IReadOnlyList<IDrawn> things)
    {
        var (first, last) = camera.DrawsSilhouettes ? (Phase.Silhouette, Phase.Silhouette) : (Phase.Ground, Phase.Canvas);
        // Phases run in the order of their numbers and each goes through the whole list, so a
        // thing's phase outweighs its place in the list.
        for (var phase = first; phase <= last; phase++)
        {
            Device.Flush();
            for (var i = 0; i < things.Count; i++)
            {
                if (phase != Phase.Shadow || things[i].SceneObject.IsOnAny(camera.FlatShadowMask))
                    things[i].Draw(phase, camera);
            }
        }
    }

    /// <summary>One unit is a logical pixel here, and the origin is the lower left corner.</summary>
    private static void DrawOverlay()
    {
        var toScreen = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Screen.Size.X, 0, Screen.Size.Y, -1000, 1000);
        // Without a camera each distance is 0, so Order alone sorts the overlay. Nothing is
        // cleared afterwards, since it goes on top of what the frame already holds.
        Collect(null);
        Device.Begin(Device.Frame, new View(toScreen, -Vector3.UnitZ));
        Device.Flush();
        foreach (var thing in _moving)
            thing.Draw(Phase.Canvas, null);
        Device.End();
    }

    private static void Collect(Camera? camera)
    {
        // Rises with each collection, not each frame: two cameras drawn once and the overlay add
        // 3.
        Number++;
        _seen.Clear();
        foreach (var component in Components.All<IDrawn>())
        {
            var subject = (IDrawn)component;
            if (subject.IsSeenBy(camera))
                _seen.Add((subject.Order, camera is null ? 0 : Distance(camera, component), subject));
        }

        // The far ones first, so that the near ones cover them.
        _seen.Sort((a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : b.Distance.CompareTo(a.Distance));
        _still.Clear();
        _moving.Clear();
        foreach (var (_, _, subject) in _seen)
            (subject.IsStill ? _still : _moving).Add(subject);
    }

    /// <summary>
    /// The depth along the view, not the straight distance: with Forward (0, 0, 1), an offset of
    /// (3, 0, 4) gives 4 rather than 5, and a position behind the camera gives a negative number.
    /// </summary>
    private static float Distance(Camera camera, Component subject) =>
        Vector3.Dot(subject.Transform.Position - camera.Transform.Position, camera.Transform.Forward);
}
