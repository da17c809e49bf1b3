using System.Numerics;

namespace Qel.Engine;

/// <summary>Cuts everything below it at its upright rectangle, if wanted with soft edges. Costs less than a mask.</summary>
public class Crop : Element, IPointerFilter
{
    /// <summary>Width of the edges along which things fade, inward.</summary>
    public Vector2 Softness
    {
        get;
        set
        {
            field = value;
            Canvas.MarkOrder(SceneObject);
        }
    }

    /// <summary>Moves the edges inward.</summary>
    public Border Padding
    {
        get;
        set
        {
            field = value;
            Canvas.MarkOrder(SceneObject);
        }
    }

    public bool Accepts(Vector2 point, Camera? camera) =>
        Rect.FromScreen(point, camera) is { } place && Rect.Area.Contains(place);
}
