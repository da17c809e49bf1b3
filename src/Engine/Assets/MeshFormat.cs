/*
 * Stores a mesh as blocks of vertices and indices, then the ink index count and the joint paths
 * with their own count; Load takes them back in exactly that order.
 */
namespace Qel.Engine;

internal sealed class MeshFormat : AssetFormat<Mesh>
{
    public override string Kind => "mesh";

    protected override void Write(BinaryWriter writer, Mesh asset)
    {
        writer.WriteBlock<Vertex>(asset.Vertices);
        writer.WriteBlock<ushort>(asset.Indices);
        writer.Write(asset.InkIndices);
        writer.Write(asset.Joints.Count);
        foreach (var joint in asset.Joints)
            writer.Write(joint);
    }

    protected override Mesh Load(BinaryReader reader, string name)
    {
        var (vertices, indices, inkIndices) = (reader.ReadBlock<Vertex>(), reader.ReadBlock<ushort>(), reader.ReadInt32());
        // Stops indices that point past the vertices: with 6 vertices, 5 passes and 6 throws.
        if (indices.Any(index => index >= vertices.Length) || inkIndices > indices.Length)
            throw new ArgumentException("a triangle has no such corner");

        var joints = new List<string>();
        for (var left = reader.ReadInt32(); left > 0; left--)
            joints.Add(reader.ReadString());
        return new Mesh(vertices, indices) { Name = name, InkIndices = inkIndices, Joints = joints };
    }
}
