using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Shows a mesh whose pieces are carried by scene objects, the joints: they move and the figure follows. It takes one
/// draw call.
/// </summary>
public sealed class FigureRenderer : Renderer
{
    private Vector4[] _rows = [];
    private int _picture;

    public Mesh? Mesh { get; set; }

    /// <summary>The objects that carry the mesh's joints, in its order. Without them they are found by their paths.</summary>
    public IReadOnlyList<SceneObject>? Joints { get; set; }

    /// <summary>The joints' paths begin here; without it, at the parent.</summary>
    public SceneObject? Root { get; set; }

    public override void Draw(Phase phase, Camera? camera)
    {
        if (Mesh is null || Material is null)
            return;

        if (_picture != Drawing.Number)
            Place(Joints ??= FindJoints(Mesh));
        Device.Draw(Mesh, Material, phase, _rows);
    }

    private void Place(IReadOnlyList<SceneObject> joints)
    {
        _picture = Drawing.Number;
        if (_rows.Length != joints.Count * Joint.Rows)
            _rows = new Vector4[joints.Count * Joint.Rows];
        for (var i = 0; i < joints.Count; i++)
            Joint.Write(joints[i].Transform.World, _rows.AsSpan(i * Joint.Rows));
    }

    private SceneObject[] FindJoints(Mesh mesh)
    {
        var root = Root ?? SceneObject.Parent ?? SceneObject;
        return [.. mesh.Joints.Select(path => root.FindPath(path) ?? Missing(path))];

        SceneObject Missing(string path)
        {
            Log.Warn($"The figure '{root.Path}' has no joint '{path}'.");
            return root;
        }
    }
}
