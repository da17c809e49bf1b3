/*
 * Keeps points in world space and, for each draw in the Clear phase, has its Ribbon lay quads
 * along them anew, since the way they face can depend on the camera.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Draws a line through points in the world.</summary>
public sealed class LineRenderer : Renderer, ITinted
{
    private readonly Quads _quads = new();
    private Vector3[] _points = [];

    public Ribbon Ribbon { get; init; } = new();

    public Color Tint { get; set; } = Color.White;

    /// <summary>New points stand at the origin until they are set.</summary>
    public int PointCount
    {
        get;
        set
        {
            if (_points.Length < value)
                Array.Resize(ref _points, Math.Max(value, _points.Length * 2));
            // Slots past the old count may hold earlier points, as the array never shrinks: going
            // from 5 to 2 and back to 4 clears slots 2 and 3.
            for (var i = field; i < value; i++)
                _points[i] = Vector3.Zero;
            field = value;
        }
    }

    public Span<Vector3> Points => _points.AsSpan(0, PointCount);

    public void SetPoints(params ReadOnlySpan<Vector3> points)
    {
        // Goes first, as the setter makes room for the copy.
        PointCount = points.Length;
        points.CopyTo(_points);
    }

    public override void Draw(Phase phase, Camera? camera)
    {
        if (phase != Phase.Clear || camera is null || PointCount < 2 || Material is null)
            return;

        Ribbon.Fill(_quads, Points, camera.View.ToViewer, Tint);
        Device.Draw(_quads, Material, phase);
    }

    protected internal override void OnCreated() => Material ??= Ribbon.MakeMaterial();
}
