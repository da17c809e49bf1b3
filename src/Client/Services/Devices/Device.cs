using System.Net.NetworkInformation;

namespace Qel.Client.Native;

/// <summary>What the game asks the machine that it runs on.</summary>
public static class Device
{
    public static bool IsConnectNetwork => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Free space for downloads, in KiB.</summary>
    public static long StorageFreeSize => Platform.GetFreeSpace(FileUtil.GetDocumentsPath()) / 1024;

    /// <summary>The number that servers know this kind of client by.</summary>
    public static int GetPlatform() => (int)UserOSType.Android;

    /// <summary>A message of the system's own, for when the game can't show one.</summary>
    public static void ShowAlert(string title, string message) => Platform.ShowMessage(title, message);
}
