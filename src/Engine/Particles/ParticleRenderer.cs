/*
 * Builds quads in world space from the living particles and draws them in the Clear phase. Draw
 * fills them only when Drawing.Number differs from that of the last draw, so further draws under
 * the same number reuse quads that were turned to the first camera. The emitter is looked up once,
 * in OnCreated, and also decides shader, texture and blending unless a material was set before.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Shows the particles of the emitter beside it in the world.</summary>
public sealed class ParticleRenderer : Renderer, IParticleView, ITinted
{
    private readonly Quads _quads = new();
    private Emitter? _emitter;
    private int _picture;

    public Color Tint { get; set; } = Color.White;

    public override void Draw(Phase phase, Camera? camera)
    {
        if (phase != Phase.Clear || camera is null || Material is null || _emitter is null)
            return;

        if (_picture != Drawing.Number)
            Fill(_emitter, camera.Transform);
        _picture = Drawing.Number;
        Device.Draw(_quads, Material, phase);
    }

    void IParticleView.Refresh()
    {
        // Nothing to do: it reads the particles anew for each picture.
    }

    protected internal override void OnCreated()
    {
        _emitter = SceneObject.Get<Emitter>();
        Material ??= MakeMaterial(_emitter);
    }

    private static Material MakeMaterial(Emitter? emitter)
    {
        var material = new Material(emitter?.Shader ?? "Flat");
        material.Set("_MainTex", emitter is { Pictures: [var first, ..] } ? first.Texture : Texture.White);
        if (emitter is { IsLight: true })
            material.Set("_DstBlend", (int)BlendFactor.One);
        return material;
    }

    private void Fill(Emitter emitter, Transform camera)
    {
        _quads.Clear();
        var (right, up) = emitter.Facing == Facing.Ground ? (Vector3.UnitX, Vector3.UnitZ) : (camera.Right, camera.Up);
        var (world, scale) = (Transform.World, Transform.Scale.Y);
        foreach (ref readonly var particle in emitter.Particles)
        {
            // Particles that stay in the world got the emitter's scale at birth. Those that move
            // with it get it here, so a later change of scale reaches them too.
            var size = emitter.SizeOf(particle) / 2 * (emitter.MovesWithObject ? scale : 1);
            if (size <= 0)
                continue;

            var place = emitter.MovesWithObject ? Vector3.Transform(particle.Position, world) : particle.Position;
            // A picture 2 units high has a size of 1 here and moves 1.5 units towards the camera.
            if (emitter.Facing != Facing.Ground)
                place += Vector3.Normalize(camera.Position - place) * size * 1.5f; // else the ground would cut it in two
            var (sin, cos) = MathF.SinCos(emitter.TurnOf(particle, right, up) * MathF.PI / 180);
            var (area, wide) = emitter.PictureOf(particle);
            // Both directions are turned within their plane, but only the first is stretched by
            // the picture's width for its height.
            _quads.Add(
                place,
                (right * cos + up * sin) * size * wide,
                (up * cos - right * sin) * size,
                area,
                (emitter.ColorOf(particle) * Tint).ToBytes());
        }
    }
}
