using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>The poses that a material has for its instances: a picture with a line for each, which holds the rows of all joints.</summary>
internal readonly ref struct Poses
{
    /// <summary>Where a thing without poses has its joints.</summary>
    private static readonly Vector4[] _still = MakeStill();

    private readonly ReadOnlySpan<Vector4> _rows;
    private readonly int _width;
    private readonly float _rate;

    public Poses(Material material)
    {
        var picture = material.Textures.GetValueOrDefault("_PosTex");
        _rows = picture is null ? _still : MemoryMarshal.Cast<byte, Vector4>(picture.Pixels);
        _width = picture?.Width ?? _still.Length;
        _rate = material.GetNumber("_Length", 1);
    }

    /// <summary>The number of the pose that shows in a moment, with the part of the way to the next one.</summary>
    public float At(float moment) => Math.Clamp(moment * _rate, 0, _rows.Length / _width - 1);

    public ReadOnlySpan<Vector4> this[int pose] => _rows.Slice(pose * _width, _width);

    private static Vector4[] MakeStill()
    {
        Vector4[] joint = [Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ];
        return [.. Enumerable.Repeat(joint, byte.MaxValue + 1).SelectMany(static rows => rows)];
    }
}
