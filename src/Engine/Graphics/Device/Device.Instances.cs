using System.Numerics;
using Silk.NET.OpenGL;

namespace Qel.Engine;

/// <summary>Draws one mesh many times at once.</summary>
public static unsafe partial class Device
{
    /// <summary>Shaders see so many rows of numbers at a time; each device has room for them.</summary>
    private const int RowsInView = 1024;

    /// <summary>So much keeps a software renderer busy while the rest is prepared.</summary>
    private const int ManyCorners = 300_000;

    private static bool _canDrawInstances = true;
    private static int _waitingCorners;

    /// <summary>
    /// One draw can show a mesh many times. Only odd drivers can't; it may also be switched off, to see and measure the other way.
    /// </summary>
    public static bool DrawsInstances { get => field && _canDrawInstances; set; } = true;

    internal static void Draw(Mesh mesh, int subMesh, Material material, Phase phase, Instances instances)
    {
        if (Use(material, phase, picture: null) is not { } program)
            return;

        var rows = Instance.RowsOf(mesh);
        var together = RowsInView / rows;
        var copy = CopyOf(instances, material, rows, together);
        _state.BindLayout(CopyOf(mesh).Layout);
        _gl.Uniform1(program.Rows, rows);
        var part = subMesh < mesh.SubMeshes.Count ? mesh.SubMeshes[subMesh] : Range.All;
        var (first, count) = mesh.StretchOf(part, program.Pass.LeavesOutDetails);
        for (var (shown, view) = (0, 0); shown < instances.Count; shown += together, view++)
        {
            _gl.BindBufferRange(
                BufferTargetARB.UniformBuffer, 0, copy.Corners,
                view * RowsInView * sizeof(Vector4), (nuint)(RowsInView * sizeof(Vector4)));
            _gl.DrawElementsInstanced(
                PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort,
                (void*)(first * sizeof(ushort)), (uint)Math.Min(together, instances.Count - shown));
        }

        _waitingCorners += count * instances.Count;
        if (_waitingCorners > ManyCorners)
            Flush();
    }

    private static DeviceCopy CopyOf(Instances instances, Material material, int rows, int together)
    {
        var copy = instances.OnDevice;
        if (copy?.Session != _session)
            copy = instances.OnDevice = new DeviceCopy(_session) { Corners = _gl.GenBuffer() };
        if (copy.Version == instances.Version)
            return copy;

        copy.Version = instances.Version;
        var content = instances.Write(material, rows, together, RowsInView);
        _gl.BindBuffer(BufferTargetARB.UniformBuffer, copy.Corners);
        if (copy.Room.Corners < content.Length)
        {
            _gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)(content.Length * sizeof(Vector4)), null, BufferUsageARB.StreamDraw);
            copy.Room = (content.Length, 0);
        }

        var end = (instances.Count - 1) / together * RowsInView + ((instances.Count - 1) % together + 1) * rows;
        _gl.BufferSubData<Vector4>(BufferTargetARB.UniformBuffer, 0, content[..end]);
        return copy;
    }
}
