using System.Numerics;

namespace Qel.Engine;

/// <summary>From where a picture is drawn.</summary>
/// <param name="ToScreen">Takes places in the world to the picture: -1 to 1 from left to right and from low to high.</param>
/// <param name="ToViewer">The way from the scene to the eye.</param>
public readonly record struct View(Matrix4x4 ToScreen, Vector3 ToViewer)
{
    /// <summary>The same view in a picture that shows only some of the rows.</summary>
    /// <param name="bottom">The lowest of them, counted from below.</param>
    /// <param name="height">Their number.</param>
    /// <param name="ofHeight">That of all rows.</param>
    public View Strip(int bottom, int height, int ofHeight)
    {
        var growth = (float)ofHeight / height;
        var middle = (2f * bottom + height) / ofHeight - 1;
        var grow = Matrix4x4.Identity with { M22 = growth, M42 = -middle * growth };
        return this with { ToScreen = ToScreen * grow };
    }
}
