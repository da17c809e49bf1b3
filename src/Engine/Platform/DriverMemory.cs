using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>The memory that drivers and other native code ask the system for.</summary>
internal static unsafe class DriverMemory
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int Megabyte = 1 << 20;

    /// <summary>
    /// A driver that draws in software takes memory for each draw and frees it right after. By itself Linux hands it back to the
    /// system each time, and a frame with many figures takes twice as long.
    /// </summary>
    public static void KeepFreed()
    {
        if (!OperatingSystem.IsLinux()
            || !NativeLibrary.TryLoad("libc.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out var address))
        {
            return;
        }

        var set = (delegate* unmanaged<int, int, int>)address;
        set(TrimThreshold, 64 * Megabyte);
        set(MapThreshold, 4 * Megabyte); // whatever is larger, such as pictures, still goes back at once
    }
}
