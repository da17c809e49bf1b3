/*
 * Turns the living particles into quads of a canvas mesh. The emitter calls Refresh after it has
 * moved them, which only marks the mesh; FillMesh reads the particles anew when the mesh is built.
 * The emitter's first picture and its IsLight choose the texture and material.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Shows the particles of the emitter beside it on a canvas, at its place in the drawing order.</summary>
public sealed class ParticleGraphic : Graphic, IParticleView
{
    private static readonly Material _light = MakeLight();

    private Emitter? _emitter;

    /// <summary>
    /// The whole mesh gets one texture, so the UVs of further pictures only fit if those lie in the
    /// same one.
    /// </summary>
    public override Texture Texture => _emitter is { Pictures: [var first, ..] } ? first.Texture : Texture.White;

    protected override Material BaseMaterial => _emitter is { IsLight: true } ? _light : base.BaseMaterial;

    void IParticleView.Refresh() => MarkMesh();

    protected internal override void OnCreated()
    {
        base.OnCreated();
        _emitter = SceneObject.Get<Emitter>();
        // Texture and BaseMaterial can give other results once the emitter is known.
        MarkAll();
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        if (_emitter is null)
            return;

        foreach (ref readonly var particle in _emitter.Particles)
        {
            // Half the height, as the corners lie this far to both sides of the middle.
            var size = _emitter.SizeOf(particle) / 2;
            if (size <= 0)
                continue;

            // At 90 degrees, right points along (0, 1) and up along (-1, 0), which is a turn
            // against the clock where y points up.
            var (sin, cos) = MathF.SinCos(_emitter.TurnOf(particle, Vector3.UnitX, Vector3.UnitY) * MathF.PI / 180);
            var (uv, wide) = _emitter.PictureOf(particle);
            var (right, up) = (new Vector3(cos, sin, 0) * size * wide, new Vector3(-sin, cos, 0) * size);
            Fill(mesh.AddQuad(), particle.Position, right, up, uv, _emitter.ColorOf(particle).ToBytes());
        }
    }

    private static void Fill(Span<CanvasVertex> corners, Vector3 place, Vector3 right, Vector3 up, Area uv, uint color)
    {
        Set(ref corners[0], place - right - up, uv.Min, color);
        Set(ref corners[1], place - right + up, new(uv.Min.X, uv.Max.Y), color);
        Set(ref corners[2], place + right + up, uv.Max, color);
        Set(ref corners[3], place + right - up, new(uv.Max.X, uv.Min.Y), color);
    }

    private static void Set(ref CanvasVertex corner, Vector3 place, Vector2 uv, uint color) =>
        corner = new CanvasVertex { Position = place, Uv0 = uv, Color = color };

    private static Material MakeLight()
    {
        var material = new Material(DefaultMaterial) { Name = "Light" };
        material.Set("_DstBlend", (int)BlendFactor.One);
        return material;
    }
}
