using System.Collections.Immutable;
using System.Numerics;

namespace Qel.Engine;

/// <summary>A node of a figure: its path below the figure's root, and where it rests relative to the node above.</summary>
public readonly record struct ModelNode(string Path, Vector3 Place);

/// <summary>A figure with its nodes and clips.</summary>
public sealed class Model(Mesh mesh, ImmutableArray<ModelNode> nodes)
{
    public Mesh Mesh => mesh;

    /// <summary>Parents come before their children.</summary>
    public ImmutableArray<ModelNode> Nodes => nodes;

    public IReadOnlyList<Clip> Clips { get; init; } = [];

    /// <summary>
    /// Builds the figure: its nodes, a clip player at the root, and the renderer on a child of its own, so that the
    /// root may change its layer. What has no clips is stiff.
    /// </summary>
    public SceneObject Create(Material material)
    {
        var root = CreateNodes();
        Renderer skin = Clips.Count == 0 ? new MeshRenderer { Mesh = mesh } : new FigureRenderer { Mesh = mesh, Root = root };
        skin.Material = material;
        skin.SceneObject.Name = "Skin";
        skin.SceneObject.SetParent(root);
        if (Clips.Count > 0)
            root.Add(new ClipPlayer { Clips = Clips });
        return root;
    }

    /// <summary>Only the nodes: enough to work out poses, on any thread.</summary>
    public SceneObject CreateNodes()
    {
        var root = new SceneObject(mesh.Name);
        foreach (var node in nodes)
            AddNode(root, node);
        return root;
    }

    private static void AddNode(SceneObject root, ModelNode node)
    {
        var end = node.Path.LastIndexOf('/');
        var parent = end < 0 ? root : root.FindPath(node.Path.AsSpan(0, end))!; // the list begins with the parents
        var child = new SceneObject(node.Path[(end + 1)..]) { Transform = { LocalPosition = node.Place } };
        child.SetParent(parent);
    }
}
