namespace Qel.Engine;

/// <summary>What the device keeps of a texture or a mesh: numbers of its own objects, and the version that they show.</summary>
internal sealed class DeviceCopy(int session)
{
    /// <summary>When the device was opened. An older copy is gone.</summary>
    public int Session => session;

    public int Version { get; set; } = -1;

    public uint Texture { get; set; }

    /// <summary>Texture and depth to draw into.</summary>
    public uint Frame { get; set; }

    /// <summary>The same with several samples a pixel, to be copied into the former.</summary>
    public uint SmoothFrame { get; set; }

    /// <summary>The layout of a mesh's corners.</summary>
    public uint Layout { get; set; }

    public uint Corners { get; set; }

    public uint Indices { get; set; }

    /// <summary>So many bytes have room in the corners and in the indices.</summary>
    public (int Corners, int Indices) Room { get; set; }

    public List<uint> Surfaces { get; } = [];

    /// <summary>The device has taken it back already. By now its numbers may belong to another copy.</summary>
    public bool IsReleased { get; set; }

    ~DeviceCopy() => Device.Release(this);
}
