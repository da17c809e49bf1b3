using System.Runtime.InteropServices;
using Qel.Simulation;

namespace Qel.Client.App;

/// <summary>What the simulation has to say for itself, such as why it doesn't take its tables.</summary>
public static partial class NativePlugin
{
    /// <summary>The simulation knows only its address.</summary>
    private static ManageLogDelegate? _debugLogFunc;

    /// <summary>One can listen at a time.</summary>
    public static void SetNativeLogDelegate(ManageLogDelegate normal)
    {
        _debugLogFunc = normal;
        DavarudEdOreZodiru.OvBtl_SetLogDelegate(Marshal.GetFunctionPointerForDelegate(normal));
    }

    public static void DestroyNativeLogDelegete()
    {
        DavarudEdOreZodiru.OvBtl_SetLogDelegate(0);
        _debugLogFunc = null;
    }
}
