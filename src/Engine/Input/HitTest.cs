namespace Qel.Engine;

/// <summary>Finds the object below a pointer: canvases from front to back, and the first hit counts.</summary>
internal static class HitTest
{
    private static readonly List<SceneObject> _hits = [];
    private static readonly PointerEvent _probe = new(-1);

    /// <summary>A pointer could press the middle of the object: it is on the screen, and nothing lies over it.</summary>
    public static bool IsFree(SceneObject subject)
    {
        if (subject.Transform is not Rect rect || subject.GetAbove<Canvas>() is not { } canvas)
            return false;

        _probe.Position = rect.ToScreen(rect.Area.Center, canvas.Root.IsOverlay ? null : canvas.Root.Camera);
        if (!new Area(0, 0, Screen.Size.X, Screen.Size.Y).Contains(_probe.Position))
            return false;

        Find(_probe);
        return Pointers.FindHandler<IPointerDownHandler>(_probe.Hit) == subject;
    }

    public static void Find(PointerEvent pointer)
    {
        (pointer.Hit, pointer.Camera) = (null, null);
        for (var i = Canvases.Drawn.Count - 1; i >= 0; i--)
        {
            var canvas = Canvases.Drawn[i];
            _hits.Clear();
            if (canvas.SceneObject.Get<CanvasPicker>() is not { } picker)
                CanvasPicker.Pick(canvas, pointer, _hits);
            else if (picker.IsRunning)
                picker.Pick(pointer, _hits);

            if (_hits.Count == 0)
                continue;

            pointer.Hit = _hits[0];
            pointer.Camera = canvas.Root.IsOverlay ? null : canvas.Root.Camera;
            return;
        }
    }
}
