using System.Runtime.InteropServices;

namespace Qel.Shared.Master;

/// <summary>Packer of the logic-master blob.</summary>
public static partial class MasterPlugin
{
}

public static partial class MasterPlugin
{
    /// <summary>Head of the logic-master blob.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 8)]
    public unsafe partial struct Header
    {
        public int Version;
        public int TableNum;
    }
}
