/*
 * Works out the rows from its object's world matrix anew at each draw, so a moved object needs no
 * notice to this renderer.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Shows a stiff mesh at its object's place.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    public override void Draw(Phase phase, Camera? camera)
    {
        if (Mesh is null || Material is null)
            return;

        Span<Vector4> rows = stackalloc Vector4[Joint.Rows];
        Joint.Write(Transform.World, rows);
        Device.Draw(Mesh, Material, phase, rows);
    }
}
