/*
 * Stores a model as its mesh, then the places of all nodes in one block, then their paths in the
 * same order.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Clips are code and stay outside.</summary>
internal sealed class ModelFormat : AssetFormat<Model>
{
    private static readonly MeshFormat _mesh = new();

    public override string Kind => "model";

    protected override void Write(BinaryWriter writer, Model asset)
    {
        // The cast picks the overload for any object, as the typed one is protected.
        _mesh.Write(writer, (object)asset.Mesh);
        writer.WriteBlock<Vector3>(asset.Nodes.Select(node => node.Place).ToArray());
        foreach (var node in asset.Nodes)
            writer.Write(node.Path);
    }

    protected override Model Load(BinaryReader reader, string name)
    {
        var mesh = (Mesh)_mesh.Read(reader, name);
        var places = reader.ReadBlock<Vector3>();
        // The spread runs the lazy Select once and in order, so each place gets its own path.
        return new Model(mesh, [.. places.Select(place => new ModelNode(reader.ReadString(), place))]);
    }
}
