/*
 * Doubles a graphic's triangles, so that a shifted and recoloured copy comes before the untouched
 * ones in the mesh. Modify does the work on the mesh it is given; the properties only store their
 * value and, on a change, mark the graphic's mesh.
 */
using System.Runtime.InteropServices;

namespace Qel.Client.Gfx;

/// <summary>Lets a graphic throw a shadow of its own shape, without its second picture.</summary>
public sealed class MultiImageShadow : MeshModifier
{
    private const float MaxEffectDistance = 600;

    private static readonly List<CanvasVertex> _corners = [];

    public Color EffectColor { get; set => Change(ref field, value); } = new(0, 0, 0, 0.5f);

    /// <summary>Where the shadow falls.</summary>
    public Vector2 EffectDistance
    {
        get;
        set => Change(ref field, Vector2.Clamp(value, new(-MaxEffectDistance), new(MaxEffectDistance)));
    } = new(1, -1);

    /// <summary>The shadow is as faint as the graphic.</summary>
    public bool UseGraphicAlpha { get; set => Change(ref field, value); } = true;

    public override void Modify(GraphicMesh mesh)
    {
        _corners.Clear();
        mesh.ReadTriangles(_corners);
        var count = _corners.Count;
        // The first half becomes the shadow, the second stays as it was. The span must be taken
        // after this, since growth can replace the list's array.
        _corners.AddRange(_corners);
        foreach (ref var corner in CollectionsMarshal.AsSpan(_corners)[..count])
        {
            // The top byte is the corner's own alpha: 128 under an effect alpha of 0.5 gives about
            // 0.25.
            var alpha = UseGraphicAlpha ? EffectColor.A * (corner.Color >> 24) / 255 : EffectColor.A;
            (corner.Color, corner.Uv1) = ((EffectColor with { A = alpha }).ToBytes(), Vector2.Zero);
            corner.Position += new Vector3(EffectDistance, 0);
        }

        mesh.SetTriangles(_corners);
    }

    private void Change<T>(ref T field, T value)
    {
        if (SetPropertyUtility.Set(ref field, value))
            Graphic.IfAlive()?.MarkMesh();
    }
}
