using System.Numerics;

namespace Qel.Engine;

/// <summary>A shader's source, compiled for one pass and one set of keywords, with the places of its settings.</summary>
internal sealed class DeviceProgram(uint id, Pass pass)
{
    public uint Id => id;

    public Pass Pass => pass;

    public int ToScreen { get; init; }

    public int ToViewer { get; init; }

    public int Time { get; init; }

    public int World { get; init; }

    public int Joints { get; init; }

    /// <summary>Of one instance.</summary>
    public int Rows { get; init; }

    /// <summary>Those that the compiler has kept.</summary>
    public required Setting[] Settings { get; init; }

    /// <summary>The view that the program has been told of.</summary>
    public int ViewNumber { get; set; }

    /// <summary>The material whose settings the program holds, and their versions.</summary>
    public (Material? Material, int Version, int GlobalsVersion) Shown { get; set; }

    /// <summary>A property with its place in the program; for a texture, the number of its unit.</summary>
    public readonly record struct Setting(string Name, string Type, int Place, Vector4 Default);
}
