using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// What a camera sees of the still things, drawn once with smooth edges. While neither the camera nor they change, a
/// frame only copies it, depth and all.
/// </summary>
internal sealed class StillPicture
{
    /// <summary>Large, but needed only while one is drawn, so all share it.</summary>
    private static RenderTexture? _smooth;

    private RenderTexture? _plain;
    private Matrix4x4 _seenFrom;
    private int _look;
    private bool _isDrawn;

    /// <summary>Fills the target; false when the things have to be drawn into it this time.</summary>
    public bool Show(Camera camera, RenderTexture target, IReadOnlyList<IDrawn> things)
    {
        var look = LookOf(camera, things);
        var view = camera.View;
        if (_look != look || _seenFrom != view.ToScreen)
        {
            // It may go on changing: a picture to keep is worth its time only when this one stays.
            (_look, _seenFrom, _isDrawn) = (look, view.ToScreen, false);
            return false;
        }

        if (!_isDrawn)
            Draw(camera, target, things);
        Device.Copy(_plain!, target, withDepth: true); // has been made by drawing
        return true;
    }

    private void Draw(Camera camera, RenderTexture target, IReadOnlyList<IDrawn> things)
    {
        if (_plain is null || _plain.Width != target.Width || _plain.Height != target.Height)
        {
            _plain?.Destroy();
            _plain = new RenderTexture(target.Width, target.Height);
        }

        // Smooth colours, but plain depth, which the moving things can be tested with.
        var smooth = SmoothFor(target);
        foreach (var picture in (ReadOnlySpan<RenderTexture>)[smooth, _plain])
        {
            Device.Begin(picture, camera.View);
            Device.Clear(camera.Background);
            Drawing.DrawPhases(camera, things);
            Device.End();
        }

        Device.Copy(smooth, _plain);
        Device.Begin(target, camera.View);
        _isDrawn = true;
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
