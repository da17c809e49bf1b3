using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// What a camera sees of the still things, drawn once: first as it is, then with smooth edges. While neither the camera nor
/// they change, a frame only copies it, depth and all.
/// </summary>
internal sealed class StillPicture
{
    /// <summary>Large, but needed only while one is drawn, so all share it. It goes with the first camera that goes.</summary>
    private static RenderTexture? _smooth;

    private RenderTexture? _plain;
    private Matrix4x4 _seenFrom;
    private int _look;
    private bool _isDrawn;
    private bool _isSmooth;

    /// <summary>Fills the target; false when the things have to be drawn into it this time.</summary>
    public bool Show(Camera camera, RenderTexture target, IReadOnlyList<IDrawn> things)
    {
        var look = LookOf(camera, things);
        var view = camera.View;
        if (_look != look || _seenFrom != view.ToScreen)
        {
            // The view may be moving: a picture is only kept of what looks the same twice in a row.
            _look = look;
            _seenFrom = view.ToScreen;
            _isDrawn = false;
            _isSmooth = false;
            return false;
        }

        // Both at once would take longer than a frame has.
        if (!_isDrawn)
            DrawPlain(camera, target, things);
        else if (!_isSmooth)
            DrawSmooth(camera, target, things);
        Device.Copy(_plain!, target, withDepth: true); // has been made by drawing
        return true;
    }

    /// <summary>Its memory serves the next camera.</summary>
    public void Return()
    {
        _plain?.Return();
        _smooth?.Destroy();
        (_plain, _smooth, _seenFrom) = (null, null, default);
    }

    private void DrawPlain(Camera camera, RenderTexture target, IReadOnlyList<IDrawn> things)
    {
        if (_plain?.Width != target.Width || _plain.Height != target.Height)
        {
            Return();
            _plain = RenderTexture.Borrow(target.Width, target.Height);
        }

        Draw(_plain, camera, things);
        Device.Begin(target, camera.View);
        _isDrawn = true;
    }

    /// <summary>The depth stays plain, so that the moving things can be tested with it.</summary>
    private void DrawSmooth(Camera camera, RenderTexture target, IReadOnlyList<IDrawn> things)
    {
        var smooth = SmoothFor(target);
        Draw(smooth, camera, things);
        Device.Copy(smooth, _plain!); // has been drawn before
        Device.Begin(target, camera.View);
        _isSmooth = true;
    }

    private static void Draw(RenderTexture picture, Camera camera, IReadOnlyList<IDrawn> things)
    {
        Device.Begin(picture, camera.View);
        Device.Clear(camera.Background);
        Drawing.DrawPhases(camera, things);
        Device.End();
    }

    private static RenderTexture SmoothFor(RenderTexture target)
    {
        if (_smooth?.Width == target.Width && _smooth.Height == target.Height)
            return _smooth;

        _smooth?.Destroy();
        return _smooth = new RenderTexture(target.Width, target.Height) { Samples = 4 };
    }

    private static int LookOf(Camera camera, IReadOnlyList<IDrawn> things)
    {
        var look = new HashCode();
        look.Add(camera.Background);
        foreach (var thing in things)
            look.Add(thing.Look);
        return look.ToHashCode();
    }
}
