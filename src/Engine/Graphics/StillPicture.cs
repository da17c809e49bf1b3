using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// What a camera sees of the still things, drawn once: first as it is, then strip by strip with smooth edges. While neither
/// the camera nor they change, a frame only copies it, depth and all.
/// </summary>
internal sealed class StillPicture
{
    /// <summary>Smooth edges take long and much memory, so each frame gets a part of them.</summary>
    private const int Strips = 4;

    /// <summary>Needed only while a strip is drawn, so all share it. It goes with the first camera that goes.</summary>
    private static RenderTexture? _strip;

    private RenderTexture? _plain;
    private Matrix4x4 _seenFrom;
    private int _look;
    private bool _isDrawn;
    private int _smoothStrips;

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
            _smoothStrips = 0;
            return false;
        }

        if (!_isDrawn)
            DrawPlain(camera, target, things);
        else if (_smoothStrips < Strips)
            DrawSmooth(camera, target, things);
        Device.Copy(_plain!, target, withDepth: true); // has been made by drawing
        return true;
    }

    /// <summary>Its memory serves the next camera.</summary>
    public void Return()
    {
        _plain?.Return();
        _strip?.Destroy();
        (_plain, _strip, _seenFrom) = (null, null, default);
    }

    private void DrawPlain(Camera camera, RenderTexture target, IReadOnlyList<IDrawn> things)
    {
        if (_plain?.Width != target.Width || _plain.Height != target.Height)
        {
            Return();
            _plain = RenderTexture.Borrow(target.Width, target.Height);
        }

        Draw(_plain, camera, camera.View, things);
        Device.Begin(target, camera.View);
        _isDrawn = true;
    }

    /// <summary>The depth stays plain, so that the moving things can be tested with it.</summary>
    private void DrawSmooth(Camera camera, RenderTexture target, IReadOnlyList<IDrawn> things)
    {
        var strip = StripFor(target);
        // The last one begins lower if the height can't be divided.
        var bottom = Math.Min(_smoothStrips * strip.Height, target.Height - strip.Height);
        Draw(strip, camera, camera.View.Strip(bottom, strip.Height, target.Height), things);
        Device.CopyInto(strip, _plain!, bottom); // has been drawn before
        Device.Begin(target, camera.View);
        _smoothStrips++;
    }

    private static void Draw(RenderTexture picture, Camera camera, in View view, IReadOnlyList<IDrawn> things)
    {
        Device.Begin(picture, view);
        Device.Clear(camera.Background);
        Drawing.DrawPhases(camera, things);
        Device.End();
    }

    private static RenderTexture StripFor(RenderTexture target)
    {
        var height = (target.Height + Strips - 1) / Strips;
        if (_strip?.Width == target.Width && _strip.Height == height)
            return _strip;

        _strip?.Destroy();
        return _strip = new RenderTexture(target.Width, height) { Samples = 4 };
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
