namespace Qel.Client;

/// <summary>The camera picture behind the field, which no desktop has.</summary>
public static class NativeUtil
{
    public static bool AllowArMode() => false;

    public static bool HasCameraPermission() => false;

    /// <summary>The player was never asked.</summary>
    public static bool IsCameraPermissionNotDetermined() => false;

    public static void RequestCameraPermission() { }
}
