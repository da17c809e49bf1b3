using System.Numerics;
using System.Runtime.CompilerServices;

namespace Qel.Engine;

/// <summary>Shows what is below it only where the graphic on its own object has been drawn.</summary>
public class Mask : Element, IPointerFilter
{
    public const int DeepestNesting = 8;

    private static readonly ConditionalWeakTable<Material, CuttingCopy> _cutting = [];

    /// <summary>The graphic itself shows too.</summary>
    public bool ShowsGraphic
    {
        get;
        set
        {
            field = value;
            Canvas.MarkOrder(SceneObject);
        }
    } = true;

    /// <summary>Graphics that fade under masks by themselves aren't cut by it.</summary>
    public virtual bool IsSoft => false;

    /// <summary>It has a graphic to mask by.</summary>
    public virtual bool IsMasking => IsRunning && SceneObject.Get<Graphic>() is { IsRunning: true };

    public bool Accepts(Vector2 point, Camera? camera) =>
        !IsMasking || (Rect.FromScreen(point, camera) is { } place && Rect.Area.Contains(place));

    /// <summary>Each level of masks has a bit of its own. This one sets it where all levels above are set.</summary>
    internal static Stencil Begin(int depth) => depth == 0
        ? new Stencil(Comparison.Always, 1, StencilOperation.Replace)
        : new Stencil(Comparison.Equal, Bits(depth + 1), StencilOperation.Replace, Bits(depth), Bits(depth + 1));

    /// <summary>Clears the bit again after everything below the mask.</summary>
    internal static Stencil End(int depth) => depth == 0
        ? new Stencil(Comparison.Always, 1, StencilOperation.Zero) { HidesColor = true }
        : new Stencil(Comparison.Equal, Bits(depth), StencilOperation.Replace, Bits(depth), Bits(depth + 1))
        {
            HidesColor = true,
        };

    /// <summary>For graphics below so many masks, of which some levels may be left out.</summary>
    internal static Stencil Inside(int depth, int without = 0)
    {
        var levels = Bits(depth) & ~without;
        return levels == 0 ? default : new Stencil(Comparison.Equal, levels, StencilOperation.Keep, levels, 0);
    }

    /// <summary>The same material, but clear pixels leave the stencil alone.</summary>
    internal static Material Cutting(Material material) =>
        _cutting.GetValue(material, static source => new CuttingCopy(source)).Of(material);

    private static int Bits(int count) => (1 << count) - 1;

    private sealed class CuttingCopy(Material source)
    {
        private readonly Material _copy = new(source);
        private int _version = -1;

        public Material Of(Material current)
        {
            if (_version == current.Version)
                return _copy;

            _version = current.Version;
            _copy.CopyFrom(current);
            _copy.SetKeyword("CLIP_ALPHA", true);
            return _copy;
        }
    }
}
