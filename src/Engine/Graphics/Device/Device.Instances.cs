using Silk.NET.OpenGL;

namespace Qel.Engine;

/// <summary>Draws one mesh many times at once.</summary>
public static unsafe partial class Device
{
    /// <summary>The first input of the shaders that differs from instance to instance.</summary>
    private const uint FirstOfInstance = 9;

    private static bool _canDrawInstances = true;

    /// <summary>
    /// One draw can show a mesh many times. Only odd drivers can't; it may also be switched off, to see and measure the other way.
    /// </summary>
    public static bool DrawsInstances { get => field && _canDrawInstances; set; } = true;

    internal static void Draw(Mesh mesh, int subMesh, Material material, Phase phase, Instances instances)
    {
        if (Use(material, phase, picture: null) is not { } program)
            return;

        _state.BindLayout(CopyOf(instances, mesh).Layout);
        var part = subMesh < mesh.SubMeshes.Count ? mesh.SubMeshes[subMesh] : Range.All;
        var (first, count) = mesh.StretchOf(part, program.Pass.LeavesOutDetails);
        _gl.DrawElementsInstanced(
            PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort, (void*)(first * sizeof(ushort)), (uint)instances.Count);
    }

    private static DeviceCopy CopyOf(Instances instances, Mesh mesh)
    {
        var corners = CopyOf(mesh);
        var copy = instances.OnDevice;
        if (copy?.Session != _session || instances.Shown != mesh)
        {
            copy = instances.OnDevice = Bind(corners);
            instances.Shown = mesh;
        }

        if (copy.Version != instances.Version)
        {
            copy.Version = instances.Version;
            _gl.BindBuffer(BufferTargetARB.ArrayBuffer, copy.Corners);
            copy.Room = (Fill<Instance>(BufferTargetARB.ArrayBuffer, instances.All, copy.Room.Corners, isFirst: false), 0);
        }

        return copy;
    }

    /// <summary>A layout that takes the corners from a mesh, and the rest from a buffer of its own.</summary>
    private static DeviceCopy Bind(DeviceCopy mesh)
    {
        var copy = new DeviceCopy(_session) { Layout = _gl.GenVertexArray(), Corners = _gl.GenBuffer() };
        _state.BindLayout(copy.Layout);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, mesh.Indices);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, mesh.Corners);
        Describe<Vertex>(_vertexParts);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, copy.Corners);
        for (var i = 0u; i < sizeof(Instance) / sizeof(System.Numerics.Vector4); i++)
        {
            _gl.EnableVertexAttribArray(FirstOfInstance + i);
            _gl.VertexAttribPointer(
                FirstOfInstance + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(Instance), (void*)(i * sizeof(System.Numerics.Vector4)));
            _gl.VertexAttribDivisor(FirstOfInstance + i, 1);
        }

        return copy;
    }
}
