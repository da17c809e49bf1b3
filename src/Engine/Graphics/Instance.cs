using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>One of the many things that a single draw shows.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Instance
{
    /// <summary>Its colours stand before its joints.</summary>
    private const int Colors = 2;

    private Vector4 _placeX;
    private Vector4 _placeY;
    private Vector4 _placeZ;

    /// <summary>First the moment of its poses that shows, in the unit that the material counts in.</summary>
    public Vector4 Moment;

    /// <summary>Multiplied with its colours.</summary>
    public Color Color;

    /// <summary>Added to its colours.</summary>
    public Color AddColor;

    /// <summary>Takes it from its own space to the world.</summary>
    public void PlaceAt(in Matrix4x4 world) => Joint.Write(world, MemoryMarshal.CreateSpan(ref _placeX, Joint.Rows));

    /// <summary>Rows of numbers that the device reads of each one.</summary>
    internal static int RowsOf(Mesh mesh) => Colors + Math.Max(1, mesh.Joints.Count) * Joint.Rows;

    /// <summary>Its colours, and where its joints stand in the world.</summary>
    internal readonly void Write(in Poses poses, Span<Vector4> rows)
    {
        rows[0] = new(Color.R, Color.G, Color.B, Color.A);
        rows[1] = new(AddColor.R, AddColor.G, AddColor.B, AddColor.A);
        var joints = rows[Colors..];
        var moment = poses.At(Moment.X);
        var pose = poses[(int)moment];
        var next = poses[(int)MathF.Ceiling(moment)];
        var share = moment - (int)moment;
        var (x, y, z) = (_placeX, _placeY, _placeZ);
        var (moveX, moveY, moveZ) = (new Vector4(0, 0, 0, x.W), new Vector4(0, 0, 0, y.W), new Vector4(0, 0, 0, z.W));
        for (var i = 0; i + Joint.Rows <= joints.Length; i += Joint.Rows)
        {
            var a = Vector4.Lerp(pose[i], next[i], share);
            var b = Vector4.Lerp(pose[i + 1], next[i + 1], share);
            var c = Vector4.Lerp(pose[i + 2], next[i + 2], share);
            joints[i] = a * x.X + b * x.Y + c * x.Z + moveX;
            joints[i + 1] = a * y.X + b * y.Y + c * y.Z + moveY;
            joints[i + 2] = a * z.X + b * z.Y + c * z.Z + moveZ;
        }
    }
}
